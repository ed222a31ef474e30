/** Cutting off at a rectangle: with the graphics card's own scissors, so that a scroller costs next to nothing. */
import { type Bounds, type Container, ExtensionType, extensions, Matrix, type WebGLRenderer } from 'pixi.js';
import type { Rect } from './DisplayObject.ts';

/** The clip of an object, if it has one. */
export function clipOf(host: Container): ClipEffect | undefined {
  return host.effects!.find(one => one instanceof ClipEffect);
}

/** Cuts an object off at a rectangle of its own pixels; none lets it be seen whole again. */
export function setClip(host: Container, rect: Rect | undefined): void {
  const clip = clipOf(host);
  if (rect) {
    if (clip) clip.rect = rect;
    else host.addEffect(new ClipEffect(host, rect));
  } else if (clip) {
    host.removeEffect(clip);
  }
}

/** What PixiJS goes by while it draws and measures an object that is cut off. */
export class ClipEffect {
  readonly pipe = 'clip';
  readonly priority = 0;

  constructor(private readonly host: Container, public rect: Rect) {}

  addBounds(bounds: Bounds): void {
    this.limit(bounds, null);
  }

  addLocalBounds(bounds: Bounds, root: Container): void {
    this.limit(bounds, root);
  }

  private limit(bounds: Bounds, root: Container | null) {
    limitBounds(bounds, this.rect, wayUp(this.host, root));
  }

  destroy(): void {}
}

/** The matrix that leads from an object's own pixels to those of an ancestor, or to the stage's. */
export function wayUp(one: Container | null, root: Container | null): Matrix {
  const matrix = new Matrix();
  for (; one && one !== root; one = one.parent) {
    one.updateLocalTransform();
    matrix.prepend(one.localTransform);
  }
  return matrix;
}

/** Takes off the bounds what lies outside a rectangle that a matrix has moved. */
export function limitBounds(bounds: Bounds, rect: Rect, matrix: Matrix): void {
  const [minX, minY, maxX, maxY] = boxAround(rect, matrix);
  bounds.addBoundsMask({ minX, minY, maxX, maxY } as Bounds);
}

type Edges = [left: number, top: number, right: number, bottom: number];

/** The upright box around a rectangle that a matrix has moved. */
function boxAround({ x, y, width, height }: Rect, { a, b, c, d, tx, ty }: Matrix): Edges {
  const left = a * x + c * y + tx;
  const top = b * x + d * y + ty;
  const [acrossX, acrossY, downX, downY] = [a * width, b * width, c * height, d * height];
  return [
    left + Math.min(0, acrossX) + Math.min(0, downX), top + Math.min(0, acrossY) + Math.min(0, downY),
    left + Math.max(0, acrossX) + Math.max(0, downX), top + Math.max(0, acrossY) + Math.max(0, downY),
  ];
}

interface ClipStep {
  renderPipeId: 'clip';
  canBundle: false;
  /** None where the cutting ends. */
  clip?: { rect: Rect };
  host: { groupTransform: Matrix };
}

/** What both renderers share: where in the order of drawing the cutting begins and ends. */
abstract class ClipPipe<R> {
  constructor(protected readonly renderer: R) {}

  push(clip: ClipStep['clip'], host: ClipStep['host'], steps: any): void {
    (this.renderer as any).renderPipes.batch.break(steps);
    steps.add({ renderPipeId: 'clip', canBundle: false, clip, host } satisfies ClipStep);
  }

  pop(_clip: ClipStep['clip'], host: ClipStep['host'], steps: any): void {
    this.push(undefined, host, steps);
  }

  execute({ clip, host }: ClipStep): void {
    if (clip) this.begin(clip.rect, host.groupTransform);
    else this.end();
  }

  protected abstract begin(rect: Rect, matrix: Matrix): void;
  protected abstract end(): void;

  destroy(): void {}
}

