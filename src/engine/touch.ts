import type { DisplayObject, Point, Rect } from './display/DisplayObject.ts';
import { pixi } from './display/DisplayObject.ts';
import { Group, listensToTouches } from './display/Group.ts';
import { isMask } from './display/mask.ts';
import { isPressed } from './display/press.ts';
import { GameEvent } from './events.ts';
import type { Stage } from './Stage.ts';
import { tickerTime } from './ticker.ts';

export type TouchType = 'touchBegin' | 'touchMove' | 'touchEnd' | 'touchCancel' | 'releaseOutside' | 'tap';

/** What a finger does. `target` is the deepest part under it that takes touches. */
export class TouchEvent extends GameEvent {
  declare target: DisplayObject;
  declare currentTarget: DisplayObject;
  /** When the finger did it, by the ticker's clock: a slow frame may have kept the notice waiting. */
  readonly time: number;

  constructor(type: TouchType, readonly stageX: number, readonly stageY: number, readonly touchId: number, delay = 0) {
    super(type, true);
    this.time = tickerTime() - delay;
  }

  /** The finger's place in the pixels of whoever listens. */
  get local(): Point {
    return this.currentTarget.globalToLocal(this.stageX, this.stageY);
  }
}

/** The wheel of a mouse was turned over `target`: by how many pixels to the right and down. */
export class WheelEvent extends GameEvent {
  constructor(readonly stageX: number, readonly stageY: number, readonly deltaX: number, readonly deltaY: number) {
    super('wheel', true);
  }
}

interface Finger {
  /** What it went down on, or who drags with it since. */
  target: DisplayObject;
  dragging?: Group;
  /** Where it went down, and where it was last. */
  readonly start: Point;
  x: number;
  y: number;
}

/** What lies where the player tapped last: the part that listens, and since when it has been there. */
interface LastTap {
  readonly place: Point;
  readonly time: number;
  surface: DisplayObject;
  since: number;
}

/** A second tap lands so near the first, in pixels of the stage. */
const nearby = 25;
/** Players need so many ms to see that something else has come under their finger. */
const surprise = 300;
/** Nobody still waits, this many ms after a tap, to tap there again. */
const patience = 5000;
/** What goes within so many ms of a touch goes because of it. */
const answering = 1000;
/** So many ms a finger may still be on its way to what has gone by itself. */
const onItsWay = 500;

/** A finger never lies quite still: one that moves less, in pixels of the stage, may tap. */
export const wobble = 10;

/** Turns the fingers' doings on the canvas, or in a test, into events on the display objects. */
export class Touches {
  /** How many ms ago the finger did what is being told. */
  delay = 0;
  private readonly down = new Map<number, Finger>();
  private last?: LastTap;
  /** When a finger went down or up last, and when something that covered the game went without one. */
  private touched = -Infinity;
  private uncovered = -Infinity;
  /** When something came by itself where something else had been. */
  private readonly replaced = new WeakMap<DisplayObject, number>();

  constructor(private readonly stage: Stage, private readonly most = 2) {}

  begin(x: number, y: number, id = 0): void {
    if (this.down.has(id)) this.cancel(id);
    if (this.down.size >= this.most || this.isSurprised(x, y)) return;
    this.touched = tickerTime();
    const target = this.under(x, y);
    this.down.set(id, { target, start: { x, y }, x, y });
    this.send(target, 'touchBegin', x, y, id);
  }

  /** Moves are heard by what lies under the finger. */
  move(x: number, y: number, id = 0): void {
    const finger = this.down.get(id);
    if (!finger || (finger.x === x && finger.y === y)) return;
    finger.x = x;
    finger.y = y;
    this.send(this.under(x, y), 'touchMove', x, y, id);
  }

  /** A release reports what lies under the finger then; a tap is a release on what it went down on. */
  end(x: number, y: number, id = 0): void {
    const finger = this.down.get(id);
    if (!finger) return;
    this.down.delete(id);
    this.touched = tickerTime();
    const target = this.under(x, y);
    // Found out first: whoever hears of the release may change what stands there.
    const isTap = target === finger.target || isSameSurface(target, finger, x, y);
    const isWithinDrag = !!finger.dragging?.contains(target);
    if (isTap && !isWithinDrag) this.last = { place: { x, y }, time: tickerTime(), surface: listener(target), since: -Infinity };
    this.send(target, 'touchEnd', x, y, id);
    if (!isWithinDrag) this.send(finger.target, isTap ? 'tap' : 'releaseOutside', x, y, id);
  }

  /**
   * Someone drags from now on: what the finger went down on gets a cancel instead of the tap.
   * Answers false if another one drags with it already.
   */
  take(id: number, dragging: Group): boolean {
    const finger = this.down.get(id);
    if (!finger || finger.dragging) return false;
    const { target, x, y } = finger;
    finger.target = finger.dragging = dragging;
    this.send(target, 'touchCancel', x, y, id);
    return true;
  }

  /** The system took the finger away (a call, a gesture): no tap follows. */
  cancel(id = 0): void {
    const finger = this.down.get(id);
    if (!finger) return;
    this.down.delete(id);
    this.send(finger.target, 'touchCancel', finger.x, finger.y, id);
  }

  /** Something that covered the game goes. If the player didn't ask for that, for a moment his taps are still meant for it. */
  uncover(): void {
    const now = tickerTime();
    if (now - this.touched > answering) this.uncovered = now;
  }

