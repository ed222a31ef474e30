import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';

/** The tables of bounties. */
export class TravelModel extends ModelBase {
  /** By rarity. */
  getRareConfig(): Record<string, { travel_value: number }> | undefined {
    return this.gConfData('travel_data_json', 1);
  }
}

/** Bounties: heroes are sent out for them, and points are paid. */
export class TravelCtrl extends CtrlBase<TravelModel> {
  override m_curModel = new TravelModel();
  /** One waits. */
  TrlRed = false;

  /** So many points the player can have. */
  getCurMaxTravelVal(): number {
    return g.VipCtrl.getTqCfg(g.RoleCtrl.getRoleInfo()?.vip_lev ?? 0, 'add_travel_val')?.value ?? 0;
  }

  /** What the cheapest bounty takes. */
  getMinTraveValue(): number {
    return Math.min(...Object.values(this.m_curModel.getRareConfig() ?? {}).map(row => row.travel_value));
  }
}
