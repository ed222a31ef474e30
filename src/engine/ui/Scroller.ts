import { across, type Axis, down } from '../display/axis.ts';
import type { DisplayObject } from '../display/DisplayObject.ts';
import { Group } from '../display/Group.ts';
import type { Size } from '../display/Layout.ts';
import { startMotion, stopTick, tickerTime } from '../ticker.ts';
import { type TouchEvent, type WheelEvent, wobble } from '../touch.ts';
import { Glide } from './Glide.ts';
import { ScrollBar } from './ScrollBar.ts';

/** Whether an axis scrolls: if there is more than fits, always, or never. */
export type ScrollPolicy = 'auto' | 'on' | 'off';

/** A touch on content that flies faster, in pixels a ms, only stops it. */
const catching = .2;
/** The wheel has come to rest after so many ms. */
const wheelRest = 150;

interface Finger {
  id: number;
  /** Where it went down. */
  x: number;
  y: number;
  dragging: boolean;
}

/**
 * Shows a part of its viewport, which fingers and the wheel move. Raises "scroll" whenever another part shows, and "scrollEnd"
 * when what the player set moving has come to rest. A viewport that lines things up one way scrolls only that way.
 */
export class Scroller extends Group {
  /** Whether thin bars show, while it moves, how far it has come. */
  scrollBars = true;
  private content?: Group;
  private readonly glides = new Map([[across, new Glide()], [down, new Glide()]]);
  private readonly policies = new Map<Axis, ScrollPolicy>();
  private readonly bars = new Map<Axis, ScrollBar>();
  private finger?: Finger;
  /** The player has set it moving, and it hasn't come to rest. */
  private active = false;
  private wheelUntil = 0;

  constructor() {
    super();
    this.addEventListener('touchBegin', this.touched, this, true);
    this.addEventListener('wheel', this.wheeled, this);
  }

  /** What it scrolls. */
  get viewport(): Group | undefined {
    return this.content;
  }
  set viewport(value: Group | undefined) {
    if (this.content) this.removeChild(this.content);
    this.content = value;
    if (value) this.addChildAt(value, 0);
  }

  /** How many pixels of the content lie to the left of what shows. */
  get scrollH(): number {
    return this.glide(across).position;
  }
  set scrollH(value: number) {
    this.scrollTo(across, value);
  }

  /** How many pixels of the content lie above what shows. */
  get scrollV(): number {
    return this.glide(down).position;
  }
  set scrollV(value: number) {
    this.scrollTo(down, value);
  }

  get contentWidth(): number {
    return this.content ? across.wanted(this.content) : 0;
  }
  get contentHeight(): number {
    return this.content ? down.wanted(this.content) : 0;
  }

  get scrollPolicyH(): ScrollPolicy {
    return this.policy(across);
  }
  set scrollPolicyH(value: ScrollPolicy) {
    this.policies.set(across, value);
    this.markLayout();
  }

  get scrollPolicyV(): ScrollPolicy {
    return this.policy(down);
  }
  set scrollPolicyV(value: ScrollPolicy) {
    this.policies.set(down, value);
    this.markLayout();
  }

  /** Whether the content can be pulled beyond its ends, and springs back. */
  get bounces(): boolean {
    return this.glide(down).bounces;
  }
  set bounces(value: boolean) {
    for (const one of this.glides.values()) one.bounces = value;
  }

  /** Stands still at once, without a notice; a finger that drags has to begin anew. */
  stopAnimation(): void {
    this.active = false;
    this.letGo();
    for (const one of this.glides.values()) one.stop();
    this.show();
  }

  private glide(axis: Axis): Glide {
    return this.glides.get(axis)!;
  }

  private policy(axis: Axis): ScrollPolicy {
    return this.policies.get(axis) ?? 'auto';
  }

