import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';

/** Bounties: heroes are sent out for them, and points are paid. */
export class TravelCtrl extends CtrlBase {
  /** One waits. */
  TrlRed = false;

  /** So many points the player can have. */
  getCurMaxTravelVal(): number {
    return g.VipCtrl.getTqCfg(g.RoleCtrl.getRoleInfo()?.vip_lev ?? 0, 'add_travel_val')?.value ?? 0;
  }
}
