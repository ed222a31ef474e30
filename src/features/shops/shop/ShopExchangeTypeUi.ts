import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Handler } from '../../../engine/events.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { removeTweens } from '../../../engine/tween.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import { bagChanged } from '../../../core/lists/BackpackConst.ts';
import { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import { SHOP_GOODS_BOUGHT_EVT, SHOP_PURCHASES_KNOWN_EVT, tabType } from '../../../core/lists/ShopConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ShopExchangeItem } from './goods/ShopListItem.ts';
import { swell } from './pages/Purse.ts';
import type { ShopCtrl } from './ShopCtrl.ts';

/** Goods of one tab in a window, which others fill with goods of their own. */
export class ShopExchangeTypeUi extends Popup {
  static readonly NAME: string = 'ShopExchangeTypeUi';
  /** How long the shop is still open; only others fill it. */
  declare timeLab: Label;
  declare shopList: List;
  declare roleAssetImg: Image;
  declare roleAssetLab: Label;
  declare roleAssetAddGroup: DisplayObject;
  /** The tab whose goods show. */
  tabType = 0;
  shopColl = new ArrayCollection();

  constructor() {
    super('ShopExchangeTypeUiSkin', g.ShopCtrl, 'panelSkin');
    this.iniCtrl();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.timeLab.text = '';
    this.initItemRender();
    this.button(this.roleAssetAddGroup, () => this.onRoleAssetAddGroupClick());
  }

  override onShow(): void {
    super.onShow();
    this.tabType = this.exData;
    this.addObjEvtLit(g.RoleCtrl.getCurlModel(), update_role_attribute, this.updateMoney as Handler, this);
    this.addObjEvtLit(g.BackpackCtrl.getCurlModel(), bagChanged, () => this.updateView(), this);
    // What was bought may have come before its count.
    for (const event of [SHOP_GOODS_BOUGHT_EVT, SHOP_PURCHASES_KNOWN_EVT])
      this.addObjEvtLit(g.ShopCtrl.m_curModel, event, () => this.updateView(), this);
    this.switchTitle();
    this.updateView();
  }

  override onDestroy(): void {
    super.onDestroy();
    disposeDataGroup(this.shopList);
    removeTweens(this.roleAssetLab);
  }

  get shopCtrl(): ShopCtrl {
    return g.ShopCtrl;
  }

  /** Another amount of the currency shows. */
  moneyAni(value: number): void {
    swell(this.roleAssetLab, StringUtil.convertNumber(value));
  }

  // ---- what others do in their own way

  /** Its name; and its controller, where that is another one. */
  iniCtrl(): void {
    this.name = ShopExchangeTypeUi.NAME;
  }

  initItemRender(): void {
    this.shopList.itemRenderer = ShopExchangeItem;
    this.shopList.dataProvider = this.shopColl = new ArrayCollection();
  }

  switchTitle(): void {
    this.title = this.tabType === tabType.SPIRIT_ANIMAL_EXCHAGNE ? '灵兽兑换' : '兑换坊市';
  }

  updateView(): void {
    const goods = g.ShopCtrl.getCfgShopListByTypeAndPage(this.tabType, 1);
    if (goods.length) this.shopColl.source = goods;
    const field = g.ShopCtrl.m_curModel.getMoneyAttrType(this.tabType) ?? '';
    this.roleAssetLab.text = `${g.RoleCtrl.getRoleInfo()?.read(field) ?? 0}`;
    this.roleAssetImg.source = g.GlobalCtrl.getAssetsImgByLabel(field);
  }

  updateMoney(event: Notice<typeof update_role_attribute>): void {
    const [field, value] = event.getDataArray();
    if (field === g.ShopCtrl.m_curModel.getMoneyAttrType(this.tabType)) this.moneyAni(Number(value));
  }

  onRoleAssetAddGroupClick(): void {
    g.GetWayCtrl.showGetWayUi(g.ShopCtrl.m_curModel.getMoneyPropId(this.tabType));
  }
}
