import type { Point } from '../../../../engine/display/DisplayObject.ts';
import { Group } from '../../../../engine/display/Group.ts';
import { callLater } from '../../../../engine/ticker.ts';
import { PosData, SizeData } from '../../../../core/utils/geometry.ts';
import { EResHttpItemType } from '../../../../core/lists/NResMgrConst.ts';
import { AStar, type Cell } from './AStar.ts';
import { isAbleToThrough } from './BresenhamLine.ts';
import { OpenMapInfo } from './OpenMapInfo.ts';
import { SpriteNode, type Tile, TileLayer } from './TileLayer.ts';

/** Pixels: a cell, and a picture of the ground, which covers 2 × 2 of them. */
const LOGIC_TILE_PIXEL = 32;
const MAP_TILE_PIXEL = 64;
const TILE_GRID_LENGTH = MAP_TILE_PIXEL / LOGIC_TILE_PIXEL;

/** A map larger than the view: shows the ground around the camera, and finds ways over it. */
export class OpenMapLayer extends Group {
  /** Covers the whole map, until the pictures of the ground have come. */
  private readonly m_miniMapSprite = this.addChild(new SpriteNode());
  private readonly ground = this.addChild(new TileLayer());
  private readonly m_mapInfo = new OpenMapInfo();
  private readonly m_astar = new AStar();
  private m_mapSize = new SizeData();
  private m_mapTilePathPrex = '';
  private m_isInfoSuccess = false;
  /** Where the camera looks, and how it has moved last. */
  private m_cameraPos: PosData;
  private m_moveDiffPos = new PosData();
  /** The ground is shown anew before the next picture. */
  private m_isDraw = false;

  constructor(private m_cameraSize: SizeData) {
    super();
    this.m_cameraPos = middleOf(m_cameraSize);
  }

  // ---- entering a map

  /** Shows a map whose files are loaded already; tells whether it can be used. */
  initMapInfo(mapName: string, tilePathPrefix: string, miniMapName: string): boolean {
    const isThere = this.finishLoadMapInfo(tilePathPrefix, this.m_mapInfo.loadFromRes(mapName));
    if (!isThere) return false;
    this.m_miniMapSprite.resetTexStatus();
    this.m_miniMapSprite.source = miniMapName;
    return true;
  }

  /** The map before stays until the new one has come. */
  syncInitMapInfo2(url: string, tilePathPrefix: string, miniMapUrl: string, done?: (isThere: boolean) => void): void {
    this.m_isInfoSuccess = false;
    this.m_mapInfo.loadFromRemote2(url, isThere => {
      this.finishLoadMapInfo(tilePathPrefix, isThere);
      if (isThere && miniMapUrl) this.m_miniMapSprite.load(miniMapUrl, EResHttpItemType.mini);
      done?.(isThere);
    });
  }

  /** The same for a description without cells. */
  syncInitMapInfo(url: string, tilePathPrefix: string, done?: (isThere: boolean) => void): void {
    this.m_isInfoSuccess = false;
    this.m_mapInfo.loadFromRemote(url, isThere => {
      this.finishLoadMapInfo(tilePathPrefix, isThere);
      done?.(isThere);
    });
  }

  private finishLoadMapInfo(tilePathPrefix: string, isThere: boolean): boolean {
    this.m_isInfoSuccess = isThere;
    if (!isThere) return false;
    const { m_mapInfo } = this;
    this.m_mapSize = new SizeData(m_mapInfo.getWidth() * LOGIC_TILE_PIXEL, m_mapInfo.getHeight() * LOGIC_TILE_PIXEL);
    this.m_mapTilePathPrex = tilePathPrefix;
    this.m_cameraPos = middleOf(this.m_cameraSize);
    this.m_moveDiffPos = new PosData();
    this.ground.show([]);
    Object.assign(this.m_miniMapSprite, this.m_mapSize);
    this.m_astar.initGrid(m_mapInfo);
    return true;
  }

  /** Shows nothing any more; the map is still known. */
  reset(): void {
    this.m_isDraw = false;
    this.ground.show([]);
    this.m_miniMapSprite.resetTexStatus();
  }

  override destroy(): void {
    this.reset();
    super.destroy();
  }

  // ---- the camera

  resetMapView(viewSize: SizeData): void {
    this.m_cameraSize = viewSize;
    if (this.m_isInfoSuccess) this.requestDraw();
  }

  /** Looks at a point of the map, but never beyond its edges. */
  moveCamera(x: number, y: number): void {
    const { m_cameraSize: view, m_mapSize: map, m_cameraPos: before } = this;
    this.m_cameraPos = new PosData(within(x, view.width / 2, map.width), within(y, view.height / 2, map.height));
    this.m_moveDiffPos = new PosData(this.m_cameraPos.x - before.x, this.m_cameraPos.y - before.y);
    this.requestDraw();
  }

