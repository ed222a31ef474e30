/** Operations of the general office: goods that a shop sells for its own currency, here and with the god animals. */
import { g } from '../../../core/g.ts';
import { shopType } from '../../../core/lists/ShopConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { getMoneyTypeLabel } from '../../../ui/item/PropsConst.ts';
import { OFFICE_GOODS_EVT, OFFICE_PURCHASE_EVT, type ShopGoods, type ShopTip } from './GnrlConst.ts';

/** More can't be bought at once. */
const mostAtOnce = 999;

/** What a shop sells to the role, in its order; of a faction, or all (0). */
export function goodsOf(type: number, realm = 0): ShopGoods[] {
  return g.ShopCtrl.getCfgShopList(type).flatMap(({ base_id, id, num, sort }) => {
    const goodsDt = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
    if (realm && goodsDt?.realm !== realm) return [];
    const cost = g.ShopCtrl.getLossConfig(type, id, 1)?.loss[0];
    return [{ bId: base_id, shopId: id, shopType: type, goodsDt, num, sort, money: cost?.quantity ?? 0, moneyType: cost && getMoneyTypeLabel(cost.base_id) }];
  }).sort((one, other) => one.sort - other.sort);
}

export function openShopUi(): void {
  g.GnrlCtrl.showView(ViewConst.gnrlShop, ['generalOffice.json']);
}

export function listGoods(realm: number): void {
  g.GnrlCtrl.sendEvent(OFFICE_GOODS_EVT, goodsOf(shopType.Exchange, realm));
}

export function clkShopItem(goods: ShopGoods | null | undefined): void {
  if (!goods) return;
  const { bId, shopId, num: itemNum, money: price, moneyType: priceType } = goods;
  openShopTip({ bId, hasNum: g.PropsCtrl.findGoodsNum(bId), canBuyNum: mostAtOnce, price, priceType, itemNum, shopId, shopType: goods.shopType });
}

export function openShopTip(tip: ShopTip): void {
  g.GnrlCtrl.showViewThen(ViewConst.gnrlShopTip, () => g.GnrlCtrl.sendEvent(OFFICE_PURCHASE_EVT, tip));
}

export function closeShopTip(): void {
  g.GnrlCtrl.closeView(ViewConst.gnrlShopTip);
}
