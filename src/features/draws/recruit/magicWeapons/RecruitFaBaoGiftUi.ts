/*
 * Lists the limited gifts of one kind and lets the player take or buy them. The kind comes in as
 * `exData` and decides the title, the painting and the rows. Each row works out its price and what
 * is left from its configuration and the purchases recorded in the welfare controller, and its
 * button starts a payment or sends a request. An update event reads the rows again.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { EVT_LIMIT_GIFT_UPDATE, LimitGiftType } from '../../../../core/lists/WelfareConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { Popup } from '../../../../core/view/Popup.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { LimitGiftRow } from '../../../shops/recharge/WelfareModel.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';

/** How often a gift can be had, by its `limit_buy_type`. */
const terms: Record<number, string> = { 1: '每日', 2: '每周' };

/** A gift: free, for gold, or for money. */
export class RecruitFaBaoGiftItem extends VRdBase<LimitGiftRow> {
  declare nameLb: Label;
  declare redImg: DisplayObject;
  declare buyGp: Group;
  declare buyBtn: Button;
  declare moneyGp: Group;
  declare moneyLb: Label;
  declare hasBuyImg: DisplayObject;
  declare limitLb: Label;
  declare itemList: List;
  /**
   * One collection stays with the list, and only its source is replaced when the row gets other
   * data.
   */
  private readonly awards = new ArrayCollection();

  constructor() {
    super();
    this.skinName = 'RecruitFaBaoGiftItemSkin';
    this.itemList.dataProvider = this.awards;
    this.button(this.buyGp, this.buy);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { gift_id, name, price, gold, purchase_times, limit_buy_type, award } = this.data;
    // A limit of 5 with 2 bought leaves 3, and a gift without a record counts as never bought.
    const left = purchase_times - (g.WelfareCtrl.getLimitGiftBuyNetVo(gift_id)?.buy_times ?? 0);
    const isFree = !price && !gold;
    // The price in money is looked at before the gold, and `buy` keeps the same order, so a gift
    // with both is sold for money.
    const cost = isFree ? '免费' : price ? `${price}元` : '';
    this.nameLb.text = name;
    // Only a free gift that can still be taken shows the badge.
    this.redImg.visible = isFree && left > 0;
    this.buyBtn.label = cost;
    this.moneyGp.visible = !cost;
    this.moneyLb.text = cost || `${gold}`;
    this.buyGp.visible = left > 0;
    this.hasBuyImg.visible = left <= 0;
    const term = terms[limit_buy_type];
    // With 3 of 5 left, type 1 reads 每日限购（3/5）, while a type without a term reads 限购3次.
    HtmlUtil.setHtml(this.limitLb, term ? `${term}限购（${left}/${purchase_times}）` : `限购${HtmlUtil.color(left, '#2d8948')}次`);
    this.awards.source = g.PropsCtrl.getRewardVoList(award);
  }

  private buy() {
    // Only a price in money leads to a payment; free gifts and those for gold share the other
    // request.
    if (this.data?.price) g.RechargeCtrl.rechargeMoney(this.data.gift_id);
    else if (this.data) g.WelfareCtrl.send30121(this.data.gift_id);
  }

  override vRDestroy(): void {
    super.vRDestroy();
    // The list of awards inside the row has renderers of its own, which are disposed of with it.
    disposeDataGroup(this.itemList);
  }
}

/** The titles and the paintings of the two kinds. */
const looks: Record<number, [title: string, picture: string]> = {
  [LimitGiftType.type_1]: ['fbzm_lb_fbhl', 'fbzm_bg_1'], [LimitGiftType.type_2]: ['lsjs_bg_009', 'lsjs_bg_010'],
};

/** Gifts beside the draws of magic weapons, or of spirit animals: the kind is given by what opens it. */
export class RecruitFaBaoGiftUi extends Popup {
  declare panel: Group;
  declare titleImg: Image;
  declare bgImg: CustomImage;
  declare itemList: List;
  private readonly gifts = new ArrayCollection<LimitGiftRow>();

  constructor() {
    super('RecruitFaBaoGiftUiSkin', g.WelfareCtrl);
    this.name = 'RecruitFaBaoGiftUi';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.itemList.dataProvider = this.gifts;
    this.aDEvtLit(EVT_LIMIT_GIFT_UPDATE, this.updateView, this);
  }

  override onShow(): void {
    super.onShow();
    // An unknown kind gets the look of the first, but the rows are still asked for by the kind as
    // given.
    const [title, picture] = looks[this.exData] ?? looks[LimitGiftType.type_1];
    this.titleImg.source = title;
    this.addLoadIcon(this.bgImg, `assets/ui/recruit/${picture}.png`, true);
    this.updateView();
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.itemList);
  }

  private updateView() {
    const gifts = g.WelfareCtrl.getCurlModel().getLimitGiftByType(this.exData);
    // When no gifts are found, the list keeps what it showed before.
    if (gifts?.length) this.gifts.source = gifts;
  }
}
