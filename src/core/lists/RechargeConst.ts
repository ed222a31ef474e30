import type { NewServerOffer } from '../../features/shops/recharge/charges/newServerGifts.ts';
import type { Answer } from '../../net/schema/index.ts';
import { eventNamed } from '../mvc/event.ts';

// ---- what the model of recharges tells

/** The packs of jade whose first purchase has brought its bonus, by charge ids. */
export const RECHARGE_BONUSES_USED_EVT = eventNamed<[used: Readonly<Record<number, true>>]>('RECHARGE_EVT1');
export const DAILY_RECHARGE_REWARD_EVT = eventNamed('SCMD_12301');
/** Limited gifts that a new server sells for money. */
export const NEW_SERVER_GIFTS_EVT = eventNamed<[offer: NewServerOffer]>('e0');
export const NEW_SERVER_GIFTS_OPEN_EVT = eventNamed<[isOpen: boolean]>('e1');
export const DOUBLE_GIFT_EVT = eventNamed<[gift: Answer<12310>]>('e2');
/** Each carries a `ZhanLingType`. The value is what the rewards are measured by. */
export const BATTLE_PASS_CHANGED_EVT = eventNamed<[type: number]>('EVT_UPDATE_ZL_INFO');
export const BATTLE_PASS_VALUE_EVT = eventNamed<[type: number]>('EVT_UPDATE_ZL_VALUE');
/** How often packs of 仙元 have brought their rebate has changed. */
export const CRYSTAL_REBATE_EVT = eventNamed('EVT_UPDATE_XIANYUAN_RETURN_INFO');
/** The first charge has changed. */
export const EVT_UPDATE_FIRST_CHARGE_INFO = eventNamed('EVT_UPDATE_FIRST_CHARGE_INFO');

// ---- kinds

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

/** Rows of the table of daily and first recharges. */
export const chargeType = { type1: 1, type2: 2, type3: 3 } as const;

/** How far the double gift is: `gain` once it is taken. */
export const EDbgType = { none: 0, six: 1, act: 2, gain: 3 } as const;

/** Battle passes: of the realm, the endless trial, the devil sea. */
export const ZhanLingType = { zhanLingType_1: 1, zhanLingType_2: 2, zhanLingType_3: 3 } as const;

/** A price in money. */
export function getCostTypeName(price: number): string {
  return `${price}元`;
}

/** Draws that a day allows only so many of: heroes by war tokens, friendship and famous tokens, summons of the general office, god animals,
 * the treasure hunt; the others belong to events. */
export const ECjType = {
  jg1: 1, jg2: 2, jg3: 3, jjf: 4, sxsq: 5, xb: 6, xszm: 7, xjzm: 8, dhmb: 9, tgys: 10, sqbg: 11, djt: 12, jzmz: 13, xbxjzm: 14,
} as const;
