/** What the trial without end tells, and the lists of heroes that players lend each other. */
import { eventNamed } from '../core/mvc/event.ts';
import type { AssistHero } from './lending.ts';

/** Lent heroes: those whom the player has picked, those he may borrow, his own, and those who have helped already. */
export const EAssTy = { sel: 1, bro: 2, slf: 3, use: 4 } as const;

/** The pages of the window for them: to borrow, and to lend. */
export const EPageTy = { bro: 0, slf: 1 } as const;

/** A section of some rules. */
export interface RulesSection {
  title: string;
  /** Markup. */
  desc: string;
}

// ---- on the model

/** What a page of lent heroes shows; in the towers also how many have helped, and how many may. */
export const EVT2 = eventNamed<[page: number, heroes: AssistHero[], helps: { num: number; maxNum: number } | null]>('EVT2');
/** Whom the player can lend. */
export const EVT3 = eventNamed<[heroes: AssistHero[]]>('EVT3');
/** Lent heroes have come. */
export const EVT4 = eventNamed('EVT4');
/** The rules that the popup is to show. */
export const EVT13 = eventNamed<[sections: RulesSection[]]>('EVT13');

// ---- badges, by name

/** Nobody was lent: the name goes on with the mode that he would help in. */
export const EVT17 = 'EVT17';
/** Above it: the trial's badges, and those of the towers' helpers. */
export const EVT16 = 'EVT16';
export const EVT20 = 'e20';
