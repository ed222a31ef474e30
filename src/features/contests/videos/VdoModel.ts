import { ModelBase } from '../../../core/mvc/ModelBase.ts';

/** A list of the hall. */
export interface ListRow {
  id: number;
  /** Its kind, by `EMchType`. */
  type: number;
  /** What all its battles have in common; each kind has a measure of its own. */
  ft_cond: number;
  ft_txt: string;
}

/** The table of the hall's lists. */
export class VdoModel extends ModelBase {
  getSortCfg(): Record<string, ListRow> | undefined {
    return this.gConfData('video_data_json', 'video');
  }

  getCfgById(id: number): ListRow | undefined {
    return this.getSortCfg()?.[id];
  }

  getTypeById(id: number): number | undefined {
    return this.getCfgById(id)?.type;
  }

  getLsByVType(type: number): ListRow[] {
    return Object.values(this.getSortCfg() ?? {}).filter(row => row.type === type);
  }

  getCfgByType(type: number, condition: number): ListRow | undefined {
    return this.getLsByVType(type).find(row => row.ft_cond === condition);
  }
}
