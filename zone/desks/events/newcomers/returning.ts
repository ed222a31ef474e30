import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { answers } from '../../../../src/net/schema/index.ts';
import { emptyRecord } from '../../../../src/net/schema/kinds.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import { dayOf, endOfDay } from '../../../rules/calendar.ts';
import { dealt, progressOf } from '../../../rules/deeds.ts';
import { answer, type Desk, type Feature, push, refuse } from '../../../desk.ts';
import { type Gain, gainOf } from '../../../rules/items.ts';
import { sendEarned } from '../../../rules/letters.ts';
import type { Role } from '../../../role.ts';
import { hasRoomFor } from '../../../rules/heroes/roster.ts';
import { Told } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

type State = Answer<19350>;

/** Who was away for so many days is greeted, and has so many days for all that follows. */
const [absence, duration] = [7, 10];

const gains = (...texts: string[]) => texts.map(gainOf);

const gift = gains('gold,300', '1000080,0,5', '1002100,0,30');
/** By the days on which he comes, the first being that of his return. */
const days = [
  gains('1000080,0,1', '1002110,0,10'), gains('1000120,0,1', '1002100,0,20'), gains('gold,150', '1002110,0,20'), gains('1000080,0,2', '1000050,0,20'),
  gains('1000120,0,1', '1002100,0,30'), gains('gold,250', '1002110,0,30'), gains('1000080,0,5', '1000050,0,30'),
];

/** `link` is the way to where it's done. */
const tasks = [
  { id: 1001, name: '招募修士10位', type: EType.hStH, needed: 10, link: 22, award: gains('gold,100') },
  { id: 1002, name: '快速作战3次', type: EType.qckF, needed: 3, link: 16, award: gains('1002100,0,10') },
  { id: 1003, name: '斗仙台切磋5场', type: EType.araP, needed: 5, link: 27, award: gains('1000110,0,5') },
  { id: 1004, name: '坊市购物5件', type: EType.market, needed: 5, link: 1, award: gains('1002110,0,10') },
  { id: 1005, name: '分解修士3位', type: EType.dieH, needed: 3, link: 36, award: gains('1000050,0,10') },
];

/** For so many of them there is a box. */
const box = { num: 4, award: gains('1002150,0,1') };

const [open, due, taken] = [0, 1, 2];
const statusOf = (isTaken: boolean, isDue: boolean) => isTaken ? taken : isDue ? due : open;
const listed = (award: Gain[]) => award.map(({ base_id, num }) => ({ base_id, quantity: num }));

/** The last second of the last day: its date is shown too. */
const endOf = ({ comeback }: Readonly<Role>) => endOfDay(comeback.time, duration) - 1;
const isRunning = (role: Readonly<Role>, zone: Zone) => role.comeback.time > 0 && zone.seconds < endOf(role);

function stateOf(role: Readonly<Role>, zone: Zone): State {
  const state = { ...emptyRecord(answers[19350]), activity_id: activityIds.returning };
  if (!isRunning(role, zone)) return state;
  const { time, days: login_day, since, has_gift, taken_days, taken_tasks, has_box } = role.comeback;
  const task_list = tasks.map(({ id, name, type, needed, link, award }) => {
    const progress = Math.min(needed, progressOf(role, type, since[type] ?? 0));
    return { id, name, progress, max_progress: needed, status: statusOf(taken_tasks.includes(id), progress >= needed), award: listed(award), link };
  });
  const finish_num = task_list.filter(({ status }) => status !== open).length;
  return {
    ...state, start_time: time, end_time: endOf(role), task_end_time: endOf(role), status: 1,
    is_reward: Number(has_gift), return_gift: listed(gift), tips: `${role.name}道友，别来无恙！\n山门灯火长明，只等故人归来。\n这份薄礼，权作接风。`,
    login_list: days.map((award, index) =>
      ({ day: index + 1, status: statusOf(taken_days.includes(index + 1), login_day > index), award: listed(award) })),
    login_day, task_list, finish_num, finish_num_max: box.num,
    treasure_list: [{ num: box.num, status: statusOf(has_box, finish_num >= box.num), award: listed(box.award) }],
  };
}

