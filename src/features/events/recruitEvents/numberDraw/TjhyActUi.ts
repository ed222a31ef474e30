import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { compareUp } from '../../../../core/utils/sorting.ts';
import { convertActivityTime } from '../../../../core/utils/time.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { activityIds } from '../../activityHall/DesenoActivityConst.ts';
import { NUMBER_DRAW_EVT, numberStatus } from '../SwingGiftConst.ts';

type Period = Answer<19170>['list'][number];
type Draw = Period['draw_list'][number];

/** A task as its row shows it: whether it can still be done, and what its number has won. */
type TaskRow = Period['task_list'][number] & { isCur: boolean; itemList?: Draw['award_list'] };

const { open, won, taken } = numberStatus;
const unknownNumber = '????????';
/** Digits turn in so many steps, in ms. */
const [rollStep, rollSteps, rollSound] = [70, 20, 'ui/leapingLight'];

/** A number with the last digits in colour that count for a draw: four for the best one, one for the last. */
function marked(number: number, type: number, colour: string): string {
  const [text, digits] = [`${number}`, 5 - type];
  return text.slice(0, -digits) + color(text.slice(-digits), colour);
}

/** Tasks bring numbers. At the end of each period four are drawn, and whose last digits are the same wins. */
export class TjhyActUi extends ViewUiBase {
  declare helpBtn: DisplayObject;
  declare timeLab: Label;
  /** The period that shows, and the ways to the others. */
  declare loopLab: Label;
  declare drawLab: Label;
  declare prevBtn: DisplayObject;
  declare nextBtn: DisplayObject;
  declare prevRed: DisplayObject;
  declare nextRed: DisplayObject;
  declare taskList: List;
  declare getBtn: Button;
  declare getRed: DisplayObject;
  private readonly prizes: ItemSlot[];
  private readonly tasks = new ArrayCollection<TaskRow>();
  private readonly countdown = new Countdown();
  /** None before the first record. */
  private loop = 0;
  /** The periods whose luck was looked at; the digits that turn yet. */
  private readonly seen = new Set<number>();
  private rolling = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.SwingGiftCtrl;
    this.skinName = 'TjhyActSk';
    this.prizes = Array.from({ length: 8 }, (_, index) => new ItemSlot(this.getChildByName(`item${index}`) as Group));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.taskList, { itemRenderer: TjhyItem, dataProvider: this.tasks });
    this.button(this.helpBtn, () => g.SwingGiftCtrl.showHelp());
    this.button(this.prevBtn, () => this.step(-1));
    this.button(this.nextBtn, () => this.step(1));
    this.button(this.getBtn, () => g.SwingGiftCtrl.send19172());
    this.aDEvtLit(NUMBER_DRAW_EVT, this.refresh, this);
    this.refresh();
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19170(activityIds.numberDraw);
  }

  private get record(): Answer<19170> | undefined {
    return g.SwingGiftCtrl.getCurlModel().scmd19170Data;
  }

  private refresh() {
    const { record } = this;
    if (!record) return;
    this.countdown.start(record.end_time, left => this.timeLab.text = `活动倒计时：${left ? convertActivityTime(left) : '活动已结束'}`);
    // Another run begins with its first period.
    this.loop = Math.min(this.loop || record.cur_loop, record.cur_loop);
    this.showPeriod(record);
  }

  private step(by: number) {
    const { record } = this;
    if (!record || this.loop + by < 1 || this.loop + by > record.cur_loop) return;
    this.loop += by;
    this.showPeriod(record);
  }

  private showPeriod({ cur_loop, list }: Answer<19170>) {
    const isDue = (isThere: (loop: number) => boolean) => list.some(({ loop, task_list }) => isThere(loop) && task_list.some(({ status }) => status === won));
    this.prevBtn.visible = this.loop > 1;
    this.nextBtn.visible = this.loop < cur_loop;
    this.prevRed.visible = isDue(loop => loop < this.loop);
    this.nextRed.visible = isDue(loop => loop > this.loop);
    this.loopLab.text = `第${this.loop}期`;
    const period = list.find(({ loop }) => loop === this.loop);
    if (!period) return;
    this.drawLab.text = `开奖时间：${period.end_name}`;
    this.showDraws(period.draw_list);
    if (isDue(loop => loop === this.loop) && !this.seen.has(this.loop)) this.roll(period.draw_list);
    this.showClaim(period);
    this.tasks.source = period.task_list.map(task => ({
      ...task, isCur: this.loop === cur_loop,
      itemList: task.status >= won ? period.draw_list.find(({ draw_type }) => draw_type === task.draw_type)?.award_list : undefined,
    })).sort(compareUp('id'));
  }

  /** Who has won something sees its digits turn first; they stop from the left. */
  private roll(draws: Draw[]) {
    let steps = 0;
    this.seen.add(this.loop);
    g.SoundMgr.playSound(rollSound);
    this.rolling = g.Schedule.timesCall(rollStep, rollSteps, () => {
      const stopped = Math.floor(++steps * unknownNumber.length / rollSteps);
      if (steps === rollSteps) return this.showDraws(draws);
      for (const { draw_type, draw_num } of draws) {
        const text = [...`${draw_num}`].map((digit, place) => place < stopped ? digit : Math.floor(Math.random() * 10)).join('');
        (this.getChildByName(`num${draw_type - 1}`) as Label).text = text;
      }
    });
  }

  /** What the period doesn't fill is empty. */
  private showDraws(draws: Draw[]) {
    g.Schedule.removeTimesCall(this.rolling);
    for (const type of [1, 2, 3, 4]) {
      const number = draws.find(({ draw_type }) => draw_type === type)?.draw_num;
      const label = this.getChildByName(`num${type - 1}`) as Label;
      setHtml(label, number ? marked(number, type, '#ff9a5c') : unknownNumber);
      label.alpha = number ? 1 : .35;
    }
    for (const [place, slot] of this.prizes.entries()) {
      const award = draws[Math.floor(place / 2)]?.award_list[place % 2];
      slot.updateData(award && { base_id: award.base_id, quantity: award.num });
    }
  }

  private showClaim({ draw_list, task_list }: Period) {
    const isDrawn = draw_list.some(({ draw_num }) => draw_num);
    const has = (wanted: number) => task_list.some(({ status }) => status === wanted);
    const canTake = isDrawn && has(won);
    setComponentGray(this.getBtn, canTake);
    this.getBtn.touchEnabled = this.getRed.visible = canTake;
    this.getBtn.label = canTake ? '一键领取' : !isDrawn ? '暂未开奖' : has(taken) ? '已领取' : '已开奖';
  }

  override onDestroy(): void {
    this.countdown.stop();
    g.Schedule.removeTimesCall(this.rolling);
    disposeDataGroup(this.taskList);
    for (const one of this.prizes) one.destroy();
    super.onDestroy();
  }
}

