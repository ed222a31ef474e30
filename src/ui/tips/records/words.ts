/** What several tips write alike. */
import { AttVo } from '../../../core/role/AttVo.ts';
import { GETATTRNAME } from '../../../core/role/AttrNameConst.ts';

/** What is reached, and what isn't yet. */
export const reachedColor = 0x2d8948;
export const comingColor = 0x7689b8;

/** A line of its own colour. */
export interface TipLine {
  txt: string;
  color?: number;
}

/** One for each level, in the colour of those that are reached. */
export function levelLine(txt: string, isReached: boolean): TipLine {
  return { txt, color: isReached ? reachedColor : comingColor };
}

/** A value in full, rates as percentages. */
export function valueText(key: number, value: number): string {
  return AttVo.getShowValueStr(key, value, undefined, false);
}

export function attributeText(key: number, value: number): string {
  return `${GETATTRNAME(key)}：${valueText(key, value)}`;
}
