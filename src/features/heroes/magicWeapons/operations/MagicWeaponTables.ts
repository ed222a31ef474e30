import { ModelBase } from '../../../../core/mvc/ModelBase.ts';
import type { AttributeMap } from '../../../../core/role/AttrNameConst.ts';
import { keyedBy, marriageLine } from '../../../../core/utils/data.ts';
import type { WeaponCost } from './costs.ts';
import { fodder } from './costs.ts';

type Rows<Row> = Record<string, Row | undefined>;

/** A magic weapon with so many stars; with none it has just been activated. */
export interface MagicWeaponStarRow {
  base_id: number;
  star: number;
  /** Its grade. */
  color: number;
  /** What this star costs, and the same in pieces, once somebody has read it. */
  loss: string;
  lossList?: WeaponCost[];
  /** So many heroes can wear it at once. */
  wear: number;
  /** What this star adds to the points of the book. */
  manual_num: number;
  /** What it does for who wears it, in words and in numbers; those of the stars before are in it. */
  talent_desc: string;
  attr: AttributeMap;
}

/** Magic weapons that strengthen all heroes together, as soon as each of them has so many stars. */
export interface MagicWeaponResonanceRow {
  group_id: number;
  star: number;
  color: number;
  /** Which they are: "[id,id]", and the same as a list, once somebody has read it. */
  array: string;
  arrayList?: number[];
  attr: AttributeMap;
}

export interface MagicWeaponBookRow {
  lv: number;
  /** The points that this level asks for, all in all. */
  manual_num_sum: number;
  attr: AttributeMap;
}

/** The tables of magic weapons. */
export class MagicWeaponTables extends ModelBase {
  private weaponRows<Row>(name: string): Rows<Row> {
    return this.gConfData('magic_weapon_data_json', name) ?? {};
  }

  getMagicWeaponUpStarConfig(): Record<string, MagicWeaponStarRow> {
    return this.weaponRows<MagicWeaponStarRow>('magicWeaponUpStar') as Record<string, MagicWeaponStarRow>;
  }
  getMagicWeaponUpStarVo(key: number): MagicWeaponStarRow | undefined {
    return this.getMagicWeaponUpStarConfig()[key];
  }
  getMagicWeaponUpStarVoBy_BaseId_Star(baseId: number, star: number): MagicWeaponStarRow | undefined {
    return keyedBy(this.getMagicWeaponUpStarConfig(), 'base_id', 'star')[marriageLine(baseId, star)];
  }
  /** All weapons, each as it is when it has just been activated; or those of a grade. */
  getMagicWeaponUpStarAllZeroArr(): MagicWeaponStarRow[] {
    return Object.values(this.getMagicWeaponUpStarConfig()).filter(({ star }) => !star);
  }
  getMagicWeaponUpStarArrByColor(color: number): MagicWeaponStarRow[] {
    return this.getMagicWeaponUpStarAllZeroArr().filter(row => row.color === color);
  }
  /** What stands in for weapons of a grade where they are material. */
  getMagicWeaponUpStarColorGouLiangArr(color: number): readonly number[] {
    return fodder[color] ?? [];
  }

  getMagicWeaponResonanceConfig(): Record<string, MagicWeaponResonanceRow> {
    return this.weaponRows<MagicWeaponResonanceRow>('magicWeaponResonance') as Record<string, MagicWeaponResonanceRow>;
  }
  getMagicWeaponResonanceVo(key: number): MagicWeaponResonanceRow | undefined {
    return this.getMagicWeaponResonanceConfig()[key];
  }
  getMagicWeaponResonanceVoBy_GroupId_Star(groupId: number, star: number): MagicWeaponResonanceRow | undefined {
    return keyedBy(this.getMagicWeaponResonanceConfig(), 'group_id', 'star')[marriageLine(groupId, star)];
  }
  /** The groups of a grade, each as it begins. */
  getMagicWeaponResonanceArrByColor(color: number): MagicWeaponResonanceRow[] {
    return Object.values(this.getMagicWeaponResonanceConfig()).filter(row => !row.star && row.color === color);
  }
  getMagicWeaponResonanceArrByGroup(groupId: number): MagicWeaponResonanceRow[] {
    return Object.values(this.getMagicWeaponResonanceConfig()).filter(row => row.group_id === groupId);
  }
  getMagicWeaponResonanceGroupDic(): Record<number, MagicWeaponResonanceRow[]> {
    const groups: Record<number, MagicWeaponResonanceRow[]> = {};
    for (const row of Object.values(this.getMagicWeaponResonanceConfig())) (groups[row.group_id] ??= []).push(row);
    return groups;
  }

  /** By level, from 0 on. */
  getMagicWeaponBookConfig(): Rows<MagicWeaponBookRow> {
    return this.weaponRows('magicWeaponBook');
  }
  getMagicWeaponBookVo(level: number): MagicWeaponBookRow | undefined {
    return this.getMagicWeaponBookConfig()[level];
  }
  getMagicWeaponBookListArr(): MagicWeaponBookRow[] {
    return Object.values(this.getMagicWeaponBookConfig()) as MagicWeaponBookRow[];
  }
  /** What each point of the book gives. */
  getMagicWeaponBookValAttConfig(): Rows<{ attr: AttributeMap }> {
    return this.weaponRows('magicWeaponBookValAtt');
  }
  getMagicWeaponBookValAttVo(key: number): { attr: AttributeMap } | undefined {
    return this.getMagicWeaponBookValAttConfig()[key];
  }

  /** The places of a hero, and the stars that open them. */
  getMagicWeaponPosConfig(): Rows<{ star: number }> {
    return this.weaponRows('magicWeaponPos');
  }
  getMagicWeaponPosVo(place: number): { star: number } | undefined {
    return this.getMagicWeaponPosConfig()[place];
  }
}
