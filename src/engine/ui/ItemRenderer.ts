import { Pressable } from './Pressable.ts';

/** A row of a list, or a cell that a skin places by itself. States: "down", "selected". */
export class ItemRenderer<T = any> extends Pressable {
  /** Where its record stands in the list. */
  itemIndex = -1;
  private dataSet!: T;
  private selectedSet = false;

  get data(): T {
    return this.dataSet;
  }
  /** Rows are used again and again: the record may be another, the same one changed, or none. */
  set data(value: T) {
    this.dataSet = value;
    this.dataChanged();
  }

  /** Brings the parts in line with `data`. */
  protected dataChanged(): void {}

  get selected(): boolean {
    return this.selectedSet;
  }
  set selected(value: boolean) {
    if (this.selectedSet === value) return;
    this.selectedSet = value;
    this.showState();
  }

  protected override ownStates(): string[] {
    return this.selectedSet ? ['selected', ...super.ownStates()] : super.ownStates();
  }
}
