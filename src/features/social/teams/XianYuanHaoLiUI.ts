/** The tasks that a small team does together, and the box that they fill. */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { ProgressBar } from '../../../engine/ui/ProgressBar.ts';
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { convertTimeToHMS, getTimeFormat3 } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { XYMemberInfo } from '../../../net/schema/social/teams.ts';
import { HeadSlot } from '../../../ui/heads/HeadSlot.ts';
import { GoodsRndr } from '../../../ui/item/GoodsRndr.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { getRewardVo, getRewardVoList } from '../../../ui/item/rewards.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { tabType } from '../friends/FriendConst.ts';
import { SMALL_TEAM_CHANGED_EVT, SMALL_TEAM_TASKS_EVT, TaskStatus, XianYuanBaseId } from './XianYuanConst.ts';
import type { XianYuanLiItemVo } from './XianYuanModel.ts';

const isOwn = ({ role_id }: XYMemberInfo) => !!g.RoleCtrl.getRoleInfo()?.rid.isEqual(role_id);

/** A page of the hub for gifts. */
export class XianYuanHaoLiUI extends ViewUiBase {
  declare teamGroup: Group;
  declare captainLabel: Label;
  declare memberLabel: Label;
  declare partnerBtn: DisplayObject;
  declare partnerArrow: Image;
  declare partnerGroup: Group;
  declare head: Group;
  declare tagLabel: Label;
  declare nameLabel: Label;
  declare goBtn: Button;
  declare boxBtn: DisplayObject;
  declare boxRed: Image;
  declare scoreBar: ProgressBar;
  declare timeLabel: Label;
  declare taskList: List;
  private headSlot!: HeadSlot;
  private readonly tasks = new ArrayCollection<XianYuanLiItemVo>();
  private readonly refreshing = new Countdown();

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.XianYuanCtrl;
    this.skinName = 'XianYuanHaoLiUISkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.headSlot = new HeadSlot(this.head);
    this.taskList.itemRenderer = XianYuanLiItem;
    this.taskList.dataProvider = this.tasks;
    this.bindRedType(RedType.XianYuanHaoLi_box_Red, this.boxRed);
    this.button(this.partnerBtn, () => this.unfold(!this.partnerGroup.visible));
    this.button(this.goBtn, () => g.FriendCtrl.openFriendFunc(tabType.xy));
    this.button(this.boxBtn, this.openBox);
    this.aDEvtLit(SMALL_TEAM_TASKS_EVT, this.showTasks, this);
    this.aDEvtLit(SMALL_TEAM_CHANGED_EVT, this.showMembers, this);
  }

  override onShow(): void {
    super.onShow();
    this.unfold(false);
    this.showMembers();
    this.showTasks();
    g.XianYuanCtrl.send32101();
  }

  override onHide(): void {
    this.refreshing.stop();
  }

  private openBox() {
    if (g.XianYuanCtrl.isHasMyTeam() && g.XianYuanCtrl.reachTaskScore) g.XianYuanCtrl.send32122();
    else g.HangupCtrl.openXianYuanAwardPreviewUI();
  }

  // ---- the members

  private unfold(isShown: boolean) {
    this.partnerGroup.visible = this.partnerGroup.includeInLayout = isShown;
    this.partnerArrow.source = isShown ? 'arrow_right' : 'arrow_left';
  }

  private showMembers() {
    const hasTeam = g.XianYuanCtrl.isHasMyTeam();
    this.teamGroup.visible = this.captainLabel.visible = this.memberLabel.visible = hasTeam;
    if (!hasTeam) return;
    const { id, member_list: members } = g.XianYuanCtrl.myImmortalFateInfo!;
    this.memberLabel.text = '';
    for (const member of members) HtmlUtil.setHtml(member.role_id.isEqual(id) ? this.captainLabel : this.memberLabel, lineOf(member));
    const partner = members.find(one => !isOwn(one));
    this.headSlot.updateData(partner);
    this.tagLabel.text = partner ? `s.${partner.zone_id}` : '';
    this.nameLabel.text = partner?.role_name ?? '虚位以待';
  }

  // ---- the tasks

  private showTasks() {
    const { XianYuanCtrl } = g;
    Object.assign(this.scoreBar, { maximum: XianYuanCtrl.giftScore, value: XianYuanCtrl.taskScore });
    this.scoreBar.labelFunction = () => `${XianYuanCtrl.taskScore}/${XianYuanCtrl.giftScore}`;
    this.tasks.source = XianYuanCtrl.getCurlModel().getFateTaskDataVoList()
      .map(cofVo => ({ cofVo, taskInfo: XianYuanCtrl.getTaskInfo(cofVo.task_id) }));
    this.refreshing.start(XianYuanCtrl.taskNextRefreshTime, left => {
      this.timeLabel.text = left ? `任务刷新倒计时：${convertTimeToHMS(left)}` : '';
    });
  }

  override onDestroy(): void {
    this.refreshing.stop();
    this.headSlot.destroy();
    disposeDataGroup(this.taskList);
    super.onDestroy();
  }
}

