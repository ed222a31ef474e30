import { CanvasRenderer, isWebGLSupported, type Renderer, WebGLRenderer } from 'pixi.js';
import 'pixi.js/filters';
import { Group } from './display/Group.ts';
import { type DisplayObject, pixi } from './display/DisplayObject.ts';
import { Photo } from './display/Photo.ts';
import { sendNext } from './display/upload.ts';
import { sendLetters } from './text/PaintedLetters.ts';
import { paintTexts } from './text/Writing.ts';
import { getTimer, isPaused, runLater, tick, tickerTime } from './ticker.ts';
import { Touches } from './touch.ts';

/** A picture that stays until the next one is whole. */
interface Kept {
  readonly begin: number;
  /** After so many ms, whatever there is will do. */
  readonly longest: number;
  /** So many ms nothing more must have come. */
  readonly quiet: number;
  /** Whether all that isn't a picture has come too. */
  readonly isReady?: () => boolean;
  /** The longer it takes, the more may still be missing. */
  readonly isLenient?: boolean;
  /** It hangs over all that changes, for players who have to wait. */
  readonly photo?: Photo;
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
    if (this.isWaiting) this.showNew();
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
    if (!this.isStill()) this.render();
    this.touches.look();
  }

  /**
   * What shows now stays, whatever opens and closes, until the new picture is whole: all that is on the stage has come. No longer
   * than so many ms, though. One that is kept already stays as long as it would.
   */
  keepPicture(longest: number, quiet = 0, isReady?: () => boolean): void {
    this.kept ??= { begin: tickerTime(), longest, quiet, isReady };
  }

  /**
   * The same for what may take long on a slow line: small parts may come later, and the more of them the longer it takes. What nobody has
   * opened before `isNew`: if something is missing then, "wait" hands over a photo of the old picture, to be hung over all that changes and
   * below what tells players that they wait. "waited" follows when it is gone.
   */
  awaitPicture(longest: number, quiet: number, isNew: boolean): void {
    this.kept ??= { begin: tickerTime(), longest, quiet, isLenient: true, photo: isNew ? new Photo(this) : undefined };
  }

  /** Whether what shows stays for now, and nothing of it moves. */
  private isStill(): boolean {
    const { kept } = this;
    if (!kept) return false;
    const now = tickerTime();
    const passed = (now - kept.begin) / kept.longest;
    const isWhole = this.missing(this) <= (kept.isLenient ? passed ** 2 : 0) && (kept.isReady?.() ?? true);
    kept.whole = isWhole ? kept.whole ?? now : undefined;
    if (passed >= 1 || now - kept.whole! >= kept.quiet) this.showNew();
    else if (kept.photo && !this.isWaiting) this.dispatchEventWith('wait', false, kept.photo);
    return !!this.kept && !this.isWaiting;
  }

  private showNew() {
    const { photo } = this.kept!;
    this.kept = undefined;
    if (!photo) return;
    photo.destroy();
    this.dispatchEventWith('waited');
  }

  /** The share of the picture that is still on its way: nothing that is hidden, or lies beyond the right or the lower edge. */
  private missing(one: DisplayObject): number {
    if (!one.visible) return 0;
    if (!one.isComing) return one.children.reduce((sum, child) => sum + this.missing(child), 0);
    const { x, y } = one.localToGlobal(0, 0);
    if (x >= this.width || y >= this.height) return 0;
    const end = one.localToGlobal(one.width, one.height);
    return Math.max(one.leastShare, (end.x - x) * (end.y - y) / (this.width * this.height));
  }

  /** Whether players see something else than what is there. */
  get showsOldPicture(): boolean {
    return !!this.kept;
  }

  /** Whether players are shown that something is still on its way. */
  get isWaiting(): boolean {
    return !!this.kept?.photo?.parent;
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

