import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { PLIMO_PF2 } from '../../../core/lists/PlatformConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';

/** One channel has a friend for players who have paid very much. */
export class SuperVipCtrl extends CtrlBase {
  /** Whether so many yuan are enough, here. */
  private isDue(money: number): boolean {
    const needed = g.FunOpenCtrl.getCurlModel().getFunOpenBaseVo(FunOpenType.SUPER_VIP)?.all_recharge;
    return needed !== undefined && needed <= money && g.PlatformMgr.isPlatform(PLIMO_PF2);
  }

  isShowSuperVip(): boolean {
    return this.isDue(Number(g.RoleCtrl.getRoleInfo()?.money ?? 0));
  }

  /** The player has paid. */
  checkMoneyUpdata(money: number): void {
    if (this.isDue(money)) g.CityCtrl.addAcivityBtn(EActivityId.superVip);
  }
}
