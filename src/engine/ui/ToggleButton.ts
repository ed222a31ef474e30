import { Button } from './Button.ts';

/** A button that stays on. State: "selected". Raises "change" when the player, not the program, switches it. */
export class ToggleButton extends Button {
  private selectedSet = false;

  constructor() {
    super();
    this.addEventListener('tap', this.tapped, this);
  }

  get selected(): boolean {
    return this.selectedSet;
  }
  set selected(value: boolean) {
    this.selectedSet = value;
    this.showState();
  }

  protected tapped(): void {
    this.selected = !this.selected;
    this.dispatchEventWith('change');
  }

  protected override ownStates(): string[] {
    return this.selectedSet ? ['selected', ...super.ownStates()] : super.ownStates();
  }
}

/** A toggle with the look of a box to tick. */
export class CheckBox extends ToggleButton {}
