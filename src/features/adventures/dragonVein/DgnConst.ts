/** The dragon vein: its states, its slots, and what its model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';

/** Not ready, ready to be activated, active. */
export const SGC0 = { fst: 0, sec0: 1, sec1: 2 } as const;
/** The item that opens slots. */
export const SGC1 = 1000420;

/** How the vein stands. */
export interface DgnStateVo {
  lv: number;
  mLv: number;
  /** An `SGC0`. */
  cSt: number;
  /** Slots that are open, those of them that were bought, and those that hold a hero. */
  mCount: number;
  ulCount: number;
  count: number;
  /** How many of its items the player has. */
  dgnCn: number;
  /** What the next level costs, and whether the player can pay it. */
  costLs: RewardVo[];
  lvRed: boolean;
  /** At six places. */
  heroLs: (HeroVo | undefined)[];
}

export interface DgnSlotVo {
  /** From 1 on. */
  pos: number;
  isLock: boolean;
  /** It is open, or comes next: all others are grey. */
  isCLock: boolean;
  /** False until its moment in the show of the activation. */
  isShow: boolean;
  /** It can be opened with what is in the bag. */
  red: boolean;
  heroDt?: HeroVo;
  /** The hero's own level. */
  oldLv: number;
  /** Until then, in seconds, an emptied slot rests. */
  eTime: number;
  isCd: boolean;
}

export const DRAGON_VEIN_STATE_EVT = eventNamed<[state: DgnStateVo]>('e0');
/** `isRevealed`: the vein has just been activated, and they show one after another. */
export const DRAGON_VEIN_SLOTS_EVT = eventNamed<[slots: DgnSlotVo[], isRevealed?: boolean]>('e1');
/** Heroes who can be placed. */
export const DRAGON_VEIN_HEROES_EVT = eventNamed<[heroes: HeroVo[]]>('e2');
/** The slot that is to be emptied. */
export const DRAGON_VEIN_DISMISSAL_EVT = eventNamed<[slot: DgnSlotVo]>('e3');
/** The show of it begins. */
export const DRAGON_VEIN_ACTIVATED_EVT = eventNamed('e4');
export const DRAGON_VEIN_LEVEL_UP_EVT = eventNamed('e5');
export const DRAGON_VEIN_HERO_PLACED_EVT = eventNamed<[slot: DgnSlotVo]>('e10');
