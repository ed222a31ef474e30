/** Which flying swords a hero can wear, in two places: the second opens with his highest stars. */
import { g } from '../../../../core/g.ts';
import { IEquipAttrType } from '../../../../core/global/ComCt.ts';
import { EItmGp } from '../../../../core/lists/BackpackConst.ts';
import { EHrsOpT, HERO_SWORDS_EVT, OPEN_SUPER_STAR_STAR } from '../../../../core/lists/HeroConst.ts';
import { tabType } from '../../../../core/lists/ShopConst.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { openFeature } from '../../../../core/view/openFeature.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { tables } from '../kinds/tables.ts';
import { colorOf, levelOf, type Piece } from '../gear/pieces.ts';
import { heroesFor } from './rules.ts';
import { gHrsTlCfg, gHrsTrnRed } from './training.ts';

/** What counts when a hero is to wear a sword. */
type Rider = Pick<HeroVo, 'base_id' | 'star' | 'horse_list'>;

const places = [1, 2];

const wornAt = ({ horse_list }: Rider, place: number) => horse_list.find(one => one.pos === place);

/** His tab was chosen, or he has changed. */
export function opHrsH(hero: HeroVo): void {
  const skills = places.map(place => {
    const sword = wornAt(hero, place);
    return sword ? gHrsTlCfg(sword.base_id, levelOf(sword, IEquipAttrType.hrsStar))?.skill_desc ?? '' : '';
  });
  g.HeroCtrl.sendEvent(HERO_SWORDS_EVT, hero, skills, gHrsOpenT(hero), places.map(place => gHrsPosRed(hero, place)));
  g.HeroCtrl.sHrsBookRed();
}

/** Which places he has: one of `EHrsOpT`. */
export function gHrsOpenT({ star }: Rider): number {
  if (!g.RoleCtrl.getRoleInfo()) return EHrsOpT.close;
  return star >= OPEN_SUPER_STAR_STAR && g.FunOpenCtrl.check(FunOpenType.FEI_JIAN, false) ? EHrsOpT.all : EHrsOpT.two;
}

// ---- whom a sword suits

/** The heroes for whom it is made, as head cells show them. */
export function gHrsHeros(baseId: number): { base_id: number; lev: number; name: string; star: number; realm: number }[] {
  return heroesFor(tables().gHrsRdCfg(baseId) ?? { suit_hero: '' }).flatMap(base_id => {
    const hero = g.HeroCtrl.getHeroBaseByBaseId(base_id);
    return hero ? { base_id, lev: 0, name: hero.name, star: hero.star, realm: hero.realm } : [];
  });
}

/** Colour counts before stars, and these before the level. */
const ranks = [colorOf, (one: Piece) => levelOf(one, IEquipAttrType.hrsStar), (one: Piece) => levelOf(one, IEquipAttrType.hrsLv)];

function isBetter(sword: Piece, other: Piece): boolean {
  const rank = ranks.find(of => of(sword) !== of(other));
  return !!rank && rank(sword) > rank(other);
}

/** Whether a hero can wear a sword in a place; with `isToGain` only what is better than the one there. */
export function chkHrsSy(hero: Rider | null | undefined, sword: Piece | null | undefined, place: number, isToGain = true): boolean {
  const row = sword && tables().gHrsRdCfg(sword.base_id);
  if (!hero || !row) return false;
  const isSame = (one: Piece) => one.base_id === sword.base_id;
  const heroes = heroesFor(row);
  if (heroes.length && !heroes.includes(hero.base_id) || hero.horse_list.some(one => one.pos !== place && isSame(one))) return false;
  const worn = wornAt(hero, place);
  if (isToGain && worn && !isBetter(sword, worn)) return false;
  if (!row.wear_num || worn && isSame(worn)) return true;
  return g.HeroCtrl.getHeroDataByRealm(0).filter(({ horse_list }) => horse_list.some(isSame)).length < row.wear_num;
}

// ---- red marks

/** Whether the bag holds a sword that a hero would gain by in a place. */
export function chkHrsRd(hero: Rider, place: number): boolean {
  return g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp31).some(sword => chkHrsSy(hero, sword, place));
}

/** The same, if the place is open. */
export function gHrsRdRed(hero: Rider | null | undefined, place: number): boolean {
  const open = hero ? gHrsOpenT(hero) : EHrsOpT.close;
  return !!hero && (open === EHrsOpT.all || open === EHrsOpT.two && place === 1) && chkHrsRd(hero, place);
}

/** There is something to do in a place. */
export function gHrsPosRed(hero: Rider, place: number): boolean {
  const worn = wornAt(hero, place);
  return !!worn && gHrsTrnRed(worn) || gHrsRdRed(hero, place);
}

export function gHrsRed(hero: Rider): boolean {
  return places.some(place => gHrsPosRed(hero, place));
}

// ---- requests

/** Puts on one of the bag. */
export function sd20055(hero_id: number, pos: number, item_id: number): void {
  g.HeroCtrl.snMsg(20055, { hero_id, pos, item_id });
}
/** Takes one off. */
export function sd20056(hero_id: number, pos: number): void {
  g.HeroCtrl.snMsg(20056, { hero_id, pos });
}
/** Takes over what another hero wears. */
export function sd20057(src_hero_id: number, src_pos: number, tar_hero_id: number, tar_pos: number): void {
  g.HeroCtrl.snMsg(20057, { src_hero_id, src_pos, tar_hero_id, tar_pos });
}
/** Asks what the other heroes wear. */
export function sd20058(hero_id: number, pos: number): void {
  g.HeroCtrl.snMsg(20058, { hero_id, pos });
}

export function opHrsShopUi(): void {
  openFeature('ShopCtrl', 'openShopUi', tabType.hrs);
}
