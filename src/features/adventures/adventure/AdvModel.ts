import { ModelBase } from '../../../core/mvc/ModelBase.ts';

/** What so many kills bring. */
export interface AdvTargetRow {
  num: number;
  desc: string;
  award: string[];
}

/** The adventure's table; its screens listen here. */
export class AdvModel extends ModelBase {
  getAwdCfg(): AdvTargetRow[] {
    return Object.values(this.gConfData<Record<string, AdvTargetRow>>('adventure_data_json', 'target') ?? {});
  }
}
