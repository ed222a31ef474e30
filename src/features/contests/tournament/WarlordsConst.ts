/** The words for both tournaments: each model raises these events on itself. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { int64 } from '../../../net/int64.ts';
import type { BetRecord, Bracket, BracketEntry, Contestant, History, LastResult } from './records.ts';

/** How far the contest is. */
export const S14241_EVT = eventNamed('S14241_EVT');
/** The player's own match, and the one that takes bets: both sides, or nothing without a match. */
export const S14242_EVT = eventNamed<Contestant[]>('S14242_EVT');
export const S14243_EVT = eventNamed<Contestant[]>('S14243_EVT');
export const S14244_EVT = eventNamed<[bracket: Bracket]>('S14244_EVT');
/** The player's bet counts. */
export const S14245_EVT = eventNamed('S14245_EVT');
/** The player's rank, and the best four. */
export const S14246_EVT = eventNamed('S14246_EVT');
/** The player has worshipped one of them. */
export const S14247_EVT = eventNamed<[pos: number]>('S14247_EVT');
/** The bouts of a match, and how the player did in the last contest. */
export const S14248_EVT = eventNamed<[history: History]>('S14248_EVT');
export const S14249_EVT = eventNamed<[result: LastResult]>('S14249_EVT');
/** Which side of the match the player wants to bet on: 0 left, 1 right. */
export const INGUSE_EVT = eventNamed<[index: number]>('INGUSE_EVT');
/** The two whose bouts the player wants to see. */
export const INVEIN_EVT = eventNamed<[pair: BracketEntry[]]>('INVEIN_EVT');
/** The player's own match, or the one that takes bets, has been fought further: this can be watched. */
export const PMYCRE_EVT = eventNamed<[recordId: int64]>('PMYCRE_EVT');
export const PLGURE_EVT = eventNamed<[recordId: int64]>('PLGURE_EVT');
/** Whether a bet can be placed. */
export const UPWRED_EVT = eventNamed<[canBet: boolean]>('UPWRED_EVT');
/** Another page is wanted, by `tabType`. */
export const PAGE_EVT = eventNamed<[page: number]>('pageEvent');
/** The player's bets. */
export const E1 = eventNamed<[bets: BetRecord[]]>('e1');

/** The pages: the best four, the player's own match, bets, the last 32 and the final. */
export const tabType = { tabIndex_1: 0, tabIndex_2: 1, tabIndex_3: 2, tabIndex_4: 3, tabIndex_5: 4 } as const;

/** How a contest stands; between servers `announced` is the time for support, and `waits` begins on the day before. */
export const contestStatus = { none: 0, runs: 1, over: 2, announced: 3, waits: 4 } as const;
