import type { DisplayObject } from '../display/DisplayObject.ts';
import type { Button } from './Button.ts';
import { Component } from './Component.ts';

/** A window's frame with a title and a button that raises "close". */
export class Panel extends Component {
  declare titleDisplay?: DisplayObject & { text: string };
  declare closeButton?: Button;
  private text = '';

  get title(): string {
    return this.text;
  }
  set title(value: string) {
    this.text = value;
    if (this.titleDisplay) this.titleDisplay.text = value;
  }

  override partAdded(id: string, part: DisplayObject): void {
    super.partAdded(id, part);
    if (part === this.titleDisplay && this.text) this.titleDisplay!.text = this.text;
    if (part === this.closeButton) part.addEventListener('tap', () => this.dispatchEventWith('close'), this);
  }
}
