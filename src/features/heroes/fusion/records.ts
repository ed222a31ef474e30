/** What the screens of fusion and conversion are told. */
import type { FusionMode } from '../hero/HeroFuseConst.ts';
import type { HeroVo } from '../hero/roster/HeroVo.ts';
import type { HeroBaseRow } from '../hero/kinds/rows.ts';

/** What a conversion takes, by the star, the awakening and the faction of who is converted. */
export interface ConversionRow {
  star: number;
  wake_lev: number;
  realm: number;
  /** So many copies of the new hero, with 5 stars each. */
  five_num: number;
  /** The first is the pills. */
  loss: { num: number }[];
}

/** A star to which a kind of hero can be raised, and how many of the heroes that it takes there are. */
export interface FusionTarget {
  type: 1;
  base_id: number;
  star: number;
  realm: number;
  curNum?: number;
  maxNum?: number;
}

/** One of the player's heroes who can be converted. */
export interface ConvertibleHero extends Pick<HeroVo, 'id' | 'base_id' | 'star' | 'wakeLev' | 'realm'> {
  type: 2;
}

export type FusedHero = FusionTarget | ConvertibleHero;

/** What the cell of such a hero hands over when it's tapped: one of the player's is told whole. */
export type TappedHero = Pick<HeroVo, 'base_id' | 'star' | 'realm'> & Partial<HeroVo>;

export type TappedRecord = TappedHero & {
  /** What his conversion takes. */
  tCfg: ConversionRow | null;
  goods_base: HeroBaseRow;
  tName: string;
};

/** Heroes that are asked for: 0 stands for any kind, and any faction. */
export interface MaterialNode {
  type: FusionMode;
  /** Its place; -1 for a conversion. */
  listIndex: number;
  base_id: number;
  realm: number;
  star: number;
  num: number;
  wakeLev?: number;
  name?: string;
  /** Copies of the hero himself. */
  isSelf?: boolean;
}

/** Who can be chosen as material. */
export type Candidate = HeroVo & {
  /** He is chosen: for a place of a fusion, or for a conversion. */
  is_herofuse_choice?: boolean;
  herofuse_choice_index?: number;
  is_herotran_choice?: boolean;
};

export interface CandidateList {
  list: Candidate[];
  nodeData: MaterialNode;
  /** So many are chosen. */
  num: number;
  type: FusionMode;
}

/** The copies that are chosen for a conversion: they decide who the hero becomes. */
export interface SavedCopies {
  num: number;
  /** Their kind. */
  id: number;
  hero_base?: HeroBaseRow;
  tName?: string;
}

/** A hero as he was, and whom he has become. */
export interface ConversionResult {
  curHeroData: TappedRecord;
  lastHeroData: { base_id: number; skin_id: number; star: number; wakeLev: number; stage: number };
}
