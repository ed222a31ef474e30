import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { getCostTypeName } from '../../../../core/lists/RechargeConst.ts';
import { DAY_GIFT_TYPE, GIFT_PACKS_CHANGED_EVT } from '../../../../core/lists/WelfareConst.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { getRewardVo, type RewardSource, type RewardVo } from '../../../../ui/item/rewards.ts';

/** The charge ids of the packs, and of all three at once. */
const packs = [11, 12, 13];
const bundle = 16;

/** How each card looks: its name's outline, and what it is called. */
const looks = [['每日福利礼包', 0x436f28], ['每日全民礼包', 0x28496e], ['每日豪华礼包', 0x821c9f], ['每日至尊礼包', 0xa04d1c]] as const;

interface GiftCard {
  /** Its place: the first is free. */
  index: number;
  price: number;
  isSoldOut: boolean;
  award: RewardSource[];
  buy: () => void;
}

/** Gifts that can be had once a day: one for nothing, and three for money. */
export class RechargeDayGiftUi extends ViewUiBase {
  declare cardList: List;
  declare allBtn: Button;
  declare allSoldImg: DisplayObject;
  private readonly cards = new ArrayCollection<GiftCard>();

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'RechargeDayGiftUiSkin';
    this.vCtrl = g.WelfareCtrl;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cardList.itemRenderer = RechargeDayGiftItem;
    this.cardList.dataProvider = this.cards;
    this.button(this.allBtn, () => g.RechargeCtrl.rechargeMoney(bundle));
    this.aDEvtLit(GIFT_PACKS_CHANGED_EVT, this.showCards, this);
  }

  override onShow(): void {
    super.onShow();
    this.showCards();
    g.WelfareCtrl.send30108();
  }

  private showCards() {
    const { m_curModel } = g.WelfareCtrl;
    const record = m_curModel.scmd30108Data;
    if (!record) return;
    const rows = m_curModel.getGiftListByType(DAY_GIFT_TYPE, record.day_cycle) ?? [];
    const timesOf = (id: number) => m_curModel.getGiftDataById(id)?.buy_times ?? 0;
    const free: GiftCard = {
      index: 0, price: 0, isSoldOut: record.is_reward === 1, award: m_curModel.getFreeGift()?.award ?? [], buy: () => g.WelfareCtrl.send30115(),
    };
    const sold = rows.slice(0, looks.length - 1).map(({ gift_id, price, purchase_time, award }, place): GiftCard => ({
      index: place + 1, price, award, isSoldOut: timesOf(gift_id) === purchase_time || timesOf(bundle) > 0, buy: () => g.RechargeCtrl.rechargeMoney(gift_id),
    }));
    this.cards.source = [free, ...sold];
    this.showBundle(rows.find(row => row.gift_id === bundle)?.price ?? 0, [...packs, bundle].some(id => timesOf(id) > 0));
  }

  private showBundle(price: number, isSoldOut: boolean) {
    this.allBtn.label = `一键购买 ${getCostTypeName(price)}`;
    setComponentGray(this.allBtn, !isSoldOut, true);
    this.allSoldImg.visible = isSoldOut;
  }

  override onDestroy(): void {
    disposeDataGroup(this.cardList);
    super.onDestroy();
  }
}

/** One of them. */
export class RechargeDayGiftItem extends VRdBase<GiftCard | undefined> {
  declare bgImg: Image;
  declare soldImg: Image;
  declare buyBtn: Button;
  declare nameLab: Label;
  declare redImg: DisplayObject;
  declare goodsList: List;

  constructor() {
    super();
    this.skinName = 'RechargeDayGiftItemSkin';
    this.goodsList.itemRenderer = RechargeDayGiftGoodsItem;
    this.button(this.buyBtn, () => this.data?.buy());
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { index, price, isSoldOut, award } = this.data;
    const [name, strokeColor] = looks[index];
    this.bgImg.source = `mr_${index + 1}`;
    Object.assign(this.nameLab, { text: name, strokeColor });
    this.buyBtn.label = price ? getCostTypeName(price) : '免费';
    this.buyBtn.visible = !isSoldOut;
    this.soldImg.source = price ? 'pack_sold' : 'pack_taken';
    this.soldImg.visible = isSoldOut;
    this.redImg.visible = !price && !isSoldOut;
    this.goodsList.dataProvider = new ArrayCollection(award.map((one, place) => ({ ...getRewardVo(one)!, double: price > 0 && !place })));
  }

  override vRDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.vRDestroy();
  }
}

/** What is inside; the first thing of a pack that costs money comes twice. */
export class RechargeDayGiftGoodsItem extends VRdBase<(RewardVo & { double: boolean }) | undefined> {
  declare cp2: Group;
  private readonly slot: ItemSlot;

  constructor() {
    super();
    this.skinName = 'GoodsRndrSk';
    this.slot = this.hold(new ItemSlot(this.cp2, false, true));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, quantity, double } = this.data;
    this.slot.updateData({ base_id, quantity }, g.PropsCtrl.getItemDataConfigByBaseId(base_id));
    this.slot.setNum(quantity);
    this.slot.setDoubleFlag(double);
  }
}
