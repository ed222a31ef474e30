/**
 * Tasks, as every feature deals them: rows of its table, a hand that it keeps with the role, and from then on nobody has to be told,
 * since progress is read off what the role has done (`deeds.ts`).
 */
import type { Gain } from './items.ts';
import { dealt, progressOf } from './deeds.ts';
import type { DealtTasks } from './roles/tasks.ts';
import type { Role } from './role.ts';
import { ToldList } from './told.ts';

export interface Task {
  readonly id: number;
  /** What is counted, by `EType`, and how much of it is needed. */
  readonly kind: number;
  readonly needed: number;
  readonly gains: readonly Gain[];
}

/** As messages tell it. */
export interface TaskState {
  id: number;
  progress: number;
  status: (typeof taskStatus)[keyof typeof taskStatus];
}

/** In progress, done with its reward to be taken, and taken. */
export const taskStatus = { open: 0, due: 1, taken: 2 } as const;

/** Tasks of one table are dealt: what the role does counts from now on, and what it is counts anyway. */
export const deal = (role: Readonly<Role>, tasks: readonly Task[]): DealtTasks =>
  ({ since: Object.fromEntries(tasks.map(({ kind }) => [kind, dealt(role, kind)])), added: {}, done: [], taken: [] });

/** How far a role is with the tasks of a hand. What was done once stays done. */
export function statesOf(role: Readonly<Role>, hand: DealtTasks, tasks: readonly Task[]): TaskState[] {
  return tasks.map(({ id, kind, needed }) => {
    const reached = progressOf(role, kind, hand.since[kind] ?? 0) + (hand.added[id] ?? 0);
    if (reached >= needed && !hand.done.includes(id)) hand.done.push(id);
    const isDone = hand.done.includes(id);
    const status = hand.taken.includes(id) ? taskStatus.taken : isDone ? taskStatus.due : taskStatus.open;
    return { id, progress: isDone ? needed : Math.max(0, reached), status };
  });
}

/** Marks a task as taken and answers it, to be paid out; nothing if it isn't due. */
export function takeTask(role: Readonly<Role>, hand: DealtTasks, tasks: readonly Task[], id: number): Task | undefined {
  const task = tasks.find(one => one.id === id);
  if (!task || statesOf(role, hand, [task])[0].status !== taskStatus.due) return undefined;
  hand.taken.push(id);
  return task;
}

/** What clients know of tasks. Who has asked for the list, and `mark`ed it, hears of each step of one whose reward isn't taken. */
export class ToldTasks extends ToldList<TaskState> {
  steps(role: Readonly<Role>, states: readonly TaskState[]): TaskState[] {
    const { changed = [], fresh = [] } = this.news(role, states) ?? {};
    return [...changed, ...fresh].filter(({ status }) => status !== taskStatus.taken);
  }
}

// ---- for testers

/** Some tasks of a table, and the hand in which a role holds them. */
export interface Dealing {
  hand: DealtTasks;
  tasks: readonly Task[];
}

/** Brings a task so much further. */
export const advance = ({ added }: DealtTasks, id: number, amount: number): void => void (added[id] = (added[id] ?? 0) + amount);

/** All of them begin anew, rewards included: what was reached until now doesn't count. */
export function beginAnew(role: Readonly<Role>, { hand, tasks }: Dealing): void {
  const ids = tasks.map(({ id }) => id);
  for (const { id, kind } of tasks) hand.added[id] = -progressOf(role, kind, hand.since[kind] ?? 0);
  hand.done = hand.done.filter(id => !ids.includes(id));
  hand.taken = hand.taken.filter(id => !ids.includes(id));
}
