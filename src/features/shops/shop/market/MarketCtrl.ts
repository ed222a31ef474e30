import { CtrlBase } from '../../../../core/mvc/CtrlBase.ts';
import { ModelBase } from '../../../../core/mvc/ModelBase.ts';

export class MarketModel extends ModelBase {}

/** The market has nothing of its own: `ShopCtrl` opens it, and knows its shops. */
export class MarketCtrl extends CtrlBase<MarketModel> {
  override m_curModel = new MarketModel();
}
