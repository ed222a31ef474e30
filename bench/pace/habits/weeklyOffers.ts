import table from '../../../resource/config/game/activity_data.json' with { type: 'json' };
import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { isOffered } from '../../../zone/rules/shops/weeklyOffers.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Takes what raising stars brings, in the weeks in which it does. */
export function weeklyOffers(player: DailyPlayer): void {
  if (!isOffered(player.role, activityIds.dailyStars, player.zone)) return;
  for (const { id } of Object.values(table[3])) player.ask(19014, { id });
}
