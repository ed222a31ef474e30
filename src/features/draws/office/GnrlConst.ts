/** The general office: its numbers, and what its model tells. */
import { embattleType } from '../../../core/lists/EmbattleConst.ts';
import { eventNamed } from '../../../core/mvc/event.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import type { HeroTip } from '../../heroes/card/records.ts';
import type { ItemRow } from '../../../ui/item/PropsCtrl.ts';
import type { DrawCounter } from '../../shops/recharge/drawCounters.ts';
import type { OddsGroup } from './odds.ts';

/** What summons heroes of a faction, and what swaps one. */
export const [ZXLID_SGC, ZHYID_SGC] = [1000120, 1000130];
/** What a swap costs, by the hero's stars. */
export const ZHCS_SGC: readonly number[] = [0, 0, 0, 0, 20, 100];

/** Who stands in one of these line-ups can't be swapped. */
export const unswappable: readonly number[] = [embattleType.base, embattleType.arena];

/** By a faction. */
export const BTIMG_SGC: readonly string[] = ['', 'jjf_icon_zywei', 'jjf_icon_zyshu', 'jjf_icon_zywu', 'jjf_icon_zyqun'];
export const EFT_SGC: readonly number[] = [0, 1000030, 1000030, 1000030, 1000030];

/** The pages of its screen. */
export const officePage = { summon: 0, swap: 1 } as const;

/** Two heroes at a swap: who is given, and who he becomes. */
export interface Swap {
  heroDt: HeroVo | null;
  /** 0 as long as nobody has come. */
  bId: number;
  isCancel: boolean;
  isSave: boolean;
  /** He has just come: he is revealed. */
  isMthBack: boolean;
}

/** Goods that a shop sells for its own currency. */
export interface ShopGoods {
  bId: number;
  shopId: number;
  shopType: number;
  goodsDt?: ItemRow;
  num: number;
  sort: number;
  money: number;
  moneyType?: string;
}

/** Goods that are about to be bought. */
export interface ShopTip {
  bId: number;
  hasNum: number;
  canBuyNum: number;
  price: number;
  priceType?: string;
  itemNum: number;
  shopId: number;
  shopType: number;
}

export const OFFICE_SWAPPABLE_HEROES_EVT = eventNamed<[heroes: HeroVo[]]>('GNRL1_EVT');
export const OFFICE_SWAP_HERO_CHOSEN_EVT = eventNamed<[swap: Swap]>('GNRL2_EVT');
/** A swap has begun or ended, or is found as it was left. */
export const OFFICE_SWAP_EVT = eventNamed<[swap: Swap]>('GNRL3_EVT');
/** Those of the chosen faction. */
export const OFFICE_GOODS_EVT = eventNamed<[goods: ShopGoods[]]>('GNRL6_EVT');
export const OFFICE_PURCHASE_EVT = eventNamed<[tip: ShopTip]>('GNRL7_EVT');
export const HERO_CARD_EVT = eventNamed<[card: HeroTip]>('GNRL8_EVT');
/** The page on which the screen opens. */
export const OFFICE_PAGE_EVT = eventNamed<[page: number]>('GNRL9_EVT');
export const SHOW_ODDS_EVT = eventNamed<[groups: OddsGroup[]]>('GNRL10_EVT');
export const OFFICE_SUMMONS_TODAY_EVT = eventNamed<[counter: DrawCounter | null]>('EVT0');
/** Heroes of a faction were summoned. */
export const RECRUIT_SUCCESS_EVT = eventNamed('RECRUIT_SUCCESS_EVT');
