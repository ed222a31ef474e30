import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { AttributeMap } from '../../../core/role/AttrNameConst.ts';

/** A realm on the way to immortality. */
export interface RealmRow {
  lev: number;
  name: string;
  /** Its tasks, separated by commas, and how many of them lead to the next one. */
  task_list: string;
  task_num?: number;
  /** What all heroes gain, and the same as lines of markup, separated by commas. */
  attr: AttributeMap;
  attr_text: string;
  /** What reaching the next one brings. */
  reward_text: string;
}

/** What leads to the next realm. */
export interface RealmTaskRow {
  task_id: number;
  /** An `EType`. */
  type: number;
  name: string;
  client_value: number;
  /** The first one is shown. */
  award: string[];
}

/** A privilege of a VIP rank; rates are in ten thousandths. */
export interface PrivilegeRow {
  lev: number;
  type: string;
  value: number;
  /** Markup; what has none isn't listed. New ones stand first, then those with the lowest key. */
  remark: string;
  logo: number;
  key: number;
}

/** A VIP rank. */
export interface RankRow {
  vip_lev: number;
  name: string;
  desc: string;
  /** An item whose icon stands for it. */
  show_item: number;
  /** The ranks from which on it is listed, and has a daily sign-in. */
  show: number;
  open: number;
  /** How to raise it; "" says nothing. */
  text: string;
  /** The experience that it takes. */
  vip_exp: number;
  /** What its gift holds, and what that costs; 0 is free. */
  award: string[];
  loss: string[];
}

/** What signing in brings after so many days in a row. */
export interface SignRow {
  sign_in_min: number;
  sign_in_max: number;
  gift_vip_exp: number;
}

/** The tables of realms, and of VIP ranks and their privileges. */
export class VipModel extends ModelBase {
  private readonly table = <Row>(sheet: number): Record<string, Row | undefined> => this.gConfData('vip_data_json', sheet) ?? {};
  private readonly rows = <Row>(sheet: number): Row[] => Object.values(this.table<Row>(sheet)) as Row[];

  getJingJieCofVoByLev(level: number): RealmRow | undefined {
    return this.table<RealmRow>(1)[level];
  }
  getJingJieLevList(): RealmRow[] {
    return this.rows(1);
  }
  /** The highest realm. */
  getMaxJingJieLevCofVo(): RealmRow | null {
    return this.getJingJieLevList().at(-1) ?? null;
  }

  getTaskConfig(): Record<string, RealmTaskRow | undefined> {
    return this.table(3);
  }

  getTqConfig(): PrivilegeRow[] {
    return this.rows(2);
  }
  getTqCofByLevAndType(rank: number, type: string): PrivilegeRow | undefined {
    return this.getTqConfig().find(row => row.lev === rank && row.type === type);
  }

  getVipLevelConfigByLev(rank: number): RankRow | undefined {
    return this.table<RankRow>(4)[rank];
  }
  getVipLevelList(): RankRow[] {
    return this.rows(4);
  }
  /** The name of a VIP rank, "" if it has none. */
  getTQNameByVipLv(rank: number): string {
    return this.getVipLevelConfigByLev(rank)?.name ?? '';
  }

  /** What signing in brings on such a day in a row. */
  getVipSignCofByDay(day: number): SignRow | null {
    return this.rows<SignRow>(5).find(row => row.sign_in_min <= day && day <= row.sign_in_max) ?? null;
  }
}
