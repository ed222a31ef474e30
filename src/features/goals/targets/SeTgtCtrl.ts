import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { SevernTargetGiftItemVo, SevernTargetTaskItemVo } from '../../../net/schema/goals/targets.ts';
import { getRewardVo } from '../../../ui/item/rewards.ts';
import { checkIsOpen, sevenTargetTypeArr, TARGETS_CHANGED_EVT, targetStatus } from './SeTgtConst.ts';
import { SeTgtModel } from './SeTgtModel.ts';

/** Targets for the first days of a server: two periods of seven days, each day with tasks and gifts, and boxes for all that is reached. */
export class SeTgtCtrl extends CtrlBase<SeTgtModel> {
  override m_curModel = new SeTgtModel();
  /** What the server has told, by ids. A task that it doesn't name was claimed. */
  private readonly tasks = new Map<number, SevernTargetTaskItemVo>();
  private readonly gifts = new Map<number, SevernTargetGiftItemVo>();
  private readonly boxes = new Set<number>();
  /** By periods: how many targets are reached, and when it ends, in seconds. */
  private readonly finished = new Map<number, number>();
  private readonly ends = new Map<number, number>();

  override regNetLit(): void {
    this.aNetLit(30901, this.recvPeriod);
    this.aNetLit(30902, ({ type, finish_num }) => {
      this.finished.set(type, finish_num);
      this.changed();
    });
    this.aNetLit(30903, this.recvProgress);
    this.aNetLit(30904, this.recvTask);
    this.aNetLit(30905, this.recvBox);
    this.aNetLit(30906, this.recvGift);
  }

  override initBeforeData(): void {
    this.reqDataBeforeArr = [{ level: g.FunOpenCtrl.getFunOpenLev(FunOpenType.SEVEN_TARGET), fun: this.requestAll }];
  }

  private requestAll() {
    for (const type of sevenTargetTypeArr) if (this.isOpen(type)) this.send30901(type);
  }

  override clearCtrlState(): void {
    for (const known of [this.tasks, this.gifts, this.boxes, this.finished, this.ends]) known.clear();
  }

  override newDay(): void {
    this.updateSevenTargetOpen();
  }

  /** Old links may still lead here when all periods are over. */
  openSevenTargetUi(): void {
    if (!sevenTargetTypeArr.some(type => this.isOpen(type))) return g.ViewMgr.showTips('活动已结束');
    this.showView(ViewConst.sevenTargetMainUi, ['sevenTarget.json', 'tasks.json']);
  }

  // ---- the server

  send30901(type: number): void {
    this.snMsg(30901, { type });
  }

  /** Claims a task. */
  send30904(task_id: number): void {
    this.snMsg(30904, { task_id });
  }

  /** Claims a box. */
  send30905(treasure_id: number): void {
    this.snMsg(30905, { treasure_id });
  }

  /** Takes a free gift, or buys one with goods. */
  send30906(gift_id: number): void {
    this.snMsg(30906, { gift_id });
  }

  private recvPeriod({ type, finish_num, end_time, treasure_list, day_list }: Answer<30901>) {
    this.finished.set(type, finish_num);
    this.ends.set(type, end_time);
    for (const day of this.m_curModel.getSevenDayBaseConfigVoTypeArr(type)) for (const id of day.task_list_arr) this.tasks.delete(id);
    for (const { task_list, gift_list } of day_list) {
      for (const task of task_list) this.tasks.set(task.task_id, task);
      for (const gift of gift_list) this.gifts.set(gift.gift_id, gift);
    }
    for (const { treasure_id } of treasure_list) this.boxes.add(treasure_id);
    this.changed();
  }

  private recvProgress({ task_id, progress }: Answer<30903>) {
    const task = this.tasks.get(task_id);
    const needed = this.m_curModel.getSevenDayGoalTaskConfigVo(task_id)?.client_value ?? 0;
    if (task) Object.assign(task, { progress, status: progress >= needed ? targetStatus.due : targetStatus.open });
    this.changed();
  }

  private recvTask({ res, msg, task_id }: Answer<30904>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    const task = this.tasks.get(task_id);
    if (task) task.status = targetStatus.taken;
    this.changed();
  }

  private recvBox({ res, msg, treasure_id }: Answer<30905>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    this.boxes.add(treasure_id);
    this.changed();
  }

