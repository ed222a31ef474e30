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
export const EVT2 = eventNamed<[entries: FusedHero[]]>('e2');
/** One of them was tapped. */
export const EVT3 = eventNamed<[chosen: TappedRecord]>('e3');
/** Who can be chosen as material, and how many are. */
export const EVT4 = eventNamed<[candidates: CandidateList]>('e4');
/** Somebody was chosen, or no longer is. */
export const EVT5 = eventNamed<[{ data: HeroCell; num: number }]>('e5');
/** So many are chosen for a place. */
export const EVT6 = eventNamed<[{ nodeIndex: number; num: number }]>('e6');
/** A hero has a new star. */
export const EVT7 = eventNamed('e7');
/** The copies that a conversion takes are chosen, or none. */
export const EVT11 = eventNamed<[copies: SavedCopies]>('e11');
/** A hero was converted. Carries how many pills are left. */
export const EVT12 = eventNamed<[pills: number]>('e12');
/** Carries whom a hero has become. */
export const EVT13 = eventNamed<[result: ConversionResult]>('e13');
/** A hero is no longer chosen: others are, by themselves. */
export const E17 = eventNamed<[heroId: number]>('e17');
