import { type Bounds, Container, type Filter, type Matrix } from 'pixi.js';
import { EventDispatcher } from '../events.ts';
import { clipOf, setClip } from './clip.ts';
import { maskOf, setMask } from './mask.ts';
import type { Group } from './Group.ts';
import type { Stage } from '../Stage.ts';
import type { Placement } from './placement.ts';

/** What the game uses of PixiJS's containers as it is. */
export interface Core extends EventDispatcher {
  x: number;
  y: number;
  visible: boolean;
  /** 0xRRGGBB, multiplied with the picture. */
  tint: number;
  blendMode: string;
  readonly parent: Group | null;
  readonly children: readonly DisplayObject[];
  filters: readonly Filter[] | Filter | null | undefined;
  /** @internal */
  readonly localTransform: Matrix;
  /** @internal */
  updateLocalTransform(): void;
  removeFromParent(): void;
}

export interface Point {
  x: number;
  y: number;
}

export interface Rect extends Point {
  width: number;
  height: number;
}

const RADIAN = Math.PI / 180;
/** Rounded, so that an angle reads as it was set. */
const degrees = (radians: number) => Math.round(radians / RADIAN * 1e10) / 1e10;
/** PixiJS's own accessor, fetched once: a call through `super` would take much longer. */
const setRotation = Object.getOwnPropertyDescriptor(Container.prototype, 'rotation')!.set!;
const setAlpha = Object.getOwnPropertyDescriptor(Container.prototype, 'alpha')!.set!;

/** @internal PixiJS's side of an object, for the few places of the engine that need it. */
export const pixi = (one: DisplayObject) => one as unknown as Record<string, any>;

/**
 * Everything that stands on the stage: its place, its layout size, who touches it.
 * Width and height are layout sizes: what the layout gave, else what was set, else what the content measures.
 */
export class DisplayObject extends (Container as unknown as new () => Core) {
  declare name: string;
  /** The stage that it hangs on, also while hidden; none when detached. */
  declare readonly stage: Stage | null;
  /** Whether touches reach its children; without, the whole object answers as one. */
  declare touchChildren: boolean;
  /** Decides itself whether a point, in its own pixels, lies on it. */
  declare hitArea?: { contains(x: number, y: number): boolean };

  declare left: number | undefined;
  declare right: number | undefined;
  declare top: number | undefined;
  declare bottom: number | undefined;
  /** Offset of its centre from the centre of its container. */
  declare horizontalCenter: number | undefined;
  declare verticalCenter: number | undefined;
  /** Of the container's size, from 0 to 100. */
  declare percentWidth: number | undefined;
  declare percentHeight: number | undefined;
  declare minWidth: number | undefined;
  declare maxWidth: number | undefined;
  declare minHeight: number | undefined;
  declare maxHeight: number | undefined;

  private declare depth: number;
  /** @internal What the layout of the container goes by; none for free-standing objects. */
  declare placement?: Placement;
  /** @internal Sizes as set and as given by the layout; NaN where there are none. */
  declare setWidth: number;
  /** @internal */
  declare setHeight: number;
  /** @internal */
  declare laidWidth: number;
  /** @internal */
  declare laidHeight: number;
  /** @internal */
  declare touchSet?: boolean;
  /** @internal */
  declare hasPlace: boolean;

  constructor() {
    super();
    addFields(this);
  }

  get width(): number {
    if (this.laidWidth === this.laidWidth) return this.laidWidth;
    return this.setWidth === this.setWidth ? this.setWidth : this.measuredWidth;
  }
  /** NaN takes the size back: it is measured again. */
  set width(value: number) {
    if (Object.is(this.setWidth, value) && this.laidWidth !== this.laidWidth) return;
    this.setWidth = value;
    this.laidWidth = NaN;
    this.sizeChanged();
  }

  get height(): number {
    if (this.laidHeight === this.laidHeight) return this.laidHeight;
    return this.setHeight === this.setHeight ? this.setHeight : this.measuredHeight;
  }
  set height(value: number) {
    if (Object.is(this.setHeight, value) && this.laidHeight !== this.laidHeight) return;
    this.setHeight = value;
    this.laidHeight = NaN;
    this.sizeChanged();
  }

