import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';
import type { Answer } from '../net/schema/index.ts';

export class SwingGiftModel extends ModelBase {
  /** The boss of the event, and the player's points for its shop. */
  scmd19313Data?: Answer<19313>;
}

/** The events in which heroes are recruited. */
export class SwingGiftCtrl extends CtrlBase<SwingGiftModel> {
  override m_curModel = new SwingGiftModel();

  override regNetLit(): void {
    this.aNetLit(19313, boss => this.m_curModel.scmd19313Data = boss);
    this.aNetLit(19318, ({ score }) => {
      const boss = this.m_curModel.scmd19313Data;
      if (boss) boss.score = score;
    });
  }
}
