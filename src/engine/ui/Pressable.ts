import type { DisplayObject } from '../display/DisplayObject.ts';
import { letGo, press } from '../display/press.ts';
import type { TouchEvent } from '../touch.ts';
import { Component } from './Component.ts';

/** Gives way to the finger on it, unless that presses a button in it. State: "down". */
export abstract class Pressable extends Component {
  private isPressed = false;

  constructor() {
    super();
    this.touchEnabled = true;
    this.addEventListener('touchBegin', this.fingerDown, this);
    for (const type of ['touchEnd', 'touchCancel', 'releaseOutside']) this.addEventListener(type, this.fingerUp, this);
  }

  private fingerDown({ target }: TouchEvent) {
    let one: DisplayObject | null = target as DisplayObject;
    while (one && !(one instanceof Pressable)) one = one.parent;
    this.isPressed = one === this;
    // By a twentieth, but a wide row by no more than a button.
    if (this.isPressed) press(this, 1 - 10 / Math.max(200, this.width));
    this.showState();
  }

  private fingerUp() {
    this.isPressed = false;
    letGo(this);
    this.showState();
  }

  protected override ownStates(): string[] {
    return this.isPressed ? [...super.ownStates(), 'down'] : super.ownStates();
  }
}
