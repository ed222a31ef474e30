import { g } from '../../../../core/g.ts';
import { EActivityId } from '../../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { FIRST_TASKS_EVT, lastStatus, type MxTask, taskStatus } from './MxActConst.ts';
import { MxActModel, type MxTaskRow } from './MxActModel.ts';

/** Tasks for a player's first days, and a last reward for all of them. */
export class MxActCtrl extends CtrlBase<MxActModel> {
  override m_curModel = new MxActModel();
  /** None until the server has told it. */
  private record?: Answer<31101>;

  override regNetLit(): void {
    this.aNetLit(31101, this.takeRecord);
    this.aNetLit(31102, ({ id, progress, status }) => this.change(record => Object.assign(taskOf(record, id) ?? {}, { progress, status })));
    this.aNetLit(31103, ({ finish_num }) => this.change(record => Object.assign(record, { finish_num })));
    this.aNetLit(31104, this.recvReward);
    this.aNetLit(31105, this.recvLastReward);
  }

  override reqDataBeforeEnter(): void {
    this.send31101();
  }

  override clearCtrlState(): void {
    this.record = undefined;
  }

  openMxActUi(): void {
    this.showView(ViewConst.newbieActivityUi, ['newbieActivity.json']);
  }

  getMxTaskCfg(id: number): MxTaskRow | undefined {
    return this.m_curModel.getTasks()[id];
  }

  // ---- the server

  send31101(): void {
    this.snMsg(31101);
  }

  /** Takes the reward of a task. */
  send31104(id: number): void {
    this.snMsg(31104, { id });
  }

  /** Takes the last one. */
  send31105(): void {
    this.snMsg(31105);
  }

  private recvReward({ res, msg, id }: Answer<31104>) {
    if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
    this.change(record => Object.assign(taskOf(record, id) ?? {}, { status: taskStatus.taken }));
  }

  private recvLastReward({ res, msg }: Answer<31105>) {
    if (res !== 1) return g.GlobalCtrl.showErrorMsg(msg);
    this.change(record => Object.assign(record, { reward_extra: 1 }));
  }

  /** Nothing can be changed that isn't known yet. */
  private change(act: (record: Answer<31101>) => void) {
    if (!this.record) return this.send31101();
    act(this.record);
    this.takeRecord(this.record);
  }

  private takeRecord(record: Answer<31101>) {
    this.record = record;
    const { finish_num, end_time, reward_extra } = record;
    const num = this.m_curModel.getTaskNumber();
    const status = reward_extra ? lastStatus.taken : finish_num >= num ? lastStatus.due : lastStatus.open;
    const taskList = record.task_list.flatMap(task => this.describe(task) ?? []);
    this.showButton(record);
    this.sendEvent(FIRST_TASKS_EVT, { num, finish_num, end_time, status, taskList });
    const isRed = status === lastStatus.due || taskList.some(task => task.status === taskStatus.due);
    g.CityCtrl.setAcivityBtnRed(EActivityId.noobActivities, isRed);
  }

  /** A task that the tables don't know isn't shown. */
  private describe({ id, status, progress }: Answer<31101>['task_list'][number]): MxTask | undefined {
    const row = this.getMxTaskCfg(id);
    if (!row) return undefined;
    const rewVo = g.PropsCtrl.getRewardVo(row.front_ward[0])!;
    return { id, type: row.type, name: row.name, value: row.value, rewVo, proVo: g.PropsCtrl.getItemDataConfigByBaseId(rewVo.base_id), status, progress };
  }

  /** The city's button goes when all is taken, or when the time is over. */
  private showButton({ task_list, reward_extra, end_time }: Answer<31101>) {
    const isComplete = reward_extra > 0 && task_list.every(({ status }) => status === taskStatus.taken);
    if (isComplete || end_time <= g.NetMgr.getTime()) return g.CityCtrl.delAcivityBtn(EActivityId.noobActivities);
    g.CityCtrl.addAcivityBtn(EActivityId.noobActivities);
    g.CityCtrl.setAcivityBtnTime(EActivityId.noobActivities, end_time);
  }
}

const taskOf = ({ task_list }: Answer<31101>, id: number) => task_list.find(task => task.id === id);
