import { g } from '../core/g.ts';
import { REGISTER_CTRL_GROUP } from '../core/lists/GlobalConst.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import { callEach } from '../core/world/StateMgr.ts';
import { CROSS_SKY } from './DailyDungeonConst.ts';

/** The daily dungeons; and who tells the others that a new day has begun. */
export class DailyDungeonCtrl extends CtrlBase {
  override m_curModel = new ModelBase();
  /** 1 while the privilege of the fairyland is active. */
  isActive = 0;
  /** A battle of a daily dungeon is under way, or one of a tower. */
  dunFightSta = false;
  rMFightSta = false;
  /** The faction whose tower is being climbed; 0 for the tower of all. */
  RmType = 0;
  /** The page of the daily dungeons that showed last. */
  dailyDungeonPage = 0;

  override regNetLit(): void {
    this.aNetLit(11008, ({ is_active }) => this.isActive = is_active);
    // It says nothing but that.
    g.NetMgr.addNetEventListener(12031, this.dayTurned, this);
  }

  override clearCtrlState(): void {
    this.isActive = this.RmType = this.dailyDungeonPage = 0;
    this.dunFightSta = this.rMFightSta = false;
  }

  private dayTurned() {
    if (!g.WelfareCtrl.isLogin10AllGet) g.WelfareCtrl.send30122();
    this.sendEvent(CROSS_SKY);
    callEach(REGISTER_CTRL_GROUP, 'newDay');
  }
}