  private scrollTo(axis: Axis, position: number) {
    const glide = this.glide(axis);
    if (glide.moving) glide.stop();
    this.shift(axis, position - glide.position);
    // The content may have changed since it was laid out: only then it is known how far it goes.
    if (position !== glide.nearest) this.markLayout();
  }

  /** @internal What shows lies further on by so much, since the content before it was measured anew. */
  shift(axis: Axis, by: number): void {
    this.glide(axis).shift(by);
    this.show();
  }

  private show() {
    const { content } = this;
    const x = 0 - Math.round(this.scrollH);
    const y = 0 - Math.round(this.scrollV);
    if (!content || content.x === x && content.y === y) return;
    content.x = x;
    content.y = y;
    content.scrolled();
    this.dispatchEventWith('scroll');
  }

  // ---- layout

  override childChanged(child: DisplayObject): void {
    if (child !== this.content) return;
    super.childChanged(child);
    this.markLayout();
  }

  protected override measureContent(): Size {
    return { width: this.contentWidth, height: this.contentHeight };
  }

  protected override arrangeContent(width: number, height: number): void {
    const { content } = this;
    if (this.clip?.width !== width || this.clip.height !== height) {
      this.clip = { x: 0, y: 0, width, height };
      content?.scrolled();
    }
    const view = { width, height };
    for (const [axis, glide] of this.glides) glide.view = Math.max(1, view[axis.size]);
    // What wraps, or builds its rows only now, knows its size only when it is laid out.
    for (let round = 0, size: Size | undefined; content && round < 5; round++) {
      const wanted = this.contentSize(content, view);
      if (wanted.width === size?.width && wanted.height === size.height) break;
      size = wanted;
      content.layOut(size.width, size.height);
      for (const [axis, glide] of this.glides) glide.end = size[axis.size] - view[axis.size];
      content.validateNow();
    }
    for (const glide of this.glides.values()) glide.settle();
    this.show();
  }

  /** The content fills the view; it is larger only where it may scroll. */
  private contentSize(content: Group, view: Size): Size {
    const size = (axis: Axis) => this.mayScroll(axis) ? Math.max(view[axis.size], axis.wanted(content)) : view[axis.size];
    return { width: size(across), height: size(down) };
  }

  private mayScroll(axis: Axis): boolean {
    const policy = this.policy(axis);
    if (policy !== 'auto') return policy === 'on';
    const growing = this.content?.layout.growing;
    return !growing || growing === axis;
  }

  // ---- the finger

  private touched(event: TouchEvent) {
    if (this.finger) return;
    const { touchId: id, stageX: x, stageY: y } = event;
    this.finger = { id, x, y, dragging: false };
    // The inner ones hear first: only what they leave over is for those around them.
    const depth = depthOf(this);
    this.stage!.addEventListener('touchMove', this.follow, this, true, depth);
    for (const type of ['touchEnd', 'touchCancel']) this.stage!.addEventListener(type, this.released, this, true, depth);
    const speed = Math.max(...[...this.glides.values()].map(one => Math.abs(one.speed(event.time))));
    if (this.active) this.grab(event);
    if (speed < catching) return;
    event.stopImmediatePropagation();
    this.take();
  }

  /** The content hangs on the finger from now on. */
  private grab({ stageX, stageY, time }: TouchEvent) {
    const at = this.globalToLocal(stageX, stageY);
    for (const [axis, glide] of this.glides) if (this.canDrag(axis)) glide.grab(at[axis.at], time);
  }

  /** What the finger went down on won't be tapped. False if someone else drags with it. */
  private take(): boolean {
    const finger = this.finger!;
    // The other scrollers let go when they hear of it; this one doesn't listen meanwhile.
    this.finger = undefined;
    finger.dragging = this.stage!.touches.take(finger.id, this);
    this.finger = finger;
    if (finger.dragging) this.activate();
    else this.letGo();
    return finger.dragging;
  }

