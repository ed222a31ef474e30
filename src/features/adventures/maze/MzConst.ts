/** The vocabulary of the maze: its cells and what happens there, what the controller keeps, and what its model tells. */
import { eventNamed } from '../../../core/mvc/event.ts';
import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import type { int64 } from '../../../net/int64.ts';
import type { PassSale } from '../../goals/passes/PassSaleUi.ts';
import type { PassStep } from '../../goals/passes/steps.ts';
import type { ItemRow } from '../../../ui/item/PropsCtrl.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';
import type { PlayerHead } from '../../../ui/heads/HeadSlot.ts';

/** Kinds of cells: nothing, open ground, an event, closed, the way out. */
export const EMapT = { blank: 0, walk: 1, evt: 2, barrier: 3, toNxt: 4 } as const;

/** What an event is chosen for. */
export const EEvtOp = { gUp: 0, fight: 1, use: 2, lease: 3, shop: 4 } as const;

/** How far an event has come: untouched, chosen, won with a relic still to choose, done, closed. */
export const EEvtSt = { nSel: 0, seled: 1, isRm: 2, fns: 3, dsty: 4 } as const;

/** Guards, stronger guards, heroes for hire, one who wants to be beaten first, herbs, a healer, a pedlar, the leader, guards of a treasure. */
export const EEvtTp = { type1: 1, type2: 2, type3: 3, type4: 4, type5: 5, type6: 6, type7: 7, type8: 8, type9: 9, type10: 10 } as const;

/** Where a relic is shown: among those to choose from, or in the bag. */
export const ERmUi = { sel: 0, bag: 1 } as const;

/** By the quality of a relic, from 1: the style of its texts, what it is called, and the ground of its kind. */
export const SGC1 = ['mazeLabelStyle5', 'mazeLabelStyle6', 'mazeLabelStyle7'];
export const SGC2 = ['普通', '精英', '史诗'];
export const SGC3 = ['sys_icon_djbg2', 'sys_icon_djbg3', 'sys_icon_djbg4'];

/** The leader's cell on each floor, and the way out behind it. */
export const SGC4 = 108;
export const exitCell = 122;

/** Heroes who can be exchanged, with five stars. */
export const SGC5: readonly number[] = [105020, 305020];
export const starsToExchange = 5;

/** What guards are called, by the type of their event. */
export const SGC99: Record<number, string | undefined> = {
  [EEvtTp.type1]: '普通守卫', [EEvtTp.type2]: '高级守卫', [EEvtTp.type8]: '首领', [EEvtTp.type10]: '宝藏守卫',
};

export const lastFloor = 3;

/** The token of the exchange. */
export const exchangeToken = 1000300;

// ---- what the controller keeps

export interface MzFloorVo {
  /** From 1. */
  layer: number;
  /** The player's place in the list of cells, from 1. */
  index: number;
  /** When the maze begins anew, in seconds. */
  eTime: number;
  isOp: boolean;
  /** The next floor may be a difficult one; this one is. */
  isCod: boolean;
  isDif: boolean;
  /** The chest behind the leader, and whether it was emptied. */
  isAwrd: boolean;
  awrdLs: RewardVo[];
  /** The pass runs, its paid side was bought, and a reward of it waits. */
  isOpZl: boolean;
  isTopZl: boolean;
  isZLR: boolean;
}

export interface MzEvtVo {
  evtId: number;
  /** Its cell. */
  index: number;
  evtSt: number;
  /** What its guards are worth. */
  fight: number;
  eType: number;
  /** A picture on the cell, or a figure, and the figure's skin. */
  strImg: string;
  modId: string;
  fsnId: number;
  rmLs: MzRelicVo[];
  /** Its cell's place in the list, from 0. */
  pos: number;
}

export interface MzCellVo {
  idx: number;
  mapT: number;
  evtId?: number;
  isMist: boolean;
  /** Something can be done there now. */
  isOpr: boolean;
}

export interface RelicRow {
  name: string;
  icon: string;
  /** From 1 to 3. */
  color: number;
  /** May be marked up. */
  detail: string;
  type_icon: string;
  /** A faction, for whose heroes alone it works. */
  type_realm: number | '';
  type_desc: string;
}

