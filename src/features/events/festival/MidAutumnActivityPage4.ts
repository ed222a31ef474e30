/*
 * Shows the days on which the player recharged enough, with a reward for each day and extra stages
 * for several. Showing the page requests record 19150, and its event leads to refresh, which
 * redraws the stages and the list from that record. Taps read the record afresh, so they act on
 * the newest status. A stage that is due is taken; others open the preview popup.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { g } from '../../../core/g.ts';
import { color, setHtml } from '../../../core/text/HtmlUtil.ts';
import { numberToChinese } from '../../../core/utils/numbers.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { goalStatus } from '../activityHall/goals.ts';
import type { DrawStages } from '../halls/draws/DrawStages.ts';
import { type Goal, GoalItem, GoalPage } from '../halls/GoalPage.ts';
import { FESTIVAL_RECHARGE_DAYS_EVT } from './MidAutumnActivityConst.ts';

/** What a day brings, and what the player reads while it isn't his turn. */
interface RechargeDay extends Goal {
  /**
   * Holds markup from color(), and is empty where nothing has to be waited for.
   */
  hint: string;
}

/** Rewards for each day on which the player pays enough, and for several of them. */
export class MidAutumnActivityPage4 extends GoalPage {
  declare helpBtn: DisplayObject;
  declare dayLab: Label;
  declare stages: DrawStages;

  constructor(activity: number) {
    super('MidAutumnActivityPage4Skin', g.MidAutumnActivityCtrl, activity);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goalList.itemRenderer = MidAutumnActivityPageItem4;
    this.button(this.helpBtn, () => g.TipsCtrl.showStringTips({
      title: '连充馈赠', str: '1.每日累计充值88元以上累计1天，次日0点后充值计新的一天\n2.中途中断充值，后续充值继续根据已充值天数往后累计\n3.累计充值达到一定天数，可领取阶段性连续充值奖励',
    }));
    // Cells are matched to tar_list by position, so both must keep the same order.
    for (const [place, cell] of this.stages.cells.entries()) this.button(cell, () => this.tapStage(place));
    this.aDEvtLit(FESTIVAL_RECHARGE_DAYS_EVT, this.refresh, this);
  }

  override onShow(): void {
    super.onShow();
    g.MidAutumnActivityCtrl.send19150();
  }

  private get record(): Answer<19150> | undefined {
    return g.MidAutumnActivityCtrl.getCurlModel().scmd19150Data;
  }

  /** Takes what a stage brings, or shows it. */
  private tapStage(place: number) {
    // Before the first answer there is no record and thus no stage, and the tap does nothing. A
    // stage already taken is shown just like one still ahead.
    const stage = this.record?.tar_list[place];
    if (stage?.status === goalStatus.due) this.ifOpen(() => g.MidAutumnActivityCtrl.send19152(stage.day));
    else if (stage) g.MidAutumnActivityCtrl.openAwardPreviewUi(stage.day);
  }

  private refresh() {
    const { record } = this;
    if (!record) return;
    const { day: counted, is_charge, list, tar_list, end_time } = record;
    this.countTo(end_time);
    this.dayLab.text = `累计充值：${counted}天`;
    // The stages' view knows a day as stage, so day is renamed and the other fields pass through.
    this.stages.show({ cur_stage: counted, stage_list: tar_list.map(({ day: stage, ...one }) => ({ stage, ...one })) });
    // Set for all cells, whatever their status, because a tap on a stage not yet due has to open
    // the preview.
    for (const cell of this.stages.cells) cell.touchEnabled = true;
    this.showGoals(list.toSorted((one, other) => one.day - other.day).map(({ day, status, items }): RechargeDay => {
      // The next day is open to payment only if today hasn't counted yet. With 1 day counted and
      // is_charge unset, day 2 gets the way to recharging. With is_charge set it gets none, and
      // its hint says 2 - 1 = 1 more day.
      const isNext = day === counted + 1 && !is_charge;
      return {
        text: `第${numberToChinese(day)}天`, items, status, take: () => this.ifOpen(() => g.MidAutumnActivityCtrl.send19151(day)),
        go: isNext ? () => g.RechargeCtrl.sRecharge() : undefined,
        hint: status !== goalStatus.open || isNext ? '' : `再充${color(day - counted, '#a93322')}天开启`,
      };
    }));
  }

  override onDestroy(): void {
    // The page ends the stages itself, before its own parts go.
    this.stages.onDestroy();
    super.onDestroy();
  }
}

/** One of the days. */
export class MidAutumnActivityPageItem4 extends GoalItem<RechargeDay> {
  declare hintLab: Label;

  constructor() {
    super('MidAutumnActivityPageItem4Skin');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    setHtml(this.hintLab, this.data.hint);
    // Set after super.dataChanged(), so that this rule has the last word: the button shows for a
    // due reward only.
    this.buyBtn.visible = this.data.status === goalStatus.due;
  }
}
