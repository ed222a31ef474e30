import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import * as StorageUtils from '../../../core/utils/StorageUtils.ts';

/** How many pieces make a whole, and which one: the id of a hero, a god animal or a mount. */
export interface CombineRow {
  num: number;
  hero_id?: number;
  god_animal_id?: number;
  horse_id?: number;
}

/** What a gift holds: all of it if `num` is above 1, otherwise one thing by chance. */
export interface GiftRow {
  num: number;
  rule: Record<string, { id: number; base_id: number; num: number }>;
}

/** What the bag tells, and the tables of what is made of pieces and lies in gifts. */
export class BackpackModel extends ModelBase {
  /** The last lines typed into the developers' console. */
  _gmTxt: string[] = StorageUtils.getItemToDic('gmTxt') ?? [];

  /** By the base ids of pieces: of heroes, god animals and mounts. */
  getHeroCombData(): Record<string, CombineRow> | undefined {
    return this.gConfData('comb_data_json', 2);
  }
  getGodAnimalCombData(): Record<string, CombineRow> | undefined {
    return this.gConfData('comb_data_json', 6);
  }
  gHrsChipsCfg(): Record<string, CombineRow> | undefined {
    return this.gConfData('comb_data_json', 7);
  }

  getGiftCfg(): Record<string, GiftRow> | undefined {
    return this.gConfData('item_gift_data_json', '@1');
  }
  getGiftInfoData(baseId: number): GiftRow | undefined {
    return this.getGiftCfg()?.[baseId];
  }
}
