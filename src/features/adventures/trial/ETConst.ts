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

export const TRIAL_BUFF_OFFER_EVT = eventNamed<[offer: Offer]>('EVT0');
/** What a page of lent heroes shows; in the towers also how many have helped, and how many may. */
export const TRIAL_LENDING_PAGE_EVT = eventNamed<[page: number, heroes: AssistHero[], helps: { num: number; maxNum: number } | null]>('EVT2');
export const TRIAL_LENDABLE_HEROES_EVT = eventNamed<[heroes: AssistHero[]]>('EVT3');
export const TRIAL_LENT_HEROES_CAME_EVT = eventNamed('EVT4');
export const TRIAL_STATE_EVT = eventNamed<[state: TrialState]>('EVT5');
/** With this buff. */
export const TRIAL_STAGES_FOUGHT_EVT = eventNamed<[buff: BuffRow | null]>('EVT9');
export const TRIAL_STAGE_CHANGED_EVT = eventNamed('EVT10');
/** What the day's stages have brought. */
export const TRIAL_GAINS_EVT = eventNamed<[{ coin: number; exp: number }]>('EVT11');
/** The best of the board, and the player's own rank; 0 without one. */
export const TRIAL_RANKING_EVT = eventNamed<[leaders: Leader[], rank: number]>('EVT12');
export const TRIAL_RULES_EVT = eventNamed<[sections: RulesSection[]]>('EVT13');
/** Badges may have changed. */
export const TRIAL_BADGES_EVT = eventNamed('EVT15');

// ---- badges, by name

/** No run has begun today; the reward of a stage waits. */
export const TRIAL_START_RED = 'EVT18';
export const PassGuanRed = 'PassGuanRed';

/** Nobody was lent: the name goes on with the mode that he would help in. */
export const TRIAL_HELPER_RED = 'EVT17';
/** Above it: the trial's badges, and those of the towers' helpers. */
export const TRIAL_RED = 'EVT16';
export const TOWER_HELPERS_RED = 'e20';
