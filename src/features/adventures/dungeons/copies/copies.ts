/** Operations of the dungeons' controller: the screen of the daily copies. */
import { g } from '../../../../core/g.ts';
import { funcGroup } from '../../../../core/lists/MainConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { DAILY_DUNGEON_PAGE_EVT } from '../DailyDungeonConst.ts';

/** Opens the daily copies on a page, or on the last one; while one is being fought, that shows. */
export function openDDgn(page = g.DailyDungeonCtrl.dailyDungeonPage): void {
  if (g.DailyDungeonCtrl.dunFightSta) return g.MainCtrl.selectMainFunc(funcGroup.fight);
  g.DailyDungeonCtrl.dailyDungeonPage = page;
  g.DailyDungeonCtrl.showView(ViewConst.dailyDungeonSysUi, ['dailydungeon.json'], page);
}

/** Has the screen turn to its page. */
export function exeAfterDailyDungeon(): void {
  g.DailyDungeonCtrl.sendEvent(DAILY_DUNGEON_PAGE_EVT, g.DailyDungeonCtrl.dailyDungeonPage);
}

/** Asks whether an attempt is to be bought for a sweep. */
export function opendailyCopySDTips(kind: number): void {
  g.DailyDungeonCtrl.showView(ViewConst.dailyCopySDTips, [], kind);
}

export function setSaoDanCopyId(dungeon: number): void {
  g.DailyDungeonCtrl.sweepId = dungeon;
}
export const getSaoDanCopyId = (): number => g.DailyDungeonCtrl.sweepId;
