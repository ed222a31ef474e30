export const yearBeast = () => ({
  year_beast: {
    /** The run that the player is in, by when it began for him, in seconds; 0 for none. */
    start: 0,
    /** Its ranks are paid. */
    is_settled: false,
    score: 0,
    difficulty: 0,
    /** The highest box that he has taken. */
    box: 0,
    /** The buff that he has given the beast from each group; 0 for none. */
    buffs: [] as number[],
    fights: { day: 0, fought: 0, bought: 0 },
    /** What he had in the run before: others may still be ranked with it. */
    before: { start: 0, score: 0 },
  },
});
