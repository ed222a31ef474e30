import { g } from '../../../core/g.ts';
import { activityIds } from '../activityHall/DesenoActivityConst.ts';
import { tabType } from '../festival/MidAutumnActivityConst.ts';
import type { HallTab } from '../halls/openHall.ts';
import { AssetShopPage } from '../halls/shop/AssetShopPage.ts';
import { EventBatchBuyUi, type EventPurchase } from '../halls/shop/EventBatchBuyUi.ts';
import { EventShopHall } from '../halls/shop/EventShopHall.ts';
import { mountain } from './landscape.ts';
import { LUCKY_BEAST_GOODS_BOUGHT_EVT, LUCKY_BEAST_SHOP_EVT } from './PropitiousActivityConst.ts';

const tabs: HallTab[] = [{
  idx: 1, label: '瑞兽坊市', resName: 'beast_shop_tab', page: 'PropitiousActivityShopUi', clzCtorParam: activityIds.luckyBeast,
  checkOpenFun: () => g.DesenoActivityCtrl.getCurlModel().checkActIsOpen(activityIds.luckyBeast),
}];

/** Where the player spends what he has earned by feeding the lucky beast. */
export class PropitiousActivityShopMainUi extends EventShopHall {
  constructor() {
    super(g.PropitiousActivityCtrl, tabs);
  }
}

export class PropitiousActivityShopUi extends AssetShopPage {
  constructor(activity: number) {
    super(g.PropitiousActivityCtrl, activity, 'attr_assets_devote_score', 'tubiao_29');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.scene!, mountain);
    this.titleImg!.source = 'resource/assets/ui/propitiousActivity/shopTitle.png';
    this.button(this.roleAssetAddGroup, () => this.ifOpen(() => g.MidAutumnActivityCtrl.selectTab(tabType.luckyBeast)));
    for (const event of [LUCKY_BEAST_SHOP_EVT, LUCKY_BEAST_GOODS_BOUGHT_EVT]) this.aDEvtLit(event, this.showShop, this);
  }

  override onShow(): void {
    super.onShow();
    g.PropitiousActivityCtrl.send19066(this.activity);
  }

  protected override choose(purchase: EventPurchase): void {
    g.PropitiousActivityCtrl.openShopBatchBuyView(purchase);
  }

  private showShop() {
    const { PropitiousActivityCtrl: ctrl } = g;
    const model = ctrl.getCurlModel();
    if (!model.scmd19066Data) return;
    const { id: run, end_time } = model.scmd19066Data;
    this.showGoods((model.getPropitiousShopList(run) ?? []).map(({ shop_id: id, award, cost_score: [{ quantity: price }], limit_num: limit, level, value }) =>
      this.goodsOf({ id, award, price, limit, level, value, bought: model.getScmdShopInfo(id)?.buy_num ?? 0 }, count => ctrl.send19067(id, count))));
    this.countTo(end_time);
  }
}

export class PropitiousActivityShopBatchBuyUi extends EventBatchBuyUi {
  constructor() {
    super(g.PropitiousActivityCtrl);
  }
}
