/** What a tap on an item does, by its group: mostly it opens a tip. Among the items offered to the chat it writes one into the message. */
import { g, tell } from '../../core/g.ts';
import { EItmGp } from '../../core/lists/BackpackConst.ts';
import { CHAT_ITEM_EVT, type PostedItem } from '../../core/lists/GlobalConst.ts';
import { EWayType } from '../tips/TipsConst.ts';
import type { ItemRecord, KnownItem } from './ItemRecord.ts';
import type { ItemSlot } from './ItemSlot.ts';
import type { ItemRow } from './PropsCtrl.ts';

/** The record is missing where a cell shows only what kind of item there is. */
type Tap = (cell: ItemSlot, row: ItemRow, record?: KnownItem) => void;

const taps: Record<number, Tap> = {
  [EItmGp.gp2]: tapGift,
  [EItmGp.gp3]: tapEquipment,
  [EItmGp.gp4]: tapPiece,
  [EItmGp.gp5]: tapSilkBag,
  [EItmGp.gp11]: tapDivineWeapon,
  [EItmGp.gp13]: tapGodAnimal,
  [EItmGp.gp22]: tapSeal,
  [EItmGp.gp24]: tapSkin,
  [EItmGp.gp25]: tapJade,
  [EItmGp.gp31]: tapMount,
  [EItmGp.gp32]: tapPiece,
  [EItmGp.gp34]: tapMagicWeapon,
};

/** The places where an empty cell offers something to put in. */
const fillable: number[] = [EWayType.heroEquipSeal, EWayType.hrsRd];

export function tapItem(cell: ItemSlot): void {
  const { m_itemData: item, m_itemBaseData: row, wayType, backFun } = cell;
  const isKindOnly = Array.isArray(item);
  if (!item || isKindOnly && !row) {
    if (fillable.includes(wayType)) backFun?.();
  } else if (cell.isUseClick && row) {
    (taps[row.group] ?? tapOther)(cell, row, isKindOnly ? undefined : item as KnownItem);
  }
}

// ---- into the message

const isForChat = (cell: ItemSlot) => cell.wayType === EWayType.facePanel;

function post(...item: PostedItem): void {
  g.GlobalCtrl.sendEvent(CHAT_ITEM_EVT, ...item);
}

/** Gear that can change is kept by the server as it is now. */
function postAsItIs({ hero_id, group, id }: ItemRecord = {}): void {
  tell('ChatCtrl', 'send10416', hero_id, group, id);
}

// ---- by group

export function tapGift({ wayType }: Pick<ItemSlot, 'wayType'>, { base_id }: ItemRow, { id = 0 }: ItemRecord = {}): void {
  if (g.PropsCtrl.getIsChoiceGift(base_id)) g.BackpackCtrl.openGSUi(g.BackpackCtrl.getIGiftData(id, base_id), wayType);
  else g.BackpackCtrl.openGiftSJSUi(id, base_id, wayType);
}

function tapEquipment(cell: ItemSlot, { base_id, group }: ItemRow, record?: ItemRecord): void {
  const known = g.TipsCtrl.getEquipTipsDataByData(record);
  if (known) known.wayType = cell.wayType;
  if (!isForChat(cell)) g.TipsCtrl.showEquipTips(known ?? g.TipsCtrl.getEquipTipsDataByData({ base_id }));
  else if (known) post(group, known);
  else postAsItIs(record);
}

/** Pieces tell what they make; where a cell shows the whole hero, that one is told of. */
function tapPiece(cell: ItemSlot, row: ItemRow, record?: KnownItem): void {
  if (!record) return row.group === EItmGp.gp32 ? g.BackpackCtrl.sBagDbTips(row) : tapOther(cell, row);
  // Only in the bag are they combined, and entries remember where they were tapped before.
  record.wayType = cell.wayType === EWayType.backpack ? EWayType.backpack : undefined;
  if (!cell.is_hero_goods) return g.BackpackCtrl.sBagDbTips(record);
  const hero = { base_id: record.base_id, star: row.star ?? 0, stage: 0, lev: 1 };
  g.GnrlCtrl.openHeroTips(g.GnrlCtrl.getIHeroTipsDt(hero, false));
}

