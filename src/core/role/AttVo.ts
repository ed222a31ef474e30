import * as StringUtil from '../text/StringUtil.ts';
import * as MathUtil from '../text/MathUtil.ts';
import { convertToChineseUnits } from '../utils/numbers.ts';
import { GETATTRNAME, ISSPECIALPROPETRY } from './attributes.ts';

/** An attribute, ready to be shown. */
export class AttVo {
  /** Its number. */
  key!: number;
  value!: number;
  valueStr = '';
  /** What it will be at the next step, and how much more that is. */
  nextValue = 0;
  addValue = 0;
  /** How many figures large values keep. */
  maxFixedNum = 4;
  /** Its place in the list that it came from. */
  index!: number;

  get attId(): number {
    return this.key;
  }

  get attName(): string {
    return GETATTRNAME(this.key);
  }

  getAttName(): string {
    return this.attName;
  }

  updateCommonAtt(id: number, value: number | undefined, abbreviate = true): void {
    this.key = id;
    this.value = value ?? 0;
    this.valueStr = AttVo.getShowValueStr(id, this.value, this.maxFixedNum, abbreviate);
  }

  /** Name and value as "{0}" and "{1}". */
  commonAttStr(format = '{0}:{1}'): string {
    return StringUtil.substitute(format, this.attName, this.valueStr);
  }

  /** Takes the next value from a map; 0 means that there is no next step, unless `force` says that it counts. */
  updateNextVo(next: Record<string, number> | null | undefined, force = false): void {
    this.updateNextVo1(next?.[this.key], force);
  }

  updateNextVo1(next: number | undefined, force = false): void {
    this.nextValue = next ?? 0;
    this.addValue = this.nextValue > 0 || force ? this.nextValue - this.value : 0;
  }

  /** Rates as percentages, the others shortened if they may be. */
  static getShowValueStr(id: number, value: number, digits = 4, abbreviate = true): string {
    if (ISSPECIALPROPETRY(id)) return `${MathUtil.formateRate(value / 100, 2)}%`;
    return abbreviate ? convertToChineseUnits(value, digits) : `${value}`;
  }
}
