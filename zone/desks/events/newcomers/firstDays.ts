import levelTable from '../../../../resource/config/game/op_lev_award_data.json' with { type: 'json' };
import taxTable from '../../../../resource/config/game/activity_tax_data.json' with { type: 'json' };
import { RankType } from '../../../../src/features/contests/rankings/RankConst.ts';
import { activityIds } from '../../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { goalStatus, levelGiftStatus } from '../../../../src/features/events/activityHall/goals.ts';
import { EType } from '../../../../src/features/goals/tasks/AcvConst.ts';
import { type Desk, type Feature, refuse } from '../../../desk.ts';
import type { Role } from '../../../role.ts';
import { standings } from '../../../rules/contests/boards.ts';
import { EventLadder, step } from '../../../rules/events/ladders.ts';
import { atTurnOf, enterRun, type EventRun, runOf, sumDuring } from '../../../rules/events/runs.ts';
import { gainOf } from '../../../rules/items.ts';
import { sendEarned } from '../../../rules/letters.ts';
import { keptByClient } from '../../../server/told.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';
import { take } from '../rewards/ladders.ts';

const { levelGifts: levels, taxes, newServer } = activityIds;

// ---- gifts for levels: other players take them too

/** The day of his on which a player finds none left, by levels: whoever plays on comes in time. */
const lastDays: Record<number, number> = { 15: 2, 25: 3, 35: 4, 45: 7, 50: 9, 55: 10 };
const levelGifts = Object.values(levelTable[1]);

/** How many are left at a moment, and how the gift stands for a player. */
function giftAt(now: number, { lev, num }: (typeof levelGifts)[number], role: Readonly<Role>, { start_time, taken: had }: Readonly<EventRun>) {
  const hours = Math.floor((now - start_time) / 3600);
  const left = Math.max(0, Math.ceil(num * (1 - hours / (lastDays[lev] * 24))));
  const { taken, gone, due, early } = levelGiftStatus;
  // His own is gone too.
  if (had.includes(lev)) return { lev, left: Math.max(0, left - 1), status: taken };
  return { lev, left, status: !left ? gone : role.lev >= lev ? due : early };
}

const gifts = keptByClient(19011, (role, zone) => {
  const run = runOf(role, levels, zone);
  return { end_time: run?.end_time ?? 0, list: run ? levelGifts.map(gift => giftAt(zone.seconds, gift, role, run)) : [] };
});

/** What he has reached in time and not taken comes by letter. */
const endGifts = atTurnOf(levels, (role, run, zone) => {
  const gains = levelGifts.filter(gift => giftAt(run.end_time, gift, role, run).status === levelGiftStatus.due).flatMap(({ award }) => award.map(gainOf));
  sendEarned(role, { title: '升级豪礼奖励', text: '升级豪礼已结束，道友尚有奖励未领，特此奉上。', gains }, zone);
});

// ---- taxes

const rungs = Object.values(taxTable[2]);
const bands = Object.values(taxTable[3]);

/** Who has levied most is rewarded when his days are over. */
function payRank(role: Role, zone: Zone) {
  const rank = standings(role.zone_id, RankType.taxes, zone).findIndex(place => place.role === role) + 1;
  const band = rank && bands.find(({ lower, upper }) => lower <= rank && rank <= upper);
  if (band) sendEarned(role, { title: '灵石豪礼排行奖励', text: `恭喜道友在灵石豪礼中位列第${rank}名，特此奉上奖励。`, gains: band.award.map(gainOf) }, zone);
}

/** It runs from a player's first day on: whatever he has levied counts. */
const taxLadder = new EventLadder({
  activity: taxes, name: '灵石豪礼', end: payRank, total: ({ deeds }) => deeds[EType.taxesLevy] ?? 0,
  steps: rungs.map(({ client_value: at, award }) => ({ at, gains: award.map(gainOf) })),
});

const levies = keptByClient(19021, (role, zone) => {
  const { total: tax_times, end_time, steps } = taxLadder.describe(role, zone);
  const task_list = steps.filter(({ status }) => status === goalStatus.taken).map(({ at }) => ({ task_id: rungs.find(one => one.client_value === at)!.id }));
  return { activity_id: taxes, tax_times, end_time, task_list };
});

// ---- payments

const paymentLadder = new EventLadder({
  activity: newServer, name: '征战累充', total: ({ charged_on }, run) => sumDuring(charged_on, run),
  steps: [
    step(6, '1000080,0,2'), step(30, '1000080,0,2', '1000050,0,30'), step(98, '1000120,0,2', 'gold,300'), step(198, '1002150,0,1', '1000080,0,4'),
    step(328, '1002150,0,1', '1000120,0,6'), step(648, '1002150,0,4', '1000080,0,10'),
  ],
});

const payments = keptByClient(19329, (role, zone) => {
  const { steps, ...run } = paymentLadder.describe(role, zone);
  return { ...run, acc_list: steps.map(({ at, ...one }, index) => ({ task_id: index + 1, cost: at, money: at, ...one })) };
});

const desk = {
  19011: (role, _, zone) => gifts.list(role, zone),
  19012: (role, { lev }, zone) => {
    const status = gifts.list(role, zone).list.find(one => one.lev === lev)?.status;
    if (status !== levelGiftStatus.due) refuse(19012, status === levelGiftStatus.gone ? '礼包已被领完' : '奖励尚不可领取');
    enterRun(role, levels, zone)!.taken.push(lev);
    // The client counts along.
    gifts.list(role, zone);
    reward(role, levelGifts.find(one => one.lev === lev)!.award.map(gainOf));
    return { res: 1, msg: '', lev };
  },
  19021: (role, _, zone) => levies.list(role, zone),
  19023: (role, { activity_id, task_id }, zone) => {
    const at = rungs.find(({ id }) => id === task_id)?.client_value ?? 0;
    return { ...take(19023, role, taxLadder, at, zone), activity_id, task_id };
  },
  19329: (role, _, zone) => payments.list(role, zone),
  19331: (role, { task_id }, zone) => {
    const at = payments.list(role, zone).acc_list[task_id - 1]?.cost ?? 0;
    return { ...take(19331, role, paymentLadder, at, zone), task_id };
  },
} satisfies Desk;

/** What rewards players in their first days: levels, taxes, payments. */
export const firstDays = {
  desk,
  missed: (role, zone) => gifts.missed(role, zone),
  tell(role, zone) {
    for (const record of [gifts, levies, payments]) record.tell(role, zone);
  },
  beat(role, zone) {
    endGifts(role, zone);
    taxLadder.beat(role, zone);
    paymentLadder.beat(role, zone);
  },
} satisfies Feature;
