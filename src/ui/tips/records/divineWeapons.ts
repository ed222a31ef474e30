/*
 * Makes the record for a divine weapon's tip. The level read from the item decides both what
 * strengthening adds to the attributes and which talents are open. A weapon that the item table
 * doesn't know still gets a record, with both lists empty.
 */
import { g } from '../../../core/g.ts';
import { GETATTRLISTBYATTR } from '../../../core/role/AttrNameConst.ts';
import { EWayType, type WayType } from '../TipsConst.ts';
import type { GearItem } from './items.ts';

/** A talent, and the level of the weapon that opens it. */
export interface WeaponTalent {
  lev: number;
  desc: string;
  isActivate: boolean;
}

export interface DivineWeaponTip {
  base_id: number;
  hero_id: number;
  wayType: WayType;
  itemShowData: GearItem | null;
  attr_list: { key: number; value: number }[];
  talent_list: WeaponTalent[];
}

export function getShenBingTipsData(
  base_id: number, hero_id = 0, wayType: WayType = EWayType.normal, itemShowData: GearItem | null = null,
): DivineWeaponTip {
  const row = g.PropsCtrl.getItemDataConfigByBaseId(base_id);
  const level = g.BackpackCtrl.gSbStrengLev(itemShowData);
  return {
    base_id, hero_id, wayType, itemShowData,
    attr_list: row ? attributesAt(row.attr, level) : [],
    talent_list: row ? talentsAt(base_id, level) : [],
  };
}

function attributesAt(own: Record<string, number>, level: number) {
  // Level 0 adds nothing, even if the table has a row for it.
  const gained = level ? g.HeroCtrl.getHeroShenBingStrengthenData(level)?.attr : undefined;
  // The gain is cut to a whole number before it is added: 100 and 50.9 make 150. An attribute that
  // only the gain has is left out.
  return GETATTRLISTBYATTR(own).map(({ key, value }) => ({ key, value: value + Math.trunc(gained?.[key] ?? 0) }));
}

/** One talent of each weapon is its own, in place of the common one of that level. */
function talentsAt(weaponId: number, level: number): WeaponTalent[] {
  const own = g.HeroCtrl.getHeroShenBingStrengthenTalentData(weaponId);
  return Object.entries(g.HeroCtrl.getCurlModel().getHeroShenBingTalentInfoData()).map(([key, { desc }]) => {
    const lev = Number(key);
    return { lev, desc: own?.lev === lev ? own.desc : desc, isActivate: level >= lev };
  });
}
