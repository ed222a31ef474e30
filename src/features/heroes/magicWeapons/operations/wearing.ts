/** Magic weapons on heroes: each hero has eight places, and each weapon serves so many heroes at once. */
import { g } from '../../../../core/g.ts';
import { embattleType } from '../../../../core/lists/EmbattleConst.ts';
import { MAGIC_WEAPON_MAX_POS_NUM } from '../../../../core/lists/HeroConst.ts';
import type { HeroVo } from '../../hero/roster/HeroVo.ts';
import { tables } from '../../hero/kinds/tables.ts';
import type { MagicWeaponStarRow } from './MagicWeaponTables.ts';
import { getMagicWeaponStar } from './growth.ts';

/** A place for a magic weapon, and what a hero wears there. */
export interface HeroMagicWeaponItemVo {
  /** Tells the tip of a weapon where it was tapped. */
  kind: 'place';
  pos: number;
  equipVo?: HeroVo['magic_weapon_list'][number];
  /** The stars that open it, and those that the hero has. */
  openPosNeedStar: number;
  isOpen: boolean;
  heroStar: number;
  heroId: number;
  /** The stars of what is worn there; -1 for nothing. */
  equipStar: number;
  /** It is empty, and there is something for it. */
  isShowRed: boolean;
}

const places = Array.from({ length: MAGIC_WEAPON_MAX_POS_NUM }, (_, index) => index + 1);
/** Opens no place. */
const never = 99;

const isWornBy = ({ magic_weapon_list }: HeroVo, baseId: number) => magic_weapon_list.some(one => one.base_id === baseId);

export function getOpenPosNeedStar(place: number): number {
  return tables().getMagicWeaponPosVo(place)?.star ?? never;
}

/** The places of a hero in their order; without one all are closed. */
export function getHeroMagicWeaponList(hero: HeroVo | undefined): HeroMagicWeaponItemVo[] {
  return places.map(pos => {
    const equipVo = hero?.magic_weapon_list.find(one => one.pos === pos);
    const openPosNeedStar = getOpenPosNeedStar(pos);
    const { star: heroStar, id: heroId } = hero ?? { star: 0, id: 0 };
    return {
      kind: 'place', pos, equipVo, openPosNeedStar, isOpen: heroStar >= openPosNeedStar, heroStar, heroId,
      equipStar: equipVo ? getMagicWeaponStar(equipVo.base_id) : -1, isShowRed: checkHeroMagicWeaponWearRed(hero, pos),
    };
  });
}

/** The row of an activated weapon as it is now. */
function present(baseId: number): MagicWeaponStarRow | undefined {
  return tables().getMagicWeaponUpStarVoBy_BaseId_Star(baseId, getMagicWeaponStar(baseId));
}

/** Counts anew who wears what, and which weapons could serve one hero more. */
export function updateAllMagicWeaponWearData(): void {
  const { wearMagicWeaponDic: wearers, magicWeaponDic } = g.HeroCtrl;
  wearers.clear();
  for (const { base_id } of Object.values(g.HeroCtrl.heroScmdDt ?? {}).flatMap(hero => hero.magic_weapon_list)) {
    wearers.set(base_id, (wearers.get(base_id) ?? 0) + 1);
  }
  g.HeroCtrl.magicWeaponCanWearArr = [...magicWeaponDic.keys()].sort((one, other) => one - other)
    .filter(baseId => (present(baseId)?.wear ?? 0) > (wearers.get(baseId) ?? 0));
}

/** Whether a hero of the main line-up has an open place with nothing in it, and there is something for it; 0 for any place. */
export function checkHeroMagicWeaponWearRed(hero: HeroVo | undefined, place = 0): boolean {
  if (!hero?.field_list.includes(embattleType.base)) return false;
  if (!g.HeroCtrl.magicWeaponCanWearArr.some(baseId => !isWornBy(hero, baseId))) return false;
  return (place ? [place] : places).some(pos => hero.star >= getOpenPosNeedStar(pos) && !hero.magic_weapon_list.some(one => one.pos === pos));
}

/** The weapons that a hero can wear, and perhaps does, the best first. */
export function getWearableMagicWeapons(hero: HeroVo): MagicWeaponStarRow[] {
  const others = Object.values(g.HeroCtrl.heroScmdDt ?? {}).filter(({ id }) => id !== hero.id);
  return tables().getMagicWeaponUpStarAllZeroArr().flatMap(({ base_id }) => present(base_id) ?? [])
    .filter(({ base_id, wear }) => others.filter(one => isWornBy(one, base_id)).length < wear)
    .sort((one, other) => other.color - one.color || other.star - one.star || one.base_id - other.base_id);
}

/** Puts the best into his open places, whatever he wears there; without any it asks for nothing. */
export function wearAllMagicWeapons(hero: HeroVo): void {
  const best = getWearableMagicWeapons(hero);
  const list = places.filter(pos => hero.star >= getOpenPosNeedStar(pos)).slice(0, best.length)
    .map((pos, index) => ({ pos, item_id: best[index].base_id }));
  if (list.length) g.HeroCtrl.send32005(hero.id, list, true);
}

export function takeOffAllMagicWeapons({ id, magic_weapon_list }: HeroVo): void {
  if (!magic_weapon_list.length) return g.ViewMgr.showTips('没有可卸下的法宝');
  g.HeroCtrl.send32006(id, magic_weapon_list.map(({ pos, base_id }) => ({ pos, item_id: base_id })), true);
}
