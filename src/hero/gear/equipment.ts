import { g } from '../../core/g.ts';
import { EItmGp } from '../../core/lists/BackpackConst.ts';
import { equipTypeList } from '../../core/lists/HeroConst.ts';
import { ViewConst } from '../../core/view/ViewConst.ts';
import { wearer } from './pieces.ts';

/** The place for an item (`equipTypeList`); 0 for what isn't worn there. */
export function getHeroEquipType(group: number, type: number): number {
  if (group === EItmGp.gp3 && type >= equipTypeList.wuqi && type <= equipTypeList.xiezi) return type;
  if (group === EItmGp.gp22 && type === 1) return equipTypeList.seal1;
  if (group === EItmGp.gp22 && type === 2) return equipTypeList.seal2;
  return 0;
}

/** Offers what the current hero could wear in a place. */
export function opHCiceEUi(_place: number): void {
  g.ViewMgr.showView(ViewConst.heroChoiceEquipUi);
}

/** Takes a piece of equipment off the current hero. */
export function send20011(equipmentId: number): void {
  const hero = wearer();
  if (hero) g.NetMgr.sendMsg(20011, { hero_id: hero.id, eqm_id: equipmentId });
}
