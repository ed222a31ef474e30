import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/text/Label.ts';
import type { Button } from '../../engine/ui/Button.ts';
import { g } from '../../core/g.ts';
import * as HtmlUtil from '../../core/text/HtmlUtil.ts';
import { Popup } from '../../core/view/Popup.ts';
import { YUAN_JING_BASE_ID } from '../item/PropsConst.ts';

/** Asks whether a gift is to be paid for with crystals instead of money. */
export class SpecialGiftBuyUi extends Popup {
  static readonly NAME = 'SpecialGiftBuyUi';
  declare contentGroup: Group;
  declare okBtn: Button;
  declare noBtn: Button;
  declare desLb: Label;
  /** How many crystals the player has. */
  declare hasNumLb: Label;
  /** The row of the charge table that is for sale. */
  private id = 0;

  constructor() {
    super('SpecialGiftBuyUiSkin', g.RechargeCtrl, 'contentGroup');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.okBtn, this.buy);
    this.button(this.noBtn, this.onHide);
  }

  override onShow(): void {
    super.onShow();
    this.id = this.exData.id;
    this.desLb.text = this.row ? `您确定支付${this.row.price}仙元购买？` : `配置异常，请勿购买，id:${this.id}`;
    HtmlUtil.setHtml(this.hasNumLb, `：${g.PropsCtrl.getGoodsNumByBaseId(YUAN_JING_BASE_ID)}`);
  }

  private get row() {
    return g.GlobalCtrl.getCurlModel().getChargeData(this.id);
  }

  private buy() {
    if (this.row) g.RechargeCtrl.send12323(this.id);
    this.onHide();
  }
}
