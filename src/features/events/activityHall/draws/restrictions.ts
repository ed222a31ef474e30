/** Operations of the hall's controller: the draw of restrictions. */
import { EffID } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { EShowType } from '../../../../core/lists/RecruitConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer, Ask } from '../../../../net/schema/index.ts';
import { BASE_ID_JADE_ID } from '../../../../ui/item/PropsConst.ts';
import type { EventDraw } from '../../halls/draws/EventDraw.ts';
import {
  RESTRICTION_DRAW_CHANGED_EVT, RESTRICTION_DRAW_EVT, RESTRICTION_WISHES_EVT, RESTRICTIONS_DRAWN_EVT,
} from '../../recruitEvents/SwingGiftConst.ts';
import { goalStatus } from '../goals.ts';

const getModel = () => g.DesenoActivityCtrl.getCurlModel();

export const jadeDraw: EventDraw = {
  name: '禁制招募', token: BASE_ID_JADE_ID, tokenIcon: 'tubiao_1000380', way: EShowType.jadeDraw, show: { effect: EffID.EFF_1000065, scale: 3 },
  record: () => getModel().scmd19305Data,
  row: () => getModel().restrictions.run(getModel().scmd19305Data?.unique_id),
  send: times => g.DesenoActivityCtrl.send19308(times),
  claim: stage => g.DesenoActivityCtrl.send19309(stage),
};

/** More is known of the draw; nothing while it isn't known itself. */
function learn(news: Partial<Answer<19305>>, tell: () => void) {
  const model = getModel();
  if (!model.scmd19305Data) return;
  const record = Object.assign(model.scmd19305Data, news);
  model.tgysRed = record.left_free_times > 0 || !record.first_red_status || record.stage_list.some(({ status }) => status === goalStatus.due);
  tell();
  model.setRed();
}

export function hearRestrictions(): void {
  const { DesenoActivityCtrl: ctrl } = g;
  ctrl.aNetLit(19305, record => {
    getModel().scmd19305Data = record;
    learn({}, () => ctrl.sendEvent(RESTRICTION_DRAW_EVT));
    getModel().checkXianShiActOpen();
    g.SwingGiftCtrl.sdTgysCjEvt();
  });
  ctrl.aNetLit(19306, ({ wish_show_list }) => ctrl.sendEvent(RESTRICTION_WISHES_EVT, wish_show_list));
  ctrl.aNetLit(19307, ({ msg }) => g.GlobalCtrl.showErrorMsg(msg));
  ctrl.aNetLit(19308, drawn => {
    const { left_free_times, next_free_time, remain_draw_num, cur_stage, stage_list } = drawn;
    if (!ctrl.isGranted(drawn)) return ctrl.drawing.end();
    learn({ left_free_times, next_free_time, remain_draw_num, cur_stage, stage_list }, () => ctrl.sendEvent(RESTRICTIONS_DRAWN_EVT));
    ctrl.drawing.show();
  });
  ctrl.aNetLit(19309, taken => {
    if (ctrl.isGranted(taken)) learn({ cur_stage: taken.cur_stage, stage_list: taken.stage_list }, () => ctrl.sendEvent(RESTRICTION_DRAW_CHANGED_EVT));
  });
  ctrl.aNetLit(19310, ({ first_red_status }) => learn({ first_red_status }, () => ctrl.sendEvent(RESTRICTION_DRAW_CHANGED_EVT)));
}

export function send19305(): void {
  g.DesenoActivityCtrl.snMsg(19305);
}
export function send19306(): void {
  g.DesenoActivityCtrl.snMsg(19306);
}
export function send19307(wish_show_list: Ask<19307>['wish_show_list']): void {
  g.DesenoActivityCtrl.snMsg(19307, { wish_show_list });
}
export function send19308(times: number): void {
  g.DesenoActivityCtrl.drawing.begin(() => g.DesenoActivityCtrl.snMsg(19308, { times }));
}
export function send19309(stage: number): void {
  g.DesenoActivityCtrl.snMsg(19309, { stage });
}
export function send19310(): void {
  g.DesenoActivityCtrl.snMsg(19310);
}

export function showJadeWishUi(): void {
  g.DesenoActivityCtrl.showView(ViewConst.tgysActWishUi);
}
