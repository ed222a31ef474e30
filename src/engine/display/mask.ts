/**
 * Masks: shapes cut with sharp edges, anything else lets through as much as it covers.
 * A mask stands in the display tree, unseen and untouched, or outside it: then it lies in the pixels of what it masks.
 */
import {
  type Bounds, type CanvasRenderer, Container, ExtensionType, extensions, Graphics, Matrix, RenderGroup, type WebGLRenderer,
} from 'pixi.js';
import { limitBounds, wayUp } from './clip.ts';
import type { Rect } from './DisplayObject.ts';

/** How many objects each mask serves. */
const uses = new WeakMap<Container, number>();

export function maskOf(host: Container): Mask | undefined {
  return host.effects!.find(one => one instanceof Mask);
}

export function setMask(host: Container, shape: Container | null | undefined): void {
  const mask = maskOf(host);
  if (mask?.shape === (shape ?? undefined)) return;
  if (mask) {
    host.removeEffect(mask);
    mask.destroy();
  }
  if (shape) host.addEffect(new Mask(host, shape));
}

/** Whether an object only serves to mask others: then it isn't seen where it stands. */
export function isMask(one: Container): boolean {
  return uses.has(one);
}

/** What PixiJS goes by while it draws and measures a masked object. */
export class Mask {
  readonly pipe = 'gameMask';
  readonly priority = 0;
  /** For PixiJS's pipes: what they draw as the mask. */
  mask: Container;
  readonly renderMaskToTexture = true;
  /** Draws a mask that stands outside the tree, in the host's pixels. */
  private holder?: Container;

  constructor(readonly host: Container, readonly shape: Container) {
    this.mask = shape;
    if (!isMask(shape)) {
      shape.includeInBuild = shape.measurable = false;
      setApart(shape, true);
    }
    uses.set(shape, (uses.get(shape) ?? 0) + 1);
  }

  get drawing(): Graphics | undefined {
    const drawing = (this.shape as { graphics?: unknown }).graphics;
    return drawing instanceof Graphics ? drawing : undefined;
  }

  /** The mask's box in its own pixels. */
  get rect(): Rect {
    return this.shape.getLocalBounds();
  }

  /** The way from the mask's pixels to those that the host is drawn in. */
  get groupTransform(): Matrix {
    const { shape, host } = this;
    return shape.parent ? shape.relativeGroupTransform : wayUp(shape, null).prepend(host.groupTransform);
  }

  /** Finds out where the mask stands; the tree may have changed. */
  settle(): void {
    const { shape } = this;
    this.leave();
    setApart(shape, !!shape.parent);
    this.mask = shape.parent ? shape : this.held();
    shape.measurable = !shape.parent;
  }

  /** A group for drawing that shares the host's matrix, so that the mask follows it without being its child. */
  private held(): Container {
    const { host, shape } = this;
    const holder = this.holder ??= new Holder({ isRenderGroup: true });
    holder.relativeGroupTransform = host.relativeGroupTransform;
    if (shape.parentRenderGroup !== holder.renderGroup) {
      holder.children = [shape];
      shape.parent = holder;
      holder.renderGroup.addChild(shape);
      shape.parent = null as never;
    }
    (host.renderGroup ?? host.parentRenderGroup).addRenderGroupChild(holder.renderGroup);
    return holder;
  }

  /** The host isn't drawn any more. */
  leave(): void {
    const group = this.holder?.renderGroup;
    (group?.renderGroupParent as any)?._removeRenderGroupChild(group);
  }

  addBounds(bounds: Bounds): void {
    this.limit(bounds, null);
  }

  addLocalBounds(bounds: Bounds, root: Container): void {
    this.limit(bounds, root);
  }

  private limit(bounds: Bounds, root: Container | null) {
    const { shape, host } = this;
    const matrix = wayUp(shape, null);
    if (!shape.parent) matrix.prepend(wayUp(host, null));
    if (root) matrix.prepend(wayUp(root, null).invert());
    if (Number.isFinite(matrix.a)) limitBounds(bounds, this.rect, matrix);
  }

  destroy(): void {
    const { shape } = this;
    this.leave();
    const left = uses.get(shape)! - 1;
    if (left) return void uses.set(shape, left);
    uses.delete(shape);
    if (!shape.parent) shape.parentRenderGroup?.removeChild(shape);
    shape.includeInBuild = shape.measurable = true;
    setApart(shape, false);
  }
}

/**
 * A mask in the tree is a render group: while its host isn't drawn it has no place among the things to draw, and PixiJS
 * would write its changes over those of others. The group's alpha holds for all of it: the mask itself must not add its own.
 */
