/** The bag's screens, and what each is told to show. */
import { g } from '../../../core/g.ts';
import * as BackpackConst from '../../../core/lists/BackpackConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import type { EventWith } from '../../../core/mvc/event.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { ItemRecord, KnownItem } from '../../../ui/item/ItemRecord.ts';
import type { ItemRow } from '../../../ui/item/PropsCtrl.ts';
import { EWayType, type WayType } from '../../../ui/tips/TipsConst.ts';
import type { BagItemVo } from './BackpackCtrl.ts';
import type { ChoiceGift } from './use.ts';

/** An item as cells hand it over; an empty list where only its kind is known. */
type ShownItem = ItemRecord | readonly never[] | null | undefined;

/** What the tips of an item show. */
export interface ItemTip {
  itemdata: ItemRecord | readonly never[];
  base_data?: ItemRow;
  /** Whether they offer to tell where it comes from. */
  is_open_getWay?: boolean;
}

/** A gift to choose from, and where it was tapped. */
export interface ShownGift {
  data: ChoiceGift | null;
  wayType: WayType;
}

function open<Value>(view: string, event: EventWith<[Value]>, value: NoInfer<Value>) {
  g.ViewMgr.showViewThen(view, () => g.BackpackCtrl.sendEvent(event, value));
}

/** Opens the bag, which always begins with its last page. */
export function openBagSys(page: BackpackConst.BagPage = BackpackConst.EItemType.item): void {
  g.ViewMgr.showView(ViewConst.backpackSystemUi, ['backpack.json'], page);
}

/** It stands: it takes the place of all other screens. */
export function exeBagSysUi(): void {
  g.ViewMgr.closeExceptPointView({ [ViewConst.backpackSystemUi]: true });
}

/** Back to the city. */
export function closeFaUi(): void {
  g.MainCtrl.selectMainFunc(funcGroup.city);
}

/** The book of all kinds of jade. */
export function opYsBkUi(): void {
  g.ViewMgr.showView(ViewConst.ysBkui);
}

export function showItemTips(itemdata: ShownItem, base_data?: ItemRow, is_open_getWay?: boolean): void {
  if (!itemdata || Array.isArray(itemdata) && !base_data) return;
  open(ViewConst.backpackNormalItemTips, BackpackConst.ITEM_TIP_EVT, { itemdata, base_data, is_open_getWay });
}
/** The same for a kind of item. A magic weapon has tips of its own, unless `isSimple`. */
export function openItemTipsUi(baseId: number, isSimple = true): void {
  const row = g.PropsCtrl.getItemDataConfigByBaseId(baseId);
  if (!row) return;
  if (isSimple || row.group !== BackpackConst.EItmGp.gp34) showItemTips([], row);
  else g.HeroCtrl.openMagicWeaponTips({ base_id: baseId });
}

/** Tells where an item can be had. */
export function openBagGetWayTips(itemData: ShownItem, base_data?: ItemRow): void {
  if (!itemData || Array.isArray(itemData) && !base_data) return;
  open(ViewConst.backpackNorGetWayTips, BackpackConst.ITEM_SOURCES_EVT, { itemData, base_data });
}
export function closeNormalTips(): void {
  g.ViewMgr.closeView(ViewConst.backpackNormalItemTips);
}

/** The tips of pieces: of an entry, or only of their kind. */
export function sBagDbTips(pieces: KnownItem | null | undefined): void {
  if (pieces) open(ViewConst.backpackDebrisTipsUi, BackpackConst.PIECES_TIP_EVT, pieces);
}
export function cBagDbTips(): void {
  g.ViewMgr.closeView(ViewConst.backpackDebrisTipsUi);
}

/** Asks how many wholes to make of pieces. */
export function sDbCompUi(pieces: BagItemVo | null | undefined): void {
  if (pieces) open(ViewConst.backpackDebrisCompoundUi, BackpackConst.PIECES_COMBINING_EVT, pieces);
}

/** Asks how many to use at once. */
export function showBatchUseUi(item: ItemRecord): void {
  open(ViewConst.backpackBatchUseUi, BackpackConst.ITEM_BATCH_USE_EVT, item);
}

export function openSellGoodsUi(item: ItemRecord): void {
  open(ViewConst.backpackSellGoodsUi, BackpackConst.ITEM_SALE_EVT, item);
}

/** Chooses which equipment to sell. */
export function openSSUi(): void {
  g.ViewMgr.showView(ViewConst.backpackSellSettingUi);
}

/** What an ordinary gift holds. */
export function openGiftSJSUi(id: number, base_id: number, wayType: WayType = EWayType.normal): void {
  open(ViewConst.backpackGiftSJUi, BackpackConst.BAG_GIFT_CONTENTS_EVT, { id, base_id, wayType });
}

export function openGSUi(data: ChoiceGift | null, wayType: WayType = EWayType.normal): void {
  open(ViewConst.backpackGiftSelectUi, BackpackConst.BAG_GIFT_CHOICES_EVT, { data, wayType } satisfies ShownGift);
}
