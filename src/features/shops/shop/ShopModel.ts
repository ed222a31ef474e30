import { g } from '../../../core/g.ts';
import {
  marketTab, refreshShopType, SHOP_DRAWN_GOODS_BOUGHT_EVT, SHOP_GOODS_DRAWN_EVT, shopType, tabType,
} from '../../../core/lists/ShopConst.ts';
import { ModelBase } from '../../../core/mvc/ModelBase.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { getMoneyTypeLabel } from '../../../ui/item/PropsConst.ts';
import type { RewardSource, RewardVo } from '../../../ui/item/rewards.ts';
import { type Counts, type Tier, tiersOf } from './prices.ts';

/** Goods as the table has them; it leaves out what is as usual. */
export interface ShopRow {
  shop_type: number;
  id: number;
  /** How many pieces a purchase brings; 1. */
  num?: number;
  bind?: number;
  base_id: number;
  /** Gives name and colour where `base_id` is no item. */
  item_id?: number;
  /** A faction's goods, where a tab divides them; 1. */
  page?: number;
  page_name?: string;
  sort?: number;
  vip_limit?: number;
  total_limit?: number;
  week_limit?: number;
  /** By the day. */
  limit?: number;
  lv_limit?: number;
  tab: number;
  /** What has to be done before it is sold. */
  shop_desc?: string;
  /** 1: it shows how many of the pieces the player has, and needs. */
  player_own?: number;
  today_buy_loss: Record<string, TierRow>;
}

interface TierRow extends Tier {
  discount?: number;
  loss: RewardSource[];
}

/** A price of goods; shops show the first thing that it consists of. */
export interface ShopLossTierVo extends Tier {
  key: number;
  /** Above 0 it is a bargain: so many 折. */
  discount: number;
  loss: RewardVo[];
}

/** Goods of a shop, and how often the player has bought them: one record that all share. */
export interface ShopCfgVo extends Required<Omit<ShopRow, 'today_buy_loss'>>, Counts {
  today_buy_loss: ShopLossTierVo[];
  /** 0: the player doesn't meet the condition yet. */
  check_cond?: number;
  is_refresh_shop?: undefined;
}

/** A shop that draws its goods, as the server tells it. */
export type RefreshShopVo = Omit<Answer<12110>, 'list'> & { list: RefreshGoodsVo[] };

export type RefreshGoodsVo = Answer<12110>['list'][number] & {
  /** The shop that has them. */
  type: number;
  is_refresh_shop: true;
};

const usual = {
  num: 1, bind: 0, item_id: 0, page: 1, page_name: '', sort: 0, vip_limit: 0, total_limit: 0, week_limit: 0, limit: 0, lv_limit: 0,
  shop_desc: '', player_own: 0,
};

/** By tab: its currency, and the shop with fixed goods behind it. */
const tabs: Record<number, [currency: number, shop?: number] | undefined> = {
  [tabType.Normal]: [2, shopType.Normal], [tabType.Hero]: [5, refreshShopType.Hero], [tabType.Expedition]: [7, shopType.Expedition],
  [tabType.Arena]: [6, shopType.Arena], [tabType.Guild]: [9, shopType.Guild], [tabType.Treasure]: [8, refreshShopType.Treasure],
  [tabType.hrs]: [74, shopType.hrs], [tabType.warlords]: [21, shopType.Warlords], [tabType.Exchange]: [18, shopType.Exchange],
  [tabType.Spirit]: [2], [tabType.Kit]: [17], [tabType.SPIRIT_ANIMAL_EXCHAGNE]: [62], [tabType.Swd]: [69, shopType.swd],
  [tabType.kfLol]: [65, shopType.KfLol], [tabType.xian_jie]: [82, shopType.xian_jie],
  [tabType.DEVILSEA_TREASURE_EXCHAGNE]: [89, shopType.devilsea_treasure],
};

