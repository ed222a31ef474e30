import { Matrix, Sprite, Texture } from 'pixi.js';
// Drawing nine-slices and tiles: a build would leave out what nothing imports.
import 'pixi.js/sprite-nine-slice';
import 'pixi.js/sprite-tiling';
import { getAsset } from '../assets.ts';
import type { Box } from '../formats.ts';
import { displayed, pixi } from './DisplayObject.ts';
import { isReleased } from './textures.ts';

/** How a picture fills a size that isn't its own. */
export type FillMode = 'scale' | 'repeat';

/** All fields at once, in one order: see DisplayObject. The sizes are what PixiJS asks of a nine-slice. */
const firstValues = {
  given: undefined, isUnderWay: false, ownGrid: undefined, fill: undefined, _tileTransform: undefined,
  leftWidth: 0, topHeight: 0, rightWidth: 0, bottomHeight: 0, originalWidth: 0, originalHeight: 0,
};

/**
 * A picture: by resource key, by a sheet's frame name, by address, or a texture. A missing one shows nothing.
 * Its size stretches the picture, never its scale; with a grid the corners keep their size.
 */
export class Image extends displayed(Sprite) {
  declare texture: Texture;
  protected declare isUnderWay: boolean;
  private declare given?: string | Texture | null;
  private declare ownGrid?: Box;
  private declare fill?: FillMode;

  constructor(source?: string | Texture | null) {
    super();
    Object.assign(this, firstValues);
    if (source) this.source = source;
  }

  /** What to show. */
  get source(): string | Texture | null | undefined {
    return this.given;
  }
  set source(value: string | Texture | null | undefined) {
    if (value === this.given && !isReleased(this.texture)) return;
    this.given = value;
    this.show(value instanceof Texture ? value : undefined);
    this.isUnderWay = !!value && typeof value === 'string';
    if (this.isUnderWay) getAsset(value as string, this.received, this);
  }

  /** An answer that comes after another picture was asked for is dropped. */
  private received(content: unknown, source: string) {
    if (source !== this.given) return;
    this.isUnderWay = false;
    this.show(content instanceof Texture ? content : undefined);
  }

  private show(texture: Texture | undefined) {
    const before = this.texture;
    this.texture = texture ?? Texture.EMPTY;
    if (this.texture === before) return;
    this.choosePipe();
    this.sizeChanged();
    if (texture) this.dispatchEventWith('loaded');
  }

  override get isComing(): boolean {
    return this.isUnderWay;
  }

  /** The middle field that stretches while the corners keep their size; the picture's own where none is set. */
  get scale9Grid(): Box | undefined {
    return this.ownGrid;
  }
  set scale9Grid(value: Box | undefined) {
    this.ownGrid = value;
    this.choosePipe();
  }

  get fillMode(): FillMode {
    return this.fill ?? 'scale';
  }
  set fillMode(value: FillMode) {
    this.fill = value;
    this.choosePipe();
  }

  override get measuredWidth(): number {
    return this.texture === Texture.EMPTY ? 0 : this.texture.orig.width;
  }
  override get measuredHeight(): number {
    return this.texture === Texture.EMPTY ? 0 : this.texture.orig.height;
  }

  override sizeChanged(): void {
    pixi(this).onViewUpdate();
    super.sizeChanged();
  }

  /** Draws nothing from now on; a new source brings it back. */
  override destroy(): void {
    this.removeFromParent();
    this.source = null;
    pixi(this).unload();
  }

  // ---- what PixiJS asks while drawing

  /** One class serves as plain, nine-slice and tiled picture: only the way of drawing changes. */
  private choosePipe() {
    const texture = this.texture;
    const grid = this.ownGrid ?? gridOf(texture);
    const pipe = this.fill === 'repeat' ? 'tilingSprite' : grid && texture !== Texture.EMPTY ? 'nineSliceSprite' : 'sprite';
    if (grid) {
      const { width, height } = texture.orig;
      const [x, y, across, down] = grid;
      // A field that reaches beyond the picture ends with it.
      Object.assign(this, { leftWidth: Math.min(x, width), topHeight: Math.min(y, height), originalWidth: width, originalHeight: height,
        rightWidth: Math.max(0, width - x - across), bottomHeight: Math.max(0, height - y - down) });
    }
    const self = pixi(this);
    if (pipe === 'tilingSprite') self._tileTransform ??= { matrix: new Matrix() };
    if (self.renderPipeId !== pipe) {
      self.unload();
      self.renderPipeId = pipe;
      const group = self.renderGroup || self.parentRenderGroup;
      if (group) group.structureDidChange = true;
    }
    self.onViewUpdate();
  }

  /** The box that is drawn: the picture stretched to the layout size. */
  get visualBounds() {
    const box = pixi(this)._visualBounds;
    const { orig, trim } = this.texture;
    const stretchX = this.width / orig.width;
    const stretchY = this.height / orig.height;
    const { x, y, width, height } = trim ?? { x: 0, y: 0, width: orig.width, height: orig.height };
    box.minX = x * stretchX;
    box.maxX = (x + width) * stretchX;
    box.minY = y * stretchY;
    box.maxY = (y + height) * stretchY;
    return box;
  }

  updateBounds() {
    const box = pixi(this)._bounds;
    box.minX = box.minY = 0;
    box.maxX = this.width;
    box.maxY = this.height;
  }
}

/** The grid that came with a picture, as a sheet's or the resource table's word. */
const grids = new WeakMap<Texture, Box>();

export function gridOf(texture: Texture): Box | undefined {
  return grids.get(texture);
}

export function setGrid(texture: Texture, grid: Box): void {
  grids.set(texture, grid);
}
