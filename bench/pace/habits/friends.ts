import { friendsOf } from '../../../zone/people/friends.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** He wants to know so many people. */
const enough = 20;

/** Accepts who wants to be his friend, asks others, and sends presents to and fro. */
export function friends(player: DailyPlayer): void {
  const { role } = player;
  for (const { id } of [...role.friendship.applicants]) player.ask(11805, { flag: 1, name: '', id, platform: role.reg_pf, zone_id: role.zone_id });
  if (friendsOf(role).length < enough && !role.friendship.applied.length) {
    const { attrs = [] } = (player.ask(11810, { type: 2 }) ?? {}) as Partial<Answer<11810>>;
    for (const { id, platform, zone_id } of attrs.slice(0, 3)) player.ask(11804, { id, platform, zone_id });
  }
  const ids = friendsOf(role).map(({ id }) => ({ id }));
  player.ask(11812, { ids });
  player.ask(11813, { ids });
}
