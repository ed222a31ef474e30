/** The line-ups that the server keeps of each player, by their kinds. */
export const embattleType = { base: 1, arena: 6, trial: 7, warlords: 13 } as const;

/** A hero who stands in one of these can't be given away: the main one, the arena's, and a team of the ranked league. */
export const showLockEmbattleTypeArr: readonly number[] = [embattleType.base, embattleType.arena, 20];

/** The battle that a line-up is chosen for. */
export const embattleSecType = { none: 0, hangup: 1 } as const;
