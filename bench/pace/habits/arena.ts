import table from '../../../resource/config/game/arena_data.json' with { type: 'json' };
import { freeLeft, listRivals } from '../../../zone/rules/contests/arena/fights.ts';
import { mayFight, renew } from '../../../zone/rules/contests/arena/ladder.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

const boxes = Object.keys(table.targetreward).map(Number);

/** Challenges the weakest whom the arena offers, as often as that is free, and opens its boxes. */
export function arena(player: DailyPlayer): void {
  const { role, zone } = player;
  if (!mayFight(role)) return;
  renew(role, zone);
  while (freeLeft(role)) {
    const [{ order, id }] = listRivals(role, zone).toSorted((one, other) => one.fc - other.fc);
    if (!player.ask(14202, { order, id })) break;
  }
  for (const num of boxes) if (role.arena.total >= num && !role.arena.taken.includes(num)) player.ask(14205, { num });
}
