import table from '../../../../resource/config/game/activity_active_task_data.json' with { type: 'json' };
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { noTasks } from '../../../roles/goals/tasks.ts';
import { hallOf, timesOf } from '../../../rules/events/calendar.ts';
import { isTurn } from '../../../rules/events/weeks.ts';
import type { Gain } from '../../../rules/items.ts';
import { sendEarned } from '../../../rules/letters.ts';
import { deal, statesOf, takeTask, type Task, taskStatus } from '../../../rules/tasks.ts';
import { keptByEvents } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

/** One that waits for a level. */
interface EventTask extends Task {
  activity: number;
  lev: number;
  /** Dealt only at every other festival: at the first or the second of two. */
  turn?: 0 | 1;
}

const allTasks = Object.values(table[1]).map((row): EventTask => ({
  id: row.task_id, activity: row.id, lev: row.level, turn: (row as { turn?: 0 | 1 }).turn, kind: EType[row.type as keyof typeof EType], needed: row.value,
  gains: Object.values(row.award).map(({ base_id, num }) => ({ base_id, num })),
}));
const activities = [...new Set(allTasks.map(({ activity }) => activity))];

/** Those of an event that began at a moment, as far as the player has their levels. */
const tasksOf = ({ lev }: Readonly<Role>, activity: number, start: number) =>
  allTasks.filter(task => task.activity === activity && task.lev <= lev && (task.turn === undefined || isTurn(task.turn, start * 1000)));

/** The tasks of the event as it runs now, dealt when it began; nothing while it doesn't. What was done and not taken by then comes by letter. */
function handOf(role: Role, activity: number, zone: Zone) {
  const start = timesOf(role, activity, zone)?.start_time;
  const before = role.event_tasks[activity];
  if (before?.start === start) return before;
  if (before) {
    const due = statesOf(role, before, tasksOf(role, activity, before.start)).filter(({ status }) => status === taskStatus.due);
    const gains: Gain[] = due.flatMap(({ id }) => allTasks.find(task => task.id === id)!.gains);
    sendEarned(role, { title: '庆典任务奖励', text: '盛会已散，道友尚有任务奖励未领，特此奉上。', gains }, zone);
  }
  const hand = start === undefined ? undefined : { ...noTasks(), start };
  if (hand) deal(role, hand, allTasks.filter(task => task.activity === activity));
  role.event_tasks[activity] = hand;
  zone.store.touch(role);
  return hand;
}

const tasks = keptByEvents(19155, activities, (role, activity_id, zone) => {
  const hand = handOf(role, activity_id, zone);
  const end_time = timesOf(role, activity_id, zone)?.end_time ?? 0;
  const states = hand ? statesOf(role, hand, tasksOf(role, activity_id, hand.start)) : [];
  return {
    activity_id, entrance: hallOf(role, activity_id, zone), status: Number(!!hand), end_time,
    list: states.map(({ id, progress: value, status }) => ({ id, value, target_value: allTasks.find(task => task.id === id)!.needed, status, end_time })),
  };
});

const desk = {
  19155: (role, { activity_id }, zone) => tasks.list(role, activity_id, zone),
  19156: (role, { id }, zone) => {
    const { activity = 0 } = allTasks.find(task => task.id === id) ?? {};
    const hand = handOf(role, activity, zone) ?? refuse(19156, '活动已结束');
    if (hand.taken.includes(id)) refuse(19156, '奖励已领取');
    const { gains } = takeTask(role, hand, tasksOf(role, activity, hand.start), id) ?? refuse(19156, '尚未达成条件');
    reward(role, gains);
    return { res: 1, msg: '', id };
  },
} satisfies Desk;

/** Tasks of events: what players do counts from their beginning on. */
export const eventTasks = {
  desk, tell: tasks.tell,
  beat(role, zone) {
    for (const activity of activities) handOf(role, activity, zone);
  },
  dealings: {
    activity_active_task_data(role) {
      const [activity] = activities;
      const hand = role.event_tasks[activity];
      return { hand: hand ?? noTasks(), tasks: tasksOf(role, activity, hand?.start ?? 0) };
    },
  },
} satisfies Feature;
