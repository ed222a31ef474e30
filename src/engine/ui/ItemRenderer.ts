import { Pressable } from './Pressable.ts';

/** A row of a list, or a cell that a skin places by itself. States: "down", "selected". */
export class ItemRenderer<T = any> extends Pressable {
  /** Where its record stands in the list. */
  itemIndex = -1;
  private record!: T;
  private chosen = false;

  get data(): T {
    return this.record;
  }
  /** Rows are used again and again: the record may be another, the same one changed, or none. */
  set data(value: T) {
    this.record = value;
    this.dataChanged();
  }

  /** Brings the parts in line with `data`. */
  protected dataChanged(): void {}

  get selected(): boolean {
    return this.chosen;
  }
  set selected(value: boolean) {
    if (this.chosen === value) return;
    this.chosen = value;
    this.showState();
  }

  protected override ownStates(): string[] {
    return this.chosen ? ['selected', ...super.ownStates()] : super.ownStates();
  }
}