function setApart(shape: Container, apart: boolean) {
  if (shape.isRenderGroup === apart) return;
  shape.isRenderGroup = apart;
  const alpha = apart ? { get: () => 0xffffffff, set() {} } : { value: 0xffffffff, writable: true };
  Object.defineProperty(shape, 'groupColorAlpha', { ...alpha, configurable: true, enumerable: true });
  shape._updateFlags = 15;
}

/** Draws the mask that it holds, though masks aren't drawn where they stand. */
class Holder extends Container {
  override collectRenderablesSimple(...how: Parameters<Container['collectRenderablesSimple']>): void {
    const [shape] = this.children;
    shape.includeInBuild = true;
    shape.collectRenderables(...how);
    shape.includeInBuild = false;
  }
}

interface MaskStep {
  renderPipeId: 'gameMask';
  canBundle: false;
  mask: Mask;
  begins?: boolean;
  ends?: boolean;
}

/** Lets PixiJS's own pipes do the masking: by stencil for shapes, by a picture of the mask for anything else. */
class MaskPipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'gameMask' };
  private readonly pipes: any;
  private readonly surfaces: any;

  constructor(renderer: WebGLRenderer) {
    this.pipes = renderer.renderPipes;
    this.surfaces = renderer.renderTarget;
  }

  push(mask: Mask, host: Container, steps: any): void {
    mask.settle();
    if (mask.drawing) return this.pipes.stencilMask.push(mask, host, steps);
    // PixiJS leaves a mask out that covers nothing of its host: then the clip hides the host.
    this.pipes.clip.push(mask, mask, steps);
    steps.add({ renderPipeId: 'gameMask', canBundle: false, mask, begins: true } satisfies MaskStep);
    this.pipes.alphaMask.push(mask, host, steps);
    steps.add({ renderPipeId: 'gameMask', canBundle: false, mask } satisfies MaskStep);
  }

  pop(mask: Mask, host: Container, steps: any): void {
    if (mask.drawing) return this.pipes.stencilMask.pop(mask, host, steps);
    this.pipes.alphaMask.pop(mask, host, steps);
    this.pipes.clip.pop(mask, mask, steps);
  }

  /**
   * Once it has drawn the mask, PixiJS goes back to the surface that it noted last; those of filters around it aren't noted.
   * And what stands above the mask may be fading: that shows on the masked object already, and must not count twice.
   */
  execute({ mask, begins }: MaskStep): void {
    const { _renderTargetStack: noted } = this.surfaces;
    if (begins) return void noted.push(this.surfaces.getBindState());
    noted.pop();
    const [filter] = this.pipes.alphaMask._activeMaskStage.at(-1).filterEffect.filters;
    filter.resources.filterUniforms.uniforms.uAlpha = 1 / (mask.shape.parent?.groupAlpha || 1);
  }

  destroy(): void {}
}

/** Without WebGL a picture masks with its whole box. */
class CanvasMaskPipe {
  static readonly extension = { type: [ExtensionType.CanvasPipes], name: 'gameMask' };
  private readonly box = new Graphics();

  constructor(private readonly renderer: CanvasRenderer) {}

  push(mask: Mask, _host: Container, steps: any, ends = false): void {
    (this.renderer.renderPipes as any).batch.break(steps);
    steps.add({ renderPipeId: 'gameMask', canBundle: false, mask, ends } satisfies MaskStep);
  }

  pop(mask: Mask, host: Container, steps: any): void {
    this.push(mask, host, steps, true);
  }

  execute({ mask, ends }: MaskStep): void {
    const { stencilMask } = this.renderer.renderPipes as any;
    if (ends) return stencilMask.execute({ action: 'popMaskEnd' });
    const { rect: { x, y, width, height }, drawing, groupTransform } = mask;
    // A canvas can't cut at something scaled to nothing, and would show all.
    const isFlat = !(groupTransform.a * groupTransform.d - groupTransform.b * groupTransform.c);
    const path = !isFlat && drawing?.context.instructions.length ? drawing
      : this.box.clear().rect(x, y, isFlat ? 0 : width, height).fill();
    const place = path.groupTransform;
    path.groupTransform = isFlat ? new Matrix() : groupTransform;
    stencilMask.execute({ action: 'pushMaskBegin', mask: { mask: path } });
    path.groupTransform = place;
  }

  destroy(): void {}
}

extensions.add(MaskPipe, CanvasMaskPipe);

// Masks are drawn several times a frame; without this, PixiJS knows the place of a render group only once.
const place = 'inverseParentTextureTransform';
const { get: findPlace } = Object.getOwnPropertyDescriptor(RenderGroup.prototype, place)!;
Object.defineProperty(RenderGroup.prototype, place, {
  get(this: RenderGroup) {
    this.invalidateMatrices();
    return findPlace!.call(this);
  },
});
