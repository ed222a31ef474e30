/** How damage and ranks show on the boss's page. */

/** The marks of all rewards stand equally far apart on the bar, however far apart they are to reach. */
export function barValue(damage: number, thresholds: readonly number[], most: number): number {
  const part = Math.floor(most / thresholds.length);
  const next = thresholds.findIndex(one => damage <= one);
  if (next < 0) return most;
  const before = thresholds[next - 1] ?? 0;
  return part * next + Math.floor(part * (damage - before) / (thresholds[next] - before));
}

const [leaders, neighbours] = [3, 3];

/** Those who stand just before the player, below the first three. */
export function nearRanks<One>(list: readonly One[], ownRank: number): One[] {
  if (list.length <= leaders || ownRank <= leaders) return [];
  const start = Math.max(leaders, ownRank - neighbours - 1);
  return list.slice(start, start + neighbours);
}
