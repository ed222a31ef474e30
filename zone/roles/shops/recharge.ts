export const recharge = () => ({
  /** The packs of jade whose first purchase has brought its bonus, by charge ids. */
  first_packs: [] as number[],
  /** What it has paid in yuan, by days as `dayOf` numbers them. */
  charged_on: {} as Record<number, number>,
  /** The gold that it has spent, likewise. */
  spent_on: {} as Record<number, number>,
  /** The last orders that a channel has made for it, each by its moment and what was bought; the newest last. */
  orders: [] as string[],
});
