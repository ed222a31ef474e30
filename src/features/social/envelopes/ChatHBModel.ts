import { ModelBase } from '../../../core/mvc/ModelBase.ts';

/** What the tables say of red envelopes. */
export class ChatHBModel extends ModelBase {
  /** None while the table isn't loaded. */
  get configData(): { unlock_lev: { val: number } } | undefined {
    return this.gConfData('hongbao_data_json', 'primary');
  }
}
