/** The side of the festivals' benchmark that runs in the page, beside the game. */
import { g } from '../../src/core/g.ts';
import type { TabViewBase } from '../../src/core/view/TabViewBase.ts';
import { festivalPages } from '../../src/features/events/festival/pages.ts';
import { showInPage } from '../../test/inPage.ts';
import { dateOf, dayOf, weekdayOfDay, weekOf } from '../../zone/rules/calendar.ts';
import { type Opening, timeOpenings } from './inLineUp.ts';
import { frames } from './used.ts';

const view = 'midAutumnActivityUi';
const day = 24 * 3600;
const tuesday = 2;

/** A player of the highest level, in a week in which there is a festival for him. */
export async function open(): Promise<Opening[]> {
  await showInPage(view, false);
  let time = g.NetMgr.getTime() + 14 * day;
  while (weekOf(time * 1000) % 2 || weekdayOfDay(dayOf(time * 1000)) !== tuesday) time += day;
  const date = dateOf(time);
  for (const cmd of ['设等级 130', `设服务器时间 ${date.year} ${date.month} ${date.day} 10`]) g.NetMgr.sendMsg(10110, { cmd });
  await frames(300);
  const open = festivalPages.filter(({ checkOpenFun }) => checkOpenFun!());
  if (open.length < 10) throw new Error(`The festival has only ${open.length} tabs`);
  const enter = () => g.MidAutumnActivityCtrl.openMidAutumnActivityUi();
  // Its files have to come only once.
  g.ViewMgr.closeView(view);
  enter();
  while (!g.ViewMgr.getViewByName(view)) await frames(1);
  return timeOpenings(view, enter, ...open.map(({ idx }) => () => (g.ViewMgr.getViewByName(view) as TabViewBase).setSelectIdx(idx)));
}
