import { EActivityId } from '../../../core/lists/NCityConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { HallModel } from '../halls/HallModel.ts';

/** The lucky beast. */
export class PropitiousActivityCtrl extends CtrlBase<HallModel> {
  override m_curModel = new HallModel(EActivityId.propitiousActivity);

  override clearCtrlState(): void {
    this.m_curModel.clearCtrlState();
  }
}
