import table from '../../../resource/config/game/activity_luck_beast_data.json' with { type: 'json' };
import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { gifts } from '../../../src/features/events/luckyBeast/gifts.ts';
import { timesOf } from '../../../zone/rules/events/calendar.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Feeds the beast of his guild with all coins that it takes, takes what it brings, and buys what is worth most. */
export function luckyBeast(player: DailyPlayer): void {
  const { role, zone } = player;
  if (!role.guild_job || !timesOf(role, activityIds.luckyBeast, zone)) return;
  for (const { type } of gifts) while (player.ask(19062, { type, num: 1 }, .2));
  for (const { lev } of Object.values(table[2])) player.ask(19065, { lev }, 1);
  player.ask(19064, {}, 3);
  for (const { shop_id } of Object.values(table[6])) player.ask(19067, { shop_id, num: 1 }, 3);
}
