/** What the tables tell of seals, and how good one is. */
import { IEquipAttrType, toRewardList } from '../../../../core/global/ComCt.ts';
import { getFighting2 } from '../../../../core/global/fighting.ts';
import { type AttributeMap, GETATTRLISTBYATTR } from '../../../../core/role/AttrNameConst.ts';
import { tables } from '../kinds/tables.ts';
import { colorOf, itemOf, levelOf, type Piece } from '../gear/pieces.ts';
import type { SealActivationRow, SealLevelRow, SealRow, SealSpiritRow } from '../gear/TrinketTables.ts';
import type { Attribute } from './records.ts';
import { activationOf, copiesOf, sealLevelKey } from './rules.ts';

export { getAttrLs } from './rules.ts';

export function getSealInfoDataByBaseId(baseId: number): SealRow & { base_id: number } | null {
  const row = tables().getHeroSealInfoData()[baseId];
  return row ? { ...row, base_id: baseId } : null;
}

/** The row of a seal's level of strengthening or refining. */
function levelRow(rows: Record<string, SealLevelRow>, baseId: number, level: number): SealLevelRow | undefined {
  const item = itemOf({ base_id: baseId });
  return item && rows[sealLevelKey(item, level)];
}

/** A level of strengthening: what the next one costs, and what this one gives. */
export const getSealLevUpData = (baseId: number, level: number): SealLevelRow | undefined =>
  levelRow(tables().getHeroSealLevUpData(), baseId, level);
/** The same of refining. */
export const getSealJlData = (baseId: number, level: number): SealLevelRow | undefined =>
  levelRow(tables().getHeroSealJlData(), baseId, level);

/** The seals, as they were found, that the next refining uses up. */
export function neededCopies(baseId: number, level: number): { base_id: number; num: number } | undefined {
  const copies = copiesOf(getSealJlData(baseId, level) ?? {});
  const base_id = copies && tables().getHeroSealMapData()[10 * baseId + copies.color]?.to_bid;
  return base_id ? { base_id, num: copies.count } : undefined;
}

const listOf = (attributes: AttributeMap | undefined): Attribute[] | null =>
  attributes ? Object.entries(attributes).map(([key, value]) => ({ key: Number(key), value })) : null;

/** What a level of strengthening, or of refining, adds. */
export function getSealStrengAttr(baseId: number, level: number): Attribute[] | null {
  return listOf(getSealLevUpData(baseId, level)?.attr);
}
export function getSealJlAttr(baseId: number, level: number): Attribute[] | null {
  return listOf(getSealJlData(baseId, level)?.attr);
}

// ---- spirits

/** The highest spirit level of a colour. */
export function gMgMaxLev(color: number): number {
  return tables().gMgMLevCfg()[color]?.lev_max ?? 0;
}

export function getMgLevDt(color: number, level: number): SealSpiritRow | null {
  return tables().getMgLevCfg()[10000 * color + level] ?? null;
}

export function gMgJhDt(key: number, color: number): SealActivationRow | undefined {
  return tables().getMgJhCfg()[10000 * color + key];
}

export function cActivate(attribute: number, color: number, passed: number): { activate: boolean; lev: number } | null {
  return activationOf(tables().getMgJhCfg(), attribute, color, passed);
}

// ---- comparison

/** The combat power of a seal. Its levels raise the attributes that it has by itself, and bring no others. */
export function getSealBasePower(seal: Piece): number {
  const item = itemOf(seal);
  if (!item) return 0;
  const levels = [
    getSealLevUpData(seal.base_id, levelOf(seal, IEquipAttrType.sealStren)),
    getSealJlData(seal.base_id, levelOf(seal, IEquipAttrType.sealRefine)),
    getMgLevDt(item.color, levelOf(seal, IEquipAttrType.mgLev)),
  ];
  return getFighting2(GETATTRLISTBYATTR(item.attr).map(({ key, value }) => ({
    key, value: levels.reduce((sum, row) => sum + (row?.attr[key] ?? 0), value),
  })));
}

/** Whether the second seal is better: in colour, and among equals in either level. */
export function getSealComparison(first: Piece, second: Piece): boolean {
  const [color, otherColor] = [first, second].map(colorOf);
  if (!color || !otherColor) return false;
  if (color !== otherColor) return otherColor > color;
  return [IEquipAttrType.sealRefine, IEquipAttrType.sealStren].some(kind => levelOf(second, kind) > levelOf(first, kind));
}

/** What the step from a level to the next one costs. */
export const costsOf = (row: object | null | undefined): { base_id: number; quantity: number }[] =>
  (toRewardList(row, 'loss') ?? []).flatMap(one => one?.base_id ? { base_id: one.base_id, quantity: one.quantity } : []);
