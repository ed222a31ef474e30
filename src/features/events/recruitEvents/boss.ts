/** Operations of the events' controller: a boss whom all fight, and the shop for the points that this brings. */
import { g } from '../../../core/g.ts';
import { activityStatus } from '../../../core/global/ComCt.ts';
import { compareUp } from '../../../core/utils/sorting.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { EEnterType } from '../activityHall/DesenoActivityConst.ts';
import { tabType as festivalTabs } from '../festival/MidAutumnActivityConst.ts';
import type { EventBatchBuyUi, EventPurchase } from '../halls/shop/EventBatchBuyUi.ts';
import { getModel, place } from './standing.ts';
import {
  EVENT_BOSS_CHALLENGE_BOUGHT_EVT, EVENT_BOSS_EVT, EVENT_BOSS_GOODS_BOUGHT_EVT, EVENT_BOSS_LIFE_LOST_EVT, EVENT_BOSS_SCORE_EVT,
  EVENT_BOSS_SHOP_EVT, EVENT_BOSS_STAGE_REWARDS_EVT, tabType,
} from './SwingGiftConst.ts';

const sheets = ['actboss.json'];

export function hearBoss(): void {
  const { SwingGiftCtrl: ctrl } = g;
  ctrl.aNetLit(19313, boss => {
    getModel().scmd19313Data = boss;
    const states: number[] = [activityStatus.open, activityStatus.end];
    // Its shop is open for longer.
    if (place(boss, states.includes(boss.activity_status))) ctrl.sendEvent(EVENT_BOSS_EVT);
  });
  ctrl.aNetLit(19314, ({ all_dmg, ...answer }) => {
    ctrl.isChallengeSuccess = ctrl.isGranted(answer);
    ctrl._hurt = all_dmg;
    if (ctrl.isChallengeSuccess) openHyBsProgressUi();
  });
  ctrl.aNetLit(19315, left => {
    const { res, msg, ...news } = left;
    g.GlobalCtrl.showErrorMsg(msg);
    const { scmd19313Data: boss } = getModel();
    if (res !== 1 || !boss) return;
    Object.assign(boss, news);
    ctrl.sendEvent(EVENT_BOSS_CHALLENGE_BOUGHT_EVT, left);
  });
  ctrl.aNetLit(19318, ({ score }) => {
    const { scmd19313Data: boss } = getModel();
    if (!boss) return;
    boss.score = score;
    ctrl.sendEvent(EVENT_BOSS_SCORE_EVT, score);
  });
  ctrl.aNetLit(19319, stages => {
    stages.show_award.sort(compareUp('hp_stage'));
    getModel().scmd19319Data = stages;
    ctrl.sendEvent(EVENT_BOSS_STAGE_REWARDS_EVT);
  });

  ctrl.aNetLit(19316, shop => {
    getModel().scmd19316Data = shop;
    ctrl.sendEvent(EVENT_BOSS_SHOP_EVT);
  });
  ctrl.aNetLit(19317, ({ shop_id, num, ...bought }) => {
    const goods = ctrl.isGranted(bought) && getModel().scmd19316Data?.buy_list.find(one => one.shop_id === shop_id);
    if (!goods) return;
    goods.had_num = num;
    ctrl.sendEvent(EVENT_BOSS_GOODS_BOUGHT_EVT);
  });
}

export function send19313(): void {
  g.SwingGiftCtrl.snMsg(19313);
}
/** Challenges it, as soon as the line-up stands. */
export function send19314(): void {
  g.SwingGiftCtrl.snMsg(19314);
}
/** Buys one more challenge. */
export function send19315(): void {
  g.SwingGiftCtrl.snMsg(19315);
}
export function send19316(): void {
  g.SwingGiftCtrl.snMsg(19316);
}
export function send19317(shop_id: number, num: number): void {
  g.SwingGiftCtrl.snMsg(19317, { shop_id, num });
}

/** Back to the page, in the hall that shows it. */
export function openHyBsUi(): void {
  const { scmd19313Data: boss } = getModel();
  if (boss?.entrance === EEnterType.swing) g.SwingGiftCtrl.selectTab(tabType.boss);
  if (boss?.entrance === EEnterType.midm) g.MidAutumnActivityCtrl.selectTab(festivalTabs.boss);
}

// ---- what he has lost

export function openHyBsProgressUi(): void {
  g.SwingGiftCtrl.showView(ViewConst.hyBsProgressUi, sheets);
}

/** So many percent of his life: whoever watches the battle sees what that earns. */
export function uptBossJd(lost: number): void {
  const { SwingGiftCtrl: ctrl } = g;
  const isWatching = g.MainCtrl.isCurFunc(funcGroup.fight);
  if (!g.ViewMgr.getViewByName(ViewConst.hyBsProgressUi) && isWatching) ctrl.showViewThen(ViewConst.hyBsProgressUi, () => ctrl.sendEvent(EVENT_BOSS_LIFE_LOST_EVT, lost), sheets);
  else ctrl.sendEvent(EVENT_BOSS_LIFE_LOST_EVT, lost);
}

/** The player has seen how the battle ended. */
export function clearJdDat(): void {
  getModel().scmd19319Data = undefined;
}

// ---- the shop

export function openHyBossShopMainUi(): void {
  g.SwingGiftCtrl.showView(ViewConst.hyBsShopUi);
}

/** Asks how many of some goods are wanted. */
export function openShopBatchBuyView(purchase: EventPurchase): void {
  g.SwingGiftCtrl.showViewThen(ViewConst.hyBsShopBatchUi, view => (view as EventBatchBuyUi).show(purchase));
}
