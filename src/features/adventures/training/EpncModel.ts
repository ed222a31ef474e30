import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { AssistRow, TrainingRow } from './EpncConst.ts';

type Rows<Row> = Record<string, Row>;

/** The tables of both hubs. */
export class EpncModel extends ModelBase {
  /** By type; those with `isshow` 0 only have a badge. */
  getConfig(): Rows<Omit<TrainingRow, 'type' | 'isOpen'> & { isshow: number }> {
    return this.gConfData('lilian_data_json', 'lilian') ?? {};
  }

  getZhuZhenConfig(): Rows<Omit<AssistRow, 'id' | 'isOpen'>> {
    return this.gConfData('lilian_data_json', 'zhuzhen') ?? {};
  }
}
