import type { Bet } from '../../rules/contests/tournament/bets.ts';

const contest = () => ({
  /** Its rank in the last one, and its best ever; 0 none. */
  rank: 0,
  best: 0,
  /** How often it has taken part, and how many matches it has won. */
  joined: 0,
  won: 0,
  /** How it did, it hasn't been shown yet; or the client knows at least that there is something to show. */
  news: '' as '' | 'waiting' | 'told',
  /** The evenings for which it has got its coins, was called, and was told who won; each by its beginning, in seconds. */
  coins: 0,
  called: 0,
  ended: 0,
  /** Whom of the best four it has worshipped, by their places, since that evening. */
  worshipped: { start: 0, places: [] as number[] },
  /** The newest last. */
  bets: [] as Bet[],
});

export const tournament = () => ({ tournament: { local: contest(), cross: contest() } });
