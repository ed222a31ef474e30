/** A player's way through a run of the devil sea, from its first letter to its last one. */
import table from '../../../../resource/config/game/devilsea_data.json' with { type: 'json' };
import { ZhanLingType } from '../../../../src/core/lists/RechargeConst.ts';
import type { Role } from '../../../role.ts';
import { mistStone, type SeaRun, seaRun } from '../../../roles/events/devilSea.ts';
import { type DealtTasks, noTasks } from '../../../roles/goals/tasks.ts';
import type { Zone } from '../../../zone.ts';
import { takeTerm, terms } from '../../goals/passes.ts';
import { type Gain, gainOf } from '../../items.ts';
import { sendEarned, sendLetter } from '../../letters.ts';
import { Ladder } from '../../shops/ladders.ts';
import { deal, statesOf, type Task, takeTask, taskStatus } from '../../tasks.ts';
import { openBox, takeRewardCells } from './board.ts';
import { prizeOf, takeDamageRewards } from './boss.ts';
import { runFor, timesFrom } from './times.ts';

const pass = terms.find(({ type }) => type === ZhanLingType.zhanLingType_3)!;
export const lastStep = pass.ladder.rungs.at(-1)!.val;

/** Who begins finds so many pearls. */
const gift = ['1000040,0,5'].map(gainOf);

// ---- tasks

const rows = Object.values(table.devilseaZhanLingData);
const tasksOf = (kind: number): Task[] => rows.filter(({ task_type }) => task_type === kind)
  .map(({ id, type, value, num }) => ({ id, kind: type, needed: value, gains: [{ base_id: mistStone, num }] }));

/** Those that each day deals anew, and those of the whole run. */
const [dayTasks, runTasks] = [1, 2].map(tasksOf);
export const handsOf = ({ day_tasks, tasks }: SeaRun): readonly { hand: DealtTasks; tasks: readonly Task[] }[] =>
  [{ hand: day_tasks, tasks: dayTasks }, { hand: tasks, tasks: runTasks }];

/** What was done and not claimed counts all the same. */
function creditTasks(role: Role, hand: DealtTasks, tasks: readonly Task[]) {
  for (const { id, status } of statesOf(role, hand, tasks)) if (status === taskStatus.due) role.gain(takeTask(role, hand, tasks, id)!.gains);
}

// ---- what is paid

const payments = new Ladder(Object.values(table.devilseaRechargeData), ({ charge }) => charge);

/** Takes what payments have brought: of one step, or of all. */
export const takePayments = ({ yuan, yuan_rewards }: SeaRun, id?: number): Gain[] =>
  payments.take(yuan, yuan_rewards, id).flatMap(step => step.gift.map(gainOf));

// ---- the run

/** What has begun begins for a player too, unless it has. */
export function join(role: Role, zone: Zone): void {
  const run = role.devil_sea.start ? undefined : runFor(role, zone);
  if (!run) return;
  const sea = role.devil_sea = seaRun(run.start_time);
  delete role.pass_terms[pass.id];
  for (const { hand, tasks } of handsOf(sea)) deal(role, hand, tasks);
  sendLetter(role, { title: '魔海开启', text: '魔海潮退，古珠现世。奉上沉海古珠，道友可往魔海觅宝，解开封印。', gains: gift }, zone);
}

/** A new day: what is over is paid out. */
export function turnDay(role: Role, zone: Zone): void {
  const { devil_sea: sea } = role;
  const { end_time, close_time } = timesFrom(sea.start);
  if (sea.start && !sea.is_over) {
    endDay(role, zone);
    if (zone.seconds >= end_time) endRun(role, zone);
  }
  if (sea.start && zone.seconds >= close_time) close(role, zone);
  join(role, zone);
}

/** The boss and the tasks of a day begin anew. */
function endDay(role: Role, zone: Zone) {
  const { devil_sea: sea } = role;
  const gains = takeDamageRewards(sea);
  sendEarned(role, { title: '魔海挑战奖励', text: '昨日魔海挑战尚有奖励未领，特此奉上。', gains }, zone);
  creditTasks(role, sea.day_tasks, dayTasks);
  Object.assign(sea, { battles: 0, damage: 0, damage_rewards: [], day_tasks: noTasks() });
  deal(role, sea.day_tasks, dayTasks);
}

/** From now on only the board is open. */
function endRun(role: Role, zone: Zone) {
  const { devil_sea: sea } = role;
  sea.is_over = true;
  creditTasks(role, sea.tasks, runTasks);
  const gains = [...takeTerm(role, pass, sea.points), ...takePayments(sea)];
  sendEarned(role, { title: '魔海未领奖励', text: '魔海已毕，道友的战令与累充尚有奖励未领，特此奉上。', gains }, zone);
  const prize = prizeOf(role, zone);
  if (prize) sendEarned(role, { title: '魔海排行奖励', text: `魔海挑战已毕，道友名列第${prize.rank}名，特奉上奖励。`, gains: prize.gains }, zone);
}

/** The board closes too. */
function close(role: Role, zone: Zone) {
  const { devil_sea: sea } = role;
  const { gains } = takeRewardCells(sea);
  for (let box; (box = openBox(sea));) gains.push(...box);
  sendEarned(role, { title: '魔海觅宝奖励', text: '魔海已闭，道友在觅宝中尚有奖励未领，特此奉上。', gains }, zone);
  role.devil_sea_before = { start: sea.start, best_day: sea.best_day };
  role.devil_sea = seaRun();
}
