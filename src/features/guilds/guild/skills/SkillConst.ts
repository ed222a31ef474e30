/** Each career has a circle of six arts. */
export const skillCareers = [1, 2, 3, 4] as const;
export const skillPositions = [1, 2, 3, 4, 5, 6] as const;

/** What it costs in jade to forget the arts of a career; the first time is cheap. */
export const resetPrice = (resets: number, level: number): number => resets ? Math.max(500, 15 * level) : 300;
