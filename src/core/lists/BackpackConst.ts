/** Where items lie, what kinds of them there are, and what the model of the bag tells. */
import type { BagItemVo } from '../../features/items/bag/BackpackCtrl.ts';
import type { JadeKind } from '../../features/items/bag/lists.ts';
import type { ItemTip, ShownGift } from '../../features/items/bag/openings.ts';
import type { AwardContent, Draw } from '../../features/items/bag/rewards.ts';
import type { EquipmentSale } from '../../features/items/bag/popups/EquipmentSale.ts';
import type { GiftChoice } from '../../features/items/bag/use.ts';
import type { Answer } from '../../net/schema/index.ts';
import type { ItemRecord, KnownItem } from '../../ui/item/ItemRecord.ts';
import type { ItemRow } from '../../ui/item/PropsCtrl.ts';
import type { ItemDrop } from '../../ui/notices/BagItemDropOutNode.ts';
import type { WayType } from '../../ui/tips/TipsConst.ts';
import { eventNamed } from '../mvc/event.ts';

/** The client keeps the second and the fourth. */
export const storageTypeGroup = { equip: 1, backpack: 2, warehouse: 3, godAnimal: 4 } as const;

/** What is sold: heroes, or what lies in the bag. */
export const sellGoodsType = { mingjiang: 1, backpack: 2 } as const;

/** The groups of items, as their table names them. */
export const EItmGp = {
  /** Ordinary items. */
  gp1: 1,
  /** Gifts. */
  gp2: 2,
  /** Equipment. */
  gp3: 3,
  /** Heroes, and pieces of them. */
  gp4: 4,
  /** Silk bags. */
  gp5: 5,
  /** Divine weapons. */
  gp11: 1111,
  /** God animals, and pieces of them. */
  gp13: 1113,
  gp14: 14,
  /** Two kinds that cells show like ordinary items. */
  gp17: 17,
  gp19: 19,
  /** Seals. */
  gp22: 22,
  /** Skins of heroes. */
  gp24: 24,
  /** Jade. */
  gp25: 25,
  gp26: 26,
  /** Red envelopes. */
  gp27: 27,
  /** Tools for ore. */
  gp28: 28,
  /** What lies in the maze. */
  gp29: 29,
  /** Their tips hide how many are owned. */
  gp30: 30,
  /** Mounts, and pieces of them. */
  gp31: 31,
  gp32: 32,
  /** Of a faction, and always with its mark. */
  gp33: 33,
  /** Magic weapons. */
  gp34: 34,
  /** Their tips show the ground of their quality. */
  gp35: 35,
  /** Pieces of spirit animals. */
  gp36: 36,
} as const;

/** What the extra attributes of an item hold. */
export const IEquipAttrType = {
  endTime: 1,
  /** Strengthening of a divine weapon. */
  weaponStren: 2,
  sealStren: 3,
  sealRefine: 4,
  /** Level and stars of a god animal. */
  godStren: 5,
  godStar: 6,
  /** Level and experience of a silk bag. */
  ysLev: 7,
  ysExp: 8,
  /** Level and stars of a mount. */
  hrsLv: 9,
  hrsStar: 10,
  /** Imbuing, and the camp passes that count for it on another player's item. */
  mgLev: 11,
  passNum: 12,
} as const;

// ---- the pages of the bag

export const EItemType = {
  item: 0, equip: 1, debris: 2,
  /** Divine weapons, silk bags, jade. */
  shenbing: 3, silkbag: 4, ys: 5,
  /** Mounts, and pieces of them. */
  hrs: 6, hrschip: 7,
  /** Magic weapons. */
  fabao: 8,
} as const;
export type BagPage = (typeof EItemType)[keyof typeof EItemType];

/** The groups of items on each page. The page of items has all that no other one has, but for pieces of god animals. */
export const equipGroup: readonly number[] = [EItmGp.gp3, EItmGp.gp22];
export const debrisGroup: readonly number[] = [EItmGp.gp4];
export const shenBingGroup: readonly number[] = [EItmGp.gp11];
export const silkbagGroup: readonly number[] = [EItmGp.gp5];
export const ysbagGroup: readonly number[] = [EItmGp.gp25, EItmGp.gp26];
export const hrsGroup: readonly number[] = [EItmGp.gp31];
export const hrsChipGroup: readonly number[] = [EItmGp.gp32];
export const magicWeaponChipGroup: readonly number[] = [EItmGp.gp34];
export const otherGroup: readonly number[] = [EItmGp.gp14];

/** Cells in a row of the chat's items, and of what is combined. */
export const COLUMN_MAX_COUNT = 5;
/** The folders of icons by kind. */
export const ICON_PATH_NAME = { 1: 'item', 2: 'item', 3: 'equip', 7: 'skill' } as const;

// ---- red marks

