/*
 * Shows the day's activity as a bar with boxes along it, the rewards of one box, and the list of
 * daily tasks. The page asks the controller for everything when shown and is then driven by
 * events: activity, box states, the whole task list, or one changed task. Taps on boxes and rows
 * go to the controller, whose later events redraw what they changed. The rows also add the
 * experience of the general battle pass to a task's rewards.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { BagGAwIRen3 } from '../../../ui/item/rows.ts';
import {
  activitySteps, DAILY_ACTIVITY_BOXES_EVT, DAILY_ACTIVITY_EVT, DAILY_TASK_CHANGED_EVT, DAILY_TASKS_EVT, type DailyTaskVo, ETaskState,
  type TaskReward,
} from './AcvConst.ts';
import { rowsMoved, TaskRow } from './TaskRow.ts';

/** The whole bar is so wide. */
const barWidth = 502;

/** What there is to do today, and boxes for having done it. */
export class TaskPage extends ViewUiBase {
  declare hydLab: Label;
  declare progressImage: Image;
  /** Says which box `itemGroup` shows. */
  declare cp0: Label;
  declare itemGroup: Group;
  declare itemList: List;
  private boxes: ActivityBox[] = [];
  /**
   * Made as needed and reused; spare ones are left out of the layout and destroyed with the page.
   */
  private readonly cells: SmallCell[] = [];
  private readonly rows = new ArrayCollection<DailyTaskVo>();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'TaskPageSk';
    this.vCtrl = g.AcvCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.boxes = activitySteps.map((_, place) => new ActivityBox(this, place));
    // Both parts need the tap: the button is disabled once the box is due, and the open group is
    // hidden before that. The controller decides between claiming and a preview.
    for (const { button, open, place } of this.boxes) for (const part of [button, open]) this.button(part, () => g.AcvCtrl.clkTaskBox(place));
    this.itemList.itemRenderer = TaskRndr;
    this.itemList.dataProvider = this.rows;
    this.aDEvtLit(DAILY_ACTIVITY_EVT, this.showActivity, this);
    this.aDEvtLit(DAILY_ACTIVITY_BOXES_EVT, this.showBoxes, this);
    this.aDEvtLit(DAILY_TASKS_EVT, event => this.rows.source = event.getData(), this);
    this.aDEvtLit(DAILY_TASK_CHANGED_EVT, this.update, this);
  }

  override onShow(): void {
    super.onShow();
    g.AcvCtrl.upTskPage();
  }

  private showActivity(event: Notice<typeof DAILY_ACTIVITY_EVT>) {
    // Both are undefined until the server has told them; the defaults then give an empty bar
    // instead of a width that is not a number.
    const [active = 0, most = barWidth] = event.getDataArray();
    this.hydLab.text = `${active}`;
    // Activity 60 of 100 gives 301.2, so 301 wide; more than the most still stops at 502.
    this.progressImage.width = Math.min(barWidth, Math.floor(active / most * barWidth));
  }

  /** The last box that is open, or may be, is the one whose rewards are shown. */
  private showBoxes(event: Notice<typeof DAILY_ACTIVITY_BOXES_EVT>) {
    const states = event.getData();
    for (const box of this.boxes) box.show(states[box.place]);
    // States 2, 1, 0, 0 give place 1, the box for 50. If all are still `doing`, the search gives
    // -1 and the first box is shown.
    const last = Math.max(0, states.findLastIndex(state => state !== ETaskState.doing));
    this.cp0.text = `每日活跃度达到${activitySteps[last]}可领取`;
    this.showRewards(g.AcvCtrl.getTaskPrvAwardList(last) ?? []);
  }

  private showRewards(rewards: TaskReward[]) {
    while (this.cells.length < rewards.length) {
      const cell = new SmallCell();
      this.cells.push(cell);
      this.itemGroup.addChild(cell);
    }
    for (const [place, cell] of this.cells.entries()) {
      const reward = rewards[place];
      // Runs over all cells, not just the rewards, so that those left from a longer list are
      // emptied too.
      cell.updateData(reward && { base_id: reward.itemId, quantity: reward.count }, reward?.data);
      cell.includeInLayout = !!reward;
    }
  }

  /** What is claimed goes to the end; what is only done keeps its place. */
  private update(event: Notice<typeof DAILY_TASK_CHANGED_EVT>) {
    const [id, curValue, state] = event.getDataArray();
    const { source } = this.rows;
    const index = source.findIndex(row => row.taskId === id);
    // Needed before the splice below, where -1 would take the last row.
    if (index < 0) return;
    Object.assign(source[index], { curValue, state });
    if (state === ETaskState.gain) source.push(...source.splice(index, 1));
    // The source array was changed directly, so the collection learns of it only here.
    this.rows.refresh();
    // Rows behind a claimed one have moved up by one, and the claimed one now stands last.
    if (state === ETaskState.gain) rowsMoved(this.itemList, index);
  }

  override onDestroy(): void {
    disposeDataGroup(this.itemList);
    for (const cell of this.cells) cell.destroy();
    super.onDestroy();
  }
}

