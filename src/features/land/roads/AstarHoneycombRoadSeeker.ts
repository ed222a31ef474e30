import { RoadSeeker, roundOnTheWay } from './RoadSeeker.ts';
import type { RoadNode } from './RoadNode.ts';

/** A cell on skewed axes, on which its neighbours lie at (±1, 0), (0, ±1), (1, 1) and (-1, -1). */
export class HoneyPoint {
  constructor(public hx = 0, public hy = 0) {}
}

/** Around a cell, clockwise from above: in even columns, and in odd ones. */
export const roundHexagon = [
  [[0, -1], [1, -1], [1, 0], [0, 1], [-1, 0], [-1, -1]],
  [[0, -1], [1, 0], [1, 1], [0, 1], [-1, 1], [-1, 0]],
] as const;

/** Finds ways over hexagons. */
export class AstarHoneycombRoadSeeker extends RoadSeeker {
  readonly COST_DIAGONAL = 10;

  // ---- hexagons have six neighbours in any case, and their paths are always straightened

  setPathOptimize(): void {}
  setPathQuadSeek(): void {}
  setRoadNodePassCondition(): void {}

  searchRoundNodes(node: RoadNode): void {
    for (const next of this.getRoundNodes(node)) {
      if (this.isPassNode(next) && next !== this.startNode && !this.isInCloseList(next)) this.setNodeF(next);
    }
  }

  /** The six neighbours; beyond the edge there are none. */
  getRoundNodes(node: RoadNode): (RoadNode | undefined)[] {
    return roundHexagon[Math.abs(node.cx % 2)].map(([x, y]) => this.getRoadNode(node.cx + x, node.cy + y));
  }

  getRoundNodeByIndex(node: RoadNode | undefined, index: number): RoadNode | undefined {
    return node && this.getRoundNodes(node)[index % 6];
  }

  getHoneyPoint({ cx, cy }: RoadNode): HoneyPoint {
    return new HoneyPoint(cy + Math.ceil(cx / 2), cy - Math.floor(cx / 2));
  }

  getNodeByHoneyPoint(hx: number, hy: number): RoadNode | undefined {
    return this.getRoadNode(hx - hy, Math.floor((hx - hy) / 2) + hy);
  }

  protected smooth(path: RoadNode[]): void {
    for (let i = 1; i < path.length - 1;) {
      if (this.isOnLine([path[i - 1], path[i], path[i + 1]])) path.splice(i, 1);
      else i++;
    }
    this.cutCorners(path);
  }

  private isOnLine(nodes: RoadNode[]): boolean {
    const points = nodes.map(node => this.getHoneyPoint(node));
    const shares = (values: number[]) => values.every(value => value === values[0]);
    return shares(nodes.map(node => node.cx)) || shares(nodes.map(node => node.cy)) && shares(nodes.map(node => node.cx % 2))
      || shares(points.map(point => point.hx)) || shares(points.map(point => point.hy));
  }

  /** Goes along the line, always looking at three cells. */
  isArriveBetweenTwoNodes(a: RoadNode, b: RoadNode): boolean {
    const [from, to] = [this.getHoneyPoint(a), this.getHoneyPoint(b)];
    const [wayX, wayY] = [to.hx - from.hx, to.hy - from.hy];
    if (!wayX && !wayY) return false;
    const [signX, signY] = [Math.sign(wayX), Math.sign(wayY)];
    const [x, y] = [Math.abs(wayX), Math.abs(wayY)];
    const slope = Math.min(x, y) / Math.max(x, y);
    const pointAt = x > y
      ? (step: number) => new HoneyPoint(from.hx + step * signX, roundOnTheWay(from.hy, step * signY * slope, signY))
      : (step: number) => new HoneyPoint(roundOnTheWay(from.hx, step * signX * slope, signX), from.hy + step * signY);
    for (let step = 0; step < Math.max(x, y); step += 2) {
      if (!this.isCrossAtAdjacentNodes(to, pointAt(step), pointAt(step + 1), pointAt(step + 2))) return false;
    }
    return true;
  }

  /** Whether a line that ends at `to` can pass three cells; the third is looked at with the next ones. */
  isCrossAtAdjacentNodes(to: HoneyPoint, first: HoneyPoint, middle: HoneyPoint, third: HoneyPoint): boolean {
    const isFree = (x: number, y: number) => this.isPassNode(this.getNodeByHoneyPoint(middle.hx + x, middle.hy + y));
    const [before, here] = [this.getNodeByHoneyPoint(first.hx, first.hy), this.getNodeByHoneyPoint(middle.hx, middle.hy)];
    if (before === here || !this.isPassNode(before) || !this.isPassNode(here)) return false;
    const [x1, y1] = [first.hx - middle.hx, first.hy - middle.hy];
    const [x2, y2] = [third.hx - middle.hx, third.hy - middle.hy];
    if ([x1, y1, x2, y2].some(way => Math.abs(way) > 1)) return false;
    /** Two cells that only touch with a corner: both between them must be free. */
    const isCornerFree = (x: number, y: number) => x !== -y || (x === -1 ? isFree(-1, 0) && isFree(0, 1) : isFree(1, 0) && isFree(0, -1));
    if (!isCornerFree(x1, y1)) return false;
    if (middle.hx === to.hx && middle.hy === to.hy) return true;
    if (!isCornerFree(x2, y2)) return false;
    return first.hx === middle.hx && middle.hx === third.hx || isFree(x1 + x2, y1 + y2);
  }
}
