/** A purchase that goes on paying: when it was made, in seconds, and the rewards taken since. */
export interface Purchase {
  time: number;
  taken: number[];
}

/** A gift that offers itself to a player, by its row, until a moment in seconds. */
export interface GiftOffer {
  id: number;
  expire: number;
}

export const offers = () => ({
  /** The tiers of the first charge that were bought. */
  first_charges: {} as Record<number, Purchase | undefined>,
  /** Whether today's reward for recharging is taken. */
  is_daily_recharge_taken: false,
  /** What was paid while the double gift runs, in yuan. */
  double_gift: { yuan: 0, is_taken: false },
  /** The funds that still pay. */
  funds: {} as Record<number, Purchase | undefined>,
  /** Those that run: only one kind does at a time. */
  gift_offers: [] as GiftOffer[],
  /** The battles lost today; and whether that has brought an offer. */
  defeats: 0,
  is_consoled: false,
});
