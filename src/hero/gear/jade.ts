import type { BagItemVo } from '../../bag/BackpackCtrl.ts';
import { g } from '../../core/g.ts';
import { IEquipAttrType } from '../../core/global/ComCt.ts';
import { EItmGp } from '../../core/lists/BackpackConst.ts';
import { ICType } from '../../core/lists/HeroConst.ts';
import { ViewConst } from '../../core/view/ViewConst.ts';
import type { ItemRow } from '../../ui/item/PropsCtrl.ts';
import { tables } from '../tables.ts';
import { colorOf, itemOf, levelOf, type Piece } from './pieces.ts';
import type { JadeRow } from './TrinketTables.ts';

const starOf = (jade: Piece) => levelOf(jade, IEquipAttrType.ysLev);
const experienceOf = (jade: Piece) => levelOf(jade, IEquipAttrType.ysExp);

/** The highest level of jade of a type and colour. */
export function gYsQhMLev(type: number, color: number): number {
  return Object.values(tables().getYsQhMaxCfg()).find(row => row.type === type && row.color === color)?.stren_lev ?? 0;
}

export function gYsBCfgBy(baseId: number, level: number): JadeRow | null {
  return tables().gYsBCfg()[100 * baseId + level] ?? null;
}

/** Whether the current hero can wear jade in a place. */
export function isOpYs(place: number): boolean {
  const row = tables().getJadePosCfg()[place];
  const hero = g.HeroCtrl.gCurHeroDt();
  return !!row && !!hero && g.RoleCtrl.getRoleLv() >= row.need_role_lev && hero.star >= row.need_star;
}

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

/** The row of a jade's level. */
function levelRow({ type, color }: ItemRow, level: number) {
  const kind = tables().getJadeTypeCfg()[type]?.jade_type ?? 0;
  return tables().getJadeLevCfg()[1000 * kind + 100 * color + level];
}

/** The experience that one piece gives as material. */
export function gYsExp(material: Piece): number {
  const item = itemOf(material)!;
  if (item.group === EItmGp.gp26) return tables().getJadeExpCfg()[material.base_id]?.exp ?? 0;
  const row = levelRow(item, starOf(material));
  return row ? row.back_exp + experienceOf(material) : 0;
}

/** Whether the bag holds enough material to take a worn jade to its next level. */
export function gYsQhRed(_place: number, jade?: Piece | null): boolean {
  const item = jade && itemOf(jade);
  if (!item || starOf(jade) >= gYsQhMLev(item.type, item.color)) return false;
  const next = levelRow(item, starOf(jade));
  const materials = [EItmGp.gp26, EItmGp.gp25].flatMap(group => g.PropsCtrl.findGoodsByGroupAndType(group, item.type));
  const owned = materials.reduce((sum, one) => sum + one.quantity * gYsExp(one), 0);
  return !!next && owned >= next.exp - experienceOf(jade);
}

/** Offers a hero of the player's other jade for a place. */
export function opGhYs(heroId: number, place: number): void {
  const hero = g.HeroCtrl.getHeroDataByHeroId(heroId);
  if (hero) g.HeroCtrl.openHeroChoiceSilkUi(hero, place, ICType.ys);
}

/** Opens the strengthening of a jade that a hero wears. */
export function opHYsQhUi(heroId: number, jadeId: number): void {
  const jade = g.HeroCtrl.getHeroDataByHeroId(heroId)?.ysList.find(one => one.id === jadeId);
  if (jade) g.ViewMgr.showView(ViewConst.hYsQhUi);
}

/** Takes jade off the current hero; place 0 is all of it. */
export function send20051(place: number): void {
  const hero = g.HeroCtrl.gCurHeroDt();
  if (hero) g.NetMgr.sendMsg(20051, { hero_id: hero.id, pos: place });
}
