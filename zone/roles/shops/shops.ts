import type { DrawnShop } from '../../rules/shops/drawnShops.ts';
import type { Purchases } from '../../rules/shops/shops.ts';

export const shops = () => ({
  /** What it has bought in shops, by goods; and the shops that draw their goods, by their types. */
  purchases: {} as Record<number, Purchases | undefined>,
  drawn_shops: {} as Record<number, DrawnShop | undefined>,
});
