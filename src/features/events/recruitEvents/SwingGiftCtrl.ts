import { g } from '../../../core/g.ts';
import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import { joined } from '../../../core/utils/join.ts';
import type { Answer } from '../../../net/schema/index.ts';
import * as discounts from './discounts.ts';
import type { LimitDtInfoVo } from './SwingGiftConst.ts';

export class SwingGiftModel extends ModelBase {
  /** The boss of the event, and the player's points for its shop. */
  scmd19313Data?: Answer<19313>;
}

/** The activity that lets new players share in a pool of jade. */
const newPlayersOffer = 3201;

/** The events in which heroes are recruited. */
export class SwingGiftCtrl extends joined(CtrlBase<SwingGiftModel>, discounts) {
  override m_curModel = new SwingGiftModel();
  /** The packs at a discount, while some can be bought. */
  jzshInfo?: LimitDtInfoVo;

  override regNetLit(): void {
    this.aNetLit(19313, boss => this.m_curModel.scmd19313Data = boss);
    this.aNetLit(19318, ({ score }) => {
      const boss = this.m_curModel.scmd19313Data;
      if (boss) boss.score = score;
    });
    this.aNetLit(19088, this.recvNewPlayersOffer);
    this.aNetLit(19074, this.rv19074);
    this.aNetLit(19075, this.rv19075);
  }

  override reqDataBeforeEnter(): void {
    this.snMsg(19088, { activity_id: newPlayersOffer });
  }

  override clearCtrlState(): void {
    this.jzshInfo = undefined;
  }

  /** Its button counts down to the end. */
  private recvNewPlayersOffer({ status, end_time }: Answer<19088>) {
    if (status !== 1 || end_time <= g.NetMgr.getTime()) return g.CityCtrl.delAcivityBtn(EActivityId.xrscAct);
    g.CityCtrl.addAcivityBtn(EActivityId.xrscAct);
    g.CityCtrl.setAcivityBtnTime(EActivityId.xrscAct, end_time);
  }
}
