export const returning = () => ({
  /** What it gets for coming back after a long time. */
  comeback: {
    /** When it came back, in seconds; 0 if it was never away for long. On how many days it was there since. */
    time: 0,
    days: 0,
    /** Where the counts of what it does stood then, by kinds. */
    since: {} as Record<number, number>,
    /** What is taken: the gift, days, tasks, the box. */
    has_gift: false,
    taken_days: [] as number[],
    taken_tasks: [] as number[],
    has_box: false,
  },
  /** Whether it has the gift of the week in which the zone was half a year old. */
  has_half_year_gift: false,
});
