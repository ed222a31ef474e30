/** What the adventure's controller knows of a run, and hands to its screens. */
import type { Answer } from '../../../net/schema/index.ts';
import type { ItemRow } from '../../../ui/item/PropsCtrl.ts';

/** A cell of the floor. */
export interface AdvGridVo {
  /** 1 to 25. */
  id: number;
  isOpen: number;
  eId: number;
  /** 1 once it is done. */
  isFsh: number;
  /** 1 if it only has to be asked for. */
  atOpen: number;
  /** The event; see `AdvConst`. */
  eType: number;
  icKey: number;
  /** Who stands there: the base id of a hero, or 0. */
  bossBsId: number;
  /** It is the main boss's; the guards have levels. */
  isBsGrid: boolean;
  bossLv: number;
  /** How the closed cell looks. */
  imgType: number;
}

/** A hero of the run, or a guard. */
export interface AdvHeroVo {
  hp: number;
  mHp: number;
  /** From 1, in the order of the roster. */
  pos?: number;
  heroDt: {
    realm: number; base_id: number; id: number; lev: number; star: number; career: number; name: string; stage: number; fc: number;
    wakeLev: number; skin_id: number;
  };
}

/** A reward for kills: 0 not reached, 1 waiting, 2 taken. */
export interface AdvKillVo {
  num: number;
  status: number;
}

export interface AdvBuffVo {
  buffId: number;
  /** How often it counts. */
  num: number;
}

/** The run, as far as its floor shows it. */
export interface AdvFloorVo {
  /** In seconds. */
  eTime: number;
  cLayer: number;
  killNum: number;
  killLs: AdvKillVo[];
  /** The kills that the next reward takes; and whether all are taken. */
  killMNum: number;
  isGot: boolean;
  lfPotion: number;
  slPotion: number;
  /** Tokens that call the merchant. */
  cShop: number;
  /** So many potions may still be used. */
  llfPotion: number;
  lsPotion: number;
  isSkip: number;
  gridLs: AdvGridVo[];
  heroLs: AdvHeroVo[];
  /** Who fights; 0 for nobody. */
  sHeroId: number;
  buffLs: AdvBuffVo[];
}

/** Before a fight. */
export interface AdvFightVo {
  gridId: number;
  heroList: AdvHeroVo[];
  bossData?: AdvHeroVo;
  myData?: AdvHeroVo;
}

/** For whom a potion can be: heroes for life, guards for souls. */
export type AdvUseTarget = AdvHeroVo | AdvGridVo;

interface Count {
  base_id: number;
  quantity: number;
}

export interface AdvQuizOptionVo {
  gridId: number;
  baseId: number;
  /** 1 to 4. */
  idx: number;
}

/** A question, and what right answers bring: all of them, and those so far. */
export interface AdvQuizVo {
  gridId: number;
  txt: string;
  ansrLs: AdvQuizOptionVo[];
  mIdx: number;
  cIdx: number;
  aAward: Count[];
  cAward: Count[];
}

export interface AdvLotteryPrizeVo {
  baseId: number;
  pos: number;
  num: number;
}

export interface AdvLotteryVo {
  id: number;
  list: AdvLotteryPrizeVo[];
}

export interface AdvTalkVo {
  data: Answer<11072>;
}

/** What can be staked on a game of hands, by the number of the bet: a currency, and how much. */
export interface AdvStakeVo {
  type: number;
  value: number;
}

export interface AdvMorraVo {
  id: number;
  moneyArr: AdvStakeVo[];
}

export interface AdvBoxVo {
  grid_id: number;
  /** What may be in it. */
  item_list: [Count][];
  need_base: Count;
  /** Keys that the player has. */
  has_num: number;
}

export interface AdvBatchBuyVo {
  name: string;
  color: number;
  price: number;
  pType: number;
  maxNum: number;
}

/** Something on sale, with what the screens show of it. */
export type AdvGoods = Answer<11061>['list'][number] & {
  base_data?: ItemRow;
  iconName: string;
  /** In the mystic shop: 0 that of a cell, 1 the called merchant's; and the cell. */
  sType?: number;
  gridId?: number;
};

/** What is about to be bought: 1 in the treasure shop, 2 in that of a cell, 3 from the merchant. */
export interface AdvShopBuyVo {
  type: number;
  data: AdvGoods;
}

export interface AdvResultItemVo {
  baseId: number;
  num: number;
}
