import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { LevyRow } from './TaxLyConst.ts';

/** How much coin a level gets. */
export class TaxLyModel extends ModelBase {
  getCfg(): LevyRow[] {
    return Object.values(this.gConfData<Record<string, LevyRow>>('tax_data_json', 2) ?? {});
  }
}