/** A task: how far it is, the number that it brings, and what that has won. */
export class TjhyItem extends VRdBase<TaskRow | undefined> {
  declare nameLab: Label;
  declare progressLab: Label;
  declare linkLab: Label;
  declare numLab: Label;
  declare slipImg: DisplayObject;
  declare noNumImg: DisplayObject;
  declare overdueImg: DisplayObject;
  declare typeImg: Image;
  declare item1: Group;
  declare item2: Group;
  private readonly slots: ItemSlot[];

  constructor() {
    super();
    this.touchChildren = true;
    this.skinName = 'TjhyItemSk';
    this.slots = [this.item1, this.item2].map(part => this.hold(new ItemSlot(part)));
    this.button(this.linkLab, this.go);
  }

  private go() {
    const way = this.data && g.GetWayCtrl.getGetWayDataByKey(this.data.link);
    if (way) g.GetWayCtrl.getWayHandler(way);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { value, target_value, task_name, draw_num, draw_type, status, isCur, itemList = [] } = this.data;
    const hasWon = itemList.length > 0;
    this.progressLab.text = `${value}/${target_value}`;
    this.nameLab.text = task_name;
    setHtml(this.linkLab, "<a href=''><u>前往</u></a>");
    this.nameLab.visible = this.progressLab.visible = this.linkLab.visible = !hasWon;
    setHtml(this.numLab, hasWon ? marked(draw_num, draw_type, '#c22a1c') : `${draw_num}`);
    this.numLab.visible = this.slipImg.visible = !!draw_num;
    this.overdueImg.visible = status === open && !isCur;
    this.noNumImg.visible = !draw_num && !this.overdueImg.visible;
    this.typeImg.visible = hasWon;
    if (hasWon) this.typeImg.source = `gy_arft_t${draw_type}`;
    for (const [index, slot] of this.slots.entries()) {
      const award = itemList[index];
      slot.updateData(award && { base_id: award.base_id, quantity: award.num });
    }
    this.item1.x = itemList.length > 1 ? 49 : 79;
  }
}
