export const realm = () => ({
  /** How far he has come on the way to immortality, 0 to begin with. */
  realm_lv: 0,
  realm_tasks: {
    /** Where the counts of what he does stood when this realm began, by kinds. */
    since: {} as Record<number, number>,
    /** The tasks of this realm that were completed, and those whose rewards are taken. */
    done: [] as number[],
    taken: [] as number[],
  },
});
