import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { SkinName } from '../../../../engine/ui/skins.ts';
import { g } from '../../../../core/g.ts';
import { EItmGp, ITEM_TIP_EVT } from '../../../../core/lists/BackpackConst.ts';
import * as HtmlUtil from '../../../../core/text/HtmlUtil.ts';
import type { ItemRecord } from '../../../../ui/item/ItemRecord.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { tapGift } from '../../../../ui/item/itemTaps.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import { GearTips } from '../../../../ui/tips/GearTips.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';
import type { ItemTip } from '../openings.ts';

/** The base of tips about items that aren't gear: the item, how many there are, and where to find more. */
export abstract class BagTips extends GearTips {
  declare itemCell: Group;
  /** Behind an item that has no ground; only in some skins. */
  declare halo?: Image;
  declare countLabel: Label;
  protected cell!: ItemSlot;

  constructor(skin: SkinName) {
    super(skin, g.BackpackCtrl, 'mainCon');
    // Also while it opens.
    this.setMaskClickFunc(this.onHide);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.cell = Object.assign(new ItemSlot(this.itemCell, true), { isShowNum: false });
  }

  protected override showItem(row: ItemRow): void {
    super.showItem(row);
    HtmlUtil.setHtml(this.desLb, row.desc);
  }

  /** Shows an item, or only its kind, and how many the player has. */
  protected showOwned(item: ItemTip['itemdata'], row: ItemRow): void {
    this.showItem(row);
    this.cell.updateData(item as ItemRecord, row);
    const hasGround = g.BackpackCtrl.showBagList.includes(row.group);
    this.cell.isShowQBg(hasGround);
    if (this.halo) this.halo.visible = !hasGround;
    this.countLabel.visible = row.group !== EItmGp.gp30;
    this.countLabel.text = `拥有数量：${g.PropsCtrl.getGoodsNumByBaseId(row.base_id)}`;
  }

  override onDestroy(): void {
    super.onDestroy();
    this.cell.destroy();
  }
}

/** What the button to use an item does. */
type Use = (item: ItemRecord, row: ItemRow) => void;

/** Any item: what it is, how many there are, and what can be done with it. */
export class BagNorTips extends BagTips {
  declare getWayBtn: Button;
  declare sellBtn: Button;
  declare useBtn: Button;
  private item: ItemRecord = {};
  private row!: ItemRow;
  private use?: Use;

  constructor() {
    super('BagNorTipsSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.onRecord(ITEM_TIP_EVT, this.setData);
    this.onTap(this.sellBtn, () => g.BackpackCtrl.openSellGoodsUi(this.item));
    this.onTap(this.useBtn, () => this.use?.(this.item, this.row));
    this.onTap(this.getWayBtn, () => {
      g.GetWayCtrl.showGetWayUi(this.row);
      return false;
    });
  }

  private setData({ itemdata, base_data: row, is_open_getWay = true }: ItemTip) {
    if (!row) return;
    this.row = row;
    this.item = Array.isArray(itemdata) ? {} : itemdata as ItemRecord;
    this.showOwned(this.item, row);
    const isAnimal = row.group === EItmGp.gp36;
    const isOwn = !isAnimal && !!this.item.wayType;
    this.use = isAnimal ? showAnimal : isOwn ? useOf(row) : undefined;
    this.useBtn.label = isAnimal ? '详情' : '使用';
    this.offer(...[
      is_open_getWay && row.link && this.getWayBtn, isOwn && row.can_sell === 1 && row.sell_prize && this.sellBtn, this.use && this.useBtn,
    ].filter(one => !!one));
  }
}

/** What its button does, if it has one. */
export function useOf({ openview, isuseall, use_type }: ItemRow): Use | undefined {
  if (openview) return useFeature;
  if (isuseall === 1) return useStack;
  return use_type === 1 ? useOne : undefined;
}

/** Spirit animals grow by their pieces. */
function showAnimal(_item: ItemRecord, { base_id }: ItemRow) {
  g.SpiritAnimalCtrl.openSpiritAnimalInfoUiBySuiPianId(base_id);
}

/** It serves in a feature. */
function useFeature(_item: ItemRecord, { openview }: ItemRow) {
  g.GetWayCtrl.getWayHandler(g.GetWayCtrl.getGetWayDataByKey(openview!));
}

/** Gifts show what they hold, and of all others one may choose how many. */
function useStack(item: ItemRecord, row: ItemRow) {
  const { id = 0, quantity = 0 } = item;
  if (row.group === EItmGp.gp2) return tapGift({ wayType: EWayType.backpack }, row, item);
  if (quantity === 1) return g.BackpackCtrl.useGoods(row.base_id, id, quantity);
  g.BackpackCtrl.showBatchUseUi(item);
}

/** Red envelopes are for all who read the chat. */
function useOne({ id = 0, quantity = 0 }: ItemRecord, { base_id }: ItemRow) {
  if (quantity <= 0) return;
  if (g.PropsCtrl.getIsHongbao(base_id)) g.ChatHBCtrl.send31704(id, '');
  else g.BackpackCtrl.useGoods(base_id, id, 1);
}
