/*
 * Turns a map's road data into a table of cells and answers questions about ways with a seeker
 * that works on that table. init sets the shared MapRoadUtils to the map, makes a node for each
 * value of the data and then creates the seeker for the shape. Later calls turn pixels into cells
 * through the same MapRoadUtils, so both must be on the same map. Before init there is no seeker:
 * ways come back empty, checks say false and settings go nowhere.
 */
import { atEnd } from '../../../engine/end.ts';
import type { MapData } from '../scene/MapData.ts';
import { AstarHoneycombRoadSeeker, roundHexagon } from './AstarHoneycombRoadSeeker.ts';
import { AStarRoadSeeker } from './AStarRoadSeeker.ts';
import { MapRoadUtils, MapType } from './MapRoadUtils.ts';
import { PathLog } from './PathLog.ts';
import type { RoadNode, RoadValue } from './RoadNode.ts';
import { type IRoadSeeker, type PassCondition, RoadTable, type StepCallback } from './RoadSeeker.ts';

/**
 * Steps to the eight neighbours as x, y, row by row, without the cell itself.
 */
const roundSquare = [[-1, -1], [0, -1], [1, -1], [-1, 0], [1, 0], [-1, 1], [0, 1], [1, 1]] as const;

let only: PathFindingAgent | undefined;
atEnd(() => only = undefined);

/** Whoever walks on the present map asks here for his way. Places are in pixels. */
export class PathFindingAgent {
  mapType: number = MapType.angle45;
  private nodes = new RoadTable();
  /** None before the first map. */
  private seeker?: IRoadSeeker;

  static get instance(): PathFindingAgent {
    return only ??= new PathFindingAgent();
  }

  get roadSeeker(): IRoadSeeker | undefined {
    return this.seeker;
  }

  private get isHoneycomb(): boolean {
    return this.mapType === MapType.honeycomb || this.mapType === MapType.honeycomb2;
  }

  /** Another map: nothing of the one before is left. */
  init({ type, mapWidth, mapHeight, nodeWidth, nodeHeight, roadDataArr, alignment }: MapData): void {
    // The times logged below all count from here, not from the step before.
    const start = performance.now();
    const tellTime = (what: string) => PathLog.log(`init road data ${what}:${performance.now() - start}ms`);
    this.mapType = type;
    // addNode asks MapRoadUtils for each cell's place, so the sizes must be set before the loop.
    MapRoadUtils.instance.updateMapInfo(mapWidth, mapHeight, nodeWidth, nodeHeight, type);
    tellTime('cost time1');
    // toReversed makes a new array, so the rows in the MapData keep their order.
    const rows = alignment === 1 ? roadDataArr.toReversed() : roadDataArr;
    this.nodes = new RoadTable();
    for (const [row, values] of rows.entries()) {
      // The first row sets the number of columns for all rows.
      for (let column = 0; column < rows[0].length; column++) this.addNode(column, row, values[column]);
    }
    tellTime('cost time2');
    const Seeker = this.isHoneycomb ? AstarHoneycombRoadSeeker : AStarRoadSeeker;
    // Step limit, smoothing, directions and pass condition are kept by the seeker, so they are to
    // be set after init, and again for each new map.
    this.seeker = new Seeker(this.nodes);
    // Without any rows the radius is 0.
    this.seeker.maxRadius = Math.max(rows.length, rows[0]?.length ?? 0);
    tellTime('cost time');
  }

  /**
   * The column and row of the data are the "derect" coordinates of the node. The table files it
   * under cx and cy, so these must have their final values before nodes.add.
   */
  private addNode(column: number, row: number, value: number) {
    const node = MapRoadUtils.instance.getNodeByDerect(column, row);
    node.value = value as RoadValue;
    // Hexagons in rows are searched as if they stood in columns.
    if (this.mapType === MapType.honeycomb2) Object.assign(node, { cx: node.cy, cy: node.cx });
    this.nodes.add(node);
  }

  // ---- ways

  seekPath(x1: number, y1: number, x2: number, y2: number): RoadNode[] {
    // A pixel off the map gives no cell, and the seeker answers a missing start or target with an
    // empty path.
    return this.seeker?.seekPath(this.getRoadNodeByPixel(x1, y1), this.getRoadNodeByPixel(x2, y2)) ?? [];
  }

  /** Towards a place that can't be reached it leads as near as it can. */
  seekPath2(x1: number, y1: number, x2: number, y2: number): RoadNode[] {
    return this.seeker?.seekPath2(this.getRoadNodeByPixel(x1, y1), this.getRoadNodeByPixel(x2, y2)) ?? [];
  }

  /** Whether the straight way is free. */
  isArriveBetweenTwoNodes(a?: RoadNode, b?: RoadNode): boolean {
    return !!a && !!b && !!this.seeker?.isArriveBetweenTwoNodes(a, b);
  }

  isArriveBetweenTwoPos(x1: number, y1: number, x2: number, y2: number): boolean {
    return this.isArriveBetweenTwoNodes(this.getRoadNodeByPixel(x1, y1), this.getRoadNodeByPixel(x2, y2));
  }

  testSeekRoad(x1: number, y1: number, x2: number, y2: number, callback: StepCallback, owner?: unknown, interval?: number): void {
    // If the start is missing or the target can't be walked on, the callback is never called.
    // Without an interval the seeker takes its default of 100 ms.
    this.seeker?.testSeekPathStep(this.getRoadNodeByPixel(x1, y1), this.getRoadNodeByPixel(x2, y2), callback, owner, interval);
  }

  // ---- cells

  getRoadNodeByPixel(x: number, y: number): RoadNode | undefined {
    const world = MapRoadUtils.instance.getWorldPointByPixel(x, y);
    // The table holds hexagons in rows under exchanged coordinates, so the lookup has to exchange
    // them too.
    return this.mapType === MapType.honeycomb2 ? this.getRoadNode(world.y, world.x) : this.getRoadNode(world.x, world.y);
  }

  /**
   * Takes coordinates as the nodes carry them: for hexagons in rows cx and cy are already
   * exchanged.
   */
  getRoadNode(cx: number, cy: number): RoadNode | undefined {
    return this.nodes.get(cx, cy);
  }

  /** The cells around one, after itself if asked to; beyond the edge there are none. */
  getRoundRoadNodes(node: RoadNode | undefined, isIncludingSelf = false): (RoadNode | undefined)[] {
    if (!node) return [];
    // Which cells touch a hexagon depends on whether its column is even or odd. The remainder of a
    // negative cx can be -1, hence Math.abs.
    const offsets = this.isHoneycomb ? roundHexagon[Math.abs(node.cx % 2)] : roundSquare;
    const around = offsets.map(([x, y]) => this.getRoadNode(node.cx + x, node.cy + y));
    return isIncludingSelf ? [node, ...around] : around;
  }

  // ---- how the present map is searched

  setMaxSeekStep(count: number): void {
    this.seeker?.setMaxSeekStep(count);
  }

  setPathOptimize(optimize: number): void {
    this.seeker?.setPathOptimize(optimize);
  }

  setPathQuadSeek(mode: number): void {
    this.seeker?.setPathQuadSeek(mode);
  }

  setRoadNodePassCondition(condition?: PassCondition): void {
    this.seeker?.setRoadNodePassCondition(condition);
  }
}
