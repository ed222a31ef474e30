/** What a cell of the road grid means for who walks there. */
export const RoadNodeVale = {
  walkable: 0,
  unwalkable: 1,
  /** He is half transparent there, as in a grove. */
  aphla: 2,
  /** Nobody sees him there, as behind a gate. */
  hide: 3,
} as const;
export type RoadValue = (typeof RoadNodeVale)[keyof typeof RoadNodeVale];

export class Point {
  constructor(public x = 0, public y = 0) {}
}

/** A cell of the road grid. It has a place in pixels (its centre), in the grid's own axes, and in the rows of the map's road data. */
export class RoadNode {
  declare px: number;
  declare py: number;
  declare cx: number;
  declare cy: number;
  declare dx: number;
  declare dy: number;
  value: RoadValue = RoadNodeVale.walkable;

  // ---- what the present search knows: the cost up to here, the estimate of the rest, and both together

  g = 0;
  h = 0;
  f = 0;
  /** Whence the search came. */
  parent?: RoadNode;
  /** Its place among the open cells. */
  treeParent?: RoadNode;
  left?: RoadNode;
  right?: RoadNode;
  /** Among cells of equal cost, the one that came first goes first. */
  turn = 0;
  /** The last searches that opened and closed it. */
  openTag = 0;
  closeTag = 0;

  resetTree(): void {
    this.treeParent = this.left = this.right = undefined;
  }

  toString(): string {
    const { px, py, cx, cy, dx, dy } = this;
    return `路点像素坐标：（${px},${py}),  路点世界坐标：（${cx},${cy}),  路点平面直角坐标：（${dx},${dy})`;
  }
}
