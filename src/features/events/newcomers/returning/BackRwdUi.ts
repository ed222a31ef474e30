/*
 * Shows a returning player either a welcome with a gift or a page of days, tasks and a box, and
 * draws the rows of the task list. The state comes as one record: `showRecord` keeps it, picks the
 * page and hands the record on to the methods that fill that page. Later news of a single task
 * replaces just that entry in the list, found by its id. The tap handlers leave the page's own
 * fields alone, so what it shows changes with the next event.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import { g } from '../../../../core/g.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { timeLeft, timeLayout2 } from '../../../../core/utils/time.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import {
  type BackDay, type BackReward, type BackRwdInfoVo, backStatus, type BackTask, RETURNING_REWARDS_EVT, RETURNING_TASK_PROGRESS_EVT,
} from './BackRwdConst.ts';

/** So many tasks have room. */
const mostTasks = 6;

/** A task, and its place in the list. */
type SortedTask = BackTask & { sort: number };

/** Greets who comes back after a long time; once he has taken his gift, it shows his days and tasks. */
export class BackRwdUi extends Popup {
  declare welcomePage: Group;
  declare taskPage: Group;
  // ---- the welcome
  declare tipsLab: Label;
  declare dateLab: Label;
  declare giftList: List;
  declare takeBtn: Button;
  // ---- days and tasks
  declare timeLab: Label;
  declare taskList: List;
  declare dayLab: Label;
  declare dayList: List;
  declare dayBtn: Button;
  declare dayRed: DisplayObject;
  declare allTaken: DisplayObject;
  declare daysBtn: Button;
  declare finishLab: Label;
  declare neededLab: Label;
  declare finishBar: ProgressBar;
  declare boxGroup: Group;
  declare boxImg: CustomImage;
  declare boxLab: Label;
  declare boxRed: DisplayObject;
  private record?: BackRwdInfoVo;
  /** The day that shows. */
  private day?: BackDay;
  private readonly gifts = new ArrayCollection<BackReward>();
  private readonly dayGifts = new ArrayCollection<BackReward>();
  private readonly tasks = new ArrayCollection<SortedTask>();
  private readonly countdown = new Countdown();

  constructor() {
    super('BackRwdUiSkin', g.BackRwdCtrl);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.giftList.dataProvider = this.gifts;
    this.dayList.dataProvider = this.dayGifts;
    this.taskList.dataProvider = this.tasks;
    this.button(this.takeBtn, () => g.BackRwdCtrl.sd19351());
    this.button(this.dayBtn, this.takeDay);
    this.button(this.daysBtn, () => this.record && g.BackRwdCtrl.opBackDayRwdUi(this.record));
    // The page deals with one box, the first of `box_list`; without a record or a box the tap does
    // nothing.
    this.button(this.boxGroup, () => this.record?.box_list[0] && g.BackRwdCtrl.clickBox(this.record.box_list[0]));
    this.aDEvtLit(RETURNING_REWARDS_EVT, event => this.showRecord(event.getData()), this);
    this.aDEvtLit(RETURNING_TASK_PROGRESS_EVT, this.showTask, this);
  }

  private showRecord(record: BackRwdInfoVo) {
    // Kept before anything is drawn, since `isDayReached` and the tap handlers read the record
    // from here.
    this.record = record;
    // Any value of `is_reward` but 1 leads to the welcome. The second page takes the opposite, so
    // exactly one of the two is visible.
    this.welcomePage.visible = record.is_reward !== 1;
    this.taskPage.visible = !this.welcomePage.visible;
    if (this.welcomePage.visible) return this.showWelcome(record);
    // Takes the first six in the record's order and copies each with its index as `sort`, so the
    // record's own tasks stay unaltered. Of eight tasks the last two are dropped, and `sort` runs
    // from 0 to 5.
    this.tasks.source = record.task_list.slice(0, mostTasks).map((task, sort) => ({ ...task, sort }));
    this.showDay(record);
    this.showBox(record);
    this.countdown.start(record.task_end_time, left => {
      // At zero nothing is written, so the last text stays.
      if (left) this.timeLab.text = timeLeft(left);
    });
  }

  private showWelcome({ tips, start_time, end_time, reward_list }: BackRwdInfoVo) {
    const date = (time: number) => timeLayout2(time, false, true, false);
    this.tipsLab.text = tips;
    this.dateLab.text = `活动时间：${date(start_time)}-${date(end_time)}`;
    this.gifts.source = reward_list;
  }

