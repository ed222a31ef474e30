/** Operations of the hall's controller: gifts of the weekend. */
import { g } from '../../../../core/g.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { weekendStatus } from '../goals.ts';
import { HALL_WEEKEND_GIFTS_EVT } from '../DesenoActivityConst.ts';

const model = () => g.DesenoActivityCtrl.getCurlModel();

export function hearWeekend(): void {
  const { DesenoActivityCtrl: ctrl } = g;
  ctrl.aNetLit(31501, showGifts);
  ctrl.aNetLit(31502, ({ id, ...taken }) => {
    const { scmd31501Data: record } = model();
    if (!ctrl.isGranted(taken) || !record) return;
    for (const gift of record.gift_list) if (gift.id === id) gift.status = weekendStatus.taken;
    showGifts(record);
  });
}

function showGifts(record: Answer<31501>) {
  model().scmd31501Data = record;
  model().weekendGiftRed = record.status > 0 && record.gift_list.some(({ status }) => status === weekendStatus.due);
  if (record.status) g.DesenoActivityCtrl.sendEvent(HALL_WEEKEND_GIFTS_EVT);
  model().checkXianShiActOpen();
  model().setRed();
}

export function send31501(): void {
  g.DesenoActivityCtrl.snMsg(31501);
}
export function send31502(id: number): void {
  g.DesenoActivityCtrl.snMsg(31502, { id });
}
