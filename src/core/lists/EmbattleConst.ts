/** The line-ups that the server keeps of each player, by their kinds. */
export const embattleType = { base: 1, warlords: 13 } as const;

/** The battle that a line-up is chosen for. */
export const embattleSecType = { none: 0, hangup: 1 } as const;
