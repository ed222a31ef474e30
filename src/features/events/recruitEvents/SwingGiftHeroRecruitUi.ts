/*
 * The feast's page, where the player draws once or ten times, follows the stages and sees the
 * promised hero. `onShow` asks for the record of 19036, which the model keeps; `refresh` reads it
 * there and hands it to the methods that draw the stage, the free draw and the costs. Draws and
 * stage taps first pass `ifOpen`. Two countdowns run beside this, one to the next free draw and
 * one to the end of the event.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { activityStatus } from '../../../core/global/ComCt.ts';
import { g } from '../../../core/g.ts';
import { BAGUPDITEM_EVT } from '../../../core/lists/BackpackConst.ts';
import { ECjType } from '../../../core/lists/RechargeConst.ts';
import { RECRUIT_TEN_COUNT } from '../../../core/lists/RecruitConst.ts';
import { color, setHtml } from '../../../core/text/HtmlUtil.ts';
import { getTimeFormat, getTimeFormat2 } from '../../../core/utils/time.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import type { StandingHero } from '../../heroes/hero/StandingHero.ts';
import { goalStatus } from '../activityHall/goals.ts';
import { EVT19, SCMD_19036, SCMD_19037, SCMD_19039 } from './SwingGiftConst.ts';

/** The feast: heroes are drawn, one of them is promised, and so many draws bring more. */
export class SwingGiftHeroRecruitUi extends ViewUiBase {
  declare guest: StandingHero;
  declare nameLab: Label;
  declare promiseLab: Label;
  declare timeLab: Label;
  declare tokenLab: Label;
  declare todayLab: Label;
  declare helpBtn: DisplayObject;
  declare awardBtn: DisplayObject;
  declare recordBtn: DisplayObject;
  // ---- the next stage
  declare stageGroup: Group;
  declare stageLab: Label;
  declare stageBar: ProgressBar;
  declare stageItem: Group;
  declare stageRed: DisplayObject;
  // ---- one draw, and ten
  declare freeBtn: Button;
  declare freeRed: DisplayObject;
  declare freeLab: Label;
  declare onceBtn: Button;
  declare onceCost: Group;
  declare onceIcon: Image;
  declare onceLab: Label;
  declare tenBtn: Button;
  declare tenIcon: Image;
  declare tenLab: Label;
  private readonly prize: ItemSlot;
  private readonly freeCountdown = new Countdown();
  private readonly endCountdown = new Countdown();