  getCurCameraPos(): PosData {
    return new PosData(this.m_cameraPos.x, this.m_cameraPos.y);
  }

  /** Where the layer has to lie, for the camera's point to be in the middle of the view. */
  getMapMovePos(): PosData {
    const { x, y } = middleOf(this.m_cameraSize);
    return new PosData(x - this.m_cameraPos.x, y - this.m_cameraPos.y);
  }

  private requestDraw() {
    if (!this.m_isDraw) callLater(this.draw, this);
    this.m_isDraw = true;
  }

  private draw() {
    if (!this.m_isDraw) return;
    this.m_isDraw = false;
    const { m_cameraPos, m_cameraSize, m_moveDiffPos, m_mapSize } = this;
    const columns = tilesInView(m_cameraPos.x, m_cameraSize.width, m_moveDiffPos.x, m_mapSize.width);
    const rows = tilesInView(m_cameraPos.y, m_cameraSize.height, m_moveDiffPos.y, m_mapSize.height);
    this.ground.show(rows.flatMap(row => columns.map(column => this.tileAt(column, row))));
  }

  private tileAt(column: number, row: number): Tile {
    const name = this.m_mapInfo.getTileName(column * TILE_GRID_LENGTH, row * TILE_GRID_LENGTH);
    return {
      key: row * Math.ceil(this.m_mapSize.width / MAP_TILE_PIXEL) + column,
      path: this.m_mapTilePathPrex + name,
      x: column * MAP_TILE_PIXEL,
      y: row * MAP_TILE_PIXEL,
    };
  }

  // ---- ways

  /** The points of a way, in pixels, the destination first; towards what is blocked it leads as far as one can walk straight. */
  getWalkPath(fromX: number, fromY: number, toX: number, toY: number): Point[] | undefined {
    const [from, to] = [{ x: fromX / LOGIC_TILE_PIXEL, y: fromY / LOGIC_TILE_PIXEL }, { x: toX / LOGIC_TILE_PIXEL, y: toY / LOGIC_TILE_PIXEL }];
    const [start, end] = [cellOf(from), cellOf(to)];
    const reach = isAbleToThrough(this.m_mapInfo, from.x, from.y, to.x, to.y);
    if (reach.isThrough) return [{ x: toX, y: toY }];
    if (!this.m_mapInfo.canMove(end.x, end.y)) return reach.x === start.x && reach.y === start.y ? undefined : [inPixels(reach)];
    const cells: Cell[] = [];
    this.m_astar.findPath(start.x, start.y, end.x, end.y, cells);
    if (!cells.length) return undefined;
    const between = cells.slice(0, -1).map(({ posX, posY }) => ({ x: posX + .5, y: posY + .5 }));
    return this.straighten([from, ...between, to]).map(inPixels).reverse();
  }

  /** From each point straight on to the farthest one that can be seen from it. Leaves out the first. */
  private straighten(points: Point[]): Point[] {
    const way: Point[] = [];
    for (let at = 0; at < points.length - 1;) {
      const { x, y } = points[at];
      at = points.findLastIndex((to, index) => index === at + 1 || isAbleToThrough(this.m_mapInfo, x, y, to.x, to.y).isThrough);
      way.push(points[at]);
    }
    return way;
  }
}

const middleOf = ({ width, height }: SizeData) => new PosData(width / 2, height / 2);
const cellOf = ({ x, y }: Point) => ({ x: Math.floor(x), y: Math.floor(y) });
const inPixels = ({ x, y }: Point) => ({ x: x * LOGIC_TILE_PIXEL, y: y * LOGIC_TILE_PIXEL });

/** Half a view from either edge; in a map that is smaller than the view, at one of the two. */
function within(place: number, half: number, length: number): number {
  return place < half ? half : Math.min(place, length - half);
}

/** The columns, or rows, that the view touches, and one more whither the camera goes. */
function tilesInView(middle: number, view: number, movement: number, length: number): number[] {
  const [before, after] = [movement < 0 ? MAP_TILE_PIXEL : 0, movement > 0 ? MAP_TILE_PIXEL : 0];
  const first = Math.floor(Math.max(0, middle - view / 2 - before) / MAP_TILE_PIXEL);
  const last = Math.ceil(Math.min(length, middle + view / 2 + after) / MAP_TILE_PIXEL);
  return Array.from({ length: Math.max(0, last - first) }, (_, index) => first + index);
}
