/**
 * Tasks, as every feature deals them: rows of its table, a hand that it keeps with the role, and from then on nobody has to be told,
 * since progress is read off what the role has done (`deeds.ts`).
 */
import { dealt, progressOf } from './deeds.ts';
import type { Gain } from './items.ts';
import type { DealtTasks } from '../roles/goals/tasks.ts';
import type { Role } from '../role.ts';
import { ToldList } from '../server/told.ts';

export interface Task {
  readonly id: number;
  /** What is counted, by `EType`, and how much of it is needed. */
  readonly kind: number;
  readonly needed: number;
  readonly gains: Gain[];
}

/** As messages tell it. */
export interface TaskState {
  id: number;
  progress: number;
  status: number;
}

/** In progress, done with its reward to be taken, and taken. */
export const taskStatus = { open: 0, due: 1, taken: 2 };

/** A role is dealt tasks: what it does counts from now on, and what it is counts anyway. Kinds that its hand counts already go on. */
export function deal(role: Readonly<Role>, { since }: DealtTasks, tasks: readonly Task[]): void {
  for (const { kind } of tasks) since[kind] ??= dealt(role, kind);
}

/** What a role has done of a task since it was dealt. */
export const partOf = (role: Readonly<Role>, { since, added }: DealtTasks, { id, kind }: Task): number =>
  progressOf(role, kind, since[kind] ?? 0) + (added[id] ?? 0);

/** How far a role is with tasks of its hand; it may do them together with others. What was done once stays done. */
export function statesOf(
  role: Readonly<Role>, hand: DealtTasks, tasks: readonly Task[], reachedIn = (task: Task) => partOf(role, hand, task),
): TaskState[] {
  return tasks.map(task => {
    const { id, needed } = task;
    const reached = reachedIn(task);
    if (reached >= needed && !hand.done.includes(id)) hand.done.push(id);
    const isDone = hand.done.includes(id);
    const status = hand.taken.includes(id) ? taskStatus.taken : isDone ? taskStatus.due : taskStatus.open;
    return { id, progress: isDone ? needed : Math.max(0, reached), status };
  });
}

/** Marks a task as taken and answers it, to be paid out; nothing if it isn't due. */
export function takeTask(
  role: Readonly<Role>, hand: DealtTasks, tasks: readonly Task[], id: number, reachedIn?: (task: Task) => number,
): Task | undefined {
  const task = tasks.find(one => one.id === id);
  if (!task || statesOf(role, hand, [task], reachedIn)[0].status !== taskStatus.due) return undefined;
  hand.taken.push(id);
  return task;
}

/** What clients know of tasks. Whoever was told the list, and `mark`ed, hears of each step of one whose reward isn't taken. */
export class ToldTasks extends ToldList<TaskState> {
  steps(role: Readonly<Role>, states: readonly TaskState[]): TaskState[] {
    const { changed = [], fresh = [] } = this.news(role, states) ?? {};
    return [...changed, ...fresh].filter(({ status }) => status !== taskStatus.taken);
  }
}

// ---- for testers

/** Tasks of a table, as a role holds them. */
export interface Dealing {
  readonly hand: DealtTasks;
  readonly tasks: readonly Task[];
  /** For what else hangs on them. */
  beginAnew?(): void;
}

/** Brings a task so much further. */
export function advance({ added }: DealtTasks, id: number, amount: number): void {
  added[id] = (added[id] ?? 0) + amount;
}

/** All of them begin anew, rewards included: what was reached until now doesn't count. */
export function beginAnew(role: Readonly<Role>, dealing: Dealing): void {
  const { hand, tasks } = dealing;
  const isOther = (id: number) => !tasks.some(one => one.id === id);
  for (const { id, kind } of tasks) hand.added[id] = -progressOf(role, kind, hand.since[kind] ?? 0);
  hand.done = hand.done.filter(isOther);
  hand.taken = hand.taken.filter(isOther);
  dealing.beginAnew?.();
}
