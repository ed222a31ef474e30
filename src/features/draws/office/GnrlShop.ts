import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { EditableText } from '../../../engine/text/EditableText.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import type { SkinName } from '../../../engine/ui/skins.ts';
import { g } from '../../../core/g.ts';
import { update_role_attribute, update_role_data } from '../../../core/lists/GlobalConst.ts';
import { disposeDataGroup } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import { FilterButtons } from '../../heroes/hero/filters/FilterButtons.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { BASE_ID_JADE, getItemLbStyle } from '../../../ui/item/PropsConst.ts';
import { ComNumberBarUi } from '../../../ui/parts/ComNumberBarUi.ts';
import { OFFICE_GOODS_EVT, OFFICE_PURCHASE_EVT, type ShopGoods, type ShopTip } from './GnrlConst.ts';

/** Goods with their price: a tap asks how many to buy. */
export class GnrlShopRndr extends VRdBase<ShopGoods | undefined> {
  declare itemGroup: Group;
  declare itemSlot: Group;
  declare nameLabel: Label;
  declare moneyLabel: Label;
  declare priceImg: Image;
  private readonly slot: ItemSlot;

  constructor(skin: SkinName = 'GnrlShopRndrSk') {
    super();
    this.touchChildren = true;
    this.skinName = skin;
    this.slot = this.hold(new ItemSlot(this.itemSlot, true));
    this.button(this.itemGroup, () => g.GnrlCtrl.clkShopItem(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { bId, num, goodsDt, money, moneyType } = this.data;
    this.slot.updateData({ base_id: bId, quantity: num }, goodsDt);
    Object.assign(this.nameLabel, { text: goodsDt?.name ?? '', style: getItemLbStyle(goodsDt?.color ?? 1) });
    this.moneyLabel.text = `${money}`;
    this.priceImg.source = moneyType ? g.GlobalCtrl.getAssetsImgByLabel(moneyType) : '';
  }
}

/** What the jade buys that each summons brings. */
export class GnrlShop extends Popup {
  declare realm0: Group;
  declare realm1: Group;
  declare realm2: Group;
  declare realm3: Group;
  declare realm4: Group;
  declare scroller: Scroller;
  declare shopList: List;
  declare jadeLab: Label;
  declare addBtn: Group;
  private readonly goods = new ArrayCollection<ShopGoods>();
  private realms!: FilterButtons;

  constructor() {
    super('GnrlShopSk', g.GnrlCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.shopList.itemRenderer = GnrlShopRndr;
    this.shopList.dataProvider = this.goods;
    this.realms = new FilterButtons([this.realm0, this.realm1, this.realm2, this.realm3, this.realm4]);
    this.realms.show(0);
    this.realms.all.forEach((part, index) => this.button(part, () => this.filter(index)));
    this.button(this.addBtn, () => g.GetWayCtrl.showGetWayUi(BASE_ID_JADE));
    for (const event of [update_role_attribute, update_role_data]) this.addObjEvtLit(g.RoleCtrl.getCurlModel(), event, this.count, this);
    this.aDEvtLit(OFFICE_GOODS_EVT, event => this.goods.source = event.getData(), this);
    this.count();
    this.filter(0);
  }

  private filter(realm: number) {
    this.realms.choose(realm);
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    g.GnrlCtrl.listGoods(realm);
  }

  private count() {
    this.jadeLab.text = `${g.RoleCtrl.getRoleInfo()?.jade ?? 0}`;
  }

  override onDestroy(): void {
    disposeDataGroup(this.shopList);
    super.onDestroy();
  }
}

/** Asks how many to buy, here and in the shop of the god animals. */
export class GnrlShopTip extends Popup {
  declare itemComp: Group;
  declare nameLabel: Label;
  declare ownLabel: Label;
  declare idLb: EditableText;
  declare stepperGroup: Group;
  declare priceImg: Image;
  declare priceLabel: Label;
  declare buyBtn: Button;
  declare noBtn: DisplayObject;
  private readonly cell: ItemSlot;
  private readonly stepper = new ComNumberBarUi(1, 1, 1);
  private tip?: ShopTip;

  constructor() {
    super('GnrlShopTipSk', g.GnrlCtrl, 'panel');
    this.cell = new ItemSlot(this.itemComp, true);
    this.stepperGroup.addChild(this.stepper);
    this.stepper.setBackFun(count => this.total(count));
    this.button(this.noBtn, this.onHide);
    this.button(this.buyBtn, () => {
      if (this.tip) g.ShopCtrl.send12101(this.tip.shopType, this.tip.shopId, this.stepper.getCurNumber());
    });
    this.aDEvtLit(OFFICE_PURCHASE_EVT, event => this.show(event.getData()), this);
  }

  private show(tip: ShopTip) {
    this.tip = tip;
    const { bId, itemNum, hasNum, canBuyNum, priceType } = tip;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(bId);
    this.cell.updateData({ base_id: bId, quantity: itemNum }, row);
    Object.assign(this.nameLabel, { text: row?.name ?? '', style: getItemLbStyle(row?.color ?? 1) });
    Object.assign(this.idLb, { text: `${bId}`, visible: g.GameConfig.showGm });
    this.ownLabel.text = `拥有：${hasNum}`;
    this.stepper.setMaxNum(canBuyNum);
    this.priceImg.source = priceType ? g.GlobalCtrl.getAssetsImgByLabel(priceType) : '';
    this.total(this.stepper.getCurNumber());
  }

  private total(count: number) {
    this.priceLabel.text = `${count * (this.tip?.price ?? 0)}`;
  }

  override onDestroy(): void {
    this.stepper.onDestroy();
    this.cell.destroy();
    super.onDestroy();
  }
}
