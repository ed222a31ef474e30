import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { DailyBoxRow } from './AcvConst.ts';

export interface AchievementRow {
  /** May be marked up. */
  name: string;
  /** An `EType`: what is counted, and where one does it. */
  type: number;
  /** So much is needed. */
  client_value: number;
  award: string[];
  /** It is there from when this function is open; without one from the beginning. */
  function_open_id?: number;
}

export interface DailyTaskRow {
  name: string;
  /** The `EType` that is counted. */
  type: number;
  value: number;
  award: string[];
  function_open_id: number;
}

/** The tables of achievements, daily tasks and the general battle pass. */
export class AcvModel extends ModelBase {
  gAcvCfgById(id: number): AchievementRow | undefined {
    return this.sheet<AchievementRow>('achieve_data_json', 'achieve')[id];
  }

  gTaskCfg(id: number): DailyTaskRow | undefined {
    return this.sheet<DailyTaskRow>('daily_task_data_json', 'daily_task')[id];
  }

  /** A box for the day's activity; the first is 1. */
  gTaskAtvCfg(number: number): DailyBoxRow | undefined {
    return this.sheet<DailyBoxRow>('daily_task_data_json', 'task_preview')[number];
  }

  /** A kind of the general pass: the item that stands for experience there; 0 if there is none. */
  gZLAtvCfgById(id: number): { exp_item_id: number } | 0 {
    return Object.values(this.sheet<{ id: number; exp_item_id: number }>('war_order_data_json', 2)).find(row => row?.id === id) ?? 0;
  }

  /** How much of it a daily task gives. */
  gZLRCAwrdCfgById(passId: number, taskId: number): { award: number } | undefined {
    return this.sheet<{ award: number }>('war_order_data_json', 6)[100 * passId + taskId];
  }

  private sheet<Row>(table: string, key: string | number): Record<number, Row | undefined> {
    return this.gConfData(table, key) ?? {};
  }
}
