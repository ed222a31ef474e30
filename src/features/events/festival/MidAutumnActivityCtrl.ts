import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { HallModel } from '../halls/HallModel.ts';

/** The festivals. */
export class MidAutumnActivityCtrl extends CtrlBase<HallModel> {
  override m_curModel = new HallModel(EActivityId.zhongqiuActivity);

  override clearCtrlState(): void {
    this.m_curModel.clearCtrlState();
  }
}
