/** Ladders of rewards: each rung is due from a value or a day on, and can be taken once. */
import { dayOf } from '../calendar.ts';
import { type Gain, joined } from '../items.ts';

/**
 * Its rungs are rows of a table, from the lowest to the highest; `threshold` says what has to be reached for one. What was taken stands
 * with the role, as the ids of rungs. Where a ladder has a free side and a paid one, each has its own list, and whoever hasn't paid has
 * reached `undefined` there: then nothing is due, not even at 0.
 */
export class Ladder<Rung extends { readonly id: number }> {
  constructor(readonly rungs: readonly Rung[], private readonly threshold: (rung: Rung) => number) {}

  isReached(rung: Rung, reached: number | undefined): boolean {
    return reached !== undefined && this.threshold(rung) <= reached;
  }

  /** What can be taken now, the lowest first. */
  due(reached: number | undefined, taken: readonly number[]): Rung[] {
    return this.rungs.filter(rung => this.isReached(rung, reached) && !taken.includes(rung.id));
  }

  /** Marks a rung as taken, or all that are due; answers them, to be paid out. None: it isn't due, or was taken before. */
  take(reached: number | undefined, taken: number[], id?: number): Rung[] {
    const rungs = this.due(reached, taken).filter(rung => id === undefined || rung.id === id);
    taken.push(...rungs.map(rung => rung.id));
    return rungs;
  }

  isDone(taken: readonly number[]): boolean {
    return this.rungs.every(({ id }) => taken.includes(id));
  }
}

/** A step of a battle pass: what it brings to everybody, and what else to who has paid. */
export interface PassStep {
  readonly id: number;
  readonly free: readonly Gain[];
  readonly paid: readonly Gain[];
}

/** Takes what is due on both sides of a pass, of one step or of all; answers what that brings. */
export function takeSteps<Step extends PassStep>(
  ladder: Ladder<Step>, reached: number, isPaid: boolean, taken: { readonly free: number[]; readonly paid: number[] }, id?: number,
): Gain[] {
  const free = ladder.take(reached, taken.free, id).flatMap(step => step.free);
  return joined([...free, ...ladder.take(isPaid ? reached : undefined, taken.paid, id).flatMap(step => step.paid)]);
}

/**
 * The day of a schedule that began with a purchase: 1 on the day itself, one more from each midnight on. Nothing is reached before it.
 * The purchase is in seconds, 0 for none; now in milliseconds, as the zone's clock tells it.
 */
export const dayReached = (bought: number, now: number): number | undefined => bought ? dayOf(now) - dayOf(bought * 1000) + 1 : undefined;
