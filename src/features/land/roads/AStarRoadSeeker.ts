/*
 * Supplies what a search over square cells needs beyond the general RoadSeeker: which neighbours
 * are opened, when a diagonal step is allowed, and how a found path is thinned out. Candidates
 * pass through the filters of searchRoundNodes and are then handed to setNodeF. The tests for
 * corners and straight lines ask isPassNode as well, so a condition that is set governs all of
 * them alike. The corner test measures from currentNode, which must be set before neighbours are
 * searched.
 */
import { type PassCondition, PathOptimize, PathQuadSeek, RoadSeeker, roundOnTheWay } from './RoadSeeker.ts';
import type { RoadNode } from './RoadNode.ts';

type Offset = readonly [x: number, y: number];

/** Clockwise from above. */
const round4: readonly Offset[] = [[0, -1], [1, 0], [0, 1], [-1, 0]];
const round8: readonly Offset[] = [[0, -1], [1, -1], [1, 0], [1, 1], [0, 1], [-1, 1], [-1, 0], [-1, -1]];

/** Finds ways over squares and diamonds. */
export class AStarRoadSeeker extends RoadSeeker {
  readonly COST_DIAGONAL = 14;
  private optimize: number = PathOptimize.best;
  private quadSeek: number = PathQuadSeek.path_dire_8;
  private passCondition?: PassCondition;

  setPathOptimize(optimize: number): void {
    this.optimize = optimize;
  }

  setPathQuadSeek(mode: number): void {
    this.quadSeek = mode;
  }

  setRoadNodePassCondition(condition?: PassCondition): void {
    this.passCondition = condition;
  }

  override isPassNode(node?: RoadNode): node is RoadNode {
    // A condition replaces the inherited rule entirely. It is also asked about cells that do not
    // exist, but its yes counts only for a real one.
    return this.passCondition ? this.passCondition(node) && !!node : super.isPassNode(node);
  }

  private get isEightWay(): boolean {
    return this.quadSeek === PathQuadSeek.path_dire_8;
  }

  /** With `isSpreading` also those farther out in the same directions. */
  searchRoundNodes({ cx, cy }: RoadNode, isSpreading = false): void {
    const offsets = this.isEightWay ? round8 : round4;
    // With a maxRadius of 5 the rings 1 to 4 are visited, and at ring 3 the offset (1, -1) means
    // three columns right and three rows up. Cells between these rays are not looked at.
    const last = isSpreading ? this.maxRadius - 1 : 1;
    for (let radius = 1; radius <= last; radius++) {
      for (const [x, y] of offsets) {
        const node = this.getRoadNode(cx + x * radius, cy + y * radius);
        if (!this.isPassNode(node) || node === this.startNode || this.isInCloseList(node) || this.inInCorner(node)) continue;
        this.setNodeF(node);
      }
    }
  }

  protected override lookFurther(): void {
    // Spreads around the start, while inInCorner still measures from the present cell.
    this.searchRoundNodes(this.startNode!, true);
  }

  /** Whether the way there, from the present cell, would cut the corner of a blocked one. */
  inInCorner(node: RoadNode): boolean {
    const { cx, cy } = this.currentNode!;
    // A step within a row or column has no corner to cut. From (2, 2) to (3, 3), the cells (2, 3)
    // and (3, 2) must both be free.
    if (!this.isEightWay || node.cx === cx || node.cy === cy) return false;
    return !this.isPassNode(this.getRoadNode(cx, node.cy)) || !this.isPassNode(this.getRoadNode(node.cx, cy));
  }

  protected smooth(path: RoadNode[]): void {
    if (this.optimize === PathOptimize.none) return;
    for (let i = 1; i < path.length - 1;) {
      // After a removal i stays, since the next point has moved into its place. Both ends of the
      // path are kept.
      if (this.isOnLine(path[i - 1], path[i], path[i + 1])) path.splice(i, 1);
      else i++;
    }
    // Cutting corners can create slanting stretches, so paths limited to four directions are left
    // out.
    if (this.isEightWay && this.optimize === PathOptimize.best) this.cutCorners(path, isAskew);
  }

  private isOnLine(a: RoadNode, b: RoadNode, c: RoadNode): boolean {
    if (a.cx === b.cx && b.cx === c.cx || a.cy === b.cy && b.cy === c.cy) return true;
    // For diagonal steps each quotient is 1 or -1, and the product is 1 only if both slant the
    // same way. A straight step next to a diagonal gives 0 or infinity, so the bend stays.
    return this.isEightWay && (b.cx - a.cx) / (b.cy - a.cy) * ((c.cx - b.cx) / (c.cy - b.cy)) === 1;
  }

  /** Goes along the line from cell to cell. */
  isArriveBetweenTwoNodes(a: RoadNode, b: RoadNode): boolean {
    if (a === b) return false;
    const [wayX, wayY] = [b.cx - a.cx, b.cy - a.cy];
    const [signX, signY] = [Math.sign(wayX), Math.sign(wayY)];
    const [x, y] = [Math.abs(wayX), Math.abs(wayY)];
    const slope = Math.min(x, y) / Math.max(x, y);
    // The longer axis advances one cell per step and the shorter follows by the slope, so
    // neighbouring cells on the line differ by at most 1 on either axis. From (0, 0) to (4, 2) the
    // slope is .5, and the line runs through (1, 0), (2, 1), (3, 1) and (4, 2).
    const cellAt = x > y
      ? (step: number) => this.getRoadNode(a.cx + step * signX, roundHalfDown(a.cy + step * signY * slope))
      : (step: number) => this.getRoadNode(roundOnTheWay(a.cx, step * signX * slope, signX), a.cy + step * signY);
    let before = cellAt(0);
    for (let step = 1; step <= Math.max(x, y); step++) {
      const node = cellAt(step);
      if (!this.isCrossAtAdjacentNodes(before, node)) return false;
      before = node;
    }
    return true;
  }

  /** Whether one can step from a cell to another without touching a blocked one. */
  isCrossAtAdjacentNodes(p?: RoadNode, q?: RoadNode): boolean {
    if (p === q || !this.isPassNode(p) || !this.isPassNode(q)) return false;
    if (Math.abs(q.cx - p.cx) > 1 || Math.abs(q.cy - p.cy) > 1) return false;
    if (p.cx === q.cx || p.cy === q.cy) return true;
    // A diagonal step touches two more cells, and one blocked cell among them is enough to refuse
    // it.
    return this.isPassNode(this.getRoadNode(p.cx, q.cy)) && this.isPassNode(this.getRoadNode(q.cx, p.cy));
  }
}

/** On no common row, column or diagonal. */
function isAskew(a: RoadNode, b: RoadNode): boolean {
  return a.cx !== b.cx && a.cy !== b.cy && Math.abs(a.cx - b.cx) !== Math.abs(a.cy - b.cy);
}

/**
 * An exact half goes down: 1.5 gives 1, 1.6 gives 2.
 */
const roundHalfDown = (value: number) => Math.floor(value) + (value % 1 > .5 ? 1 : 0);
