import type { DailyPlayer } from '../DailyPlayer.ts';

/** What he may have too much of, by its pledge: experience and exploits are no items. Pieces make heroes. */
const spare = [{ id: 1 }, { id: 2 }, { id: 3, item: 1000050 }, { id: 8, item: 1000160 }, { id: 9, item: 1001210 }];
/** So many of an item he keeps to use them himself. */
const kept = 50;

/** Takes what he has too much of to the festivals' pawnshop. */
export function pawnshop(player: DailyPlayer): void {
  for (const { id, item } of spare) while ((!item || player.role.count(item) > kept) && player.ask(19090, { id, num: 1 }));
}
