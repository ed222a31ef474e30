import type { DealtTasks } from '../goals/tasks.ts';

export const festival = () => ({
  /** The days on which it came into the game, as `dayOf` numbers them; each counts once. */
  came_on: {} as Record<number, number>,
  /** The stars that its heroes have reached, likewise. */
  stars_on: {} as Record<number, { hero: number; star: number }[] | undefined>,
  /** The tasks of events that run, by their activities, and when these have begun. */
  event_tasks: {} as Record<number, DealtTasks & { start: number } | undefined>,
});
