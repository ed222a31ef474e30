/** What the screens of god animals are shown: complete records, made anew whenever they are asked for. */
import type { EquipInSlot } from '../../../ui/heads/HeroEquipItemSlot.ts';
import type { ItemRow, RewardVo } from '../../../ui/item/PropsCtrl.ts';
import type { BagItemVo } from '../../items/bag/BackpackCtrl.ts';
import type { HrsRsvVo } from '../../heroes/hero/swords/records.ts';
import type { SkillRow } from './GAModel.ts';

/** An attribute, with its place in the usual order; -1 where it has none. */
export interface AttVo {
  key: number;
  value: number;
  index: number;
}

/** A place on the overview. An empty one has no `bId`; one that is still locked tells its level. */
export interface PlaceVo {
  pos: number;
  /** In the storage; 0 or nothing where nobody stands. */
  id?: number;
  isOpen: boolean;
  red: boolean;
  openLv?: number;
  bId?: number;
  color?: number;
  lev?: number;
  star?: number;
  name?: string;
}

export interface PlacesVo {
  itemList: PlaceVo[];
}

/** One on the main screen: the player's own, or a kind that he doesn't have (`id` 0). */
export interface MainVo {
  id: number;
  bId: number;
  isSz: boolean;
  lev: number;
  star: number;
  name: string;
  color: number;
  pos?: number;
  showLeft: boolean;
  showRight: boolean;
  /** The buttons that take it off, replace it, and undo its growth. */
  showXxBtn: boolean;
  showGhBtn: boolean;
  showCsBtn: boolean;
  gh_red: boolean;
  showStar: boolean;
  showSxTab: boolean;
  sxRed: boolean;
  sjRed: boolean;
}

/** A row of the owned ones, or of those that can take a place. */
export interface GodAnimalVo {
  id: number;
  base_id: number;
  /** An `EGodAnimalListUiType`. */
  type: number;
  name: string;
  color: number;
  strengLev: number;
  starLev: number;
  itemDt: BagItemVo;
  /** An `EUiT`. */
  uiType: number;
  red: boolean;
  isFight: boolean;
}

export interface ListVo {
  type: number;
  dtLs: GodAnimalVo[];
}

export interface LevelVo {
  /** 0 for a kind that the player doesn't have. */
  id: number;
  base_id: number;
  lev: number;
  star: number;
  maxLev: number;
  attrList?: AttVo[];
  /** Empty at the last level. */
  costList?: RewardVo[];
  skillList: SkillRow[];
  skillDesc?: string;
}

export interface StarCost {
  base_id: number;
  quantity: number;
}

export interface StarVo {
  id: number;
  star: number;
  nextStar: number;
  /** What the star adds, now and then: "15.5%". */
  addStr1?: string;
  addStr2?: string;
  skillList: SkillRow[];
  skillDesc: string;
  /** Copies of itself first, then what else it takes. */
  costList?: StarCost[];
}

export interface SkillVo {
  name: string;
  desc: string;
  /** The star that brings it. */
  lv: number;
}

/** A pair of the handbook. One without a row has only `id` and `status`. */
export interface PairVo {
  id: number;
  /** 0 incomplete, 1 ready to be activated, otherwise activated. */
  status: number;
  bId1?: number;
  bId2?: number;
  isJh1?: boolean;
  isJh2?: boolean;
  name1?: string;
  name2?: string;
  titleName?: string;
  /** The last one, with `key` 999, is the combat power. */
  attrList?: AttVo[];
}

export interface StarResultVo {
  bId: number;
  last_star: number;
  cur_star: number;
  /** In ten-thousandths. */
  last_add: number;
  cur_add: number;
  up_add: number;
  name: string;
  tx_desc: string;
}

/** Pieces in the bag, and how many make a whole. */
export interface PieceVo {
  base_id: number;
  num: number;
  needNum: number;
  itemData: BagItemVo;
}

// ---- breaking down

/** Pieces that can be broken down. */
export type PieceChoice = BagItemVo & { isSelect?: boolean };
/** What the page for breaking down lists. */
export type Candidate = GodAnimalVo | HrsRsvVo | PieceChoice;

/** What a cell of that list tells when it's tapped; a sword also tells its `tag`. */
export type Tapped = EquipInSlot & { tag?: number };

/** Other pieces were tapped. */
export interface PieceChange {
  old_id: number;
  new_id: number;
  data: Tapped;
  base_data?: ItemRow;
}

export interface BrokenReward {
  base_id: number;
  quantity: number;
  base_data?: ItemRow;
}

/** What the popup asks before anything is broken down. */
export interface BreakingVo {
  list: BrokenReward[];
  /** An `EUiST`. */
  viewType: number;
  /** Of pieces: their entry in the bag, kind, name and number. */
  pieceId?: number;
  pieceBid?: number;
  name?: string;
  pieceNum?: number;
}