  /** The day whose reward waits, or the next one. */
  private showDay({ login_list, login_day }: BackRwdInfoVo) {
    // A due day goes before an open one, wherever they stand in the list: with day 1 taken, day 2
    // open and day 3 due, day 3 shows.
    const found = login_list.find(({ status }) => status === backStatus.due) ?? login_list.find(({ status }) => status === backStatus.open);
    // If none is due or open, the last day stays on show, so `login_list` needs at least one row.
    // `day` must be set here, before `isDayReached` is read below.
    const row = this.day = found ?? login_list.at(-1)!;
    this.allTaken.visible = !found;
    this.dayGifts.source = row.award;
    this.dayLab.text = `登陆天数（${login_day}/${row.day}）`;
    this.dayBtn.visible = !!found;
    this.dayRed.visible = !!found && this.isDayReached;
    // Label and `dayRed` follow the count of logins, not `status` alone. With `login_day` 3 and a
    // row for day 5, the text says 3/5, `dayRed` is hidden and the label is 未达成.
    this.dayBtn.label = this.isDayReached ? '领取' : '未达成';
    setComponentGray(this.dayBtn, this.isDayReached);
  }

  private get isDayReached(): boolean {
    // Both assertions hold only once `showRecord` has stored a record and `showDay` has chosen a
    // day.
    return this.record!.login_day >= this.day!.day;
  }

  private takeDay() {
    // The button can be tapped before the day is reached; the player then gets a message and no
    // request is sent.
    if (this.isDayReached) g.BackRwdCtrl.sd19352(this.day!.day);
    else g.GlobalCtrl.showErrorMsg('登录天数不足，请明日再试');
  }

  private showBox({ task_num, task_numMax, box_list: [box] }: BackRwdInfoVo) {
    this.finishLab.text = `${task_num}`;
    this.neededLab.text = `/${task_numMax}`;
    Object.assign(this.finishBar, { maximum: task_numMax, value: task_num });
    this.boxGroup.visible = !!box;
    // The lines below read the box's award, so they must not run without a box.
    if (!box) return;
    // Just the first prize is shown, and `award` must hold at least one.
    const [{ base_data, quantity }] = box.award;
    this.addLoadIcon(this.boxImg, `item/${base_data?.icon}.png`);
    this.boxLab.text = quantity > 1 ? `${quantity}` : '';
    this.boxRed.visible = box.status === backStatus.due;
    setComponentGray(this.boxImg, box.status !== backStatus.taken);
  }

  private showTask(event: Notice<typeof RETURNING_TASK_PROGRESS_EVT>) {
    const { id, progress, status } = event.getData();
    // The task is replaced by a changed copy in a new array. The spread carries `sort` along, so
    // the row keeps its place and picture. An id that isn't listed, such as that of a seventh
    // task, changes nothing.
    this.tasks.source = this.tasks.source.map(task => task.id === id ? { ...task, progress, status } : task);
  }

  override onDestroy(): void {
    // Stopped before the rest is torn down, so that no later tick writes to `timeLab`.
    this.countdown.stop();
    for (const list of [this.giftList, this.dayList, this.taskList]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** A task. */
export class BackRwdIRdr extends VRdBase<SortedTask | undefined> {
  declare firstImg: DisplayObject;
  declare otherImg: DisplayObject;
  declare nameLab: Label;
  declare countLab: Label;
  declare item: Group;
  declare getBtn: Button;
  declare goBtn: Button;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'BackRwdIRdrSkin';
    this.slot = this.hold(new ItemSlot(this.item));
    this.button(this.getBtn, () => this.data && g.BackRwdCtrl.sd19354(this.data.id));
    this.button(this.goBtn, () => this.data && g.BackRwdCtrl.clickLink(this.data));
  }

  protected override dataChanged(): void {
    // A row may be without data; it then keeps its former look, and the tap handlers check for the
    // same case.
    if (!this.data) return;
    const { sort, name, progress, max_progress, award, status } = this.data;
    // `sort` is 0 for the first row alone, so that row gets `firstImg` and the others `otherImg`.
    this.firstImg.visible = !sort;
    this.otherImg.visible = !!sort;
    this.nameLab.text = name;
    this.countLab.text = `(${progress}/${max_progress})`;
    this.slot.updateData(award[0]);
    // A status that is neither taken nor due falls to `open`.
    this.currentState = status === backStatus.taken ? 'taken' : status === backStatus.due ? 'due' : 'open';
  }
}
