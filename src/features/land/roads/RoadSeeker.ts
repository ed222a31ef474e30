import { g } from '../../../core/g.ts';
import { BinaryTreeNode } from './BinaryTreeNode.ts';
import { PathLog } from './PathLog.ts';
import { type RoadNode, RoadNodeVale } from './RoadNode.ts';

/** How far a path is straightened. */
export const PathOptimize = { none: 0, better: 1, best: 2 } as const;
/** Whether ways over the corners of cells count. */
export const PathQuadSeek = { path_dire_4: 0, path_dire_8: 1 } as const;

/** Says of a cell, or of a missing one, whether one may go there. */
export type PassCondition = (node?: RoadNode) => boolean;
/** Hears of every step of a search; the last one brings the path. */
export type StepCallback = (
  start: RoadNode, target: RoadNode, current: RoadNode, open: RoadNode[], closed: RoadNode[], path?: RoadNode[],
) => void;

export interface IRoadSeeker {
  maxRadius: number;
  /** The way from a cell to another, both included; empty where there is none. */
  seekPath(start?: RoadNode, target?: RoadNode): RoadNode[];
  /** The same, or else the way to where the search came nearest. */
  seekPath2(start?: RoadNode, target?: RoadNode): RoadNode[];
  isArriveBetweenTwoNodes(a: RoadNode, b: RoadNode): boolean;
  testSeekPathStep(start: RoadNode | undefined, target: RoadNode | undefined, callback: StepCallback, owner?: unknown, ms?: number): void;
  getRoadNode(cx: number, cy: number): RoadNode | undefined;
  setMaxSeekStep(count: number): void;
  setPathOptimize(optimize: number): void;
  setPathQuadSeek(mode: number): void;
  setRoadNodePassCondition(condition?: PassCondition): void;
  dispose(): void;
}

/** The cells of a map by their world coordinates. */
export class RoadTable {
  private columns: (RoadNode | undefined)[][] = [];

  add(node: RoadNode): void {
    (this.columns[node.cx] ??= [])[node.cy] = node;
  }

  get(cx: number, cy: number): RoadNode | undefined {
    return this.columns[cx]?.[cy];
  }

  clear(): void {
    this.columns = [];
  }
}

/** Searches a road grid for the way from one cell to another: always on from the cell that promises most. */
export abstract class RoadSeeker implements IRoadSeeker {
  readonly COST_STRAIGHT = 10;
  abstract readonly COST_DIAGONAL: number;
  maxStep = 1000;
  /** How far a search looks that finds all ways from its start blocked. */
  maxRadius = 1;
  protected readonly open = new BinaryTreeNode();
  /** Of the search that runs, or ran last. */
  protected startNode?: RoadNode;
  protected currentNode?: RoadNode;
  private targetNode?: RoadNode;
  /** The timer of a search that is watched. */
  private handle = -1;

  constructor(protected readonly nodes: RoadTable) {}

  /** Opens all cells that can be reached from one. */
  abstract searchRoundNodes(node: RoadNode): void;
  abstract isArriveBetweenTwoNodes(a: RoadNode, b: RoadNode): boolean;
  /** Takes out what isn't needed of a path from cell to cell. */
  protected abstract smooth(path: RoadNode[]): void;
  abstract setPathOptimize(optimize: number): void;
  abstract setPathQuadSeek(mode: number): void;
  abstract setRoadNodePassCondition(condition?: PassCondition): void;

  getRoadNode(cx: number, cy: number): RoadNode | undefined {
    return this.nodes.get(cx, cy);
  }

  setMaxSeekStep(count: number): void {
    this.maxStep = count;
  }

  isPassNode(node?: RoadNode): node is RoadNode {
    return !!node && node.value !== RoadNodeVale.unwalkable;
  }

  isInOpenList(node: RoadNode): boolean {
    return this.open.isInOpenList(node);
  }

  isInCloseList(node: RoadNode): boolean {
    return this.open.isInCloseList(node);
  }

  // ---- searching

  seekPath(start?: RoadNode, target?: RoadNode): RoadNode[] {
    if (!start || !target) return [];
    if (start === target) return [target];
    if (this.isPassNode(target)) return this.search(start, target, this.maxStep).path ?? [];
    PathLog.log('目标不可达到：');
    return [];
  }

  seekPath2(start?: RoadNode, target?: RoadNode): RoadNode[] {
    if (!start || !target) return [];
    if (start === target) return [target];
    const far = 3 * (Math.abs(target.cx - start.cx) + Math.abs(target.cy - start.cy));
    const { path, nearest } = this.search(start, target, this.isPassNode(target) ? this.maxStep : Math.min(far, this.maxStep));
    return path ?? this.seekPath(start, nearest);
  }

