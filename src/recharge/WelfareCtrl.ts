import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';

/** What the player gets as a present. */
export class WelfareCtrl extends CtrlBase {
  override m_curModel = new ModelBase();
  /** The channel has advertisements that are rewarded. */
  isAdShow = true;
}
