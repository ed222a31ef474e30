import type { Blow, Snatch } from '../../rules/guilds/greatBoss.ts';

export const greatBoss = () => ({
  greatBoss: {
    /** What the player has done to the great boss in the last days, and who has snatched score from whom; the oldest first. */
    blows: [] as Blow[],
    snatches: [] as Snatch[],
    /** The guild for which he fought last. */
    guild: 0,
    /** Up to then it is settled who has come to snatch from him, in seconds. */
    guarded: 0,
  },
});