/** The bag; below it the pages of items, equipment, pieces, divine weapons, silk bags and pieces of mounts; and the book of mounts. */
export const BAGREDMAIN_SGC = 'BAGREDMAIN_SGC';
export const BAGREDPAGE_SGC = 'BAGREDPAGE_SGC';
export const BAGREDEQUIP_SGC = 'BAGREDEQUIP_SGC';
export const BAGREDSP_SGC = 'BAGREDSP_SGC';
export const BAGREDSB_SGC = 'BAGREDSB_SGC';
export const BAGREDSK_SGC = 'BAGREDSK_SGC';
export const SWORD_PIECES_RED = 'SGC0';
export const SWORDS_RED = 'SGC1';
/** With the id of an entry behind it: that entry. */
export const BAGREDIT_SGC = 'BAGREDIT_SGC';

// ---- rewards

/** What a reward is for: its notice shows at once, or waits for the feature that asked for it. */
export const NOTICE_TYPE = {
  popup: 1, floating: 2, both: 3,
  /** The result screens show them: of one battle, and of a chain of battles together. */
  battle: 4, chain: 10,
  /** The general office's summon, what is resolved, what is combined, the treasure hunt. */
  office: 5, resolving: 6, combining: 7, treasure: 8,
  /** Draws of the festivals, of the adventure, of archery, and what is dug up. */
  draw: 11, adventure: 12, archery: 13, digging: 14,
  /** Floats, and tells what the VIP rank adds to gold. */
  gold: 16,
  dice: 17,
  /** The voucher wheel, and the recruiting of spirit animals. */
  notice_type_19: 19,
} as const;
export type NoticeType = (typeof NOTICE_TYPE)[keyof typeof NOTICE_TYPE];

/** What the popup of rewards offers besides them: to summon, search or roll again. */
export const getAwardTipsType = { normal: 0, general: 1, treasure: 2, dice: 3 } as const;
export type AwardType = (typeof getAwardTipsType)[keyof typeof getAwardTipsType];

// ---- events

/** The whole bag; entries that were added or changed; entries that are gone. */
export const BAG_CAME_EVT = eventNamed('BAGUPDATE_EVT');
export const BAG_ENTRIES_CHANGED_EVT = eventNamed<[answer: Answer<17001>]>('BAGUPDITEM_EVT');
export const BAG_ENTRIES_GONE_EVT = eventNamed<[answer: Answer<17002>]>('BAGDELITEM_EVT');
/** Behind each of them: whoever only counts what there is needs no other. */
export const bagChanged = eventNamed('bagChanged');
/** The same of the god animals. */
export const BAG_GOD_ANIMALS_CAME_EVT = eventNamed('BAGGODUD_EVT');
export const BAG_GOD_ANIMALS_CHANGED_EVT = eventNamed<[answer: Answer<17001>]>('BAGGODUDIT_EVT');
export const BAG_GOD_ANIMALS_GONE_EVT = eventNamed<[answer: Answer<17002>]>('BAGGODDELIT_EVT');
export const BAG_PAGE_EVT = eventNamed<[entries: BagItemVo[], page: BagPage]>('BAGSGOODS_EVT');
export const BAG_BADGES_EVT = eventNamed('BAGREDCGE_SGC');
/** What a battle has brought is known. */
export const UPDATE_FIGHT_REWARD = eventNamed('UPDATE_FIGHT_REWARD');
/** What the popup of rewards is to show; and for a treasure hunt the draw that has brought it. */
export const REWARD_POPUP_EVT = eventNamed<[content: AwardContent]>('BAGAWGS_EVT');
export const REWARD_POPUP_DRAW_EVT = eventNamed<[draw: Draw]>('e6');
export const FLOATING_ITEM_EVT = eventNamed<[drop: ItemDrop]>('ITEMFLOATTS_EVT');
/** Each carries what its screen is to show. */
export const ITEM_TIP_EVT = eventNamed<[tip: ItemTip]>('BAGNOMALTS_EVT');
export const ITEM_SOURCES_EVT = eventNamed<[source: { itemData: ItemTip['itemdata']; base_data?: ItemRow }]>('OPEN_BAG_GETWAY_EVT');
export const ITEM_BATCH_USE_EVT = eventNamed<[item: ItemRecord]>('BAGBUSD_EVT');
export const ITEM_SALE_EVT = eventNamed<[item: ItemRecord]>('BAGSELL_EVT');
export const PIECES_TIP_EVT = eventNamed<[pieces: KnownItem]>('BAGDEBRISTS_EVT');
export const PIECES_COMBINING_EVT = eventNamed<[pieces: BagItemVo]>('BAGSDCTS_EVT');
export const BAG_GIFT_CHOICES_EVT = eventNamed<[gift: ShownGift]>('SNGIFTSL_EVT');
export const BAG_GIFT_CONTENTS_EVT = eventNamed<[gift: { id: number; base_id: number; wayType: WayType }]>('SJGIFTSL_EVT');
export const BAG_GIFT_CHOSEN_EVT = eventNamed<[choice: GiftChoice]>('BAGSGCH_EVT');
export const EQUIPMENT_SALE_EVT = eventNamed<[sale: EquipmentSale]>('BAGSESAUI_EVT');
export const JADE_BOOK_PAGE_EVT = eventNamed<[page: { type: number; dt: JadeKind[] }]>('evt1');
