import { g } from '../../core/g.ts';
import { IEquipAttrType } from '../../core/global/ComCt.ts';
import { EItmGp } from '../../core/lists/BackpackConst.ts';
import { GETATTRLISTBYATTR, Player_dmg, Player_hp_max, SGC0 } from '../../core/role/AttrNameConst.ts';
import { FunOpenType } from '../../core/role/FunOpenConst.ts';
import { ViewConst } from '../../core/view/ViewConst.ts';
import type { HeroVo } from '../HeroVo.ts';
import { tables } from '../tables.ts';
import { canPay, colorOf, levelOf, type Piece, type WornPiece } from './pieces.ts';
import type { MountSkillRow } from './TrinketTables.ts';

/** What counts when a hero is to wear a mount. */
type Rider = Pick<HeroVo, 'base_id' | 'star' | 'horse_list'>;

const trainingOf = (mount: Piece) => levelOf(mount, IEquipAttrType.hrsLv);
const starOf = (mount: Piece) => levelOf(mount, IEquipAttrType.hrsStar);

// ---- what a mount gives

/** Its attributes; stars raise attack and life by one rate, the others by another. */
export function gHrsAttr({ baseId, hrsDt }: { baseId: number; hrsDt: Piece }): { key: number; curValue: number }[] {
  const color = colorOf({ base_id: baseId });
  const level = tables().gHrsLvCfg(1000 * color + trainingOf(hrsDt));
  const star = tables().gHrsCsStar(100 * color + starOf(hrsDt));
  return GETATTRLISTBYATTR(level?.attr ?? {}, true, SGC0).map(({ key, value }) => {
    const rate = key === Player_dmg || key === Player_hp_max ? star?.attr_per_1 : star?.attr_per_2;
    return { key, curValue: Math.round(value * (1 + Number(rate ?? 0) / 10000)) };
  });
}

export function gHrsMaxStar(): number {
  return tables().gHrsMaxStar();
}

/** The skill of a mount with so many stars. */
export function gHrsTlCfg(baseId: number, star = 0): MountSkillRow | undefined {
  return tables().gHrsTlCfg(100 * baseId + star);
}

// ---- whom it suits

const suited = (baseId: number) => tables().gHrsRdCfg(baseId)?.suit_hero.split(',').filter(Boolean).map(Number) ?? [];

/** The heroes for whom a mount is made, as head cells show them. */
export function gHrsHeros(baseId: number): { base_id: number; lev: number; name: string; star: number; realm: number }[] {
  return suited(baseId).flatMap(base_id => {
    const hero = g.HeroCtrl.getHeroBaseByBaseId(base_id);
    return hero ? { base_id, lev: 0, name: hero.name, star: hero.star, realm: hero.realm } : [];
  });
}

const ranks = [colorOf, starOf, trainingOf];

/** Colour counts before stars, and these before the level. */
function isBetter(mount: Piece, other: Piece): boolean {
  const rank = ranks.find(of => of(mount) !== of(other));
  return !!rank && rank(mount) > rank(other);
}

/** Whether a hero could wear a mount in a place and would gain by it. */
function suits(hero: Rider, mount: Piece, place: number): boolean {
  const row = tables().gHrsRdCfg(mount.base_id);
  const heroes = suited(mount.base_id);
  if (!row || heroes.length && !heroes.includes(hero.base_id)) return false;
  const isSame = (one: Piece) => one.base_id === mount.base_id;
  if (hero.horse_list.some(one => one.pos !== place && isSame(one))) return false;
  const worn = hero.horse_list.find(one => one.pos === place);
  if (worn && !isBetter(mount, worn)) return false;
  const wearers = g.HeroCtrl.getHeroDataByRealm(0).filter(one => one.horse_list.some(isSame));
  return !row.wear_num || wearers.length < row.wear_num || !!worn && isSame(worn);
}

// ---- red marks

/** Whether the bag holds a better mount for a hero's place; the second place opens late. */
export function gHrsRdRed(hero: Rider | null | undefined, place: number): boolean {
  if (!hero || place === 2 && !(hero.star > 15 && g.FunOpenCtrl.check(FunOpenType.FEI_JIAN))) return false;
  return g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp31).some(mount => suits(hero, mount, place));
}

/** Whether a mount can be trained: to its next level, or its next star. */
export function gHrsTrnRed(mount: Piece): boolean {
  return canLevelUp(mount) || canStarUp(mount);
}

function canLevelUp(mount: Piece): boolean {
  const level = trainingOf(mount);
  const row = tables().gHrsCsLvCfg(1000 * colorOf(mount) + level);
  return !!row && level < (tables().gHrsBsCfg(mount.base_id)?.max_lev ?? 0) && canPay(row, 'item_loss');
}

/** Only untrained copies are given up for a star. */
function canStarUp(mount: Piece): boolean {
  const row = tables().gHrsCsStar(100 * colorOf(mount) + starOf(mount));
  if (!row || starOf(mount) >= gHrsMaxStar()) return false;
  return g.PropsCtrl.findHrsNum(mount.base_id) >= (row.loss_other.self ?? 0) && canPay(row, 'item_loss');
}

// ---- requests and screens

/** Takes a mount off a hero. */
export function sd20056(heroId: number, place: number): void {
  g.NetMgr.sendMsg(20056, { hero_id: heroId, pos: place });
}

/** Opens the training of a worn mount. */
export function opHrsTrn(_mount: WornPiece): void {
  g.ViewMgr.showView(ViewConst.hrsTrn);
}

/** Offers to undo the training of a mount in the bag; one that has none gives nothing back. */
export function opHrsReUi(itemId: number): void {
  const mount = g.BackpackCtrl.gBagData().find(one => one.id === itemId);
  if (mount && trainingOf(mount) + starOf(mount)) g.ViewMgr.showView(ViewConst.hrsReUi);
}
