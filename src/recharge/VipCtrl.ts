import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';

/** A privilege of a VIP rank; rates are in ten thousandths. */
export interface PrivilegeRow {
  lev: number;
  type: string;
  value: number;
}

/** The tables of realms, and of VIP ranks and their privileges. */
export class VipModel extends ModelBase {
  private rows<Row>(sheet: number): Row[] {
    return Object.values(this.gConfData<Record<string, Row>>('vip_data_json', sheet) ?? {});
  }

  getJingJieCofVoByLev(level: number): { lev: number; name: string } | undefined {
    return this.rows<{ lev: number; name: string }>(1).find(row => row.lev === level);
  }
  getTqCofByLevAndType(rank: number, type: string): PrivilegeRow | undefined {
    return this.rows<PrivilegeRow>(2).find(row => row.lev === rank && row.type === type);
  }
  /** The name of a VIP rank, "" if it has none. */
  getTQNameByVipLv(rank: number): string {
    return this.rows<{ vip_lev: number; name: string }>(4).find(row => row.vip_lev === rank)?.name ?? '';
  }
}

/** The player's realm, and what the VIP rank grants. */
export class VipCtrl extends CtrlBase<VipModel> {
  override m_curModel = new VipModel();

  /** The name of a realm level, "" if it has none. */
  getJingJieName(level: number): string {
    return this.m_curModel.getJingJieCofVoByLev(level)?.name ?? '';
  }

  getTqCfg(rank: number, type: string): PrivilegeRow | undefined {
    return this.m_curModel.getTqCofByLevAndType(rank, type);
  }
}