/** Who it is, what he has done today, and whether he is there. */
function lineOf(member: XYMemberInfo): string {
  const { role_name, daily_score, offline_time } = member;
  const state = offline_time ? `离线${getTimeFormat3(g.NetMgr.getTime() - offline_time)}` : '在线';
  const name = HtmlUtil.color(`${HtmlUtil.escape(role_name)}（${daily_score}） `, isOwn(member) ? '#ffd76a' : '#ffffff');
  return name + HtmlUtil.color(state, '#8ff0c4');
}

/** A task: how far it has come, and what it brings. */
class XianYuanLiItem extends VRdBase<XianYuanLiItemVo | undefined> {
  declare wordLabel: Label;
  declare pointLabel: Label;
  declare bar: ProgressBar;
  declare item: Group;
  declare getBtn: Button;
  declare getRed: Image;
  declare goBtn: Button;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'XianYuanLiItemSkin';
    this.slot = this.hold(new ItemSlot(this.item, false, true));
    this.button(this.getBtn, this.take);
    this.button(this.goBtn, () => {
      g.ViewMgr.closeView(ViewConst.hangupHaoLiUi);
      g.AcvCtrl.jumpToFunc(this.data!.cofVo.type);
    });
  }

  private get status(): number {
    return this.data?.taskInfo?.status ?? TaskStatus.none;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cofVo: { task_id, word, point, value: maximum = 0, award, jump }, taskInfo } = this.data;
    this.wordLabel.text = word;
    this.pointLabel.text = `${point}`;
    Object.assign(this.bar, { maximum, value: Math.min(maximum, taskInfo?.value ?? 0) });
    this.slot.updateData(getRewardVo(award[0]));
    const isTaken = this.status === TaskStatus.hasGet;
    this.getBtn.visible = this.status !== TaskStatus.none;
    this.getBtn.label = isTaken ? '已领取' : '领取';
    setComponentGray(this.getBtn, !isTaken);
    this.goBtn.visible = !this.getBtn.visible && !!jump;
    this.bindRedType(RedType.XianYuanHaoLi_task_Red + task_id, this.getRed);
  }

  private take() {
    if (this.status === TaskStatus.hasGet) g.GlobalCtrl.showErrorMsg('已领取当前任务奖励');
    else g.XianYuanCtrl.send32121(this.data!.cofVo.task_id);
  }
}

/** What is in the box. */
export class XianYuanAwardPreviewUI extends Popup {
  declare list: List;
  declare okBtn: Button;

  constructor() {
    super('XianYuanAwardPreviewUISkin', g.XianYuanCtrl, 'panel');
    this.list.itemRenderer = GoodsRndr;
    this.button(this.okBtn, this.onHide);
  }

  override onShow(): void {
    super.onShow();
    const { val = [] } = g.XianYuanCtrl.getCurlModel().getFateBaseDataVo<string[]>(XianYuanBaseId.giftAward) ?? {};
    this.list.dataProvider = new ArrayCollection(getRewardVoList(val));
  }

  override onDestroy(): void {
    disposeDataGroup(this.list);
    super.onDestroy();
  }
}
