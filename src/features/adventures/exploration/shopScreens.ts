/** The shop of the eight trigrams. */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { List } from '../../../engine/ui/List.ts';
import { g } from '../../../core/g.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import * as HtmlUtil from '../../../core/text/HtmlUtil.ts';
import * as StringUtil from '../../../core/text/StringUtil.ts';
import { EBtnSoundType } from '../../../core/utils/clickEffect.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { getTimeFormat2 } from '../../../core/utils/time.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { ViewUiBase } from '../../../core/view/ViewUiBase.ts';
import { GoodsCell } from '../../shops/shop/goods/GoodsCell.ts';
import { ShopFront } from '../../shops/shop/pages/ShopFront.ts';
import { ItemSlot } from '../../../ui/item/ItemSlot.ts';
import { BASE_ID_ELRS, getItemLbStyle } from '../../../ui/item/PropsConst.ts';
import { ComNumberBarUi } from '../../../ui/parts/ComNumberBarUi.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import {
  type ElrGoods, type ElrShopInfo, EXPLORATION_GOODS_BOUGHT_EVT, EXPLORATION_PURCHASE_EVT, EXPLORATION_SHOP_BADGE_EVT,
  EXPLORATION_SHOP_EVT,
} from './ElrConst.ts';

/** A limit of the day, and one of the whole term. */
const limitTexts = { day: 8951, term: 8946 };
const limitOf = ({ maxType, bNum, maxNum }: ElrGoods) =>
  StringUtil.format(g.ElrCtrl.gLang(maxType === 1 ? limitTexts.day : limitTexts.term), bNum, maxNum);

export class ElrShop extends ViewUiBase {
  declare bgImg: CustomImage;
  /** Below the picture it lies once more, upside down, where the window is taller. */
  declare lowerImg: CustomImage;
  declare frontGroup: Group;
  declare timeLab: Label;
  declare moneyImg: Image;
  declare moneyLab: Label;
  declare goodsList: List;
  declare tabImg: CustomImage;
  declare tabRed: DisplayObject;
  declare closeBtn: DisplayObject;
  private readonly goods = new ArrayCollection<ElrGoods>();
  private endsAt = 0;
  private ticker = 0;

  constructor() {
    super();
    this.aSkCplLit();
    this.vCtrl = g.ElrCtrl;
    this.skinName = 'ElrShopSk';
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const image of g.GameWorld.isEqualHeight ? [this.bgImg] : [this.bgImg, this.lowerImg]) {
      this.addLoadIcon(image, 'assets/ui/welfare/fl_bg_diban.jpg', true);
    }
    this.frontGroup.addChild(new ShopFront());
    this.tabImg.loadCb = () => this.tabImg.visible = true;
    this.addLoadIcon(this.tabImg, 'activityIcon/sc_icon_bgscl.png');
    this.moneyImg.source = g.PropsCtrl.getMoneyImgByMoneyBaseId(BASE_ID_ELRS);
    this.goodsList.dataProvider = this.goods;
    this.button(this.closeBtn, () => g.ElrCtrl.closeShop(), EBtnSoundType.voice3);
    this.aDEvtLit(EXPLORATION_SHOP_EVT, this.showShop, this);
    this.aDEvtLit(EXPLORATION_GOODS_BOUGHT_EVT, event => this.showGoods(...event.getDataArray()), this);
    this.aDEvtLit(EXPLORATION_SHOP_BADGE_EVT, event => this.tabRed.visible = event.getData(), this);
  }

  private showShop(event: Notice<typeof EXPLORATION_SHOP_EVT>) {
    const [shop, money] = event.getDataArray();
    this.showGoods(shop, money);
    this.endsAt = shop.eTime;
    g.Schedule.removeTimesCall(this.ticker);
    this.ticker = g.Schedule.timesCall(1000, 0, this.tick, this);
    this.tick();
  }

  private showGoods({ items }: ElrShopInfo, money: number) {
    this.goods.source = items;
    this.moneyLab.text = `${money}`;
  }

  private tick() {
    const left = this.endsAt - g.NetMgr.getTime();
    HtmlUtil.setHtml(this.timeLab, left < 0 ? this.gLang(8940) : StringUtil.format(this.gLang(8941), getTimeFormat2(left)));
    if (left < 0) g.Schedule.removeTimesCall(this.ticker);
  }

  override onDestroy(): void {
    g.Schedule.removeTimesCall(this.ticker);
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}

