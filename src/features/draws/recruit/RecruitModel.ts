import { g } from '../../../core/g.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { RewardSource } from '../../../ui/item/rewards.ts';

type Reward = string | RewardSource;

/** A term of the pool of magic weapons. */
export interface SeekPeriodRow {
  /** The weapons that come more often. */
  up: Reward[];
  /** The one that shows besides. */
  show: Reward[];
  /** Two of which one can be made certain, and the pool out of which the player chooses three instead. */
  optional: Reward[];
  optional_pool: number;
}

/** A weapon that can be one of the three. */
export interface SeekPoolRow {
  id: number;
  optional_pool: number;
  items: Reward[];
}

/** A cell of the wheel of spirit animals. */
export interface RotateGridRow {
  grid: number;
  /** 1: the player can have it favoured. */
  pool: number;
  show: Reward[];
}

/** A draw of cards. */
export interface CardDrawRow {
  /** How many cards can be drawn. */
  count: number;
  /** What its gift holds, and the product that is paid for. */
  gift_item: Reward[];
  charge_id: number;
}

/** Rows by a number that they share: picked out once. */
function grouped<Row>(rows: Record<string, Row> | undefined, kept: Map<number, Row[]>, key: number, keyOf: (row: Row) => number): Row[] {
  if (!rows) return [];
  const known = kept.get(key) ?? Object.values(rows).filter(row => keyOf(row) === key);
  kept.set(key, known);
  return known;
}

/** What the tables say of draws. */
export class RecruitModel extends ModelBase {
  private readonly seekPools = new Map<number, SeekPoolRow[]>();
  private readonly sAnimalRotateGridDic = new Map<number, RotateGridRow[]>();

  // ---- magic weapons

  /** The sixth row names what a draw costs. */
  getMagicWeaponSeekCfg(id: number): { val: Reward[] } | undefined {
    return this.gConfData('magic_weapon_seek_data_json', 'magicWeaponSeekCfg')?.[id];
  }

  getMagicWeaponSeekPeriod(termId: number): SeekPeriodRow | undefined {
    return this.gConfData('magic_weapon_seek_data_json', 'magicWeaponSeekPeriod')?.[termId];
  }

  getMagicWeaponSeekPool(pool: number): SeekPoolRow[] {
    return grouped(this.gConfData('magic_weapon_seek_data_json', 'magicWeaponSeekPool'), this.seekPools, pool, row => row.optional_pool);
  }

  // ---- spirit animals

  /** The third row names what a draw costs. */
  getSAnimalRotateCofCfg(id: number): { val: Reward[] } | undefined {
    return this.gConfData('spirit_animal_rotate_data_json', 'spiritAnimalRotateCfgVo')?.[id];
  }

  /** All cells of the wheel, by their numbers. */
  getSAnimalRotateCfgList(): Record<string, RotateGridRow> | undefined {
    return this.gConfData('spirit_animal_rotate_data_json', 'spiritAnimalRotateGridVo');
  }

  getSAnimalRotateGridCfg(id: number): RotateGridRow | undefined {
    return this.getSAnimalRotateCfgList()?.[id];
  }

  getSAnimalUpPoolGridList(pool: number): RotateGridRow[] {
    return grouped(this.getSAnimalRotateCfgList(), this.sAnimalRotateGridDic, pool, row => row.pool);
  }

  // ---- cards, and recruit points

  getTmqcCfg(key = 3): Record<string, any> | undefined {
    return g.ResMgr.getDefaultRes('pub_data_json')?.[key];
  }

  getTmqcCfgById(drawId: number): CardDrawRow | undefined {
    return this.getTmqcCfg()?.[drawId];
  }

  /** So much the player has to recharge before recruit points count. */
  getPointNeedCharge(): number {
    return this.getTmqcCfg(1)?.[4].money ?? 0;
  }
}
