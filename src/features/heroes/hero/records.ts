/** What screens are told about heroes that grow. */
import type { RewardVo } from '../../../ui/item/PropsCtrl.ts';
import type { HeroVo } from './roster/HeroVo.ts';
import type { HeroBaseRow } from './kinds/rows.ts';
import type { HeroTalentVo } from './kinds/talents.ts';

/** An attribute, before and after. */
export interface HeroAttrResultRowVo {
  key: number;
  last_value: number;
  cur_value: number;
}

/** What a promotion or a star has brought. */
export interface HeroAttrResultVo {
  /** The hero as it was when the request went out, and as it is now. */
  lastHeroData: HeroVo;
  curHeroData: HeroVo;
  /** An `attrResultUiType`. */
  uitype: number;
  /** The talent that came with it. */
  tianfuLabel?: string;
  list: HeroAttrResultRowVo[];
}

/** Heroes of one kind that a star takes. */
export interface HeroStarUpNodeVo {
  /** 0: any hero, and any faction. */
  base_id: number;
  realm: number;
  star: number;
  num: number;
  /** The choice list that holds the heroes chosen for it: a `starUpDataType`. */
  listIndex: number;
  /** It takes copies of the hero itself. */
  isSelf: boolean;
  isItem: false;
  /** Items that can stand in. */
  itemIdArr?: number[];
  /** So many of the hero's own kind are reserved for the node that asks for copies. */
  needSelfBaseId: number;
  needSelfNum: number;
  /** What screens add: how many are chosen, whether more could be, and the hero who stays out of it. */
  crtNum?: number;
  isShowRed?: boolean;
  selfId?: number;
}

/** All that a star takes. */
export interface HeroStarUpNeedVo {
  need_item_arr: (RewardVo | null)[] | null;
  list: HeroStarUpNodeVo[];
  /** The first, second and third of them, each in a list of its own. */
  list1: HeroStarUpNodeVo[];
  list2: HeroStarUpNodeVo[];
  list3: HeroStarUpNodeVo[];
}

/** A hero, or one piece of an item, chosen as material. */
export interface IHeroStarUpChoiceData {
  /** Of the hero, or of the item's entry in the bag. */
  id: number;
  baseId: number;
  isSelf: boolean;
  isItem: boolean;
  /** Tells each piece of a stack apart. */
  onlyId: string;
}

/** Groups of attributes, as the overview shows them. */
export interface HeroAttrShowVo {
  list: { titleName: string; type: number; attrList: { key: number; value: number }[] }[];
}

/** What awakening has brought. */
export interface HeroWakeResultVo {
  base_id: number;
  name: string;
  wakeLev: number;
  attList: HeroAttrResultRowVo[];
  /** The talents that it has changed. */
  tfList: { star: number; str: string }[];
}

/** Talents before and after awakening. */
export type TalentComparison = [before: HeroTalentVo[], after: HeroTalentVo[]];

/** A kind of hero in the handbook's list. */
export interface HandbookHero {
  base_id: number;
  base_data: HeroBaseRow;
  career: number;
  star: number;
  wakeLev: number;
  stage: number;
  lev: number;
  /** Its entry has a star. */
  isActivate: boolean;
}

/** A kind of hero as the handbook presents it: mostly as far as it can come. */
export interface HandbookRecord {
  base_id: number;
  star?: number;
  lev?: number;
  career?: number;
  stage?: number;
  wakeLev?: number;
  /** These its page shows, and not the popup of its entry. */
  attr_list?: { key: number; value: number }[];
  /** Combat power. */
  fc?: number;
}

/** What is good to know of a kind of hero: first what it is like, then with whom it fights well. */
export type HeroAdvice =
  | { isFirst: true; hero_loc: string; hero_fea: string }
  | { isFirst: false; title: string; desc: string; heroList: Companion[] };

export interface Companion {
  /** As it comes. */
  heroObj: { base_id: number; star?: number };
  /** The player has none of it. */
  isGray: boolean;
}
