import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { TermRow } from './purchase.ts';

/** What a number of wins brings. */
interface AwardRow {
  term_id: number;
  win_num: number;
  award: string[];
  award2: string[];
}

export class GzlModel extends ModelBase {
  getPhaseById(term: number): TermRow | undefined {
    return this.gConfData('duan_war_order_data_json', 'phase')?.[term];
  }

  /** From the fewest wins to the most. */
  getAwardById(term: number): AwardRow[] {
    return Object.values(this.gConfData<Record<string, AwardRow>>('duan_war_order_data_json', 'award') ?? {}).filter(row => row.term_id === term);
  }
}
