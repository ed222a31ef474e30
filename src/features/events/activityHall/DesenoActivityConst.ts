import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { DressOffer, SkinOffer } from './gifts/dress.ts';
import type { DrawCounter } from '../../shops/recharge/drawCounters.ts';

/** Activities that run for a while, by the ids under which the server lists them. */
export const activityIds = {
  /** Of a player's first days, and of each week. */
  levelGifts: 2, taxes: 3, newServer: 7, newPlayers: 3201, snapUp: 5,
  /** Between festivals. */
  exchange: 106, feast: 1101, feastTreasures: 2001, artifacts: 2501, yearBeast: 3401, spending: 4301, voucherWheel: 5301, devilSea: 5401,
  feastMarket: 802, feastPacks: 1002,
  /** Of the zone's weeks, and of those who come back. */
  discounts: 2701, returnHelp: 4601, returning: 4701, rechargeRank: 4901, themeGifts: 5001, crystalRebate: 5101, dailyStars: 5201,
  /** Of festivals. */
  festivalMarket: 801, festivalPacks: 1001, festivalPayments: 1202, rechargeDays: 1602, signIn: 1801, festivalTasks: 1902, treasures: 2002,
  luckyBeast: 2201, festivalArtifacts: 2502, artifactPacks: 2602, risingStars: 2901, skins: 3002, archery: 3101, pawnshop: 3301,
  rarities: 3902, jade: 4101, boss: 4201, chosenRecruit: 4401,
  /** In the hall of the lucky beast, which takes the feast's place at times. */
  beastMarket: 804, beastPacks: 1006, beastArtifactPacks: 2604, beastFeast: 1103, beastSignIn: 1802, beastTasks: 1903, beastTreasures: 2003, beastArtifacts: 2503,
  /** In the feast's hall, between festivals. */
  heroStars: 1701, treasureDig: 3501, numberDraw: 3601,
  /** There too, where the server says so. */
  feastTasks: 1901, feastArtifactPacks: 2601, moreArtifactPacks: 2603, feastSkins: 3001, otherPacks: 1003, morePacks: 1004, otherMarket: 803,
  feastRarities: 3901, feastPayments: 1201,
} as const;

/** Shops that take what idling finds, side by side. */
export const exchangeIds: readonly number[] = [activityIds.newServer, 103, 104, 105, activityIds.exchange];

/** The halls that show activities, as the server numbers them; anything else means none. */
export const EEnterType = { swing: 1, midm: 2, propi: 3 } as const;

/** The tabs of the hall, and of the one for new servers (`newActLimit`); links name them. */
export const tabType = {
  upLevelGift: 1, taxes: 2, cycleExchange: 3, giftBagSnapUp: 4, weekendActivity: 11, pjSetis: 12, charger: 13, tgys: 14, jjth: 15, zzlc: 16, newActLimit: 19,
} as const;
/** Any of these gives the hall its button in the city. */
export const xianShiActIconTabTypeArr: readonly number[] = [
  tabType.tgys, tabType.charger, tabType.weekendActivity, tabType.giftBagSnapUp, tabType.jjth, tabType.pjSetis,
];

// ---- what the hall's model tells

/** The draw by wishes is known anew; a hero was wished for; the heroes were looked at; something was drawn. */
export const EVT1 = eventNamed('EVT1');
export const EVT2 = eventNamed<[hero: number]>('EVT2');
export const EVT3 = eventNamed('EVT3');
export const EVT4 = eventNamed('EVT4');

/** An activity that was listed has changed, or is over. */
export const UPDATE_ACTIVITY_SINGLE_EVT = eventNamed<[id: number]>('UPDATE_ACTIVITY_SINGLE_EVT');
/** A tab of the hall has something to do, or no longer has. */
export const UPDATE_DESENO_ACTIVITY_RED = eventNamed('UPDATE_DESENO_ACTIVITY_RED');
/** What is known of the draw of flying swords; of artifacts, and how many were drawn today. */
export const EVT7 = eventNamed('e7');
export const SCMD_19071 = eventNamed('SCMD_19071');
export const E1 = eventNamed<[counter: DrawCounter]>('e1');
/** The goals of the daily star-up have changed. */
export const SCMD_19013 = eventNamed('SCMD_19013');
/** A theme has other gifts, or one was bought. */
export const EVT_THEME_GIFT_DATA = eventNamed('EVT_THEME_GIFT_DATA');
/** The shop of an exchange is known anew; something was bought there. */
export const SCMD_19024 = eventNamed<[activity: number]>('SCMD_19024');
export const SCMD_19025 = eventNamed<[activity: number, goods: number]>('SCMD_19025');
/** The voucher wheel is known anew. */
export const EVT_VOUCHERWHEEL_DATA = eventNamed<[activity: number]>('EVT_VOUCHERWHEEL_DATA');
/** Somebody has won there. */
export const EVT_VOUCHERWHEELLOG_DATA = eventNamed<[win: Answer<19364>]>('EVT_VOUCHERWHEELLOG_DATA');
/** It has decided. */
export const EVT_VOUCHERWHEELDRAW_DATA = eventNamed<[draw: Answer<19365>]>('EVT_VOUCHERWHEELDRAW_DATA');
/** More was recharged, or there is more to put in. */
export const EVT_VOUCHERWHEELCRYSTAL_DATA = eventNamed<[activity: number]>('EVT_VOUCHERWHEELCRYSTAL_DATA');
/** A tab of the hall for new servers has something to do, or no longer has. */
export const UPDATE_NEW_ACTIVITY_RED = eventNamed('UPDATE_NEW_ACTIVITY_RED');
/** Gifts for levels; packs of the week; gifts of the weekend. */
export const SCMD_19011 = eventNamed('SCMD_19011');
export const SCMD_19026 = eventNamed<[activity: number]>('SCMD_19026');
export const SCMD_31501 = eventNamed('SCMD_31501');
/** Rewards for recharging: in the first days, by days, by amounts. */
export const EVT12 = eventNamed('e12');
export const SCMD_19101 = eventNamed('SCMD_19101');
export const SCMD_19028 = eventNamed<[activity: number]>('SCMD_19028');
/** Rewards for one kind of play: taxes, quick battles, bounties, the maze, the adventure. */
export const SCMD_19021 = eventNamed<[activity: number]>('SCMD_19021');
export const SCMD_19043 = eventNamed('SCMD_19043');
export const SCMD_19046 = eventNamed('SCMD_19046');
export const SCMD_19049 = eventNamed('SCMD_19049');
export const SCMD_19068 = eventNamed('SCMD_19068');
/** A dress is offered; skins are for sale. */
export const EVT0 = eventNamed<[offer: DressOffer]>('EVT0');
export const EVT13 = eventNamed<[skins: SkinOffer[]]>('e13');
