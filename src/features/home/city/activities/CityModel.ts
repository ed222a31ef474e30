import { ModelBase } from '../../../../core/mvc/ModelBase.ts';

/** The button of an activity that comes and goes: a row of the table of functions. */
export interface ActivityRow {
  id: number;
  /** What stands below it. */
  name: string;
  icon_res: string;
  /** The guild war's is "guildWar". */
  icon_name?: string;
  /** Where it stands: 1 in the block at the top, 2 at the left edge, 3 at the right. */
  icon_type: number;
  sort: number;
  /** The role's level from which it shows. */
  lev: number;
  /** The server's day from which it shows; 0 or none: any. */
  open_day?: number;
  /** 1: it shows by itself; others wait until their feature says so. */
  is_always: number;
  /** An animation that plays on it; 0 or none: nothing does. */
  effect?: number;
  /** 1: it leads to what is paid for. */
  is_recharge?: number;
}

/** What the home city has buttons for. */
export class CityModel extends ModelBase {
  getAcitivtyBtnData(): Record<string, ActivityRow> | undefined {
    return this.gConfData('system_data_json', 'system_icon');
  }

  getAcitivtyBtnDataById(id: number): ActivityRow | undefined {
    return this.getAcitivtyBtnData()?.[id];
  }
}
