/*
 * Runs the market window, in which each tab stands for a shop that draws its goods at random or on
 * demand from the server. Choosing a tab asks for the goods of its shop; when they arrive in the
 * shared shop model, an event makes the window read them from there and fill its shelves. A
 * purchase and a new draw come back the same way, told apart by a flag that decides whether the
 * goods flash. Money, free draws and their time are left to helpers that have to be stopped when
 * the window goes.
 */
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { List } from '../../../../engine/ui/List.ts';
import type { Scroller } from '../../../../engine/ui/Scroller.ts';
import { g } from '../../../../core/g.ts';
import { EItmGp } from '../../../../core/lists/BackpackConst.ts';
import { HSLIKOPLV_SGC } from '../../../../core/lists/HeroConst.ts';
import { TOP_BAR_CURRENCIES_RESTORED_EVT } from '../../../../core/lists/MainConst.ts';
import { marketTab, refreshShopType, SHOP_DRAWN_GOODS_BOUGHT_EVT, SHOP_GOODS_DRAWN_EVT } from '../../../../core/lists/ShopConst.ts';
import { EBtnSoundType } from '../../../../core/utils/clickEffect.ts';
import { setComponentGray } from '../../../../core/utils/display.ts';
import { ViewUiBase } from '../../../../core/view/ViewUiBase.ts';
import type { GuideStep } from '../../../home/guide/GuideCtrl.ts';
import { BASE_ID_ARTIFACT_SOUL, BASE_ID_GOLD, BASE_ID_STRATEGY, COLOR_RED, getMoneyTypeLabel } from '../../../../ui/item/PropsConst.ts';
import { Shelves } from '../goods/rows.ts';
import { FreeDraw } from '../pages/FreeDraw.ts';
import { Purse } from '../pages/Purse.ts';
import type { RefreshGoodsVo, ShopModel } from '../ShopModel.ts';
import { type FlashingGoods, type MarketGoods, MarketItemUi } from './MarketItemUi.ts';

/** By tab: the shop behind it, and its currency. */
const tabs: Record<number, { type: number; currency: number }> = {
  [marketTab.Spirit]: { type: refreshShopType.Spirit, currency: BASE_ID_GOLD },
  [marketTab.Weapon]: { type: refreshShopType.Weapon, currency: BASE_ID_ARTIFACT_SOUL },
  [marketTab.Kit]: { type: refreshShopType.Kit, currency: BASE_ID_STRATEGY },
};

/** The market: three shops that draw their goods. */
export class MarketUi extends ViewUiBase {
  override hasPages = true;
  declare bg1: Image;
  /** What lies below it in taller windows. */
  declare imgBgDown: Image;
  declare tabGroup: Group;
  declare backBtn: DisplayObject;
  declare content: Scroller;
  declare itemList: List;
  declare moneyImg: Image;
  declare moneyLab: Label;
  declare addGroup: DisplayObject;
  declare refreshGroup: DisplayObject;
  /** On its button: what is free, or the price. */
  declare refreshFreeLab: Label;
  declare refreshCost: Group;
  declare refreshImg: Image;
  declare refreshLab: Label;
  declare refreshNumLab: Label;
  declare refreshTimeLab: Label;
  /**
   * Shared with the shop controller. The window reads the goods from it at each event and keeps no
   * list of its own.
   */
  private readonly model: ShopModel = g.ShopCtrl.m_curModel;
  private readonly purse: Purse;
  private readonly free: FreeDraw;
  private readonly shelves: Shelves<FlashingGoods>;
  /**
   * Matches no tab, so that the first selection is not taken for a repeated one.
   */
  private tab = -1;
  /** The next goods that come are new ones: they flash. */
  private isFlashing = false;

  constructor() {
    super();
    this.aSkCplLit();
    this.skinName = 'MarketUiSkin';
    this.isMainUp = true;
    this.vCtrl = g.ShopCtrl;
    this.purse = new Purse(this.moneyLab);
    this.free = new FreeDraw(this.refreshNumLab, this.refreshTimeLab, '：');
    this.shelves = new Shelves<FlashingGoods>(this.itemList, MarketItemUi);
    this.content.scrollBars = this.content.bounces = false;
    this.bg1.source = g.ResMgr.getUIDefaultRes('market/js_bg_diban.jpg');
    if (!g.GameWorld.isEqualHeight) this.imgBgDown.source = g.ResMgr.getUIDefaultRes('market/js_bg_diban_xia.jpg');
    this.purse.lead(this, this.addGroup);
    this.button(this.backBtn, this.onHide, EBtnSoundType.voice3);
    this.button(this.refreshGroup, this.drawAnew);
    // The place of a button among its siblings is its tab number, so the order in the skin has to
    // agree with the values of marketTab.
    for (const [tab, button] of this.tabGroup.children.entries()) this.button(button, () => this.tapTab(tab));
    // The argument is true once the level is reached. Below it the tab is grey but still takes
    // taps, which tapTab answers with the level needed.
    setComponentGray(this.tabGroup.getChildAt(marketTab.Kit)!, g.RoleCtrl.getRoleLv() >= HSLIKOPLV_SGC);
    this.aDEvtLit(SHOP_GOODS_DRAWN_EVT, this.updateList, this);
    this.aDEvtLit(SHOP_DRAWN_GOODS_BOUGHT_EVT, () => {
      // A purchase changes the list without new goods, so this one update must not flash. The
      // update itself sets the flag again for the next draw.
      this.isFlashing = false;
      this.updateList();
    }, this);
  }

