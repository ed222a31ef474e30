import type { DisplayObject, Point } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/display/Image.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { RadioButton, RadioButtonGroup } from '../../../engine/ui/RadioButton.ts';
import { activityIds, THEME_GIFTS_EVT } from '../activityHall/DesenoActivityConst.ts';
import { g } from '../../../core/g.ts';
import { getCostTypeName } from '../../../core/lists/RechargeConst.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { Popup } from '../../../core/view/Popup.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { ThemeGiftRow } from '../../shops/recharge/RechargeModel.ts';
import { AbsLayout } from '../../../ui/parts/AbsLayout.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';

/** A day of the theme, as its tab shows it. */
type ThemeDay = Pick<ThemeGiftRow, 'day' | 'activity_id' | 'star' | 'quality'>;

/** So far apart stand the dots. */
const dotGap = 60;

/** A picture of a theme: its emblem, its title, or its mark on a tab. */
const pictureOf = (kind: 'icon' | 'title' | 'tab', theme: number) => `resource/assets/ui/timeActivity/ztzg_${kind}_${theme}.png`;

/** A garland from side to side. */
export class ThemeLayout extends AbsLayout {
  protected override initItemPosArr(): void {
    const points = [[6, 8], [102, 30], [201, 45], [300, 48], [398, 41], [497, 26], [597, 0]];
    this.itemPosArr = points.map(([x, y]): Point => ({ x, y }));
  }
}

/** The gifts of the theme that runs: each of its days brings another one, which is sold from then on. */
export class ThemeGiftUi extends Popup {
  declare titleImg: CustomImage;
  declare iconImg: CustomImage;
  declare dayLab: Label;
  declare leftBtn: DisplayObject;
  declare rightBtn: DisplayObject;
  declare dayList: List;
  declare dotGroup: Group;
  declare goodList: List;
  declare buyBtn: Button;
  declare boughtImg: DisplayObject;
  private theme = 0;
  /** One for each of its days. */
  private gifts: ThemeGiftRow[] = [];
  private readonly dots = new RadioButtonGroup();

  constructor() {
    super('ThemeGiftUiSkin', g.RechargeCtrl, 'panel');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.dayList, { layout: new ThemeLayout(), itemRenderer: ThemeGiftTabItem });
    this.addObjEvtLit(this.dayList, 'itemTap', () => this.select(this.dayList.selectedIndex), this);
    this.addObjEvtLit(this.dots, 'change', () => this.select(this.dots.selectedValue as number), this);
    this.button(this.leftBtn, () => this.select(this.dayList.selectedIndex - 1));
    this.button(this.rightBtn, () => this.select(this.dayList.selectedIndex + 1));
    this.button(this.buyBtn, this.buy);
    g.DesenoActivityCtrl.addEventListener(THEME_GIFTS_EVT, this.dataChanged, this);
  }

  override onShow(): void {
    super.onShow();
    this.showTheme();
  }

  /** Something was bought, another theme has begun, or none runs any more. */
  private dataChanged() {
    if (g.DesenoActivityCtrl.getThemeGiftUnique_id(activityIds.themeGifts) === this.theme) this.showGift();
    else this.showTheme();
  }

  private showTheme() {
    this.theme = g.DesenoActivityCtrl.getThemeGiftUnique_id(activityIds.themeGifts);
    const model = g.RechargeCtrl.getCurlModel();
    const delay = g.DesenoActivityCtrl.getThemeDelay(this.theme);
    this.gifts = model.getThemeGiftDayListById(this.theme).map(day => ({ ...model.getThemeGiftListByIdAndDay(this.theme, day)[0], day: day + delay }));
    if (!this.gifts.length) {
      g.ViewMgr.showTips('活动已结束');
      return this.closeBackFunc();
    }
    this.titleImg.source = pictureOf('title', this.theme);
    this.iconImg.source = pictureOf('icon', this.theme);
    this.dayList.dataProvider = new ArrayCollection(this.gifts);
    this.dotGroup.removeChildren();
    this.gifts.forEach((_, value) => this.dotGroup.addChild(
      Object.assign(new RadioButton(), { name: `dot${value}`, skinName: 'ThemeGiftDotSkin', x: dotGap * value, value, group: this.dots }),
    ));
    this.select(g.DesenoActivityCtrl.getCurDayByActivityId(this.theme) - 1);
  }

  private select(index: number) {
    this.dayList.selectedIndex = this.dots.selectedValue = Math.min(Math.max(index, 0), this.gifts.length - 1);
    this.showGift();
  }

  /** That of the chosen day. */
  private get gift(): ThemeGiftRow {
    return this.gifts[this.dayList.selectedIndex];
  }

  private get isOnSale(): boolean {
    return g.NetMgr.getTheServerDay() >= this.gift.day;
  }

  private showGift() {
    const { id, day, charge_id, reward } = this.gift;
    const isBought = g.DesenoActivityCtrl.isBuyThemeGiftById(activityIds.themeGifts, id);
    const product = g.GlobalCtrl.getCurlModel().getChargeData(charge_id);
    this.dayLab.text = `开服第${day}天`;
    this.leftBtn.visible = this.dayList.selectedIndex > 0;
    this.rightBtn.visible = this.dayList.selectedIndex < this.gifts.length - 1;
    this.buyBtn.visible = !isBought;
    this.boughtImg.visible = isBought;
    this.buyBtn.label = product ? getCostTypeName(product.price) : '';
    setComponentGray(this.buyBtn, this.isOnSale);
    this.goodList.dataProvider = new ArrayCollection(g.PropsCtrl.getRewardVoList(reward).map(one => ({ ...one, isGet: isBought })));
  }

  private buy() {
    if (this.isOnSale) g.RechargeCtrl.rechargeMoney(this.gift.charge_id);
    else g.ViewMgr.showTips(`开服第${this.gift.day}天可购买`);
  }

  override onDestroy(): void {
    g.DesenoActivityCtrl.removeEventListener(THEME_GIFTS_EVT, this.dataChanged, this);
    for (const list of [this.dayList, this.goodList]) disposeDataGroup(list);
    super.onDestroy();
  }
}

/** One of its days. */
export class ThemeGiftTabItem extends VRdBase<ThemeDay | undefined> {
  declare qualityImg: Image;
  declare themeImg: CustomImage;
  declare starGroup: Group;
  declare dayLab: Label;

  constructor() {
    super();
    this.skinName = 'ThemeGiftTabItemSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { day, activity_id, star, quality } = this.data;
    this.qualityImg.source = `sys_icon_djbg${quality}`;
    this.themeImg.source = pictureOf('tab', activity_id);
    this.dayLab.text = `第${day}天`;
    this.starGroup.children.forEach((one, index) => one.visible = one.includeInLayout = index < star);
  }
}
