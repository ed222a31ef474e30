import { Container } from 'pixi.js';
import type { Stage } from '../Stage.ts';
import { DisplayObject, pixi } from './DisplayObject.ts';
import { basicLayout, type Layout, type Size } from './Layout.ts';

const base = Container.prototype;

/** How many groups are measuring just now, each for the one around it, and the number of the question that the outermost answers. */
let measuring = 0;
let question = 0;

/** Nothing changes meanwhile: whatever asks for sizes is one question. */
function asOne<T>(ask: () => T): T {
  if (!measuring) question++;
  measuring++;
  try {
    return ask();
  } finally {
    measuring--;
  }
}

/** An object that holds others, and lays them out. */
export class Group extends DisplayObject {
  /** Keeps its children sorted by `zIndex`: at once when one is added, before the next picture when one has a new place. */
  sortableChildren = false;
  private ownLayout?: Layout;
  /** The children must be placed anew before the next picture. */
  private layoutDue = true;
  /** The same holds for a group further down. */
  private layoutDueBelow = false;
  private arranging = false;
  private measured?: Size;
  private measuredFor = 0;

  // ---- children

  get numChildren(): number {
    return this.children.length;
  }

  getChildAt(index: number): DisplayObject | undefined {
    return this.children[index];
  }

  getChildIndex(child: DisplayObject): number {
    return this.children.indexOf(child);
  }

  /** Adds a child on top; one that is present moves there. */
  addChild<T extends DisplayObject>(child: T): T {
    return this.addChildAt(child, this.children.length);
  }

  /** The index is clamped: beyond the end is on top. */
  addChildAt<T extends DisplayObject>(child: T, index: number): T {
    const moved = child.parent === this;
    const last = this.children.length - (moved ? 1 : 0);
    const place = index < 0 || index > last ? last : Math.trunc(index) || 0;
    if (!moved) child.parent?.removeChild(child);
    base.addChildAt.call(this as any, child as any, place);
    if (this.sortableChildren) this.sortChildren();
    this.childChanged(child);
    if (child instanceof Group && (child.layoutDue || child.layoutDueBelow)) this.markBelow();
    if (!moved && this.stage) child.enterStage(this.stage);
    return child;
  }

  setChildIndex(child: DisplayObject, index: number): void {
    if (child.parent === this) this.addChildAt(child, index);
  }

  removeChild<T extends DisplayObject>(child: T): T {
    if (child?.parent !== this) return child;
    base.removeChild.call(this as any, child as any);
    child.leaveStage();
    this.childChanged(child);
    return child;
  }

  removeChildAt(index: number): DisplayObject | undefined {
    const child = this.children[index];
    return child && this.removeChild(child);
  }

  removeChildren(): void {
    for (const child of [...this.children]) this.removeChild(child);
  }

  contains(one: DisplayObject | null): boolean {
    while (one && one !== this) one = one.parent;
    return !!one;
  }

  /** Finds a part at any depth, the nearest first: cells are skins inside skins and repeat names. */
  getChildByName(name: string): DisplayObject | null {
    let level: readonly DisplayObject[] = this.children;
    while (level.length) {
      const found = level.find(one => one.name === name);
      if (found) return found;
      level = level.flatMap(one => one instanceof Group ? one.children : []);
    }
    return null;
  }

