import { g } from '../../core/g.ts';
import { HSBMLEV_SGC } from '../../core/lists/HeroConst.ts';
import { ViewConst } from '../../core/view/ViewConst.ts';
import { BASE_ID_COMMON_MAGICAL } from '../../ui/item/PropsConst.ts';
import { tables } from '../tables.ts';
import { canPay, type Piece, wearer } from './pieces.ts';
import type { WeaponLevelRow, WeaponTalentRow } from './TrinketTables.ts';

export function getHeroShenBingStrengthenData(level: number): WeaponLevelRow | undefined {
  return tables().getHeroShenBingStrengthenData()[level];
}

/** The talent that only this weapon has. */
export function getHeroShenBingStrengthenTalentData(weaponId: number): WeaponTalentRow | undefined {
  return tables().getHeroShenBingStrengthenTalentData()[weaponId];
}

/** The hero whose weapon it is. */
export function getHeroBaseIdByShenBingBaseId(weaponId: number): number | null {
  const owner = Object.entries(tables().gHSBBDt()).find(([, row]) => row.weapon_id === weaponId);
  return owner ? Number(owner[0]) : null;
}

/** Whether a weapon is still of use: its hero fights, and wears none, or one that can be strengthened. */
export function getWeaponeHeroStatusById(weaponId: number): boolean {
  const owner = getHeroBaseIdByShenBingBaseId(weaponId);
  const hero = g.HeroCtrl.mainSzHeroList.find(one => one.base_id === owner);
  const [worn] = hero?.weapon_list ?? [];
  return !!hero && (!worn || g.BackpackCtrl.gSbStrengLev(worn) < HSBMLEV_SGC);
}

/** Whether the bag holds the same weapon, strengthened further. */
export function getShenBingChangeRed(weapon: Piece | null | undefined, level: number): boolean {
  return !!weapon && g.PropsCtrl.findGoodsByBaseId(weapon.base_id).some(one => g.BackpackCtrl.gSbStrengLev(one) > level);
}

/** Whether the next level of a worn weapon can be paid; a universal material stands in for missing copies. */
export function getShenBingStrengRed(_heroBaseId: number | null, weapon: Piece | null | undefined, level: number): boolean {
  const row = getHeroShenBingStrengthenData(level);
  if (!weapon || !row || level >= HSBMLEV_SGC) return false;
  const copies = g.PropsCtrl.findShenBingGoodsNum(weapon.base_id) + g.PropsCtrl.findShenBingGoodsNum(BASE_ID_COMMON_MAGICAL);
  return copies >= row.num && canPay(row, 'loss');
}

/** Takes the divine weapon off the current hero. */
export function send20021(place: number): void {
  const hero = wearer();
  if (hero) g.NetMgr.sendMsg(20021, { hero_id: hero.id, pos: place });
}

// ---- the screens that strengthen a worn weapon, and recycle one of the bag

export function openShenBingStrengthenUi(_weapon: object): void {
  g.ViewMgr.showView(ViewConst.shenBingStrengthenUi);
}

export function openShenBingResolvetUi(_weapon: Piece): void {
  g.ViewMgr.showView(ViewConst.shenBingResolveUi);
}