/** An object turned by other than right angles is cut at the upright box around its rectangle. */
class ScissorPipe extends ClipPipe<WebGLRenderer> {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'clip' };
  /** The cuts under way, each on the surface that it belongs to: filters draw on surfaces of their own. */
  private readonly cuts: { surface: unknown; edges: Edges }[] = [];
  private readonly matrix = new Matrix();

  constructor(renderer: WebGLRenderer) {
    super(renderer);
    const { adaptor } = renderer.renderTarget;
    const start = adaptor.startRenderPass;
    // A new surface is cleared first, and wholly: the scissors must not get in the way.
    adaptor.startRenderPass = (...pass) => {
      if (!this.cuts.length) return start.apply(adaptor, pass);
      renderer.gl.disable(renderer.gl.SCISSOR_TEST);
      start.apply(adaptor, pass);
      this.apply();
    };
    renderer.runners.prerender.add(this);
  }

  /** A frame that broke off leaves nothing behind. */
  prerender(): void {
    if (!this.cuts.length) return;
    this.cuts.length = 0;
    this.renderer.gl.disable(this.renderer.gl.SCISSOR_TEST);
  }

  protected begin(rect: Rect, matrix: Matrix): void {
    const surface = this.renderer.renderTarget.renderTarget;
    const above = this.cuts.at(-1);
    const edges = this.edgesOnSurface(rect, matrix);
    if (above?.surface === surface) {
      for (const i of [0, 1]) edges[i] = Math.max(edges[i], above.edges[i]);
      for (const i of [2, 3]) edges[i] = Math.min(edges[i], above.edges[i]);
    }
    this.cuts.push({ surface, edges });
    this.apply();
  }

  protected end(): void {
    this.cuts.pop();
    this.apply();
  }

  private apply() {
    const { gl, renderTarget } = this.renderer;
    const cut = this.cuts.at(-1);
    if (cut?.surface !== renderTarget.renderTarget) return gl.disable(gl.SCISSOR_TEST);
    const [left, bottom, right, top] = cut!.edges;
    gl.enable(gl.SCISSOR_TEST);
    gl.scissor(left, bottom, Math.max(0, right - left), Math.max(0, top - bottom));
  }

  /** The rectangle in the surface's own pixels, as the graphics card counts them. */
  private edgesOnSurface(rect: Rect, matrix: Matrix): Edges {
    const { viewport, projectionMatrix, renderTarget } = this.renderer.renderTarget;
    const { worldTransformMatrix, offset } = this.renderer.globalUniforms.globalUniformData;
    const way = this.matrix.copyFrom(worldTransformMatrix).append(matrix).translate(-offset.x, -offset.y).prepend(projectionMatrix);
    const [left, top, right, bottom] = boxAround(rect, way);
    const base = renderTarget.isRoot ? renderTarget.pixelHeight - viewport.height - viewport.y : viewport.y;
    const column = (x: number) => viewport.x + Math.round((x + 1) / 2 * viewport.width);
    const row = (y: number) => base + Math.round((y + 1) / 2 * viewport.height);
    return [column(left), row(top), column(right), row(bottom)];
  }

  override destroy(): void {
    this.renderer.runners.prerender.remove(this);
  }
}

class CanvasClipPipe extends ClipPipe<any> {
  static readonly extension = { type: [ExtensionType.CanvasPipes], name: 'clip' };

  protected begin({ x, y, width, height }: Rect, matrix: Matrix): void {
    const system = this.renderer.canvasContext;
    const context: CanvasRenderingContext2D = system.activeContext;
    system.setBlendMode('normal');
    context.save();
    system.setContextTransform(matrix, false);
    context.beginPath();
    context.rect(x, y, width, height);
    context.clip();
  }

  protected end(): void {
    this.renderer.canvasContext.setBlendMode('normal');
    this.renderer.canvasContext.activeContext.restore();
  }
}

extensions.add(ScissorPipe, CanvasClipPipe);
