import { type Matrix, Sprite } from 'pixi.js';
import { displayed, type DisplayObject, pixi } from '../display/DisplayObject.ts';
import { Group } from '../display/Group.ts';
import { GameEvent } from '../events.ts';
import { tickerTime } from '../ticker.ts';
import { warn } from '../warn.ts';
import type { Model, Movement } from './model.ts';
import { Pose } from './Pose.ts';
import { halt, run } from './running.ts';

/** "frame": a movement reached a frame that has something to tell. */
export class FrameNotice extends GameEvent {
  constructor(readonly name: string, readonly numbers: readonly number[], readonly texts: readonly string[]) {
    super('frame');
  }
}

/** A picture of a figure. The skeleton writes its matrix. */
class SlotSprite extends displayed(Sprite) {
  override updateLocalTransform() {}

  updateBounds() {
    Object.assign(pixi(this)._bounds, pixi(this).visualBounds);
  }
}

/** Carries what was put in the place of a slot's picture. */
class SlotHolder extends Group {
  override updateLocalTransform() {}
}

/** What a play of something that isn't there does: it is over at once. */
const nothing: Movement = { name: '', duration: 0, frames: 0, blend: 0, places: new Uint16Array(), units: new Float32Array(),
  glides: new Uint8Array(), values: new Int16Array(), events: [] };

/**
 * A figure that moves. Other objects may hang on it, above or below its pictures.
 * Tells "start" when a play begins, "frame" (`FrameNotice`) on the way, and "complete" when it has run as often as asked.
 */
export class Skeleton extends Group {
  /** How fast its time goes; 0 stands still. */
  timeScale = 1;
  /** @internal */
  running = false;
  private readonly pose: Pose;
  private readonly slots: (SlotSprite | SlotHolder)[];
  /** The slots' matrices, and the strength and picture that each shows. */
  private readonly transforms: Matrix[];
  private readonly shown: Float32Array;
  private movement = nothing;
  /** Milliseconds into the present pass, and since the play began. */
  private time = 0;
  private played = 0;
  /** Passes to go; endless at infinity. */
  private passes = 0;
  /** The next event of this pass. */
  private nextEvent = 0;
  /** The clock's time up to which it has played. */
  private clock = 0;
  /** Counts the plays: a handler may have begun another. */
  private plays = 0;
  /** Milliseconds in which this play takes over from the pose before. */
  private blending = 0;
  private poseDue = true;
  /** Somebody has seen it: what it shows next has to take over from there. */
  private drawn = false;

  /** Factories build them. */
  constructor(private readonly model: Model) {
    super();
    this.pose = new Pose(model);
    this.slots = model.armature.slots.map((slot, index) => {
      const sprite = new SlotSprite(model.textures[index][0]);
      sprite.name = slot.name;
      sprite.touchEnabled = false;
      if (slot.glow) sprite.blendMode = 'add';
      return this.addChild(sprite);
    });
    this.transforms = this.slots.map(slot => slot.localTransform);
    this.shown = new Float32Array(this.slots.length * 2).fill(NaN);
    this.apply();
    pixi(this).onRender = () => this.draw();
  }

  get animationNames(): string[] {
    return [...this.model.movements.keys()];
  }

  has(name: string): boolean {
    return this.model.movements.has(name);
  }

  /**
   * Plays an animation a number of times; 0 is without end.
   * One that isn't there completes with the next frame of the ticker, so that nobody waits for it in vain.
   */
  play(name: string, times = 0): void {
    const movement = this.model.movements.get(name);
    if (!movement) warn(`A skeleton has no animation "${name}": it has ${this.animationNames.join(', ')}`);
    this.begin(movement ?? nothing);
    this.passes = !movement ? 1 : times > 0 ? times : Infinity;
    run(this);
    if (movement) this.dispatchEventWith('start');
  }

  /** Stays as it stands; no "complete" follows. */
  stop(): void {
    this.plays++;
    halt(this);
  }

  /** Shows a frame (from 1) of an animation, and stays there. */
  goToAndStop(name: string, frame = 1): void {
    const movement = this.model.movements.get(name);
    if (!movement) return;
    this.stop();
    this.begin(movement);
    this.blending = 0;
    this.time = Math.min(movement.duration, Math.max(0, frame - 1) * 1000 / this.model.armature.rate);
  }

