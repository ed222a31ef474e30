export const privileges = () => ({
  /** When each of its privileges ends, in seconds; -1 lasts for good. */
  privileges: {} as Record<number, number>,
});
