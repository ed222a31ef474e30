import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../../engine/ui/ProgressBar.ts';
import type { RadioButton } from '../../../../engine/ui/RadioButton.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import * as StringUtil from '../../../../core/text/StringUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { compareUpMore } from '../../../../core/utils/sorting.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { alertType } from '../../../../ui/notices/AlertConst.ts';
import { ETaskState } from '../../../goals/tasks/AcvConst.ts';
import { DEVIL_SEA_TASK_CLAIMED_EVT, DEVIL_SEA_TASK_PROGRESS_EVT, DEVIL_SEA_TASKS_EVT, DEVIL_SEA_WEEK_OVER_EVT } from '../DevilSeaConst.ts';
import type { TaskRow } from '../DevilSeaModel.ts';

/** A task as its row shows it. */
interface TrialTask extends TaskRow {
  /** An `ETaskState`. */
  status: number;
  progress: number;
  /** What is done comes first, what was claimed last. */
  sortId: number;
  /** The group under which the server knows it. */
  sendtoserver_type: number;
}

const places = { done: 0, running: 1, claimed: 2 };
/** The place of the points' item in the table. */
const points = 5;

/** The tasks that bring the points of the pass: those of each day, and of the whole run. */
export class DevilSeaTrialUi extends Popup {
  /** The group of tasks. */
  declare exData: number;
  declare tabBtn0: RadioButton;
  declare taskScroller: Scroller;
  declare taskList: List;
  private readonly rows = new ArrayCollection<TrialTask>();

  constructor() {
    super('DevilSeaTrialUiSkin', g.DevilSeaCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.taskList.dataProvider = this.rows;
    this.addObjEvtLit(this.tabBtn0.group, 'change', () => this.showPage(), this);
    for (const event of [DEVIL_SEA_TASKS_EVT, DEVIL_SEA_TASK_CLAIMED_EVT, DEVIL_SEA_TASK_PROGRESS_EVT]) {
      this.aDEvtLit(event, notice => notice.getData() === this.exData && this.showTasks(), this);
    }
    this.aDEvtLit(DEVIL_SEA_WEEK_OVER_EVT, this.endWeek, this);
  }

  override onShow(): void {
    super.onShow();
    this.tabBtn0.selected = true;
    this.showPage();
    g.DevilSeaCtrl.send30040(this.exData);
  }

  private showPage() {
    this.taskScroller.stopAnimation();
    this.taskScroller.scrollV = 0;
    this.showTasks();
  }

  private showTasks() {
    const known = g.DevilSeaCtrl.getTaskInfo(this.exData);
    if (!known) return;
    const page = Number(this.tabBtn0.group!.selectedValue) + 1;
    this.rows.source = g.DevilSeaCtrl.m_curModel.getDevilseaZhanLingTaskCfgVo(page).map((row): TrialTask => {
      const { status = ETaskState.doing, value: progress = 0 } = known.find(({ id }) => id === row.id) ?? {};
      const sortId = status === ETaskState.gain ? places.claimed : progress >= row.value ? places.done : places.running;
      return { ...row, status, progress, sortId, sendtoserver_type: this.exData };
    }).sort(compareUpMore('sortId', compareUpMore('id')));
  }

  private endWeek() {
    g.AlertCtrl.showAlert({ type: alertType.normal, title: '提示', str: '魔海觅宝活动已结束', isSingle: true, backFun: () => this.onHide() });
  }

  override onDestroy(): void {
    disposeDataGroup(this.taskList);
    super.onDestroy();
  }
}

/** One of them: a way there, or its points. */
export class DSTrialListItem extends VRdBase<TrialTask | undefined> {
  declare nameLabel: Label;
  declare progressGroup: Group;
  declare progressBar: ProgressBar;
  declare progressLabel: Label;
  declare item: Group;
  declare gotImg: DisplayObject;
  declare claimBtn: Button;
  declare claimGroup: Group;
  declare goBtn: Button;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'DSTrialListItemSkin';
    this.slot = this.hold(new ItemSlot(this.item));
    this.button(this.goBtn, this.go);
    this.button(this.claimBtn, () => this.data && g.DevilSeaCtrl.send30041(this.data.sendtoserver_type, this.data.id));
  }

  /** What it counts may be in the hall behind this window. */
  private go() {
    if (!this.data) return;
    g.DevilSeaCtrl.closeView(ViewConst.devilSeaTrialUi);
    g.AcvCtrl.jumpToFunc(this.data.type);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { word, value, progress, status, jump, num } = this.data;
    const maximum = value || 1;
    const reached = Math.min(progress, maximum);
    this.nameLabel.text = word;
    Object.assign(this.progressBar, { maximum, value: reached });
    this.progressLabel.text = `${StringUtil.convertNumber(reached)}/${StringUtil.convertNumber(maximum)}`;
    this.progressGroup.visible = status !== ETaskState.gain;
    this.gotImg.visible = status === ETaskState.gain;
    this.claimGroup.visible = status === ETaskState.finish;
    this.goBtn.visible = status === ETaskState.doing && !!jump;
    const base_id = g.DevilSeaCtrl.m_curModel.getDevilseaChallengeBaseCfgVo(points)?.val ?? 0;
    this.slot.updateData(num ? { base_id, quantity: num } : null);
  }
}
