import { goods } from '../../../zone/rules/shops/shops.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** What he buys every day as long as it can be had, by the ids of the goods: what heroes grow by, for coin and renown. */
const wanted = [101001, 101002, 401001, 401002, 401003];

export function shops(player: DailyPlayer): void {
  for (const id of wanted) while (player.ask(12101, { type: goods[id]!.shop_type, id, num: 1, use_type: 0 }, 2));
}
