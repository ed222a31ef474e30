/*
 * Entries without stars and those below max_star get different requests, one each per visit. The
 * line-ups are looked at afterwards, so that new entries can count.
 */
import { entryOf, strategies } from '../../../zone/rules/heroes/handbook.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Enters his heroes in the handbook, and takes what its line-ups bring. */
export function handbook(player: DailyPlayer): void {
  const { role } = player;
  for (const { base_id: hero_base_id, star, max_star } of [...role.handbook]) {
    if (!star) player.ask(20067, { hero_base_id }, 2);
    else if (star < max_star) player.ask(20068, { hero_base_id }, 2);
  }
  for (const { id, array } of Object.values(strategies)) {
    // Counts the kinds entered; with three met and two taken, one claim goes out.
    const met = array.split(',').filter(kind => entryOf(role, Number(kind))).length;
    const taken = role.strategy_claims.find(one => one.id === id)?.count ?? 0;
    if (met > taken) player.ask(20070, { id });
  }
}
