/** How god animals strengthen heroes: the screens and the zone reckon alike. */
import type { AttributeMap } from '../../../core/role/AttrNameConst.ts';
import { ATT_BASE_RATIO, ATTR_POS_INDEX } from '../../../core/role/attributes.ts';
import type { BaseRow, LevelRow, StarRow } from './GAModel.ts';

/** The places of those that strike along. */
export const MPOS_SGC = 6;
/** The highest star. */
export const MSTLV_SGC = 5;

/** All heroes gain so much of each that is deployed. */
const sharePerPlace = .2 / MPOS_SGC;

/** The main attributes of one at a level and star. */
export function attributesAt({ base_attr }: BaseRow, level: LevelRow | undefined, { attr_per }: StarRow): AttributeMap {
  return Object.fromEntries(ATTR_POS_INDEX.filter(key => key in base_attr).map(key => {
    const value = base_attr[key] + Math.trunc(level?.attr[key] ?? 0);
    return [key, Math.floor(value + value * attr_per / ATT_BASE_RATIO)];
  }));
}

/** What all heroes gain by those that are deployed. */
export function shareOfHeroes(deployed: readonly AttributeMap[]): AttributeMap {
  return Object.fromEntries(ATTR_POS_INDEX.map(key =>
    [key, Math.floor(deployed.reduce((sum, attributes) => sum + (attributes[key] ?? 0), 0) * sharePerPlace)]));
}
