import { ask, g, tell } from '../../../core/g.ts';
import { HSLIKOPLV_SGC } from '../../../core/lists/HeroConst.ts';
import { TOP_BAR_CURRENCIES_EVT } from '../../../core/lists/MainConst.ts';
import {
  kfTabType, marketTab, refreshShopType, SHOP_BATCH_PURCHASE_EVT, SHOP_GOODS_BOUGHT_EVT, SHOP_PURCHASES_KNOWN_EVT, shopType, tabType,
} from '../../../core/lists/ShopConst.ts';
import { CtrlBase } from '../../../core/mvc/CtrlBase.ts';
import { FunOpenType } from '../../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { defaultMoneyTypeArr } from '../../../ui/item/PropsConst.ts';
import { tierFor } from './prices.ts';
import { type RefreshGoodsVo, type ShopCfgVo, type ShopLossTierVo, ShopModel } from './ShopModel.ts';

/** The shops that it asks for when play begins; the zone tells of the others by itself. */
const askedFor = [
  shopType.Normal, shopType.Expedition, shopType.Arena, shopType.Guild, shopType.Warlords, shopType.KfLol, shopType.fashion, shopType.swd,
  shopType.dzr, shopType.Disabled,
];

/** Goods for the event in which treasure is dug up. */
const shovels = 701002;

/** All shops: what they sell, how often the player has bought it, and buying. */
export class ShopCtrl extends CtrlBase<ShopModel> {
  override m_curModel = new ShopModel();

  override regNetLit(): void {
    this.aNetLit(12100, this.recvCounts);
    this.aNetLit(12101, this.recvBought);
    this.aNetLit(12110, shop => this.m_curModel.updateRefreshShopList(shop));
    this.aNetLit(12111, this.recvBoughtDrawn);
    this.aNetLit(12112, ({ res, code }) => {
      if (!res) g.GlobalCtrl.showErrorMsg(code);
    });
    this.aNetLit(12199, ({ code }) => g.GlobalCtrl.showErrorMsg(code));
  }

  override reqDataBeforeEnter(): void {
    for (const type of askedFor) this.send12100(type);
    for (const type of Object.values(refreshShopType)) this.send12110(type);
  }

  override clearCtrlState(): void {
    this.m_curModel.clearCtrlState();
  }

  // ---- screens

  /** Answers whether shops are open at all; a tip says why not. */
  openShopUi(tab: number = tabType.Normal): boolean {
    if (!g.FunOpenCtrl.check(FunOpenType.SHOP)) return false;
    this.m_curModel.currentMain = tab;
    this.showView(ViewConst.shopUi, ['shop.json'], tab);
    return true;
  }

  /** A tab's goods in a window. */
  openShopExchangeTypeUi(tab: number = tabType.Normal): boolean {
    if (!g.FunOpenCtrl.check(FunOpenType.SHOP)) return false;
    this.showView(ViewConst.shopExchangeTypeUi, ['shop.json'], tab);
    return true;
  }

  /** The shops of the contests between servers. */
  openShopKfUi(tab: number = kfTabType.warlords): void {
    if (tab === kfTabType.dzr && !g.RoleCtrl.getRoleInfo()) return;
    if (!isContestOpen(tab)) return g.ViewMgr.showTips('未开启');
    this.m_curModel.currentMain = tab;
    this.showView(ViewConst.shopKfUi, ['shop.json', 'welfare/fl_bg_diban.jpg'], tab);
  }

  openMarketUi(tab: number = marketTab.Spirit): void {
    if (tab === marketTab.Kit && g.RoleCtrl.getRoleLv() < HSLIKOPLV_SGC) return g.ViewMgr.showTips(`锦囊坊市${HSLIKOPLV_SGC}级解锁`);
    this.m_curModel.m_cur_market_type = tab;
    this.showView(ViewConst.marketUi, ['market.json', 'market2.json', 'market/js_bg_diban.jpg', 'market/js_bg_diban_xia.jpg'], tab);
    g.MainCtrl.sendEvent(TOP_BAR_CURRENCIES_EVT, ...defaultMoneyTypeArr);
  }

  /** Asks how many to buy; at most `specMaxNum`, if that isn't -1. */
  openBchBuyUi(goods: ShopCfgVo | RefreshGoodsVo, specMaxNum = -1): void {
    this.showViewThen(ViewConst.shopBatchBuyUi, () => this.sendEvent(SHOP_BATCH_PURCHASE_EVT, goods), [], specMaxNum);
  }
  closeBchBuyUi(): void {
    this.closeView(ViewConst.shopBatchBuyUi);
  }

