/** Operations of the hall's controller: shops that take what idling finds while their activity runs. */
import { activityStatus } from '../../../../core/global/ComCt.ts';
import { g } from '../../../../core/g.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { ACTIVITY_EXCHANGE_BOUGHT_EVT, ACTIVITY_EXCHANGE_EVT, activityIds, EEnterType } from '../DesenoActivityConst.ts';
import type { EventBatchBuyUi } from '../../halls/shop/EventBatchBuyUi.ts';
import type { EventGoods } from '../../halls/shop/EventGoods.ts';

/** Its currency and goods, as lists of ids; how long it stays open behind the activity, in seconds. */
interface ShopRow {
  activity_id: number;
  item_id: number;
  show_id: string;
  list: string;
  delay: number;
}

interface GoodsRow {
  id: number;
  award: string[];
  price: number;
  purchase_times: number;
  level: number;
  value: number;
}

const table = 'activity_exchange_data_json';
const model = () => g.DesenoActivityCtrl.getCurlModel();
const idsIn = (list: string) => list.split(',').map(Number);

export function getActivityExchangeConfig(activity: number): ShopRow | undefined {
  return Object.values(model().gConfData<Record<string, ShopRow>>(table, 1) ?? {}).find(row => row.activity_id === activity);
}

export function getActivityShopConfig(id: number): GoodsRow | undefined {
  return model().gConfData<Record<string, GoodsRow>>(table, 2)?.[id];
}

/** What the entry page shows of its goods. */
export const getShowcase = (activity: number): number[] => idsIn(getActivityExchangeConfig(activity)?.show_id ?? '').slice(0, 4);

/** What it sells to the player. */
export function getExchangeGoods(activity: number): EventGoods[] {
  const shop = getActivityExchangeConfig(activity);
  const bought = model().scmd19024_dic.get(activity)?.buy_list ?? [];
  if (!shop) return [];
  const currency = g.PropsCtrl.getMoneyImgByMoneyBaseId(shop.item_id);
  const rows = idsIn(shop.list).map(getActivityShopConfig).filter(row => row && row.level <= g.RoleCtrl.getRoleLv()) as GoodsRow[];
  return rows.map(row => {
    const { base_id, quantity } = g.PropsCtrl.getRewardVo(row.award[0])!;
    const goods: EventGoods = {
      id: row.id, base_id, quantity, price: row.price, limit: row.purchase_times, bought: bought.find(({ shop_id }) => shop_id === row.id)?.num ?? 0,
      level: row.level, currency, isBargain: row.value === 1, choose: () => openShopBatchBuyView(activity, goods),
    };
    return goods;
  });
}

/** How much the player has of what they take: each tells that alike. */
export const getShards = (): number => Math.max(0, ...[...model().scmd19024_dic.values()].map(({ item_num }) => item_num));

export function openCycleExchangeShopMainUi(activity: number = activityIds.newServer): void {
  if (!model().checkActIsOpen(activity)) return g.ViewMgr.showTips('活动已结束');
  g.DesenoActivityCtrl.showView(ViewConst.newCycleExchangeShopUi, ['shop.json'], activity);
}

export function openShopBatchBuyView(activity: number, goods: EventGoods): void {
  const owned = model().scmd19024_dic.get(activity)?.item_num ?? 0;
  g.DesenoActivityCtrl.showViewThen(ViewConst.cycleExchangeShopBatchBuyUi, view =>
    (view as EventBatchBuyUi).show({ goods, owned, buy: count => send19025(activity, goods.id, count) }));
}

export function send19024(activity_id: number): void {
  g.DesenoActivityCtrl.snMsg(19024, { activity_id });
}

export function send19025(activity_id: number, shop_id: number, num: number): void {
  g.DesenoActivityCtrl.snMsg(19025, { activity_id, shop_id, num });
}

/** All but that for new servers stand in the hall where heroes are recruited. */
export function on19024(shop: Answer<19024>): void {
  const { activity_id: id, status } = shop;
  model().scmd19024_dic.set(id, shop);
  const isOpen = status === activityStatus.open || status === activityStatus.end;
  if (id !== activityIds.newServer) model().getAcModel(EEnterType.swing, id)?.setActivity(id, isOpen);
  if (isOpen || id === activityIds.newServer) g.DesenoActivityCtrl.sendEvent(ACTIVITY_EXCHANGE_EVT, id);
}

export function on19025({ activity_id, shop_id, num, item_num, ...bought }: Answer<19025>): void {
  const shop = model().scmd19024_dic.get(activity_id);
  if (!g.DesenoActivityCtrl.isGranted(bought) || !shop) return;
  shop.item_num = item_num;
  const known = shop.buy_list.find(one => one.shop_id === shop_id);
  if (known) known.num = num;
  else shop.buy_list.push({ shop_id, num });
  g.DesenoActivityCtrl.sendEvent(ACTIVITY_EXCHANGE_BOUGHT_EVT, activity_id, shop_id);
}
