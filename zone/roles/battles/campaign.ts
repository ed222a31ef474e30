export const campaign = () => ({
  /** The stage of the campaign to beat next. The last one of a chapter is still that after it's beaten, until the next one opens. */
  stage: 1,
  is_stage_beaten: false,
  /** Since when idling earns, in seconds; and how many minutes of it have been paid so far. */
  idle_since: 0,
  idled_minutes: 0,
  /** How often it has idled quickly on a day. */
  quick_idles: { day: 0, times: 0 },
  /** The stages whose boss awards, and whose gifts, are taken. */
  boss_awards: [] as number[],
  stage_gifts: [] as number[],
});
