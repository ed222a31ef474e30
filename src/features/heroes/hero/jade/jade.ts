import type { BagItemVo } from '../../../items/bag/BackpackCtrl.ts';
import { g } from '../../../../core/g.ts';
import { IEquipAttrType } from '../../../../core/global/ComCt.ts';
import { EItmGp } from '../../../../core/lists/BackpackConst.ts';
import { HERO_JADE_EVT, ICType } from '../../../../core/lists/HeroConst.ts';
import type { JadeInSlot } from '../../../../ui/heads/YsItemSlot.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { tables } from '../kinds/tables.ts';
import { colorOf, itemOf, levelOf, type Piece, type WornPiece } from '../gear/pieces.ts';
import type { JadePlaceRow, JadeRow } from '../gear/TrinketTables.ts';

/** A place for jade, and what a hero wears there. */
export interface HYsItSlotVo {
  pos: number;
  isOp: boolean;
  /** The role level and the star that open it. */
  opLv: number;
  opStar: number;
  heroId: number;
  itemDt?: JadeInSlot & { wType: number };
  /** What is written on a closed one, and how. */
  desc: string;
  style?: string;
}

const places = [1, 2, 3, 4, 5, 6, 7, 8];

const starOf = (jade: Piece) => levelOf(jade, IEquipAttrType.ysLev);

// ---- what jade is

/** The highest level of jade of a type and colour. */
export function gYsQhMLev(type: number, color: number): number {
  return Object.values(tables().getYsQhMaxCfg()).find(row => row.type === type && row.color === color)?.stren_lev ?? 0;
}

export function gYsBCfgBy(baseId: number, level: number): JadeRow | null {
  return tables().gYsBCfg()[100 * baseId + level] ?? null;
}

// ---- its places

export function ysCdtion(place: number): JadePlaceRow | undefined {
  return tables().getJadePosCfg()[place];
}

export function ysPosName(place: number): string {
  return ysCdtion(place)?.pos_name ?? '';
}

/** Whether the current hero can wear jade in a place. */
export function isOpYs(place: number): boolean {
  const row = ysCdtion(place);
  const hero = g.HeroCtrl.gCurHeroDt();
  return !!row && !!hero && g.RoleCtrl.getRoleLv() >= row.need_role_lev && hero.star >= row.need_star;
}

/** What the current hero wears in a place. */
export function gYsDt(place: number): WornPiece | null {
  return g.HeroCtrl.gCurHeroDt()?.ysList.find(one => one.pos === place) ?? null;
}

/** Tells the page of jade what a hero wears, as he is now. */
export function getYsUiDt(hero: HeroVo): void {
  const known = g.HeroCtrl.getHeroDataByHeroId(hero.id) ?? hero;
  g.HeroCtrl.sendEvent(HERO_JADE_EVT, known, places.map(place => slotOf(known, place)));
}

function slotOf(hero: HeroVo, pos: number): HYsItSlotVo {
  const { need_role_lev: opLv = 0, need_star: opStar = 0 } = ysCdtion(pos) ?? {};
  const isOp = isOpYs(pos);
  const worn = hero.ysList.find(one => one.pos === pos);
  const baseDt = worn && itemOf(worn);
  const itemDt = baseDt && { baseDt, baseId: worn.base_id, star: starOf(worn), wType: 1, exa: worn };
  // Who has the level lacks stars.
  const missing = g.RoleCtrl.getRoleLv() < opLv ? `${opLv}级解锁` : `${opStar}星解锁`;
  return { pos, isOp, opLv, opStar, heroId: hero.id, itemDt, ...isOp ? { desc: '' } : { desc: missing, style: 'newfontStyle41' } };
}

// ---- wearing it

/** The best jade of the bag for a place, if it beats the one that is worn there: colour counts before level. */
export function gBestYs(place: number, worn?: Piece | null): BagItemVo | null {
  if (!isOpYs(place)) return null;
  let best: BagItemVo | null = null;
  let [bestColor, bestLevel] = worn ? [colorOf(worn), starOf(worn)] : [0, 0];
  for (const jade of g.PropsCtrl.findGoodsByGroupAndType(EItmGp.gp25, place)) {
    const [color, level] = [colorOf(jade), starOf(jade)];
    if (color < bestColor || color === bestColor && level <= bestLevel) continue;
    [best, bestColor, bestLevel] = [jade, color, level];
  }
  return best;
}

/** Puts on the best of the bag, in all places at once. */
export function autoYsEq(): void {
  const hero = g.HeroCtrl.gCurHeroDt();
  const better = places.flatMap(pos => {
    const jade = gBestYs(pos, gYsDt(pos));
    return jade ? { pos, item_id: jade.id } : [];
  });
  if (!better.length) g.ViewMgr.showTips('没有更好的禁制可穿戴');
  else if (hero) send20050(hero.id, better);
}

/** Takes off all that the current hero wears. */
export function putOnYsEq(): void {
  if (g.HeroCtrl.gCurHeroDt()?.ysList.length) send20051(0);
}

/** Whether a jade is made for a hero: none is. */
export function gSyYsBoo(_hero: HeroVo, _baseId: number): boolean {
  return false;
}

/** Whether there is better jade for the current hero, or he wears some that can be strengthened. */
export function gYsRed(hero: HeroVo | null | undefined): boolean {
  return !!hero && places.some(place => gBestYs(place, gYsDt(place)) || g.HeroCtrl.gYsQhRed(place, gYsDt(place)));
}
export function cYsRed(hero: HeroVo | null | undefined): boolean {
  return gYsRed(hero);
}

// ---- screens

/** Offers a hero of the player's other jade for a place. */
export function opGhYs(heroId: number, place: number): void {
  const hero = g.HeroCtrl.getHeroDataByHeroId(heroId);
  if (hero) g.HeroCtrl.openHeroChoiceSilkUi(hero, place, ICType.ys);
}

/** Opens the book of jade. */
export function showYsBkUi(): void {
  g.BackpackCtrl.opYsBkUi();
}

// ---- requests

export function send20050(hero_id: number, wear_list: { pos: number; item_id: number }[]): void {
  g.NetMgr.sendMsg(20050, { hero_id, wear_list });
}
/** Takes jade off the current hero; place 0 is all of it. */
export function send20051(pos: number): void {
  const hero = g.HeroCtrl.gCurHeroDt();
  if (hero) g.NetMgr.sendMsg(20051, { hero_id: hero.id, pos });
}
/** Takes over what another hero wears. */
export function send20052(src_hero_id: number, src_pos: number, tar_hero_id: number, tar_pos: number): void {
  g.NetMgr.sendMsg(20052, { src_hero_id, src_pos, tar_hero_id, tar_pos });
}
/** Asks what the other heroes wear. */
export function send20053(hero_id: number): void {
  g.NetMgr.sendMsg(20053, { hero_id });
}
