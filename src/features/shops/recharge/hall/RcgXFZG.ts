import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { getCostTypeName, NEW_SERVER_GIFTS_EVT } from '../../../../core/lists/RechargeConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import type { NewServerGift, NewServerOffer } from '../charges/newServerGifts.ts';
import { PackRow } from './PackRow.ts';
import { showTimeLeft } from './timeLeft.ts';

/** Gifts that a new server sells so often, for some days: a page of the halls of activities. */
export class RcgXFZG extends ViewUiBase {
  declare timeLab: Label;
  declare giftList: List;
  private readonly gifts = new ArrayCollection<NewServerGift>();
  private readonly countdown = new Countdown();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'RcgXFZGSkin';
    this.vCtrl = g.RechargeCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.giftList.itemRenderer = RcgXFZGRd;
    this.giftList.dataProvider = this.gifts;
    this.aDEvtLit(NEW_SERVER_GIFTS_EVT, event => this.showOffer(event.getData()), this);
  }

  override onShow(): void {
    super.onShow();
    g.RechargeCtrl.sn19328();
  }

  private showOffer({ gifts, eTime }: NewServerOffer) {
    this.gifts.source = gifts;
    this.countdown.start(eTime, left => {
      if (left) return showTimeLeft(this.timeLab, '剩余时间：', left);
      this.timeLab.text = g.RechargeCtrl.getXfzgIsOpen() ? '' : '活动已结束';
      // Nothing can be bought any more.
      this.gifts.refresh();
    });
  }

  override onDestroy(): void {
    this.countdown.stop();
    disposeDataGroup(this.giftList);
    super.onDestroy();
  }
}

/** One of them, beside a picture that grows with its price. */
export class RcgXFZGRd extends PackRow<NewServerGift> {
  declare emblemImg: CustomImage;

  constructor() {
    super('NewServerPackSkin');
  }

  protected override packOf({ id: chargeId, name, bNums, aNums, isAll: isSoldOut, worth, price, items }: NewServerGift) {
    return {
      chargeId, name, limit: `限购次数: ${HtmlUtil.color(bNums, '#2D8948')}/${aNums}`, worth: getCostTypeName(worth), price: getCostTypeName(price), isSoldOut, items,
    };
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (this.data) this.emblemImg.loadRemoteIcon(`assets/ui/recharge/pack_${this.data.id}.png`, true);
    this.buyBtn.enabled = g.RechargeCtrl.getXfzgIsOpen();
  }
}
