/*
 * Holds what the server has told about small teams and their tasks, and announces changes by
 * events. Answers come in through the handlers set up in `regNetLit`, which store first and send
 * the event last, so that listeners read the new state. `applyList` has two meanings: roles that
 * apply for whoever has a team, and teams that invite for whoever has none; it is emptied when the
 * player passes from one to the other. The badges are worked out from the same state on these
 * events, and `clearCtrlState` empties it.
 */
import { g } from '../../../core/g.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import type { EventWith } from '../../../core/mvc/event.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { joined } from '../../../core/utils/join.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { int64 } from '../../../net/int64.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { ImmortalFateInfo, ImmortalFateRoleInfo, ImmortalFateTaskListInfo } from '../../../net/schema/social/teams.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { ChatChannel } from '../chat/MsgEumn.ts';
import * as openings from './openings.ts';
import * as requests from './requests.ts';
import {
  SMALL_TEAM_APPLICATIONS_EVT, SMALL_TEAM_CANDIDATES_EVT, SMALL_TEAM_CHANGED_EVT, SMALL_TEAM_LIST_EVT, SMALL_TEAM_TASKS_EVT, TaskStatus,
  teamAnswer, XianYuanBaseId,
} from './XianYuanConst.ts';
import { XianYuanModel, type XianYuanTeamListVo } from './XianYuanModel.ts';

/** Who has applied to the own team, or, for who has none, a team that invites him. */
type Applied = ImmortalFateRoleInfo | ImmortalFateInfo;

/**
 * The two kinds are told apart by their fields alone: a team has `id`, a role has `role_id`.
 * Giving a role record an `id` would make it pass for a team.
 */
const isTeam = (one: Applied): one is ImmortalFateInfo => 'id' in one;
const isRole = (one: Applied): one is ImmortalFateRoleInfo => 'role_id' in one;
/** Members may come from different zones. */
const keyOf = (zoneId: number, roleId: int64) => `${zoneId}_${roleId.dataStr}`;

/**
 * The part shared by answers that can fail; `ifDone` takes 1 as success.
 */
interface Done {
  res: number;
  msg: string;
}

/** Small teams of kindred players, whose tasks fill a gift box and whose level strengthens all heroes. */
export class XianYuanCtrl extends joined(CtrlBase<XianYuanModel>, requests, openings) {
  override m_curModel = new XianYuanModel();
  /** As it was told last; its id is 0 for who has none. */
  myImmortalFateInfo?: ImmortalFateInfo;
  applyList: Applied[] = [];
  /** Who could be invited, and the kind that the popup shows, by `InviteTabType`. */
  inviteList: ImmortalFateRoleInfo[] = [];
  inviteTabtype?: number;
  /**
   * Who has been invited, by `keyOf`. Forgotten when the own team is told with more than one
   * member.
   */
  private readonly hasInviteDic = new Set<string>();
  /**
   * Teams applied to, by the text form of their id: a set compares objects by identity, so two
   * equal int64 objects would not match.
   */
  private readonly hasReqApplyTeamDic = new Set<string>();
  /** By page, and the highest that has come. */
  private readonly teamListDic = new Map<number, XianYuanTeamListVo[]>();
  /**
   * Where `getTeams` stops; it only grows until the state is cleared.
   */
  teamHasReqPage = 0;
  /**
   * Filled task by task under the id, so an answer that leaves a task out doesn't remove it.
   */
  taskDic = new Map<number, ImmortalFateTaskListInfo>();
  /** What the tasks have put into the box, and when the next ones come, in seconds. */
  taskScore = 0;
  taskNextRefreshTime = 0;

