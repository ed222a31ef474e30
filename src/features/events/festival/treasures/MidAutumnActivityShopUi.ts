/*
 * Sells festival goods in a hall with a single tab. The page needs two answers: the record of the
 * draws, which says whose goods are on sale and until when, and the list of what was bought. It
 * asks only for the second itself, and draws nothing until both are in the model. A chosen article
 * goes to the popup for the number, whose confirmation sends the purchase; the answer raises an
 * event that redraws the goods.
 */
import { g } from '../../../../core/g.ts';
import { BASE_ID_FESTIVAL } from '../../../../ui/item/PropsConst.ts';
import { activityIds } from '../../activityHall/DesenoActivityConst.ts';
import type { HallTab } from '../../halls/openHall.ts';
import { AssetShopPage } from '../../halls/shop/AssetShopPage.ts';
import { EventBatchBuyUi, type EventPurchase } from '../../halls/shop/EventBatchBuyUi.ts';
import { EventShopHall } from '../../halls/shop/EventShopHall.ts';
import { FESTIVAL_GOODS_BOUGHT_EVT, FESTIVAL_TREASURE_SHOP_EVT, FESTIVAL_TREASURES_EVT } from '../MidAutumnActivityConst.ts';

const { feastTreasures, treasures, beastTreasures } = activityIds;

const tabs: HallTab[] = [{
  idx: 1, label: '庆典坊市', resName: 'festival_shop_tab', page: 'MidAutumnActivityShopUi', clzCtorParam: feastTreasures,
  // One tab serves three activities, so it is enough that one of them runs: with only
  // beastTreasures open, the shop can still be entered.
  checkOpenFun: () => [feastTreasures, treasures, beastTreasures].some(one => g.DesenoActivityCtrl.getCurlModel().checkActIsOpen(one)),
}];

/** Where the player spends the lanterns of festivals. */
export class MidAutumnActivityShopMainUi extends EventShopHall {
  constructor() {
    super(g.MidAutumnActivityCtrl, tabs);
  }
}

/** It sells what goes with the treasures of the day. */
export class MidAutumnActivityShopUi extends AssetShopPage {
  constructor(activity: number) {
    super(g.MidAutumnActivityCtrl, activity, 'attr_assets_secret', 'tubiao_28');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.dress('midAutumnActivity/dhmb');
    // Must follow dress, which sets a title picture built from the path; this one replaces it.
    this.titleImg!.source = 'resource/assets/ui/midAutumnActivity/lanternShopTitle.png';
    this.button(this.roleAssetAddGroup, () => g.GetWayCtrl.showGetWayUi(BASE_ID_FESTIVAL));
    // The two answers may come in either order, so each event tries to draw; the third follows a
    // purchase and renews the counts.
    for (const event of [FESTIVAL_TREASURES_EVT, FESTIVAL_TREASURE_SHOP_EVT, FESTIVAL_GOODS_BOUGHT_EVT]) this.aDEvtLit(event, this.showShop, this);
  }

  override onShow(): void {
    super.onShow();
    g.MidAutumnActivityCtrl.send19058();
  }

  protected override choose(purchase: EventPurchase): void {
    g.MidAutumnActivityCtrl.openShopBatchBuyView(purchase);
  }

  private showShop() {
    const { MidAutumnActivityCtrl: ctrl } = g;
    const model = ctrl.getCurlModel();
    if (!model.scmd19055Data || !model.scmd19058Data) return;
    // Only the first price of an article is used, and there must be one, or the destructuring
    // throws. An article missing from the bought list counts as 0. With a limit of 2 and an entry
    // of 2, the page gets 2 of 2. The callback keeps the article's id, so the popup has to supply
    // nothing but the number.
    this.showGoods(model.getKitRecruitShopList(model.scmd19055Data.unique_id).map(({ id, award, price: [{ quantity: price }], purchase_times: limit, level, value }) =>
      this.goodsOf({ id, award, price, limit, level, value, bought: model.getScmdShopInfo(id)?.num ?? 0 }, count => ctrl.send19059(id, count))));
    this.countTo(model.scmd19055Data.end_time);
  }
}

/**
 * Gets its article only after it has been created, through show, which openShopBatchBuyView calls
 * once the view is there.
 */
export class MidAutumnActivityShopBatchBuyUi extends EventBatchBuyUi {
  constructor() {
    super(g.MidAutumnActivityCtrl);
  }
}
