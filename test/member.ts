import { enterGuild, guildsIn } from '../zone/rules/guilds/guilds.ts';
import type { Role } from '../zone/role.ts';
import { play, type Player } from './player.ts';

/** The same as `play`, for who belongs to the guild that is open to all. */
export async function playMember(role: Partial<Role>): Promise<Player> {
  const player = await play(role);
  enterGuild(player.role, guildsIn(1, player.zone)[0], player.zone);
  player.tell();
  await player.wait(300);
  return player;
}
