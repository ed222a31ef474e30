import type { Group } from '../../engine/display/Group.ts';
import type { AnimationNode } from '../../res/AnimationNode.ts';
import type { BonesAni } from '../../res/BonesAni.ts';
import { EResHttpItemType } from '../../core/lists/NResMgrConst.ts';
import { g } from '../../core/g.ts';
import { playThrough } from './loopEffect.ts';

/** Adds an effect to a group and plays it once. It is `ended` also where the effect can't be had. */
export function playOnce(group: Group, effectId: number, ended?: () => void): BonesAni | AnimationNode {
  const player = group.addChild(g.GlobalCtrl.getComAni(effectId, EResHttpItemType.uiEft));
  playThrough(player, effectId, ended);
  return player;
}
