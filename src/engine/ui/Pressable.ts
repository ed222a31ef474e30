import { Component } from './Component.ts';

/** Looks pressed while a finger is on it. State: "down". */
export abstract class Pressable extends Component {
  private pressed = false;

  constructor() {
    super();
    this.touchEnabled = true;
    this.addEventListener('touchBegin', () => this.press(true), this);
    for (const type of ['touchEnd', 'touchCancel', 'releaseOutside']) this.addEventListener(type, this.release, this);
  }

  private release() {
    this.press(false);
  }

  private press(down: boolean) {
    this.pressed = down;
    this.showState();
  }

  protected override ownStates(): string[] {
    return this.pressed ? [...super.ownStates(), 'down'] : super.ownStates();
  }
}
