import type { DailyPlayer } from '../DailyPlayer.ts';

/** Strikes the great boss whenever he is there in the morning; he isn't while score is snatched. */
export function greatBoss(player: DailyPlayer): void {
  player.ask(31204, {});
}
