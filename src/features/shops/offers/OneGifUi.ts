import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { convertActivityTime } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { OfferTime } from './OfferTime.ts';
import { JADE_GIFT_EVT, type JadeGift } from './SongliGifConst.ts';

/** A gift for jade. */
export class OneGifUi extends Popup {
  declare timeLab: Label;
  declare goodList: List;
  declare costLab: Label;
  declare buyBtn: Button;
  /** Leads to where jade is sold. */
  declare chargeLab: Label;
  private time?: OfferTime;
  private giftId = 0;

  constructor() {
    super('OneGifUiSkin', g.SongliGifCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.time = new OfferTime(this.timeLab, this.buyBtn, left => `剩余时间:${convertActivityTime(left)}`, () => g.SongliGifCtrl.delOneBtn());
    HtmlUtil.setHtml(this.chargeLab, '<u>前往充值</u>');
    this.button(this.chargeLab, () => g.SongliGifCtrl.goToCharge());
    this.button(this.buyBtn, () => g.SongliGifCtrl.sd20303(this.giftId));
    this.aDEvtLit(JADE_GIFT_EVT, event => this.show(event.getData()), this);
  }

  private show({ gift_id, consume_num, item_list, expire }: JadeGift) {
    this.giftId = gift_id;
    this.costLab.text = `${consume_num}`;
    this.goodList.dataProvider = new ArrayCollection(item_list.map(({ item_id: base_id, item_num: quantity }) => [{ base_id, quantity }]));
    this.time!.show(expire);
  }

  override onDestroy(): void {
    this.time?.destroy();
    disposeDataGroup(this.goodList);
    super.onDestroy();
  }
}
