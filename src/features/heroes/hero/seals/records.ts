/** What the screens of seals are told. */
import type { HeroVo } from '../roster/HeroVo.ts';

/** A seal that a hero wears. */
export type WornSeal = HeroVo['seal_list'][number];

/** The ways in which a seal grows, as the tabs of its screens are numbered. */
export const sealGrowth = { strengthen: 0, refine: 1, spirit: 2 } as const;

export interface Attribute {
  key: number;
  value: number;
}

/** A row in a list of what heroes wear and train: seals, or flying swords. */
export interface HSCItRenVo {
  /** Who wears it. */
  hId: number;
  hName: string;
  seal: WornSeal;
  /** An `ETrnT`. */
  trnType: number;
  /** It is the one that is being trained. */
  select: boolean;
  red: boolean;
}

/** A value before and after. */
export interface Change {
  key: number;
  curValue: number;
  /** 0 where there is no next one. */
  nextValue: number;
  addValue: number;
}

export interface SealUpLevelItemVo extends Change {
  isMax: boolean;
  /** Its place in the list, from 1. */
  index: number;
  /** The seal has just grown: light runs along the row. */
  showEff: boolean;
  /** 2 where spirits are shown; these count only from a number of floors on. */
  viewType?: number;
  isActivate?: boolean;
  activateLev?: number;
}

export interface SealCostVo {
  base_id: number;
  curNum: number;
  needNum: number;
}

/** A seal and its next level. */
export interface SealCultivateVo {
  base_id: number;
  id: number;
  hero_id: number;
  sealData: WornSeal;
  /** One of `sealGrowth`. */
  type: number;
  lev: number;
  max_lev: number;
  attr_list: SealUpLevelItemVo[];
  cost_list: SealCostVo[];
  showEff: boolean;
}

/** How far the seal of a place has come; an empty place has none. */
export interface SealDsProgressVo {
  type: number;
  pos: number;
  sealData: WornSeal | null;
  name: string;
  cur_value: number;
  max_value: number;
}

/** A hero's master level, and the next one: what they take, and what they give. */
export interface SealDsVo {
  hero_id: number;
  /** `sealGrowth`: strengthening or refining. */
  type: number;
  cur_ds_lev: number;
  cur_target_lev: number;
  cur_attr_list: Attribute[];
  next_ds_lev: number;
  next_target_lev?: number;
  /** None at the last master level. */
  next_attr_list?: Attribute[];
  progressList: SealDsProgressVo[];
}

/** A master level has risen. */
export interface SealDsLevUpVo {
  type: number;
  /** The lower level of both seals. */
  lev: number;
  lastLev: number;
  curLev: number;
  attr_list: Change[];
}
