/** The boards of the rankings, and what is told of them. */
import type { Answer } from '../../../net/schema/index.ts';
import { eventNamed } from '../../../core/mvc/event.ts';

/** The boards, by the numbers that the server knows them by. */
export const RankType = {
  level: 1, fc: 2, campagin: 3, runningMan: 4, endlessTrial: 5, guild: 6, arena: 7, taxes: 8, warlords: 9, quick: 10, travel: 11,
  expedition: 12, adventure: 13, propitious: 14, maoxian: 15, fairyland: 16, heroTop: 17, kfHeroTop: 18, godAnimal: 19,
  kfGodAnimal: 20, singCamp_wei: 21, singCamp_shu: 22, singCamp_wu: 23, singCamp_qun: 24, dailyCharge: 25, devilsea: 26,
} as const;

// ---- on the model of the rankings

/** A board came, or its leader was worshipped. */
export const RANKING_BOARD_EVT = eventNamed<[board: Answer<15001>]>('RANK_EVT1');
/** The server has told which boards were worshipped today. */
export const RANKING_BOARDS_WORSHIPPED_EVT = eventNamed('RANK_EVT2');
export const RANKING_SUMMARY_EVT = eventNamed<[summary: Answer<15008>]>('RANK_EASY_EVT1');
/** Who was the first to reach what a board rewards. */
export const RANKING_FIRSTS_EVT = eventNamed<[board: { type: number }]>('RANK_REWARD_ROLE_INFO_EVT');
export const RANKING_REWARDS_TAKEN_EVT = eventNamed<[board: { type: number }]>('RANK_REWARD_HAS_GET_ID_EVT');
