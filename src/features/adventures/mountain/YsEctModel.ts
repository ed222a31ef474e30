import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { TermRow } from '../../goals/passes/purchase.ts';
import type { StepRow } from '../../goals/passes/steps.ts';
import type { RewardVo } from '../../../ui/item/rewards.ts';
import { speedUpPrice, type SpeedUpRow } from './prices.ts';

export interface ToolRow {
  shovel_id: number;
  /** In seconds. */
  time: number;
}

/** A threshold of a term. */
interface ThresholdRow extends StepRow {
  term_id: number;
}

/** The tables of the restriction mountain. */
export class YsEctModel extends ModelBase {
  private rows<Row>(sheet: number): Row[] {
    return Object.values(this.gConfData<Record<string, Row>>('jade_mine_data_json', sheet) ?? {});
  }

  /** 1 for a slot that needs the privilege. */
  gPrgeByIdx(slotId: number): number {
    return this.gConfData('jade_mine_data_json', 2)?.[slotId]?.privilege_active ?? 1;
  }

  gToolsCfgs(): ToolRow[] {
    return this.rows(3);
  }

  gTlTimeById(toolId: number): number {
    return this.gConfData('jade_mine_data_json', 3)?.[toolId]?.time ?? 0;
  }

  /** What a tool may find. */
  gPresById(toolId: number): RewardVo[] {
    return this.rows<{ shovel_id: number; item_id: number }>(4).filter(row => row.shovel_id === toolId)
      .map(({ item_id: base_id }) => ({ base_id, quantity: 0, bind: 0 }));
  }

  /** In 仙玉, to end work at once that has so many seconds left. */
  gFastCost(seconds: number): number {
    return speedUpPrice(this.rows<SpeedUpRow>(5), seconds);
  }

  // ---- the pass

  gZlinfo(term: number): TermRow | undefined {
    return this.gConfData('jade_mine_order_data_json', 'yszlinfo')?.[term];
  }

  /** The thresholds of a term, the lowest first. */
  gZlRward(term: number): ThresholdRow[] {
    const rows = this.gConfData<Record<string, ThresholdRow>>('jade_mine_order_data_json', 'yszlreward') ?? {};
    return Object.values(rows).filter(({ term_id }) => term_id === term);
  }
}
