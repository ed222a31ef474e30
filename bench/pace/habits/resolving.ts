import { HBUYGMLS_SGC } from '../../../src/core/lists/HeroConst.ts';
import { isFree, roomOf } from '../../../zone/rules/heroes/roster.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';
import { kinds } from '../worth.ts';

/** Room for so many draws is left, or he makes some. */
export const wantedRoom = 20;
/** Kinds that come with so many stars can be resolved; nobody needs those who never got more. */
const plain = 3;

/** So many who were raised for the stars of others stay. */
const keptForStars = 10;

/** Takes leave of plain heroes when his roster is nearly full, and of those whom the stars of others won't need; else he buys places. */
export function resolving(player: DailyPlayer): void {
  const { role } = player;
  const hasRoom = () => roomOf(role) - role.heroes.length >= wantedRoom;
  if (hasRoom()) return;
  const free = role.heroes.filter(one => kinds[one.base_id].star === plain && isFree(one));
  const raised = free.filter(one => one.star > plain).toSorted((one, other) => other.star - one.star);
  const spare = [...free.filter(one => one.star === plain), ...raised.slice(keptForStars)];
  const ids = spare.map(({ id }) => ({ id }));
  if (ids.length) player.ask(20012, { ids }, 10);
  while (!hasRoom() && role.gold >= HBUYGMLS_SGC.at(-1)! && player.ask(20007, {}));
}
