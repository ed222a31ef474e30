import { across, type Axis, down } from './axis.ts';
import { LinearLayout } from './LinearLayout.ts';
import { type HorizontalAlign, settings, type VerticalAlign } from './PaddedLayout.ts';

/** One child below the other. */
export class VerticalLayout extends LinearLayout {
  /** Across the way; first, since a skin's "justify" means this one. */
  declare horizontalAlign: HorizontalAlign;
  declare verticalAlign: VerticalAlign;
  protected readonly way = down;
  protected readonly side = across;

  protected align(axis: Axis) {
    return axis === across ? this.horizontalAlign : this.verticalAlign;
  }
}

settings(VerticalLayout, { horizontalAlign: 'left', verticalAlign: 'top' });
