import type { DailyPlayer } from '../DailyPlayer.ts';

/** By their ids: experience, exploits and pills. Pieces make heroes. */
const spare = [1, 2, 3];

/** Takes what he has too much of to the festivals' pawnshop. */
export function pawnshop(player: DailyPlayer): void {
  for (const id of spare) while (player.ask(19090, { id, num: 1 }));
}