  private follow(event: TouchEvent) {
    if (this.finger?.id !== event.touchId) return;
    if (!this.finger.dragging) {
      if (!this.isDrag(event.stageX - this.finger.x, event.stageY - this.finger.y) || !this.take()) return;
      this.grab(event);
    }
    const at = this.globalToLocal(event.stageX, event.stageY);
    for (const [axis, glide] of this.glides) if (glide.held) glide.follow(at[axis.at], event.time);
    this.show();
  }

  /** Whether a finger that has come so far drags this one: its direction decides, and who can still follow it. */
  private isDrag(right: number, below: number): boolean {
    if (Math.max(Math.abs(right), Math.abs(below)) < wobble) return false;
    const axis = Math.abs(right) > Math.abs(below) ? across : down;
    const way = axis === across ? -right : -below;
    if (!this.canDrag(axis)) return false;
    return this.glide(axis).leads(way) || !this.isFollowedAround(axis, way);
  }

  /** Whether a scroller around this one can go that way. */
  private isFollowedAround(axis: Axis, way: number): boolean {
    for (let above = this.parent; above; above = above.parent) {
      if (above instanceof Scroller && above.leads(axis, way)) return true;
    }
    return false;
  }

  private canDrag(axis: Axis): boolean {
    return this.mayScroll(axis) && (this.glide(axis).end > 0 || this.policy(axis) === 'on');
  }

  private leads(axis: Axis, way: number): boolean {
    return this.canDrag(axis) && this.glide(axis).leads(way);
  }

  private released(event: TouchEvent) {
    if (this.finger?.id === event.touchId) this.letGo(event.time);
  }

  private letGo(now = tickerTime()) {
    if (!this.finger) return;
    this.finger = undefined;
    this.stage?.removeEventListener('touchMove', this.follow, this, true);
    for (const type of ['touchEnd', 'touchCancel']) this.stage?.removeEventListener(type, this.released, this, true);
    for (const one of this.glides.values()) one.release(now);
  }

  override leaveStage(): void {
    this.stopAnimation();
    stopTick(this.move, this);
    super.leaveStage();
  }

  private wheeled(event: WheelEvent) {
    const isAside = Math.abs(event.deltaX) > Math.abs(event.deltaY);
    const by = isAside ? event.deltaX : event.deltaY;
    // Most mice only have a wheel for up and down: it moves what goes across as well.
    const axis = isAside || !this.canDrag(down) && !this.isFollowedAround(down, by) ? across : down;
    if (this.finger || !this.leads(axis, by)) return;
    event.stopPropagation();
    const glide = this.glide(axis);
    glide.stop();
    glide.position += by;
    glide.stop();
    this.show();
    this.wheelUntil = tickerTime() + wheelRest;
    this.activate();
  }

  // ---- movement

  private activate() {
    this.active = true;
    startMotion(this.move, this);
  }

  /** One frame of what the player has set moving. */
  private move(now: number) {
    for (const glide of this.glides.values()) glide.advance(now);
    this.show();
    const shows = this.showBars(now);
    if (this.finger?.dragging || now < this.wheelUntil || [...this.glides.values()].some(one => one.moving || one.held)) return;
    if (this.active) {
      this.active = false;
      this.dispatchEventWith('scrollEnd');
    } else if (!shows) {
      stopTick(this.move, this);
    }
  }

  /** Answers whether one can still be seen. */
  private showBars(now: number): boolean {
    let shows = false;
    for (const [axis, glide] of this.glides) {
      let bar = this.bars.get(axis);
      if (!bar && !(this.scrollBars && this.canDrag(axis))) continue;
      if (!bar) this.bars.set(axis, bar = this.addChild(new ScrollBar(axis)));
      bar.visible = this.scrollBars;
      if (this.active) bar.follow(glide, axis === across ? this.height : this.width, now);
      shows = bar.fade(now) || shows;
    }
    return shows;
  }
}

function depthOf(one: DisplayObject): number {
  return one.parent ? depthOf(one.parent) + 1 : 0;
}
