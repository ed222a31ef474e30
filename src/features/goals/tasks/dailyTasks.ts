/** Operations of the tasks' controller: what there is to do each day, and the boxes for having done it. */
import { g, tell } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import {
  awardsIn, DAILY_ACTIVITY_BOXES_EVT, DAILY_ACTIVITY_EVT, DAILY_TASK_CHANGED_EVT, DAILY_TASKS_EVT, type DailyTaskVo, ETaskState,
  TASK_BOX_REWARDS_EVT, type TaskReward,
} from './AcvConst.ts';
import { rewardsOf } from './rewards.ts';

const { doing, finish, gain } = ETaskState;

export function send30501(): void {
  g.AcvCtrl.snMsg(30501);
}

/** Claims a task. */
export function send30503(task_id: number): void {
  g.AcvCtrl.snMsg(30503, { task_id });
}

/** Claims a box; the first is 0. */
export function send30504(box: number): void {
  g.AcvCtrl.snMsg(30504, { index: box + 1 });
}

// ---- for the page

export function upTskPage(): void {
  upTskPrgs();
  upTskAwrdSt();
  upTskLs();
}

export function upTskPrgs(): void {
  g.AcvCtrl.sendEvent(DAILY_ACTIVITY_EVT, g.AcvCtrl.curActive, g.AcvCtrl.maxActive);
}

export function upTskAwrdSt(): void {
  const { tskStateLs } = g.AcvCtrl;
  if (tskStateLs) g.AcvCtrl.sendEvent(DAILY_ACTIVITY_BOXES_EVT, tskStateLs);
}

/** What can be claimed leads, what was claimed comes last. */
export function upTskLs(): void {
  const { taskDt } = g.AcvCtrl;
  if (!taskDt?.length) return;
  const rows = taskDt.flatMap(record => describe(record) ?? []);
  g.AcvCtrl.sendEvent(DAILY_TASKS_EVT, [finish, doing, gain].flatMap(state => rows.filter(row => row.state === state)));
}

/** One that the tables don't know isn't shown. */
function describe({ task_id, progress, status }: Answer<30501>['task_list'][number]): DailyTaskVo | undefined {
  const row = g.AcvCtrl.m_curModel.gTaskCfg(task_id);
  return row && { taskId: task_id, name: row.name, maxValue: row.value, curValue: progress, itemGroup: rewardsOf(row.award), state: status };
}

// ---- boxes

/** Claims a box that is due; of all others it shows what is in them. */
export function clkTaskBox(box: number): void {
  if (g.AcvCtrl.tskStateLs?.[box] === finish) send30504(box);
  else openTaskPrv(box);
}

/** None if there is no such box. */
export function getTaskPrvAwardList(box: number): TaskReward[] | undefined {
  const row = g.AcvCtrl.m_curModel.gTaskAtvCfg(box + 1);
  return row && rewardsOf(awardsIn(row, id => g.FunOpenCtrl.check(id, false), id => !!tell('DesenoActivityCtrl', 'getCurlModel')?.checkActIsOpen(id)));
}

export function openTaskPrv(box: number): void {
  g.AcvCtrl.showViewThen(ViewConst.taskPreviewUi, () => {
    const rewards = getTaskPrvAwardList(box);
    if (rewards) g.AcvCtrl.sendEvent(TASK_BOX_REWARDS_EVT, rewards);
  });
}

export function closeTaskPrv(): void {
  g.AcvCtrl.closeView(ViewConst.taskPreviewUi);
}

// ---- answers

export function scmd30501({ task_list, active_list, active, max_active }: Answer<30501>): void {
  Object.assign(g.AcvCtrl, { taskDt: task_list, tskStateLs: active_list.map(({ status }) => status), curActive: active, maxActive: max_active });
  if (g.ViewMgr.viewIsVisible(ViewConst.taskMainUi)) {
    upTskPage();
  } else {
    upTskAwrdSt();
    upTskPrgs();
  }
  updateBadges();
}

/** One has moved on. */
export function scmd30502({ task_id, progress }: Answer<30502>): void {
  const { taskDt, m_curModel } = g.AcvCtrl;
  if (!taskDt) return;
  const task = taskDt.find(one => one.task_id === task_id);
  if (task) {
    task.progress = progress;
    if (progress >= (m_curModel.gTaskCfg(task_id)?.value ?? Infinity)) task.status = finish;
    g.AcvCtrl.sendEvent(DAILY_TASK_CHANGED_EVT, task_id, progress, task.status);
  }
  updateBadges();
}

export function scmd30503({ res, msg, task_id }: Answer<30503>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  const task = g.AcvCtrl.taskDt?.find(one => one.task_id === task_id);
  if (task) {
    task.status = gain;
    g.AcvCtrl.sendEvent(DAILY_TASK_CHANGED_EVT, task_id, task.progress, gain);
  }
  updateBadges();
}

export function scmd30504({ res, msg, index }: Answer<30504>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  const { tskStateLs } = g.AcvCtrl;
  if (!tskStateLs) return;
  tskStateLs[index - 1] = gain;
  upTskAwrdSt();
  updateBadges();
}

/** The day's activity has grown. Boxes that aren't told of stay as they are. */
export function scmd30505({ active, max_active, active_list }: Answer<30505>): void {
  const states = active_list.map(({ status }) => status);
  Object.assign(g.AcvCtrl, { curActive: active, maxActive: max_active, tskStateLs: Object.assign(g.AcvCtrl.tskStateLs ?? [], states) });
  upTskPrgs();
  upTskAwrdSt();
  g.AcvCtrl.upActIcRed();
}

function updateBadges() {
  g.AcvCtrl.upTskPageRed();
  g.AcvCtrl.upActIcRed();
}