  /** The path; where none is found within the steps, the cell that it came by nearest to the target. */
  private search(start: RoadNode, target: RoadNode, most: number): { path?: RoadNode[]; nearest?: RoadNode } {
    this.begin(start, target);
    let nearest: RoadNode | undefined;
    for (let steps = 1; steps <= most + 1; steps++) {
      const node = this.takeNext();
      if (node === target) {
        PathLog.log('找到目标计算步骤为：', steps);
        return { path: this.getPath() };
      }
      if (!node) break;
      if (!nearest || node.h < nearest.h) nearest = node;
      this.open.setRoadNodeInCloseList(node);
    }
    PathLog.log('没找到目标计算步骤为：', most);
    return { nearest };
  }

  private begin(start: RoadNode, target: RoadNode) {
    Object.assign(this, { startNode: start, currentNode: start, targetNode: target });
    start.g = 0;
    start.resetTree();
    this.open.refleshTag();
  }

  /** Looks around the present cell, and goes on to the most promising one. */
  private takeNext(): RoadNode | undefined {
    this.searchRoundNodes(this.currentNode!);
    if (this.open.isTreeNull() && this.currentNode === this.startNode) this.lookFurther();
    const node = this.open.getMin_F_Node();
    if (node) this.currentNode = node;
    return node;
  }

  /** The start is shut in. */
  protected lookFurther(): void {}

  /** Opens a cell next to the present one, or tells an open one of a cheaper way. */
  protected setNodeF(node: RoadNode): void {
    const { open, currentNode: current, targetNode: target } = this;
    const isStraight = node.cx === current!.cx || node.cy === current!.cy;
    const cost = current!.g + (isStraight ? this.COST_STRAIGHT : this.COST_DIAGONAL);
    if (open.isInOpenList(node)) {
      if (cost >= node.g) return;
      open.removeTreeNode(node);
    } else {
      open.setRoadNodeInOpenList(node);
      node.resetTree();
    }
    node.g = cost;
    node.h = (Math.abs(target!.cx - node.cx) + Math.abs(target!.cy - node.cy)) * this.COST_STRAIGHT;
    node.f = node.g + node.h;
    node.parent = current;
    open.addTreeNode(node);
  }

  /** From the start to the present cell. */
  getPath(): RoadNode[] {
    const path = [this.currentNode!];
    while (path[0] !== this.startNode) path.unshift(path[0].parent!);
    this.smooth(path);
    return path;
  }

  /** From each cell straight on to the farthest one of the path that can be seen from it. */
  protected cutCorners(path: RoadNode[], isMeant: (from: RoadNode, to: RoadNode) => boolean = () => true): void {
    for (let i = 0; i < path.length - 2; i++) {
      const next = path.findLastIndex((node, j) => j > i + 1 && isMeant(path[i], node) && this.isArriveBetweenTwoNodes(path[i], node));
      if (next > 0) path.splice(i + 1, next - i - 1);
    }
  }

  // ---- for developers: a search that can be watched

  testSeekPathStep(start: RoadNode | undefined, target: RoadNode | undefined, callback: StepCallback, owner?: unknown, ms = 100): void {
    if (!start || !this.isPassNode(target)) return;
    this.begin(start, target);
    this.stopTest();
    const closed: RoadNode[] = [];
    let steps = 0;
    this.handle = g.Schedule.timesCall(ms, 0, () => {
      const node = steps++ > this.maxStep ? undefined : this.takeNext();
      if (!node || node === target) this.stopTest();
      if (!node) return PathLog.log('没找到目标计算步骤为：', steps);
      if (node !== target) {
        this.open.setRoadNodeInCloseList(node);
        closed.push(node);
      }
      callback.call(owner, start, target, node, this.open.getOpenList(), closed, node === target ? this.getPath() : undefined);
    });
  }

  private stopTest() {
    g.Schedule.removeTimesCall(this.handle);
    this.handle = -1;
  }

  dispose(): void {
    this.nodes.clear();
  }
}

/** A value on the way between two, as a whole number: the one behind it, or the next one if that is nearer. */
export function roundOnTheWay(from: number, way: number, sign: number): number {
  const behind = sign > 0 ? Math.floor(from + way) : Math.ceil(from + way);
  return Math.abs(way % 1) <= .5 ? behind : behind + sign;
}
