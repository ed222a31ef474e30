import { eventNamed } from '../../../core/mvc/event.ts';
import type { SkillRow } from '../../battles/fight/FightModel.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';
import type { Ranking } from '../halls/ranking/EventRanking.ts';

/** A buff that makes the beast stronger, for more score. */
export interface BuffRow {
  id: number;
  /** Each group has a slot of its own. */
  group: number;
  /** The difficulty that opens it. */
  unlock_lev: number;
  score: number;
  buff_lev: number;
  skill_name: string;
  effect: string;
  /** The same in short. */
  effect_abb: string;
  buff_icon: string;
}

export interface BoxRow {
  score_condition: number;
  box_award: string[];
  box_name: string;
  box_type: number;
  box_icon: string;
}

/** A slot for a buff; the last one may still be locked. */
export interface BuffSlot {
  /** The buff in it; 0 for none. */
  id: number;
  config?: BuffRow;
  isUL: boolean;
}

/** What is known of the beast. */
export interface BeastState {
  uId: number;
  /** An `activityStatus`. */
  aSt: number;
  /** When the fights end, and when all of it closes, in seconds. */
  eTime: number;
  cTime: number;
  aSc: number;
  hDif: number;
  /** Fights left, and how many can still be bought today. */
  resFC: number;
  resBC: number;
  /** The highest box taken; its row, that of the next one, and whether that can be taken. */
  hAwLv: number;
  cAwCfg?: BoxRow;
  nAwCfg?: BoxRow;
  isGot: boolean;
  baseSc: number;
  maxFC: number;
  bfDts: BuffSlot[];
  /** What the buffs bring together, in score and in difficulty. */
  bfSc: number;
  bfDif: number;
  skCfgs: (Partial<SkillRow> & { id: number })[];
}

/** How the last fight went. */
export interface FightResult {
  isW: boolean;
  hDif: number;
  cDif: number;
  gSc: number;
  bfDts: { id: number; config: BuffRow }[];
}

/** A box among all: taken or not, for how much score, and what lies in it. */
export interface ShownBox {
  isGot: boolean;
  awSc: number;
  itemLs: RewardVo[];
}

/** What is done with a buff: out of its slot, or into it. */
export const ESel = { del: 0, sel: 1 } as const;

/** The beast is known anew; the buffs of a slot, one of them chosen; the ranking; the boxes. */
export const YEAR_BEAST_EVT = eventNamed<[state: BeastState]>('e0');
export const YEAR_BEAST_BUFFS_EVT = eventNamed<[buffs: (BuffRow & { isSel: boolean })[]]>('e1');
export const YEAR_BEAST_RANKING_EVT = eventNamed<[ranking: Ranking]>('e2');
export const YEAR_BEAST_BOXES_EVT = eventNamed<[boxes: ShownBox[]]>('e3');
