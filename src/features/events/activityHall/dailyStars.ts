/** Operations of the hall's controller: what it brings to raise stars today. */
import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { DAILY_STAR_GOALS_EVT } from './DesenoActivityConst.ts';
import { goalStatus } from './goals.ts';

export function openDailyUpStar(): void {
  g.DesenoActivityCtrl.showView(ViewConst.dailyUpStar, ['dailyUpStar.json']);
}

export function send19013(): void {
  g.DesenoActivityCtrl.snMsg(19013);
}

/** Takes the reward of a goal. */
export function send19014(id: number): void {
  g.DesenoActivityCtrl.snMsg(19014, { id });
}

export function on19013({ list }: Answer<19013>): void {
  for (const goal of list) g.DesenoActivityCtrl.getCurlModel().dailyUSGiftDic.set(goal.id, goal);
  tellGoals();
}

export function on19014({ id }: Answer<19014>): void {
  const goal = g.DesenoActivityCtrl.getCurlModel().dailyUSGiftDic.get(id);
  if (!goal) return;
  goal.status = goalStatus.taken;
  tellGoals();
}

function tellGoals() {
  const goals = [...g.DesenoActivityCtrl.getCurlModel().dailyUSGiftDic.values()];
  g.CityCtrl.setAcivityBtnRed(EActivityId.dailyUpStar, goals.some(({ status }) => status === goalStatus.due));
  g.DesenoActivityCtrl.sendEvent(DAILY_STAR_GOALS_EVT);
}
