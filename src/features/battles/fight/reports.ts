/** Operations of the battle controller: reports are taken in and played, now or once more. */
import { EPlayerType, type PlayerType } from '../../land/actors/EntityConst.ts';
import { whenThere } from '../../../core/doors.ts';
import { ask, g, tell } from '../../../core/g.ts';
import { ERoundFightType } from '../../../core/lists/FightConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { FightHeroListVo } from '../../../net/schema/battles/fight.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { numberPlays } from './report/numbering.ts';

type Report = Answer<14002>;

/** Kinds of battles that players may have settled without watching: whether they want that, and who goes on from there. */
const settledBy: Record<number, { isSkipped: () => unknown; showResult: (isWon: boolean) => unknown } | undefined> = {
  [ERoundFightType.arena]: {
    isSkipped: () => !!ask('ArenaCtrl', 'skipArenaFight'), showResult: isWon => tell('ArenaCtrl', 'showSkippedFight', isWon),
  },
};

/** A battle has been fought. While another one is on it is lost: the zone never sends one then. */
export function recvFightFrame(report: Report): void {
  const fights = g.FightCtrl;
  if (isBattleOn()) return;
  numberPlays(report.round_list);
  if (report.record_type && fights.isShownInChat) report.type = ERoundFightType.share;
  fights.isShownInChat = false;
  if (fights.m_isShowEndless) {
    if (!goOnWithTrial(report)) return fights.chain?.goOn();
    fights.m_roundFightData = report;
    return;
  }
  // Who asks for a record wants to watch it.
  const settled = report.record_type ? undefined : settledBy[report.type];
  const isSettled = !!settled?.isSkipped();
  if (!fights.executeShowRoundFight(report, isSettled)) fights.chain?.goOn();
  else if (isSettled) settled!.showResult(fights.getIsFightSuccess());
}

/** Plays a report, unless it is settled already; one without sides is refused. */
export function executeShowRoundFight(report: Report, isSettled = false): boolean {
  if (!isSettled && !report.role_list.length) return false;
  Object.assign(g.FightCtrl, { m_roundFightData: report, m_fightType: report.type });
  if (isSettled) return true;
  g.FightCtrl.isBattleComing = true;
  whenThere('RoundFightNode', () => {
    g.FightCtrl.isBattleComing = false;
    // Play may have ended while the battle's show was on its way.
    if (g.FightCtrl.m_roundFightData === report && !g.EntityMgr.getIsFighting()) show(report);
  }, () => {
    g.FightCtrl.isBattleComing = false;
    g.ViewMgr.showTips('资源加载失败，请稍后再试');
    g.FightCtrl.resetFightType();
    g.FightCtrl.chain?.stop();
  });
  g.FightCtrl.preloadResult(report.result === 1);
  return true;
}

function show(report: Report) {
  g.EntityMgr.startRoundFight(report.scene_id, g.FightCtrl.getFightSceneEftDataGroup(report.scene_id));
  letSidesAppear(report);
  g.EntityMgr.enterRoundFight(report.round_list, report.max_round, true);
  g.EntityMgr.updatePassBtn(report.type, report.record_type);
  showItsPlace(report.type);
}

/** The player is taken to where the battle shows: the trial has a screen of its own, the campaign's is there already. */
function showItsPlace(type: number) {
  if (type === ERoundFightType.endlessTrial) {
    g.ETCtrl.opETFightUi();
    g.FightCtrl.m_isShowEndless = true;
  } else if (type === ERoundFightType.hangup) {
    g.EntityMgr.prepareHangupFight();
  } else {
    g.MainCtrl.selectMainFunc(funcGroup.fight);
    if (type === ERoundFightType.dzrVd) tell('DzrCtrl', 'opFRUi');
  }
}

/** The next battle of the endless trial: the heroes stay, the enemies walk in. */
function goOnWithTrial(report: Report): boolean {
  if (!report.role_list.length) return false;
  g.EntityMgr.clearLeftHero();
  letSidesAppear(report);
  g.EntityMgr.enterRemainEndlessRoundFight(report.round_list, report.max_round);
  g.FightCtrl.m_fightType = report.type;
  return true;
}

function letSidesAppear({ role_list }: Report) {
  role_list.forEach((side, index) => g.EntityMgr.fightPlayerAppear(side, index === 0));
}

/** Plays the last battle once more, as a record. */
export function replayCurRoundFight(): void {
  const report = g.FightCtrl.m_roundFightData;
  if (!report) return;
  for (const name of [ViewConst.fightSuccessUi, ViewConst.fightFailUi, ViewConst.anSucUi, ViewConst.anFailUi]) g.ViewMgr.closeView(name);
  report.record_type = 1;
  g.FightCtrl.executeShowRoundFight(report);
}

// ---- the last battle

export const getIsFightSuccess = (): boolean => g.FightCtrl.m_roundFightData?.result === 1;
export const getIsRecord = (): boolean => (g.FightCtrl.m_roundFightData?.record_type ?? 0) > 0;

/** A hero as he entered the battle. */
export function getFightActorData(group: PlayerType, heroId: number): FightHeroListVo | null {
  const side = g.FightCtrl.m_roundFightData?.role_list.find(one => one.group === group);
  return side?.hero_list.find(hero => hero.id === heroId) ?? null;
}

// ---- the kind of battle under way

export const getFightType = (): number => g.FightCtrl.m_fightType;
export const isJudgeFightType = (type: number): boolean => type === g.FightCtrl.m_fightType;
export const isArenaFight = (): boolean => isJudgeFightType(ERoundFightType.arena);
export const isMazeFight = (): boolean => isJudgeFightType(ERoundFightType.maze);

/** The endless trial has more battles to show. */
export function isStillEndlessFight(): boolean {
  return isJudgeFightType(ERoundFightType.endlessTrial) && g.ETCtrl.isStageEmpty() === false;
}

export function resetFightType(): void {
  g.FightCtrl.m_fightType = ERoundFightType.none;
}

// ---- what players may do

/** From this level on they may skip their battles; so may who has ever paid. */
const skipLevel = 20;

/** Whether the battle under way may be skipped; says so if it may not. */
export function getIsJump(): boolean {
  const role = g.RoleCtrl.getRoleInfo();
  const isFree = g.GameConfig.wxAudit || getIsRecord() || isJudgeFightType(ERoundFightType.challenge);
  if (isFree || (role && (role.lev >= skipLevel || Number(role.money) > 0))) return true;
  g.ViewMgr.showTips('达到20级或者首充后才能跳过哦');
  return false;
}

/** A battle plays, or is about to. */
export const isBattleOn = (): boolean => g.FightCtrl.isBattleComing || g.EntityMgr.getIsFighting();
/** The same, or the next one of several follows in a moment: whatever would lie over them waits. */
export const isShowOn = (): boolean => isBattleOn() || !!g.FightCtrl.chain;

/** What is said to who wants to fight (0), or to watch a record (1), while something else is on. */
const busyTexts = ['当前有一场战斗正在进行中', '战斗中无法查看录像'];
const matchingTexts = ['当前正在天道大比匹配中', '天道大比匹配中无法查看录像'];

/** Whether a battle or a record may begin now; says so if it may not. */
export function gCanFight(kind = 0): boolean {
  const texts = isBattleOn() ? busyTexts : tell('KfLolCtrl', 'isDanMatching') ? matchingTexts : null;
  if (texts) g.GlobalCtrl.showErrorMsg(texts[kind] ?? '');
  return !texts;
}

export const isAttacker = (group: number): boolean => group === EPlayerType.attack;
