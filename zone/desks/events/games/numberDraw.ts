import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { daySeconds, dayStart } from '../../../../src/core/utils/serverDay.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import type { NumberPeriod } from '../../../roles/events/numberDraw.ts';
import { noTasks } from '../../../roles/goals/tasks.ts';
import { dateOf, endOfDay } from '../../../rules/calendar.ts';
import { oneOf } from '../../../rules/draws.ts';
import { hallOf, type Times, timesOf } from '../../../rules/events/calendar.ts';
import { type Gain, gainOf, joined } from '../../../rules/items.ts';
import { sendEarned } from '../../../rules/letters.ts';
import { deal, statesOf, type Task, taskStatus } from '../../../rules/tasks.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const { numberDraw: activity } = activityIds;

/** Numbers are drawn at this hour. With that a period ends, and the next one begins. */
const hour = 19;

/** Small things, all open at the level from which it runs; `link` is the way to where they are done. */
const tasks: (Task & { name: string; link: number })[] = [
  ['兑换灵石1次', EType.taxesLevy, 1, 23], ['快速作战1次', EType.qckF, 1, 16], ['坊市购物1件', EType.market, 1, 1], ['招募修士1次', EType.hStH, 1, 22],
  ['斗仙台切磋1场', EType.araP, 1, 27], ['每日副本1次', EType.dayT, 1, 17], ['坊市购物3件', EType.market, 3, 1], ['斗仙台切磋3场', EType.araP, 3, 27],
  ['每日副本3次', EType.dayT, 3, 17], ['赠送友情点1次', EType.frnGf, 1, 38],
].map(([name, kind, needed, link], index) => ({ id: index + 1, name: `${name}`, kind: Number(kind), needed: Number(needed), link: Number(link), gains: [] }));

/** The best draw first: it takes the last `digits` of a number. One digit is enough for the last, and ten tasks bring all ten. */
const draws = [['1000080,0,10', 'gold,500'], ['1000080,0,2'], ['gold,80', '1000050,0,10'], ['gold,40', '1002110,0,1']]
  .map((awards, index) => ({ type: index + 1, digits: 4 - index, gains: awards.map(gainOf) }));

const [lowest, highest] = [10_000_000, 99_999_999];
const anyNumber = () => lowest + Math.floor(Math.random() * (highest - lowest + 1));

/** Numbers that all end in another digit. */
function numbersForTasks(): number[] {
  const digits = tasks.map((_, digit) => digit);
  return tasks.map(() => {
    const digit = oneOf(digits);
    digits.splice(digits.indexOf(digit), 1);
    return Math.floor(anyNumber() / 10) * 10 + digit;
  });
}

// ---- periods

/** When a run's n-th numbers are drawn. */
const drawTime = ({ start_time }: Times, loop: number) => endOfDay(start_time, loop - 1) + hour * 3600;
const lastLoop = ({ start_time, end_time }: Times) => Math.ceil((end_time - dayStart(start_time)) / daySeconds);

function begin(role: Role): NumberPeriod {
  const hand = noTasks();
  deal(role, hand, tasks);
  return { hand, numbers: numbersForTasks(), drawn: [], reached: [] };
}

function end(role: Role, period: NumberPeriod) {
  period.reached = statesOf(role, period.hand, tasks).map(({ progress }) => progress);
  period.drawn = draws.map(anyNumber);
}

/** The draw that a task's number has won; nothing before it's drawn, or without luck. */
function winOf({ hand, numbers, drawn }: NumberPeriod, { id }: Task) {
  const number = numbers[id - 1];
  return hand.done.includes(id) ? draws.find(({ digits }, index) => drawn.length && (number - drawn[index]) % 10 ** digits === 0) : undefined;
}

/** Takes all prizes that wait. */
const takeAll = (periods: NumberPeriod[]): Gain[] => periods.flatMap(period => tasks.flatMap(task => {
  const won = winOf(period, task);
  if (!won || period.hand.taken.includes(task.id)) return [];
  period.hand.taken.push(task.id);
  return won.gains;
}));

/** Periods end and begin; with a run all does, and what waits yet comes by letter. */
function turn(role: Role, zone: Zone) {
  const times = timesOf(role, activity, zone);
  const start = times?.start_time ?? 0;
  if (role.number_draw.start !== start) {
    for (const period of role.number_draw.periods) if (!period.drawn.length) end(role, period);
    const gains = takeAll(role.number_draw.periods);
    sendEarned(role, { title: '天降鸿运奖励', text: '天降鸿运已结束，道友尚有中奖之礼未领，特此奉上。', gains }, zone);
    role.number_draw = { start, periods: [] };
    zone.store.touch(role);
  }
  if (!times) return;
  const { periods } = role.number_draw;
  for (let loop = 1; loop <= lastLoop(times); loop++) {
    const isOver = drawTime(times, loop) <= zone.seconds;
    const known = periods[loop - 1];
    const period = periods[loop - 1] ??= begin(role);
    const isDrawn = isOver && !period.drawn.length;
    if (isDrawn) end(role, period);
    if (isDrawn || !known) zone.store.touch(role);
    if (!isOver) return;
  }
}

// ---- what the client hears

function describeTasks(role: Role, period: NumberPeriod): Answer<19170>['list'][number]['task_list'] {
  const progress = period.drawn.length ? period.reached : statesOf(role, period.hand, tasks).map(one => one.progress);
  return tasks.map((task, index) => {
    const { id, name, needed, link } = task;
    const won = winOf(period, task);
    const isDone = period.hand.done.includes(id);
    const status = won ? taskStatus.taken + Number(period.hand.taken.includes(id)) : Number(isDone);
    return {
      id, task_name: name, value: progress[index], target_value: needed, link, status, draw_num: isDone ? period.numbers[index] : 0, draw_type: won?.type ?? 0,
    };
  });
}

function nameOfTime(time: number): string {
  const { month, day } = dateOf(time);
  return `${month}月${day}日${hour}:00`;
}

const state = keptByClient(19170, (role, zone) => {
  const times = timesOf(role, activity, zone);
  const { periods } = role.number_draw;
  return {
    activity_id: activity, entrance: hallOf(role, activity, zone), status: Number(!!times), end_time: times?.end_time ?? 0, cur_loop: periods.length,
    list: !times ? [] : periods.map((period, index) => ({
      loop: index + 1, end_name: nameOfTime(drawTime(times, index + 1)), task_list: describeTasks(role, period),
      draw_list: draws.map(({ type, gains }, place) => ({ draw_type: type, draw_num: period.drawn[place] ?? 0, award_list: gains })),
    })),
  };
});

const desk = {
  19170: (role, _, zone) => state.list(role, zone),
  19172: (role, _, zone) => {
    if (!timesOf(role, activity, zone)) refuse(19172, '活动已结束');
    const gains = joined(takeAll(role.number_draw.periods));
    if (!gains.length) refuse(19172, '暂无可领取的奖励');
    reward(role, gains, NOTICE_TYPE.popup);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** The draw of numbers: tasks bring them, and each evening some of them win. */
export const numberDraw = { desk, tell: state.tell, missed: state.missed, beat: turn } satisfies Feature;
