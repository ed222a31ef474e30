/** Days begin and end for all players at once: at midnight where the servers stand. The zone counts by the same. */

/** Ahead of Greenwich, in seconds. */
const serverOffset = 8 * 3600;
export const daySeconds = 86400;

/** When the server's day of a moment began; all in seconds. */
export function dayStart(time: number): number {
  return Math.floor((time + serverOffset) / daySeconds) * daySeconds - serverOffset;
}
