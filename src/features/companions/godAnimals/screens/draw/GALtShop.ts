import type { DisplayObject } from '../../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../../engine/ui/Scroller.ts';
import { g } from '../../../../../core/g.ts';
import { GOD_ANIMAL_GOODS_EVT } from '../../GAConst.ts';
import { update_role_attribute, update_role_data } from '../../../../../core/lists/GlobalConst.ts';
import { color, setHtml } from '../../../../../core/text/HtmlUtil.ts';
import { disposeDataGroup } from '../../../../../core/utils/display.ts';
import { Popup } from '../../../../../core/view/Popup.ts';
import { BASE_ID_ANCIENT_ICRON } from '../../../../../ui/item/PropsConst.ts';
import type { ShopGoods } from '../../../../draws/office/GnrlConst.ts';
import { GnrlShopRndr } from '../../../../draws/office/GnrlShop.ts';
import { short } from '../colours.ts';

/** Goods with their price; of pieces, how many the player has of those that he needs. */
export class GALtShopRndr extends GnrlShopRndr {
  declare ownLabel: Label;

  constructor() {
    super('GALtShopRndrSk');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const [needed, owned] = [g.BackpackCtrl.gHeroComb(this.data.bId)?.num, g.PropsCtrl.findGoodsNum(this.data.bId)];
    setHtml(this.ownLabel, needed ? `拥有：${owned < needed ? color(owned, short) : owned}/${needed}` : '');
  }
}

/** What the iron buys into which artefacts are melted. */
export class GALtShop extends Popup {
  declare goodsList: List;
  declare itemScroll: Scroller;
  declare numLabel: Label;
  declare addBtn: DisplayObject;
  private readonly goods = new ArrayCollection<ShopGoods>();

  constructor() {
    super('GALtShopSk', g.GACtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.goodsList.itemRenderer = GALtShopRndr;
    this.goodsList.dataProvider = this.goods;
    this.button(this.addBtn, () => g.BackpackCtrl.showItemTips([], g.PropsCtrl.getItemDataConfigByBaseId(BASE_ID_ANCIENT_ICRON), true));
    for (const event of [update_role_attribute, update_role_data]) this.addObjEvtLit(g.RoleCtrl.getCurlModel(), event, this.updateMoney, this);
    this.aDEvtLit(GOD_ANIMAL_GOODS_EVT, this.showShopItem, this);
    this.updateMoney();
    this.showShopItem();
  }

  private updateMoney() {
    this.numLabel.text = `${g.RoleCtrl.getRoleInfo()?.ancient_iron ?? 0}`;
  }

  private showShopItem() {
    this.goods.source = g.GACtrl.getShopData();
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}
