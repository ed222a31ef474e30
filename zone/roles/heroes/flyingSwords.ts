export const flyingSwords = () => ({
  /** The kinds of flying swords that it ever had, and the pairs of their book that are activated. */
  known_swords: [] as number[],
  sword_pairs: [] as number[],
});
