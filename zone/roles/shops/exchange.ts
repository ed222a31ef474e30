export const exchange = () => ({
  /** How often coin was taken on a day, by the kind of exchange. */
  exchanges: { day: 0, times: {} as Record<number, number> },
});
