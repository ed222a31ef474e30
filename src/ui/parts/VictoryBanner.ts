import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { g } from '../../core/g.ts';
import { EResHttpItemType } from '../../core/lists/NResMgrConst.ts';
import type { AnimationNode } from '../../res/AnimationNode.ts';

/** An effect on the banner: when it begins, in ms, and whether it is mirrored. */
type Effect = [id: number, x: number, y: number, delay?: number, isMirrored?: boolean];

/** The banner comes in five layers; the last one stays. */
const banner: Effect[] = [0, 333, 466, 666, 933].map((delay, index) => [100003901 + index, 358, 375, delay]);
const loops: Effect[] = [[1000046, 357, 213], [1000042, 356, 273], [1000041, 338, 253], [1000041, 374, 253, 0, true]];
const sparkles: Effect[] = [[1000045, 140, 103], [1000045, 328, 43, 66], [1000045, 358, 198, 99], [1000045, 606, 73, 200]];

/** What celebrates a victory against other players, for windows 720 wide. */
export class VictoryBanner {
  private readonly effects: AnimationNode[] = [];

  /** @param still the banner as it stands, for who hasn't got its layers yet. */
  constructor(private readonly group: Group, still: DisplayObject, private readonly down = 0) {
    const isWhole = banner.every(([id]) => g.GlobalCtrl.isAniExist(id));
    still.visible = !isWhole;
    if (isWhole) this.playBanner();
    else this.startLoops();
    for (const effect of sparkles) this.playOnce(effect);
  }

  private playBanner() {
    const layers = banner.map(effect => this.playOnce(effect));
    layers.at(-1)!.setBackFun(() => {
      layers.at(-1)!.setMovieVisible(true);
      this.startLoops();
    });
  }

  private startLoops() {
    for (const effect of loops) this.addEffect(effect).playAni(-1);
  }

  /** It can't be seen before and afterwards. */
  private playOnce(effect: Effect): AnimationNode {
    const node = this.addEffect(effect);
    node.playAni(1, effect[3]);
    return node;
  }

  private addEffect([id, x, y, , isMirrored = false]: Effect): AnimationNode {
    const node = this.group.addChild(g.GlobalCtrl.getAnimation(id, EResHttpItemType.uiEft));
    this.effects.push(Object.assign(node, { x, y: y + this.down, scaleX: isMirrored ? -1 : 1 }));
    return node;
  }

  destroy(): void {
    for (const one of this.effects) one.destroy();
  }
}