/** What all shops sell, and what the player has bought. */
export class ShopModel extends ModelBase {
  /** The tab on which a hub opens, the page of goods that shows, and that in the hub of contests. */
  currentMain: number = tabType.Normal;
  smallTab = 1;
  currentSub = 1;
  /** The tab on which the market opens. */
  m_cur_market_type: number = marketTab.Spirit;
  private goods?: Map<number, ShopCfgVo>;
  private readonly refreshShops = new Map<number, Answer<12110>>();

  clearCtrlState(): void {
    this.goods = undefined;
    this.refreshShops.clear();
  }

  // ---- fixed goods

  /** All goods by their ids. */
  getShopConfig(): ReadonlyMap<number, ShopCfgVo> {
    const rows = this.gConfData<Record<string, ShopRow>>('shop_data_json', 1);
    if (rows) this.goods ??= new Map(Object.values(rows).map(row => [row.id, goodsOf(row)]));
    return this.goods ?? new Map();
  }

  getShopCfgVo(id: number): ShopCfgVo | undefined {
    return this.getShopConfig().get(id);
  }
  getShopCfgVo_tabArr(tab: number): ShopCfgVo[] {
    return [...this.getShopConfig().values()].filter(one => one.tab === tab);
  }
  getShopCfgVo_shopTypeArr(type: number): ShopCfgVo[] {
    return [...this.getShopConfig().values()].filter(one => one.shop_type === type);
  }

  getShopTypeByTab(tab: number): number | undefined {
    return tabs[tab]?.[1];
  }
  /** The currency of a tab: the item, and the role's field that counts it. */
  getMoneyPropId(tab: number): number | undefined {
    return tabs[tab]?.[0];
  }
  getMoneyAttrType(tab: number): string | undefined {
    return tabs[tab] && getMoneyTypeLabel(tabs[tab][0]);
  }

  // ---- drawn goods

  updateRefreshShopList(shop: Answer<12110>): void {
    this.refreshShops.set(shop.type, shop);
    this.sendEvent(SHOP_GOODS_DRAWN_EVT);
  }

  /** Goods were bought. Who has taken all heroes finds new ones. */
  updateSingleRefreshShop({ type, pos }: Answer<12111>): void {
    const shop = this.refreshShops.get(type);
    if (!shop) return;
    for (const one of shop.list) if (one.pos === pos) one.is_buy = 1;
    if (type === refreshShopType.Hero && shop.list.every(one => one.is_buy)) g.ShopCtrl.send12110(type);
    else this.sendEvent(SHOP_DRAWN_GOODS_BOUGHT_EVT, pos);
  }

  /** A copy, with the goods in the order of their positions. */
  getRefreshShopDataByType(type: number): RefreshShopVo | undefined {
    const shop = this.refreshShops.get(type);
    return shop && { ...shop, list: shop.list.map(one => ({ ...one, type, is_refresh_shop: true as const })).sort((a, b) => a.pos - b.pos) };
  }
  getRefreshShopDataByTypeAndPos(type: number, pos: number): RefreshGoodsVo | undefined {
    return this.getRefreshShopDataByType(type)?.list.find(one => one.pos === pos);
  }

  /** What it costs to have such a shop draw anew. */
  getRefreshConsumeConfig(type: number): RefreshShopRow | undefined {
    const rows = this.gConfData<Record<string, RefreshShopRow>>('shop_data_json', 'refresh_shop');
    return Object.values(rows ?? {}).findLast(row => `${row.shop_type}` === `${type}`);
  }
}

export interface RefreshShopRow {
  shop_type: number | string;
  refresh_loss_1: { label: string; num: number }[];
}

function goodsOf(row: ShopRow): ShopCfgVo {
  const tiers = Object.entries(row.today_buy_loss).map(([key, { discount = 0, loss, ...tier }]) =>
    ({ ...tier, key: parseInt(key), discount, loss: loss.flatMap(one => g.PropsCtrl.getRewardVo(one) ?? []) }));
  return { ...usual, ...row, today_buy_loss: tiersOf(tiers) };
}