  override regNetLit(): void {
    this.aNetLit(32100, this.rv32100);
    this.aNetLit(32101, this.rv32101);
    this.aNetLit(32103, answer => this.ifDone(answer, () => {
      this.inviteList = answer.list;
      this.sendEvent(SMALL_TEAM_CANDIDATES_EVT);
    }));
    // This answer and the next fill the same list, one with teams that invite, the other with
    // roles that apply.
    this.aNetLit(32105, answer => this.ifDone(answer, () => this.setApplied(answer.invite_list)));
    this.aNetLit(32106, answer => this.ifDone(answer, () => this.setApplied(answer.apply_list)));
    this.aNetLit(32107, answer => this.ifDone(answer, () => this.rv32107(answer)));
    this.aNetLit(32108, answer => this.ifDone(answer, () => {
      // Marks players as invited only once the server has confirmed it; the candidates themselves
      // stay listed.
      for (const { server_id, role_id } of answer.list) this.hasInviteDic.add(keyOf(server_id, role_id));
      this.sendEvent(SMALL_TEAM_CANDIDATES_EVT);
    }));
    // Whoever has been dealt with leaves the list. The zone counts too, as members may come from
    // several.
    this.aNetLit(32109, ({ server_id, role_id }) =>
      this.dropApplied(one => isRole(one) && one.role_id.isEqual(role_id) && one.zone_id === server_id));
    // An application that comes again takes the place of the earlier one, so nobody is listed
    // twice.
    this.aNetLit(32110, role => this.addApplied(role, one => isRole(one) && one.role_id.isEqual(role.role_id)));
    this.aNetLit(32111, team => this.addApplied(team, one => isTeam(one) && one.id.isEqual(team.id)));
    this.aNetLit(32112, this.rv32112);
    this.aNetLit(32120, this.rv32120);
    this.aNetLit(32121, answer => this.ifDone(answer, () => this.rv32121(answer)));
    this.aNetLit(32122, answer => this.ifDone(answer, () => this.setScore(answer)));
    this.aNetLit(32123, task => {
      this.taskDic.set(task.id, task);
      this.sendEvent(SMALL_TEAM_TASKS_EVT);
    });
    // Brings the score without a result to check, so it skips `ifDone`.
    this.aNetLit(32124, this.setScore);
    this.aNetLit(32199, ({ msg }) => g.GlobalCtrl.showErrorMsg(msg));
  }