/** Some goods. A tap on the price buys them. */
export class ElrShopItem extends GoodsCell<ElrGoods> {
  declare priceGroup1: Group;

  constructor() {
    super('ShopSubItemSkin');
  }

  protected override get buyPart(): Group {
    return this.priceGroup1;
  }

  protected override showGoods(goods: ElrGoods): void {
    const { gId, gNum, cId, cNum, maxNum, bNum, minLyr, cLyr } = goods;
    this.showItem({ base_id: gId, quantity: gNum }, g.PropsCtrl.getItemDataConfigByBaseId(gId));
    this.showPrice({ base_id: cId, quantity: cNum, bind: 0 });
    this.showDiscount(0);
    const isSold = maxNum > 0 && bNum >= maxNum;
    const isTooHigh = !isSold && minLyr > cLyr;
    this.yigoumai.visible = isSold;
    setComponentGray(this.priceGroup1, !isSold && !isTooHigh, true);
    if (isTooHigh) this.note(StringUtil.format(g.ElrCtrl.gLang(8948), minLyr));
    else this.note(maxNum ? limitOf(goods) : '');
  }

  protected override buy(goods: ElrGoods): void {
    g.ElrCtrl.canBuy(goods, true, true, false);
  }
}

/** Asks how many to buy. */
export class ElrShopBuy extends Popup {
  declare item: Group;
  declare nameLab: Label;
  declare limitLab: Label;
  declare countLab: Label;
  declare stepperGroup: Group;
  declare priceImg: Image;
  declare priceLab: Label;
  declare totalImg: Image;
  declare totalLab: Label;
  declare noBtn: DisplayObject;
  declare okBtn: DisplayObject;
  private readonly cell: ItemSlot;
  private stepper?: ComNumberBarUi;

  constructor() {
    super('ElrShopBuySk', g.ElrCtrl, 'panel');
    this.cell = new ItemSlot(this.item, true);
    this.button(this.noBtn, this.onHide);
    this.aDEvtLit(EXPLORATION_PURCHASE_EVT, event => this.showGoods(...event.getDataArray()), this);
  }

  private showGoods(goods: ElrGoods, held: number) {
    const { id, gId, gNum, cId, cNum, maxNum, bNum } = goods;
    const row = g.PropsCtrl.getItemDataConfigByBaseId(gId);
    this.cell.updateData({ base_id: gId, quantity: gNum }, row);
    Object.assign(this.nameLab, { text: row?.name ?? '', style: getItemLbStyle(row?.color ?? 1) });
    HtmlUtil.setHtml(this.limitLab, maxNum ? StringUtil.format(this.gLang(8943), maxNum - bNum) : '');
    this.priceLab.text = `${cNum}`;
    this.priceImg.source = this.totalImg.source = g.PropsCtrl.getMoneyImgByMoneyBaseId(cId);
    const left = maxNum - bNum;
    const most = maxNum && held > left * cNum ? left : Math.floor(held / cNum);
    this.dropStepper();
    const stepper = this.stepper = this.stepperGroup.addChild(new ComNumberBarUi(1, most, 1));
    stepper.setPos(114, 265);
    const showTotal = (count: number) => {
      HtmlUtil.setHtml(this.countLab, StringUtil.format(this.gLang(8942), count));
      Object.assign(this.totalLab, { text: `${cNum * count}`, style: held >= cNum * count ? 'newfontStyle34' : 'newfontStyle30' });
    };
    stepper.setBackFun(showTotal);
    showTotal(1);
    this.button(this.okBtn, () => {
      g.ElrCtrl.sd20613(id, stepper.getCurNumber());
      this.onHide();
    });
  }

  private dropStepper() {
    this.stepper?.onDestroy();
    this.stepper?.removeFromParent();
  }

  override onDestroy(): void {
    this.dropStepper();
    this.cell.destroy();
    super.onDestroy();
  }
}
