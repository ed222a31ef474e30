/** Operations of the battle controller: the result screens close, and lead on. */
import { g, tell } from '../../../../core/g.ts';
import { ERoundFightType as kinds } from '../../../../core/lists/FightConst.ts';
import { funcGroup } from '../../../../core/lists/MainConst.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import { turn } from '../../../../core/view/Turns.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { showGuildMap } from './results.ts';

/** What the result of a mode's battle closes with; all others return to the campaign. */
const closings: Readonly<Record<number, ((isWon: boolean) => unknown) | undefined>> = {
  ...Object.fromEntries([kinds.expedition, kinds.runningMan, kinds.dungeon, kinds.spiritAnimal_home_fight].map(kind => [kind, closeEither])),
  [kinds.maze]: isWon => isWon && closeThen(() => g.MzCtrl.opRmSel()),
  [kinds.gldWr]: () => closeThen(showGuildMap),
  [kinds.hyBs]: () => closeThen(() => tell('SwingGiftCtrl', 'clearJdDat')),
  [kinds.endlessTrial]: () => {
    g.ETCtrl.sd11030();
    closeFightSuccessUi();
  },
};

function closeEither(isWon: boolean) {
  if (isWon) closeFightSuccessUi();
  else closeFightFailui();
}

function closeThen(next: () => unknown) {
  closeFightSuccessUi();
  next();
}

/** Closes the result of a battle; its kind is told by those screens whose modes go on in their own way. */
export function closeFightResultView(kind: number = kinds.test): void {
  const isWon = g.FightCtrl.getIsFightSuccess();
  const close = closings[kind];
  if (close) close(isWon);
  else returnToCampaign(isWon, kind === kinds.test);
  endResult();
}

function endResult() {
  g.MainCtrl.setMainUpVisible(true);
  g.FightCtrl.m_roundFightData = undefined;
  // Until now a battle that is watched again comes back to them.
  g.GldBsCtrl.clear31204Data();
  g.GldBsCtrl.clear31206Data();
}

function returnToCampaign(isWon: boolean, isGoingOn: boolean) {
  // Its party only walks where the player can see it.
  if (isGoingOn && g.MainCtrl.isCurFunc(funcGroup.fight)) g.HangupCtrl.executeFinishFight();
  closeFightSuccessUi();
  if (!isWon) closeFightFailui();
  showCampaign();
}

/** For who is on its tab. */
export function showCampaign(): void {
  if (!g.MainCtrl.isCurFunc(funcGroup.fight)) return;
  const screen = g.ViewMgr.getViewByName(ViewConst.hangupUi);
  if (screen) screen.visible = true;
  else g.HangupCtrl.openHangupUi();
}

/** The result of a battle in a guild's dungeon. */
export function closeGuildDungeonFightResultView(): void {
  if (g.GuildCtrl.isChallengeSuccess) {
    closeFightSuccessUi();
    if (g.MainCtrl.isCurFunc(funcGroup.fight)) g.GuildCtrl.openGuildDungeonUiWithOut();
  } else {
    closeFightFailui();
  }
  endResult();
}

/** What has waited for the end of the battle opens now: a new level, or the guide goes on; then offers. */
export function closeFightSuccessUi(): void {
  g.ViewMgr.closeView(ViewConst.fightSuccessUi);
  g.GuideCtrl.finishOpenRoleLevUi(true);
  g.ViewMgr.turns.next(turn.offer);
}

export function closeFightFailui(): void {
  g.ViewMgr.closeView(ViewConst.fightFailUi);
  g.ViewMgr.turns.next();
}

// ---- ways to grow stronger, from the defeat screen

export function showRecruitView(): void {
  closeFightResultView();
  g.MainCtrl.selectMainFunc(funcGroup.city);
  openFeature('RecruitCtrl', 'showRecruitView');
}

export function showHeroView(): void {
  closeFightResultView();
  g.MainCtrl.selectMainFunc(funcGroup.hero);
}

export function showQuickView(): void {
  closeFightResultView();
  openFeature('HangupCtrl', 'openQuickView');
}

export function showCombView(): void {
  closeFightResultView();
  openFeature('CombCtrl', 'openCombUi');
}
