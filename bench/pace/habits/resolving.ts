import { isFree, roomOf } from '../../../zone/rules/heroes/roster.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { kinds } from '../worth.ts';

/** Room for so many draws is left, or he makes some. */
export const wantedRoom = 20;
/** Kinds that come with so many stars can be resolved; nobody needs those who never got more. */
const plain = 3;

/** Takes leave of plain heroes when his roster is nearly full. */
export function resolving(player: DailyPlayer): void {
  const { role } = player;
  if (roomOf(role) - role.heroes.length >= wantedRoom) return;
  const ids = role.heroes.filter(one => kinds[one.base_id].star === plain && one.star === plain && isFree(one)).map(({ id }) => ({ id }));
  if (ids.length) player.ask(20012, { ids }, 10);
}
