import type { DisplayObject } from '../display/DisplayObject.ts';
import type { Image } from '../display/Image.ts';
import { Component } from './Component.ts';

/** Something to press, with a text and an icon. Its parts never take touches themselves. State: "down" while pressed. */
export class Button extends Component {
  declare labelDisplay?: DisplayObject & { text: string };
  declare iconDisplay?: Image;
  private text = '';
  private picture?: Image['source'];
  private pressed = false;

  constructor() {
    super();
    this.touchEnabled = true;
    this.touchChildren = false;
    this.addEventListener('touchBegin', () => this.press(true), this);
    for (const type of ['touchEnd', 'touchCancel', 'releaseOutside']) this.addEventListener(type, this.release, this);
  }

  get label(): string {
    return this.text;
  }
  set label(value: string) {
    this.text = value;
    if (this.labelDisplay) this.labelDisplay.text = value;
  }

  get icon(): Image['source'] {
    return this.picture;
  }
  set icon(value: Image['source']) {
    this.picture = value;
    if (this.iconDisplay) this.iconDisplay.source = value;
  }

  override partAdded(id: string, part: DisplayObject): void {
    super.partAdded(id, part);
    if (part === this.labelDisplay && this.text) this.labelDisplay!.text = this.text;
    if (part === this.iconDisplay && this.picture) this.iconDisplay!.source = this.picture;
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
