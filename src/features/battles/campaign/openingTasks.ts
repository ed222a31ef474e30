/** Operations of the idle campaign: tasks that take the place of the gifts for stages, for a time. */
import { g } from '../../../core/g.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { OPENING_TASK_MOVED_ON_EVT, OPENING_TASKS_EVT } from './HangupConst.ts';
import type { OpeningTask } from './records.ts';

const byState = (a: OpeningTask, b: OpeningTask) => a.status - b.status || a.id - b.id;

export function sd14120(): void {
  g.HangupCtrl.snMsg(14120);
}

export function rv14120({ end_time: eTime, task_list }: Answer<14120>): void {
  const tasks = task_list.map(({ id, progress: cVal, max_progress: tVal, status }): OpeningTask => ({ id, cVal, tVal, status }));
  g.HangupCtrl._ogDt = { eTime, tasks: tasks.sort(byState) };
  exeHgUi();
}

/** One of them moved on. */
export function rv14121({ id, progress: cVal, status }: Answer<14121>): void {
  const { _ogDt } = g.HangupCtrl;
  if (!_ogDt) return;
  const task = _ogDt.tasks.find(one => one.id === id);
  if (task) Object.assign(task, { cVal, status });
  _ogDt.tasks.sort(byState);
  g.HangupCtrl.sendEvent(OPENING_TASK_MOVED_ON_EVT, _ogDt);
  exeHgUi();
}

/** The one to do next: it is marked. */
export function getCurOgDt(): OpeningTask | undefined {
  const tasks = g.HangupCtrl._ogDt?.tasks ?? [];
  const next = tasks.find(({ status }) => status === 0 || status === 1);
  for (const one of tasks) one.isCur = one === next;
  return next;
}

/** Has the campaign's screen count down to their end, while one of them is open. */
export function exeHgUi(): void {
  const { m_stageBaseInfo, _ogDt } = g.HangupCtrl;
  const isOpen = !!_ogDt && !!getCurOgDt() && _ogDt.eTime > g.NetMgr.getTime();
  if (m_stageBaseInfo?.show_new_task && isOpen) g.HangupCtrl.sendEvent(OPENING_TASKS_EVT, _ogDt);
}
