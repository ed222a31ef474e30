import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { RewardSource } from '../../../ui/item/rewards.ts';

/** What a range of ranks gains. */
export interface Band {
  low: number;
  up: number;
  award: RewardSource[];
}

/** The tables of the arena of three teams. */
export class DzrModel extends ModelBase {
  /** What a week brings, by ranks. */
  gRankRw(): Record<string, Band> | undefined {
    return this.gConfData<Record<string, Band>>('kf_multiarena_data_json', 'rankreward');
  }

  /** What the box for so many challenges holds. */
  gTRward(num: number): { award: RewardSource[] } | undefined {
    return this.gConfData<Record<string, { award: RewardSource[] } | undefined>>('kf_multiarena_data_json', 'targetreward')?.[num];
  }
}
