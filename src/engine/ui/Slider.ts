/*
 * Turns the place of a finger into a value, and the value back into the places of thumb and
 * highlight. A touch that begins here puts move and end listeners on the stage, each move of that
 * finger sets the value, and release takes the listeners off. The thumb's middle stands for the
 * value in both directions, so follow and showValue must keep the same geometry.
 */
import type { DisplayObject } from '../display/DisplayObject.ts';
import type { TouchEvent } from '../touch.ts';
import { Range } from './Range.ts';

/**
 * A value that the finger sets by dragging or tapping, in whole numbers unless `snapInterval` says otherwise. Raises "change"
 * when it does. Parts: `track`, `trackHighlight`, `thumb`.
 */
export class Slider extends Range {
  declare track?: DisplayObject;
  declare trackHighlight?: DisplayObject;
  declare thumb?: DisplayObject;
  vertical = false;
  private finger?: number;

  constructor() {
    super();
    this.snapInterval = 1;
    this.touchEnabled = true;
    this.touchChildren = false;
    this.addEventListener('touchBegin', this.grab, this);
  }

  /** From now on the finger leads, wherever on the stage it goes. */
  private grab(event: TouchEvent) {
    // A second finger is ignored until the first has gone.
    if (this.finger !== undefined) return;
    this.finger = event.touchId;
    this.stage!.addEventListener('touchMove', this.follow, this);
    for (const type of ['touchEnd', 'touchCancel']) this.stage!.addEventListener(type, this.letGo, this);
    this.follow(event);
  }

  private follow(event: TouchEvent) {
    if (event.touchId !== this.finger) return;
    const at = this.globalToLocal(event.stageX, event.stageY);
    const half = this.thumbSize / 2;
    const share = this.vertical ? 1 - (at.y - half) / this.way : (at.x - half) / this.way;
    const before = this.value;
    this.value = this.minimum + Math.max(0, Math.min(1, share)) * (this.maximum - this.minimum);
    // Compared after the setter has rounded: on 100 units for 0 to 10, 29 and 31 both give 3, and
    // the second raises nothing.
    if (this.value !== before) this.dispatchEventWith('change');
  }

  private letGo(event: TouchEvent) {
    if (event.touchId === this.finger) this.release();
  }

  private release() {
    this.finger = undefined;
    this.stage?.removeEventListener('touchMove', this.follow, this);
    for (const type of ['touchEnd', 'touchCancel']) this.stage?.removeEventListener(type, this.letGo, this);
  }

  override leaveStage(): void {
    // Otherwise the stage would keep the listeners, and the old finger would block new ones.
    this.release();
    super.leaveStage();
  }

  private get thumbSize(): number {
    return (this.vertical ? this.thumb?.height : this.thumb?.width) ?? 0;
  }

  /** How far the thumb can go. */
  private get way(): number {
    // At least 1, so that follow does not divide by zero when the thumb fills the track.
    return Math.max(1, (this.vertical ? this.height : this.width) - this.thumbSize);
  }

  protected override showValue(): void {
    const at = this.way * (this.vertical ? 1 - this.share : this.share);
    if (this.thumb) this.thumb[this.vertical ? 'y' : 'x'] = at;
    if (!this.trackHighlight) return;
    const half = this.thumbSize / 2;
    if (!this.vertical) this.trackHighlight.width = at + half;
    else Object.assign(this.trackHighlight, { y: at + half, height: this.height - at - half });
  }
}
