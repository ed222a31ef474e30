/** What the trial without end tells, and the lists of heroes that players lend each other. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { BuffRow } from '../../battles/fight/FightModel.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { AssistHero } from './lending.ts';
import type { TrialState } from './run.ts';

/** Today's run: not begun, under way, or over. */
export const EState = { ready: 1, fighting: 2, end: 3 } as const;

/** A buff that is offered. */
export interface OfferedBuff {
  id: number;
  bBuff?: BuffRow;
}

/** What the player chooses from before the next stages, and who fights in them. */
export interface Offer {
  /** The stage that comes next. */
  eId: number;
  bfLs: OfferedBuff[];
  heroList: Answer<11033>['hero_list'];
}

/** A place on the board. */
export interface Leader {
  rank: number;
  /** The stage that was reached. */
  num: number;
  name: string;
}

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

/** The buffs to choose from have come. */
export const EVT0 = eventNamed<[offer: Offer]>('EVT0');
/** What a page of lent heroes shows; in the towers also how many have helped, and how many may. */
export const EVT2 = eventNamed<[page: number, heroes: AssistHero[], helps: { num: number; maxNum: number } | null]>('EVT2');
/** Whom the player can lend. */
export const EVT3 = eventNamed<[heroes: AssistHero[]]>('EVT3');
/** Lent heroes have come. */
export const EVT4 = eventNamed('EVT4');
/** How the trial stands. */
export const EVT5 = eventNamed<[state: TrialState]>('EVT5');
/** Stages were fought, with this buff. */
export const EVT9 = eventNamed<[buff: BuffRow | null]>('EVT9');
/** Another stage shows. */
export const EVT10 = eventNamed('EVT10');
/** What the day's stages have brought. */
export const EVT11 = eventNamed<[{ coin: number; exp: number }]>('EVT11');
/** The best of the board, and the player's own rank; 0 without one. */
export const EVT12 = eventNamed<[leaders: Leader[], rank: number]>('EVT12');
/** The rules that the popup is to show. */
export const EVT13 = eventNamed<[sections: RulesSection[]]>('EVT13');
/** Badges may have changed. */
export const EVT15 = eventNamed('EVT15');

// ---- badges, by name

/** No run has begun today; the reward of a stage waits. */
export const EVT18 = 'EVT18';
export const PassGuanRed = 'PassGuanRed';

/** Nobody was lent: the name goes on with the mode that he would help in. */
export const EVT17 = 'EVT17';
/** Above it: the trial's badges, and those of the towers' helpers. */
export const EVT16 = 'EVT16';
export const EVT20 = 'e20';
