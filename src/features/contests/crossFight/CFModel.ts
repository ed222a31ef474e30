import { ModelBase } from '../../../core/mvc/ModelBase.ts';

/** What a contest asks for, and says of itself. */
export interface ContestRow {
  /** 0 while the game doesn't have it yet. */
  fin: number;
  /** The level that the world must have reached. */
  cond1: number | string;
  /** The level that the player must have reached. */
  role_cond?: number | string;
  cond1_txt?: string;
  cond2_txt?: string;
  bgImg: string;
  /** What it says while it is closed, and while it is open. */
  up_txt: string;
  down_txt: string;
}

/** A contest as the list shows it. */
export interface Contest extends ContestRow {
  type: number;
  cond1: number;
  role_cond: number;
  cond1_txt: string;
  cond2_txt: string;
  world_lev: number;
  role_lev: number;
  isOpen: boolean;
}

export class CFModel extends ModelBase {
  getConfig(): Record<string, ContestRow> | undefined {
    return this.gConfData('crossfight_data_json', 'crossfight');
  }

  getConfigByKey(type: number): ContestRow | undefined {
    return this.getConfig()?.[type];
  }
}
