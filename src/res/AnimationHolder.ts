import type { DisplayObject, Point } from '../engine/display/DisplayObject.ts';
import { Group } from '../engine/display/Group.ts';
import { tween } from '../engine/tween.ts';
import { PosData } from '../core/utils/geometry.ts';
import { getAngle } from '../core/utils/TwVector.ts';

/** Where an animation plays once it has loaded. Points are told in the pixels of the holder's parent. */
export class AnimationHolder extends Group {
  /** What plays; nothing before it has come. */
  protected shown?: DisplayObject;
  /** What it has put off hangs on this: it is forgotten with what it shows. */
  protected readonly putOff = {};

  constructor() {
    super();
    // It moves all the time: nobody makes room for it.
    this.includeInLayout = false;
  }

  /** Moves the animation within the holder, until it lies at a point. */
  startMoveTween({ x, y }: Point, delay: number, duration: number): void {
    if (this.shown) tween(this.shown).wait(delay).to({ x: x - this.x, y: y - this.y }, duration);
  }

  /** The angle at which the animation would have to turn towards a point. */
  getRotateByPos(x: number, y: number): number | undefined {
    return this.shown && getAngle(new PosData(this.shown.x - (x - this.x), this.shown.y - (y - this.y)));
  }
}
