/** Shops of events: each takes a currency of its own, and sells most things only so often in a run. */
import type { Role } from '../../role.ts';
import type { Gain } from '../items.ts';
import type { EventRun } from './runs.ts';

export interface Ware {
  id: number;
  gain: Gain;
  price: number;
  /** So often; 0 for always. */
  limit: number;
  /** From this level on. */
  lev?: number;
}

interface Order {
  run: EventRun | undefined;
  ware: Ware | undefined;
  num: number;
  /** How much the player has of the currency, and what he calls it. */
  owned: number;
  currency: string;
}

/** Sells something: answers what is to be paid, and what it brings; or why it can't be had, and then nothing has moved. */
export function sell({ lev }: Readonly<Role>, { run, ware, num, owned, currency }: Order): { price: number; gain: Gain } | string {
  if (!run) return '坊市已关闭';
  if (!ware || lev < (ware.lev ?? 0)) return '没有这件商品';
  const bought = (run.bought[ware.id] ?? 0) + num;
  if (num < 1 || ware.limit && bought > ware.limit) return '购买次数已用完';
  const price = ware.price * num;
  if (owned < price) return `${currency}不足`;
  run.bought[ware.id] = bought;
  return { price, gain: { ...ware.gain, num: ware.gain.num * num } };
}
