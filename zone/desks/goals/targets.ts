import table from '../../../resource/config/game/seven_day_goal_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import type { Answer, AnswerNumber } from '../../../src/net/schema/index.ts';
import { checkIsOpen, lastDayOf, sevenTargetTypeArr } from '../../../src/features/goals/targets/SeTgtConst.ts';
import type { TargetBoxRow, TargetGiftRow, TargetTaskRow } from '../../../src/features/goals/targets/SeTgtModel.ts';
import { FunOpenType } from '../../../src/core/role/FunOpenConst.ts';
import { endOfDay } from '../../rules/calendar.ts';
import { answer, type Desk, type Feature, push, refuse } from '../../desk.ts';
import { daysSince } from '../../rules/events/rankDays.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { gainOf } from '../../rules/items.ts';
import { sendEarned } from '../../rules/letters.ts';
import { dayReached, Ladder } from '../../rules/shops/ladders.ts';
import type { Sale } from '../../rules/shops/pay.ts';
import type { Role } from '../../role.ts';
import { deal, statesOf, takeTask, type Task, type TaskState, taskStatus, ToldTasks } from '../../rules/tasks.ts';
import { Told } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

/** One of a day. */
interface DayTask extends Task {
  readonly day: number;
}

const rows: Record<number, TargetTaskRow> = table[2];
const gifts: Record<number, TargetGiftRow> = table[3];

const days = Object.values(table[1]).map(({ day, type, task_list, gift_list }) => ({
  day, type, gifts: gift_list.split(',').map(Number),
  tasks: task_list.split(',').map(id => rows[Number(id)]).map(({ task_id: id, task_type: kind, client_value: needed, award }): DayTask =>
    ({ id, kind, needed, gains: award.map(gainOf), day })),
}));

const daysOf = (type: number) => days.filter(one => one.type === type);
const tasksByType = new Map(sevenTargetTypeArr.map(type => [type, daysOf(type).flatMap(({ tasks }) => tasks)]));
const tasksOf = (type: number) => tasksByType.get(type) ?? [];
const boxes = new Map(sevenTargetTypeArr.map(type =>
  [type, new Ladder<TargetBoxRow>(Object.values(table[4]).filter(box => box.type === type), ({ num }) => num)]));

// ---- days count from the zone's opening

const today = (zone: Zone) => dayReached(zone.store.world.open_time, zone.now())!;
const openTypes = (zone: Zone) => sevenTargetTypeArr.filter(type => checkIsOpen(type, today(zone)));

/** Why nothing can be had of a day; none if it can. */
function obstacleOf({ type, day }: { type: number; day: number }, zone: Zone): string | undefined {
  if (today(zone) < day) return '暂未到达指定天数';
  return checkIsOpen(type, today(zone)) ? undefined : '活动已结束';
}

// ---- how far a role is

const read = (role: Readonly<Role>, type: number): TaskState[] => statesOf(role, role.targets[type], tasksOf(type));

/** What is reached of the days that have come. */
function countDone(type: number, states: readonly TaskState[], zone: Zone): number {
  const tasks = tasksOf(type);
  return states.filter(({ status }, place) => status !== taskStatus.open && tasks[place].day <= today(zone)).length;
}

const remaining = (role: Readonly<Role>, id: number) => gifts[id].buy_times - (role.target_gifts[id] ?? 0);

const toldTasks = new Map(sevenTargetTypeArr.map(type => [type, new ToldTasks()]));
const toldCounts = new Map(sevenTargetTypeArr.map(type => [type, new Told<number>()]));

/** What a role does counts from the first time on that a period is told of. */
function describe(role: Readonly<Role>, type: number, zone: Zone): Answer<30901> {
  deal(role, role.targets[type], tasksOf(type));
  const states = read(role, type);
  const finish_num = countDone(type, states, zone);
  toldTasks.get(type)!.mark(role, states);
  toldCounts.get(type)!.set(role, finish_num);
  const stateOf = new Map(states.map(({ id, ...state }) => [id, { task_id: id, ...state }]));
  return {
    type, finish_num, end_time: endOfDay(zone.store.world.open_time, lastDayOf(type)), deprecate_task_list: [],
    treasure_list: boxes.get(type)!.rungs.filter(({ id }) => role.target_boxes.includes(id)).map(({ id }) => ({ treasure_id: id })),
    day_list: daysOf(type).map(day => ({
      task_list: day.tasks.map(({ id }) => stateOf.get(id)!), gift_list: day.gifts.map(id => ({ gift_id: id, remain_num: remaining(role, id) })),
    })),
  };
}

const describeAll = (role: Readonly<Role>, zone: Zone) => openTypes(zone).map(type => answer(30901, describe(role, type, zone)));

