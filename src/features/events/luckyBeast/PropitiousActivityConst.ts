import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';

/** The tabs of the hall; links name them. */
export const tabType = {
  tasks: 1, feast: 2, treasures: 3, artifacts: 4, packs: 5, artifactPacks: 6, market: 7, risingStars: 8, signIn: 9, payments: 10, rechargeDays: 11,
  skins: 12, pawnshop: 13, dig: 14, numbers: 15, otherPacks: 16,
} as const;

// ---- what the model tells

/** All that is known of the beast has come. */
export const LUCKY_BEAST_EVT = eventNamed('SCMD_19060');
export const LUCKY_BEAST_GROWN_EVT = eventNamed('SCMD_19061');
/** Something was given, or refused. */
export const LUCKY_BEAST_GIFT_EVT = eventNamed<[gift: Answer<19062>]>('SCMD_19062');
/** The lucky bag has opened, was taken, or is gone. */
export const LUCKY_BAG_EVT = eventNamed('SCMD_19063');
export const LUCKY_BEAST_TREASURE_TAKEN_EVT = eventNamed<[lev: number]>('SCMD_19065');
export const LUCKY_BEAST_SHOP_EVT = eventNamed('SCMD_19066');
export const LUCKY_BEAST_GOODS_BOUGHT_EVT = eventNamed<[shopId: number]>('SCMD_19067');
