import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import { g } from '../../../../core/g.ts';
import { setHtml } from '../../../../core/text/HtmlUtil.ts';
import { timeLeft } from '../../../../core/utils/time.ts';
import { Countdown } from '../../../../core/world/Countdown.ts';
import { ItemSlot } from '../../../../ui/item/ItemSlot.ts';
import { ShopExchangeTypeUi } from '../../../shops/shop/ShopExchangeTypeUi.ts';
import { EventPage } from '../../halls/EventPage.ts';
import { EventBatchBuyUi } from '../../halls/shop/EventBatchBuyUi.ts';
import { type EventGoods, EventGoodsCell } from '../../halls/shop/EventGoods.ts';
import { ACTIVITY_EXCHANGE_BOUGHT_EVT, ACTIVITY_EXCHANGE_EVT, activityIds } from '../DesenoActivityConst.ts';

const shopOf = (activity: number) => g.DesenoActivityCtrl.getCurlModel().scmd19024_dic.get(activity);

const rules = (currency: string) => `活动期间挂机战斗，有概率掉落<font color=#BBFB97>[${currency}]</font><font color=#FFC230>（含快速战斗）\n</font>`
  + `<font color=#BBFB97>[${currency}]</font>可在活动坊市中兑换超值奖励\n活动结束后坊市会额外开启两日，但不能获得<font color=#BBFB97>[${currency}]</font>\n`
  + `活动坊市关闭后<font color=#BBFB97>[${currency}]</font>将无法继续使用！`;

/** Idling finds something that a shop takes: how much there is, and what for. */
export class CycleExchangeUi extends EventPage {
  declare assetImg: Image;
  declare roleAssetLab: Label;
  declare ruleLab: Label;
  declare goBtn: Button;
  /** Some of its goods. */
  declare item1: Group;
  declare item2: Group;
  declare item3: Group;
  declare item4: Group;
  private readonly slots: ItemSlot[];

  constructor(activity: number) {
    super('CycleExchangeSkin', g.DesenoActivityCtrl, activity);
    this.slots = [this.item1, this.item2, this.item3, this.item4].map(place => new ItemSlot(place));
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const currency = g.DesenoActivityCtrl.getActivityExchangeConfig(this.activity)?.item_id ?? 0;
    this.dress('desenoActivity/tnsp');
    this.assetImg.source = g.PropsCtrl.getMoneyImgByMoneyBaseId(currency);
    setHtml(this.ruleLab, rules(g.PropsCtrl.getItemDataConfigByBaseId(currency)?.name ?? ''));
    g.DesenoActivityCtrl.getShowcase(this.activity).forEach((base_id, index) => this.slots[index].updateData({ base_id }));
    this.button(this.goBtn, () => g.DesenoActivityCtrl.openCycleExchangeShopMainUi(this.activity));
    for (const event of [ACTIVITY_EXCHANGE_EVT, ACTIVITY_EXCHANGE_BOUGHT_EVT])
      this.aDEvtLit(event, told => void (told.getDataArray()[0] === this.activity && this.showShop()), this);
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.send19024(this.activity);
  }

  private showShop() {
    const shop = shopOf(this.activity);
    if (!shop) return;
    this.roleAssetLab.text = `${shop.item_num}`;
    this.countTo(shop.end_time);
  }

  override onDestroy(): void {
    for (const slot of this.slots) slot.destroy();
    super.onDestroy();
  }
}

/** How high the shop's window is without goods, what each row of three takes, and how high it can be. */
const [frameHeight, rowHeight, mostHeight] = [188, 262, 980];

/** Their shop. */
export class NewCycleExchangeShopUi extends ShopExchangeTypeUi {
  declare panelSkin: DisplayObject;
  private readonly countdown = new Countdown();

  private get activity(): number {
    return this.exData;
  }

  override iniCtrl(): void {
    this.name = 'NewCycleExchangeShopUi';
    this.vCtrl = g.DesenoActivityCtrl;
    for (const event of [ACTIVITY_EXCHANGE_EVT, ACTIVITY_EXCHANGE_BOUGHT_EVT])
      this.aDEvtLit(event, told => void (told.getDataArray()[0] === this.activity && this.updateView()), this);
  }

  override initItemRender(): void {
    Object.assign(this.shopList, { itemRenderer: EventGoodsCell, dataProvider: this.shopColl });
  }

  override onShow(): void {
    super.onShow();
    const shop = g.DesenoActivityCtrl.getActivityExchangeConfig(this.activity);
    if (shop) this.roleAssetImg.source = g.PropsCtrl.getMoneyImgByMoneyBaseId(shop.item_id);
    g.DesenoActivityCtrl.send19024(this.activity);
  }

  override switchTitle(): void {
    this.title = this.activity === activityIds.newServer ? '新服坊市' : '活动坊市';
  }

  override updateView(): void {
    const shop = shopOf(this.activity);
    const row = g.DesenoActivityCtrl.getActivityExchangeConfig(this.activity);
    this.roleAssetLab.text = `${shop?.item_num ?? 0}`;
    this.shopColl.source = g.DesenoActivityCtrl.getExchangeGoods(this.activity) as EventGoods[];
    this.panelSkin.height = Math.min(mostHeight, frameHeight + rowHeight * Math.ceil(this.shopColl.length / 3));
    this.countdown.start(shop && row ? shop.end_time + row.delay : 0, left => this.timeLab.text = timeLeft(left));
  }

  /** What the player has of the currency comes with the shop. */
  override updateMoney(): void {}

  override onRoleAssetAddGroupClick(): void {
    g.GetWayCtrl.showGetWayUi(g.DesenoActivityCtrl.getActivityExchangeConfig(this.activity)?.item_id ?? 0);
  }

  override onDestroy(): void {
    this.countdown.stop();
    super.onDestroy();
  }
}

export class CycleExchangeShopBatchBuyUi extends EventBatchBuyUi {
  constructor() {
    super(g.DesenoActivityCtrl);
  }
}