  override onShow(): void {
    super.onShow();
    this.select(this.model.m_cur_market_type);
  }

  private get type(): number {
    // Needs a selected tab, since the starting value has no entry in the table.
    return tabs[this.tab].type;
  }

  private tapTab(tab: number) {
    if (tab === marketTab.Kit && g.RoleCtrl.getRoleLv() < HSLIKOPLV_SGC) g.ViewMgr.showTips(`${HSLIKOPLV_SGC}级解锁`);
    else this.select(tab);
  }

  private select(tab: number) {
    // A tap on the open tab sends no second request.
    if (tab === this.tab) return;
    // Set before the request below, because the shop type is derived from it.
    this.tab = tab;
    for (const [index, button] of this.tabGroup.children.entries()) (button as Group).getChildByName('select')!.visible = index === tab;
    const { currency } = tabs[tab];
    this.purse.follow(currency);
    this.moneyImg.source = g.GlobalCtrl.getAssetsImgByLabel(getMoneyTypeLabel(currency));
    // The first list after a change of tab merely shows what is there, so it appears without a
    // flash.
    this.isFlashing = false;
    g.ShopCtrl.send12110(this.type);
    // Of the price for a draw, the first part is shown; 50 of a currency reads as 50 刷新.
    const cost = this.model.getRefreshConsumeConfig(this.type)?.refresh_loss_1[0];
    if (!cost) return;
    this.refreshImg.source = g.GlobalCtrl.getAssetsImgByLabel(cost.label);
    this.refreshLab.text = `${cost.num} 刷新`;
  }

  private updateList() {
    const shop = this.model.getRefreshShopDataByType(this.type);
    // The model may hold nothing for this shop yet; the list then stays as it is.
    if (!shop) return;
    // Each piece of goods is copied, so that the flag for flashing does not end up in the shared
    // model.
    this.shelves.fill(shop.list.map(one => ({ ...one, init_flag: this.isFlashing })));
    // From here on a list counts as newly drawn, unless a purchase or a change of tab clears the
    // flag first.
    this.isFlashing = true;
    // A guide step that found no target earlier is tried again now that the shelves have goods.
    if (this.guideData1) this.guideProgress(this.guideData1);
    this.free.show(shop);
    const { free__count_left: left, total_free_refresh: all } = shop;
    // With 2 of 5 free draws left the button reads 免费刷新(2/5) and hides the price; with 0 left the
    // text is empty and the price appears.
    this.refreshFreeLab.text = left ? `免费刷新(${left}/${all})` : '';
    this.refreshCost.visible = !left;
  }

  private drawAnew() {
    const shop = this.model.getRefreshShopDataByType(this.type);
    if (!shop) return;
    // Keeps the type of the shop at the time of the tap, so the answer to the question still
    // concerns that shop.
    const backFun = () => g.ShopCtrl.send12112(shop.type);
    // The question is asked just when something precious would be lost; otherwise the draw is sent
    // at once.
    if (!shop.list.some(isPrecious)) return backFun();
    const str = '当前有<font color=#ce4848>红色锦囊</font>未购买，主公确定要刷新吗？';
    g.AlertCtrl.confirm(str, backFun);
  }

  /** Goods that a guide points at stand in the second row; until there is one, its step waits. */
  override guideProgress(step: GuideStep): DisplayObject | undefined {
    if (step.targetPath !== 'itemGroup_item1') return super.guideProgress(step);
    // Goods may have been filled in a moment ago, so pending layout is done now, before the second
    // row is looked up.
    this.validateNow();
    const place = g.GuideCtrl.getTarget(step, this.itemList.getRow(1)) as Group | undefined;
    // The shelf has put the cell into its place as the first child; the guide points at the buy
    // part inside, which is what takes the tap.
    const target = (place?.getChildAt(0) as MarketGoods | undefined)?.buyGroup;
    // A step without a target is kept for the next list. Once found, it is cleared, so later lists
    // do not point at it again.
    this.guideData1 = target ? undefined : step;
    return target && this.pointAt(target, step);
  }

  override onDestroy(): void {
    super.onDestroy();
    // The helpers are ended along with the window whose labels they were given.
    this.free.stop();
    this.purse.leave();
    this.shelves.destroy();
    g.MainCtrl.sendEvent(TOP_BAR_CURRENCIES_RESTORED_EVT);
  }
}

/** A red silk bag that nobody has bought yet. */
function isPrecious({ base_id, is_buy }: RefreshGoodsVo): boolean {
  const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
  // Goods without a configuration do not count as precious, so they never hold up a draw.
  return !is_buy && row?.group === EItmGp.gp5 && row.color === COLOR_RED;
}
