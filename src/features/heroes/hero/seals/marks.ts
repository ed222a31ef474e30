/** When something can be done for a hero's seals: red marks. */
import { g } from '../../../../core/g.ts';
import { IEquipAttrType } from '../../../../core/global/ComCt.ts';
import { EItmGp } from '../../../../core/lists/BackpackConst.ts';
import { spiritLevelKey } from '../../../../core/lists/HeroConst.ts';
import { FunOpenType } from '../../../../core/role/FunOpenConst.ts';
import { BASE_ID_DESTINY } from '../../../../ui/item/PropsConst.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { canPay, itemOf, levelOf, type Piece } from '../gear/pieces.ts';
import {
  costsOf, getMgLevDt, getSealComparison, getSealInfoDataByBaseId, getSealJlData, getSealLevUpData, gMgMaxLev, neededCopies,
} from './rows.ts';

/** Whether a seal can be strengthened now. */
export function checkSealStrengLevUpRed(baseId: number, level: number): boolean {
  const row = getSealLevUpData(baseId, level);
  return !!row && level < (getSealInfoDataByBaseId(baseId)?.max_lev ?? 0) && canPay(row, 'loss');
}

/** Whether it can be refined now; that may take other seals of its family, as they were found. */
export function checkSealJlUpRed(baseId: number, level: number): boolean {
  const row = getSealJlData(baseId, level);
  if (!row || level >= (getSealInfoDataByBaseId(baseId)?.max_refine_lev ?? 0)) return false;
  const copies = neededCopies(baseId, level);
  return (!copies || g.PropsCtrl.findSealGoodsNum(copies.base_id) >= copies.num) && canPay(row, 'loss');
}

/** Whether its spirit can rise now. */
export function checkMgRed(seal: Piece): boolean {
  const role = g.RoleCtrl.getRoleInfo();
  const item = itemOf(seal);
  if (!role || !item || role.lev < g.GlobalCtrl.gConstVByK(spiritLevelKey)) return false;
  const level = levelOf(seal, IEquipAttrType.mgLev);
  return level < gMgMaxLev(item.color)
    && costsOf(getMgLevDt(item.color, level)).some(one => one.base_id === BASE_ID_DESTINY && one.quantity <= role.destiny);
}

/** Whether it can grow in one of these ways. */
export const canSealGrow = (seal: Piece): boolean =>
  checkSealStrengLevUpRed(seal.base_id, levelOf(seal, IEquipAttrType.sealStren))
  || checkSealJlUpRed(seal.base_id, levelOf(seal, IEquipAttrType.sealRefine)) || checkMgRed(seal);

/** Whether the bag holds a better seal for its place. */
export function checkSealGhRed(seal: Piece): boolean {
  const item = itemOf(seal);
  return !!item && g.PropsCtrl.findGoodsByGroupAndType(item.group, item.type)
    .some(one => itemOf(one)?.realm === item.realm && getSealComparison(seal, one));
}

/** What is to be done in a place for seals: something can be put on, or what is worn can grow or be replaced. */
export function sealPlaceRed({ seal_list, realm }: Pick<HeroVo, 'seal_list' | 'realm'>, pos: number): boolean {
  const worn = seal_list.find(one => one.pos === pos);
  return worn ? canSealGrow(worn) || checkSealGhRed(worn) : g.PropsCtrl.findSealGoodsByGroupAndTypeAndRealm2(EItmGp.gp22, pos, realm);
}

/** The badge of the hero's tab. */
export function getSealRedByHero(hero: HeroVo): boolean {
  return g.FunOpenCtrl.check(FunOpenType.MI_BAO, false) && [1, 2].some(pos => sealPlaceRed(hero, pos));
}
