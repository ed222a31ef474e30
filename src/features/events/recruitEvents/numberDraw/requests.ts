/** Operations of the events' controller: tasks bring numbers, and in each period some of them win. */
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { getModel, isOpen, place } from '../standing.ts';
import { NUMBER_DRAW_EVT, numberStatus } from '../SwingGiftConst.ts';

export function hearNumberDraw(): void {
  const { SwingGiftCtrl: ctrl } = g;
  ctrl.aNetLit(19170, show);
  ctrl.aNetLit(19172, taken => void ctrl.isGranted(taken));
  ctrl.aNetLit(19173, ({ list: [news] }) => {
    const { scmd19170Data: draw } = getModel();
    if (!draw || !news) return;
    for (const period of draw.list) if (period.loop === news.loop) period.task_list = news.task_list;
    show(draw);
  });
}

export function send19170(activity_id: number): void {
  g.SwingGiftCtrl.snMsg(19170, { activity_id });
}
/** Takes all prizes. */
export function send19172(): void {
  g.SwingGiftCtrl.snMsg(19172);
}

export function showHelp(): void {
  g.TipsCtrl.showStringTips({ title: '天降鸿运', str: g.SwingGiftCtrl.gLang(7401) });
}

/** Prizes can be taken when it's over too. */
function show(draw: Answer<19170>) {
  getModel().scmd19170Data = draw;
  const isDue = draw.list.some(({ task_list }) => task_list.some(({ status }) => status === numberStatus.won));
  if (place(draw, isOpen(draw), isDue)) g.SwingGiftCtrl.sendEvent(NUMBER_DRAW_EVT, draw);
}
