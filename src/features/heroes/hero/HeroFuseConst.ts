/** The fusion and the conversion of heroes: its two modes, and what its model tells. */
import type { CandidateList, ConversionResult, FusedHero, SavedCopies, TappedRecord } from '../fusion/records.ts';
import { eventNamed } from '../../../core/mvc/event.ts';
import type { HeroCell } from '../../../ui/heads/HeroItemSlot.ts';

/** What the screen does: it makes heroes of higher stars, or turns one hero into another. */
export const hFViewDtType = { fuse: 1, tran: 2 } as const;
export type FusionMode = (typeof hFViewDtType)[keyof typeof hFViewDtType];

/** The places for material of a fusion; the first holds the hero whose star rises. A conversion has none of them. */
export const IHFuTIndex = { list1: 0, list2: 1, list3: 2, list4: 3 } as const;

/** The heroes, or the stars to be had, that are listed. */
export const FUSION_ENTRIES_EVT = eventNamed<[entries: FusedHero[]]>('e2');
export const FUSION_ENTRY_TAPPED_EVT = eventNamed<[chosen: TappedRecord]>('e3');
/** Who can be chosen as material, and how many are. */
export const FUSION_CANDIDATES_EVT = eventNamed<[candidates: CandidateList]>('e4');
/** Somebody was chosen, or no longer is. */
export const FUSION_CANDIDATE_TICKED_EVT = eventNamed<[{ data: HeroCell; num: number }]>('e5');
/** So many are chosen for a place. */
export const FUSION_MATERIAL_COUNT_EVT = eventNamed<[{ nodeIndex: number; num: number }]>('e6');
export const ONE_STAR_GAINED_EVT = eventNamed('e7');
/** The copies that a conversion takes are chosen, or none. */
export const CONVERSION_COPIES_EVT = eventNamed<[copies: SavedCopies]>('e11');
/** How many pills are left. */
export const HERO_CONVERTED_EVT = eventNamed<[pills: number]>('e12');
/** Whom a hero has become. */
export const CONVERSION_RESULT_EVT = eventNamed<[result: ConversionResult]>('e13');
/** A hero is no longer chosen: others are, by themselves. */
export const FUSION_CANDIDATE_DROPPED_EVT = eventNamed<[heroId: number]>('e17');
