/*
 * Two pages of goals, one for jade spent and one for money paid, which differ in their messages,
 * texts and pictures but work alike. Showing a page asks the server for its record; when the
 * matching event comes, `showRewards` reads the record from the model, turns its rows into goals
 * and starts the count to the end. The event carries no data, so the model must hold the record
 * before the event is sent.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { g } from '../../../core/g.ts';
import { color } from '../../../core/text/HtmlUtil.ts';
import { GoalPage } from '../halls/GoalPage.ts';
import { PAYMENT_REWARDS_EVT, SPENT_JADE_REWARDS_EVT } from './SwingGiftConst.ts';

const green = (amount: number) => color(amount, '#448822');

/** Rewards for the jade that was spent. */
export class LjxfActUi extends GoalPage {
  declare helpBtn: DisplayObject;

  constructor(activity: number) {
    super('SwingGiftAmassChargeDaysSkin', g.SwingGiftCtrl, activity);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.dress('swingGift/ljxf');
    this.button(this.helpBtn, () => g.TipsCtrl.showStringTips({
      title: '散玉有礼', str: '活动期间消费的仙玉都会累计，无论招募、购买还是重置。\n未领取的奖励会在活动结束后通过邮件发放。',
    }));
    this.aDEvtLit(SPENT_JADE_REWARDS_EVT, this.showRewards, this);
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19325(this.activity);
  }

  private showRewards() {
    const expenses = g.SwingGiftCtrl.getCurlModel().scmd19325Data;
    // Also stops when there is no record yet, as `undefined` never equals the page's number. A
    // record of another activity must not fill this page.
    if (expenses?.activity_id !== this.activity) return;
    const { acc_list, total, end_time } = expenses;
    // `toSorted` gives a new array, so the model's list keeps its order. The total is passed on
    // uncapped: with 500 spent, the goal for 300 reads 500/300.
    this.showGoals(acc_list.toSorted((one, other) => one.cost - other.cost).map(({ cost, status, items }) => ({
      text: `累计消费${green(cost)}仙玉可领取（${total}/${cost}）`, progress: { value: total, maximum: cost }, status, items, take: () => this.ifOpen(() => g.SwingGiftCtrl.send19327(this.activity, cost)),
    })));
    this.countTo(end_time);
  }
}

/** Rewards for what was paid. */
export class SwingGiftAmassChargeDaysUi extends GoalPage {
  declare helpBtn: DisplayObject;

  constructor(activity: number) {
    super('SwingGiftAmassChargeDaysSkin', g.SwingGiftCtrl, activity);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.dress('swingGift/ljcz');
    this.button(this.helpBtn, () => g.TipsCtrl.showStringTips({
      title: '累充有礼', str: '活动期间累计充值达到指定金额，即可领取对应奖励。\n未领取的奖励会在活动结束后通过邮件发放。',
    }));
    this.aDEvtLit(PAYMENT_REWARDS_EVT, this.showRewards, this);
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19040(this.activity);
  }

  private showRewards() {
    const payments = g.SwingGiftCtrl.getCurlModel().scmd19040Data;
    if (payments?.activity_id !== this.activity) return;
    const { acc_list, acc_charge, end_time } = payments;
    // Cheapest goal first, again on a copy of the list. `money` serves as the goal's maximum and
    // also tells the server which reward is taken.
    this.showGoals(acc_list.toSorted((one, other) => one.money - other.money).map(({ money, status, items }) => ({
      text: `累计充值${green(money)}元可领取（${acc_charge}/${money}）`, progress: { value: acc_charge, maximum: money }, status, items,
      // Unlike the goals for spent jade, these also have a `go`, which leads to where the player
      // can pay.
      take: () => this.ifOpen(() => g.SwingGiftCtrl.send19042(this.activity, money)), go: () => g.RechargeCtrl.sRecharge(),
    })));
    this.countTo(end_time);
  }
}
