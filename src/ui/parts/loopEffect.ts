import type { Group } from '../../engine/display/Group.ts';
import { AnimationNode } from '../../res/AnimationNode.ts';
import type { BonesAni } from '../../res/BonesAni.ts';
import { EResHttpItemType } from '../../core/lists/NResMgrConst.ts';
import { WrapMode } from '../../core/lists/WrapMode.ts';
import { g } from '../../core/g.ts';

/** Adds an effect to a group; it goes round until it is destroyed. */
export function loopEffect(group: Group, effectId: number): BonesAni | AnimationNode {
  const player = group.addChild(g.GlobalCtrl.getComAni(effectId, EResHttpItemType.uiEft));
  if (player instanceof AnimationNode) player.playAni(-1);
  else playAction(player, effectId, WrapMode.LOOP);
  return player;
}

/** Has a skeleton play what its row in the table of effects says. */
export function playAction(player: BonesAni, effectId: number, mode: typeof WrapMode.ONCE | typeof WrapMode.LOOP): void {
  player.forceWrapMode = mode;
  player.playAni(g.GlobalCtrl.getCurlModel().getAniAction(effectId));
}

/** Has an effect play once from its beginning, and tells when it's over: also of one that can't be had. */
export function playThrough(player: BonesAni | AnimationNode, effectId: number, done?: () => void): void {
  if (player instanceof AnimationNode) {
    player.setBackFun(done);
    player.playAni();
  } else {
    player.bonesCompleteCb = done;
    playAction(player, effectId, WrapMode.ONCE);
  }
}
