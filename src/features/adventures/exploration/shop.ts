/** Operations of the controller: the shop, which takes the coins of the guards. */
import { g } from '../../../core/g.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { BASE_ID_ELRS, getMoneyTypeName } from '../../../ui/item/PropsConst.ts';
import {
  EActSt, type ElrGoods, EXPLORATION_GOODS_BOUGHT_EVT, EXPLORATION_PURCHASE_EVT, EXPLORATION_SHOP_BADGE_EVT, EXPLORATION_SHOP_EVT,
} from './ElrConst.ts';

const { floor: tooLow, closed, poor } = { floor: 8948, closed: 8949, poor: 8950 };

export function sd20612(): void {
  g.ElrCtrl.snMsg(20612);
}

export function sd20613(shop_id: number, num: number): void {
  g.ElrCtrl.snMsg(20613, { shop_id, num });
}

export function openShop(): void {
  g.ElrCtrl.showView(ViewConst.elrShop, ['shop.json', 'welfare/fl_bg_diban.jpg']);
}

/** The screen has been created. */
export function exeShop(): void {
  sd20612();
  g.ElrCtrl.sendEvent(EXPLORATION_SHOP_BADGE_EVT, g.ElrCtrl._sShopRed);
}

export function closeShop(): void {
  g.ElrCtrl.closeView(ViewConst.elrShop);
}

const money = () => g.ElrCtrl.baseDt?.nums4 ?? 0;

/** All that the player's level lets him have. */
export function rv20612({ end_time: eTime, status, buy_list }: Answer<20612>): void {
  const { ElrCtrl } = g;
  const level = g.RoleCtrl.getRoleLv();
  const items = buy_list.filter(({ min_lev }) => min_lev <= level).map((row): ElrGoods => ({
    id: row.shop_id, cId: row.cost_bid, cNum: row.cost_num, gId: row.gain_bid, gNum: row.gain_num, minLev: row.min_lev, minLyr: row.buy_layer,
    maxNum: row.limit_num, maxType: row.limit_type, bNum: row.had_num, cLyr: ElrCtrl.baseDt?.cLyr ?? 0,
  }));
  ElrCtrl._shopDt = { eTime, status, items };
  ElrCtrl.sendEvent(EXPLORATION_SHOP_EVT, ElrCtrl._shopDt, money());
  ElrCtrl.updateRed();
}

export function rv20613(answer: Answer<20613>): void {
  const { ElrCtrl } = g;
  if (!ElrCtrl.isGranted(answer)) return;
  const bought = ElrCtrl._shopDt?.items.find(({ id }) => id === answer.shop_id);
  if (!bought) return;
  bought.bNum = answer.num;
  ElrCtrl.sendEvent(EXPLORATION_GOODS_BOUGHT_EVT, ElrCtrl._shopDt!, money());
  ElrCtrl.updateRed();
}

/** Whether coins are left to be spent once the activity has ended. */
export function cShopRed(): boolean {
  const { ElrCtrl } = g;
  const { _shopDt: shop, baseDt } = ElrCtrl;
  if (!shop) {
    sd20612();
    return false;
  }
  ElrCtrl._sShopRed = shop.status > 0 && baseDt?.opSt === EActSt.ended && shop.items.some(item => canBuy(item));
  ElrCtrl.sendEvent(EXPLORATION_SHOP_BADGE_EVT, ElrCtrl._sShopRed);
  return ElrCtrl._sShopRed;
}

/** Whether the player can buy one now; if wanted, it's said why not, or the purchase opens. Badges look at the shop's own currency only. */
export function canBuy(item: ElrGoods | undefined, tellsWhy = false, opens = false, isOwnMoneyOnly = true): boolean {
  const { ElrCtrl } = g;
  const { baseDt, _shopDt: shop } = ElrCtrl;
  if (!baseDt || !shop) return false;
  const refuse = (text: string) => {
    if (tellsWhy) g.ViewMgr.showTips(text);
    return false;
  };
  if (!shop.status) return refuse(ElrCtrl.gLang(closed));
  if (!item) return false;
  if (item.minLyr > baseDt.cLyr) return refuse(StringUtil.format(ElrCtrl.gLang(tooLow), item.minLyr));
  if (item.maxNum && item.bNum >= item.maxNum) return false;
  const isOwn = item.cId === BASE_ID_ELRS;
  if (!isOwn && isOwnMoneyOnly) return false;
  const held = isOwn ? baseDt.nums4 : g.PropsCtrl.getNumVlaueByMoneyBaseId(item.cId);
  if (held < item.cNum) return refuse(StringUtil.format(ElrCtrl.gLang(poor), getMoneyTypeName(item.cId)));
  if (opens) {
    ElrCtrl._buyDt = item;
    ElrCtrl.showViewThen(ViewConst.elrShopBuy, () => ElrCtrl.sendEvent(EXPLORATION_PURCHASE_EVT, item, held));
  }
  return true;
}
