/** The line-ups that the server keeps of each player, by their kinds. */
export const embattleType = { base: 1, warlords: 13 } as const;
