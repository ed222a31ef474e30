import { g } from '../../../core/g.ts';
import { timeLeft } from '../../../core/utils/time.ts';
import { Countdown } from '../../../core/world/Countdown.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { BASE_ID_TZJF } from '../../../ui/item/PropsConst.ts';
import { ShopExchangeTypeUi } from '../../shops/shop/ShopExchangeTypeUi.ts';
import { activityIds } from '../activityHall/DesenoActivityConst.ts';
import { EventBatchBuyUi } from '../halls/shop/EventBatchBuyUi.ts';
import { type EventGoods, EventGoodsCell } from '../halls/shop/EventGoods.ts';
import { EventShopHall } from '../halls/shop/EventShopHall.ts';
import { EVENT_BOSS_GOODS_BOUGHT_EVT, EVENT_BOSS_SCORE_EVT, EVENT_BOSS_SHOP_EVT } from '../recruitEvents/SwingGiftConst.ts';

type Row = Answer<19316>['buy_list'][number];

/** What the points for the boss buy. */
export class HyBossShopUi extends ShopExchangeTypeUi {
  private readonly countdown = new Countdown();

  override iniCtrl(): void {
    this.name = 'HyBossShopUi';
    this.vCtrl = g.SwingGiftCtrl;
    for (const event of [EVENT_BOSS_SHOP_EVT, EVENT_BOSS_GOODS_BOUGHT_EVT]) this.aDEvtLit(event, this.updateView, this);
    this.aDEvtLit(EVENT_BOSS_SCORE_EVT, event => this.moneyAni(event.getData()), this);
  }

  override initItemRender(): void {
    Object.assign(this.shopList, { itemRenderer: HyBossShopItemUi, dataProvider: this.shopColl });
  }

  override onShow(): void {
    super.onShow();
    this.roleAssetImg.source = g.PropsCtrl.getMoneyImgByMoneyBaseId(BASE_ID_TZJF);
    g.SwingGiftCtrl.send19316();
  }

  override switchTitle(): void {
    this.title = '积分商城';
  }

  override updateView(): void {
    const { scmd19313Data: boss, scmd19316Data: shop } = g.SwingGiftCtrl.getCurlModel();
    if (!boss || !shop) return;
    this.roleAssetLab.text = `${boss.score}`;
    const rows = shop.buy_list.filter(({ buy_lev }) => buy_lev <= g.RoleCtrl.getRoleLv());
    this.shopColl.source = rows.map(goodsOf);
    this.countdown.start(shop.end_time, left => this.timeLab.text = timeLeft(left));
  }

  /** The points come with the boss. */
  override updateMoney(): void {}

  override onRoleAssetAddGroupClick(): void {
    g.GetWayCtrl.showGetWayUi(BASE_ID_TZJF);
  }

  override onDestroy(): void {
    this.countdown.stop();
    super.onDestroy();
  }
}

function goodsOf({ shop_id: id, gain_bid: base_id, gain_num: quantity, limit_num: limit, had_num: bought, cost_num: price }: Row): EventGoods {
  const goods = { id, base_id, quantity, price, limit, bought, level: 0, currency: g.PropsCtrl.getMoneyImgByMoneyBaseId(BASE_ID_TZJF), isBargain: false };
  const choose = () => g.SwingGiftCtrl.openShopBatchBuyView({
    goods: { ...goods, choose }, owned: g.SwingGiftCtrl.getCurlModel().scmd19313Data?.score ?? 0, buy: count => g.SwingGiftCtrl.send19317(id, count),
  });
  return { ...goods, choose };
}

/** One of its goods. */
export class HyBossShopItemUi extends EventGoodsCell {}

/** Asks how many of them. */
export class HyBossShopBatchBuyUi extends EventBatchBuyUi {
  constructor() {
    super(g.SwingGiftCtrl);
  }
}

/** The shop as a hall with one tab; nothing leads here. */
export class HyBossShopMainUi extends EventShopHall {
  constructor() {
    super(g.SwingGiftCtrl, [{
      idx: 1, label: '积分商城', resName: 'festival_boss', page: 'HyBossShopUi',
      checkOpenFun: () => g.DesenoActivityCtrl.getCurlModel().checkActIsOpen(activityIds.boss),
    }]);
  }
}
