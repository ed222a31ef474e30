/** What the screens of flying swords are told. */
import type { BagItemVo } from '../../../items/bag/BackpackCtrl.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import type { WornPiece } from '../gear/pieces.ts';
import type { Change, HSCItRenVo } from '../seals/records.ts';

/** A row in the list of all that heroes wear. */
export type SwordEntry = Omit<HSCItRenVo, 'seal'> & { seal: WornPiece };

/** An attribute at this level, and at the next. */
export interface HrsUpLevelItemVo extends Change {
  isMax: boolean;
  /** Its place in the list, from 1, and how long that is. */
  index: number;
  max_index: number;
  /** The sword has just grown: light runs along the row. */
  showEff: boolean;
}

export interface HrsCostVo {
  base_id: number;
  curNum: number;
  needNum: number;
}

/** A sword and its next level. */
export interface HrsTrnLvVo {
  base_id: number;
  hero_id: number;
  id: number;
  /** An `ETrnOp`. */
  type: number;
  sealData: WornPiece;
  showEff: boolean;
  lev: number;
  max_lev: number;
  attr_list: HrsUpLevelItemVo[];
  cost_list: HrsCostVo[];
}

/** What two stars of a sword add: to attack and life, and to all else. */
export interface HrsStarVo {
  id: number;
  star: number;
  nextStar: number;
  addStr1: string;
  addStr2: string;
  addStr3: string;
  addStr4: string;
  skillDesc: string;
  costList: HrsCostVo[];
}

/** A sword of the bag that can be resolved. */
export interface HrsRsvVo {
  /** Tells it from its equals: its entry in the bag, and its place there. */
  tag: number;
  /** Its entry in the bag, and that for one sword alone. */
  id: number;
  itemDt: BagItemVo;
  base_id: number;
  type: 0;
  strengLev: number;
  starLev: number;
  name: string;
  color: number;
  /** An `EUiT`. */
  uiType: number;
}

/** A pair of the sword book. */
export interface HrsBIRdrVo {
  id: number;
  /** A `pairStatus`. */
  status: number;
  titleName: string;
  bId1: number;
  bId2: number;
  data1?: ItemRow;
  data2?: ItemRow;
  /** The player has owned them. */
  isJh1: boolean;
  isJh2: boolean;
  /** What it gives to all heroes; the last one, with the key 999, tells what that is worth. */
  attrList: { key: number; value: number }[];
}

/** Incomplete, complete, and activated. */
export const pairStatus = { open: 0, ready: 1, active: 2 } as const;
/** The key of what a pair is worth. */
export const pairPowerKey = 999;
