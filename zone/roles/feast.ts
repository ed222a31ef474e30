export const feast = () => ({
  /** What it has in a run of the feast: when that began, in seconds; its draws; the stages taken; and the day of the last free draw. */
  feast: { start: 0, draws: 0, taken: [] as number[], free_day: 0 },
});
