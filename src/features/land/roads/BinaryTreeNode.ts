import type { RoadNode } from './RoadNode.ts';

/** After so many searches the tags begin anew. */
const lastTag = 1_000_000_000;

/**
 * The open cells of a search: the cheapest comes out first, of equal ones the one that went in first. Each hangs below one that comes
 * out before it. What belongs to a search is marked with its tag, so nothing has to be cleared for the next one.
 */
export class BinaryTreeNode {
  /** 0 marks what no search has touched. */
  seekTag = 0;
  private root?: RoadNode;
  private turns = 0;

  /** A new search begins. */
  refleshTag(): void {
    this.root = undefined;
    this.turns = 0;
    this.seekTag = this.seekTag < lastTag ? this.seekTag + 1 : 1;
  }

  isTreeNull(): boolean {
    return !this.root;
  }

  /** The links of the node must be clear. */
  addTreeNode(node: RoadNode): void {
    node.turn = this.turns++;
    this.root = join(this.root, node);
  }

  removeTreeNode(node: RoadNode): void {
    const { treeParent, left, right } = node;
    const rest = join(left, right);
    node.resetTree();
    if (rest) rest.treeParent = treeParent;
    if (!treeParent) this.root = rest;
    else if (treeParent.left === node) treeParent.left = rest;
    else treeParent.right = rest;
  }

  /** Takes out the cheapest. */
  getMin_F_Node(): RoadNode | undefined {
    const { root } = this;
    if (root) this.removeTreeNode(root);
    return root;
  }

  setRoadNodeInOpenList(node: RoadNode): void {
    node.openTag = this.seekTag;
    node.closeTag = 0;
  }

  setRoadNodeInCloseList(node: RoadNode): void {
    node.openTag = 0;
    node.closeTag = this.seekTag;
  }

  isInOpenList(node: RoadNode): boolean {
    return node.openTag === this.seekTag;
  }

  isInCloseList(node: RoadNode): boolean {
    return node.closeTag === this.seekTag;
  }

  /** Each before those that hang below it. */
  getOpenList(): RoadNode[] {
    const list: RoadNode[] = [];
    const waiting = [this.root];
    while (waiting.length) {
      const node = waiting.pop();
      if (!node) continue;
      list.push(node);
      waiting.push(node.right, node.left);
    }
    return list;
  }
}

const comesBefore = (one: RoadNode, other: RoadNode) => one.f < other.f || one.f === other.f && one.turn < other.turn;

/** Two trees as one. The sides change places on the way down: that keeps the tree from growing into a chain. */
function join(one?: RoadNode, other?: RoadNode): RoadNode | undefined {
  if (!one || !other) return one ?? other;
  const root = comesBefore(other, one) ? other : one;
  let [upper, lower]: [RoadNode, RoadNode | undefined] = [root, root === one ? other : one];
  while (lower) {
    const { right } = upper;
    const next: RoadNode = right && comesBefore(right, lower) ? right : lower;
    lower = next === lower ? right : lower;
    upper.right = upper.left;
    upper.left = next;
    next.treeParent = upper;
    upper = next;
  }
  return root;
}
