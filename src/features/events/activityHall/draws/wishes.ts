/** Operations of the hall's controller: the draw where a hero can be wished for. */
import { g } from '../../../../core/g.ts';
import { EShowType } from '../../../../core/lists/RecruitConst.ts';
import { tabType } from '../../../../core/lists/WelfareConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { BASE_ID_PJSETS_ID } from '../../../../ui/item/PropsConst.ts';
import type { EventDraw } from '../../halls/draws/EventDraw.ts';
import { WISH_DRAW_EVT, WISH_HERO_CHOSEN_EVT, WISH_HEROES_DRAWN_EVT, WISH_HEROES_SEEN_EVT } from '../DesenoActivityConst.ts';

const getModel = () => g.DesenoActivityCtrl.getCurlModel();

export const wishDraw: EventDraw = {
  name: '点将台', token: BASE_ID_PJSETS_ID, tokenIcon: 'tubiao_1000400', way: EShowType.pjSets, show: { effect: 1000222, scale: 4, revealed: 1100 },
  record() {
    const { scmd30607Data: record } = getModel();
    return record && { ...record, remain_draw_num: record.remain_gold_draw_num };
  },
  /** There must be more free draws than are made. */
  isFree: times => (getModel().scmd30607Data?.left_free_times ?? 0) > times,
  row: () => getModel().wishes.run(getModel().scmd30607Data?.term_id),
  send: times => g.DesenoActivityCtrl.sd30609(times),
};

/** Who is too young, or whose server is, has none. */
function isForMe() {
  const { wishes } = getModel();
  const [level = Infinity, day = Infinity] = [wishes.setting('point_hero_role_lev'), wishes.setting('point_hero_server_open_day')];
  return g.RoleCtrl.getRoleLv() >= level && g.NetMgr.getTheServerDay() >= day;
}

function learn(record: Answer<30607>) {
  const model = getModel();
  if (!isForMe()) return;
  model.scmd30607Data = record;
  model.pjSetsRed = !record.first_red_status;
  model.checkXianShiActOpen();
  model.setRed();
  model.sendEvent(WISH_DRAW_EVT);
}

export function hearWishes(): void {
  const { DesenoActivityCtrl: ctrl } = g;
  ctrl.aNetLit(30607, learn);
  ctrl.aNetLit(30608, answer => {
    const { scmd30607Data: record } = getModel();
    if (!ctrl.isGranted(answer)) return;
    if (record) record.wish_item_bid = answer.base_id;
    if (record) ctrl.sendEvent(WISH_HERO_CHOSEN_EVT, answer.base_id);
    ctrl.closeView(ViewConst.pjSetsWishUi);
  });
  ctrl.aNetLit(30609, answer => {
    const { scmd30607Data: record } = getModel();
    if (!answer.res) g.RecruitCtrl.tellFailure(answer.msg);
    if (!answer.res || !record) return ctrl.drawing.end();
    const { left_free_times, next_free_time, wish_item_bid, remain_stage, remain_gold_draw_num, remain_draw_num, had_times } = answer;
    for (const one of record.wish_show_list) if (one.base_id === wish_item_bid) one.had_times = had_times;
    learn({ ...record, left_free_times, next_free_time, wish_item_bid, remain_stage, remain_gold_draw_num, remain_draw_num });
    ctrl.sendEvent(WISH_HEROES_DRAWN_EVT);
    ctrl.drawing.show();
  });
  ctrl.aNetLit(30610, () => {
    const model = getModel();
    model.pjSetsRed = false;
    if (model.scmd30607Data) model.scmd30607Data.first_red_status = 1;
    ctrl.sendEvent(WISH_HEROES_SEEN_EVT);
    model.setRed();
  });
}

export function sd30607(): void {
  g.DesenoActivityCtrl.snMsg(30607);
}
export function sd30608(base_id: number): void {
  g.DesenoActivityCtrl.snMsg(30608, { base_id });
}
export function sd30609(times: number): void {
  g.DesenoActivityCtrl.drawing.begin(() => g.DesenoActivityCtrl.snMsg(30609, { times }));
}
export function sd30610(): void {
  g.DesenoActivityCtrl.snMsg(30610);
}

export function showPjsSetsWishUi(): void {
  g.DesenoActivityCtrl.showView(ViewConst.pjSetsWishUi);
}

/** Leads to the packs that hold its tokens. */
export function addAssets(): void {
  g.WelfareCtrl.openWelfareUi(tabType.xianGouGift);
}
