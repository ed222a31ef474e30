import { ModelBase } from '../../../core/mvc/ModelBase.ts';

interface Amount {
  base_id: number;
  num: number;
}

/** How equipment or seals are made of lesser ones. */
export interface RecipeRow {
  /** The slot, or the faction. */
  type1: number;
  /** One of `cbType`. */
  type2: number;
  loss: Amount[];
  currency_loss: { num: number }[];
  gain: Amount[];
}

/** A silk bag that can be made of others in a group of items. */
export interface SilkRecipeRow {
  group: number;
  type: number;
  currency_loss: { type: string; label: string; num: number }[];
}

/** What combining tells, and its recipes. */
export class CombModel extends ModelBase {
  get gEqCbCfgData(): Record<string, RecipeRow> | undefined {
    return this.gConfData('comb_data_json', 1);
  }

  /** By the silk bag that is made. */
  get gSiCbCfgData(): Record<string, SilkRecipeRow> | undefined {
    return this.gConfData('comb_data_json', 5);
  }
}
