import { ModelBase } from '../../../core/mvc/ModelBase.ts';

/** A day and what it offers. */
interface DaySource {
  day: number;
  /** Its period. */
  type: number;
  task_list: string;
  gift_list: string;
  tab_id: string;
  tab_name: string;
}

/** The same with lists of ids. */
export interface TargetDayRow extends DaySource {
  task_list_arr: number[];
  gift_list_arr: number[];
  tab_id_arr: number[];
  tab_name_arr: string[];
}

export interface TargetTaskRow {
  task_id: number;
  /** The tab that lists it. */
  goal_type: number;
  name: string;
  /** So much is needed: as players read it, and as it is counted. */
  value: number;
  client_value: number;
  /** The `EType` that leads to where it's done. */
  task_type: number;
  award: string[];
}

export interface TargetGiftRow {
  gift_id: number;
  name: string;
  /** How often it can be had. */
  buy_times: number;
  /** What it costs, and would cost elsewhere: goods, or yuan. */
  origin_price?: string[];
  current_price?: string[];
  origin_cash?: number;
  charge_id?: number;
  award: string[];
}

/** A reward for so many targets of a period. */
export interface TargetBoxRow {
  id: number;
  type: number;
  num: number;
  award: string[];
}

const numbers = (text: string) => text.split(',').map(Number);

export class SeTgtModel extends ModelBase {
  private days?: TargetDayRow[];

  private rows<Row>(sheet: number): Record<number, Row | undefined> {
    return this.gConfData('seven_day_goal_data_json', sheet) ?? {};
  }

  /** All days of both periods, in their order. */
  getSevenDayBaseConfig(): TargetDayRow[] {
    return this.days ??= Object.values(this.rows<DaySource>(1)).map(row => ({
      ...row!, task_list_arr: numbers(row!.task_list), gift_list_arr: numbers(row!.gift_list), tab_id_arr: numbers(row!.tab_id),
      tab_name_arr: row!.tab_name.split(','),
    }));
  }

  getSevenDayBaseConfigVo(day: number): TargetDayRow | undefined {
    return this.getSevenDayBaseConfig().find(row => row.day === day);
  }

  getSevenDayBaseConfigVoTypeArr(type: number): TargetDayRow[] {
    return this.getSevenDayBaseConfig().filter(row => row.type === type);
  }

  getSevenDayGoalTaskConfigVo(id: number): TargetTaskRow | undefined {
    return this.rows<TargetTaskRow>(2)[id];
  }

  getSevenDayGoalTaskConfigVoArrByGoalType(tabId: number): TargetTaskRow[] {
    return Object.values(this.rows<TargetTaskRow>(2)).filter(row => row!.goal_type === tabId) as TargetTaskRow[];
  }

  getSevenDayGoalGiftConfigVo(id: number): TargetGiftRow | undefined {
    return this.rows<TargetGiftRow>(3)[id];
  }

  getSevenDayGoalBoxConfigVo(id: number): TargetBoxRow | undefined {
    return this.rows<TargetBoxRow>(4)[id];
  }

  getSevenDayGoalBoxConfigVoTypeArr(type: number): TargetBoxRow[] {
    return Object.values(this.rows<TargetBoxRow>(4)).filter(row => row!.type === type) as TargetBoxRow[];
  }
}
