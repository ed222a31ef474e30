import { across, type Axis, down } from './axis.ts';
import { LinearLayout } from './LinearLayout.ts';
import { type HorizontalAlign, settings, type VerticalAlign } from './PaddedLayout.ts';

/** One child beside the other. */
export class HorizontalLayout extends LinearLayout {
  /** Across the way; first, since a skin's "justify" means this one. */
  declare verticalAlign: VerticalAlign;
  declare horizontalAlign: HorizontalAlign;
  protected readonly way = across;
  protected readonly side = down;

  protected align(axis: Axis) {
    return axis === across ? this.horizontalAlign : this.verticalAlign;
  }
}

settings(HorizontalLayout, { verticalAlign: 'top', horizontalAlign: 'left' });
