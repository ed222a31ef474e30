/** What can be had so often in a term: a day, a week, a month, or ever. */

/** By ids: the term of the last purchase, and how many there were in it. */
export type Purchases = Record<number, { term: number; times: number }>;

export const timesIn = (purchases: Readonly<Purchases>, id: number, term: number): number =>
  purchases[id]?.term === term ? purchases[id].times : 0;

export function countPurchase(purchases: Purchases, id: number, term: number): void {
  purchases[id] = { term, times: timesIn(purchases, id, term) + 1 };
}