  /** Sorts by `zIndex`; equal ones keep their order. */
  sortChildren(): void {
    const inOrder = this.children.every((one, i) => !i || this.children[i - 1].zIndex <= one.zIndex);
    if (inOrder) return;
    (this.children as DisplayObject[]).sort((a, b) => a.zIndex - b.zIndex);
    const { renderGroup, parentRenderGroup } = pixi(this);
    const group = renderGroup || parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  /** What comes and goes in it no longer makes the renderer go through all the rest anew, nor the other way round. */
  prepareApart(): void {
    pixi(this).enableRenderGroup();
  }

  override enterStage(stage: Stage): void {
    super.enterStage(stage);
    for (const child of [...this.children]) if (child.parent === this && this.stage) child.enterStage(stage);
  }

  override leaveStage(): void {
    for (const child of [...this.children]) child.leaveStage();
    super.leaveStage();
  }

  // ---- touch

  /** Its empty area takes touches only if it is told to, or listens for them; its pictures do in any case. */
  override get touchedByDefault(): boolean {
    return listensToTouches(this);
  }

  // ---- layout

  get layout(): Layout {
    return this.ownLayout ?? basicLayout;
  }
  set layout(value: Layout | undefined) {
    if (this.ownLayout) this.ownLayout.group = undefined;
    this.ownLayout = value;
    if (value) value.group = this;
    this.markLayout();
  }

  override get measuredWidth(): number {
    return this.measure().width;
  }
  override get measuredHeight(): number {
    return this.measure().height;
  }

  /** Measures once for each question from outside, however often the groups around it ask. */
  private measure(): Size {
    if (measuring && this.measuredFor === question) return this.measured!;
    return asOne(() => {
      this.measured = this.measureContent();
      this.measuredFor = question;
      return this.measured;
    });
  }

  protected measureContent(): Size {
    return this.layout.measure(this);
  }

  override sizeChanged(): void {
    this.markLayout();
    super.sizeChanged();
  }

  /** @internal A child came, went, or changed its size. Nobody moves for one without a place in the layout. */
  childChanged(child: DisplayObject): void {
    if (this.arranging || !child.includeInLayout) return;
    const { goesByContent } = this;
    if (this.ownLayout || child.placement || goesByContent) this.markLayout();
    if (goesByContent) this.parent?.childChanged(this);
  }

  /** @internal A child has another scale or anchor: its box lies elsewhere around its x and y. */
  childReshaped(child: DisplayObject): void {
    if (!this.layoutDue && !this.arranging) this.layout.childReshaped(this, child);
  }

  /** Whether its content has a say in its size. */
  protected get goesByContent(): boolean {
    return this.setWidth !== this.setWidth || this.setHeight !== this.setHeight;
  }

  /** Has the children placed anew before the next picture. */
  markLayout(): void {
    if (this.layoutDue || this.arranging) return;
    this.layoutDue = true;
    this.parent?.markBelow();
  }

  protected markBelow(): void {
    for (let one: Group | null = this; one && !one.layoutDueBelow; one = one.parent) one.layoutDueBelow = true;
  }

  /** @internal The scroller around it shows another part of it. */
  scrolled(): void {}

  /** Lays out at once, this group and all below it. */
  validateNow(): void {
    for (let round = 0; round < 10 && (this.layoutDue || this.layoutDueBelow); round++) this.validate();
  }

  private validate(): void {
    if (this.layoutDue) {
      this.layoutDue = false;
      if (this.sortableChildren) this.sortChildren();
      const { width, height } = asOne(() => ({ width: this.width, height: this.height }));
      this.updateDisplayList(width, height);
    }
    if (!this.layoutDueBelow) return;
    this.layoutDueBelow = false;
    try {
      for (const child of this.shownContent) if (child instanceof Group) child.validate();
    } catch (error) {
      // One that fails doesn't keep those after it from the next picture.
      this.layoutDueBelow = true;
      throw error;
    }
  }

  /** Whose own content is laid out now. */
  protected get shownContent(): DisplayObject[] {
    return [...this.children];
  }

  /** Places the children for a size; groups with a layout of their own making override it. */
  updateDisplayList(width: number, height: number): void {
    const before = this.measured;
    this.arranging = true;
    try {
      this.arrangeContent(width, height);
    } finally {
      this.arranging = false;
    }
    // Children that wrapped or grew may have changed what this group itself measures.
    const [isSized, isMeasured] = asOne(() =>
      [this.width === width && this.height === height, !this.goesByContent || !before || isSame(this.measure(), before)]);
    if (!isSized) this.sizeChanged();
    else if (!isMeasured) this.parent?.childChanged(this);
  }

  /** What the children change meanwhile calls for no other layout. */
  protected arrangeContent(width: number, height: number): void {
    this.layout.arrange(this, width, height);
  }
}

function isSame(one: Size, other: Size): boolean {
  return one.width === other.width && one.height === other.height;
}

/** The notices of a finger. */
const touchTypes = ['tap', 'touchBegin', 'touchMove', 'touchEnd', 'touchCancel', 'releaseOutside'];

/** Whether anyone wants to hear of fingers on it. */
export function listensToTouches(one: DisplayObject): boolean {
  return touchTypes.some(type => one.hasEventListener(type));
}
