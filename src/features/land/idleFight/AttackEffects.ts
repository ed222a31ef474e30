/*
 * Looks up the effects that belong to a skill, makes a player for each, places it and starts it. A
 * player stays in one shared set from its start until its animation reports the end, which also
 * destroys it. clear() ends early whatever is still in that set.
 */
import { EEffectBindType, EEffectFloor } from '../actors/EntityConst.ts';
import { g } from '../../../core/g.ts';
import type { BattleEffectRow } from '../../battles/fight/FightModel.ts';
import { EResHttpItemType } from '../../../core/lists/NResMgrConst.ts';
import { AnimationNode } from '../../../res/AnimationNode.ts';
import type { BonesAni } from '../../../res/BonesAni.ts';
import type { HangupHeroActor } from './HangupHeroActor.ts';

type Player = AnimationNode | BonesAni;

/** What the party's attacks show on the stage's map: each effect plays once, and is gone. */
export class AttackEffects {
  private readonly m_flyEffectGroup = new Set<Player>();

  show(skillId: number, attacker: HangupHeroActor): void {
    // A skill without effect data, or without a group in it, shows nothing.
    const { atkGroup = [] } = g.FightCtrl.getRdSkiEftInfo(skillId, 0) ?? {};
    for (const id of atkGroup) {
      const row = g.FightCtrl.getEffectData(id);
      if (row) this.play(row, attacker);
    }
  }

  private play(row: BattleEffectRow, attacker: HangupHeroActor) {
    const player = g.GlobalCtrl.getComAni(row.ani_id, EResHttpItemType.hgFightEft);
    player.rotation = row.angle;
    place(player, row, attacker);
    this.m_flyEffectGroup.add(player);
    // Leaves the set before it is destroyed, so that clear() won't destroy it a second time.
    const played = () => {
      this.m_flyEffectGroup.delete(player);
      player.destroy();
    };
    // The two kinds of player report their end differently, and a BonesAni also needs the name of
    // its action. The callback is set before playing starts.
    if (player instanceof AnimationNode) {
      player.setBackFun(played);
      player.playAni(1, row.delay);
    } else {
      player.bonesCompleteCb = played;
      player.playAni(g.GlobalCtrl.getCurlModel().getAniAction(row.ani_id), 1, row.delay);
    }
  }

  clear(): void {
    for (const player of this.m_flyEffectGroup) player.destroy();
    this.m_flyEffectGroup.clear();
  }
}

/** On who strikes, or before him on the ground. */
function place(player: Player, row: BattleEffectRow, attacker: HangupHeroActor) {
  const { globalHangUpSkillScale: scale } = g.GameConfig;
  const isUpper = row.floor_type === EEffectFloor.up;
  if (row.bind_type === EEffectBindType.hero) {
    player.setMcScale(row.scaleX * scale, row.scaleY * scale);
    // Becomes the attacker's own effect; the row's offsets and the mirroring below aren't applied
    // here.
    attacker.addEffect(player, isUpper, row.node_type);
    return;
  }
  // Offsets are written for looking right: at x 300 with an offset of 50, the effect lands at 350,
  // or at 250 and flipped if he looks left.
  const mirror = attacker.dirIsRight() ? 1 : -1;
  Object.assign(player, {
    x: attacker.x + row.offsetX * mirror, y: attacker.y + row.offsetY, scaleX: row.scaleX * scale * mirror, scaleY: row.scaleY * scale,
  });
  g.EntityMgr.addEffectToLayer(player, isUpper);
}
