/** Players for tests of the tournaments, and their evenings. */
import { g } from '../src/core/g.ts';
import { peopleOf } from '../zone/people/people.ts';
import type { Role } from '../zone/role.ts';
import { type Player, play } from './player.ts';

/** The team of one of the zone's people, who are strong enough for the tournament. */
export function contender(place = 36): Partial<Role> {
  const { heroes, lineups, last_hero_id, lev, stage } = peopleOf(1)[place];
  return { heroes, lineups, last_hero_id, lev, stage };
}

/** It's such a time of January 2026, in which 13 is a Tuesday and 17 a Saturday; all that the zone tells then has come. */
export async function at(player: Player, day: number, hour: number, minute = 0, second = 0): Promise<void> {
  g.NetMgr.sendMsg(10110, { cmd: `设服务器时间 2026 1 ${day} ${hour} ${minute} ${second}` });
  // The zone looks at the clock with each heartbeat.
  await player.wait(2500);
}

/** In a zone that is old enough for both tournaments, shortly before one begins. */
export async function eveOf(day: 13 | 17, role: Partial<Role> = contender()): Promise<Player> {
  const player = await play(role);
  g.NetMgr.sendMsg(10110, { cmd: '设定开服时间 2026 1 1' });
  await at(player, day, 20, 59);
  return player;
}