  private recvGift({ res, msg, gift_id, remain_num }: Answer<30906>) {
    if (!res) return g.GlobalCtrl.showErrorMsg(msg);
    const gift = this.gifts.get(gift_id);
    if (gift) gift.remain_num = remain_num;
    this.changed();
  }

  private changed() {
    this.updateSevenTargetOpen();
    this.sendEvent(TARGETS_CHANGED_EVT);
  }

  /** The city has a button while a period is open. */
  updateSevenTargetOpen(): void {
    const id = EActivityId.sevenDayTarget;
    if (!sevenTargetTypeArr.some(type => this.isOpen(type))) return g.CityCtrl.delAcivityBtn(id);
    g.CityCtrl.addAcivityBtn(id);
    g.CityCtrl.setAcivityBtnRed(id, this.getSevenTargetRed());
  }

  // ---- what is known

  isOpen(type: number): boolean {
    return checkIsOpen(type, g.NetMgr.getTheServerDay());
  }

  getTaskVo(id: number): SevernTargetTaskItemVo | undefined {
    return this.tasks.get(id);
  }

  taskIsGet(id: number): boolean {
    return (this.tasks.get(id)?.status ?? targetStatus.taken) === targetStatus.taken;
  }

  taskCanGet(id: number): boolean {
    return this.tasks.get(id)?.status === targetStatus.due;
  }

  taskNoneGet(id: number): boolean {
    return this.tasks.get(id)?.status === targetStatus.open;
  }

  getGiftVo(id: number): SevernTargetGiftItemVo | undefined {
    return this.gifts.get(id);
  }

  isBoxHadGet(id: number): boolean {
    return this.boxes.has(id);
  }

  getFinishNum(type: number): number {
    return this.finished.get(type) ?? 0;
  }

  getEndTime(type: number): number {
    return this.ends.get(type) ?? 0;
  }

  // ---- badges

  getSevenTargetRed(): boolean {
    return sevenTargetTypeArr.some(type => this.getTypeRed(type));
  }

  getTypeRed(type: number): boolean {
    return this.isOpen(type) && (this.m_curModel.getSevenDayBaseConfigVoTypeArr(type).some(({ day }) => this.getDayRed(day))
      || this.m_curModel.getSevenDayGoalBoxConfigVoTypeArr(type).some(({ id }) => this.getOneBoxRed(id)));
  }

  getDayRed(day: number): boolean {
    const row = this.m_curModel.getSevenDayBaseConfigVo(day);
    return !!row && this.isOpen(row.type) && this.hasBegun(day)
      && (row.task_list_arr.some(id => this.getTaskRed(id)) || row.gift_list_arr.some(id => this.getGiftRed(id)));
  }

  getOneBoxRed(id: number): boolean {
    const row = this.m_curModel.getSevenDayGoalBoxConfigVo(id);
    return !!row && this.getFinishNum(row.type) >= row.num && !this.isBoxHadGet(id);
  }

  getTaskRed(id: number): boolean {
    return !!this.m_curModel.getSevenDayGoalTaskConfigVo(id) && this.taskCanGet(id);
  }

  /** Only what costs nothing lights up. */
  getGiftRed(id: number): boolean {
    const price = this.m_curModel.getSevenDayGoalGiftConfigVo(id)?.current_price?.[0];
    return !!price && !getRewardVo(price)?.quantity && !!this.gifts.get(id)?.remain_num;
  }

  /** Whether a day of the server has come. */
  hasBegun(day: number): boolean {
    return g.NetMgr.getTheServerDay() >= day;
  }

  /** A tab of a day: tasks that stand under it, or the day's gifts. */
  getTabRed(day: number, tabId: number): boolean {
    if (!this.hasBegun(day)) return false;
    if (isTaskTab(tabId)) return this.m_curModel.getSevenDayGoalTaskConfigVoArrByGoalType(tabId).some(({ task_id }) => this.getTaskRed(task_id));
    return !!this.m_curModel.getSevenDayBaseConfigVo(day)?.gift_list_arr.some(id => this.getGiftRed(id));
  }
}

/** Tabs up to this number hold gifts. */
const lastGiftTab = 100;
export const isTaskTab = (tabId: number): boolean => tabId > lastGiftTab;
