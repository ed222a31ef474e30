import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { getCostTypeName } from '../../../core/lists/RechargeConst.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { getTimeFormat2 } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { OfferTime } from './OfferTime.ts';

/** A gift at a discount. */
export class SongliGifUi extends Popup {
  declare discountLab: Label;
  declare timeLab: Label;
  declare goodList: List;
  declare buyBtn: Button;
  private time?: OfferTime;

  constructor() {
    super('SongliGifUiSkin', g.SongliGifCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.time = new OfferTime(this.timeLab, this.buyBtn, left => `剩余时间:${getTimeFormat2(left)}`, () => g.SongliGifCtrl.delActBtn());
    const gift = g.SongliGifCtrl.discountGift;
    const row = gift && g.SongliGifCtrl.getCurlModel().getListById(gift.gift_id);
    if (!row) return;
    this.buyBtn.label = getCostTypeName(row.price);
    this.discountLab.text = `${row.discount}折`;
    this.goodList.dataProvider = new ArrayCollection(g.PropsCtrl.getRewardVoList(row.award));
    this.button(this.buyBtn, () => g.SongliGifCtrl.onBuyGift(row.charge_id));
    this.time.show(gift.expire);
  }

  override onDestroy(): void {
    this.time?.destroy();
    disposeDataGroup(this.goodList);
    super.onDestroy();
  }
}
