/** What lies on each page of the bag, and in which order. */
import { g } from '../../../core/g.ts';
import { IEquipAttrType } from '../../../core/global/ComCt.ts';
import * as BackpackConst from '../../../core/lists/BackpackConst.ts';
import { compare, compareMore } from '../../../core/utils/sorting.ts';
import { EWayType } from '../../../ui/tips/TipsConst.ts';
import type { BagItemVo } from './BackpackCtrl.ts';

const { EItemType: pages } = BackpackConst;

const ofGroups = (groups: readonly number[]): BagItemVo[] => groups.flatMap(group => g.BackpackCtrl.entriesIn(group));

/** What has no page of its own lies on that of items; pieces of god animals lie on none. */
const ownGroups = new Set([
  ...BackpackConst.equipGroup, ...BackpackConst.debrisGroup, ...BackpackConst.shenBingGroup, ...BackpackConst.silkbagGroup,
  ...BackpackConst.ysbagGroup, ...BackpackConst.hrsGroup, ...BackpackConst.hrsChipGroup, ...BackpackConst.magicWeaponChipGroup,
  ...BackpackConst.otherGroup,
]);

const builders: Readonly<Record<BackpackConst.BagPage, () => BagItemVo[]>> = {
  [pages.item]: () => g.PropsCtrl.filterGoodsByGroupList([...ownGroups]),
  [pages.equip]: () => gListByEqSort(ofGroups(BackpackConst.equipGroup)),
  [pages.debris]: () => gListByDbSort(ofGroups(BackpackConst.debrisGroup)),
  [pages.shenbing]: () => ofGroups(BackpackConst.shenBingGroup),
  [pages.silkbag]: () => gListByEqSort(ofGroups(BackpackConst.silkbagGroup)),
  [pages.ys]: () => gListByEqSort(ofGroups(BackpackConst.ysbagGroup)),
  [pages.hrs]: () => mounts(),
  [pages.hrschip]: () => gListByDbSort(ofGroups(BackpackConst.hrsChipGroup).map(chip => Object.assign(chip, { wayType: EWayType.backpack }))),
  [pages.fabao]: () => gListByEqSort(ofGroups(BackpackConst.magicWeaponChipGroup)),
};

/** The entries of a page, in a list of its own. */
export function getGoodsByType(page: BackpackConst.BagPage): BagItemVo[] {
  return builders[page]?.() ?? [];
}

/**
 * What is certain to bring an item or a currency when it's used, and nothing else: pills hold experience, pouches coin. What brings most
 * stands first.
 */
export function suppliesOf(baseId: number): BagItemVo[] {
  const amountIn = ({ base_id, quantity }: BagItemVo) => {
    const gains = Object.values(g.BackpackCtrl.getCurlModel().getGiftInfoData(base_id)?.rule ?? {});
    return gains.every(one => one.base_id === baseId) ? quantity * Math.max(0, ...gains.map(({ num }) => num)) : 0;
  };
  return g.BackpackCtrl.gBagData().filter(amountIn).sort((one, other) => amountIn(other) - amountIn(one));
}

/** Tells the entries of a page to whoever shows it. */
export function selectBagType(page: BackpackConst.BagPage): void {
  g.BackpackCtrl.sendEvent(BackpackConst.BAG_PAGE_EVT, getGoodsByType(page), page);
}

/** The largest base ids first; the list itself is sorted. */
export function gListByEqSort(list: BagItemVo[]): BagItemVo[] {
  return list.sort(compare('base_id'));
}

/** Pieces: first those that suffice for a whole; the rarest first. What makes nothing is left out. */
export function gListByDbSort(list: BagItemVo[]): BagItemVo[] {
  const wanted = new Map(list.map(entry => [entry, g.BackpackCtrl.gHeroComb(entry.base_id)?.num]));
  const isReady = (entry: BagItemVo) => entry.quantity >= wanted.get(entry)!;
  return list.filter(entry => wanted.get(entry))
    .sort((a, b) => Number(isReady(b)) - Number(isReady(a)) || compareMore<BagItemVo>('color', compare('base_id'))(a, b));
}

/** Each with its level and star, the rarest first. */
function mounts(): BagItemVo[] {
  const level = (entry: BagItemVo, kind: number) => g.BackpackCtrl.getExattrVByK(entry.exattr, kind);
  return ofGroups(BackpackConst.hrsGroup)
    .map(entry => Object.assign(entry, { sLv: level(entry, IEquipAttrType.hrsLv), star: level(entry, IEquipAttrType.hrsStar) }))
    .sort(compareMore('color', compareMore('star', compareMore('sLv', compare('base_id')))));
}

// ---- the book of jade

/** A kind of jade: its name, and the base ids of all pieces, the largest first. */
export interface JadeKind {
  title: string;
  bIdLs: number[];
}

/** By type, from 1 on. Each page of the book has four. */
const jadeKinds = ['荒木禁制', '锐金禁制', '神火禁制', '柔水禁制', '破灭禁制', '岁月禁制', '生死禁制', '古魂禁制'];

/** Tells what stands on a page of the book, 1 or 2. */
export function gYsBkDt(type: number): void {
  const first = type === 1 ? 1 : 5;
  const dt = jadeKinds.slice(first - 1, first + 3).map((title, index): JadeKind => {
    const pieces = g.PropsCtrl.findConfigGoodsByGroupAndType(BackpackConst.EItmGp.gp25, first + index);
    return { title, bIdLs: pieces.map(row => row.base_id).sort((a, b) => b - a) };
  });
  g.BackpackCtrl.sendEvent(BackpackConst.JADE_BOOK_PAGE_EVT, { type, dt });
}
