/*
 * Picks the grid class that fits a map's shape and hands the conversions on to it. updateMapInfo
 * has to run first: it stores the sizes, counts the cells from them and builds the grid that the
 * other methods ask. Callers of instance share one object, made on first use and dropped by the
 * callback given to atEnd, so another map changes the answers for all who hold it.
 */
import { atEnd } from '../../../engine/end.ts';
import { type GridSizes, type IMapRoad, MapRoad45Angle, MapRoad90Angle, MapRoadHoneycomb, MapRoadHoneycomb2 } from './grids.ts';
import { Point, RoadNode } from './RoadNode.ts';

/** The shape of a road grid. */
export const MapType = {
  /** Diamonds */
  angle45: 0,
  /** Squares */
  angle90: 1,
  /** Hexagons in columns, and in rows */
  honeycomb: 2,
  honeycomb2: 3,
} as const;

const shapes: Record<number, new (...sizes: GridSizes) => IMapRoad> = {
  [MapType.angle45]: MapRoad45Angle,
  [MapType.angle90]: MapRoad90Angle,
  [MapType.honeycomb]: MapRoadHoneycomb,
  [MapType.honeycomb2]: MapRoadHoneycomb2,
};

let only: MapRoadUtils | undefined;
atEnd(() => only = undefined);

/** Converts places on the present map between pixels and the cells of its road grid. */
export class MapRoadUtils implements IMapRoad {
  mapWidth = 0;
  mapHeight = 0;
  nodeWidth = 0;
  nodeHeight = 0;
  halfNodeWidth = 0;
  halfNodeHeight = 0;
  row = 0;
  col = 0;
  mapType: number = MapType.angle45;
  private grid?: IMapRoad;

  static get instance(): MapRoadUtils {
    return only ??= new MapRoadUtils();
  }

  /** Another map; a shape that nobody knows leaves the cells as they were. */
  updateMapInfo(mapWidth: number, mapHeight: number, nodeWidth: number, nodeHeight: number, mapType: number): void {
    // Halves are whole pixels: a cell 65 wide has a halfNodeWidth of 32.
    const [halfNodeWidth, halfNodeHeight] = [Math.floor(nodeWidth / 2), Math.floor(nodeHeight / 2)];
    // Must come before countCells, which reads the new sizes and shape from these fields.
    Object.assign(this, { mapWidth, mapHeight, nodeWidth, nodeHeight, mapType, halfNodeWidth, halfNodeHeight });
    const Shape = shapes[mapType];
    if (!Shape) return;
    [this.col, this.row] = this.countCells();
    // The shapes take rows before columns, the reverse of the order in which countCells returns
    // them.
    this.grid = new Shape(this.row, this.col, nodeWidth, nodeHeight, halfNodeWidth, halfNodeHeight);
  }

  private countCells(): [columns: number, rows: number] {
    const { mapWidth, mapHeight, nodeWidth: width, nodeHeight: height, mapType } = this;
    const { ceil } = Math;
    // Two columns of hexagons take up 1.5 widths. On a map of 640 by 560 with cells of 64 by 56,
    // (640 - 16) / 96 is 6.5, so 7 pairs make 14 columns; (560 - 28) / 56 is 9.5, so there are 10
    // rows.
    if (mapType === MapType.honeycomb) return [2 * ceil((mapWidth - width / 4) / (1.5 * width)), ceil((mapHeight - height / 2) / height)];
    if (mapType === MapType.honeycomb2) return [ceil((mapWidth - height / 2) / height), 2 * ceil((mapHeight - width / 4) / (1.5 * width))];
    // Rows of diamonds overlap by half a cell, so a height of 320 holds 20 rows of 32, not 10.
    return [ceil(mapWidth / width), ceil(mapHeight / height) * (mapType === MapType.angle45 ? 2 : 1)];
  }

  // ---- before the first map there are no places

  getNodeByPixel(x: number, y: number): RoadNode {
    // This substitute has no coordinates: px, cx, dx and the rest are undefined, while the
    // substitute points below are 0, 0.
    return this.grid?.getNodeByPixel(x, y) ?? new RoadNode();
  }

  getNodeByDerect(dx: number, dy: number): RoadNode {
    return this.grid?.getNodeByDerect(dx, dy) ?? new RoadNode();
  }

  getNodeByWorldPoint(cx: number, cy: number): RoadNode {
    return this.grid?.getNodeByWorldPoint(cx, cy) ?? new RoadNode();
  }

  getWorldPointByPixel(x: number, y: number): Point {
    return this.grid?.getWorldPointByPixel(x, y) ?? new Point();
  }

  getPixelByWorldPoint(cx: number, cy: number): Point {
    return this.grid?.getPixelByWorldPoint(cx, cy) ?? new Point();
  }

  getDerectByPixel(x: number, y: number): Point {
    return this.grid?.getDerectByPixel(x, y) ?? new Point();
  }

  getDerectByWorldPoint(cx: number, cy: number): Point {
    return this.grid?.getDerectByWorldPoint(cx, cy) ?? new Point();
  }

  getPixelByDerect(dx: number, dy: number): Point {
    return this.grid?.getPixelByDerect(dx, dy) ?? new Point();
  }
}
