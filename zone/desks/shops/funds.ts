import table from '../../../resource/config/game/charge_fund_data.json' with { type: 'json' };
import type { FundRewardRow, FundRow } from '../../../src/features/shops/funds/FundsModel.ts';
import { dayStart } from '../../../src/core/utils/serverDay.ts';
import { endOfDay } from '../../rules/calendar.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import type { Gain } from '../../rules/items.ts';
import { dayReached, Ladder } from '../../rules/shops/ladders.ts';
import { runningCards } from '../../rules/shops/monthCards.ts';
import type { Sale } from '../../rules/shops/pay.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

/** The days of a role on which they are sold. */
const [firstDay, lastDay] = [17, 23];

const kinds: FundRow[] = Object.values(table[1]);
const rewards: (Omit<FundRewardRow, 'award'> & { award: Gain[] })[] = Object.values(table[2]);

/** What each fund pays, day by day. */
const ladders = new Map(kinds.map(({ fund_id }) =>
  [fund_id, new Ladder(rewards.filter(row => row.fund_id === fund_id), ({ day }) => day)]));

/** Clients count two seconds less: what was bought at midnight would pay a day early there. */
const activeSince = (time: number) => Math.max(time, dayStart(time) + 2);

const owned = keptByClient(12303, (role, zone) => ({
  fund_list: Object.entries(role.funds).map(([id, bought]) => ({
    id: Number(id), day: dayReached(bought!.time, zone.now())!, reward_his: bought!.taken.map(reward_id => ({ reward_id })),
    active_time: activeSince(bought!.time), expire_time: endOfDay(bought!.time, ladders.get(Number(id))!.rungs.length),
  })),
  card_list: runningCards(role, zone).map(id => ({ id })),
  buy_start_time: endOfDay(role.reg_time, firstDay - 1), buy_end_time: endOfDay(role.reg_time, lastDay),
}));

function obstacle(role: Readonly<Role>, { fund_id, month_id }: FundRow, zone: Zone): string | undefined {
  const day = dayReached(role.reg_time, zone.now()) ?? 0;
  if (role.funds[fund_id]) return '已经购买过了';
  if (day < firstDay || day > lastDay) return '基金不在发售期';
  return runningCards(role, zone).includes(month_id) ? undefined : '请先激活豪华月卡';
}

const saleOf = (row: FundRow): Sale => ({
  obstacle: (role, zone) => obstacle(role, row, zone),
  deliver: (role, zone) => void (role.funds[row.fund_id] = { time: zone.seconds, taken: [] }),
});

const desk = {
  12303: (role, _, zone) => owned.list(role, zone),
  12304: (role, { reward_id }, zone) => {
    const { fund_id } = rewards.find(({ id }) => id === reward_id) ?? refuse(12304, '没有这份奖励');
    const bought = role.funds[fund_id] ?? refuse(12304, '尚未购买此基金');
    const [due] = ladders.get(fund_id)!.take(dayReached(bought.time, zone.now()), bought.taken, reward_id);
    if (!due) refuse(12304, '奖励尚不可领取');
    reward(role, due.award);
    return { res: 1, msg: '', reward_id };
  },
} satisfies Desk;

/** Funds: bought once, they pay for two weeks. */
export const funds = {
  desk, tell: owned.tell, missed: owned.missed,
  sales: Object.fromEntries(kinds.map(row => [row.fund_id, saleOf(row)])),
  /** One that has paid all is over with the day. */
  newDay(role) {
    for (const [id, bought] of Object.entries(role.funds)) if (ladders.get(Number(id))!.isDone(bought!.taken)) delete role.funds[Number(id)];
  },
} satisfies Feature;
