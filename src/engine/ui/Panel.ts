/*
 * Keeps the title apart from the part that shows it, so that either may come first, and turns a
 * tap on the close button into an event without removing anything itself.
 */
import type { DisplayObject } from '../display/DisplayObject.ts';
import type { Button } from './Button.ts';
import { Component } from './Component.ts';

/** A window's frame with a title and a button that raises "close". */
export class Panel extends Component {
  declare titleDisplay?: DisplayObject & { text: string };
  declare closeButton?: Button;
  private titleSet = '';

  get title(): string {
    return this.titleSet;
  }
  set title(value: string) {
    this.titleSet = value;
    if (this.titleDisplay) this.titleDisplay.text = value;
  }

  override partAdded(id: string, part: DisplayObject): void {
    super.partAdded(id, part);
    // With an empty title the part keeps the text that it came with.
    if (part === this.titleDisplay && this.titleSet) this.titleDisplay!.text = this.titleSet;
    if (part === this.closeButton) part.addEventListener('tap', () => this.dispatchEventWith('close'), this);
  }
}
