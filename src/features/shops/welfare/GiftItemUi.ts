import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import type { GiftPackRow } from '../recharge/WelfareModel.ts';

/** A pack beside the picture of what it is for, and how often it can still be had. */
export class GiftItemUi extends VRdBase<GiftPackRow | undefined> {
  declare emblemImg: CustomImage;
  declare nameLab: Label;
  declare countLab: Label;
  declare awardList: List;
  declare buyBtn: Button;
  declare soldImg: DisplayObject;
  declare redImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'GiftItemUiSkin';
    this.button(this.buyBtn, () => this.data && g.RechargeCtrl.rechargeMoney(this.data.gift_id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { gift_id, show_name, price, purchase_time, award } = this.data;
    const left = purchase_time - (g.WelfareCtrl.m_curModel.getGiftDataById(gift_id)?.buy_times ?? 0);
    this.emblemImg.loadRemoteIcon(`assets/ui/recharge/pack_${gift_id}.png`, true);
    this.nameLab.text = show_name;
    this.buyBtn.label = `${price}元`;
    this.countLab.text = this.tellCount(Math.max(0, left), purchase_time);
    this.buyBtn.visible = left > 0;
    this.soldImg.visible = left <= 0;
    this.redImg.visible = !price && left > 0;
    this.awardList.dataProvider = new ArrayCollection(g.PropsCtrl.getRewardVoList(award));
  }

  protected tellCount(left: number, _all: number): string {
    return left ? `限购次数：${left}` : '';
  }

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.awardList);
  }
}
