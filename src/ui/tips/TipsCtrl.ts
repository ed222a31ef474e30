import { CtrlBase } from '../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../core/mvc/ModelBase.ts';

/** Carries the events of tips. */
export class TipsModel extends ModelBase {}

/** Tips: what a tap on an item, skill or word explains. */
export class TipsCtrl extends CtrlBase<TipsModel> {
  override m_curModel = new TipsModel();
}
