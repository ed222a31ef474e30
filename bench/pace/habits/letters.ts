import { isUntaken } from '../../../zone/rules/letters.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** Takes what lies in his letters. */
export function letters(player: DailyPlayer): void {
  for (const type of new Set(player.role.letters.filter(isUntaken).map(one => one.type))) player.ask(16007, { type }, 1);
}
