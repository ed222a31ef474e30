/** What it costs to recycle a divine weapon of a level. */
export const recyclingPrice = (level: number): number => Math.min(500, 50 * level);
