/*
 * Sends one request for the free type and ignores the answer.
 */
import { ETypes } from '../../../src/features/shops/exchange/TaxLyConst.ts';
import type { DailyPlayer } from '../DailyPlayer.ts';

/** The day's free coin. */
export function exchange(player: DailyPlayer): void {
  player.ask(30702, { type: ETypes.free });
}
