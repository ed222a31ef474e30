/** Operations of the festivals' controller: treasures of old are opened, and a shop takes the lanterns that come with them. */
import { g } from '../../../../core/g.ts';
import { ECjType } from '../../../../core/lists/RechargeConst.ts';
import { EShowType } from '../../../../core/lists/RecruitConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { BASE_ID_KIT_RECRUIT_ID } from '../../../../ui/item/PropsConst.ts';
import { type EventDraw, isWithinDay } from '../../halls/draws/EventDraw.ts';
import type { EventBatchBuyUi, EventPurchase } from '../../halls/shop/EventBatchBuyUi.ts';
import { isOpen, place } from '../../recruitEvents/standing.ts';
import {
  FESTIVAL_GOODS_BOUGHT_EVT, FESTIVAL_TREASURE_SHOP_EVT, FESTIVAL_TREASURES_EVT, FESTIVAL_TREASURES_TODAY_EVT,
} from '../MidAutumnActivityConst.ts';

const getModel = () => g.MidAutumnActivityCtrl.getCurlModel();

export const treasureDraw: EventDraw = {
  name: '东汉秘宝', token: BASE_ID_KIT_RECRUIT_ID, tokenIcon: 'tubiao_26', way: EShowType.kit, counter: ECjType.dhmb,
  // The chest springs open; rays, a ring and a flash follow.
  show: { effect: 10002061, scale: 2, revealed: 1400, others: [[10002062, 933], [10002063, 1133], [10002064, 1266]] },
  record: () => getModel().scmd19055Data,
  row: () => getModel().treasures.run(getModel().scmd19055Data?.unique_id),
  send: times => send19056(times),
  claim: stage => g.MidAutumnActivityCtrl.snMsg(19057, { stage }),
};

export function hearTreasures(): void {
  const { MidAutumnActivityCtrl: ctrl, DesenoActivityCtrl: { drawing } } = g;

  ctrl.aNetLit(19055, record => {
    // What is over in one hall must not hide what has begun in another.
    const known = getModel().scmd19055Data;
    if (known && known.activity_id !== record.activity_id && isOpen(known) && !isOpen(record)) return void place(record, false);
    getModel().scmd19055Data = record;
    told();
    sdDhmbCjEvt();
  });
  ctrl.aNetLit(19056, ({ res, msg, ...drawn }) => {
    if (!ctrl.isGranted({ res, msg })) return drawing.end();
    update(drawn);
    drawing.show();
  });
  ctrl.aNetLit(19057, ({ res, msg, ...stages }) => ctrl.isGranted({ res, msg }) && update(stages));

  ctrl.aNetLit(19058, bought => {
    getModel().scmd19058Data = bought;
    ctrl.sendEvent(FESTIVAL_TREASURE_SHOP_EVT);
  });
  ctrl.aNetLit(19059, ({ shop_id, num, ...taken }) => {
    const { scmd19058Data: bought } = getModel();
    if (!ctrl.isGranted(taken) || !bought) return;
    bought.buy_list = [...bought.buy_list.filter(one => one.shop_id !== shop_id), { shop_id, num }];
    ctrl.sendEvent(FESTIVAL_GOODS_BOUGHT_EVT, shop_id);
  });
}

function update(changed: object) {
  const record = getModel().scmd19055Data;
  if (!record) return;
  Object.assign(record, changed);
  told();
}

/** What is known has changed: its hall shows whether it is open, and whether a treasure can be opened for nothing. */
function told() {
  const record = getModel().scmd19055Data!;
  if (place(record, record.status > 0, isOpen(record) && record.left_free_times > 0)) g.MidAutumnActivityCtrl.sendEvent(FESTIVAL_TREASURES_EVT);
}

export function send19055(activity_id: number): void {
  g.MidAutumnActivityCtrl.snMsg(19055, { activity_id });
}

/** Opens one treasure or ten, one after another, and no more than the day allows. */
export function send19056(times: number): void {
  const { MidAutumnActivityCtrl: ctrl, DesenoActivityCtrl: { drawing } } = g;
  if (drawing.isBusy) return g.ViewMgr.showTips('抽奖正在进行中');
  if (!g.RechargeCtrl.getCjInfo(ECjType.dhmb) || !isWithinDay(ECjType.dhmb, times)) return;
  drawing.begin(() => ctrl.snMsg(19056, { times }));
}

export function send19058(): void {
  g.MidAutumnActivityCtrl.snMsg(19058);
}

export function send19059(shop_id: number, num: number): void {
  g.MidAutumnActivityCtrl.snMsg(19059, { shop_id, num });
}

/** How many today allows, for the page. */
export function sdDhmbCjEvt(): void {
  const today = g.RechargeCtrl.getCjInfo(ECjType.dhmb);
  if (today) g.MidAutumnActivityCtrl.sendEvent(FESTIVAL_TREASURES_TODAY_EVT, today);
}

// ---- screens

/** What so many treasures bring besides; the silk bags that a festival favours, and its rules; all that can come. */
export function showHeroRecruitAwardUi(): void {
  g.MidAutumnActivityCtrl.showView(ViewConst.midAutumnKitRecruitAwardUi);
}
export function showHeroRecruitAwardInfoUi(): void {
  g.MidAutumnActivityCtrl.showView(ViewConst.midAutumnKitRecruitAwardInfoUi);
}
export function showHeroProbabilityUi(): void {
  const { treasures, scmd19055Data: record } = getModel();
  if (record) treasures.openOdds(record.unique_id);
}

export function openMidAutumnActivityShopMainUi(): void {
  g.MidAutumnActivityCtrl.showView(ViewConst.midAutumnActivityShopMainUi, ['shop.json']);
}

export function openShopBatchBuyView(purchase: EventPurchase): void {
  g.MidAutumnActivityCtrl.showViewThen(ViewConst.midAutumnActivityShopBatchBuyUi, view => (view as EventBatchBuyUi).show(purchase));
}
