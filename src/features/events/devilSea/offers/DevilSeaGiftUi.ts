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
import { DEVIL_SEA_PACKS_EVT } from '../DevilSeaConst.ts';
import type { PackRow } from '../DevilSeaModel.ts';
import { bSellOutState, getGiftBuyTimes } from './payments.ts';
import { type Offer, SeaOffers } from './SeaOffers.ts';

const help = 22004;
const [onSale, soldOut] = [0, 2];

interface Pack extends PackRow, Offer {
  buy_times: number;
}

/** The packs of the devil sea: one for nothing, others for gold or money. */
export class DevilSeaGiftUi extends SeaOffers<Pack> {
  constructor() {
    super('DevilSeaGiftUiSkin', help);
    this.aDEvtLit(DEVIL_SEA_PACKS_EVT, this.showOffers, this);
  }

  protected override ask(): void {
    g.DevilSeaCtrl.send19380();
  }

  protected override get offers(): Pack[] {
    return g.DevilSeaCtrl.m_curModel.getDevilseaGiftConfig().map(row =>
      ({ ...row, status: bSellOutState(row.gift_id) ? soldOut : onSale, buy_times: getGiftBuyTimes(row.gift_id) }));
  }
}

/** How long a limit holds. */
const terms: Record<number, string | undefined> = { 1: '每日限购', 2: '本期限购' };

/** One of them. */
export class DSGiftListItem extends VRdBase<Pack | undefined> {
  declare nameLabel: Label;
  declare worthLabel: Label;
  declare limitLabel: Label;
  declare awardList: List;
  declare buyGroup: Group;
  declare buyBtn: Button;
  declare goldGroup: Group;
  declare goldLabel: Label;
  declare redImg: DisplayObject;
  declare boughtImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'DSGiftListItemSkin';
    this.button(this.buyBtn, this.buy);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { gift_id, name, price = 0, gold = 0, purchase_times, buy_times, limit_buy_type, award } = this.data;
    const isBuyable = purchase_times > buy_times;
    const isFree = !price && !gold;
    this.nameLabel.text = name;
    this.worthLabel.text = price && isBuyable && !gold ? `价值：${price}元` : '';
    HtmlUtil.setHtml(this.limitLabel, `${terms[limit_buy_type] ?? ''}: <font color='#2D8948'>${buy_times}</font>/${purchase_times}`);
    this.awardList.dataProvider = new ArrayCollection(rewardsOf(award));
    this.boughtImg.visible = !isBuyable;
    this.buyGroup.visible = isBuyable;
    this.redImg.visible = isFree && isBuyable;
    this.buyBtn.label = isFree ? '免费' : gold ? '' : `${g.GlobalCtrl.getCurlModel().getChargeData(gift_id)?.price ?? 0}元`;
    this.goldGroup.visible = gold > 0 && !price;
    this.goldLabel.text = `${gold}`;
  }

  /** Only those for money go through the till of the channel. */
  private buy() {
    if (!this.data) return;
    const { gift_id, price } = this.data;
    if (price) g.RechargeCtrl.rechargeMoney(gift_id);
    else g.RechargeCtrl.send12323(gift_id);
  }

  override vRDestroy(): void {
    disposeDataGroup(this.awardList);
    super.vRDestroy();
  }
}
