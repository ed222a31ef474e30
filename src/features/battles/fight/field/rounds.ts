/** Operations of the entity manager: a battle is entered, played frame by frame, and left. */
import { EPlayerType, ERoundObjType, type PlayerType } from '../../../land/actors/EntityConst.ts';
import { removeTweens, tween } from '../../../../engine/tween.ts';
import { g, tell } from '../../../../core/g.ts';
import { ERoundFightType } from '../../../../core/lists/FightConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { FightRoundListVo } from '../../../../net/schema/battles/fight.ts';
import type { BattleEffectRow } from '../FightModel.ts';
import { assembleFrame, type SkillShow } from '../report/assembly.ts';
import type { SkillPlay } from '../report/numbering.ts';

/** From this round on any battle but those of the campaign can be skipped. */
const skipRound = 3;
/** Replays of these kinds go on with the next one: they are skipped, not left. */
const chained: readonly number[] = [ERoundFightType.endlessTrial, ERoundFightType.kflol, ERoundFightType.dzrVd];
/** In ms. */
const longestEnd = 200;
const sides = () => Object.values(g.EntityMgr.sides);

// ---- entering

export function startRoundFight(sceneId: number, effects: readonly BattleEffectRow[] | null): void {
  const { stage } = g.EntityMgr;
  stage.showFightScene();
  stage.changeSceneId(sceneId, effects);
  stage.fightUi!.setPlayScale(g.GlobalCtrl.curSpeedIndex, g.GlobalCtrl.maxSpeedIndex);
  const idle = g.ViewMgr.getViewByName(ViewConst.hangupUi);
  if (!idle?.visible) return;
  idle.visible = false;
  g.MainCtrl.setMainUpVisible(false);
}

export function enterRoundFight(rounds: readonly FightRoundListVo[], maxRound: number, canSkip: boolean): void {
  g.EntityMgr.stage.fightUi!.passBtn.visible = canSkip;
  g.EntityMgr.enterRemainEndlessRoundFight(rounds, maxRound);
}

/** The next battle of the endless trial leaves the buttons as they are. */
export function enterRemainEndlessRoundFight(rounds: readonly FightRoundListVo[], maxRound: number): void {
  const { EntityMgr } = g;
  Object.assign(EntityMgr, { m_isFighting: true, roundListVoArr: rounds, crt_round_index: 0, m_maxRoundCount: maxRound });
  EntityMgr.stage.fightUi!.setPlayer(EntityMgr.sides[EPlayerType.attack].info, EntityMgr.sides[EPlayerType.defend].info);
  showRound(1);
  EntityMgr.preloads.begin(rounds);
  // It ends with the battle: whoever leaves now doesn't begin it unseen.
  tween(EntityMgr).wait(100).call(() => EntityMgr.stage.playStartShow(() => {
    g.RoundFightAiMgr.startAi();
    EntityMgr.executeRemainRounds();
  }));
}

/** All stand on the field, and their files are there, or have kept the player waiting for too long. */
export function isReadyToFight(isLate: boolean): boolean {
  const { isAllPlayerCreated } = g.EntityMgr;
  return isAllPlayerCreated && (isLate || sides().every(side => [...side.heroes.values()].every(actor => actor.getBodyIsLoaded())));
}

export function updatePassBtn(type: number, recordType: number): void {
  const isLeft = type === ERoundFightType.challenge || (recordType > 0 && !chained.includes(type));
  g.EntityMgr.stage.fightUi!.passBtn.label = isLeft ? '退出' : '跳过';
}

function showRound(round: number) {
  g.EntityMgr.stage.fightUi!.m_roundText.text = `第 ${round}/${g.EntityMgr.m_maxRoundCount} 回合`;
}

// ---- playing

/** Begins with the next round; after the last one the battle is over, as soon as the last to die has fallen. */
export function executeRemainRounds(): void {
  const { EntityMgr } = g;
  const round = EntityMgr.roundListVoArr[EntityMgr.crt_round_index];
  if (!round && g.RoundFightAiMgr.dying.size) return void tween(EntityMgr).wait(100).call(() => EntityMgr.executeRemainRounds());
  if (!round) return EntityMgr.finishRoundFight();
  EntityMgr.crt_order = EntityMgr.crt_sub_order = 1;
  showRound(round.round);
  if (round.round >= skipRound && !g.FightCtrl.isJudgeFightType(ERoundFightType.hangup)) EntityMgr.stage.fightUi!.passBtn.visible = true;
  if (g.FightCtrl.isJudgeFightType(ERoundFightType.hyBs)) watchBoss();
  EntityMgr.executeRemainFrames();
}

/** The event that he belongs to shows how much he has lost. */
function watchBoss() {
  const { heroes } = g.EntityMgr.sides[EPlayerType.defend];
  const boss = heroes.get(Math.max(...heroes.keys()));
  if (boss) boss.hpCutCb = lost => tell('SwingGiftCtrl', 'uptBossJd', lost);
}

