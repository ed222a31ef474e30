export const rankings = () => ({
  /** The boards whose leaders it has worshipped on a day; and the rewards taken there for what somebody was the first to reach. */
  worships: { day: 0, types: [] as number[] },
  first_reach_claims: [] as number[],
});
