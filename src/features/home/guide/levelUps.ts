/** Operations of the guide: a new level is celebrated, as soon as nothing else is. */
import { g } from '../../../core/g.ts';
import { NEW_LEVEL_EVT } from '../../../core/lists/MainConst.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { hasCome } from '../../../core/view/openFeature.ts';
import { turn } from '../../../core/view/Turns.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { BASE_ID_GOLD } from '../../../ui/item/PropsConst.ts';
import { functionWays } from './functionWays.ts';
import { GUIDE_LEVEL_UP_EVT, guidePictures } from './GuideConst.ts';

/** A victory, or what idling has gained, is to be seen before a new level. */
export function isSuccessToSee(): boolean {
  const isVictoryWaiting = !!g.FightCtrl.waitingResult && g.FightCtrl.getIsFightSuccess();
  return isVictoryWaiting || [ViewConst.fightSuccessUi, ViewConst.hgGainUi].some(name => g.ViewMgr.viewIsVisible(name));
}

export function recvLevel({ old_lev, new_lev }: Answer<12075>): void {
  g.MainCtrl.sendEvent(NEW_LEVEL_EVT);
  openGuideRoleLevUi(old_lev, new_lev);
}

export function openGuideRoleLevUi(last_lev: number, cur_lev: number): void {
  if (!g.FunOpenCtrl.check(FunOpenType.ROLELEVEN, false)) return;
  g.ViewMgr.turns.add(ViewConst.guideRoleLevUi, { rank: turn.level, open: () => celebrate(last_lev, cur_lev) });
}

function celebrate(last_lev: number, cur_lev: number) {
  const guide = g.GuideCtrl;
  if (guide.isGuideIng && !guide.paused) guide.skipGuide(guide.curGuideId);
  const model = guide.getCurlModel();
  const isReached = (level: number) => level > last_lev && level <= cur_lev;
  const levels = Object.entries(model.getLevRewardConfig() ?? {}).filter(([level]) => isReached(Number(level)));
  const count = levels.reduce((sum, [, { gold }]) => sum + (gold || 0), 0);
  const functions = model.getExpConfig().filter(row => row.lv_min <= cur_lev && cur_lev <= row.lv_max && hasCome(functionWays[row.id]));
  const reward = { itemId: BASE_ID_GOLD, count };
  guide.showViewThen(ViewConst.guideRoleLevUi, () => {
    // Had it been given up on its way, it would come with the next occasion.
    g.ViewMgr.turns.drop(ViewConst.guideRoleLevUi);
    guide.sendEvent(GUIDE_LEVEL_UP_EVT, [reward], functions, last_lev, cur_lev);
  }, guidePictures);
}

/** A screen has closed that a new level had to wait for; after a battle the guide may go on. */
export function finishOpenRoleLevUi(isAfterBattle = false): void {
  const guide = g.GuideCtrl;
  guide.isFight_boo = isAfterBattle;
  if (g.ViewMgr.turns.isWaiting(ViewConst.guideRoleLevUi)) g.ViewMgr.turns.next(turn.level);
  else if (!g.ViewMgr.viewIsVisible(ViewConst.hgQuickUi)) guide.fightEndHandler(isAfterBattle);
}

export function closeGuideRoleLevUi(): void {
  const guide = g.GuideCtrl;
  guide.closeView(ViewConst.guideRoleLevUi);
  if (guide.isResumeWanted) guide.resume();
  else guide.fightEndHandler(guide.isFight_boo);
  g.ViewMgr.turns.next(turn.offer);
}
