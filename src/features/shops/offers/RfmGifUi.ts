import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { HeroModelScale } from '../../../core/lists/HeroConst.ts';
import { getCostTypeName } from '../../../core/lists/RechargeConst.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { convertActivityTime } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { OfferTime } from './OfferTime.ts';
import { DEFEAT_GIFTS_EVT, type DelayedGift } from './SongliGifConst.ts';

/** Who looks after the beaten. */
const healer = 304020;

/** Gifts after a defeat, one a page. */
export class RfmGifUi extends Popup {
  declare heroGroup: Group;
  declare valueLab: Label;
  /** For testers. */
  declare idLab: Label;
  declare timeLab: Label;
  declare goodList: List;
  declare dotList: List;
  declare leftBtn: DisplayObject;
  declare rightBtn: DisplayObject;
  declare buyBtn: Button;
  private time?: OfferTime;
  private gifts: DelayedGift[] = [];
  private page = 0;

  constructor() {
    super('RfmGifUiSkin', g.SongliGifCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.time = new OfferTime(this.timeLab, this.buyBtn, left => `剩余时间: ${convertActivityTime(left)}`, () => g.SongliGifCtrl.delRfmBtn());
    g.GlobalCtrl.getHBonesAni(this.heroGroup.addChild(new BonesAni()), healer, 5, 0, 0, undefined, HeroModelScale.ui_scale_big, true);
    this.idLab.visible = g.GameConfig.showGm;
    this.button(this.leftBtn, () => this.turn(this.page - 1));
    this.button(this.rightBtn, () => this.turn(this.page + 1));
    this.button(this.buyBtn, () => this.gifts[this.page] && g.SongliGifCtrl.onBuyGift(this.gifts[this.page].charge_id));
    this.aDEvtLit(DEFEAT_GIFTS_EVT, event => this.show(event.getData()), this);
  }

  private show(gifts: DelayedGift[]) {
    this.gifts = gifts;
    this.currentState = gifts.length > 1 ? 'moreGift' : 'oneGift';
    this.dotList.dataProvider = new ArrayCollection(gifts.map(({ gift_id }) => gift_id));
    this.turn(0);
  }

  private turn(page: number) {
    const gift = this.gifts[page];
    if (!gift) return;
    this.page = this.dotList.selectedIndex = page;
    this.leftBtn.visible = page > 0;
    this.rightBtn.visible = page < this.gifts.length - 1;
    this.idLab.text = `${gift.gift_id}`;
    this.buyBtn.label = getCostTypeName(gift.price);
    this.valueLab.text = getCostTypeName(gift.origin_price);
    this.goodList.dataProvider = new ArrayCollection(gift.item_list.map(({ item_id: base_id, item_num: quantity }) => ({ base_id, quantity })));
    this.time!.show(gift.expire);
  }

  override onDestroy(): void {
    this.time?.destroy();
    for (const list of [this.goodList, this.dotList, this.heroGroup]) disposeDataGroup(list);
    super.onDestroy();
  }
}
