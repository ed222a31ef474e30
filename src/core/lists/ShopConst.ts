/** The words for shops: the server's numbers for them, the tabs that show them, and what their model tells. */
import type { RefreshGoodsVo, ShopCfgVo } from '../../features/shops/shop/ShopModel.ts';
import type { Answer } from '../../net/schema/index.ts';
import { eventNamed } from '../mvc/event.ts';

/** How many goods stand in a row. */
export const COLUMN = 3;

/** The goods by which a pass of the devil sea grows. */
export const DEVIL_STONE_EXP_SHOP_ID = 1901001;

/** Shops with fixed goods, as the server numbers them. What `Disabled` and `dice` sell is bought from other screens only. */
export const shopType = {
  Normal: 101, Expedition: 301, Arena: 401, Guild: 501, Exchange: 601, Disabled: 701, Warlords: 801, GodAnimalLotto: 901,
  KfLol: 1001, fashion: 1101, swd: 1201, dzr: 1301, hrs: 1401, dice: 1501, xian_jie: 1601, spirit_animal: 1701, devilsea_treasure: 1801,
} as const;

/** Shops whose goods the server draws. */
export const refreshShopType = { Hero: 1, Treasure: 2, Spirit: 3, Weapon: 4, Kit: 5 } as const;

/** Where goods are shown. */
export const tabType = {
  Normal: 1, Expedition: 3, Arena: 4, Guild: 5, Exchange: 6, Fashion: 7, warlords: 8, kfLol: 10, Swd: 12, hrs: 14, xian_jie: 16,
  SPIRIT_ANIMAL_EXCHAGNE: 17, DEVILSEA_TREASURE_EXCHAGNE: 18, DEVILSEA_ZHAN_LING_EXP: 19,
  Hero: 101, Treasure: 102, Spirit: 103, Kit: 105,
} as const;

/** The shops of contests between servers have a screen of their own; the ladder's number differs there. */
export const kfTabType = { warlords: 8, kfLol: 9, swd: 12, dzr: 13 } as const;

export const marketTab = { Spirit: 0, Weapon: 1, Kit: 2 } as const;

// ---- events of the model

/** How often goods were bought. */
export const SHOP_PURCHASES_KNOWN_EVT = eventNamed('SHOP_DATA_UPDATE');
export const SHOP_GOODS_BOUGHT_EVT = eventNamed<[bought: Answer<12101>]>('SHOP_DATA_SINGLE');
/** Carries the goods of which the player chooses a number. */
export const SHOP_BATCH_PURCHASE_EVT = eventNamed<[goods: ShopCfgVo | RefreshGoodsVo]>('SHOP_BUS_EVT');
export const SHOP_GOODS_DRAWN_EVT = eventNamed('REFRESH_SHOP_UPDATE');
/** Carries their position. */
export const SHOP_DRAWN_GOODS_BOUGHT_EVT = eventNamed<[pos: number]>('REFRESH_SHOP_SINGLE');