  /** A hidden child keeps its place in a layout unless this is false. */
  get includeInLayout(): boolean {
    return this.hasPlace;
  }
  set includeInLayout(value: boolean) {
    if (value === this.hasPlace) return;
    this.hasPlace = true;
    this.parent?.childChanged(this);
    this.hasPlace = value;
  }

  /** The content's own size. */
  get measuredWidth(): number {
    return 0;
  }
  get measuredHeight(): number {
    return 0;
  }

  /** From 0 to 1; an easing that overshoots stops there. */
  get alpha(): number {
    return pixi(this).localAlpha;
  }
  set alpha(value: number) {
    setAlpha.call(this, Math.min(Math.max(value, 0), 1));
  }

  /** Its z-order among its siblings: they are sorted only on request, or in a container that asks for it. */
  get zIndex(): number {
    return this.depth;
  }
  set zIndex(value: number) {
    this.depth = value;
    if (this.parent?.sortableChildren) this.parent.markLayout();
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return degrees(pixi(this)._rotation);
  }
  set rotation(value: number) {
    setRotation.call(this, value * RADIAN);
  }

  get scaleX(): number {
    return pixi(this)._scale._x;
  }
  set scaleX(value: number) {
    pixi(this).scale.x = value;
    this.parent?.childReshaped(this);
  }

  get scaleY(): number {
    return pixi(this)._scale._y;
  }
  set scaleY(value: number) {
    pixi(this).scale.y = value;
    this.parent?.childReshaped(this);
  }

  get skewX(): number {
    return degrees(pixi(this)._skew._x);
  }
  set skewX(value: number) {
    pixi(this).skew.x = value * RADIAN;
  }

  get skewY(): number {
    return degrees(pixi(this)._skew._y);
  }
  set skewY(value: number) {
    pixi(this).skew.y = value * RADIAN;
  }

  /** The point, in own pixels, that lies at x, y and is the centre of scale and rotation. */
  get anchorOffsetX(): number {
    return pixi(this)._pivot._x;
  }
  set anchorOffsetX(value: number) {
    pixi(this).pivot.x = value;
    this.parent?.childReshaped(this);
  }

  get anchorOffsetY(): number {
    return pixi(this)._pivot._y;
  }
  set anchorOffsetY(value: number) {
    pixi(this).pivot.y = value;
    this.parent?.childReshaped(this);
  }

  /** Whether it can be what a finger touches. */
  get touchEnabled(): boolean {
    return this.touchSet ?? this.touchedByDefault;
  }
  set touchEnabled(value: boolean) {
    this.touchSet = value;
  }

  /** @internal Pictures and shapes are touched unless told otherwise. */
  get touchedByDefault(): boolean {
    return true;
  }

  /** @internal Whether what it shows is still on its way. */
  get isComing(): boolean {
    return false;
  }

  /** @internal The share of the picture that it counts for at least until then: figures and many icons don't know their size before. */
  get leastShare(): number {
    return .01;
  }

  /** @internal */
  override get eventParent(): EventDispatcher | null {
    return this.parent;
  }

  /** What lies outside this box, in own pixels, is neither seen nor touched. Much cheaper than a mask. */
  get clip(): Rect | undefined {
    return clipOf(this as any)?.rect;
  }
  set clip(value: Rect | undefined) {
    setClip(this as any, value);
  }

  /**
   * Only what lies on this object's surface is seen, and touched; the mask itself no longer is.
   * It may stand in the display tree or outside: then it lies in the pixels of what it masks.
   */
  get mask(): DisplayObject | undefined {
    return maskOf(this as any)?.shape as any;
  }
  set mask(value: DisplayObject | null | undefined) {
    setMask(this as any, value as any);
  }

  /** The box that the content really fills, in own pixels. */
  get contentBounds(): Rect {
    const { x, y, width, height } = pixi(this).getLocalBounds() as Bounds;
    return { x, y, width, height };
  }

  localToGlobal(x = 0, y = 0): Point {
    let one: DisplayObject | null = this;
    for (; one; one = one.parent) {
      one.updateLocalTransform();
      const { a, b, c, d, tx, ty } = one.localTransform;
      [x, y] = [a * x + c * y + tx, b * x + d * y + ty];
    }
    return { x, y };
  }

