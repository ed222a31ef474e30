/** What the player gets back for flying swords: one that is resolved, and one whose training is undone. */
import type { BagItemVo } from '../../../items/bag/BackpackCtrl.ts';
import { g, tell } from '../../../../core/g.ts';
import { IEquipAttrType, toRewardList } from '../../../../core/global/ComCt.ts';
import { EItemType, EItmGp } from '../../../../core/lists/BackpackConst.ts';
import { EUiT } from '../../../../core/lists/GAConst.ts';
import { EReborn, SWORD_TRAINING_RETURNS_EVT } from '../../../../core/lists/HeroConst.ts';
import { compareUp, compareUpMore } from '../../../../core/utils/sorting.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import { longestList } from '../../../../net/fields.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { ItemRow } from '../../../../ui/item/PropsCtrl.ts';
import { tables } from '../kinds/tables.ts';
import { colorOf, itemOf, levelOf, type Piece } from '../gear/pieces.ts';
import type { HrsRsvVo } from './records.ts';
import { swordLevelKey, swordStarKey } from './rules.ts';

export interface SwordReward {
  base_id: number;
  quantity: number;
  base_data?: ItemRow;
}

const rewardsOf = (row: object | undefined, column: string, times = 1): SwordReward[] =>
  (toRewardList(row, column) ?? []).flatMap(one => one
    ? { base_id: one.base_id, quantity: one.quantity * times, base_data: itemOf(one) } : []);

/** Each kind of item once, in the order in which they came. */
function summed(rewards: SwordReward[]): SwordReward[] {
  const sums = new Map<number, SwordReward>();
  for (const one of rewards) {
    const sum = sums.get(one.base_id);
    if (sum) sum.quantity += one.quantity;
    else sums.set(one.base_id, { ...one });
  }
  return [...sums.values()];
}

const entryOf = (id: number) => g.BackpackCtrl.gBagData().find(one => one.id === id);

/** What one sword brings: `kind` is an `EReborn`. The copies in its stars count, and what its levels have cost. */
export function gHrsOpAwrds(sword: Piece | null | undefined, kind: number): SwordReward[] {
  if (!sword || !itemOf(sword)) return [];
  const color = colorOf(sword);
  const copies = tables().gHrsCsStar(swordStarKey(color, levelOf(sword, IEquipAttrType.hrsStar)))?.reborn_return_num ?? 1;
  return [
    ...rewardsOf(tables().gHrsBsCfg(sword.base_id), kind === EReborn.op0 ? 'decompose_return' : 'reborn_return', copies),
    ...rewardsOf(tables().gHrsCsLvCfg(swordLevelKey(color, levelOf(sword, IEquipAttrType.hrsLv))), 'return'),
  ];
}

// ---- resolving

/** Each sword of the bag by itself, the plainest first. Its tag stays the same while others come and go. */
export function gHrsRsvLs(): HrsRsvVo[] {
  const swords = g.BackpackCtrl.getGoodsByType(EItemType.hrs)
    .flatMap(entry => Array.from({ length: Math.min(entry.quantity, longestList) }, (_, unit) => ({ entry, tag: entry.id * longestList + unit })));
  const order = compareUpMore<HrsRsvVo>('color', compareUpMore('starLev', compareUpMore('strengLev', compareUp('base_id'))));
  return g.HeroCtrl.hrsRsvLs = swords.map(({ entry, tag }): HrsRsvVo => {
    const { name = '', color = 0 } = itemOf(entry) ?? {};
    return {
      tag, id: entry.id, itemDt: { ...entry, quantity: 1 }, base_id: entry.base_id, type: 0, name, color, uiType: EUiT.ui1,
      strengLev: levelOf(entry, IEquipAttrType.hrsLv), starLev: levelOf(entry, IEquipAttrType.hrsStar),
    };
  }).sort(order);
}

/** The pieces of swords in the bag, none of them chosen. */
export function gHrsRsvChips(): (BagItemVo & { isSelect: boolean })[] {
  return g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp32).map(chip => Object.assign(chip, { isSelect: false }))
    .sort(compareUpMore('color', compareUp('base_id')));
}

/** What the swords with these tags bring: those of the list that was made last. */
export function gHrsRsvAwrd(tags: readonly number[]): SwordReward[] {
  const { hrsRsvLs } = g.HeroCtrl;
  return summed(tags.flatMap(tag => gHrsOpAwrds(entryOf(hrsRsvLs.find(one => one.tag === tag)?.id ?? 0), EReborn.op0)));
}

export function gHrsChipRb(baseId: number, count: number): SwordReward[] {
  return rewardsOf(tables().gHrsPiece(baseId), 'award', count);
}

export function sd20061(list: { id: number; num: number }[]): void {
  g.HeroCtrl.snMsg(20061, { list });
}

export function on20061({ res, msg }: Answer<20061>): void {
  if (res) tell('GACtrl', 'upHrsRsv');
  else g.GlobalCtrl.showErrorMsg(msg);
}

// ---- undoing the training

export function gHrsReAwrd(itemId: number): SwordReward[] {
  return summed(gHrsOpAwrds(entryOf(itemId), EReborn.op1));
}

/** Offers to undo the training of a sword in the bag, for a price. */
export function opHrsReUi(itemId: number): void {
  const sword = entryOf(itemId);
  if (!sword) return;
  // It would only come back as it is.
  if (!levelOf(sword, IEquipAttrType.hrsLv) && !levelOf(sword, IEquipAttrType.hrsStar)) return g.ViewMgr.showTips('飞剑未经培养，无需重生');
  const rewards = gHrsReAwrd(itemId);
  if (rewards.length) g.HeroCtrl.showViewThen(
    ViewConst.hrsReUi,
    () => g.HeroCtrl.sendEvent(SWORD_TRAINING_RETURNS_EVT, rewards, itemId, tables().gHrsReborn()),
  );
}

export function sd20062(item_id: number): void {
  g.HeroCtrl.snMsg(20062, { item_id });
}
