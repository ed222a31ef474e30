import table from '../../../../resource/config/game/trial_data.json' with { type: 'json' };
import type { AttributeMap } from '../../../../src/core/role/AttrNameConst.ts';
import type { StageRow } from '../../../../src/features/adventures/trial/ETModel.ts';

/** What a buff does until the run ends, in percent where nothing else is said. */
export interface TrialBuff {
  /** How much more of their attributes the heroes have, and how much of theirs the guards. */
  own?: AttributeMap;
  foes?: AttributeMap;
  /** What is added to rates, in ten-thousandths. */
  rates?: AttributeMap;
  /** Of their life the heroes win back so much after each stage; the fallen rise with so much of it before each chain of stages. */
  heal?: number;
  rise?: number;
}

type Rows<Row> = Readonly<Record<number, Row | undefined>>;

export const stageRows: Rows<StageRow> = table[2];
export const lastStage = Math.max(...Object.keys(table[2]).map(Number));
export const stageRewards: Rows<{ award: string[] }> = table[3];
export const rankRewards: { min: number; max: number; award: string[] }[] = Object.values(table[4]);
export const buffRows: Rows<TrialBuff> = table.buffs;
