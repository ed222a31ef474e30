/** Shops that draw their goods: anew each day, and whenever a player pays for it or has a free draw left. */
import table from '../../../resource/config/game/shop_data.json' with { type: 'json' };
import type { Answer } from '../../../src/net/schema/index.ts';
import { refreshShopType } from '../../../src/core/lists/ShopConst.ts';
import { dayOf } from '../calendar.ts';
import type { Cost } from './costs.ts';
import type { Role } from '../../role.ts';
import { stock, type Ware } from './stock.ts';
import type { Zone } from '../../zone.ts';

type Goods = Answer<12110>['list'];

/** A shop as a role finds it. */
export interface DrawnShop {
  /** When its goods were drawn for the day, and how often again since then. */
  day: number;
  draws: number;
  list: Goods;
  /** Free draws that are used, and since when the next one comes back, in seconds. */
  freeUsed: number;
  since: number;
}

/** In all, a day allows so many new draws. */
const mostDraws = 20;
/** These many are free in the shops that have such at all; a used one comes back in so many seconds. */
const free: Record<number, number> = { [refreshShopType.Spirit]: 2, [refreshShopType.Weapon]: 2, [refreshShopType.Kit]: 2 };
const freeAfter = 4 * 3600;

/** Of a hundred goods so many are a bargain, and what is then paid, in tenths. */
const [bargains, discounts] = [25, [5, 7, 8]];

export const refreshCosts = (type: number): Cost[] =>
  Object.values(table.refresh_shop).find(row => row.shop_type === type)?.refresh_loss_1 ?? [];

/** Some of the wares, none twice: the heavier, the likelier. */
function pick(wares: readonly Ware[], count: number): Ware[] {
  return wares.map(ware => ({ ware, luck: Math.random() ** (1 / ware.weight) })).sort((a, b) => b.luck - a.luck)
    .slice(0, count).map(({ ware }) => ware);
}

function drawGoods(type: number, { lev }: Readonly<Role>): Goods {
  const { wares, places } = stock[type];
  return pick(wares.filter(ware => lev >= (ware.lev ?? 0) && lev <= (ware.until ?? Infinity)), places).map(({ base_id, num, lable, price }, index) => {
    const discount = Math.random() * 100 < bargains ? discounts[Math.floor(Math.random() * discounts.length)] : 0;
    return { pos: index + 1, base_id, bind: 0, num, lable, price: discount ? Math.ceil(price * discount / 10) : price, discount, is_buy: 0 };
  });
}

/** The shop as it is by now: there are new goods each day, and in place of heroes who are all taken. */
export function drawnShop(role: Role, type: number, zone: Zone): DrawnShop {
  const today = dayOf(zone.now());
  let shop = role.drawn_shops[type];
  if (shop?.day !== today) {
    shop = { freeUsed: 0, since: 0, ...shop, day: today, draws: 0, list: drawGoods(type, role) };
    role.drawn_shops[type] = shop;
  }
  if (type === refreshShopType.Hero && shop.list.every(one => one.is_buy)) shop.list = drawGoods(type, role);
  for (; shop.freeUsed && zone.seconds >= shop.since + freeAfter; shop.freeUsed--) shop.since += freeAfter;
  return shop;
}

export const freeDraws = (type: number, { freeUsed }: DrawnShop): number => Math.max(0, (free[type] ?? 0) - freeUsed);
export const drawsLeft = ({ draws }: DrawnShop): number => mostDraws - draws;

/** Lays out new goods; it is paid for, or free. */
export function drawAnew(role: Role, type: number, shop: DrawnShop, isFree: boolean, zone: Zone): void {
  if (isFree && !shop.freeUsed++) shop.since = zone.seconds;
  shop.draws++;
  shop.list = drawGoods(type, role);
}

/** What the client is told of a shop. */
export function drawnShopOf(role: Role, type: number, zone: Zone): Answer<12110> {
  const shop = drawnShop(role, type, zone);
  return {
    type, list: shop.list, refresh_count_left: drawsLeft(shop), total_refresh: mostDraws,
    free__count_left: freeDraws(type, shop), total_free_refresh: free[type] ?? 0,
    // While one is missing it is never 0: the client asks again when its time is up.
    free_refresh_time: shop.freeUsed ? Math.max(1, Math.min(freeAfter, shop.since + freeAfter - zone.seconds)) : 0,
  };
}
