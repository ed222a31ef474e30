import { CanvasRenderer, isWebGLSupported, type Renderer, WebGLRenderer } from 'pixi.js';
import 'pixi.js/filters';
import { Group } from './display/Group.ts';
import { type DisplayObject, pixi } from './display/DisplayObject.ts';
import { sendNext } from './display/upload.ts';
import { sendLetters } from './text/PaintedLetters.ts';
import { paintTexts } from './text/Writing.ts';
import { getTimer, isPaused, runLater, tick, tickerTime } from './ticker.ts';
import { Touches } from './touch.ts';

/** A picture that stays until the next one is whole. */
interface Kept {
  /** From this time on, whatever there is will do. */
  readonly end: number;
  /** Whether all that isn't a picture has come too. */
  readonly isReady: () => boolean;
  /** So many ms nothing more must have come. */
  readonly quiet: number;
  /** Since when nothing is missing. */
  whole?: number;
}

/** So many ms lie between two pictures: faster screens show some of them twice. */
const leastSpan = 14;
/** A phone that works so many ms on a picture gets none between the frames. */
const mostWork = 6;

/** The root of the display tree: as large as the page, drawn once a frame. Raises "resize" when its size changes. */
export class Stage extends Group {
  /** Frames a second, by which the game counts. Between them there may be pictures of what moves by the clock. */
  frameRate = 60;
  readonly touches = new Touches(this);
  renderer?: Renderer;
  private nextFrame = 0;
  private kept?: Kept;

  constructor(width: number, height: number) {
    super();
    (this as { stage: Stage }).stage = this;
    this.setWidth = width;
    this.setHeight = height;
  }

  override get touchedByDefault(): boolean {
    return true;
  }

  /** The page, the window or the test has a new size. */
  resize(width: number, height: number): void {
    if (width === this.width && height === this.height) return;
    this.setWidth = width;
    this.setHeight = height;
    this.renderer?.resize(width, height, pixelRatio());
    this.markLayout();
    this.dispatchEventWith('resize');
    // A canvas of another size is empty: the player would see it flash.
    this.arrange();
    this.render();
  }

  /** One frame: everything that is ticked, then the picture; or a picture between two frames. */
  frame(isFrame = true): void {
    if (isPaused()) return;
    tick(isFrame);
    this.arrange();
    if (isFrame) sendNext(this.renderer);
    if (!this.isPictureKept()) this.render();
    this.touches.look();
  }

  /**
   * What shows now stays, whatever opens and closes, until the new picture is whole: all that is on the stage has come. No longer
   * than so many ms, though. One that is kept already stays as long as it would.
   */
  keepPicture(longest: number, quiet = 0, isReady = () => true): void {
    this.kept ??= { end: tickerTime() + longest, quiet, isReady };
  }

  private isPictureKept(): boolean {
    const { kept } = this;
    if (!kept) return false;
    const now = tickerTime();
    kept.whole = kept.isReady() && !this.misses(this) ? kept.whole ?? now : undefined;
    if (now >= kept.end || now - kept.whole! >= kept.quiet) this.kept = undefined;
    return !!this.kept;
  }

  /** Whether a part of the picture is still on its way: nothing that is hidden, or lies beyond the right or the lower edge. */
  private misses(one: DisplayObject): boolean {
    if (!one.visible) return false;
    if (!one.isComing) return one.children.some(this.misses, this);
    const { x, y } = one.localToGlobal(0, 0);
    return x < this.width && y < this.height;
  }

  /** Whether players see something else than what is there. */
  get showsOldPicture(): boolean {
    return !!this.kept;
  }

  /** The layout, and what was put off until it stands. */
  private arrange() {
    this.validateNow();
    runLater();
    this.validateNow();
  }

  private render() {
    if (!this.renderer) return;
    paintTexts(this.renderer.resolution);
    sendLetters();
    this.renderer.render(pixi(this) as any);
  }

  /** Draws in step with the screen from now on, and counts frames at their rate. */
  start(): void {
    let before = 0;
    let work = 0;
    const next = (now: number) => {
      requestAnimationFrame(next);
      const isFrame = now >= this.nextFrame - 2;
      if (now - before < leastSpan || !isFrame && work > mostWork) return;
      before = now;
      const span = 1000 / this.frameRate;
      if (isFrame) this.nextFrame = now - this.nextFrame > span ? now + span : this.nextFrame + span;
      const start = getTimer();
      this.frame(isFrame);
      work = getTimer() - start;
    };
    requestAnimationFrame(next);
  }
}

/** How many pixels the screen has for one of the page's; a window may move to another screen. */
const pixelRatio = () => globalThis.devicePixelRatio || 1;

/** Opens a stage that fills an element of the page: with WebGL, else with the canvas renderer. */
export async function openStage(parent: HTMLElement): Promise<Stage> {
  const stage = new Stage(parent.clientWidth, parent.clientHeight);
  const renderer = isWebGLSupported() ? new WebGLRenderer() : new CanvasRenderer();
  await renderer.init({
    // They bring touches of PixiJS's own.
    skipExtensionImports: true,
    width: stage.width,
    height: stage.height,
    resolution: pixelRatio(),
    autoDensity: true,
    antialias: false,
    backgroundColor: 0x13242d,
  });
  stage.renderer = renderer;
  const canvas = renderer.canvas as HTMLCanvasElement;
  canvas.style.touchAction = 'none';
  // PixiJS remembers which textures lay where in the memory that was lost, and would draw some parts black.
  canvas.addEventListener('webglcontextrestored', () => renderer.resetState());
  parent.append(canvas);
  new ResizeObserver(() => stage.resize(parent.clientWidth, parent.clientHeight)).observe(parent);
  listenToFingers(canvas, stage);
  return stage;
}

/** Some mice count the wheel in lines. */
const lineHeight = 30;

function listenToFingers(canvas: HTMLCanvasElement, stage: Stage) {
  const { touches } = stage;
  const place = (event: MouseEvent): [x: number, y: number] => {
    const box = canvas.getBoundingClientRect();
    return [event.clientX - box.left, event.clientY - box.top];
  };
  const on = (type: 'pointerdown' | 'pointermove' | 'pointerup' | 'pointercancel', react: (x: number, y: number, id: number) => void) => {
    canvas.addEventListener(type, event => {
      // Of a mouse, only the main button counts as a finger.
      if (event.button > 0) return;
      touches.delay = performance.now() - event.timeStamp;
      react.call(touches, ...place(event), event.pointerId);
    });
  };
  canvas.addEventListener('pointerdown', event => canvas.setPointerCapture(event.pointerId));
  on('pointerdown', touches.begin);
  on('pointermove', touches.move);
  on('pointerup', touches.end);
  on('pointercancel', (_x, _y, id) => touches.cancel(id));
  canvas.addEventListener('wheel', event => {
    event.preventDefault();
    const unit = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? 1 : lineHeight;
    touches.wheel(...place(event), event.deltaX * unit, event.deltaY * unit);
  }, { passive: false });
}

