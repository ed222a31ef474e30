import { attacksInWar, cityIds, garrisonOf, nextTerm } from '../../../zone/rules/guilds/war.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const garrisons = Object.fromEntries(cityIds.map(id => [id, garrisonOf(id)!.fc]));

/** On war evenings storms the strongest city that he can take; afterwards takes a box that is still closed. */
export function guildWar(player: DailyPlayer): void {
  const { role, zone } = player;
  if (nextTerm(zone).start <= zone.seconds) {
    const city_id = cityIds.findLast(id => garrisons[id] <= role.fc) ?? cityIds[0];
    for (let attack = 0; attack < attacksInWar && player.ask(18133, { city_id }); attack++);
  }
  for (let pos = 1; pos <= 10 && !player.ask(18132, { pos }); pos++);
}
