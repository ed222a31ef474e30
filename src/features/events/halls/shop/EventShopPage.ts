/*
 * Base of an event's shop page: it ties the list to one lasting collection of goods and shows how
 * much currency the player has. Subclasses push in both through showGoods and showOwned, after
 * childrenCreated has connected the list.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { disposeDataGroup } from '../../../../core/utils/display.ts';
import { swell } from '../../../shops/shop/pages/Purse.ts';
import { EventPage } from '../EventPage.ts';
import { type EventGoods, EventGoodsCell } from './EventGoods.ts';

/** The shop of an event, as a page: what it sells, and how much of its currency the player has. */
export abstract class EventShopPage extends EventPage {
  declare shopList: List;
  declare roleAssetImg: Image;
  declare roleAssetLab: Label;
  /** Leads to where the currency comes from. */
  declare roleAssetAddGroup: DisplayObject;
  private readonly goods = new ArrayCollection<EventGoods>();

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.shopList.itemRenderer = EventGoodsCell;
    this.shopList.dataProvider = this.goods;
  }

  protected showGoods(goods: EventGoods[]): void {
    // Replaces the contents and keeps the collection, so the list stays bound to it.
    this.goods.source = goods;
  }

  protected showOwned(amount: number): void {
    // The label's text serves as memory of the last amount. From empty, 500 is simply written; a
    // second 500 does nothing; 480 after it goes through swell.
    if (this.roleAssetLab.text === `${amount}`) return;
    const isKnown = !!this.roleAssetLab.text;
    if (isKnown) swell(this.roleAssetLab, `${amount}`);
    else this.roleAssetLab.text = `${amount}`;
  }

  override onDestroy(): void {
    disposeDataGroup(this.shopList);
    super.onDestroy();
  }
}
