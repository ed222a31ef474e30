import { ModelBase } from '../../../core/mvc/ModelBase.ts';

/** What a range of ranks gains. */
interface Band {
  low: number;
  up: number;
  award: string[];
}
/** What purchases of a day cost, from one to another. */
interface Price {
  min_count: number;
  max_count: number;
  gold: number;
}

/** The tables of the sword arena. */
export class SwdModel extends ModelBase {
  gRankRw(): Band[] {
    return Object.values(this.gConfData<Record<string, Band>>('kf_arena_data_json', 'rank') ?? {});
  }

  /** The price of a day's n-th purchase. */
  gBuyCost(count: number): number {
    const prices = Object.values(this.gConfData<Record<string, Price>>('kf_arena_data_json', 'buy') ?? {});
    return prices.find(({ min_count, max_count }) => min_count <= count && count <= max_count)?.gold ?? 0;
  }

  /** How many can be bought on a day. */
  gBuyCount(): number {
    return this.getConf<number>('kf_arena_buy_count') ?? 0;
  }

  /** A setting by its name. */
  getConf<Value = string[]>(name: string): Value | null {
    return this.gConfData<Record<string, { val: Value } | undefined>>('kf_arena_data_json', 'primary')?.[name]?.val ?? null;
  }
}
