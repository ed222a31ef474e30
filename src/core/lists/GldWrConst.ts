/** What others need to know of the war of the guilds. */

/** The badge of the war in the older tree: the guild's own badge and the way in the guild's home look at it. */
export const WARRED_EVT = 'GW11_EVT';