  constructor(private readonly activity: number) {
    super();
    this.aSkCplLit();
    this.vCtrl = g.SwingGiftCtrl;
    this.skinName = 'SwingGiftHeroRecruitSkin';
    this.prize = new ItemSlot(this.stageItem);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.helpBtn, () => g.TipsCtrl.showStringTips({ title: '群贤宴', str: g.SwingGiftCtrl.getFeastRow()?.desc ?? '' }));
    this.button(this.awardBtn, () => g.SwingGiftCtrl.showHeroRecruitAwardInfoUi());
    this.button(this.recordBtn, this.watch);
    // The free draw is sent directly, while the two paid ones go through `drawAtFeast`.
    this.button(this.freeBtn, () => this.ifOpen(() => g.SwingGiftCtrl.send19037(1)));
    this.button(this.onceBtn, () => this.ifOpen(() => g.SwingGiftCtrl.drawAtFeast(1)));
    this.button(this.tenBtn, () => this.ifOpen(() => g.SwingGiftCtrl.drawAtFeast(RECRUIT_TEN_COUNT)));
    this.button(this.stageGroup, () => this.ifOpen(() => this.tapStage()));
    for (const event of [SCMD_19036, SCMD_19037, SCMD_19039]) this.aDEvtLit(event, this.refresh, this);
    this.aDEvtLit(EVT19, this.showToday, this);
    // This listener sits on another controller, so `onDestroy` must remove it with the same
    // function and the same `this`; otherwise the backpack would go on calling a destroyed page.
    g.BackpackCtrl.addEventListener(BAGUPDITEM_EVT, this.showCosts, this);
    this.refresh();
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19036(this.activity);
  }

  override onDestroy(): void {
    g.BackpackCtrl.removeEventListener(BAGUPDITEM_EVT, this.showCosts, this);
    this.prize.destroy();
    this.freeCountdown.stop();
    this.endCountdown.stop();
    super.onDestroy();
  }

  /**
   * Read from the model each time, so handlers and countdowns see the latest record and not the
   * one from when they were set up.
   */
  private get record(): Answer<19036> | undefined {
    return g.SwingGiftCtrl.getCurlModel().scmd19036Data;
  }

  private ifOpen(act: () => void) {
    // Checked at the moment of the tap, since the activity can end while the page is open.
    if (g.DesenoActivityCtrl.getCurlModel().getActivityStatus(this.activity) === activityStatus.open) act();
    else g.ViewMgr.showTips('活动已结束');
  }

  /** The battle leads back to the city. */
  private watch() {
    if (!this.record) return;
    g.FightCtrl.curPreViewId = 0;
    g.FightCtrl.send14009(this.record.record_id);
    g.ViewMgr.closeView('swingGiftMainUi');
  }

  // ---- what is known

  private refresh() {
    const { record } = this;
    // Before the first answer there is nothing to show, and the labels stay as the skin has them.
    if (!record) return;
    const { recruits } = g.SwingGiftCtrl.getCurlModel();
    // The first row names the promised hero; if the table has none, `hero` is set to `undefined`.
    const [promised] = recruits.chances(record.unique_id, 1);
    this.guest.hero = promised?.hero_id;
    this.nameLab.text = recruits.run(record.unique_id)?.name ?? '';
    setHtml(this.promiseLab, `剩余${color(record.left_up_times, '#8bff70')}次招募内必出UP修士`);
    // The callback handles zero too, and then the text says that the event has ended.
    this.endCountdown.start(record.end_time, left => this.timeLab.text = `剩余时间：${left ? getTimeFormat2(left) : '活动已结束'}`);
    this.showStage(record);
    this.showFree(record);
    this.showCosts();
    this.showToday();
  }

  private showStage({ cur_stage, stage_list }: Answer<19036>) {
    // The first stage not yet taken, in the list's order, or the last one when all are taken. An
    // empty list leaves the group as it was.
    const next = stage_list.find(({ status }) => status !== goalStatus.taken) ?? stage_list.at(-1);
    if (!next) return;
    this.stageLab.text = `下一阶段 : ${cur_stage}/${next.stage}`;
    this.stageBar.maximum = next.stage;
    // The bar stops at its maximum while the label shows the true count: with 25 draws and a next
    // stage of 20, the label reads 25/20 and the bar stands at 20.
    this.stageBar.value = Math.min(cur_stage, next.stage);
    this.prize.updateData(next.items[0]);
    this.stageRed.visible = next.status === goalStatus.due;
  }

  /** The reward that is due is taken; otherwise the player sees what all stages bring. */
  private tapStage() {
    // Looks for a due stage in the whole list, so a tap sends a request only if there is something
    // to take.
    const due = this.record?.stage_list.find(({ status }) => status === goalStatus.due);
    if (due) g.SwingGiftCtrl.send19039(due.stage);
    else g.SwingGiftCtrl.showHeroRecruitAwardUi();
  }

  /** One draw is free now, or after some time. */
  private showFree({ left_free_times, next_free_time }: Answer<19036>) {
    // Either condition is enough: a free draw is left, or the time of the next one has come. With
    // none left and the next in 60 seconds, `isFree` is false and the paid button shows.
    const isFree = left_free_times > 0 || next_free_time <= g.NetMgr.getTime();
    this.freeBtn.visible = this.freeRed.visible = isFree;
    this.onceBtn.visible = this.onceCost.visible = !isFree;
    // Stopped before the early return; a countdown from an earlier record could otherwise still
    // write to `freeLab` while the draw is free.
    this.freeCountdown.stop();
    this.freeLab.text = '';
    if (isFree) return;
    this.freeCountdown.start(next_free_time, left => {
      if (left) this.freeLab.text = `${getTimeFormat(left)}后免费`;
      else if (this.record) this.showFree({ ...this.record, left_free_times: 1 });
    });
  }

  private showCosts() {
    this.tokenLab.text = `${g.PropsCtrl.findGoodsNum(1000180)}`;
    const [once, ten] = [1, RECRUIT_TEN_COUNT].map(times => g.SwingGiftCtrl.getFeastCost(times));
    // Both costs are needed; if one is missing, all icons and numbers keep their former values,
    // though the token count above is already updated.
    if (!once || !ten) return;
    [this.onceIcon.source, this.onceLab.text] = [once.iconPath, `${once.needCount}`];
    [this.tenIcon.source, this.tenLab.text] = [ten.iconPath, `${ten.needCount}`];
  }

  private showToday() {
    const today = g.RechargeCtrl.getCjInfo(ECjType.xszm);
    // With no counter known, the label keeps its text.
    if (today) this.todayLab.text = `${this.gLang(8301)}${today.cur}/${today.max}`;
  }
}
