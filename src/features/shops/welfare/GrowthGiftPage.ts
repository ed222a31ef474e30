import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { SkinName } from '../../../engine/ui/skins.ts';
import { g } from '../../../core/g.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { compareUp } from '../../../core/utils/sorting.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { RewardSource } from '../../../ui/item/rewards.ts';

/** What gifts for growing have in common, whatever they cost. */
interface GrowthGift {
  gift_id: number;
  purchase_time: number;
  award: RewardSource[];
}

/** A page of gifts for growing: those that were bought come last. No hall has a tab for it yet. */
export abstract class GrowthGiftPage<Gift extends GrowthGift> extends ViewUiBase {
  declare giftList: List;
  protected readonly gifts = new ArrayCollection<Gift>();

  constructor(skin: SkinName) {
    super();
    this.aSkCplLit();
    this.skinName = skin;
    this.vCtrl = g.WelfareCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.giftList.dataProvider = this.gifts;
  }

  protected show(gifts: Gift[], order: keyof Gift & string, isBought: (gift: Gift) => boolean): void {
    const sorted = gifts.toSorted(compareUp(order));
    this.gifts.source = [...sorted.filter(gift => !isBought(gift)), ...sorted.filter(isBought)];
  }

  override onDestroy(): void {
    disposeDataGroup(this.giftList);
    super.onDestroy();
  }
}

/** One of them. */
export abstract class GrowthGiftItem<Gift extends GrowthGift> extends VRdBase<Gift | undefined> {
  declare awardList: List;
  declare buyBtn: Button;
  /** The price, where it doesn't stand on the button. */
  declare priceGp: DisplayObject;
  declare priceLab: Label;
  declare redImg: DisplayObject;

  constructor(skin: SkinName) {
    super();
    this.skinName = skin;
    this.button(this.buyBtn, () => this.data && this.tapped(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.awardList.dataProvider = new ArrayCollection(g.PropsCtrl.getRewardVoList(this.data.award));
    const times = this.timesBought(this.data.gift_id);
    const isSoldOut = times !== undefined && times >= this.data.purchase_time;
    this.showPrice(this.data);
    setComponentGray(this.buyBtn, !isSoldOut, true);
    if (isSoldOut) {
      this.buyBtn.label = '已售完';
      this.priceGp.visible = false;
    }
    this.redImg.visible = times === undefined && this.isMarked(this.data);
  }

  /** Gifts without an id of their own are free for all; the others only while they are on offer. */
  private tapped(gift: Gift) {
    if (gift.gift_id && !g.WelfareCtrl.m_curModel.getGrowUpGiftOpenStatus()) g.ViewMgr.showTips('活动已结束');
    else this.buy(gift);
  }

  /** None if it never was. */
  protected abstract timesBought(giftId: number): number | undefined;
  protected abstract showPrice(gift: Gift): void;
  /** Whether one that wasn't bought has a badge. */
  protected abstract isMarked(gift: Gift): boolean;
  protected abstract buy(gift: Gift): void;

  override vRDestroy(): void {
    super.vRDestroy();
    disposeDataGroup(this.awardList);
  }
}