/** Hands the next frame over: the next number of the order, else the next order, else the next round. */
export function executeRemainFrames(): void {
  const { EntityMgr } = g;
  const round = EntityMgr.roundListVoArr[EntityMgr.crt_round_index];
  if (!EntityMgr.m_isFighting || !round) return;
  for (;;) {
    const { isOrderFound, attack, buffs } = assembleFrame(round, EntityMgr.crt_order, EntityMgr.crt_sub_order, showOf);
    if (attack || buffs) {
      EntityMgr.crt_sub_order++;
      EntityMgr.preloads.loadNext();
      return g.RoundFightAiMgr.executeOneFrame(attack, buffs);
    }
    if (!isOrderFound) break;
    EntityMgr.crt_order++;
    EntityMgr.crt_sub_order = 1;
  }
  EntityMgr.crt_round_index++;
  EntityMgr.executeRemainRounds();
}

function showOf({ skill_id, self_id, self_type, self_group }: SkillPlay): SkillShow {
  const { FightCtrl } = g;
  const actor = self_type === ERoundObjType.hero ? g.EntityMgr.getHeroById(self_id, self_group as PlayerType) : undefined;
  return {
    atkActInfo: FightCtrl.getSkillActInfo(skill_id) ?? undefined,
    atkAct: FightCtrl.getSkillAction(skill_id) ?? undefined,
    frameInfo: FightCtrl.getSkillFrameInfo(skill_id) ?? undefined,
    effectInfo: FightCtrl.getRdSkiEftInfo(skill_id, actor?.getFightAttri('skinId') ?? 0) ?? undefined,
  };
}

/** The act under way, by which its damage is summed. */
export function getOrderKey(): string {
  const { crt_round_index, crt_order, crt_sub_order } = g.EntityMgr;
  return `${crt_round_index}_${crt_order}_${crt_sub_order}`;
}

// ---- leaving

/** The battle is over; in the endless trial the heroes wait for the next one. */
export function finishRoundFight(): void {
  leave(g.FightCtrl.isStillEndlessFight());
  tellEnd();
}

/** The player skips it, if he may; by force he also leaves the endless trial while his heroes wait for its next battle. */
export function fightPass(isForced = false): void {
  const { EntityMgr, FightCtrl } = g;
  if (isForced && !EntityMgr.m_isFighting && FightCtrl.m_isShowEndless) {
    Object.assign(FightCtrl, { m_isShowEndless: false, m_fightType: ERoundFightType.endlessTrial });
  } else if (!EntityMgr.m_isFighting || (!isForced && !FightCtrl.getIsJump())) {
    return;
  }
  leave(false);
  tellEnd(true);
}

/** The land wakes with the next frame, and the one after it leads on: all at once would take too long. What shows now stays until then. */
function tellEnd(isSkipped?: boolean) {
  let hasCome = false;
  g.GameWorld.worldStage?.keepPicture(longestEnd, 0, () => hasCome);
  tween(g.EntityMgr).wait(1).call(wakeLand).wait(1).call(() => {
    hasCome = true;
    g.FightCtrl.executeFinishFight(isSkipped);
  });
}

/** The idle campaign goes on, and the speed that was chosen is kept, unless the next battle of a trial follows. */
function wakeLand() {
  if (g.GameWorld.isFighting) return;
  g.HangupCtrl.pauseHangUp = false;
  g.GlobalCtrl.saveCurSpeedIndex();
}

/** Play has ended: nobody wants to see a result. */
export function dropRoundFight(): void {
  removeTweens(g.EntityMgr);
  if (g.GameWorld.isFighting) leave(false);
  if (g.HangupCtrl.pauseHangUp) wakeLand();
}

function leave(isGoingOn: boolean) {
  const { EntityMgr } = g;
  const { stage } = EntityMgr;
  g.RoundFightAiMgr.stopAi();
  removeTweens(EntityMgr);
  g.SoundMgr.removeAllSkillSound();
  stage.finishSkillShow();
  stage.resetHaloIcon();
  EntityMgr.sides[EPlayerType.defend].clearHeroes();
  for (const side of sides()) side.parkAnimals();
  if (!isGoingOn) {
    EntityMgr.sides[EPlayerType.attack].clearHeroes();
    g.GlobalCtrl.curSpeedIndex = stage.fightUi!.curPlayScale;
    stage.hideFightScene();
  }
  EntityMgr.m_isFighting = false;
  EntityMgr.crt_round_index = 0;
  EntityMgr.preloads.clear();
}

/** Whether a battle is on; says so, if wanted. */
export function getIsFighting(isTold = false): boolean {
  const { m_isFighting } = g.EntityMgr;
  if (m_isFighting && isTold) g.GlobalCtrl.showErrorMsg('当前有一场战斗正在进行中');
  return m_isFighting;
}

export function showFightMatrixView(isAttacker: boolean): void {
  const { info } = g.EntityMgr.sides[isAttacker ? EPlayerType.attack : EPlayerType.defend];
  g.EmbattleCtrl.showMatrixUi(info?.matrixType);
}
