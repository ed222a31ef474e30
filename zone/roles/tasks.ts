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

export const tasks = () => ({
  /** For the whole life of the role. */
  achievements: noTasks(),
  /** For one day: which tasks there are, and the boxes that were opened, by their places. */
  daily_tasks: { ...noTasks(), ids: [] as number[], boxes: [] as number[] },
});
