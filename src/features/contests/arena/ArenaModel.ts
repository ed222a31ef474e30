import { ModelBase } from '../../../core/mvc/ModelBase.ts';

type Sheet<Row> = Record<string, Row | undefined>;

/** What a range of ranks gains. */
export interface Band {
  low: number;
  up: number;
  award: string[];
}

/** The tables of the arena. */
export class ArenaModel extends ModelBase {
  /** By `EArenaType`. */
  getArenaBaseCfg<Value = number>(key: number): { val: Value } | undefined {
    return this.gConfData<Sheet<{ val: Value }>>('arena_data_json', 'arena_base')?.[key];
  }

  /** By rank: what each day brings, or the end of a season. */
  gAwrdCfg(isDaily: boolean): Band[] {
    return Object.values(this.gConfData<Record<string, Band>>('arena_data_json', isDaily ? 'rankreward' : 'seasonreward') ?? {});
  }

  /** By the challenges that a score box asks for. */
  gBoxAwrdCfg(num: number): { award: string[] } | undefined {
    return this.gConfData<Sheet<{ award: string[] }>>('arena_data_json', 'targetreward')?.[num];
  }
}
