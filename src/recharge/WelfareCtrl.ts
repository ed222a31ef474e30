import { g } from '../core/g.ts';
import { CtrlBase } from '../core/mvc/CtrlBase.ts';
import { ModelBase } from '../core/mvc/ModelBase.ts';

/** What the player gets as a present. */
export class WelfareCtrl extends CtrlBase {
  override m_curModel = new ModelBase();

  /** Whether the channel has advertisements that are rewarded. */
  get isAdShow(): boolean {
    return !g.UpdateCtrl.isListed('ad_channelids');
  }
}
