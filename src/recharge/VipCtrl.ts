import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';

/** The player's realm. */
export class VipCtrl extends CtrlBase {
  override m_curModel = new ModelBase();

  /** The name of a realm level, "" if it has none. */
  getJingJieName(level: number): string {
    return this.m_curModel.gConfData('vip_data_json', 'realm')?.[level]?.name ?? '';
  }
}
