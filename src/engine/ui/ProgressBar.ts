import type { DisplayObject } from '../display/DisplayObject.ts';
import { Range } from './Range.ts';

export type Direction = 'right' | 'left' | 'down' | 'up';

/** Shows how far something has come: its `thumb` is cut off where the value ends. */
export class ProgressBar extends Range {
  declare thumb?: DisplayObject;
  declare labelDisplay?: DisplayObject & { text: string };
  /** Where the bar grows to. */
  direction: Direction = 'right';
  private text = (value: number, maximum: number) => `${value}/${maximum}`;

  /** Writes the label from the value and the maximum. */
  get labelFunction(): (value: number, maximum: number) => string {
    return this.text;
  }
  set labelFunction(value: (value: number, maximum: number) => string) {
    this.text = value;
    this.markLayout();
  }

  protected override showValue(): void {
    if (this.labelDisplay) this.labelDisplay.text = this.text(this.value, this.maximum);
    const thumb = this.thumb;
    if (!thumb) return;
    const { width, height } = thumb;
    const across = this.direction === 'right' || this.direction === 'left';
    const size = { width: across ? width * this.share : width, height: across ? height : height * this.share };
    const x = this.direction === 'left' ? width - size.width : 0;
    const y = this.direction === 'up' ? height - size.height : 0;
    thumb.clip = { x, y, ...size };
  }
}
