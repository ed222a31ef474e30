import type { BonesActor } from '../../../land/actors/BonesActor.ts';
import { EBuffExeType, EFightAttrType, EPlayerType, ERoundAtkType, ERoundObjType, NBoneFrameName } from '../../../land/actors/EntityConst.ts';
import { startTick, stopTick } from '../../../../engine/ticker.ts';
import { g } from '../../../../core/g.ts';
import { lightning } from '../field/SkillPreloads.ts';
import { changeAnger } from './aftermath.ts';
import { hearSkill, landRest } from './blows.ts';
import { startBuff } from './buffPlays.ts';
import { playEffect } from './effects.ts';
import type { FrameAttkInfo } from './frames.ts';

/** Far above the window. */
const outOfSight = -10_000;
const hitPoints = 100;
/** The numbers over heads are painted when they are first shown. */
const everyDigit = 1_234_567_890;
/** The browser compiles what it has run a few times. */
const rounds = 5;
const { attack, defend } = EPlayerType;
/** A blow that costs a single hit point. */
const blow = { id: 0, changes: [{ key: EFightAttrType.hp, val: -1 }] };
const frame: FrameAttkInfo = {
  atkObjType: ERoundObjType.hero, atkId: 0, playerType: attack, enemyType: defend, atkType: ERoundAtkType.none, skillId: 1,
  frameInfo: { count: 1, type: 0, param: 0 }, own: [], enemies: [blow], friends: [],
};

/**
 * The browser is slow at whatever a battle does for the first time: the first blow, buff and effect made the longest frames of all.
 * So a stand-in, whom nobody sees, suffers them while the fighters run in.
 */
export class Rehearsal {
  private standIn?: BonesActor;
  /** One a frame. */
  private acts: ((actor: BonesActor) => void)[] = [];

  /** He borrows the body of a fighter. */
  begin(fighter: BonesActor | undefined): void {
    const look = fighter?.getFightAttri('skinId') || g.GlobalCtrl.getHeroSkinId(fighter?.getFightAttri('baseId') ?? 0);
    const files = fighter && g.GlobalCtrl.getSkinModelRes(look);
    if (!files) return;
    const actor = g.EntityMgr.createActor(files);
    actor.createTopView();
    actor.updateFightAttri('maxHp', hitPoints);
    actor.updateFightAttri('curHp', hitPoints);
    actor.updateFightAttri('anger', everyDigit);
    actor.y = outOfSight;
    this.standIn = g.EntityMgr.stage.fightUi!.m_heroCon.addChild(actor);
    const buffs = findBuffs();
    this.acts = Array.from({ length: rounds }, (_, i) => [
      strike, endSkill, (one: BonesActor) => beginBuff(one, buffs[i] ?? buffs[0]), raiseAnger,
    ]).flat();
    this.acts.push(
      paintRounds,
      ...lightning.effects.map(id => (one: BonesActor) => playLightning(one, id)),
      ...buffs.slice(rounds).map(id => (one: BonesActor) => beginBuff(one, id)),
    );
    // Seen through, they are built like the others.
    const { m_skillShadowBg, m_allFloat } = g.EntityMgr.stage.fightUi!;
    m_skillShadowBg.visible = true;
    m_skillShadowBg.alpha = m_allFloat.alpha = 0;
    startTick(this.next, this);
  }

  private next() {
    const act = this.acts.shift();
    if (!act) return this.end();
    const { RoundFightAiMgr } = g;
    Object.assign(RoundFightAiMgr, { frame, enemies: [{ ...blow, group: defend, actor: this.standIn }] });
    act(this.standIn!);
    Object.assign(RoundFightAiMgr, { frame: undefined, enemies: [] });
  }

  /** At the latest when the battle begins: its playback serves both. */
  end(): void {
    stopTick(this.next, this);
    if (!this.standIn) return;
    const ui = g.EntityMgr.stage.fightUi!;
    ui.m_skillShadowBg.visible = false;
    ui.hideTotal();
    ui.m_allFloat.alpha = 1;
    this.standIn.destroy();
    this.standIn.removeFromParent();
    this.standIn = undefined;
  }
}

const strike = () => hearSkill(g.RoundFightAiMgr, NBoneFrameName.atkHurt, 1);

function endSkill(actor: BonesActor) {
  landRest(g.RoundFightAiMgr);
  actor.startHpMoving();
}

/** The buffs of the battle, one for each icon. */
function findBuffs(): number[] {
  const byIcon = new Map<number, number>();
  for (const { buff_action_list } of g.EntityMgr.roundListVoArr) for (const { buff_play_list } of buff_action_list) {
    for (const { action_type, buff_id } of buff_play_list) {
      const row = action_type === EBuffExeType.add ? g.FightCtrl.getCurlModel().getBuffData(buff_id) : undefined;
      if (row?.icon && !byIcon.has(row.show_type)) byIcon.set(row.show_type, buff_id);
    }
  }
  return [...byIcon.values()];
}

function beginBuff(actor: BonesActor, id: number | undefined) {
  if (!id) return;
  startBuff(actor, g.FightCtrl.getBuffActType(id), {
    onlyId: 0, tagId: 0, tagType: defend, tagBuffId: id, tagExeType: EBuffExeType.add, atkId: 0, atkType: attack, tagAttrGroup: [],
  }, new Set());
}

const paintRounds = () => g.EntityMgr.stage.fightUi!.m_roundText.prepare(`${everyDigit}`);

/** If an animal brings it along. */
function playLightning(actor: BonesActor, effect: number) {
  if (g.GlobalCtrl.isAniExist(g.FightCtrl.getEffectData(effect)?.ani_id ?? 0)) playEffect(effect, actor);
}

const raiseAnger = (actor: BonesActor) => changeAnger(actor, 1);
