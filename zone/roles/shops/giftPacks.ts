import type { Purchases } from '../../rules/shops/purchases.ts';

export const giftPacks = () => ({
  /** The packs that it has bought, by charge ids; and the day whose free one it has taken. */
  packs: {} as Purchases,
  free_pack_day: 0,
});
