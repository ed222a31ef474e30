import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { CARD_DRAWS_KNOWN_EVT } from '../../../../core/lists/RecruitConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import type { CardDrawRow } from '../RecruitModel.ts';

/** The gift that begins a draw of cards anew. */
export class TmqcGiftBuyUi extends Popup {
  declare exData: number;
  declare goodList: List;
  declare buyBtn: Button;

  constructor() {
    super('TmqcGiftBuyUiSkin', g.RecruitCtrl);
  }

  private get row(): CardDrawRow | undefined {
    return g.RecruitCtrl.getCurlModel().getTmqcCfgById(this.exData);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.buyBtn, () => this.row && g.RechargeCtrl.rechargeMoney(this.row.charge_id));
    this.aDEvtLit(CARD_DRAWS_KNOWN_EVT, () => g.RecruitCtrl.getDrawInfoByDrawId(this.exData)?.buy_status === 1 && this.onHide(), this);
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
