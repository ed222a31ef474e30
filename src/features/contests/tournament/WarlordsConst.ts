/** The words for both tournaments: each model raises these events on itself. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { int64 } from '../../../net/int64.ts';
import type { BetRecord, Bracket, BracketEntry, Contestant, History, LastResult } from './records.ts';

export const TOURNAMENT_STATE_EVT = eventNamed('S14241_EVT');
/** Both sides, or nothing without a match; so with the match that takes bets. */
export const TOURNAMENT_OWN_MATCH_EVT = eventNamed<Contestant[]>('S14242_EVT');
export const TOURNAMENT_BET_MATCH_EVT = eventNamed<Contestant[]>('S14243_EVT');
export const TOURNAMENT_BRACKET_EVT = eventNamed<[bracket: Bracket]>('S14244_EVT');
export const TOURNAMENT_BET_PLACED_EVT = eventNamed('S14245_EVT');
/** The player's rank, and the best four. */
export const TOURNAMENT_HONOURS_EVT = eventNamed('S14246_EVT');
/** The player has worshipped one of the best four. */
export const TOURNAMENT_WORSHIPPED_EVT = eventNamed<[pos: number]>('S14247_EVT');
export const TOURNAMENT_MATCH_BOUTS_EVT = eventNamed<[history: History]>('S14248_EVT');
/** How the player did in the last contest. */
export const TOURNAMENT_LAST_RESULT_EVT = eventNamed<[result: LastResult]>('S14249_EVT');
/** Which side of the match the player wants to bet on: 0 left, 1 right. */
export const TOURNAMENT_BET_SIDE_EVT = eventNamed<[index: number]>('INGUSE_EVT');
/** The two whose bouts the player wants to see. */
export const TOURNAMENT_PAIR_EVT = eventNamed<[pair: BracketEntry[]]>('INVEIN_EVT');
/** The player's own match, or the one that takes bets, has been fought further: this can be watched. */
export const TOURNAMENT_OWN_FIGHT_EVT = eventNamed<[recordId: int64]>('PMYCRE_EVT');
export const TOURNAMENT_BET_FIGHT_EVT = eventNamed<[recordId: int64]>('PLGURE_EVT');
export const TOURNAMENT_BET_BADGE_EVT = eventNamed<[canBet: boolean]>('UPWRED_EVT');
/** A `tabType`. */
export const TOURNAMENT_SHOW_PAGE_EVT = eventNamed<[page: number]>('pageEvent');
export const TOURNAMENT_OWN_BETS_EVT = eventNamed<[bets: BetRecord[]]>('e1');

/** The pages: the best four, the player's own match, bets, the last 32 and the final. */
export const tabType = { tabIndex_1: 0, tabIndex_2: 1, tabIndex_3: 2, tabIndex_4: 3, tabIndex_5: 4 } as const;

/** How a contest stands; between servers `announced` is the time for support, and `waits` begins on the day before. */
export const contestStatus = { none: 0, runs: 1, over: 2, announced: 3, waits: 4 } as const;