function tapSilkBag(cell: ItemSlot, { base_id, group }: ItemRow, record?: ItemRecord): void {
  if (cell.wayType === EWayType.combChoiceSilk) return void tell('CombCtrl', 'clickSilkItem', record);
  const tip = g.TipsCtrl.getSilkTipsData(base_id, record?.id, 0, 0, cell.wayType);
  if (isForChat(cell)) post(group, tip);
  else g.TipsCtrl.showSilkTips(tip);
}

function tapDivineWeapon(cell: ItemSlot, { base_id }: ItemRow, record?: ItemRecord): void {
  if (isForChat(cell)) return postAsItIs(record);
  g.TipsCtrl.showShenBingTips(cell.sb_tips_data ?? g.TipsCtrl.getShenBingTipsData(base_id, 0, cell.wayType));
}

function tapGodAnimal(_cell: ItemSlot, { base_id }: ItemRow, record?: ItemRecord): void {
  const levelPage = 1;
  if (record?.id) g.GACtrl.showMain(record.id, levelPage, true);
  else g.GACtrl.showMainByBId(record?.base_id ?? base_id);
}

function tapSeal(cell: ItemSlot, { base_id }: ItemRow, record?: KnownItem): void {
  if (isForChat(cell)) return postAsItIs(record);
  g.TipsCtrl.showSealTips(g.TipsCtrl.getSealTipsData(record?.scmdData ?? record ?? { base_id }, cell.wayType));
}

function tapSkin(cell: ItemSlot, row: ItemRow, record?: KnownItem): void {
  if (record) record.wayType = cell.wayType;
  if (isForChat(cell)) return post(row.group, record, row);
  g.HeroCtrl.openSkinShowUi(cell.wayType !== EWayType.normal && record ? record : row);
  const skin = record && g.HeroCtrl.getCurlModel().gSkinCfg2(record.base_id);
  if (skin) g.HeroCtrl.send20045(skin.hero_id);
}

/** The tip only tells of it: a cell doesn't know which hero wears it, if any. */
function tapJade(cell: ItemSlot, { base_id }: ItemRow, record?: ItemRecord): void {
  if (isForChat(cell)) return postAsItIs(record);
  const exattr = record?.exattr ?? record?.scmdData?.exattr;
  g.TipsCtrl.sYsTips(g.TipsCtrl.gYsTipsDt(base_id, { base_id, exattr }));
}

/** Its tip reads the record itself, which may lack the two. */
function tapMount({ wayType }: ItemSlot, { base_id }: ItemRow, record: ItemRecord = {}): void {
  const mount = record.scmdData ?? record;
  mount.exattr ??= [];
  g.TipsCtrl.opHrsTips(g.TipsCtrl.gHrsTipsDt(base_id, Object.assign(mount, { base_id }), wayType));
}

/** In the book of magic weapons a tap raises one that can rise, or activates it. */
function tapMagicWeapon(_cell: ItemSlot, { base_id }: ItemRow, record: KnownItem = { base_id }): void {
  const { canUp, star, baseId } = record.exData ?? {};
  if (!canUp) g.HeroCtrl.openMagicWeaponTips(record);
  else if (star >= 0) g.HeroCtrl.openMagicWeaponUpStarUi(baseId);
  else g.HeroCtrl.send32002(baseId);
}

function tapOther(cell: ItemSlot, row: ItemRow, record?: ItemRecord): void {
  const { wayType } = cell;
  if (record) record.wayType = wayType;
  if (isForChat(cell)) return post(row.group, record, row);
  if (wayType !== EWayType.rankReward) return g.BackpackCtrl.showItemTips(record ?? [], row);
  const reward = record?.exData;
  if (reward) tell('RankCtrl', 'send15011', reward.type, [reward.id]);
}
