/** The vocabulary of the sword arena, and what its model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { Answer } from '../../../net/schema/index.ts';

export type SwordBase = Answer<14211>;
export type SwordRival = Answer<14214>['enemy_list'][number];
export type SwordChampion = Answer<14216>['top_rank_list'][number];
export type SwordDuel = Answer<14217>['my_list'][number];

/** Whose duels a list has: the player's own, or those of the best. */
export const EVType = { self: 1, top: 2 } as const;
export type DuelsOf = (typeof EVType)[keyof typeof EVType];

/** Where the player stands, and what is left to him today. */
export const SWORD_ARENA_STANDING_EVT = eventNamed<[base: SwordBase]>('EVT0');
/** Whom he may challenge, the best first. */
export const SWORD_ARENA_RIVALS_EVT = eventNamed<[rivals: SwordRival[]]>('EVT1');
export const SWORD_ARENA_RANKING_EVT = eventNamed<[ranking: Answer<14215>]>('EVT2');
/** The best three. */
export const SWORD_ARENA_CHAMPIONS_EVT = eventNamed<[champions: SwordChampion[]]>('EVT3');
/** The player's own, or those of the best. */
export const SWORD_ARENA_DUELS_EVT = eventNamed<[duels: SwordDuel[]]>('EVT4');
export const SWORD_ARENA_RIVAL_DETAILS_EVT = eventNamed<[rival: Answer<14220>]>('EVT5');
/** Somebody can still be liked. */
export const SWORD_ARENA_LIKE_BADGE_EVT = eventNamed<[isLit: boolean]>('EVT7');
export const SWORD_ARENA_RECORD_BADGE_EVT = eventNamed<[isLit: boolean]>('EVT8');
