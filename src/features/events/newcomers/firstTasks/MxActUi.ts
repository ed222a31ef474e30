import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { FightPreViewId } from '../../../../core/lists/FightConst.ts';
import type { Notice } from '../../../../core/mvc/event.ts';
import { color, setHtml } from '../../../../core/text/HtmlUtil.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { getTimeFormat2 } from '../../../../core/utils/time.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { FIRST_TASKS_EVT, lastStatus, type MxActivity, type MxTask, taskStatus } from './MxActConst.ts';

const rowCount = 3;
/** How many tasks are done: enough, or not yet. */
const [enough, few] = ['#FFFFFF', '#CF5949'];

/** The tasks of a player's first days, and the reward for all of them. */
export class MxActUi extends Popup {
  declare finishLb: Label;
  declare lastBtn: Button;
  declare lastGlow: DisplayObject;
  declare fightBtn: Button;
  declare timeLb: Label;
  private rows: TaskRow[] = [];
  private activity?: MxActivity;

  constructor() {
    super('MxActiSkin', g.MxActCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.rows = Array.from({ length: rowCount }, (_, index) => new TaskRow(this, index));
    this.rows.forEach((row, index) => this.button(row.button, () => this.tapTask(this.activity?.taskList[index])));
    this.button(this.lastBtn, this.takeLast);
    this.button(this.fightBtn, () => g.FightCtrl.send14031(FightPreViewId.MxAct));
    this.aDEvtLit(FIRST_TASKS_EVT, this.refresh, this);
  }

  override onShow(): void {
    super.onShow();
    g.MxActCtrl.send31101();
  }

  private refresh(event: Notice<typeof FIRST_TASKS_EVT>) {
    const activity = this.activity = event.getData();
    const { num, finish_num, status, end_time, taskList } = activity;
    setHtml(this.finishLb, `${color(finish_num, finish_num < num ? few : enough)}/${num}`);
    this.rows.forEach((row, index) => taskList[index] && row.show(taskList[index]));
    this.lastBtn.label = status === lastStatus.taken ? '已领取' : '领取';
    setComponentGray(this.lastBtn, status === lastStatus.due);
    this.lastGlow.visible = status === lastStatus.due;
    const left = end_time - g.NetMgr.getTime();
    this.timeLb.text = left < 0 ? '活动已结束' : getTimeFormat2(left);
  }

  private tapTask(task: MxTask | undefined) {
    if (!task) return;
    if (task.status === taskStatus.open) g.AcvCtrl.jumpToFunc(task.type);
    else g.MxActCtrl.send31104(task.id);
  }

  private takeLast() {
    const status = this.activity?.status;
    if (status === lastStatus.due) g.MxActCtrl.send31105();
    else g.ViewMgr.showTips(status === lastStatus.taken ? '该奖励已领取' : '完成上方所有任务后才能领取');
  }

  override onDestroy(): void {
    for (const row of this.rows) row.end();
    super.onDestroy();
  }
}

/** A task's parts in the screen, by their names and the row's number. */
class TaskRow {
  readonly button: Button;
  private readonly slot: ItemSlot;
  private readonly red: DisplayObject;
  private readonly title: Label;
  private readonly complete: DisplayObject;
  private readonly progress: Image;
  private readonly progressLb: Label;
  private readonly fullWidth: number;

  constructor(view: Popup, private readonly index: number) {
    const part = <Part extends DisplayObject>(name: string) => view.getChildByName(name + index) as Part;
    this.slot = new ItemSlot(part<Group>('item'));
    this.button = part('btn');
    this.red = part('red');
    this.title = part('title');
    this.complete = part('complete');
    this.progress = part('progressImg');
    this.progressLb = part('progressLb');
    this.fullWidth = this.progress.width;
  }

  /** Only the first one's bar tells how far the player is; the others' names may. */
  show({ name, value, progress, status, rewVo }: MxTask): void {
    const [reached, needed] = this.index ? [Number(status > taskStatus.open), 1] : [progress, value];
    this.slot.updateData(rewVo);
    this.title.text = name.replace('[0]', `${progress}`);
    this.progressLb.text = `${reached}/${needed}`;
    this.progress.width = this.fullWidth * Math.min(1, reached / needed);
    this.progress.visible = reached > 0;
    const isDue = status === taskStatus.due;
    this.button.skinName = isDue ? 'CinnabarButtonSkin' : 'ButtonSkin';
    this.button.label = isDue ? '领取' : '前往完成';
    this.red.visible = isDue;
    this.button.visible = status <= taskStatus.due;
    this.complete.visible = status > taskStatus.due;
  }

  end(): void {
    this.slot.destroy();
  }
}