  /** The same for goods that another screen knows by their id. */
  openQuickBuyView(id: number, type = 0, specMaxNum = -1): void {
    const goods = this.getGoodsDataById(id, type);
    if (goods) this.openBchBuyUi(goods, specMaxNum);
  }

  /** Buys without asking. */
  quickBuy(id: number, count = 1, useType = 0): void {
    const goods = this.getGoodsDataById(id);
    if (goods) this.send12101(goods.shop_type, id, count, useType);
    else g.ViewMgr.showTips('不存在此商品！');
  }

  // ---- goods

  /** What a shop sells to the role, by its level. */
  getCfgShopList(type: number): ShopCfgVo[] {
    return this.m_curModel.getShopCfgVo_shopTypeArr(type).filter(isForRole);
  }

  /** The same of a tab, on all its pages or on one. */
  getCfgShopListByTypeAndPage(tab: number, page = 0): ShopCfgVo[] {
    return this.m_curModel.getShopCfgVo_tabArr(tab).filter(one => (!page || one.page === page) && isForRole(one));
  }

  getCfgShopPageList(tab: number): number[] {
    return [...new Set(this.m_curModel.getShopCfgVo_tabArr(tab).map(one => one.page))];
  }

  /** Of any shop and for any level, unless a shop is named. */
  getGoodsDataById(id: number, type = 0): ShopCfgVo | undefined {
    return type ? this.getCfgShopList(type).find(one => one.id === id) : this.m_curModel.getShopCfgVo(id);
  }

  /** What goods cost after so many were bought. */
  getLossConfig(type: number, id: number, count: number): ShopLossTierVo | undefined {
    return tierFor(this.getGoodsDataById(id, type)?.today_buy_loss ?? [], count);
  }

  // ---- the server

  send12100(type: number): void {
    this.snMsg(12100, { type });
  }
  send12101(type: number, id: number, num: number, use_type = 0): void {
    this.snMsg(12101, { type, id, num, use_type });
  }
  send12110(type: number): void {
    this.snMsg(12110, { type });
  }
  send12111(type: number, pos: number): void {
    this.snMsg(12111, { type, pos });
  }
  send12112(type: number): void {
    this.snMsg(12112, { type });
  }

  /** Also of goods for higher levels: when the role has reached them, they are there. */
  private recvCounts({ type, goods }: Answer<12100>) {
    for (const { id, ...counts } of goods) this.note(type, id, counts);
    this.sendEvent(SHOP_PURCHASES_KNOWN_EVT);
  }

  private note(type: number, id: number, counts: Partial<ShopCfgVo>) {
    const goods = this.m_curModel.getShopCfgVo(id);
    if (goods?.shop_type === type) Object.assign(goods, counts);
  }

  private recvBought(answer: Answer<12101>) {
    const { type, id, today_buy_count, total_buy_count, week_buy_count } = answer;
    if (type === shopType.Exchange || type === shopType.GodAnimalLotto) return tell('GnrlCtrl', 'closeShopTip');
    if (type === shopType.dice) return tell('DiceCtrl', 'buyBack');
    if (id === shovels) tell('SwingGiftCtrl', 'updateCost');
    this.note(type, id, { today_buy_count, total_buy_count, week_buy_count });
    this.sendEvent(SHOP_GOODS_BOUGHT_EVT, answer);
  }

  private recvBoughtDrawn(answer: Answer<12111>) {
    if (answer.res === 1) this.m_curModel.updateSingleRefreshShop(answer);
    else g.GlobalCtrl.showErrorMsg(answer.code);
  }
}

function isForRole({ lv_limit }: ShopCfgVo): boolean {
  const role = g.RoleCtrl.getRoleInfo();
  return !!role && role.lev >= lv_limit;
}

function isContestOpen(tab: number): boolean {
  if (tab === kfTabType.kfLol) return !!ask('KfLolCtrl', 'showKfLol');
  if (tab === kfTabType.swd) return !!ask('SwdCtrl', 'opSwd');
  return tab !== kfTabType.dzr || g.RoleCtrl.getRoleLv() >= g.FunOpenCtrl.getFunOpenLev(FunOpenType.DZR);
}
