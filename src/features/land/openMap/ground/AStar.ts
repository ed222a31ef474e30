import type { Ground } from './BresenhamLine.ts';

export const PATHFINDING_ERROR_NONE = 0;
export const PATHFINDING_ERROR_START_POINT = 1;
export const PATHFINDING_ERROR_TARGET_POINT = 2;

/** A cell of a way. */
export interface Cell {
  posX: number;
  posY: number;
}

interface Step {
  x: number;
  y: number;
  cost: number;
}

const VERTICAL_COST = 10;
const DIAGONAL_COST = 14;
const step = (x: number, y: number): Step => ({ x, y, cost: x && y ? DIAGONAL_COST : VERTICAL_COST });
/** Clockwise, from straight up. */
const around = [step(0, -1), step(1, -1), step(1, 0), step(1, 1), step(0, 1), step(-1, 1), step(-1, 0), step(-1, -1)];
const straight = around.filter(({ cost }) => cost === VERTICAL_COST);

/** What the search knows of a cell. Only those that it touches are set anew: `markTag` tells which search was the last. */
class ASNode {
  markTag = 0;
  isClosed = false;
  /** The cost up to here, and with the estimate of the rest. */
  g = 0;
  f = 0;
  parent?: ASNode;

  constructor(readonly x: number, readonly y: number, readonly walkable: boolean) {}
}

/** Searches a grid for the way from one cell to another. */
export class AStar {
  private m_numCols = 0;
  private m_numRows = 0;
  /** Row by row. */
  private m_nodes: ASNode[] = [];
  /** Counts the searches. */
  private m_markTag = 0;
  private readonly open = new OpenList();

  initGrid(map: Ground & { getWidth(): number; getHeight(): number }): void {
    this.inGridByCs(map.getWidth(), map.getHeight(), (x, y) => map.canMove(x, y));
  }

  inGridByCs(columns: number, rows: number, isWalkable: (x: number, y: number) => boolean): void {
    Object.assign(this, { m_numCols: columns, m_numRows: rows });
    this.m_nodes = Array.from({ length: columns * rows }, (_, index) => {
      const [x, y] = [index % columns, Math.floor(index / columns)];
      return new ASNode(x, y, isWalkable(x, y));
    });
  }

  /** Adds the cells of the way to a list, from the one after the start to the target; none where there is no way. */
  findPath(startX: number, startY: number, endX: number, endY: number, path: Cell[]): number {
    return this.find(startX, startY, endX, endY, path, around);
  }

  /** The same without diagonals. */
  findPathWtOb(startX: number, startY: number, endX: number, endY: number, path: Cell[]): number {
    return this.find(startX, startY, endX, endY, path, straight);
  }

  private find(startX: number, startY: number, endX: number, endY: number, path: Cell[], steps: readonly Step[]): number {
    const start = this.nodeAt(startX, startY);
    const end = this.nodeAt(endX, endY);
    if (!start) return PATHFINDING_ERROR_START_POINT;
    if (!end) return PATHFINDING_ERROR_TARGET_POINT;
    if (start === end || !start.walkable || !end.walkable || !this.search(start, end, steps)) return PATHFINDING_ERROR_NONE;
    const way: Cell[] = [];
    for (let node = end; node !== start; node = node.parent!) way.push({ posX: node.x, posY: node.y });
    path.push(...way.reverse());
    return PATHFINDING_ERROR_NONE;
  }

  private nodeAt(x: number, y: number): ASNode | undefined {
    return x >= 0 && y >= 0 && x < this.m_numCols && y < this.m_numRows ? this.m_nodes[y * this.m_numCols + x] : undefined;
  }

  /** From then on the cells know whence the way comes. */
  private search(start: ASNode, end: ASNode, steps: readonly Step[]): boolean {
    const tag = ++this.m_markTag;
    Object.assign(start, { markTag: tag, g: 0, f: restOf(start, end) });
    this.open.begin(start.f);
    for (let node: ASNode | undefined = start; node; node = this.open.take()) {
      if (node === end) return true;
      node.isClosed = true;
      for (const { x, y, cost } of steps) {
        const next = this.nodeAt(node.x + x, node.y + y);
        if (next?.walkable) this.reach(next, node, node.g + cost, end, tag);
      }
    }
    return false;
  }

  /** A cell is found, or found again by a way that may be cheaper. */
  private reach(node: ASNode, parent: ASNode, cost: number, end: ASNode, tag: number) {
    const isNew = node.markTag !== tag;
    if (!isNew && (node.isClosed || cost >= node.g)) return;
    node.markTag = tag;
    node.isClosed = false;
    node.parent = parent;
    node.g = cost;
    node.f = cost + restOf(node, end);
    this.open.add(node, isNew);
  }
}

/** Rows weigh more than columns: among equal ways the search tries the upright ones first. */
const restOf = (node: ASNode, end: ASNode) => Math.abs(end.x - node.x) + 10 * Math.abs(end.y - node.y);

/** No step makes a way dearer by as much as this, and none makes it cheaper: so many lists hold all costs that are open at once. */
const span = 32;

/** The cells that wait for their turn: the cheapest first, of equal ones the latest. */
class OpenList {
  private readonly byCost: ASNode[][] = Array.from({ length: span }, () => []);
  private cost = 0;

  begin(cost: number): void {
    this.cost = cost;
    for (const nodes of this.byCost) nodes.length = 0;
  }

  /** One for which a cheaper way was found comes after all others of its new cost; its old place is passed over later. */
  add(node: ASNode, isNew: boolean): void {
    const nodes = this.byCost[node.f % span];
    if (isNew) nodes.push(node);
    else nodes.unshift(node);
  }

  take(): ASNode | undefined {
    for (const last = this.cost + span; this.cost < last; this.cost++) {
      const nodes = this.byCost[this.cost % span];
      for (let node = nodes.pop(); node; node = nodes.pop()) if (!node.isClosed) return node;
    }
    return undefined;
  }
}
