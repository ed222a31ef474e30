import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { g, tell } from '../../../core/g.ts';
import { tabType } from '../../../core/lists/RechargeConst.ts';
import { HALL_RECHARGE_DAYS_EVT } from '../../events/activityHall/DesenoActivityConst.ts';
import { goalStatus } from '../../events/activityHall/goals.ts';
import { GoalPage } from '../../events/halls/GoalPage.ts';

/** Rewards for recharging on so many days: a page of the welfare hall, whose records belong to the activities. */
export class AmassChargeDaysUi extends GoalPage {
  declare helpBtn: DisplayObject;

  constructor() {
    super('AmassChargeDaysSkin', g.WelfareCtrl, 0);
    this.vModel = tell('DesenoActivityCtrl', 'getCurlModel');
    this.dress('desenoActivity/jthl');
    this.button(this.helpBtn, () => g.TipsCtrl.showTipsByNum(12001));
    this.aDEvtLit(HALL_RECHARGE_DAYS_EVT, this.showRewards, this);
  }

  override onShow(): void {
    super.onShow();
    tell('DesenoActivityCtrl', 'send19101');
  }

  private showRewards() {
    const record = tell('DesenoActivityCtrl', 'getCurlModel')?.scmd19101Data;
    const rows = record && tell('DesenoActivityCtrl', 'getAmassChargeDaysConfigList', record.cycle);
    this.showGoals((rows ?? []).map(row => {
      const status = tell('DesenoActivityCtrl', 'getAmassChargeDaysStatus', row) ?? goalStatus.open;
      return {
        text: `累计充值${row.day}天可领（${Number(status !== goalStatus.open)}/1）`, progress: { value: record!.days, maximum: row.day }, status, items: g.PropsCtrl.getRewardVoList(row.award).flatMap(one => one ?? []),
        take: () => tell('DesenoActivityCtrl', 'send19103', row.id), go: () => g.RechargeCtrl.showRechargeView(tabType.dayGift),
      };
    }));
  }
}
