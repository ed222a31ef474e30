export const guild = () => ({
  /** What is its own as a member, whatever guild it is in. */
  membership: {
    /** Contribution that it has given today. */
    given: 0,
    /** The level of its activity. */
    active_lev: 0,
    /** Since when it has its guild, in seconds. */
    since: 0,
    /** One of the zone's people who has been led to his guild: whatever comes later is kept. */
    isSettled: false,
  },
});