  /** Something has taken another's place by itself: for a moment taps there are still meant for that. */
  replace(one: DisplayObject): void {
    this.replaced.set(one, tickerTime());
  }

  /** Whether a tap there would be meant for what lay there before: something else has only just come under the finger. */
  isSurprised(x: number, y: number): boolean {
    const time = tickerTime() - this.delay;
    if (this.stage.showsOldPicture || time - this.uncovered < onItsWay) return true;
    for (let one: DisplayObject | null = this.under(x, y); one; one = one.parent) {
      if (time - (this.replaced.get(one) ?? -Infinity) < onItsWay) return true;
    }
    if (!this.last || time - this.last.since > surprise) return false;
    return Math.hypot(x - this.last.place.x, y - this.last.place.y) < nearby;
  }

  /** A new picture shows: something else may lie where the last tap was. */
  look(): void {
    const { last } = this;
    if (!last || this.stage.showsOldPicture) return;
    const now = tickerTime();
    const surface = listener(this.under(last.place.x, last.place.y));
    if (surface !== last.surface) Object.assign(last, { surface, since: now });
    else if (now - Math.max(last.time, last.since) > patience) this.last = undefined;
  }

  /** Whether a finger lies on an object, or on something in it. */
  holds(one: DisplayObject): boolean {
    return [...this.down.values()].some(({ target }) => target === one || one instanceof Group && one.contains(target));
  }

  wheel(x: number, y: number, deltaX: number, deltaY: number): void {
    this.under(x, y).dispatchEvent(new WheelEvent(x, y, deltaX, deltaY));
  }

  under(x: number, y: number): DisplayObject {
    return partUnder(this.stage, x, y) ?? this.stage;
  }

  private send(target: DisplayObject, type: TouchType, x: number, y: number, id: number) {
    target.dispatchEvent(new TouchEvent(type, x, y, id, this.delay));
  }
}

/** Whether a finger has only wobbled from one silent picture to the next, within what listens to touches. */
function isSameSurface(target: DisplayObject, { target: before, start }: Finger, x: number, y: number): boolean {
  return Math.hypot(x - start.x, y - start.y) < wobble && !!before.stage && answersFor(target, before);
}

/**
 * Whether a finger on one part does the same as on another. At the edge of a group that gives way under it, what lies in that group has
 * shrunk away.
 */
export function answersFor(one: DisplayObject, other: DisplayObject): boolean {
  const surface = listener(one);
  return surface === listener(other) || isPressed(surface) && surface instanceof Group && surface.contains(other);
}

function listener(one: DisplayObject): DisplayObject {
  while (one.parent && !listensToTouches(one)) one = one.parent;
  return one;
}

/** The deepest part under a stage point that takes touches. A nameless picture that nobody listens to stands for what it is a part of. */
export function partUnder(stage: DisplayObject, x: number, y: number): DisplayObject | undefined {
  const found = hit(stage, { x, y });
  if (!found?.touchEnabled) return undefined;
  let part: DisplayObject | null = found;
  while (part && !part.name && !listensToTouches(part)) part = part.parent;
  return part ?? found;
}

/**
 * The topmost object under a point of its parent's space. A disabled surface doesn't cover an enabled sibling below it;
 * it counts for its group.
 */
export function hit(one: DisplayObject, point: Point): DisplayObject | undefined {
  if (!one.visible) return undefined;
  const at = one.fromParent(point);
  if (!at || one.hitArea && !one.hitArea.contains(at.x, at.y) || !insideMask(one, at)) return undefined;
  let surface = !!one.hitArea;
  for (let i = one.children.length - 1; i >= 0; i--) {
    const child = one.children[i];
    if (isMask(child as any)) continue;
    const found = pixi(child).isDisplayObject ? hit(child, at) : leafHit(child, at) ? one : undefined;
    if (!found) continue;
    surface = true;
    if (!one.touchChildren || found === one) break;
    if (found.touchEnabled) return found;
  }
  return surface || ownSurface(one, at) ? one : undefined;
}

/** What a clip or a mask hides isn't touched. A mask outside the display tree lies in the pixels of what it masks. */
function insideMask(one: DisplayObject, at: Point): boolean {
  const { clip, mask } = one;
  if (clip && !inBox(clip, at)) return false;
  if (!mask) return true;
  const stagePoint = one.localToGlobal(at.x, at.y);
  return !!hit(mask, mask.parent ? mask.parent.globalToLocal(stagePoint.x, stagePoint.y) : at);
}

/** A part of PixiJS's own inside a label or a shape. */
function leafHit(leaf: DisplayObject, at: Point): boolean {
  const view = pixi(leaf);
  view.updateLocalTransform();
  return leaf.visible && !!view.containsPoint?.(view.localTransform.applyInverse(at));
}

/** A picture's own area; a touch-enabled group's whole size, also where it is empty. */
function ownSurface(one: DisplayObject, { x, y }: Point): boolean {
  if (!pixi(one).renderPipeId && !one.touchEnabled) return false;
  return x >= 0 && y >= 0 && x < one.width && y < one.height;
}

function inBox(box: Rect, at: Point): boolean {
  return at.x >= box.x && at.y >= box.y && at.x < box.x + box.width && at.y < box.y + box.height;
}