export interface MzRelicVo {
  /** Its number among those to choose from. */
  index: number;
  rmId: number;
  count: number;
  isSel: boolean;
  config?: RelicRow;
  ui?: number;
}

export interface MzGoodsVo {
  shopId: number;
  /** How many are left. */
  sNum: number;
  id: number;
  iNum: number;
  costId: number;
  cNum: number;
  /** Tenths of the usual price; 0 for all of it. */
  dsc: number;
  config?: ItemRow;
}

export interface MzPubHeroVo {
  index: number;
  heroDt: HeroVo;
  /** Nobody else is offered. */
  isBoss: boolean;
  isSel: boolean;
  isCanMv: boolean;
}

/** What is left of a hero, out of 10,000. */
export interface MzHpVo {
  rId: int64;
  uId: number;
  hp: number;
}

type EnemyHero = HeroVo & { hpValue: number; maxHpValue: number };

export interface MzFightVo {
  index: number;
  name: string;
  fight: number;
  head: PlayerHead;
  itemLs: RewardVo[];
  heroLs: EnemyHero[];
  evtTp: number;
}

/** What can be done at an event. */
export interface MzBtnVo {
  evtSt?: number;
  isCanMv: boolean;
}

export type WoundedHero = HeroVo & { hp: number; hp_max: number };

/** How many of an item the player has. */
export interface ItemCount {
  base_id: number;
  quantity: number;
}

/** The pass of the maze. */
export interface MzZlVo {
  id: number;
  /** Above 0: the paid side was bought. */
  isAdv: number;
  eTime: number;
  /** 1 while it runs. */
  status: number;
  /** The player's experience. */
  num: number;
  countAward: { exp: number; is_reward: number; is_adv_reward: number }[];
}

// ---- what the model tells

/** The map goes to where the player stands if it is told so. */
export const MAZE_FLOOR_EVT = eventNamed<[cells: MzCellVo[], floor: MzFloorVo, events: Record<number, MzEvtVo>, isScrolling: boolean]>('EVT0');
/** By their places from 0. */
export const MAZE_CELLS_CLOSED_EVT = eventNamed<[closed: number[], cells: MzCellVo[]]>('EVT1');
export const MAZE_RELIC_CHOICE_EVT = eventNamed<[relics: MzRelicVo[]]>('EVT4');
export const MAZE_RELIC_BAG_EVT = eventNamed<[relics: MzRelicVo[]]>('EVT5');
export const MAZE_RELIC_EVT = eventNamed<[relic: RelicRow]>('EVT7');
export const MAZE_GUARDS_EVT = eventNamed<[guards: MzFightVo]>('EVT6');
export const MAZE_HEROES_FOR_HIRE_EVT = eventNamed<[offer: MzPubHeroVo[]]>('EVT8');
export const MAZE_ENCOUNTER_STATE_EVT = eventNamed<[state: MzBtnVo]>('EVT9');
/** Herbs, or a healer. */
export const MAZE_CURE_EVT = eventNamed<[type: number]>('EVT10');
export const MAZE_GOODS_EVT = eventNamed<[goods: MzGoodsVo[]]>('EVT11');
export const MAZE_HEROES_EVT = eventNamed<[heroes: WoundedHero[]]>('EVT12');
export const MAZE_ITEM_COUNT_EVT = eventNamed<[count: ItemCount]>('EVT14');
/** The pass has changed; whether a reward of it waits. */
export const MAZE_PASS_CHANGED_EVT = eventNamed<[floor: MzFloorVo | undefined]>('EVT16');
export const MAZE_PASS_BADGE_EVT = eventNamed<[isRed: boolean]>('EVT17');
export const MAZE_EXCHANGEABLE_HEROES_EVT = eventNamed<[heroes: (HeroVo & { is_herotran_choice: boolean })[]]>('EVT18');
export const MAZE_PASS_STEPS_EVT = eventNamed<[steps: PassStep[]]>('evt1');
export const MAZE_PASS_EVT = eventNamed<[pass: MzZlVo]>('evt4');
export const MAZE_PASS_SALE_EVT = eventNamed<[sale: PassSale]>('evt5');
