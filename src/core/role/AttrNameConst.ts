/** Everything about attributes: their numbers and names, what bonuses make of them, and lists for display. */
import { KeyLowerSorter } from '../utils/SortTools.ts';
import {
  ATT_BASE_RATIO, ATTR_POS_INDEX, BASE_ATTR_LIST, COMMON_ALL_ATT_ID_ARR, Player_defence_per, Player_phy_def, Player_spell_def,
} from './attributes.ts';
import { AttVo } from './AttVo.ts';

export * from './attributes.ts';

/** Values by attribute number; tables write the numbers as texts. */
export type AttributeMap = Record<string, number>;

/** The rate by which another attribute grows. */
const partners: Record<number, number> = { 11: 51, 13: 53, 29: 27, 30: 28 };

export function getId2PctId(id: number): number {
  return partners[id] ?? 0;
}

/** A value with its bonus; both defences grow by the general one too. With `write` the map keeps it. */
export function calOneRateAtt(attributes: AttributeMap, id: number, write = false): number {
  const base = attributes[id] ?? 0;
  const partner = getId2PctId(id);
  if (!partner) return base;
  const isDefence = id === Player_phy_def || id === Player_spell_def;
  const rate = ATT_BASE_RATIO + (attributes[partner] ?? 0) + (isDefence ? attributes[Player_defence_per] ?? 0 : 0);
  const value = Math.floor(base * (rate / ATT_BASE_RATIO));
  if (write) attributes[id] = value;
  return value;
}

export function calBaseKeyAttr(attributes: AttributeMap, ids: readonly number[] = BASE_ATTR_LIST): void {
  for (const id of ids) calOneRateAtt(attributes, id, true);
}

// ---- for display

/** The given attributes, or all that there are, in the usual order. */
export function getAttArr(attributes: AttributeMap, ids: readonly number[] = getMustShowArr(attributes)): AttVo[] {
  return ids.map(id => attVo(id, attributes[id]));
}

function attVo(id: number, value: number | undefined): AttVo {
  const vo = new AttVo();
  vo.updateCommonAtt(id, Math.trunc(value ?? 0));
  return vo;
}

/** The statistics that have a value. */
export function getMustShowArr(attributes: AttributeMap): number[] {
  return COMMON_ALL_ATT_ID_ARR.filter(id => Number(attributes[id]));
}

/** What the second map has more than the first, taken so many times; -1 adds the two. */
export function getComparePropertyVo(
  before: AttributeMap | null | undefined, after: AttributeMap | null | undefined, output: AttributeMap = {}, factor = 1,
  ids: readonly number[] = COMMON_ALL_ATT_ID_ARR,
): AttributeMap {
  for (const id of ids) output[id] = (after?.[id] ?? 0) - (before?.[id] ?? 0) * factor;
  return output;
}

/** A map's attributes in an order; with `all` also those that aren't in it, first. */
export function GETATTRLISTBYATTR(attributes: AttributeMap, all = false, order: readonly number[] = ATTR_POS_INDEX): AttVo[] {
  return Object.keys(attributes).map(Number)
    .map(id => Object.assign(attVo(id, attributes[id]), { index: order.indexOf(id) }))
    .filter(vo => all || vo.index >= 0)
    .sort(KeyLowerSorter('index'));
}
