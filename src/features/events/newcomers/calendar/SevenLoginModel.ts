import { ModelBase } from '../../../../core/mvc/ModelBase.ts';

export interface LoginDayRow {
  day: number;
  title?: string;
  award: string[];
  effect_id?: number;
}

type Rows = Record<string, LoginDayRow>;

export class SevenLoginModel extends ModelBase {
  /** The calendar of seven days. */
  getConfig(): Rows {
    return this.gConfData('seven_day_login_data_json', 1)!;
  }

  /** That of eight. */
  getNewConfig(): Rows {
    return this.gConfData('seven_day_login_data_json', 2)!;
  }
}
