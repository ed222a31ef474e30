import { ModelBase } from '../../../core/mvc/ModelBase.ts';

/** A stage: what it is called, who guards it, and what passing it brings once a day. */
export interface StageRow {
  name: string;
  unit_id: number;
  award: string[];
}

/** The reward for who has passed a stage for the first time. */
export interface StageReward {
  /** The stage. */
  id: number;
  award: string[];
}

/** What ranks bring, both ends included. */
export interface RankBand {
  min: number;
  max: number;
  award: string[];
}

type Rows<Row> = Record<string, Row | undefined>;

/** The tables of the trial. */
export class ETModel extends ModelBase {
  private read<Row>(sheet: string): Rows<Row> {
    return this.gConfData('trial_data_json', sheet) ?? {};
  }

  getTriaGuanKa(id: number): StageRow | undefined {
    return this.read<StageRow>('2')[id];
  }

  /** From the lowest stage on. */
  get stageRewards(): StageReward[] {
    return Object.entries(this.read<StageReward>('3')).map(([id, row]) => ({ id: Number(id), award: row!.award }));
  }

  getRankData(): RankBand[] {
    return Object.values(this.read<RankBand>('4')) as RankBand[];
  }

  bandOf(rank: number): RankBand | undefined {
    return this.getRankData().find(({ min, max }) => min <= rank && rank <= max);
  }
}
