/** Tasks of a table that a role was dealt. */
export interface DealtTasks {
  /** Where the counts of what it does stood then, by kinds; none: all that it ever did counts. */
  since: Record<number, number | undefined>;
  /** How much testers have added, by tasks. */
  added: Record<number, number | undefined>;
  /** The tasks that were done, and those whose rewards are taken. */
  done: number[];
  taken: number[];
}

export const noTasks = (): DealtTasks => ({ since: {}, added: {}, done: [], taken: [] });

/** Those of a day: which there are, the activity that they have brought, and the boxes that were opened for it, by their places. */
export const dayOfTasks = () => ({ ...noTasks(), ids: [] as number[], activity: 0, boxes: [] as number[] });

export const tasks = () => ({
  /** For its whole life. */
  achievements: noTasks(),
  daily_tasks: dayOfTasks(),
});
