import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { rewardsOf } from '../../../goals/passes/steps.ts';
import { DEVIL_SEA_PAYMENT_REWARDED_EVT, DEVIL_SEA_PAYMENTS_EVT, tabType } from '../DevilSeaConst.ts';
import type { PaymentRow } from '../DevilSeaModel.ts';
import { getChargeAwardStatus } from './payments.ts';
import { type Offer, SeaOffers } from './SeaOffers.ts';

const help = 22005;
const [due, open, taken] = [0, 1, 2];

interface Payment extends PaymentRow, Offer {
  /** What was paid so far, in yuan. */
  curCharge: number;
}

/** What payments bring while the devil sea is open: the next steps show as soon as they are near. */
export class DevilSeaSoulUi extends SeaOffers<Payment> {
  constructor() {
    super('DevilSeaSoulUiSkin', help);
    for (const event of [DEVIL_SEA_PAYMENTS_EVT, DEVIL_SEA_PAYMENT_REWARDED_EVT]) this.aDEvtLit(event, this.showOffers, this);
  }

  protected override ask(): void {
    g.DevilSeaCtrl.send19378();
  }

  protected override get offers(): Payment[] {
    const curCharge = g.DevilSeaCtrl.scmd19378Data?.charge_money ?? 0;
    return g.DevilSeaCtrl.m_curModel.getDevilseaRechargeConfig().filter(({ show }) => show <= curCharge)
      .map(row => ({ ...row, curCharge, status: getChargeAwardStatus(row.id) ? taken : curCharge >= row.charge ? due : open }));
  }
}

/** One of the steps. */
export class DSSoulListItem extends VRdBase<Payment | undefined> {
  declare nameLabel: Label;
  declare awardList: List;
  declare claimGroup: Group;
  declare claimBtn: Button;
  declare goBtn: Button;
  declare gotImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'DSSoulListItemSkin';
    this.button(this.claimBtn, () => this.data && g.DevilSeaCtrl.send19379(this.data.id));
    this.button(this.goBtn, () => g.DevilSeaCtrl.openDevilSeaHall(tabType.gift));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { charge, curCharge, status, gift } = this.data;
    const standing = curCharge >= charge ? `<font color='#2D8948'>${curCharge}/${charge}</font>` : `<font color='#2D8948'>${curCharge}</font>/${charge}`;
    HtmlUtil.setHtml(this.nameLabel, `累充达到${charge} (${standing})`);
    this.awardList.dataProvider = new ArrayCollection(rewardsOf(gift));
    this.claimGroup.visible = status === due;
    this.goBtn.visible = status === open;
    this.gotImg.visible = status === taken;
  }

  override vRDestroy(): void {
    disposeDataGroup(this.awardList);
    super.vRDestroy();
  }
}
