/** Words, states and lists of rewards that many features share. */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { CustomImage } from '../../ui/parts/CustomImage.ts';
import type { RewardVo } from '../../ui/item/PropsCtrl.ts';
import { is } from '../registry.ts';
import { g } from '../g.ts';

export { IEquipAttrType } from '../lists/BackpackConst.ts';

/** What stands for a count of 0. */
export const StrPreType = { none: '', chuShi: '初始', jihuo: '激活' } as const;
/** What follows any other count. */
export const StrEndType = { none: '', star: '星', stage: '阶' } as const;

/** How a hit moves a model: back, into the air, or down for good. */
export const EFightShowType = { fly: 0, air: 1, die: 2 } as const;

export { activityStatus } from '../lists/GlobalConst.ts';

/** The four factions. */
export const ECountryType = { none: 0, wei: 1, shu: 2, wu: 3, qun: 4 } as const;

const effectIds = [
  1000003, 1000012, 1000016, 1000017, 1000018, 1000019, 1000020, 1000021, 1000022, 1000031, 1000032, 1000033, 1000034, 1000035, 1000036, 1000037, 1000039, 1000040, 1000043,
  1000044, 1000053, 1000054, 1000055, 1000060, 1000061, 1000062, 1000063, 1000064, 1000065, 1000070, 1000073, 1000074, 1000075, 1000076,
  1000083, 1000084, 1000085, 1000086, 1000087, 1000088, 1000090, 1000091, 1000096, 1000150, 1000297, 1000298, 100000201, 100006304,
  100006305, 100006306, 100006307, 100006308, 100006309, 100006310, 100006311, 100006312, 100006313, 100006314, 100006315,
  1000317, 1000318, 1000011, 1000013, 1000014, 1000153,
] as const;

/** The animations that screens play by name: `EffID.EFF_1000018`. */
export const EffID = Object.fromEntries(effectIds.map(id => [`EFF_${id}`, id])) as { [Id in (typeof effectIds)[number] as `EFF_${Id}`]: Id };

/** The own role, as head cells show it. */
export function makeMyRoleHeadDataVo() {
  const { rid: id, lev: level, vip_lev, looks } = g.RoleCtrl.getRoleInfo()!;
  return { id, level, vip_lev, looks };
}

/** A count with its unit, or the word for none. */
export function getStarStr(count: number, zero: string, unit: string): string {
  return count ? `${count}${unit}` : zero;
}

// ---- lists made of a row's field: once, then kept with the row; each caller gets a list of its own

/** A row of a table. */
type Row = Record<string, any>;

const keptLists = new WeakMap<Row, Map<string, unknown[]>>();

function listOf<T>(row: Row | null | undefined, field: string, kind: string, cache: boolean, make: (value: any) => T[]): T[] | null {
  if (!row?.[field]) return null;
  const lists = keptLists.get(row) ?? new Map<string, unknown[]>();
  const kept = cache ? lists.get(field + kind) as T[] | undefined : undefined;
  if (kept) return [...kept];
  const list = make(row[field]);
  if (cache) keptLists.set(row, lists.set(field + kind, list));
  return [...list];
}

/** The rewards of a field that holds a list, or a map, of entries; null for one that can't be a reward. */
export function toRewardList(row: Row | null | undefined, field: string, cache = true): (RewardVo | null)[] | null {
  return listOf(row, field, '_list', cache, value => Object.values(value).map(one => g.PropsCtrl.getRewardVo(one as string)));
}

/** The list that a field holds as JSON. */
export function toParseArr<T = any>(row: Row | null | undefined, field: string, cache = true): T[] | null {
  return listOf<T>(row, field, '_parseArr', cache, value => JSON.parse(value));
}

/** The rewards of a field that holds them as one text in brackets. */
export function getRewardShowList(row: Row | null | undefined, field: string): (RewardVo | null)[] | null {
  return listOf(row, field, '_showList', true, value => g.PropsCtrl.getRewardListByReward(value));
}

/** Shows the pictures of a line-up's halo. */
export function setZfIcon(halo: number | undefined, background: DisplayObject, icon: DisplayObject): void {
  const path = `matrix/halo${halo || 0}`;
  if (is(background, 'CustomImage')) (background as CustomImage).loadRemoteIcon(`${path}bg.png`);
  if (is(icon, 'CustomImage')) (icon as CustomImage).loadRemoteIcon(`${path}.png`);
}
