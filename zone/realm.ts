/** The way to immortality: its realms, and the tasks that lead from one to the next. */
import table from '../resource/config/game/vip_data.json' with { type: 'json' };
import type { AttributeMap } from '../src/core/role/AttrNameConst.ts';
import type { Answer } from '../src/net/schema/index.ts';
import type { RealmRow, RealmTaskRow } from '../src/recharge/VipModel.ts';
import { EType } from '../src/tasks/AcvConst.ts';
import { dealt, progressOf } from './deeds.ts';
import type { Role } from './role.ts';

export const realms: Record<number, RealmRow | undefined> = table[1];
const tasks: Record<number, RealmTaskRow> = table[3];

/** What each realm gives to all heroes. */
export const realmGains = ({ realm_lv }: Readonly<Role>): AttributeMap => realms[realm_lv]?.attr ?? {};

/** The tasks of a realm. */
const tasksIn = (level: number) => (realms[level]?.task_list ?? '').split(',').filter(Boolean).map(id => tasks[Number(id)]);

/** 0 in progress, 1 when its reward can be taken. */
type TaskState = Answer<12401>['task_list'][number];

/** Those of his realm whose rewards are still to be taken. What was completed once stays so. */
export function openTasks(role: Role): TaskState[] {
  const { since, done, taken } = role.realm_tasks;
  return tasksIn(role.realm_lv).filter(({ task_id }) => !taken.includes(task_id)).map(({ task_id, type, client_value }) => {
    const reached = progressOf(role, type, since[type] ?? 0);
    if (reached >= client_value && !done.includes(task_id)) done.push(task_id);
    const isDone = done.includes(task_id);
    return { task_id, progress: isDone ? client_value : Math.max(0, reached), status: Number(isDone) };
  });
}

/** Takes note of a task whose reward is taken; answers that reward, or nothing if it isn't due. */
export function finishTask(role: Role, id: number): string[] | undefined {
  if (!openTasks(role).some(({ task_id, status }) => task_id === id && status)) return undefined;
  role.realm_tasks.taken.push(id);
  return tasks[id].award;
}

/** Whether enough is done for the next realm. */
export const isRipe = ({ realm_lv, realm_tasks }: Readonly<Role>): boolean =>
  realm_lv + 1 in realms && realm_tasks.taken.length >= (realms[realm_lv]?.task_num ?? 0);

/** He reaches a realm, and its tasks are dealt: what he does counts from now on. */
export function enterRealm(role: Role, level: number): void {
  role.realm_lv = level;
  role.realm_tasks = { since: Object.fromEntries(tasksIn(level).map(({ type }) => [type, dealt(role, type)])), done: [], taken: [] };
}

/** The zone's people have done what they could: the campaign decides how far they are. */
export function raiseRealm(role: Role): void {
  const stageAfter = (level: number) => tasksIn(level).find(({ type }) => type === EType.lvPs)?.client_value ?? Infinity;
  while (role.stage > stageAfter(role.realm_lv)) enterRealm(role, role.realm_lv + 1);
}