function tell(role: Readonly<Role>, zone: Zone): void {
  for (const type of openTypes(zone)) {
    const told = toldTasks.get(type)!;
    if (!told.knows(role)) continue;
    const states = read(role, type);
    for (const { id, progress } of told.steps(role, states)) push(role, 30903, { task_id: id, progress });
    const finish_num = countDone(type, states, zone);
    const toldCount = toldCounts.get(type)!;
    if (finish_num === toldCount.get(role)) continue;
    toldCount.set(role, finish_num);
    push(role, 30902, { type, finish_num });
  }
}

/** A period is over: what was reached and not taken comes by letter. */
function end(role: Role, type: number, zone: Zone): void {
  const hand = role.targets[type];
  const states = read(role, type);
  const due = states.filter(({ status }) => status === taskStatus.due).map(({ id }) => id);
  const opened = boxes.get(type)!.take(countDone(type, states, zone), role.target_boxes);
  hand.taken.push(...due);
  const gains = [...tasksOf(type).filter(({ id }) => due.includes(id)).flatMap(task => task.gains), ...opened.flatMap(({ award }) => award.map(gainOf))];
  sendEarned(role, { title: '目标奖励', text: '本期目标已结束，道友尚有奖励未领，特此奉上。', gains }, zone);
}

// ---- gifts

/** Why a gift can't be had; none if it can. */
function giftObstacle(role: Readonly<Role>, id: number, zone: Zone): string | undefined {
  const day = days.find(one => one.gifts.includes(id));
  if (!day) return '没有这份礼包';
  return obstacleOf(day, zone) ?? (remaining(role, id) > 0 ? undefined : '该礼包已售罄');
}

function giveGift(role: Role, id: number): Answer<30906> {
  role.target_gifts[id] = (role.target_gifts[id] ?? 0) + 1;
  reward(role, gifts[id].award.map(gainOf), NOTICE_TYPE.popup);
  return { res: 1, msg: '', gift_id: id, remain_num: remaining(role, id) };
}

const saleOf = (id: number): Sale => ({
  obstacle: (role, zone) => giftObstacle(role, id, zone),
  deliver: role => push(role, 30906, giveGift(role, id)),
});

// ---- the desk

/** Refuses what can't be had of a day. */
function mustBeOpen(command: AnswerNumber, day: { type: number; day: number }, zone: Zone): void {
  const obstacle = obstacleOf(day, zone);
  if (obstacle) refuse(command, obstacle);
}

const desk = {
  30901: (role, { type }, zone) => openTypes(zone).includes(type) ? describe(role, type, zone) : undefined,
  30904: (role, { task_id }, zone) => {
    const day = days.find(({ tasks }) => tasks.some(({ id }) => id === task_id)) ?? refuse(30904, '没有这个目标');
    mustBeOpen(30904, day, zone);
    const task = takeTask(role, role.targets[day.type], day.tasks, task_id) ?? refuse(30904, '目标尚未达成');
    reward(role, task.gains);
    return { res: 1, msg: '', task_id };
  },
  30905: (role, { treasure_id }, zone) => {
    const type = sevenTargetTypeArr.find(one => boxes.get(one)!.rungs.some(({ id }) => id === treasure_id)) ?? refuse(30905, '没有这个宝箱');
    mustBeOpen(30905, daysOf(type)[0], zone);
    const [box] = boxes.get(type)!.take(countDone(type, read(role, type), zone), role.target_boxes, treasure_id);
    if (!box) refuse(30905, '宝箱尚不可开启');
    reward(role, box.award.map(gainOf), NOTICE_TYPE.popup);
    return { res: 1, msg: '', treasure_id };
  },
  30906: (role, { gift_id }, zone) => {
    const obstacle = giftObstacle(role, gift_id, zone);
    if (obstacle) refuse(30906, obstacle);
    const { charge_id, current_price } = gifts[gift_id];
    if (charge_id || !current_price) refuse(30906, '该礼包须充值购买');
    const { num: price } = gainOf(current_price[0]);
    if (role.gold < price) refuse(30906, '仙玉不足');
    role.spendGold(price);
    return giveGift(role, gift_id);
  },
} satisfies Desk;

/** What there is to reach in the first days of the zone. */
export const targets = {
  desk, tell, missed: describeAll,
  sales: Object.fromEntries(Object.values(gifts).flatMap(({ gift_id, charge_id }) => charge_id ? [[charge_id, saleOf(gift_id)]] : [])),
  newDay(role, zone, lastDay) {
    const before = daysSince(zone.store.world.open_time, lastDay);
    const over = sevenTargetTypeArr.filter(type => lastDay && checkIsOpen(type, before) && !checkIsOpen(type, today(zone)));
    if (isOpenTo(role, FunOpenType.SEVEN_TARGET, zone)) for (const type of over) end(role, type, zone);
    for (const type of openTypes(zone)) push(role, 30901, describe(role, type, zone));
  },
  dealings: {
    seven_day_goal_data: role => ({ hand: role.targets[1], tasks: tasksOf(1) }),
    seven_day_goal_data2: role => ({ hand: role.targets[2], tasks: tasksOf(2) }),
  },
} satisfies Feature;
