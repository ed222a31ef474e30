/** What an attempt in the dungeon is bought for. */
export const purchase = { only: 0, fight: 1, sweep: 2 } as const;
