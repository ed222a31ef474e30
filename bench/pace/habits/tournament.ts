import { goods } from '../../../zone/rules/shops/shops.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Tokens for draws, which the tournaments' shop sells for the coins of their bets. */
const tokens = 801008;

/** Worships the best of both tournaments, and spends the coins that he has for it. */
export function tournament(player: DailyPlayer): void {
  for (const pos of [1, 2, 3, 4]) for (const command of [14247, 14277] as const) player.ask(command, { pos }, 2);
  while (player.ask(12101, { type: goods[tokens]!.shop_type, id: tokens, num: 1, use_type: 0 }, 2));
}