  /**
   * On any result but 1 the message is shown and `act` doesn't run, which leaves the stored state
   * as it was.
   */
  private ifDone({ res, msg }: Done, act: () => void) {
    if (res === 1) act();
    else g.GlobalCtrl.showErrorMsg(msg);
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ fun: this.sendEvt, level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.XIAN_YUAN) }];
  }

  private sendEvt() {
    this.send32101();
    this.send32120();
    const { gChannelList: channels } = g.ChatCtrl.getCurlModel();
    // The list belongs to the chat's model and is changed in place. The check keeps a repeated
    // call from adding the channel twice.
    if (this.xianYuanIsOpen() && !channels.includes(ChatChannel.XIANYUAN)) channels.push(ChatChannel.XIANYUAN);
  }

  override clearCtrlState(): void {
    this.myImmortalFateInfo = this.inviteTabtype = undefined;
    this.applyList = [];
    this.inviteList = [];
    for (const known of [this.hasInviteDic, this.hasReqApplyTeamDic, this.teamListDic, this.taskDic]) known.clear();
    this.taskNextRefreshTime = this.taskScore = this.teamHasReqPage = 0;
    const { gChannelList: channels } = g.ChatCtrl.getCurlModel();
    // Undoes what `sendEvt` added. Without the check a missing channel would give index -1, and
    // `splice(-1, 1)` would remove the last of the others.
    if (channels.includes(ChatChannel.XIANYUAN)) channels.splice(channels.indexOf(ChatChannel.XIANYUAN), 1);
  }

  // ---- badges

  override registerRed(): void {
    const {
      XianYuanHaoLiUIRed, XianYuanHaoLi_box_Red, XianYuanHaoLi_task_Red, XianYuanHasTeamHaoLiUIRed, XY_Sys_Red, XY_Apply_Red, XY_Invite_No_Team_Red,
    } = RedType;
    // Describes events as sent by this controller's model, for the badges to listen to.
    const after = (...names: EventWith[]) => names.map(name => ({ name, target: this.m_curModel }));
    const { RedMgr } = g;
    const tasks = this.m_curModel.getFateTaskDataVoList().map(row => row.task_id);
    RedMgr.register(XianYuanHaoLiUIRed, { childs: [XianYuanHaoLi_box_Red, XianYuanHaoLi_task_Red] });
    // Each row of the task table gets a badge of its own below the common one, with the task id
    // added to the parent's key. The loop further down builds the same keys, so the two must stay
    // alike.
    for (const id of tasks) RedMgr.addTmpRegisterType(XianYuanHaoLi_task_Red, XianYuanHaoLi_task_Red + id);
    RedMgr.tmpRegisterType(XianYuanHaoLi_task_Red);
    RedMgr.register(XY_Sys_Red, { childs: [XY_Invite_No_Team_Red, XY_Apply_Red, XianYuanHasTeamHaoLiUIRed] });
    for (const id of tasks) {
      RedMgr.register(XianYuanHaoLi_task_Red + id, { redFunc: () => this.isTaskDue(id), events: after(SMALL_TEAM_TASKS_EVT) });
    }
    const both = after(SMALL_TEAM_TASKS_EVT, SMALL_TEAM_CHANGED_EVT);
    RedMgr.register(XianYuanHaoLi_box_Red, { redFunc: () => this.isBoxDue(), events: both });
    // Leans on the computed status of the gift badge and adds the need for a team. A task reward
    // that is due thus lights the gift badge without a team, but reaches the system badge only
    // with one.
    RedMgr.register(XianYuanHasTeamHaoLiUIRed, { redFunc: () => this.isHasMyTeam() && RedMgr.getStatus(XianYuanHaoLiUIRed), events: both });
    const lists = after(SMALL_TEAM_APPLICATIONS_EVT, SMALL_TEAM_LIST_EVT);
    // This badge and the next count the same list, but one wants no team and the other wants one,
    // so they are never lit together.
    RedMgr.register(XY_Invite_No_Team_Red, { redFunc: () => this.checkInviteNoTeamRed(), events: lists });
    RedMgr.register(XY_Apply_Red, { redFunc: () => this.checkApplyRed(), events: lists });
  }

  private isTaskDue(id: number): boolean {
    // A task that hasn't been told yet has no status and counts as not due.
    return this.xianYuanIsOpen() && this.getTaskInfo(id)?.status === TaskStatus.canGet;
  }

  /** Whether there is enough in the box. */
  get reachTaskScore(): boolean {
    // Reaching the mark exactly is enough: with 50 needed, a score of 50 is due and 49 is not.
    return this.taskScore >= this.giftScore;
  }

  get giftScore(): number {
    // Falls back to 1 if the table lacks the row, so that an empty box with score 0 isn't taken
    // for full.
    return Number(this.m_curModel.getFateBaseDataVo(XianYuanBaseId.giftScore)?.val ?? 1);
  }

  private isBoxDue(): boolean {
    return this.xianYuanIsOpen() && this.isHasMyTeam() && this.reachTaskScore;
  }

  /** A team invites the player, who has none. */
  checkInviteNoTeamRed(): boolean {
    return this.xianYuanIsOpen() && !this.isHasMyTeam() && this.applyList.length > 0;
  }

  /** Somebody wants to join the player's team. */
  checkApplyRed(): boolean {
    return this.xianYuanIsOpen() && this.isHasMyTeam() && this.applyList.length > 0;
  }

  // ---- teams

  private rv32100({ page, immortal_fate_list: teams }: Answer<32100>) {
    // A page that comes again replaces its former content. Each team is stored with its page
    // number.
    this.teamListDic.set(page, teams.map(teamVo => ({ teamVo, page })));
    // Pages may come in any order: after page 3, page 2 leaves this at 3.
    this.teamHasReqPage = Math.max(this.teamHasReqPage, page);
    this.sendEvent(SMALL_TEAM_LIST_EVT);
  }

  getTeamListData(page: number): XianYuanTeamListVo[] {
    return this.teamListDic.get(page) ?? [];
  }

  /** Of all pages that have come; without full ones, if these don't matter. */
  getTeams(withoutFull: boolean): XianYuanTeamListVo[] {
    // With 3 as the highest page it collects 1, 2 and 3, in that order whatever order they came
    // in. A page that hasn't come adds nothing.
    const pages = Array.from({ length: this.teamHasReqPage }, (_, index) => this.getTeamListData(index + 1));
    return pages.flat().filter(({ teamVo }) => !withoutFull || !this.isFull(teamVo));
  }

  isFull({ member_list }: ImmortalFateInfo): boolean {
    return member_list.length >= this.getMaxMemberCount();
  }

  private rv32101(team: Answer<32101>) {
    g.ViewMgr.closeView(ViewConst.xianyuanCreateUi);
    // News of the own team settles the open applications, so teams applied to earlier no longer
    // count as asked.
    this.hasReqApplyTeamDic.clear();
    // Must be read before the next line, because `isHasMyTeam` looks at the very field that is
    // replaced there.
    const had = this.isHasMyTeam();
    this.myImmortalFateInfo = team;
    // A lone founder keeps the marks on those already invited; from the second member on they are
    // dropped with each such answer.
    if (team.member_list.length > 1) this.hasInviteDic.clear();
    // Who invited him means nothing to his team, and who applied there nothing to him alone.
    if (had !== this.isHasMyTeam()) this.setApplied([]);
    this.sendEvent(SMALL_TEAM_CHANGED_EVT);
  }

  private rv32107({ type, id }: Answer<32107>) {
    // An application is only noted, since the other team has yet to decide. Accepting or refusing
    // settles an invitation, which then leaves the list.
    if (type === teamAnswer.apply) {
      this.hasReqApplyTeamDic.add(id.dataStr);
      g.ViewMgr.showTips('已发送仙缘申请');
    } else {
      if (type === teamAnswer.accept) g.ViewMgr.closeView(ViewConst.xianyuanApplyUi);
      this.hasReqApplyTeamDic.delete(id.dataStr);
      // Roles are kept whatever their id; only the team that was answered goes.
      this.applyList = this.applyList.filter(one => !isTeam(one) || !one.id.isEqual(id));
    }
    // The badges for invitations and applications listen to this event as well, so the shortened
    // `applyList` is counted again.
    this.sendEvent(SMALL_TEAM_LIST_EVT);
  }

  private rv32112({ name }: Answer<32112>) {
    // Without a team told there is nothing to rename, and no event is sent.
    if (!this.myImmortalFateInfo) return;
    this.myImmortalFateInfo.name = name;
    g.ViewMgr.closeView(ViewConst.xianyuanChangeNameUi);
    this.sendEvent(SMALL_TEAM_CHANGED_EVT);
  }

  // ---- who applies, and who invites

  private setApplied(list: Applied[]) {
    this.applyList = list;
    this.sendEvent(SMALL_TEAM_APPLICATIONS_EVT);
  }

  /** In the place of who is the same. */
  private addApplied(applied: Applied, isSame: (one: Applied) => boolean) {
    const place = this.applyList.findIndex(isSame);
    // Builds a new array in both cases. In a list of A and B, a newer B gives A and the new B,
    // while C gives A, B and C.
    this.setApplied(place < 0 ? [...this.applyList, applied] : this.applyList.with(place, applied));
  }

  private dropApplied(isMeant: (one: Applied) => boolean) {
    const place = this.applyList.findIndex(isMeant);
    // Removes the first match only. If nobody matches, the place is -1, which no index equals, so
    // the list stays whole; the event is sent all the same.
    this.setApplied(this.applyList.filter((_, index) => index !== place));
  }

  get applicants(): ImmortalFateRoleInfo[] {
    return this.applyList.filter(isRole);
  }

  get invitations(): ImmortalFateInfo[] {
    return this.applyList.filter(isTeam);
  }

  getIsHasInvite(zoneId: number, roleId: int64): boolean {
    return this.hasInviteDic.has(keyOf(zoneId, roleId));
  }

  getIsReqApplyTeam(teamId: int64): boolean {
    return this.hasReqApplyTeamDic.has(teamId.dataStr);
  }

  // ---- the own team

  isHasMyTeam(): boolean {
    // False both before any answer has come and for an id of 0, which is how having no team is
    // told.
    return !!this.myImmortalFateInfo?.id.dataNum;
  }

  isCapt(): boolean {
    const own = g.RoleCtrl.getRoleInfo()?.rid;
    // A team bears the role id of its captain, so comparing the two ids is enough. Before the
    // role's own data is there the answer is false.
    return this.isHasMyTeam() && !!own && this.myImmortalFateInfo!.id.isEqual(own);
  }

  checkRoleIsMyMember(roleId: int64, zoneId: number): boolean {
    // The role id alone doesn't settle it; the zone has to match as well.
    return this.isHasMyTeam() && this.myImmortalFateInfo!.member_list.some(one => one.role_id.isEqual(roleId) && one.zone_id === zoneId);
  }

  getMaxMemberCount(): number {
    return Number(this.m_curModel.getFateBaseDataVo(XianYuanBaseId.teamNum)?.val);
  }

  xianYuanIsOpen(): boolean {
    return g.FunOpenCtrl.check(FunOpenType.XIAN_YUAN, false);
  }

  // ---- tasks

  getTaskInfo(taskId: number): ImmortalFateTaskListInfo | undefined {
    return this.taskDic.get(taskId);
  }

  private rv32120({ next_refresh_time, score, task_list }: Answer<32120>) {
    this.taskNextRefreshTime = next_refresh_time;
    // The tasks go in before `setScore`, which sends the one event for both, so listeners find
    // tasks and score from the same answer.
    for (const task of task_list) this.taskDic.set(task.id, task);
    this.setScore({ score });
  }

  private rv32121({ id, score }: Answer<32121>) {
    const task = this.getTaskInfo(id);
    // The answer names only the task and the new score, so the status is set here. An unknown task
    // is passed over, and the score still counts.
    if (task) task.status = TaskStatus.hasGet;
    this.setScore({ score });
    // Asks for the own team anew after a reward has been taken, which brings `rv32101` into play.
    this.send32101();
  }

  private setScore({ score }: { score: number }) {
    this.taskScore = score;
    this.sendEvent(SMALL_TEAM_TASKS_EVT);
  }
}
