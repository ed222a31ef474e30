import { g } from '../../../../core/g.ts';
import { shopType } from '../../../../core/lists/ShopConst.ts';
import { ShopListItem } from '../../../shops/shop/goods/ShopListItem.ts';
import { ShopExchangeTypeUi } from '../../../shops/shop/ShopExchangeTypeUi.ts';
import { DEVIL_SEA_EXCHANGE_SEEN_EVT } from '../DevilSeaConst.ts';

/** What the crystals of the devil sea buy. */
export class DevilSeaTreasureExchangeUi extends ShopExchangeTypeUi {
  override iniCtrl(): void {
    this.name = 'DevilSeaTreasureExchangeUi';
  }

  override initItemRender(): void {
    Object.assign(this.shopList, { itemRenderer: DevilSeaTreasureExchangeItem, dataProvider: this.shopColl });
  }

  override switchTitle(): void {
    this.title = '魔海兑换';
  }

  override onShow(): void {
    super.onShow();
    g.DevilSeaCtrl.isOpenTreasureExchange = true;
    g.DevilSeaCtrl.sendEvent(DEVIL_SEA_EXCHANGE_SEEN_EVT);
    g.ShopCtrl.send12100(shopType.devilsea_treasure);
  }
}

/** One thing for sale: what is sold out says when it comes back. */
export class DevilSeaTreasureExchangeItem extends ShopListItem {
  constructor() {
    super('ShopItemSkin');
  }
}
