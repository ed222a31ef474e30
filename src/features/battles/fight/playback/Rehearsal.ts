import type { BonesActor } from '../../../land/actors/BonesActor.ts';
import { EBuffExeType, EFightAttrType, EPlayerType, ERoundAtkType, ERoundObjType, NBoneFrameName } from '../../../land/actors/EntityConst.ts';
import { startTick, stopTick } from '../../../../engine/ticker.ts';
import { g } from '../../../../core/g.ts';
import { changeAnger } from './aftermath.ts';
import { hearSkill, landRest } from './blows.ts';
import { startBuff } from './buffPlays.ts';
import type { FrameAttkInfo } from './frames.ts';

/** Far above the window. */
const outOfSight = -10_000;
const hitPoints = 100;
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
    actor.y = outOfSight;
    this.standIn = g.EntityMgr.stage.fightUi!.m_heroCon.addChild(actor);
    const buffId = findBuff();
    const acts = [strike, endSkill, (one: BonesActor) => beginBuff(one, buffId), raiseAnger];
    this.acts = Array.from({ length: rounds }, () => acts).flat();
    startTick(this.next, this);
  }

  /** One act a frame. */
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
    this.standIn?.destroy();
    this.standIn?.removeFromParent();
    this.standIn = undefined;
  }
}

function strike() {
  hearSkill(g.RoundFightAiMgr, NBoneFrameName.atkHurt, 1);
  g.EntityMgr.stage.fightUi!.hideTotal();
}

function endSkill(actor: BonesActor) {
  landRest(g.RoundFightAiMgr);
  actor.startHpMoving();
}

/** The first buff of the battle that has an icon. */
function findBuff(): number | undefined {
  const plays = g.EntityMgr.roundListVoArr.flatMap(round => round.buff_action_list).flatMap(action => action.buff_play_list);
  return plays.find(play => play.action_type === EBuffExeType.add && g.FightCtrl.getCurlModel().getBuffData(play.buff_id)?.icon)?.buff_id;
}

function beginBuff(actor: BonesActor, id: number | undefined) {
  if (!id) return;
  startBuff(actor, g.FightCtrl.getBuffActType(id), {
    onlyId: 0, tagId: 0, tagType: defend, tagBuffId: id, tagExeType: EBuffExeType.add, atkId: 0, atkType: attack, tagAttrGroup: [],
  }, new Set());
}

const raiseAnger = (actor: BonesActor) => changeAnger(actor, 1);
