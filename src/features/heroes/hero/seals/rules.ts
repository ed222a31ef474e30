/** What the client and the zone reckon alike about seals. */
import { type AttributeMap, GETATTRLISTBYATTR } from '../../../../core/role/AttrNameConst.ts';
import type { SealActivationRow, SealMasterRow } from '../gear/TrinketTables.ts';

type Rows<Row> = Record<string, Row>;

/** The key of a seal's level in the tables of strengthening and of refining. */
export const sealLevelKey = ({ type, color }: { type: number; color: number }, level: number): number => 10000 * type + 1000 * color + level;

/** The master level that a hero has by the lower level of its two seals. */
export function masterLevelAt(rows: Rows<SealMasterRow>, level: number): number {
  return Math.max(0, ...Object.entries(rows).filter(([, row]) => targetOf(row) <= level).map(([master]) => Number(master)));
}

/** The level that both seals must have for a master level. */
export const targetOf = (row: SealMasterRow): number => row.stren_lev ?? row.refine_lev ?? 0;

/** The seals that the next refining uses up: a colour, and how many. */
export function copiesOf({ num }: { num?: string }): { color: number; count: number } | undefined {
  const [color, count] = num?.match(/\d+/g)?.map(Number) ?? [];
  return count ? { color, count } : undefined;
}

const displayOrder = [13, 29, 30, 11, 82, 79, 77, 78, 53, 27, 28, 51, 22, 23, 18, 70];

/** The attributes of the first map, or else of the second, with what both add to them, in the order of display. */
export function getAttrLs(first: AttributeMap = {}, second: AttributeMap = {}): { key: number; value: number; index: number }[] {
  const [shown, more] = Object.keys(first).length ? [first, second] : [second, first];
  return GETATTRLISTBYATTR(shown, true, displayOrder)
    .map(({ key, value, index }) => ({ key, value: value + (more[key] ?? 0), index }));
}

/** How many floors of the camp towers an attribute takes before it counts, and whether that many were passed. */
export function activationOf(rows: Rows<SealActivationRow>, attribute: number, color: number, passed: number): { activate: boolean; lev: number } | null {
  const row = Object.values(rows).find(one => one.color === color && attribute in one.attr);
  return row ? { activate: passed >= row.min_sum_pass_fb, lev: row.min_sum_pass_fb } : null;
}
