import { dungeonOf } from '../../../zone/rules/guilds/guildDungeon.ts';
import { guildOf } from '../../../zone/rules/guilds/guilds.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Fights in the dungeon of his guild as often as he may; who has fought there before only sweeps. */
export function guildDungeon(player: DailyPlayer): void {
  const { role, zone } = player;
  const guild = guildOf(role, zone);
  if (!guild) return;
  const strike = () => {
    const { boss: id } = dungeonOf(guild, role.zone_id, zone);
    return role.guildDungeon.hurt ? player.ask(18054, { id }) : player.ask(18053, { id });
  };
  while (strike());
}
