import { eventNamed } from '../../../core/mvc/event.ts';
import type { DrawCounter } from '../../shops/recharge/drawCounters.ts';

/** The tabs of the festivals' hall; links name them. */
export const tabType = {
  tasks: 1, chosenRecruit: 2, treasures: 3, artifacts: 4, packs: 5, artifactPacks: 6, market: 7, risingStars: 8, signIn: 9, payments: 10,
  rechargeDays: 11, skins: 12, pawnshop: 13, luckyBeast: 18, rarities: 17, jade: 20, archery: 23, boss: 24,
} as const;

// ---- what the festivals' model tells.

export const FESTIVAL_HERO_STARS_EVT = eventNamed('SCMD_19140');
export const FESTIVAL_SIGN_IN_EVT = eventNamed('SCMD_19145');
export const FESTIVAL_RECHARGE_DAYS_EVT = eventNamed('SCMD_19150');
export const FESTIVAL_TASKS_EVT = eventNamed('SCMD_19155');
/** Carries the day of a stage to the popup that shows what it brings. */
export const FESTIVAL_STAGE_PREVIEW_EVT = eventNamed<[day: number]>('INIT_AWARD_PREVIEW_INFO');

/** What is known of the treasures; how many today allows. */
export const FESTIVAL_TREASURES_EVT = eventNamed('SCMD_19055');
export const FESTIVAL_TREASURES_TODAY_EVT = eventNamed<[counter: DrawCounter]>('e2');
export const FESTIVAL_TREASURE_SHOP_EVT = eventNamed('SCMD_19058');
export const FESTIVAL_GOODS_BOUGHT_EVT = eventNamed<[goods: number]>('SCMD_19059');