  /** A stage point in own pixels; an object scaled to nothing has none, and answers its anchor. */
  globalToLocal(x = 0, y = 0): Point {
    return this.fromParent(this.parent ? this.parent.globalToLocal(x, y) : { x, y })
      ?? { x: this.anchorOffsetX, y: this.anchorOffsetY };
  }

  /** @internal */
  fromParent({ x, y }: Point): Point | undefined {
    this.updateLocalTransform();
    const { a, b, c, d, tx, ty } = this.localTransform;
    const area = a * d - b * c;
    if (!area) return undefined;
    return { x: (d * (x - tx) - c * (y - ty)) / area, y: (a * (y - ty) - b * (x - tx)) / area };
  }

  /** @internal Its layout size changed: what it draws and its container follow. */
  sizeChanged(): void {
    this.parent?.childChanged(this);
  }

  /** @internal The layout's word on its size; NaN leaves a side to the object. */
  layOut(width: number, height: number): void {
    if (Object.is(this.laidWidth, width) && Object.is(this.laidHeight, height)) return;
    this.laidWidth = width;
    this.laidHeight = height;
    this.sizeChanged();
  }

  /** @internal */
  enterStage(stage: Stage): void {
    if (this.stage === stage) return;
    (this as { stage: Stage }).stage = stage;
    this.dispatchEventWith('addedToStage');
  }

  /** @internal */
  leaveStage(): void {
    if (!this.stage) return;
    this.dispatchEventWith('removedFromStage');
    (this as { stage: null }).stage = null;
    maskOf(this as any)?.leave();
  }

  /** Releases what it holds. May be called twice; the object can be used again afterwards. */
  destroy(): void {
    this.removeFromParent();
  }
}

/** What every display object starts with. */
const firstValues = {
  name: '', stage: null, depth: 0, touchChildren: true, touchSet: undefined, hasPlace: true, placement: undefined,
  hitArea: undefined, listenerLists: undefined, setWidth: NaN, setHeight: NaN, laidWidth: NaN, laidHeight: NaN,
};

/** Gives an object all its fields at once, in one order: objects of many shapes take several times as long to draw. */
function addFields(one: object) {
  Object.assign(one, firstValues);
}

// On the prototype as well, so that the constructors of PixiJS may already call the accessors above.
for (const [key, value] of Object.entries({ isDisplayObject: true, ...firstValues })) {
  Object.defineProperty(DisplayObject.prototype, key, { value, writable: true, configurable: true });
}
// A picture masks with what it covers, whatever its colours.
Object.assign(DisplayObject.prototype, { _maskOptions: { inverse: false, channel: 'alpha' } });
for (const key of ['left', 'right', 'top', 'bottom', 'horizontalCenter', 'verticalCenter', 'percentWidth', 'percentHeight',
  'minWidth', 'maxWidth', 'minHeight', 'maxHeight'] as const) {
  Object.defineProperty(DisplayObject.prototype, key, {
    get(this: DisplayObject) {
      return this.placement?.[key];
    },
    set(this: DisplayObject, value: number | undefined) {
      (this.placement ??= {})[key] = value === value ? value : undefined;
      this.parent?.markLayout();
    },
    configurable: true,
  });
}

/** Gives a class of PixiJS everything that a display object of the game has. */
export function displayed(Base: new (...args: any[]) => Container): new (...args: any[]) => DisplayObject {
  const Mixed = class extends Base {
    constructor(...settings: any[]) {
      super(...settings);
      addFields(this);
    }
  };
  for (const source of [EventDispatcher.prototype, DisplayObject.prototype]) {
    const { constructor: _, ...members } = Object.getOwnPropertyDescriptors(source);
    Object.defineProperties(Mixed.prototype, members as PropertyDescriptorMap);
  }
  return Mixed as any;
}

const { constructor: _, ...listening } = Object.getOwnPropertyDescriptors(EventDispatcher.prototype);
for (const [key, member] of Object.entries(listening)) {
  if (!Object.hasOwn(DisplayObject.prototype, key)) Object.defineProperty(DisplayObject.prototype, key, member);
}
