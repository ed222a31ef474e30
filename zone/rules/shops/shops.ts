/** Shops with fixed goods: how often each role has bought them, and what the client is told of that. */
import table from '../../../resource/config/game/shop_data.json' with { type: 'json' };
import type { Answer } from '../../../src/net/schema/index.ts';
import type { ShopRow } from '../../../src/features/shops/shop/ShopModel.ts';
import { dayOf, weekOfDay } from '../calendar.ts';
import { isBeaten } from '../battles/campaign.ts';
import type { Role } from '../../role.ts';
import type { Zone } from '../../zone.ts';

/** Goods, and the stage to beat before they are sold. */
export type GoodsRow = ShopRow & { main_guard?: number };

export const goods = table[1] as unknown as Record<number, GoodsRow | undefined>;
const rows = Object.values(goods) as GoodsRow[];
/** Those that wait for a stage. */
const guarded = rows.filter(row => row.main_guard);
export const shopTypes = [...new Set(rows.map(row => row.shop_type))];

/** How often goods were bought: ever, on the last day, and in the week of that day. */
export interface Purchases {
  day: number;
  today: number;
  week: number;
  total: number;
}

/** By the zone's calendar: what was bought yesterday doesn't count today. */
export function purchasesOf(role: Readonly<Role>, id: number, zone: Zone): Purchases {
  const { day: last, today, week, total } = role.purchases[id] ?? { day: 0, today: 0, week: 0, total: 0 };
  const day = dayOf(zone.now());
  return { day, today: last === day ? today : 0, week: weekOfDay(last) === weekOfDay(day) ? week : 0, total };
}

const isSold = (role: Readonly<Role>, { main_guard }: GoodsRow) => !main_guard || isBeaten(role, main_guard);

/** How many goods he has opened by beating their stage. */
export const openedGoods = (role: Readonly<Role>): number => guarded.filter(row => isSold(role, row)).length;
/** The shops that sell such. */
export const guardedTypes = [...new Set(guarded.map(row => row.shop_type))];

/** What the client knows of goods. */
export function countsOf(role: Readonly<Role>, row: GoodsRow, zone: Zone): Answer<12100>['goods'][number] {
  const { id, limit = 0, total_limit = 0, week_limit = 0 } = row;
  const { today, week, total } = purchasesOf(role, id, zone);
  return {
    id, today_buy_count: today, today_buy_count_max: limit, total_buy_count: total, total_buy_count_max: total_limit,
    week_buy_count: week, week_buy_count_max: week_limit, check_cond: Number(isSold(role, row)),
  };
}

export const shopOf = (role: Readonly<Role>, type: number, zone: Zone): Answer<12100> =>
  ({ type, goods: rows.filter(row => row.shop_type === type).map(row => countsOf(role, row, zone)) });
