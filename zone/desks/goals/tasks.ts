import achievementTable from '../../../resource/config/game/achieve_data.json' with { type: 'json' };
import dailyTable from '../../../resource/config/game/daily_task_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import type { AchievementRow, DailyTaskRow } from '../../../src/features/goals/tasks/AcvModel.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { answers } from '../../../src/net/schema/index.ts';
import { emptyRecord } from '../../../src/net/schema/kinds.ts';
import { activitySteps, awardsIn, type DailyBoxRow, EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { did } from '../../rules/deeds.ts';
import { answer, type Desk, type Feature, type Orders, push, refuse } from '../../desk.ts';
import { timesOf } from '../../rules/events/calendar.ts';
import { isOpenTo } from '../../rules/functions.ts';
import { attackPhase, snatchPhase } from '../../rules/guilds/greatBoss.ts';
import { gainOf } from '../../rules/items.ts';
import { type Phase, termOn } from '../../../src/core/utils/phases.ts';
import type { Role } from '../../role.ts';
import { dayOfTasks } from '../../roles/goals/tasks.ts';
import { advance, beginAnew, deal, statesOf, takeTask, type Task, taskStatus, ToldTasks } from '../../rules/tasks.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

/** One that waits until its function is open; 0: none. */
interface GatedTask extends Task {
  readonly functionId: number;
}

// ---- achievements

const achievements = Object.entries<AchievementRow>(achievementTable.achieve).map(([id, row]): GatedTask =>
  ({ id: Number(id), kind: row.type, needed: row.client_value, gains: row.award.map(gainOf), functionId: row.function_open_id ?? 0 }));

/** Of each kind the next one. */
function nextAchievements(role: Readonly<Role>, zone: Zone): GatedTask[] {
  const left = achievements.filter(({ id }) => !role.achievements.taken.includes(id));
  const kinds = new Set<number>();
  return left.filter(({ kind, functionId }) => !kinds.has(kind) && kinds.add(kind) && isOpenTo(role, functionId, zone));
}

const achievementStates = (role: Readonly<Role>, zone: Zone) => statesOf(role, role.achievements, nextAchievements(role, zone));

const toldAchievements = new ToldTasks();

function listAchievements(role: Readonly<Role>, zone: Zone): Answer<12501> {
  const achieve_list = achievementStates(role, zone);
  toldAchievements.mark(role, achieve_list);
  return { achieve_list };
}

// ---- the tasks of a day

const dailyTasks = Object.entries<DailyTaskRow>(dailyTable.daily_task).map(([id, row]): GatedTask =>
  ({ id: Number(id), kind: row.type, needed: row.value, gains: row.award.map(gainOf), functionId: row.function_open_id }));
const boxes: DailyBoxRow[] = Object.values(dailyTable.task_preview);

const mostActivity = activitySteps.at(-1)!;

const tasksOfDay = ({ daily_tasks }: Readonly<Role>) => dailyTasks.filter(({ id }) => daily_tasks.ids.includes(id));
const dailyStates = (role: Readonly<Role>) => statesOf(role, role.daily_tasks, tasksOfDay(role));

function boxStatus({ daily_tasks: { activity, boxes: opened } }: Readonly<Role>, place: number): number {
  if (opened.includes(place)) return taskStatus.taken;
  return activity >= activitySteps[place] ? taskStatus.due : taskStatus.open;
}

const activityOf = (role: Readonly<Role>): Answer<30505> =>
  ({ active: role.daily_tasks.activity, max_active: mostActivity, active_list: boxes.map((_, place) => ({ status: boxStatus(role, place) })) });

const toldDaily = new ToldTasks();

function listDaily(role: Readonly<Role>): Answer<30501> {
  const states = dailyStates(role);
  toldDaily.mark(role, states);
  return { task_list: states.map(({ id, ...state }) => ({ task_id: id, ...state })), ...activityOf(role) };
}

/** What can be done at certain hours only isn't asked for after these. */
const hours: Record<number, Phase | undefined> = { [EType.greatBoss]: attackPhase, [EType.scoreSnatch]: snatchPhase };

function isOver({ kind }: GatedTask, { seconds }: Zone): boolean {
  const phase = hours[kind];
  return !!phase && termOn(phase, seconds).end <= seconds;
}

/** What has opened to a role since its day began joins the tasks of that day. */
function join(role: Role, zone: Zone): boolean {
  const { daily_tasks: day } = role;
  const fresh = dailyTasks.filter(task => !day.ids.includes(task.id) && isOpenTo(role, task.functionId, zone) && !isOver(task, zone));
  deal(role, day, fresh);
  day.ids.push(...fresh.map(({ id }) => id));
  return fresh.length > 0;
}

/**
 * The activity that is still missing is shared out among the tasks that are left: whoever does them all opens all boxes. Those with hours
 * of their own help, but nobody has to come for them.
 */
function grow(role: Role): void {
  const { daily_tasks: day } = role;
  const left = tasksOfDay(role).filter(({ id, kind }) => !day.taken.includes(id) && !hours[kind]).length + 1;
  day.activity += Math.round((mostActivity - day.activity) / left);
}

// ---- what the client hears

function tell(role: Role, zone: Zone): void {
  for (const { id, progress } of toldAchievements.steps(role, achievementStates(role, zone))) push(role, 12502, { id, progress });
  if (join(role, zone) && toldDaily.knows(role)) return push(role, 30501, listDaily(role));
  for (const { id, progress } of toldDaily.steps(role, dailyStates(role))) push(role, 30502, { task_id: id, progress });
}

const desk = {
  12501: (role, _, zone) => listAchievements(role, zone),
  12503: (role, { id }, zone) => {
    const task = takeTask(role, role.achievements, nextAchievements(role, zone), id) ?? refuse(12503, '成就尚未达成');
    reward(role, task.gains);
    return { res: 1, msg: '', id };
  },
  30501: role => listDaily(role),
  30503: (role, { task_id }) => {
    const task = takeTask(role, role.daily_tasks, tasksOfDay(role), task_id) ?? refuse(30503, '任务尚未完成');
    grow(role);
    reward(role, task.gains);
    push(role, 30505, activityOf(role));
    return { res: 1, msg: '', task_id };
  },
  30504: (role, { index }, zone) => {
    const place = index - 1;
    if (!boxes[place] || boxStatus(role, place) !== taskStatus.due) refuse(30504, '宝箱尚不可开启');
    role.daily_tasks.boxes.push(place);
    reward(role, awardsIn(boxes[place], id => isOpenTo(role, id, zone), id => !!timesOf(role, id, zone)).map(gainOf), NOTICE_TYPE.popup);
    return { res: 1, msg: '', index };
  },
  // No season of the general pass has begun.
  19121: () => ({ ...emptyRecord(answers[19121]), id: 1 }),
  19122: () => ({ ...emptyRecord(answers[19122]), id: 1 }),
} satisfies Desk;

// ---- for testers

/** The feature that deals the tasks of a table, and what the role holds of them. */
function findDealing(role: Role, zone: Zone, table: string) {
  const feature = zone.features.find(({ dealings = {} }) => Object.hasOwn(dealings, table));
  return { feature, dealing: feature?.dealings?.[table](role) ?? refuse(12096, `没有这张任务表：${table}`) };
}

const orders = {
  /** By the name of its table and its id. */
  增加任务进度: (role, [table, id, amount = '1'], zone) => {
    const { hand, tasks } = findDealing(role, zone, table).dealing;
    if (!tasks.some(task => task.id === Number(id))) refuse(12096, `没有这个任务：${id}`);
    if (!Number.isInteger(Number(amount))) refuse(12096, '进度须为整数');
    advance(hand, Number(id), Number(amount));
  },
  /** Single messages only ever tell of progress: the client hears all of it again. */
  重置任务进度: (role, [table], zone) => {
    const { feature, dealing } = findDealing(role, zone, table);
    beginAnew(role, dealing);
    return feature?.missed?.(role, zone);
  },
} satisfies Orders;

/** Achievements, and what there is to do each day. */
export const tasks = {
  desk, orders, tellBehind: tell,
  missed: (role, zone) => [answer(12501, listAchievements(role, zone)), answer(30501, listDaily(role))],
  newDay(role, zone) {
    role.daily_tasks = dayOfTasks();
    join(role, zone);
    did(role, EType.login);
    if (toldDaily.knows(role)) push(role, 30501, listDaily(role));
  },
  dealings: {
    achieve_data: role => ({ hand: role.achievements, tasks: achievements }),
    daily_task_data: ({ daily_tasks: day }) => ({ hand: day, tasks: dailyTasks, beginAnew: () => Object.assign(day, { activity: 0, boxes: [] }) }),
  },
} satisfies Feature;
