import { g } from '../../../core/g.ts';
import { update_role_attribute } from '../../../core/lists/GlobalConst.ts';
import type { Notice } from '../../../core/mvc/event.ts';
import { activityIds } from '../activityHall/DesenoActivityConst.ts';
import { tabType } from '../festival/MidAutumnActivityConst.ts';
import { HallUi } from '../halls/HallUi.ts';
import type { HallTab } from '../halls/openHall.ts';
import { EventBatchBuyUi } from '../halls/shop/EventBatchBuyUi.ts';
import type { EventGoods } from '../halls/shop/EventGoods.ts';
import { EventShopPage } from '../halls/shop/EventShopPage.ts';
import { mountain } from './landscape.ts';
import { SCMD_19066, SCMD_19067 } from './PropitiousActivityConst.ts';
import type { BeastGoodsRow } from './PropitiousActivityModel.ts';

const score = 'attr_assets_devote_score';
const currency = 'tubiao_29';
const owned = (): number => g.RoleCtrl.getRoleInfo()?.[score] ?? 0;

const tabs: HallTab[] = [{
  idx: 1, label: '瑞兽坊市', resName: 'beast_shop_tab', page: 'PropitiousActivityShopUi', clzCtorParam: activityIds.luckyBeast,
  checkOpenFun: () => g.DesenoActivityCtrl.getCurlModel().checkActIsOpen(activityIds.luckyBeast),
}];

/** Where the player spends what he has earned by feeding the lucky beast. */
export class PropitiousActivityShopMainUi extends HallUi {
  constructor() {
    super(g.PropitiousActivityCtrl, tabs);
  }

  protected override isRed(): boolean {
    return false;
  }
}

export class PropitiousActivityShopUi extends EventShopPage {
  constructor(activity: number) {
    super('CycleExchangeShopSkin', g.PropitiousActivityCtrl, activity);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    Object.assign(this.scene!, mountain);
    this.titleImg!.source = 'resource/assets/ui/propitiousActivity/shopTitle.png';
    this.roleAssetImg.source = currency;
    this.button(this.roleAssetAddGroup, () => this.ifOpen(() => g.MidAutumnActivityCtrl.selectTab(tabType.luckyBeast)));
    for (const event of [SCMD_19066, SCMD_19067]) this.aDEvtLit(event, this.showShop, this);
    g.RoleCtrl.addEventListener(update_role_attribute, this.roleChanged, this);
    this.showOwned(owned());
  }

  override onShow(): void {
    super.onShow();
    g.PropitiousActivityCtrl.send19066(this.activity);
  }

  override onDestroy(): void {
    g.RoleCtrl.removeEventListener(update_role_attribute, this.roleChanged, this);
    super.onDestroy();
  }

  private roleChanged(event: Notice<typeof update_role_attribute>) {
    if (event.getData() === score) this.showOwned(owned());
  }

  private showShop() {
    const model = g.PropitiousActivityCtrl.getCurlModel();
    if (!model.scmd19066Data) return;
    const { id, end_time } = model.scmd19066Data;
    this.showGoods((model.getPropitiousShopList(id) ?? []).map(row => this.goodsOf(row)));
    this.countTo(end_time);
  }

  private goodsOf(row: BeastGoodsRow): EventGoods {
    const { PropitiousActivityCtrl: ctrl } = g;
    const { base_id, quantity } = g.PropsCtrl.getRewardVo(row.award[0])!;
    const goods: EventGoods = {
      id: row.shop_id, base_id, quantity, price: row.cost_score[0].quantity, limit: row.limit_num, level: row.level, currency, isBargain: row.value === 1,
      bought: ctrl.getCurlModel().getScmdShopInfo(row.shop_id)?.buy_num ?? 0,
      choose: () => ctrl.openShopBatchBuyView({ goods, owned: owned(), buy: count => ctrl.send19067(row.shop_id, count) }),
    };
    return goods;
  }
}

export class PropitiousActivityShopBatchBuyUi extends EventBatchBuyUi {
  constructor() {
    super(g.PropitiousActivityCtrl);
  }
}
