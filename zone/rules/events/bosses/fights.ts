/** How often a player fights the boss of an event: three times a day, and three times more for gold. */
import table from '../../../../resource/config/game/year_beast_data.json' with { type: 'json' };
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { dayOf } from '../../calendar.ts';

const { daily_buy_times: { val: mostBought }, fight_max_times: { val: mostHeld } } = table.base;
const prices = Object.values(table.buy);
export { mostHeld };

/** Those of a day. */
export interface Fights {
  day: number;
  fought: number;
  bought: number;
}

const today = (fights: Readonly<Fights>, zone: Zone): Readonly<Fights> =>
  fights.day === dayOf(zone.now()) ? fights : { day: dayOf(zone.now()), fought: 0, bought: 0 };

/** How many are left, how many can still be bought, and for how much the next one. */
export function fightsLeft(fights: Readonly<Fights>, zone: Zone) {
  const { fought, bought } = today(fights, zone);
  const next = Math.min(bought + 1, mostBought);
  const price = prices.find(({ min_count, max_count }) => min_count <= next && next <= max_count)!.gold;
  return { remain_enter_num: mostHeld + bought - fought, remain_buy_num: mostBought - bought, cost_num: price };
}

export const countFight = (fights: Fights, zone: Zone): void => void Object.assign(fights, today(fights, zone), { fought: today(fights, zone).fought + 1 });

/** One more for gold; or why not. */
export function buyFight(role: Role, fights: Fights, zone: Zone): string {
  const { remain_enter_num, remain_buy_num, cost_num } = fightsLeft(fights, zone);
  if (remain_buy_num <= 0) return '今日购买次数已用完';
  if (remain_enter_num >= mostHeld) return '挑战次数已达上限';
  if (role.gold < cost_num) return '仙玉不足';
  role.spendGold(cost_num);
  Object.assign(fights, today(fights, zone), { bought: today(fights, zone).bought + 1 });
  return '';
}
