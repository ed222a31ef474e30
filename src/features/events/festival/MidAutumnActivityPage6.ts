/*
 * Lists rewards for raising a hero to given stars. Showing the page sends 19140; its event makes
 * showStars turn the model's record into goals for GoalPage, which draws them. Taking one sends
 * 19141 with the reward's id, and the way to the heroes is offered with each.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { color } from '../../../core/text/HtmlUtil.ts';
import { goalStatus } from '../activityHall/goals.ts';
import { GoalPage } from '../halls/GoalPage.ts';
import { FESTIVAL_HERO_STARS_EVT } from './MidAutumnActivityConst.ts';

/** Rewards for heroes who reach a star while it runs. */
export class MidAutumnActivityPage6 extends GoalPage {
  declare helpBtn: DisplayObject;

  constructor(activity: number) {
    super('SwingGiftAmassChargeDaysSkin', g.MidAutumnActivityCtrl, activity);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.dress('swingGift/sxhl');
    this.button(this.helpBtn, () => g.TipsCtrl.showStringTips({
      title: '升星贺礼', str: '活动期间，修士每升到一个星级，即可领取该星级的贺礼，每份一次。\n未领取的奖励会在活动结束后通过邮件发放。',
    }));
    this.aDEvtLit(FESTIVAL_HERO_STARS_EVT, this.showStars, this);
  }

  override onShow(): void {
    super.onShow();
    g.MidAutumnActivityCtrl.send19140();
  }

  private showStars() {
    const stars = g.MidAutumnActivityCtrl.getCurlModel().scmd19140Data;
    if (!stars) return;
    this.countTo(stars.end_time);
    this.showGoals(stars.list.toSorted((one, other) => one.id - other.id).map(({ id, star, status, items }) => {
      // The record's status is all that tells progress here: open gives 0/1, while due and taken
      // both give 1/1.
      const value = Number(status !== goalStatus.open);
      return {
        text: `合成一个修士到${color(star, '#448822')}星（${value}/1）`, progress: { value, maximum: 1 }, status, items,
        take: () => this.ifOpen(() => g.MidAutumnActivityCtrl.send19141(id)), go: () => g.MainCtrl.selectMainFunc(funcGroup.hero),
      };
    }));
  }
}
