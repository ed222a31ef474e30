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

export const WISH_DRAW_EVT = eventNamed('EVT1');
export const WISH_HERO_CHOSEN_EVT = eventNamed<[hero: number]>('EVT2');
export const WISH_HEROES_SEEN_EVT = eventNamed('EVT3');
export const WISH_HEROES_DRAWN_EVT = eventNamed('EVT4');

/** An activity that was listed has changed, or is over. */
export const ACTIVITY_CHANGED_EVT = eventNamed<[id: number]>('UPDATE_ACTIVITY_SINGLE_EVT');
export const ACTIVITY_HALL_BADGES_EVT = eventNamed('UPDATE_DESENO_ACTIVITY_RED');
/** What is known of the draw of flying swords; of artifacts, and how many were drawn today. */
export const HALL_SWORD_DRAW_EVT = eventNamed('e7');
export const HALL_ARTIFACT_DRAW_EVT = eventNamed('SCMD_19071');
export const HALL_ARTIFACTS_TODAY_EVT = eventNamed<[counter: DrawCounter]>('e1');
/** The goals of the daily star-up have changed. */
export const DAILY_STAR_GOALS_EVT = eventNamed('SCMD_19013');
/** A theme has other gifts, or one was bought. */
export const THEME_GIFTS_EVT = eventNamed('EVT_THEME_GIFT_DATA');
export const ACTIVITY_EXCHANGE_EVT = eventNamed<[activity: number]>('SCMD_19024');
export const ACTIVITY_EXCHANGE_BOUGHT_EVT = eventNamed<[activity: number, goods: number]>('SCMD_19025');
export const VOUCHER_WHEEL_EVT = eventNamed<[activity: number]>('EVT_VOUCHERWHEEL_DATA');
/** Some player has won. */
export const VOUCHER_WHEEL_WIN_EVT = eventNamed<[win: Answer<19364>]>('EVT_VOUCHERWHEELLOG_DATA');
export const VOUCHER_WHEEL_DRAWN_EVT = eventNamed<[draw: Answer<19365>]>('EVT_VOUCHERWHEELDRAW_DATA');
/** More was recharged, or there is more to put in. */
export const VOUCHER_WHEEL_CRYSTALS_EVT = eventNamed<[activity: number]>('EVT_VOUCHERWHEELCRYSTAL_DATA');
export const NEW_SERVER_HALL_BADGES_EVT = eventNamed('UPDATE_NEW_ACTIVITY_RED');
export const HALL_LEVEL_GIFTS_EVT = eventNamed('SCMD_19011');
export const HALL_WEEKLY_PACKS_EVT = eventNamed<[activity: number]>('SCMD_19026');
export const HALL_WEEKEND_GIFTS_EVT = eventNamed('SCMD_31501');
/** Rewards for recharging: in the first days, by days, by amounts. */
export const NEW_SERVER_RECHARGES_EVT = eventNamed('e12');
export const HALL_RECHARGE_DAYS_EVT = eventNamed('SCMD_19101');
export const HALL_RECHARGE_AMOUNTS_EVT = eventNamed<[activity: number]>('SCMD_19028');
export const HALL_TAX_REWARDS_EVT = eventNamed<[activity: number]>('SCMD_19021');
export const HALL_QUICK_BATTLE_REWARDS_EVT = eventNamed('SCMD_19043');
export const HALL_BOUNTY_REWARDS_EVT = eventNamed('SCMD_19046');
export const HALL_MAZE_REWARDS_EVT = eventNamed('SCMD_19049');
export const HALL_ADVENTURE_REWARDS_EVT = eventNamed('SCMD_19068');
export const HALL_DRESS_OFFER_EVT = eventNamed<[offer: DressOffer]>('EVT0');
export const HALL_SKIN_OFFERS_EVT = eventNamed<[skins: SkinOffer[]]>('e13');
