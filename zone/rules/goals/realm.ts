/** The way to immortality: its realms, and the tasks that lead from one to the next. */
import table from '../../../resource/config/game/vip_data.json' with { type: 'json' };
import type { AttributeMap } from '../../../src/core/role/AttrNameConst.ts';
import type { RealmRow, RealmTaskRow } from '../../../src/features/shops/recharge/VipModel.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { gainOf } from '../items.ts';
import type { Role } from '../../role.ts';
import { noTasks } from '../../roles/goals/tasks.ts';
import { deal, statesOf, type Task, type TaskState, taskStatus } from '../tasks.ts';

export const realms: Record<number, RealmRow | undefined> = table[1];
const rows: Record<number, RealmTaskRow> = table[3];

/** What each realm gives to all heroes. */
export const realmGains = ({ realm_lv }: Readonly<Role>): AttributeMap => realms[realm_lv]?.attr ?? {};

/** The tasks of a realm. */
export const tasksIn = (level: number): Task[] => (realms[level]?.task_list ?? '').split(',').filter(Boolean).map(id => {
  const { task_id, type, client_value, award } = rows[Number(id)];
  return { id: task_id, kind: type, needed: client_value, gains: award.map(gainOf) };
});

/** Those of his realm whose rewards are still to be taken. */
export const openTasks = (role: Role): TaskState[] =>
  statesOf(role, role.realm_tasks, tasksIn(role.realm_lv)).filter(({ status }) => status !== taskStatus.taken);

/** Whether enough is done for the next realm. */
export const isRipe = ({ realm_lv, realm_tasks }: Readonly<Role>): boolean =>
  realm_lv + 1 in realms && realm_tasks.taken.length >= (realms[realm_lv]?.task_num ?? 0);

/** He reaches a realm, and its tasks are dealt: what he does counts from now on. */
export function enterRealm(role: Role, level: number): void {
  role.realm_lv = level;
  role.realm_tasks = noTasks();
  deal(role, role.realm_tasks, tasksIn(level));
}

/** The zone's people have done what they could: the campaign decides how far they are. */
export function raiseRealm(role: Role): void {
  const stageAfter = (level: number) => tasksIn(level).find(({ kind }) => kind === EType.lvPs)?.needed ?? Infinity;
  while (role.stage > stageAfter(role.realm_lv)) enterRealm(role, role.realm_lv + 1);
}
