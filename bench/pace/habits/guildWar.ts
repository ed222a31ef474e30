import { attacksInWar, cityIds, garrisonOf } from '../../../zone/guilds/war.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** On war evenings storms the strongest city that he can take; afterwards takes a box that is still closed. */
export function guildWar(player: DailyPlayer): void {
  const { role } = player;
  const city_id = cityIds.findLast(id => garrisonOf(id)!.fc <= role.fc) ?? cityIds[0];
  for (let attack = 0; attack < attacksInWar; attack++) player.ask(18133, { city_id }, 60);
  for (let pos = 1; pos <= 10 && !player.ask(18132, { pos }); pos++);
}
