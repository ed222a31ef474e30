import type { Group } from '../../engine/display/Group.ts';
import { AnimationNode } from '../../res/AnimationNode.ts';
import type { BonesAni } from '../../res/BonesAni.ts';
import { EResHttpItemType } from '../../registry/NResMgrConst.ts';
import { WrapMode } from '../../registry/WrapMode.ts';
import { g } from '../../core/g.ts';
import { playAction } from './loopEffect.ts';

/** Adds an effect to a group and plays it once. It is `ended` also where the effect can't be had. */
export function playOnce(group: Group, effectId: number, ended?: () => void): BonesAni | AnimationNode {
  const player = group.addChild(g.GlobalCtrl.getComAni(effectId, EResHttpItemType.uiEft));
  if (player instanceof AnimationNode) {
    player.setBackFun(ended);
    player.playAni(1);
  } else {
    player.bonesCompleteCb = ended;
    playAction(player, effectId, WrapMode.ONCE);
  }
  return player;
}
