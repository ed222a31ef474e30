import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/text/Label.ts';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection.ts';
import type { Button } from '../../../engine/ui/Button.ts';
import type { List } from '../../../engine/ui/List.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { g } from '../../../core/g.ts';
import { color } from '../../../core/text/HtmlUtil.ts';
import { disposeDataGroup, setComponentGray } from '../../../core/utils/display.ts';
import { VRdBase } from '../../../core/view/VRdBase.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { CustomImage } from '../../../ui/parts/CustomImage.ts';
import { goalStatus } from '../activityHall/goals.ts';
import { EventPage, ifOpen } from '../halls/EventPage.ts';
import { GoalPage } from '../halls/GoalPage.ts';
import { HERO_STAR_REWARDS_EVT, LIMITED_MARKET_EVT, RARITIES_MARKET_EVT } from '../recruitEvents/SwingGiftConst.ts';

type Market = Answer<19031>;
/** Goods, and the activity that sells them. */
type Ware = Market['good_list'][number] & Pick<Market, 'activity_id'>;

/** Goods for money, each so often. */
abstract class MarketPage extends EventPage {
  declare goodsList: List;
  private readonly goods = new ArrayCollection<Ware>();

  constructor(activity: number, scene: string) {
    super('SwingGiftLimitTimeMarketSkin', g.SwingGiftCtrl, activity);
    this.dress(scene);
    this.goodsList.itemRenderer = MarketItem;
    this.goodsList.dataProvider = this.goods;
  }

  /** The controller keeps the last market that was told, which may be another one. */
  protected showMarket(market: Market | undefined): void {
    if (market?.activity_id !== this.activity) return;
    this.goods.source = market.good_list.map(one => ({ ...one, activity_id: this.activity }));
    this.countTo(market.end_time);
  }

  override onDestroy(): void {
    disposeDataGroup(this.goodsList);
    super.onDestroy();
  }
}

export class SwingGiftLimitTimeMarketUi extends MarketPage {
  constructor(activity: number) {
    super(activity, 'swingGift/zqbg');
    this.aDEvtLit(RARITIES_MARKET_EVT, () => this.showMarket(g.SwingGiftCtrl.getCurlModel().scmd19301Data));
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19301(this.activity);
  }
}

export class MidAutumnActivityPage5 extends MarketPage {
  constructor(activity: number) {
    super(activity, 'swingGift/xssd');
    this.aDEvtLit(LIMITED_MARKET_EVT, () => this.showMarket(g.SwingGiftCtrl.getCurlModel().scmd19031Data));
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19031(this.activity);
  }
}

/** The more yuan a pack costs, the richer is its picture. */
const sizeOf = (price: number) => !price ? 'free' : price <= 6 ? 'small' : price <= 30 ? 'large' : 'huge';

/** Goods of such a market. */
export class MarketItem extends VRdBase<Ware | undefined> {
  declare emblemImg: CustomImage;
  declare nameLab: Label;
  declare countLab: Label;
  declare awardList: List;
  declare buyBtn: Button;
  declare redImg: DisplayObject;

  constructor() {
    super();
    this.skinName = 'GiftItemUiSkin';
    this.button(this.buyBtn, () => this.data && ifOpen(this.data.activity_id, () => g.RechargeCtrl.rechargeMoney(this.data!.charge_id)));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { charge_id, left_times, items } = this.data;
    const { name = '', price = 0 } = g.GlobalCtrl.m_curModel.getChargeData(charge_id) ?? {};
    this.nameLab.text = name;
    this.countLab.text = `剩余：${left_times}`;
    this.buyBtn.label = !left_times ? '已售完' : price ? `${price}元` : '免费';
    this.buyBtn.touchEnabled = left_times > 0;
    setComponentGray(this.buyBtn, left_times > 0);
    this.redImg.visible = left_times > 0 && !price;
    this.emblemImg.loadRemoteIcon(`assets/ui/recharge/pack_${sizeOf(price)}.png`, true);
    setComponentGray(this.emblemImg, left_times > 0);
    this.awardList.dataProvider = new ArrayCollection(items);
  }

  override vRDestroy(): void {
    disposeDataGroup(this.awardList);
    super.vRDestroy();
  }
}

const green = (text: string | number) => color(text, '#448822');

/** Rewards for raising a certain hero by stars. */
export class SwingGiftRisingStarUi extends GoalPage {
  constructor(activity: number) {
    super('SwingGiftRisingStarSkin', g.SwingGiftCtrl, activity);
    this.dress('swingGift/wjsx');
    this.aDEvtLit(HERO_STAR_REWARDS_EVT, this.showStars, this);
  }

  override onShow(): void {
    super.onShow();
    g.SwingGiftCtrl.send19081();
  }

  private showStars() {
    const stars = g.SwingGiftCtrl.getCurlModel().scmd19081Data;
    if (!stars) return;
    const { list, hero_base_id, end_time } = stars;
    const name = g.HeroCtrl.getHeroBaseByBaseId(hero_base_id)?.name ?? '';
    this.showGoals(list.toSorted((one, other) => one.id - other.id).map(({ id, star, status, items }) => {
      const value = Number(status !== goalStatus.open);
      return {
        text: `合成${green(name)}到${green(star)}星（${value}/1）`, progress: { value, maximum: 1 }, status, items,
        take: () => this.ifOpen(() => g.SwingGiftCtrl.send19082(id)), go: () => g.MainCtrl.selectMainFunc(funcGroup.hero),
      };
    }));
    this.countTo(end_time);
  }
}