  private begin(movement: Movement) {
    this.blending = this.drawn ? movement.blend : 0;
    if (this.blending) this.pose.keep();
    this.movement = movement;
    this.time = this.played = this.nextEvent = 0;
    this.clock = tickerTime();
    this.plays++;
    this.poseDue = movement !== nothing;
  }

  /** Shows or hides a bone with all that hangs on it. */
  showBone(name: string, visible: boolean): void {
    const index = this.model.armature.bones.findIndex(bone => bone.name === name);
    if (index < 0) return;
    this.pose.hidden[index] = !visible;
    this.apply();
  }

  /** Puts another object in the place of a slot's picture; false if there is no such slot. */
  replaceSlot(name: string, display: DisplayObject): boolean {
    const index = this.model.armature.slots.findIndex(slot => slot.name === name);
    if (index < 0) return false;
    const before = this.slots[index];
    const holder = before instanceof SlotHolder ? before : new SlotHolder();
    holder.removeChildren();
    holder.addChild(display);
    if (holder === before) return true;
    this.addChildAt(holder, this.getChildIndex(before));
    before.destroy();
    this.slots[index] = holder;
    this.transforms[index] = holder.localTransform;
    this.shown[2 * index] = NaN;
    this.apply();
    return true;
  }

  override destroy(): void {
    this.stop();
    super.destroy();
  }

  // ---- time

  /** @internal Lets the time pass up to now: all events on the way are told, in order. */
  advance(now: number): void {
    const { movement, plays } = this;
    const { duration, events } = movement;
    let rest = Math.max(0, now - this.clock) * Math.max(0, this.timeScale);
    this.clock = now;
    this.played += rest;
    this.poseDue ||= rest > 0 && movement !== nothing;
    // Of an endless play that slept for long, only the last passes are made up for.
    if (this.passes === Infinity && duration && rest > 2 * duration) rest = duration + rest % duration;
    while (this.plays === plays) {
      const end = Math.min(duration, this.time + rest);
      rest -= end - this.time;
      this.time = end;
      while (this.nextEvent < events.length && events[this.nextEvent].time <= end) {
        const { name, numbers, texts } = events[this.nextEvent++];
        this.dispatchEvent(new FrameNotice(name, numbers, texts));
        if (this.plays !== plays) return;
      }
      if (end < duration) return;
      if (--this.passes <= 0) {
        halt(this);
        this.dispatchEventWith('complete');
        return;
      }
      if (!duration) return;
      this.time = this.nextEvent = 0;
    }
  }

  // ---- picture

  /** Called before each picture; works out the pose only if anybody sees it. */
  private draw() {
    if (!this.poseDue || !this.seen()) return;
    const share = this.blending ? Math.min(1, this.played / this.blending) : 1;
    this.pose.take(this.movement, this.time, share);
    this.apply();
    this.poseDue = false;
    this.drawn = true;
  }

  private seen(): boolean {
    for (let one: DisplayObject | null = this; one; one = one.parent) if (!one.visible || !one.alpha) return false;
    return true;
  }

  /** Writes the pose into the pictures. */
  private apply() {
    const { pose: { matrices, values }, model: { slotBones }, transforms, shown } = this;
    this.pose.compose();
    let at = values.length - 2 * transforms.length;
    for (let i = 0; i < transforms.length; i++, at += 2) {
      const alpha = values[at];
      const from = slotBones[i] * 6;
      const to = transforms[i];
      if (alpha > 0) {
        to.a = matrices[from];
        to.b = matrices[from + 1];
        to.c = matrices[from + 2];
        to.d = matrices[from + 3];
      } else {
        // Nothing to see: drawn as a point.
        to.a = to.b = to.c = to.d = 0;
      }
      to.tx = matrices[from + 4];
      to.ty = matrices[from + 5];
      if (alpha !== shown[2 * i] || values[at + 1] !== shown[2 * i + 1]) this.change(i, alpha, values[at + 1]);
    }
    // Tells PixiJS to draw the whole figure anew, and to measure it anew when asked.
    pixi(this)._didViewChangeTick++;
    pixi(this)._onUpdate();
  }

  private change(slot: number, alpha: number, picture: number) {
    const sprite = this.slots[slot];
    sprite.alpha = alpha;
    if (sprite instanceof SlotSprite) pixi(sprite).texture = this.model.textures[slot][picture];
    this.shown[2 * slot] = alpha;
    this.shown[2 * slot + 1] = picture;
  }
}
