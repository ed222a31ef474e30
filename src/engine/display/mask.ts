/**
 * Masks: shapes cut with sharp edges, anything else lets through as much as it covers.
 * A mask stands in the display tree, unseen and untouched, or outside it: then it lies in the pixels of what it masks.
 */
import { type Bounds, type CanvasRenderer, Container, ExtensionType, extensions, Graphics, type Matrix, type WebGLRenderer } from 'pixi.js';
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
    uses.set(shape, (uses.get(shape) ?? 0) + 1);
    shape.includeInBuild = shape.measurable = false;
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
    return shape.parent ? shape.groupTransform : wayUp(shape, null).prepend(host.groupTransform);
  }

  /** Finds out where the mask stands; the tree may have changed. */
  settle(): void {
    this.leave();
    this.mask = this.shape.parent ? this.shape : this.held();
    this.shape.measurable = !this.shape.parent;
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
    this.leave();
    const left = uses.get(this.shape)! - 1;
    if (left) return void uses.set(this.shape, left);
    uses.delete(this.shape);
    this.shape.includeInBuild = this.shape.measurable = true;
  }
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
  ends?: boolean;
}

/** Lets PixiJS's own pipes do the masking: by stencil for shapes, by a picture of the mask for anything else. */
class MaskPipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'gameMask' };
  private readonly pipes: any;

  constructor(renderer: WebGLRenderer) {
    this.pipes = renderer.renderPipes;
  }

  push(mask: Mask, host: Container, steps: any): void {
    mask.settle();
    if (mask.drawing) return this.pipes.stencilMask.push(mask, host, steps);
    // PixiJS leaves a mask out that covers nothing of its host: then the clip hides the host.
    this.pipes.clip.push(mask, mask, steps);
    this.pipes.alphaMask.push(mask, host, steps);
    steps.add({ renderPipeId: 'gameMask', canBundle: false, mask } satisfies MaskStep);
  }

  pop(mask: Mask, host: Container, steps: any): void {
    if (mask.drawing) return this.pipes.stencilMask.pop(mask, host, steps);
    this.pipes.alphaMask.pop(mask, host, steps);
    this.pipes.clip.pop(mask, mask, steps);
  }

  /** What stands above the mask may be fading: that shows on the masked object already, and must not count twice. */
  execute({ mask }: MaskStep): void {
    const [filter] = this.pipes.alphaMask._activeMaskStage.at(-1).filterEffect.filters;
    filter.resources.filterUniforms.uniforms.uAlpha = 1 / (mask.mask.parent?.groupAlpha || 1);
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
    const { rect: { x, y, width, height }, drawing } = mask;
    const path = drawing?.context.instructions.length ? drawing : this.box.clear().rect(x, y, width, height).fill();
    const place = path.groupTransform;
    path.groupTransform = mask.groupTransform;
    stencilMask.execute({ action: 'pushMaskBegin', mask: { mask: path } });
    path.groupTransform = place;
  }

  destroy(): void {}
}

extensions.add(MaskPipe, CanvasMaskPipe);
