import { CNumNameGroup, CWordNameGroup, EAttrType, type FloatKind } from '../../../land/actors/NFightFloatConst.ts';
import { getAsset } from '../../../../engine/assets.ts';
import type { Point } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import { sendAhead } from '../../../../engine/display/upload.ts';
import { startTick, stopTick } from '../../../../engine/ticker.ts';
import { tween } from '../../../../engine/tween.ts';
import { g } from '../../../../core/g.ts';
import { FightFloatNode } from './FightFloatNode.ts';

/** Gains that show a plus sign. */
const gains: readonly FloatKind[] = [EAttrType.addHp, EAttrType.addCrit, EAttrType.addAngle];

/** Older ones make way by so much, and the oldest go when there are more: they would reach those who stand behind. */
const [step, mostShown] = [{ x: 5, y: 30 }, 4];
/** So many are struck at once, and some of them twice. */
const atOnce = 10;

/** The words and numbers over fighters. Those of one fighter stack up, his losses of anger downwards. */
export class FightFloatMgr {
  private readonly rising = new Map<number, FightFloatNode[]>();
  private readonly falling = new Map<number, FightFloatNode[]>();
  /** They are used again and again. */
  private readonly idle: FightFloatNode[] = [];

  /** The first blow may strike all at once, and has enough to do: the numbers' pictures are there before, and with each frame a node. */
  prepare(): void {
    for (const font of new Set(Object.values(CNumNameGroup))) getAsset(font, sendAhead, this);
    startTick(this.prepareNode, this);
  }

  private prepareNode() {
    if (this.idle.length >= atOnce) return stopTick(this.prepareNode, this);
    const node = new FightFloatNode();
    node.initNum(CNumNameGroup[EAttrType.cutHp]!, 0);
    this.idle.push(node);
  }

  /** One word or number at a point of a layer, over the fighter with that client index; `picture` is for `com_str` only. */
  showFloatByFrame(layer: Group | undefined, fighter: number, at: Point, kind: FloatKind, value?: number, picture?: string): void {
    this.showIn(this.rising, -1, layer, fighter, at, kind, value, picture);
  }

  showFloatByFrameDown(layer: Group | undefined, fighter: number, at: Point, kind: FloatKind, value?: number): void {
    if (kind === EAttrType.cutAngle) this.showIn(this.falling, 1, layer, fighter, at, kind, value);
  }

  private showIn(
    stacks: Map<number, FightFloatNode[]>, direction: 1 | -1, layer: Group | undefined, fighter: number, { x, y }: Point, kind: FloatKind,
    value?: number, picture?: string,
  ) {
    const node = layer && this.fill(kind, value, picture);
    if (!node) return;
    node.setSpecialPos(x, y);
    const stack = stacks.get(fighter) ?? [];
    const end = (ended: FightFloatNode) => this.end(ended, stacks, fighter);
    if (stack.length === mostShown) end(stack[0]);
    for (const older of stack) {
      older.x += step.x;
      older.y += direction * step.y;
      older.fixSpecialPos(x, y);
    }
    layer.addChild(node);
    stacks.set(fighter, [...stacks.get(fighter) ?? [], node]);
    this.play(node, direction, end);
  }

  private end(node: FightFloatNode, stacks: Map<number, FightFloatNode[]>, fighter: number) {
    const left = stacks.get(fighter)!.filter(one => one !== node);
    if (left.length) stacks.set(fighter, left);
    else stacks.delete(fighter);
    node.reset();
    this.idle.push(node);
  }

  /** A node that shows it; none if there is nothing to show. */
  private fill(kind: FloatKind, value: number | undefined, picture?: string): FightFloatNode | undefined {
    const [word, font] = [kind === EAttrType.com_str ? picture : CWordNameGroup[kind], CNumNameGroup[kind]];
    if (!word && !font || font && value === undefined || font && word && !value) return undefined;
    const node = this.idle.pop() ?? new FightFloatNode();
    const hasPlus = gains.includes(kind);
    if (!font) node.initWord(word!);
    else if (word) node.initBlend(word, font, value!, hasPlus);
    else node.initNum(font, value!, hasPlus);
    return node;
  }

  private play(node: FightFloatNode, direction: number, done: (node: FightFloatNode) => void) {
    const { container } = node;
    const speed = g.GameConfig.globalSpeed;
    Object.assign(container, { scaleX: 2, scaleY: 2, alpha: 0 });
    tween(container)
      .to({ alpha: 1, scaleX: .7, scaleY: .7, y: 5 * direction }, 100 / speed)
      .to({ scaleX: 1, scaleY: 1 }, 80 / speed)
      .wait(1000 / speed)
      .to({ alpha: 0, y: 25 * direction }, 300 / speed)
      .call(done, undefined, node);
  }
}
