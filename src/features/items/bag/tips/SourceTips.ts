/*
 * Fills a tip with the sources of an item and draws their rows. An event brings the item, and out
 * of it come two lists: supplies found in the bag, and ways whose ids stand in the item's row.
 * Each group is hidden when its list is empty. The rows get only a bag item or an id and look up
 * the rest themselves; a tap then runs the same useOf as the tips of the bag, or goes through
 * GetWayCtrl.
 */
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { ITEM_SOURCES_EVT } from '../../../../core/lists/BackpackConst.ts';
import { disposeDataGroup, setVisibleAndLayout } from '../../../../core/utils/display.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import type { SmallIcon } from '../../../../ui/item/SmallIcon.ts';
import type { CustomImage } from '../../../../ui/parts/CustomImage.ts';
import type { BagItemVo } from '../BackpackCtrl.ts';
import type { WayRow } from '../GetWayCtrl.ts';
import { BagTips, useOf } from './ItemTips.ts';

/** Where an item can be had: first of all out of what the player owns already. */
export class BagNorGetWayTips extends BagTips {
  declare supplyGroup: Group;
  declare supplyList: List;
  declare wayGroup: Group;
  declare wayList: List;

  constructor() {
    super('BagNorGetWayTipsSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.onRecord(ITEM_SOURCES_EVT, ({ itemData, base_data: row }) => {
      // Without a row there is no link to read ways from, so the tip is left as it is.
      if (!row) return;
      this.showOwned(itemData, row);
      const supplies = g.BackpackCtrl.suppliesOf(row.base_id);
      setVisibleAndLayout(this.supplyGroup, supplies.length > 0);
      this.supplyList.dataProvider = new ArrayCollection(supplies);
      // A link of 3,7 becomes [3, 7]. An empty link is caught before, since splitting it would
      // give one empty part and so a way with id 0.
      const ways = row.link ? row.link.split(',').map(Number) : [];
      // isShieldCharge hides the ways even if there are some; the supplies above don't depend on
      // it.
      setVisibleAndLayout(this.wayGroup, ways.length > 0 && !g.GameConfig.isShieldCharge);
      this.wayList.dataProvider = new ArrayCollection(ways);
    });
  }

  override onDestroy(): void {
    super.onDestroy();
    // BagTips itself takes care of its cell, but the two lists belong to this class and are
    // disposed of here.
    disposeDataGroup(this.supplyList);
    disposeDataGroup(this.wayList);
  }
}

/** What lies in the bag and waits to be used. */
export class BagSupplyItem extends VRdBase<BagItemVo> {
  declare icon: SmallIcon;
  declare nameLabel: Label;
  declare useBtn: Button;

  constructor() {
    super();
    this.skinName = 'BagSupplyItemSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.button(this.useBtn, this.use);
  }

  /** Whoever has used it goes on with what he was short for. */
  private use() {
    const row = g.PropsCtrl.getItemDataConfigByBaseId(this.data.base_id)!;
    // The tip is closed before the item is used, so a view that this use opens comes after the
    // closing.
    g.ViewMgr.closeView(ViewConst.backpackNorGetWayTips);
    // An item without a use gives undefined here, and then nothing happens beyond the closing.
    useOf(row)?.(this.data, row);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { base_id, quantity } = this.data;
    this.icon.data = base_id;
    this.nameLabel.text = `${g.PropsCtrl.getItemDataConfigByBaseId(base_id)!.name} ×${quantity}`;
  }
}

/** A way by its id, and the button to take it, or what opens it. */
export class BagNorGetWayItem extends VRdBase<number> {
  declare nameLabel: Label;
  declare goBtn: Button;
  declare lockLabel: Label;
  private way: WayRow | null = null;

  constructor() {
    super();
    this.skinName = 'BagNorGetWayItemSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The way is read at the moment of the tap, so a row that has been given other data since
    // leads to the new way.
    this.button(this.goBtn, () => g.GetWayCtrl.getWayHandler(this.way));
  }

  protected override dataChanged(): void {
    // Missing data and an id of 0 both end as null, without a lookup.
    this.way = this.data ? g.GetWayCtrl.getGetWayDataByKey(this.data) : null;
    if (!this.way) return;
    const { name, function_open_id } = this.way;
    // A way without function_open_id is open to everyone; for others FunOpenCtrl decides by that
    // id.
    const isOpen = !function_open_id || g.FunOpenCtrl.check(Number(function_open_id), false);
    this.nameLabel.text = name;
    this.goBtn.visible = isOpen;
    // The text is emptied for an open way, or a row used again would still show the condition of
    // an earlier one.
    this.lockLabel.text = isOpen ? '' : g.FunOpenCtrl.getWayFunOpenTips(Number(function_open_id));
  }
}

/** A way as its picture; the record is a list that begins with its id. */
export class BagGWayBRen extends VRdBase<[way: number]> {
  declare itemGroup: Group;
  declare iconImg: CustomImage;

  constructor() {
    super();
    this.skinName = 'BagGWayBRenSkin';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Data is checked at the tap as well, because a row can be without any; dataChanged takes its
    // picture away in that case.
    this.button(this.itemGroup, () => this.data && g.GetWayCtrl.getWayHandler(g.GetWayCtrl.getGetWayDataByKey(this.data[0])));
  }

  protected override dataChanged(): void {
    // A record of [12] loads getWayIcon/bb_icon_12.png.
    if (this.data) this.iconImg.loadRemoteIcon(`getWayIcon/bb_icon_${this.data[0]}.png`);
    else this.iconImg.removeIcon();
  }
}
