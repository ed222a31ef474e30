import { openTalents } from '../../../zone/rules/heroes/destiny.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { teamOf } from './heroes.ts';

/** Makes something of what the six best have reached together, and chooses the first god powers that there are. */
export function destiny(player: DailyPlayer): void {
  while (player.ask(31902, {}));
  for (const hero of teamOf(player)) {
    const free = openTalents(hero).filter(({ pos }) => !hero.pos_talent_list.some(one => one.pos === pos));
    if (free.length) player.ask(20072, { id: hero.id, pos_talent_list: free.map(({ pos, talents: [talent_id] }) => ({ pos, talent_id })) });
  }
}
