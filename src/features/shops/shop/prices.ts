/** What goods cost, and how many of them can be had: the game shows what the zone charges, since both read it here. */

/** A price, and how many must have been bought for it. */
export interface Tier {
  min_count: number;
  max_count: number;
}

/** How often goods were bought, and how often they can be; 0 and none: as often as one likes. */
export interface Counts {
  total_buy_count?: number;
  total_buy_count_max?: number;
  today_buy_count?: number;
  today_buy_count_max?: number;
  week_buy_count?: number;
  week_buy_count_max?: number;
}

export interface Limit {
  period: 'total' | 'today' | 'week';
  bought: number;
  most: number;
}

/** In the order in which they count: the last one sets the price. */
const periods = ['total', 'today', 'week'] as const;

/** So many at once, of goods without any bound. */
const mostAtOnce = 999;

export function limitsOf(counts: Counts): Limit[] {
  return periods.map(period => ({ period, bought: counts[`${period}_buy_count`] ?? 0, most: counts[`${period}_buy_count_max`] ?? 0 }))
    .filter(({ most }) => most > 0);
}

export const isReached = ({ bought, most }: Limit): boolean => bought >= most;

/** From the lowest count up: the last one is what goods without a limit always cost. */
export function tiersOf<One extends Tier>(tiers: One[]): One[] {
  return tiers.toSorted((a, b) => a.min_count - b.min_count);
}

/** The price after so many were bought; the last one for counts that none is meant for. */
export function tierFor<One extends Tier>(tiers: readonly One[], count: number): One | undefined {
  return tiers.find((tier, i) => {
    const next = tiers[i + 1];
    return !next || count >= tier.min_count && count <= tier.max_count && count < next.min_count;
  });
}

/** What the n-th purchase costs, where bands of numbers have their prices; nothing beyond the last one. */
export const nthPrice = <One extends Tier>(bands: readonly One[], number: number): One | undefined =>
  bands.find(({ min_count, max_count }) => number >= min_count && number <= max_count);

/** What goods cost now, each of them, however many are bought together. */
export function priceOf<One extends Tier>(tiers: readonly One[], counts: Counts): One | undefined {
  const limit = limitsOf(counts).at(-1);
  return limit ? tierFor(tiers, limit.bought) : tiers.at(-1);
}

/** How many the shop gives out at once. */
export function mostOf(tiers: readonly Tier[], counts: Counts): number {
  const limits = limitsOf(counts);
  return limits.length ? Math.max(0, Math.min(...limits.map(({ bought, most }) => most - bought))) : tiers.at(-1)?.max_count ?? mostAtOnce;
}

/** How many can be paid for, by what there is of each thing that one costs. */
export function affordable(costs: readonly { needed: number; owned: number }[]): number {
  return Math.min(Infinity, ...costs.filter(({ needed }) => needed > 0).map(({ needed, owned }) => Math.floor(owned / needed)));
}
