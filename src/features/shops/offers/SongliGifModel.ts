import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { RewardSource } from '../../../ui/item/rewards.ts';

/** A gift at a discount: so many tenths of what it's worth. */
export interface DiscountGiftRow {
  charge_id: number;
  price: number;
  discount: number;
  award: RewardSource[];
}

export class SongliGifModel extends ModelBase {
  getListById(id: number): DiscountGiftRow | undefined {
    return this.gConfData('luoyang_data_json', 'luoyang_basic')?.[id];
  }
}
