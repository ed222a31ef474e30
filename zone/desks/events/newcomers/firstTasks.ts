import table from '../../../../resource/config/game/new_data.json' with { type: 'json' };
import type { Answer } from '../../../../src/net/schema/index.ts';
import { endOfDay } from '../../../rules/calendar.ts';
import { progressOf } from '../../../rules/deeds.ts';
import { answer, type Desk, type Feature, push, refuse } from '../../../desk.ts';
import { daysSince } from '../../../rules/events/rankDays.ts';
import { gainOf } from '../../../rules/items.ts';
import { sendEarned } from '../../../rules/letters.ts';
import type { Role } from '../../../role.ts';
import { hasRoomFor } from '../../../rules/heroes/roster.ts';
import { ToldList } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

type Task = Answer<31101>['task_list'][number];

const { task_number: needed, award } = table[1][1];
const tasks = Object.values(table[2]);
const lastGains = award.map(gainOf);

/** On how many days of a role they can be done, the one of its creation included. */
const duration = 8;

/** In progress, done, and its reward taken. */
const [open, done, taken] = [0, 1, 3];

const isOver = ({ reg_time }: Readonly<Role>, zone: Zone) => zone.seconds >= endOfDay(reg_time, duration);

const tasksOf = (role: Readonly<Role>): Task[] => tasks.map(({ id, type, value }) => {
  const progress = Math.min(value, progressOf(role, type, 0));
  return { id, progress, status: role.first_tasks.taken.includes(id) ? taken : progress < value ? open : done };
});

const countDone = (list: Task[]) => list.filter(({ status }) => status !== open).length;

const told = new ToldList<Task>();

function stateOf(role: Readonly<Role>): Answer<31101> {
  const task_list = tasksOf(role);
  told.mark(role, task_list);
  return { task_list, finish_num: countDone(task_list), end_time: endOfDay(role.reg_time, duration), reward_extra: Number(role.first_tasks.is_done) };
}

function tell(role: Readonly<Role>): void {
  const list = tasksOf(role);
  const changed = told.news(role, list)?.changed ?? [];
  for (const task of changed) push(role, 31102, task);
  if (changed.some(({ status }) => status === done)) push(role, 31103, { finish_num: countDone(list) });
}

/** What was done in time and not taken comes by letter. */
function end(role: Role, zone: Zone) {
  const list = tasksOf(role);
  const due = list.filter(({ status }) => status === done).map(({ id }) => id);
  const hasAll = !role.first_tasks.is_done && countDone(list) >= needed;
  role.first_tasks.taken.push(...due);
  role.first_tasks.is_done ||= hasAll;
  const gains = tasks.filter(({ id }) => due.includes(id)).flatMap(({ front_ward }) => front_ward.map(gainOf));
  sendEarned(role, { title: '新秀任务奖励', text: '新秀任务已结束，道友尚有奖励未领，特此奉上。', gains: [...gains, ...hasAll ? lastGains : []] }, zone);
}

const desk = {
  31101: role => stateOf(role),
  31104: (role, { id }, zone) => {
    if (isOver(role, zone)) refuse(31104, '活动已结束');
    if (!tasksOf(role).some(task => task.id === id && task.status === done)) refuse(31104, '奖励尚不可领取');
    role.first_tasks.taken.push(id);
    reward(role, tasks.find(task => task.id === id)!.front_ward.map(gainOf));
    return { res: 1, msg: '', id };
  },
  31105: (role, _, zone) => {
    if (isOver(role, zone)) refuse(31105, '活动已结束');
    if (role.first_tasks.is_done) refuse(31105, '该奖励已领取');
    if (countDone(tasksOf(role)) < needed) refuse(31105, '完成上方所有任务后才能领取');
    if (!hasRoomFor(role, lastGains)) refuse(31105, '修士剩余空间不足');
    role.first_tasks.is_done = true;
    reward(role, lastGains);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** What a new player can do in his first days, and who joins him for it. */
export const firstTasks = {
  desk, tell, missed: role => [answer(31101, stateOf(role))],
  newDay(role, zone, lastDay) {
    if (!isOver(role, zone)) return;
    if (lastDay && daysSince(role.reg_time, lastDay) <= duration) end(role, zone);
    // The city's button goes with it.
    push(role, 31101, stateOf(role));
  },
} satisfies Feature;
