/** What the model of presents and privileges tells. */
import type { ShareCard } from '../../features/shops/recharge/presents/sharing.ts';
import { eventNamed } from '../mvc/event.ts';

export const SIGN_IN_CHANGED_EVT = eventNamed('SCMD_30101');
export const MONTH_CARDS_CHANGED_EVT = eventNamed('SCMD_30105');
export const GIFT_PACKS_CHANGED_EVT = eventNamed('SCMD_30108');
export const GROWTH_FUND_CHANGED_EVT = eventNamed('SCMD_30112');
export const MONEY_GROWTH_GIFTS_CHANGED_EVT = eventNamed('SCMD_30116');
export const GOLD_GROWTH_GIFTS_CHANGED_EVT = eventNamed('SCMD_30118');

/** Some were taken, or another day has come. */
export const LOGIN_GIFTS_CHANGED_EVT = eventNamed('EVT30122');

/** All are known; one was bought for gold; two messages that nobody listens to; the badge of their shop was set. */
export const PRIVILEGES_KNOWN_EVT = eventNamed('SCMD_31001');
export const PRIVILEGE_BOUGHT_EVT = eventNamed<[giftId: number]>('SCMD_31002');
export const SCMD_31003 = eventNamed<[privilegeId: number]>('SCMD_31003');
export const SCMD_31004 = eventNamed<[privilegeId: number]>('SCMD_31004');
export const PRIVILEGE_SHOP_RED_EVT = eventNamed('PRIVIEGEGIFT_RED');

/** What was bought of the gifts beside draws is known anew. Carries their kind, if all of it was told. */
export const EVT_LIMIT_GIFT_UPDATE = eventNamed<[type?: number]>('EVT_LIMIT_GIFT_UPDATE');

/** A box of the sign-in is to be looked into: the round of boxes, and its day. */
export const SIGN_IN_AWARD = eventNamed<[cycle: number, day: number]>('INIT_SIGN_IN_AWARD_PREVIEW');
export const SIGN_IN_PAGE_READY_EVT = eventNamed('SIGN_IN_LOADEDFINISH');

// ---- sharing the game

/** Where a shared game leads, and its code to scan. */
export const SHARE_ADDRESS_EVT = eventNamed<[address: string, code: string]>('EVT1');
/** A `shareState`. */
export const SHARE_STATE_EVT = eventNamed<[state: number]>('EVT2');
export const SHARE_CARD_EVT = eventNamed<[card: ShareCard]>('EVT3');
/** The welfare hall stands: whether sharing is rewarded here. */
export const SHARING_REWARDED_EVT = eventNamed<[isRewarded: boolean]>('EVT4');

/** The reward for sharing the game. */
export const shareState = { notShared: 0, due: 1, taken: 2 } as const;

// ---- kinds

/** The tabs of the welfare hall; weekly and monthly packs share one, and sharing has none. */
export const tabType = {
  signIn: 0, monthCard: 1, giftWeek: 2, giftMonth: 3, growUpFund: 4, shareGift: 5, xianGouGift: 6, jiTianHaoLi: 7,
} as const;

/** Gift packs: of the day, the week and the month, for growing, and for who has come far. */
export const DAY_GIFT_TYPE = 100;
export const WEEK_GIFT_TYPE = 101;
export const MONTH_GIFT_TYPE = 102;
export const GROWTH_GIFT_TYPE = 103;
export const ADVANCE_GIFT_TYPE = 104;

/** Rewards of the sign-in: for each day, and in boxes for several. */
export const signInType = { day: 100, box: 101 } as const;

/** The gifts beside the draws of magic weapons, and of spirit animals. */
export const LimitGiftType = { type_1: 1, type_2: 2 } as const;

/** Gifts for logging in of this type are for time online; the others are for days. */
export const forTimeOnline = 1;
