/** The exploration of the eight trigrams: what its cells are, what the controller keeps, and what it tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import type { int64 } from '../../../net/int64.ts';
import type { ItemRow } from '../../../ui/item/PropsCtrl.ts';

// ---- numbers that the server knows too

/** The difficulty. */
export const EMtype = { easy: 0, dif: 1 } as const;
/** What is done with a cell: it is opened, its guard is fought, it leads to the next floor. */
export const EOtype = { oType1: 1, oType2: 2, oType3: 3 } as const;
/** What lies under a cell: a guard, a trigram, an eye, a box, the guard before the exit, the exit. */
export const EEtype = { eType1: 1, eType2: 2, eType3: 3, eType4: 4, eType5: 5, eType6: 6 } as const;
/** Out of reach; to be opened; the same, and seen by an eye; open, with a guard who waits; cleared. */
export const EGtype = { gType0: 0, gType1: 1, gType2: 2, gType3: 3, gType4: 4 } as const;
/** What begins anew: all of it, the present floor, the last one of a finished run. */
export const ERtype = { rType1: 1, rType2: 2, rType3: 3 } as const;
/** The activity: over, running, over but still to be seen. */
export const EActSt = { closed: 0, open: 1, ended: 2 } as const;

export type Difficulty = (typeof EMtype)[keyof typeof EMtype];
export type ResetKind = (typeof ERtype)[keyof typeof ERtype];

/** Item 79: each cell that is opened costs one. */
export const pointsItem = 79;

export const isGuarded = (eType: number): boolean => eType === EEtype.eType1 || eType === EEtype.eType5;

// ---- records

export interface ElrItem {
  base_id: number;
  quantity: number;
  base_data?: ItemRow;
}

export interface ElrCell {
  /** From 1. */
  index: number;
  eType: number;
  status: number;
  /** It has just been revealed, and its row hasn't shown that yet. */
  isEft: boolean;
}

export interface ElrState {
  /** When the activity ends, in seconds. */
  eTime: number;
  cLyr: number;
  /** An `EActSt`. */
  opSt: number;
  /** The difficulty is chosen, and the reward. */
  isDif: boolean;
  isAwrd: boolean;
  cDif: number;
  /** Trigrams, eyes, points and how many there can be, and the shop's currency. */
  nums0: number;
  nums1: number;
  nums2: number;
  nums3: number;
  nums4: number;
  nums5: number;
  /** The floor whose rewards are previewed; the present one when it is the last. */
  nums6: number;
  /** What a box holds on this floor, and on the next. */
  nums7: number;
  nums8: number;
  /** Trigrams found on this floor, and how many it has. */
  nums9: number;
  nums10: number;
  rsItem: ElrItem;
  awrdLs: { aType: number; item: ElrItem }[];
  nAwrdLs: ElrItem[];
  gridLs: ElrCell[];
}

export interface ElrGoods {
  id: number;
  /** The price of one. */
  cId: number;
  cNum: number;
  gId: number;
  gNum: number;
  minLev: number;
  /** The floor that the player must have reached, and where he is. */
  minLyr: number;
  cLyr: number;
  /** 0 without a limit; 1 for one of the day. */
  maxNum: number;
  maxType: number;
  bNum: number;
}

export interface ElrShopInfo {
  eTime: number;
  /** 0 closed. */
  status: number;
  items: ElrGoods[];
}

export interface ElrFightInfo {
  index: number;
  name: string;
  fight: number;
  itemLs: ElrItem[];
  heroLs: (HeroVo & { role_id: int64; hpValue: number; maxHpValue: number })[];
}

export interface ElrRankRow {
  rank: number;
  name: string;
  /** Floors cleared. */
  aSc: number;
  zone: number;
  head: { id: int64; level: number; looks: { key: number; val: number; str: string }[] };
}

export interface ElrRanking {
  /** 0 for who isn't ranked. */
  mRank: number;
  mSc: number;
  first?: ElrRankRow;
  rankLs: ElrRankRow[];
}

// ---- events on the model

/** Also when only its cells or the difficulty have changed. */
export const EXPLORATION_STATE_EVT = eventNamed<[state: ElrState]>('e0');
export const EXPLORATION_COUNTERS_EVT = eventNamed<[state: ElrState]>('e1');
export const EXPLORATION_GUARD_EVT = eventNamed<[guard: ElrFightInfo]>('e4');
export const EXPLORATION_RANKING_EVT = eventNamed<[ranking: ElrRanking]>('e5');
export const EXPLORATION_SHOP_EVT = eventNamed<[shop: ElrShopInfo, money: number]>('e6');
export const EXPLORATION_GOODS_BOUGHT_EVT = eventNamed<[shop: ElrShopInfo, money: number]>('e7');
/** What they give: now, and from how many on; and how many the player has. */
export const EXPLORATION_TRIGRAMS_EVT = eventNamed<[base: string[], steps: { num: number; desc: string }[], trigrams: number]>('e8');
/** Something in the shop can be bought. */
export const EXPLORATION_SHOP_BADGE_EVT = eventNamed<[isRed: boolean]>('e9');
/** One after the other, or all at once. */
export const EXPLORATION_CELLS_SHOWN_EVT = eventNamed<[isPopIn: boolean]>('e10');
export const EXPLORATION_EYE_USED_EVT = eventNamed('e11');
/** A guard's cell is being opened: no taps until that is done. */
export const EXPLORATION_BUSY_EVT = eventNamed<[isBusy: boolean]>('e12');
/** The goods to buy, and how much the player has of their price's currency. */
export const EXPLORATION_PURCHASE_EVT = eventNamed<[goods: ElrGoods, held: number]>('e13');
