export const vipRanks = () => ({
  /** The VIP ranks whose gifts he has. */
  vip_gifts: [] as number[],
  /** The last day on which he signed in for his VIP rank, and how many days in a row that made. */
  vip_sign: { day: 0, streak: 0 },
});
