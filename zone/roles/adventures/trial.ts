import type { Places } from '../../rules/battles/lineups.ts';
import type { LentHero } from '../social/lending.ts';

/** A run through the trial: it goes on, day after day, until its heroes are beaten, the player gives up, or nobody is left to beat. */
export interface TrialRun {
  /** The stage that comes next. */
  next: number;
  places: Places;
  /** Another player's hero among them. */
  helper?: LentHero & { pos: number };
  /** What is left of the life of heroes who were hurt, by their places, in ten-thousandths. */
  life: Record<number, number | undefined>;
  /** By their ids. */
  buffs: number[];
}

export const trial = () => ({
  trial: {
    /** The highest stage that was ever passed. */
    best: 0,
    /** The stages whose reward for the first clear was taken. */
    taken: [] as number[],
    /** What its pass counts: one for each stage that has paid. */
    merits: 0,
    /** On this day a run began last, and these stages were passed. */
    day: 0,
    is_begun: false,
    passed: [] as number[],
    /** The buffs to choose from before a stage. */
    offer: { stage: 0, buffs: [] as number[] },
    run: undefined as TrialRun | undefined,
  },
});