/** His days are over: what was due and not taken comes by letter. */
function end(role: Role, zone: Zone) {
  const { days: came, since, has_gift, taken_days, taken_tasks, has_box } = role.comeback;
  const finished = tasks.filter(({ type, needed }) => progressOf(role, type, since[type] ?? 0) >= needed);
  const due = [
    ...has_gift ? [] : gift, ...days.flatMap((award, index) => index < came && !taken_days.includes(index + 1) ? award : []),
    ...finished.flatMap(({ id, award }) => taken_tasks.includes(id) ? [] : award), ...finished.length >= box.num && !has_box ? box.award : [],
  ];
  role.comeback.time = 0;
  sendEarned(role, { title: '故人归来奖励', text: '接风之期已过，道友尚有奖励未领，特此奉上。', gains: due }, zone);
}

// ---- what the client knows

const told = new Told<State>();

/** All but how far the tasks are. */
const frameOf = ({ task_list, ...rest }: State) => JSON.stringify([rest, task_list.map(({ status }) => status)]);

function list(role: Role, zone: Zone): State {
  const state = stateOf(role, zone);
  told.set(role, state);
  return state;
}

/** Nobody asks before he has heard of it. */
function tell(role: Role, zone: Zone): void {
  const known = told.get(role);
  if (!known && !isRunning(role, zone)) return;
  const state = list(role, zone);
  if (!known || frameOf(known) !== frameOf(state)) return push(role, 19350, state);
  const moved = state.task_list.filter(({ progress }, index) => progress !== known.task_list[index]?.progress);
  for (const { id, progress, status } of moved) push(role, 19353, { id, progress, status });
}

// ---- the desk

/** Hands out what is due, once it is noted as taken. */
function take(role: Role, command: 19351 | 19352 | 19354 | 19355, status: number | undefined, award: Gain[], note: () => void) {
  if (status === taken) refuse(command, '该奖励已领取');
  if (status !== due) refuse(command, '奖励尚不可领取');
  if (!hasRoomFor(role, award)) refuse(command, '修士剩余空间不足');
  note();
  reward(role, award);
  return { res: 1, msg: '' };
}

const desk = {
  19350: (role, _, zone) => list(role, zone),
  19351: (role, _, zone) => {
    const status = isRunning(role, zone) ? statusOf(role.comeback.has_gift, true) : undefined;
    return take(role, 19351, status, gift, () => role.comeback.has_gift = true);
  },
  19352: (role, { day }, zone) => {
    const row = stateOf(role, zone).login_list.find(one => one.day === day);
    return take(role, 19352, row?.status, days[day - 1], () => role.comeback.taken_days.push(day));
  },
  19354: (role, { id }, zone) => {
    const row = stateOf(role, zone).task_list.find(one => one.id === id);
    return take(role, 19354, row?.status, tasks.find(one => one.id === id)?.award ?? [], () => role.comeback.taken_tasks.push(id));
  },
  19355: (role, { reward_num }, zone) => {
    const row = stateOf(role, zone).treasure_list.find(one => one.num === reward_num);
    return take(role, 19355, row?.status, box.award, () => role.comeback.has_box = true);
  },
} satisfies Desk;

/** What a player gets who was away for a long time. */
export const returning = {
  desk, tell, missed: (role, zone) => isRunning(role, zone) ? [answer(19350, list(role, zone))] : [],
  newDay(role, zone, lastDay) {
    const isBack = lastDay > 0 && dayOf(zone.now()) - lastDay > absence;
    if (role.comeback.time && (isBack || !isRunning(role, zone))) end(role, zone);
    if (isBack) {
      const since = Object.fromEntries(tasks.map(({ type }) => [type, dealt(role, type)]));
      role.comeback = { time: zone.seconds, days: 0, since, has_gift: false, taken_days: [], taken_tasks: [], has_box: false };
    }
    role.comeback.days++;
  },
} satisfies Feature;
