import { g } from '../../../../core/g.ts';
import type { HallTab } from '../../halls/openHall.ts';
import { EventShopPage } from '../../halls/shop/EventShopPage.ts';
import { EventShopHall } from '../../halls/shop/EventShopHall.ts';
import { ACTIVITY_EXCHANGE_BOUGHT_EVT, ACTIVITY_EXCHANGE_EVT, exchangeIds } from '../DesenoActivityConst.ts';

const tabs: HallTab[] = exchangeIds.map((activity, index) => ({
  idx: index + 1, label: '活动坊市', resName: 'tnsp_tab', page: 'CycleExchangeShopUi', clzCtorParam: activity,
  checkOpenFun: () => g.DesenoActivityCtrl.getCurlModel().checkActIsOpen(activity),
}));

/** All shops that take what idling finds, side by side. */
export class CycleExchangeShopMainUi extends EventShopHall {
  constructor() {
    super(g.DesenoActivityCtrl, tabs);
  }
}

/** One of them. */
export class CycleExchangeShopUi extends EventShopPage {
  constructor(activity: number) {
    super('CycleExchangeShopSkin', g.DesenoActivityCtrl, activity);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const currency = g.DesenoActivityCtrl.getActivityExchangeConfig(this.activity)?.item_id ?? 0;
    this.dress('desenoActivity/tnsp');
    this.roleAssetImg.source = g.PropsCtrl.getMoneyImgByMoneyBaseId(currency);
    this.button(this.roleAssetAddGroup, () => g.GetWayCtrl.showGetWayUi(currency));
    for (const event of [ACTIVITY_EXCHANGE_EVT, ACTIVITY_EXCHANGE_BOUGHT_EVT])
      this.aDEvtLit(event, told => void (told.getDataArray()[0] === this.activity && this.showShop()), this);
  }

  override onShow(): void {
    super.onShow();
    g.DesenoActivityCtrl.send19024(this.activity);
  }

  private showShop() {
    const shop = g.DesenoActivityCtrl.getCurlModel().scmd19024_dic.get(this.activity);
    if (!shop) return;
    this.showOwned(shop.item_num);
    this.showGoods(g.DesenoActivityCtrl.getExchangeGoods(this.activity));
    this.countTo(shop.end_time + (g.DesenoActivityCtrl.getActivityExchangeConfig(this.activity)?.delay ?? 0));
  }
}
