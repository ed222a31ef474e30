import type { Group } from '../../../engine/display/Group.ts';
import { EResHttpItemType } from '../../../core/lists/NResMgrConst.ts';
import type { AnimationNode } from '../../../res/AnimationNode.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';
import { g } from '../../../core/g.ts';
import { playThrough } from '../../../ui/parts/loopEffect.ts';

/** Effects at a place: each is made on first use, and plays once whenever it's asked to. */
export class Lights {
  private readonly players = new Map<number, AnimationNode | BonesAni>();

  constructor(private readonly place: Group) {}

  play(effectId: number): void {
    const player = this.players.get(effectId) ?? this.place.addChild(g.GlobalCtrl.getComAni(effectId, EResHttpItemType.uiEft));
    this.players.set(effectId, player);
    playThrough(player, effectId);
  }

  destroy(): void {
    for (const player of this.players.values()) player.destroy();
    this.players.clear();
  }
}
