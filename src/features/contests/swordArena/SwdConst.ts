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
export const EVT0 = eventNamed<[base: SwordBase]>('EVT0');
/** Whom he may challenge, the best first. */
export const EVT1 = eventNamed<[rivals: SwordRival[]]>('EVT1');
/** The ranking. */
export const EVT2 = eventNamed<[ranking: Answer<14215>]>('EVT2');
/** The best three. */
export const EVT3 = eventNamed<[champions: SwordChampion[]]>('EVT3');
/** Duels of a list. */
export const EVT4 = eventNamed<[duels: SwordDuel[]]>('EVT4');
/** A rival in full. */
export const EVT5 = eventNamed<[rival: Answer<14220>]>('EVT5');
/** Badges: somebody can still be liked; there is a new record. */
export const EVT7 = eventNamed<[isLit: boolean]>('EVT7');
export const EVT8 = eventNamed<[isLit: boolean]>('EVT8');
