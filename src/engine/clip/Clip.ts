import { Sprite, Texture } from 'pixi.js';
import { displayed, pixi } from '../display/DisplayObject.ts';
import { startMotion, stopTick, tickerTime } from '../ticker.ts';
import type { ClipData, ClipFrame } from './ClipFactory.ts';

/**
 * A frame animation. Raises "frameLabel", with the label as data, when a labelled frame is reached,
 * and "complete" when it has played as often as asked.
 */
export class Clip extends displayed(Sprite) {
  declare texture: Texture;
  private readonly frames: ClipFrame[];
  /** The one that is shown. */
  private frame?: ClipFrame;
  private rate: number;
  /** Frames since the play began; a part of one as well. */
  private moment = 0;
  /** The frame of this play that was shown last. */
  private reached = -1;
  /** How often the present play shows all frames. */
  private passes = 1;
  /** The clock's time up to which it has played. */
  private clock = 0;
  /** Counts plays and stops: a handler may have changed the course. */
  private turns = 0;

  /** Without data it shows nothing, and every play of it is over at once. */
  constructor(data?: ClipData) {
    super();
    this.frames = data?.frames ?? [];
    this.rate = data?.rate ?? 1;
    this.hitArea = { contains: (x, y) => pixi(this).bounds.containsPoint(x, y) };
    this.show(0);
  }

  /** An effect doesn't take the touches of what lies below it, unless it is told to. */
  override get touchedByDefault(): boolean {
    return false;
  }

  get totalFrames(): number {
    return this.frames.length;
  }

  /** Frames a second; may change in the middle of a play. */
  get frameRate(): number {
    return this.rate;
  }
  set frameRate(value: number) {
    this.rate = value;
  }

  /** Plays from the first frame, a number of times; below 0 without end, 0 as often as before. */
  play(times = 1): void {
    if (times) this.passes = times < 0 ? Infinity : times;
    this.turns++;
    this.moment = 0;
    this.reached = -1;
    this.clock = tickerTime();
    this.show(0);
    startMotion(this.advance, this);
  }

  /** Stays as it is; no "complete" follows. */
  stop(): void {
    this.turns++;
    stopTick(this.advance, this);
  }

  /** Shows a frame, the first being 1, and stays there. */
  goToAndStop(frame: number): void {
    this.stop();
    this.show(Math.max(1, Math.min(frame, this.totalFrames)) - 1);
  }

  private advance(now: number) {
    const { totalFrames, turns } = this;
    const end = totalFrames && this.passes * totalFrames;
    this.moment = Math.min(end, this.moment + (now - this.clock) * this.rate / 1000);
    this.clock = now;
    const present = Math.min(Math.floor(this.moment), end - 1);
    if (present > this.reached) this.show(present % totalFrames);
    // After a long pause it doesn't make up for whole passes.
    for (let next = Math.max(this.reached + 1, present - totalFrames + 1); next <= present; next++) {
      this.reached = next;
      const { label } = this.frames[next % totalFrames];
      if (label) this.dispatchEventWith('frameLabel', false, label);
      if (this.turns !== turns) return;
    }
    if (this.moment < end) return;
    this.stop();
    this.dispatchEventWith('complete');
  }

  private show(index: number) {
    const frame = this.frames[index];
    if (!frame || frame === this.frame) return;
    this.frame = frame;
    this.texture = frame.texture;
    pixi(this).onViewUpdate();
  }

  override get measuredWidth(): number {
    return this.frame?.texture.orig.width ?? 0;
  }
  override get measuredHeight(): number {
    return this.frame?.texture.orig.height ?? 0;
  }

  /** Stops, and lets go of its place. It can be used again. */
  override destroy(): void {
    this.stop();
    this.removeFromParent();
    pixi(this).unload();
  }

  // ---- what PixiJS asks while drawing

  get visualBounds() {
    const box = pixi(this)._visualBounds;
    const { texture, x, y } = this.frame ?? { texture: Texture.EMPTY, x: 0, y: 0 };
    const { trim, frame } = texture;
    box.minX = x + (trim?.x ?? 0);
    box.minY = y + (trim?.y ?? 0);
    box.maxX = box.minX + frame.width;
    box.maxY = box.minY + frame.height;
    return box;
  }

  updateBounds() {
    Object.assign(pixi(this)._bounds, this.visualBounds);
  }
}
