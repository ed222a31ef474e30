import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { type LadderTab, tabType, type Tier } from './KfLolConst.ts';

/** The tables of the ladder, and the page on which its screen opens. */
export class KfLolModel extends ModelBase {
  select_tab_index: LadderTab = tabType.tabIndex_1;

  private row<Row>(sheet: string, key: number): Row | undefined {
    return this.gConfData<Record<string, Row | undefined>>('kfdan_data_json', sheet)?.[key];
  }

  /** 10: the tier that leads to the contest of the best. 15: what the ladder brings, in short. */
  gDConValue<Value = number>(key: number): { val: Value } | undefined {
    return this.row('1', key);
  }

  getDanInfo(tier: number): Tier | undefined {
    return this.row('2', tier);
  }

  /** "" without one. */
  getDanName(tier: number): string {
    return this.getDanInfo(tier)?.name ?? '';
  }

  /** What the n-th match costs that is bought on a day. */
  gBuyConCfg(n: number): { gold: number } | undefined {
    return this.row('3', n);
  }

  /** The areas into which the states are divided. */
  gSeaInfoCfg(area: number): { name: string } | undefined {
    return this.row('5', area);
  }
}
