import { eventNamed } from '../../../core/mvc/event.ts';

/** Activities that run for a while, by the ids under which the server lists them. */
export const activityIds = { discounts: 2701, returning: 4701, themeGifts: 5001, crystalRebate: 5101, dailyStars: 5201, devilSea: 5401 } as const;

// ---- what the hall's model tells

/** An activity that was listed has changed, or is over. */
export const UPDATE_ACTIVITY_SINGLE_EVT = eventNamed<[id: number]>('UPDATE_ACTIVITY_SINGLE_EVT');
/** The goals of the daily star-up have changed. */
export const SCMD_19013 = eventNamed('SCMD_19013');
/** A theme has other gifts, or one was bought. */
export const EVT_THEME_GIFT_DATA = eventNamed('EVT_THEME_GIFT_DATA');
