import { eventNamed } from '../../../core/mvc/event.ts';
import type { DrawCounter } from '../../shops/recharge/drawCounters.ts';

/** The tabs of the festivals' hall; links name them. */
export const tabType = {
  tasks: 1, chosenRecruit: 2, treasures: 3, artifacts: 4, packs: 5, artifactPacks: 6, market: 7, risingStars: 8, signIn: 9, payments: 10,
  rechargeDays: 11, skins: 12, pawnshop: 13, luckyBeast: 18, rarities: 17, jade: 20, archery: 23, boss: 24,
} as const;

// ---- what the festivals' model tells. What is known anew has the number of its message.

/** Heroes to raise to some stars; the sign-in; recharging on several days; tasks. */
export const SCMD_19140 = eventNamed('SCMD_19140');
export const SCMD_19145 = eventNamed('SCMD_19145');
export const SCMD_19150 = eventNamed('SCMD_19150');
export const SCMD_19155 = eventNamed('SCMD_19155');
/** Carries the day of a stage to the popup that shows what it brings. */
export const INIT_AWARD_PREVIEW_INFO = eventNamed<[day: number]>('INIT_AWARD_PREVIEW_INFO');

/** What is known of the treasures; how many today allows. */
export const SCMD_19055 = eventNamed('SCMD_19055');
export const E2 = eventNamed<[counter: DrawCounter]>('e2');
/** Their shop, and that something was bought there. */
export const SCMD_19058 = eventNamed('SCMD_19058');
export const SCMD_19059 = eventNamed<[goods: number]>('SCMD_19059');
