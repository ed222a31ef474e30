import table from '../../../resource/config/game/welfare_data.json' with { type: 'json' };
import { NOTICE_TYPE } from '../../../src/core/lists/BackpackConst.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { dateOf, dayOf, endOfDay, momentAt, weekOf, weekStart } from '../../rules/calendar.ts';
import { type Desk, type Feature, refuse } from '../../desk.ts';
import { gainOf } from '../../rules/items.ts';
import type { Sale } from '../../rules/shops/pay.ts';
import { countPurchase, timesIn } from '../../rules/shops/purchases.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { joined, reward } from '../items/bag.ts';

interface Pack {
  gift_id: number;
  gift_type: number;
  cycle_start: number;
  cycle_end: number;
  lev: number;
  open_day: number;
  purchase_time: number;
  award: string[];
}

const packs: Record<number, Pack | undefined> = table[3];
const free = table[7][1].award;

/** Those of a day, and what holds all three. */
const daily = [11, 12, 13];
const bundle = 16;

// ---- the rounds in which they can be had

/** Months since year 0. */
const monthOf = (now: number) => {
  const { year, month } = dateOf(now / 1000);
  return year * 12 + month - 1;
};

/** When a month is over, in seconds. */
const endOfMonth = (month: number) => momentAt(Math.floor(month / 12), month % 12 + 2, 1);

/** By the kind of packs: the round of a moment; all others can be had once and for all. */
const rounds: Record<number, ((now: number) => number) | undefined> = { 100: dayOf, 101: weekOf, 102: monthOf, 104: weekOf };

const termOf = (kind: number, zone: Zone): number => rounds[kind]?.(zone.now()) ?? 0;

/** Rounds are counted from the server's first day. */
const cycleOf = (kind: number, zone: Zone): number =>
  termOf(kind, zone) - (rounds[kind]?.(zone.store.world.open_time * 1000) ?? 0) + 1;

// ---- what a role has bought

const timesBought = (role: Readonly<Role>, id: number, zone: Zone): number =>
  packs[id] ? timesIn(role.packs, id, termOf(packs[id].gift_type, zone)) : 0;

/** Whether a player has any pack of a kind in its round. */
export const hasBought = (role: Readonly<Role>, kind: number, zone: Zone): boolean =>
  Object.values(packs).some(pack => pack!.gift_type === kind && timesBought(role, pack!.gift_id, zone) > 0);

const hasTakenFree = (role: Readonly<Role>, zone: Zone) => role.free_pack_day === dayOf(zone.now());

const purchases = keptByClient(30108, (role, zone): Answer<30108> => {
  const endOfWeek = endOfDay(weekStart(zone.now()), 7);
  return {
    is_reward: Number(hasTakenFree(role, zone)),
    gift_list: Object.keys(role.packs).map(id => ({ id: Number(id), buy_times: timesBought(role, Number(id), zone) })).filter(one => one.buy_times),
    day_cycle: cycleOf(100, zone), week_cycle: cycleOf(101, zone), month_cycle: cycleOf(102, zone), advance_cycle: cycleOf(104, zone),
    week_rtime: endOfWeek, month_rtime: endOfMonth(monthOf(zone.now())), advance_rtime: endOfWeek,
  };
});

function obstacle(role: Readonly<Role>, pack: Pack, zone: Zone): string | undefined {
  const { gift_id: id, gift_type: kind } = pack;
  const cycle = cycleOf(kind, zone);
  const serverDay = cycleOf(100, zone);
  if (role.lev < pack.lev || cycle < pack.cycle_start || cycle > pack.cycle_end || serverDay < pack.open_day) return '礼包尚未开放';
  if (timesBought(role, id, zone) >= pack.purchase_time) return '购买次数已用完';
  // Nobody pays twice for the same.
  const others = id === bundle ? daily : daily.includes(id) ? [bundle] : [];
  return others.some(other => timesBought(role, other, zone)) ? '今日已购买' : undefined;
}

/** The first thing in a pack of the day comes twice, as its mark says. */
const contentOf = ({ gift_id, award }: Pack): string[] =>
  gift_id === bundle ? daily.flatMap(id => contentOf(packs[id]!)) : daily.includes(gift_id) ? [award[0], ...award] : award;

const saleOf = (pack: Pack): Sale => ({
  obstacle: (role, zone) => obstacle(role, pack, zone),
  deliver(role, zone) {
    countPurchase(role.packs, pack.gift_id, termOf(pack.gift_type, zone));
    reward(role, joined(contentOf(pack).map(gainOf)), NOTICE_TYPE.popup);
  },
});

const desk = {
  30108: (role, _, zone) => purchases.list(role, zone),
  30115: (role, _, zone) => {
    if (hasTakenFree(role, zone)) refuse(30115, '今日已领取');
    role.free_pack_day = dayOf(zone.now());
    reward(role, free.map(gainOf));
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** Packs that can be had so often in a day, a week or a month, and the free one of each day. */
export const giftPacks = {
  desk, tell: purchases.tell, missed: purchases.missed,
  sales: Object.fromEntries(Object.values(packs).map(pack => [pack!.gift_id, saleOf(pack!)])),
} satisfies Feature;
