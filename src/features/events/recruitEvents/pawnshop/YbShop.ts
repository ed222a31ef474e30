import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../../engine/display/Image.ts';
import type { Label } from '../../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../../engine/ui/Button.ts';
import type { List } from '../../../../engine/ui/List.ts';
import { g } from '../../../../core/g.ts';
import { disposeDataGroup, setComponentGray } from '../../../../core/utils/display.ts';
import { VRdBase } from '../../../../core/view/VRdBase.ts';
import { BASE_ID_FESTIVAL, BASE_ID_HELP } from '../../../../ui/item/PropsConst.ts';
import { activityIds } from '../../activityHall/DesenoActivityConst.ts';
import { EventPage } from '../../halls/EventPage.ts';
import { type ExchangeShop, PAWNSHOP_EVT } from '../SwingGiftConst.ts';
import { isUsedUp, limitOf } from './limits.ts';
import type { Exchange } from './requests.ts';

interface Offer {
  exchange: Exchange;
  isRed: boolean;
  choose: () => void;
}

/** The pawnshop takes what piles up. The same page has what is given to who helps others to come back. */
export class YbShop extends EventPage {
  declare offerList: List;
  declare pointImg: Image;
  declare pointLab: Label;
  /** What it looks like where it isn't for helpers. */
  declare pawnshop: DisplayObject;
  /** Explains where the points for helping come from. */
  declare helpBtn: DisplayObject;
  private readonly offers = new ArrayCollection<Offer>();
  private readonly isForHelpers: boolean;

  constructor(activity: number) {
    super('YbShopSk', g.SwingGiftCtrl, activity);
    this.isForHelpers = activity === activityIds.returnHelp;
    this.pawnshop.visible = !this.isForHelpers;
    this.helpBtn.visible = this.isForHelpers;
    this.pointImg.source = g.PropsCtrl.getMoneyImgByMoneyBaseId(this.isForHelpers ? BASE_ID_HELP : BASE_ID_FESTIVAL);
    Object.assign(this.offerList, { itemRenderer: YbShopItem, dataProvider: this.offers });
    this.button(this.helpBtn, () => g.TipsCtrl.showStringTips({ str: this.gLang(554) }));
    this.aDEvtLit(PAWNSHOP_EVT, event => this.showShop(event.getData()), this);
  }

  override onShow(): void {
    super.onShow();
    if (!this.isForHelpers) return g.SwingGiftCtrl.sd19089(this.activity);
    g.DesenoActivityCtrl.sd19096(this.activity);
    g.DesenoActivityCtrl.sd19098();
  }

  private showShop({ activity_id, end_time, point, list }: ExchangeShop) {
    if (activity_id !== this.activity) return;
    const exchanges = list.toSorted((one, other) => Number(isUsedUp(one)) - Number(isUsedUp(other)) || one.id - other.id);
    this.offers.source = exchanges.map(exchange => ({
      exchange, isRed: this.isForHelpers && limitOf(exchange).left > 0 && exchange.consume_list[0]?.num <= point,
      choose: () => this.ifOpen(() => g.SwingGiftCtrl.openYbShopBuyUi(exchange, this.isForHelpers ? g.DesenoActivityCtrl.sd19097 : g.SwingGiftCtrl.sd19090)),
    }));
    this.pointLab.text = `${point}`;
    this.countTo(end_time);
  }

  override onDestroy(): void {
    disposeDataGroup(this.offerList);
    super.onDestroy();
  }
}

/** What it gives for what. */
export class YbShopItem extends VRdBase<Offer | undefined> {
  declare titleLab: Label;
  declare leftLab: Label;
  declare costList: List;
  declare goodsList: List;
  declare exchangeBtn: Button;
  declare redImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'YbShopItemSk';
    this.button(this.exchangeBtn, () => this.data?.choose());
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { exchange, isRed } = this.data;
    const { name, left } = limitOf(exchange);
    const cells = (items: Exchange['consume_list']) => new ArrayCollection(items.map(({ base_id, num }) => ({ base_id, quantity: num })));
    this.titleLab.text = exchange.title;
    this.leftLab.text = name && `${name}${left}`;
    this.costList.dataProvider = cells(exchange.consume_list);
    this.goodsList.dataProvider = cells(exchange.exchange_list);
    this.exchangeBtn.touchEnabled = !!left;
    setComponentGray(this.exchangeBtn, !!left);
    this.redImg.visible = isRed;
  }

  override vRDestroy(): void {
    disposeDataGroup(this.costList);
    disposeDataGroup(this.goodsList);
    super.vRDestroy();
  }
}
