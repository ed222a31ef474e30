import type { DealtTasks } from '../goals/tasks.ts';

/** A period of the draw. */
export interface NumberPeriod {
  hand: DealtTasks;
  /** What each task brings, by their order. */
  numbers: number[];
  /** At its end: what was drawn, the best draw first, and how far each task had come. */
  drawn: number[];
  reached: number[];
}

export const numberDraw = () => ({
  /** A run of the draw of numbers: when it began, in seconds; and its periods up to the current one. */
  number_draw: { start: 0, periods: [] as NumberPeriod[] },
});
