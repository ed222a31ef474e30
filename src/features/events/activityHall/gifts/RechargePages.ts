import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import { g } from '../../../../core/g.ts';
import { tabType } from '../../../../core/lists/RechargeConst.ts';
import { color } from '../../../../core/text/HtmlUtil.ts';
import { getTime6 } from '../../../../core/utils/time.ts';
import { GoalPage } from '../../halls/GoalPage.ts';
import { activityIds, HALL_RECHARGE_AMOUNTS_EVT, NEW_SERVER_RECHARGES_EVT } from '../DesenoActivityConst.ts';

const recharge = () => g.RechargeCtrl.showRechargeView(tabType.dayGift);

/** Rewards for recharging while the server is new. */
export class ZzlcActUi extends GoalPage {
  declare helpBtn: DisplayObject;

  constructor() {
    super('SwingGiftAmassChargeDaysSkin', g.DesenoActivityCtrl, activityIds.newServer);
    this.dress('desenoActivity/zzlc');
    this.button(this.helpBtn, () => g.TipsCtrl.showStringTips({ title: '征战累充', str: '活动期间累计充值达到指定金额，即可领取对应奖励。\n未领取的奖励会在活动结束后通过邮件发放。' }));
    this.aDEvtLit(NEW_SERVER_RECHARGES_EVT, this.showRewards, this);
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.send19329();
  }

  private showRewards() {
    const { acc_list, total, end_time } = g.DesenoActivityCtrl.getCurlModel().scmd19329Data!;
    // What was earned can be taken for some days more, but payments no longer count.
    const go = end_time > g.NetMgr.getTime() ? recharge : undefined;
    this.showGoals(acc_list.toSorted((one, other) => one.money - other.money).map(({ task_id, cost, status, items }) => ({
      text: `累计充值${cost}元可领取（${total}/${cost}）`, progress: { value: total, maximum: cost }, status, items, take: () => g.DesenoActivityCtrl.send19331(task_id), go,
    })));
    this.countTo(end_time, getTime6);
  }
}

/** The same of an activity whose rewards change with the server's days. */
export class AmassChargeUi extends GoalPage {
  constructor(activity: number) {
    super('SwingGiftAmassChargeDaysSkin', g.DesenoActivityCtrl, activity);
    this.dress('desenoActivity/zzlc');
    this.aDEvtLit(HALL_RECHARGE_AMOUNTS_EVT, event => void (event.getData() === activity && this.showRewards()), this);
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.send19028(this.activity);
  }

  private showRewards() {
    const { acc_charge, end_time } = g.DesenoActivityCtrl.getCurlModel().scmd19028_dic.get(this.activity)!;
    this.showGoals(g.DesenoActivityCtrl.getAmassChargeConfigList().map(row => ({
      text: `累计充值${color(row.value, '#448822')}元（${acc_charge}/${row.value}）可领取`, progress: { value: acc_charge, maximum: row.value }, status: g.DesenoActivityCtrl.getAmassChargeStatus(this.activity, row),
      items: g.PropsCtrl.getRewardVoList(row.award).flatMap(one => one ?? []), take: () => g.DesenoActivityCtrl.send19030(this.activity, row.id), go: recharge,
    })));
    this.countTo(end_time);
  }
}
