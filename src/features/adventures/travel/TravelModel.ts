/*
 * Reads four sheets of one data table and hands them out as typed arrays. Each getter ties a sheet
 * number to a row type, and nothing checks that the two agree.
 */
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { ConditionRow, SpeedUpRow } from './rules.ts';

export interface RarityRow {
  rare_id: number;
  /** In minutes. */
  time: number;
  travel_value: number;
  /** So many heroes go at most. */
  number: number;
}

export interface EventRow {
  base_id: number;
  rare_id: number;
  event_name: string;
}

/** The tables of bounties. */
export class TravelModel extends ModelBase {
  getRareConfig(): RarityRow[] {
    return this.rows(1);
  }

  getEventConfig(): EventRow[] {
    return this.rows(2);
  }

  getCostConfig(): SpeedUpRow[] {
    return this.rows(3);
  }

  getConditionConfig(): ConditionRow[] {
    return this.rows(4);
  }

  /**
   * A sheet without data gives an empty array, so callers can search it unchecked.
   */
  private rows<Row>(sheet: number): Row[] {
    return Object.values(this.gConfData<Record<string, Row>>('travel_data_json', sheet) ?? {});
  }
}
