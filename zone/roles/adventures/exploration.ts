import { newRun } from '../../rules/adventures/exploration/run.ts';

/** How far somebody has come in a term, and when: both in seconds. */
export interface ExplorationResult {
  term: number;
  /** Floors cleared. */
  cleared: number;
  time: number;
  /** The letter with what the rank brings is sent. */
  is_paid?: boolean;
}

export const explorationResult = (term = 0): ExplorationResult => ({ term, cleared: 0, time: 0 });

export const exploration = () => ({
  /** The currency of its shop. */
  trigram_money: 0,
  exploration: {
    run: newRun(0),
    /** Each opened cell costs one; on this day the last ones came. */
    points: 0,
    points_day: 0,
    result: explorationResult(),
    /** That of the term before: who comes late is still ranked by it. */
    before: explorationResult(),
    /** How often goods of the shop were bought, and on which day last. */
    bought: {} as Record<number, { num: number; day: number } | undefined>,
  },
});
