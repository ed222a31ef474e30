/** Combat power: what each attribute is worth. */
const attrCoef: Record<string, number> = { 13: 1, 29: 3, 11: 0.15, 30: 3 };

export function getAttrCoef(id: number | string): number {
  return attrCoef[id] ?? 0;
}

/** Whole points only, for each attribute by itself. */
export function getAttrFighting(id: number | string, value: number): number {
  return Math.floor(getAttrCoef(id) * value);
}

/** The power of a map from attribute ids to values. */
export function getFighting(attributes: Record<string, number>): number {
  let sum = 0;
  for (const id in attrCoef) sum += getAttrFighting(id, attributes[id] ?? 0);
  return sum;
}

/** The same for a list. */
export function getFighting2(attributes: readonly { key: number; value: number }[]): number {
  return attributes.reduce((sum, { key, value }) => sum + getAttrFighting(key, value), 0);
}
