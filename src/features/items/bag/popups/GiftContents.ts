/*
 * Fills a popup with what a gift can give, and has a row that draws one item with its count. An
 * event record brings the gift; it is stored first, because the contents, the base id asked for by
 * the base class and the request to use it are all read from it. The base class prepares the bar
 * and the buttons, and the code here adds the list and a line on whether all of it or one random
 * thing is given.
 */
import type { Group } from '../../../../engine/display/Group.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { BAG_GIFT_CONTENTS_EVT } from '../../../../core/lists/BackpackConst.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import type { WayType } from '../../../../ui/tips/TipsConst.ts';
import { GiftTips } from './GiftTips.ts';

/** What a gift holds. */
export class BagSJSUi extends GiftTips {
  declare goodsList: List;
  private gift!: { id: number; base_id: number; wayType: WayType };

  constructor() {
    super('BagSJSUiSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.onRecord(BAG_GIFT_CONTENTS_EVT, gift => {
      const row = g.PropsCtrl.getItemDataConfigByBaseId(gift.base_id);
      if (!row) return;
      this.gift = gift;
      // An id that the bag doesn't know counts as 0, so a gift that lies elsewhere gets 0 as the
      // maximum of its bar.
      this.showGift(row, gift.wayType, g.BackpackCtrl.GetItemById(gift.id)?.quantity ?? 0);
      this.showContents();
    });
  }

  private showContents() {
    const contents = g.BackpackCtrl.getCurlModel().getGiftInfoData(this.gift.base_id);
    if (!contents) return;
    // Object.values makes a new array, so sorting by rising id leaves the rule itself as it is.
    this.goodsList.dataProvider = new ArrayCollection(Object.values(contents.rule).sort((a, b) => a.id - b.id));
    this.desLb.text = contents.num > 1 ? '使用后可获得以下全部物品。' : '使用后可随机获得以下1种奖励。';
  }

  protected get baseId(): number {
    return this.gift.base_id;
  }

  protected use(): void {
    g.BackpackCtrl.useGoods(this.gift.base_id, this.gift.id, this.bar.getCurNumber());
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.goodsList);
  }
}

/** One of the things in it. */
export class BagSJRen extends VRdBase<{ base_id: number; num: number }> {
  declare item: Group;
  private slot!: ItemSlot;

  constructor() {
    super();
    this.skinName = 'BagSJRenSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.slot = this.hold(new ItemSlot(this.item));
  }

  protected override dataChanged(): void {
    // The record calls its count num, while the slot takes it as quantity.
    if (this.data) this.slot.updateData({ base_id: this.data.base_id, quantity: this.data.num });
  }
}
