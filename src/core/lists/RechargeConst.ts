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

/** Draws that a day allows only so many of: heroes by war tokens, friendship and famous tokens, summons of the general office, god animals,
 * the treasure hunt; the others belong to events. */
export const ECjType = {
  jg1: 1, jg2: 2, jg3: 3, jjf: 4, sxsq: 5, xb: 6, xszm: 7, xjzm: 8, dhmb: 9, tgys: 10, sqbg: 11, djt: 12, jzmz: 13, xbxjzm: 14,
} as const;
