import { activityIds } from '../../activityHall/DesenoActivityConst.ts';
import { g } from '../../../../core/g.ts';
import { EActivityId } from '../../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../../core/mvc/ModelBase.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import {
  type BackBox, type BackDay, type BackReward, type BackRwdInfoVo, backStatus, type BackTask, RETURNING_DAYS_EVT, RETURNING_REWARDS_EVT,
  RETURNING_TASK_PROGRESS_EVT,
} from './BackRwdConst.ts';

/** Only tells. */
export class BackRwdModel extends ModelBase {}

/** How it stands: closed, for two reasons, or running. */
const [closed, open, closedToo] = [0, 1, 3];

/** A task whose feature opens later than it seems: for these levels the way to it is closed. */
const late = { task: 2011, from: 40, to: 55 };

/** What a player gets who comes back after a long time: a gift, a reward a day, and tasks. */
export class BackRwdCtrl extends CtrlBase<BackRwdModel> {
  override m_curModel = new BackRwdModel();

  override regNetLit(): void {
    this.aNetLit(19350, this.recvRecord);
    this.aNetLit(19353, this.recvTask);
    for (const command of [19351, 19352, 19354, 19355] as const) this.aNetLit(command, this.recvReward);
  }

  // ---- screens

  opBackRwdUi(): void {
    this.showView(ViewConst.backRwd, ['backAct.json', 'backAct/hg_bg_hghd.png']);
  }

  /** The main screen has opened. */
  exeBackRwd(): void {
    this.sd19350(activityIds.returning);
  }

  closeBackRwd(): void {
    this.closeView(ViewConst.backRwd);
  }

  opBackDayRwdUi(record: BackRwdInfoVo): void {
    this.showViewThen(ViewConst.backDayRwd, () => this.tellDays(record));
  }

  private tellDays({ login_list, login_day }: BackRwdInfoVo) {
    for (const row of login_list) Object.assign(row, { isOpen: login_day >= row.day, curDay: login_day });
    this.sendEvent(RETURNING_DAYS_EVT, login_list);
  }

  // ---- the server

  sd19350(activity_id: number): void {
    this.snMsg(19350, { activity_id });
  }

  /** Takes the gift for coming back. */
  sd19351(): void {
    this.snMsg(19351);
  }

  /** Takes the reward of a day. */
  sd19352(day: number): void {
    this.snMsg(19352, { day });
  }

  /** Takes that of a task. */
  sd19354(id: number): void {
    this.snMsg(19354, { id });
  }

  /** Takes a box, by its number. */
  sd19355(reward_num: number): void {
    this.snMsg(19355, { reward_num });
  }

  /** What has changed comes by itself. */
  private recvReward({ res, msg }: { res: number; msg: string }) {
    if (!res) g.GlobalCtrl.showErrorMsg(msg);
  }

  private recvRecord(answer: Answer<19350>) {
    const record = describe(answer);
    const { status } = record;
    if (status === closed || status === closedToo) {
      g.CityCtrl.delAcivityBtn(EActivityId.backRwd);
      if (g.ViewMgr.viewIsVisible(ViewConst.backRwd)) g.ViewMgr.showTips('活动已结束');
      return this.closeBackRwd();
    }
    g.CityCtrl.addAcivityBtn(EActivityId.backRwd);
    g.CityCtrl.setAcivityBtnTime(EActivityId.backRwd, status === open ? record.start_time : record.end_time);
    g.CityCtrl.setAcivityBtnRed(EActivityId.backRwd, record.red_des || record.red_task || record.red_login || !record.is_reward);
    if (status !== open) return;
    this.sendEvent(RETURNING_REWARDS_EVT, record);
    this.tellDays(record);
  }

  private recvTask(task: Answer<19353>) {
    this.sendEvent(RETURNING_TASK_PROGRESS_EVT, task);
    if (task.status === backStatus.due) g.CityCtrl.setAcivityBtnRed(EActivityId.backRwd, true);
  }

  // ---- taps

  /** Takes the box, or tells what is in it. */
  clickBox({ num, status, award: [first] }: BackBox): void {
    if (status === backStatus.due) this.sd19355(num);
    else if (first) g.BackpackCtrl.showItemTips(first, first.base_data);
  }

  /** Leads to where a task is done. */
  clickLink({ id, link }: BackTask): void {
    const level = g.RoleCtrl.getRoleLv();
    if (id === late.task && level >= late.from && level <= late.to) return g.GlobalCtrl.showErrorMsg('暂未开放，该玩法56级开放');
    g.GetWayCtrl.getWayHandler(g.GetWayCtrl.getGetWayDataByKey(link));
    this.closeBackRwd();
  }
}

const listed = (award: Answer<19350>['return_gift']): BackReward[] => g.PropsCtrl.getItemList(award);

function describe(answer: Answer<19350>): BackRwdInfoVo {
  const withAwards = <Row extends { award: Answer<19350>['return_gift'] }>(rows: Row[]) => rows.map(row => ({ ...row, award: listed(row.award) }));
  const isWaiting = (rows: { status: number }[]) => rows.some(({ status }) => status === backStatus.due);
  const { start_time, end_time, task_end_time, status, entrance, is_reward, tips, login_day } = answer;
  const login_list: BackDay[] = withAwards(answer.login_list);
  const task_list = withAwards(answer.task_list);
  const box_list = withAwards(answer.treasure_list);
  return {
    aid: answer.activity_id, uid: answer.unique_id, start_time, end_time, task_end_time, status, entrance, is_reward, reward_list: listed(answer.return_gift),
    tips, login_list, login_day, task_list, task_num: answer.finish_num, task_numMax: answer.finish_num_max, box_list,
    red_login: isWaiting(login_list), red_task: isWaiting(task_list), red_des: isWaiting(box_list),
  };
}
