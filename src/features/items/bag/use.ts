/** What can be done with items, and what the server says to that. */
import { g, tell } from '../../../core/g.ts';
import { EItmGp, sellGoodsType } from '../../../core/lists/BackpackConst.ts';
import { printER } from '../../../core/log/Logger.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { ItemRecord } from '../../../ui/item/ItemRecord.ts';
import type { ItemRow } from '../../../ui/item/PropsCtrl.ts';
import { EYsWType } from '../../../ui/tips/TipsConst.ts';

/** A gift from which one thing is chosen. */
export interface ChoiceGift {
  id: number;
  base_id: number;
  /** How many there are of it. */
  num: number;
  base_data: ItemRow;
  /** Whether the choice is sorted by faction. */
  isShowRealm: boolean;
  goods_list: GiftChoice[];
}

/** One of the things that a gift offers, and how many of it. */
export interface GiftChoice {
  base_id: number;
  base_data?: ItemRow;
  bind: number;
  num: number;
  is_choice?: boolean;
}

/** Gifts to choose from by faction. */
const realmGift = 4;
/** Items that are used up without the server telling more. */
const silentGroups: number[] = [EItmGp.gp19, 20, 21];
/** There is no room for more heroes. */
const heroesFull = 2160001;

/** Uses some of an entry of the bag; a gift to choose from is opened instead. */
export function useGoods(baseId: number, id: number, quantity: number): void {
  if (quantity <= 0) return g.GlobalCtrl.showErrorMsg('请选择数量');
  if (g.PropsCtrl.getIsChoiceGift(baseId)) return g.BackpackCtrl.openGSUi(getIGiftData(id, baseId));
  if (id <= 0) {
    g.GlobalCtrl.showErrorMsg(`物品使用异常，请联系客服领取bug补偿。base_id:${baseId}`);
    return printER(`BackpackCtrl.useGoods,异常, base_id:${baseId},id:${id},num:${quantity}`);
  }
  g.BackpackCtrl.snMsg(17008, { id, quantity });
  const group = g.PropsCtrl.getItemDataConfigByBaseId(baseId)?.group;
  if (group && silentGroups.includes(group)) g.GlobalCtrl.showErrorMsg('使用成功');
}

/** An entry of the bag as a gift to choose from; null for an unknown kind. */
export function getIGiftData(id: number, base_id: number): ChoiceGift | null {
  const base_data = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
  if (!base_data) return null;
  const goods_list = (base_data.select_items ?? []).map(({ item_id, bind, num }) =>
    ({ base_id: item_id, base_data: g.PropsCtrl.getItemDataConfigByBaseId(item_id), bind, num }));
  const num = g.BackpackCtrl.GetItemById(id)?.quantity ?? 0;
  return { id, base_id, num, base_data, isShowRealm: base_data.type === realmGift, goods_list };
}

/** Opens gifts to choose from: what comes out of each of them. */
export function send17037(id: number, select_id: number, num: number): void {
  g.BackpackCtrl.snMsg(17037, { id, select_id, num });
}

/** Makes heroes of their pieces: by the base ids of these, so many of each. */
export function send17051(list: { id: number; num: number }[]): void {
  g.BackpackCtrl.snMsg(17051, { list });
}
/** Makes god animals of their pieces. */
export function send17055(pieces_bid: number, num: number): void {
  g.BackpackCtrl.snMsg(17055, { pieces_bid, num });
}

/** Makes mounts of their pieces. */
export function sd17056(pieces_bid: number, num: number): void {
  g.BackpackCtrl.snMsg(17056, { pieces_bid, num });
}

/** Sells so many of each entry, by their ids; also for features that list what they sell themselves. */
export function sendSellGoods(type: number, list: { id: number; quantity: number }[]): void {
  g.BackpackCtrl.snMsg(17017, { type, list });
}

/** The tips of the mount that pieces make. */
export function opHrsTips({ base_id, exattr = [] }: ItemRecord): void {
  const mount = g.BackpackCtrl.gHeroComb(base_id!)?.horse_id;
  if (mount) g.TipsCtrl.opHrsTips(g.TipsCtrl.gHrsTipsDt(mount, { base_id: mount, exattr }, EYsWType.normal));
}

// ---- answers

/** What was sold leaves the bag by itself. */
export function scmd17017({ type }: Answer<17017>): void {
  g.ViewMgr.closeView(ViewConst.backpackSellSettingUi);
  g.ViewMgr.closeView(ViewConst.backpackSellAlertUi);
  if (type === sellGoodsType.backpack) tell('GACtrl', 'upRsvView');
}

export function scmd17037({ res, code }: Answer<17037>): void {
  if (res) g.ViewMgr.closeView(ViewConst.backpackGiftSelectUi);
  else g.GlobalCtrl.showErrorMsg(code);
}

export function scmd17051({ res, err_code, ids }: Answer<17051>): void {
  if (res) g.BackpackCtrl.showAwGUi(ids.map(({ base_id }) => ({ base_id, is_hero: true })));
  else if (err_code === heroesFull) tell('RecruitCtrl', 'showMaxAlert');
  else g.GlobalCtrl.showErrorMsg(err_code);
}
export function scmd17055({ res, msg }: Answer<17055>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  g.BackpackCtrl.showCombEndReward();
  tell('GACtrl', 'getDebLsDt');
}

export function scmd17056({ res, msg }: Answer<17056>): void {
  if (!res) g.GlobalCtrl.showErrorMsg(msg);
}
/** Something about items was refused. */
export function scmd17099({ code }: Answer<17099>): void {
  g.GlobalCtrl.showErrorMsg(code);
}
