/** Tabs of the recharge hall. */
export const tabType = { charge: 0, dayGift: 1, privilegeShop: 2, growUpGift: 3, type4: 4, godVip: 5, yuanJing: 6 } as const;

/** What a row of the charge table sells. */
export const chcargeCofShopType = {
  /** Packs of gold. */
  commonCharge: 0,
  dailyGift: 1,
  /** Packs of the crystal that pays in place of money. */
  yuanJing: 40,
} as const;

/** A price in money. */
export function getCostTypeName(price: number): string {
  return `${price}元`;
}
