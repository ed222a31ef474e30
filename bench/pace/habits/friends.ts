import { friendsOf } from '../../../zone/people/friends.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** He wants to know so many people, and asks a few each day. */
const [enough, few] = [20, 4];

/** Accepts who wants to be his friend, asks others, and sends presents to and fro. */
export function friends(player: DailyPlayer): void {
  const { role } = player;
  for (const { id } of [...role.friendship.applicants]) player.ask(11805, { flag: 1, name: '', id, platform: role.reg_pf, zone_id: role.zone_id }, 1);
  // Who has sent his presents has looked after his friends for today.
  if (friendsOf(role).length < enough && !role.friendship.given.length && !role.friendship.applied.length) {
    const { attrs = [] } = (player.ask(11810, { type: 2 }) ?? {}) as Partial<Answer<11810>>;
    for (const { id, platform, zone_id } of attrs.slice(0, few)) player.ask(11804, { id, platform, zone_id }, 1);
  }
  const ids = friendsOf(role).map(({ id }) => ({ id }));
  player.ask(11812, { ids }, 1);
  player.ask(11813, { ids }, 1);
}
