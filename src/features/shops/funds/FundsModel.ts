import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { RewardSource } from '../../../ui/item/rewards.ts';

export interface FundRow {
  /** Its charge id. */
  fund_id: number;
  month_id: number;
  /** Both in yuan. */
  price: number;
  value: number;
}

/** What a fund pays on a day; only the first entry counts. */
export interface FundRewardRow {
  id: number;
  fund_id: number;
  day: number;
  award: RewardSource[];
}

export class FundsModel extends ModelBase {
  getFunds(): FundRow[] {
    return Object.values(this.gConfData<Record<string, FundRow>>('charge_fund_data_json', 1) ?? {});
  }

  getRewards(): FundRewardRow[] {
    return Object.values(this.gConfData<Record<string, FundRewardRow>>('charge_fund_data_json', 2) ?? {});
  }
}
