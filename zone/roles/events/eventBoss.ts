export const eventBoss = () => ({
  /** The player's fights with the boss of the festival; his points and what he buys for them belong to its run. */
  event_boss: { day: 0, fought: 0, bought: 0 },
});