/** A small cell, whose count is as large as elsewhere. */
class SmallCell extends BagGAwIRen3 {
  /**
   * `declare` creates no field of its own, so the label that the base constructor has set stays in
   * place for the constructor below.
   */
  declare goodNum: Label;

  constructor() {
    super();
    this.scaleX = this.scaleY = 0.65;
    // Undoes the scale for the text: size 20 becomes about 30.8, which is drawn at 20 again.
    this.goodNum.size /= this.scaleX;
  }
}

/** The parts of a box in the page, by their names and its place. */
class ActivityBox {
  /** It closed, and open. */
  readonly button: Button;
  readonly open: Group;
  private readonly picture: Image;
  private readonly red: DisplayObject;

  constructor(page: TaskPage, readonly place: number) {
    const part = <Part extends DisplayObject>(name: string) => page[name as keyof TaskPage] as unknown as Part;
    this.button = part(`awardBox${place}`);
    this.open = part(`boxGroup${place}`);
    this.picture = part(`boxImg${place}`);
    // The badges count from 1, the other parts from 0: place 0 has `awardBox0`, but `red1`.
    this.red = part(`red${place + 1}`);
  }

  show(state: number | undefined): void {
    // A box without a state counts as closed, as the server may tell of fewer boxes than the page
    // has.
    const isClosed = state === undefined || state === ETaskState.doing;
    this.red.visible = state === ETaskState.finish;
    this.picture.source = state === ETaskState.gain ? 'rwcj_icon_003' : 'rwcj_icon_002';
    this.button.visible = state !== ETaskState.gain;
    // A due box keeps its button visible but disabled beside the open group; a claimed one shows
    // the group alone.
    this.button.enabled = isClosed;
    this.open.visible = !isClosed;
  }
}

export class TaskRndr extends TaskRow<DailyTaskVo> {
  protected override go({ taskId }: DailyTaskVo): void {
    g.AcvCtrl.taskGoFunc(taskId);
  }

  protected override claim({ taskId }: DailyTaskVo): void {
    g.AcvCtrl.send30503(taskId);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { curValue, maxValue, state } = this.data;
    this.bar.visible = false;
    this.barLb.style = 'AcvRndr_bar_Task';
    this.barLb.textAlign = 'left';
    this.barLb.text = `${curValue}/${maxValue}`;
    this.offer(state === ETaskState.doing ? 'go' : state === ETaskState.finish ? 'claim' : undefined, state === ETaskState.gain);
  }

  /** The third place is kept for the experience that the task gives in the general battle pass. */
  protected override rewardAt(place: number): TaskReward | undefined {
    return place === 2 ? this.passExperience() : super.rewardAt(place);
  }

  private passExperience(): TaskReward | undefined {
    const pass = g.AcvCtrl.gZLInfoDt();
    const { m_curModel } = g.AcvCtrl;
    // The model gives 0 for an unknown pass, which ends the chain here just as a pass whose status
    // isn't 1 does.
    const row = pass?.status === 1 && m_curModel.gZLAtvCfgById(pass.id);
    const data = row && g.PropsCtrl.getItemDataConfigByBaseId(row.exp_item_id);
    // Pass 2 and task 7 are looked up as row 207; no row, or an award of 0, means no reward is
    // shown.
    const count = pass && this.data && m_curModel.gZLRCAwrdCfgById(pass.id, this.data.taskId)?.award;
    return data && count ? { count, itemId: row.exp_item_id, data } : undefined;
  }
}
