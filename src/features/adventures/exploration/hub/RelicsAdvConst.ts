/** The hub of explorations: what it tells, and what its rows lead to. */
import { eventNamed } from '../../../../core/mvc/event.ts';

/** The ways into the unknown: ancient gods, fairyland, the restriction mountain, the board of dice. */
export const IFightType = { dahan: 1, penglai: 2, ysEct: 3, yytx: 4 } as const;

/** As its table has it. */
export interface RelicsRow {
  bgImg: string;
  desc: string;
  /** The level of the role that opens it. */
  lev: number;
}

export interface RelicsItem extends RelicsRow {
  type: number;
  isOpen: boolean;
  /** Something waits there. */
  red: boolean;
}

export const EXPLORATION_WAYS_EVT = eventNamed<[rows: RelicsItem[]]>('e1');
