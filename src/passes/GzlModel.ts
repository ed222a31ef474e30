import { ModelBase } from '../core/mvc/ModelBase.ts';

/** A term: what its sides bring in all, and what the paid one costs. */
interface PhaseRow {
  charge_id: number;
  preview: string[];
  buy_preview: string[];
}

/** What a number of wins brings. */
interface AwardRow {
  term_id: number;
  win_num: number;
  award: string[];
  award2: string[];
}

export class GzlModel extends ModelBase {
  getPhaseById(term: number): PhaseRow | undefined {
    return this.gConfData('duan_war_order_data_json', 'phase')?.[term];
  }

  /** From the fewest wins to the most. */
  getAwardById(term: number): AwardRow[] {
    return Object.values(this.gConfData<Record<string, AwardRow>>('duan_war_order_data_json', 'award') ?? {}).filter(row => row.term_id === term);
  }
}
