import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { ArrayCollection } from '../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../engine/ui/Button.ts';
import type { List } from '../../engine/ui/List.ts';
import { g } from '../../core/g.ts';
import { TMQC_MAIN_EVT } from '../../core/lists/RecruitConst.ts';
import { disposeDataGroup } from '../../core/utils/display.ts';
import { ViewUiBase } from '../../core/view/ViewUiBase.ts';
import type { CardDrawRow } from '../RecruitModel.ts';

/** The gift that begins a draw of cards anew. */
export class TmqcGiftBuyUi extends ViewUiBase {
  declare exData: number;
  declare goodList: List;
  declare buyBtn: Button;
  declare closeBtn: DisplayObject;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.RecruitCtrl;
    this.skinName = 'TmqcGiftBuyUiSkin';
  }

  private get row(): CardDrawRow | undefined {
    return g.RecruitCtrl.getCurlModel().getTmqcCfgById(this.exData);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.showMask();
    this.setMaskClickFunc();
    this.vRegUiClkEft(this.buyBtn);
    this.addVTapLit(this.closeBtn, this.onHide);
    this.addVTapLit(this.buyBtn, () => this.row && g.RechargeCtrl.rechargeMoney(this.row.charge_id));
    this.aDEvtLit(TMQC_MAIN_EVT, () => g.RecruitCtrl.getDrawInfoByDrawId(this.exData)?.buy_status === 1 && this.onHide(), this);
  }

  override onShow(): void {
    super.onShow();
    const { gift_item, charge_id = 0 } = this.row ?? {};
    this.goodList.dataProvider = new ArrayCollection(g.PropsCtrl.getRewardVoList(gift_item).map(one => [one]));
    this.buyBtn.label = `${g.GlobalCtrl.getCurlModel().getChargeData(charge_id)?.price ?? 0}元`;
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.goodList);
  }
}
