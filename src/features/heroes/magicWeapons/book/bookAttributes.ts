/** What the book of magic weapons does for all heroes. */
import { g } from '../../../../core/g.ts';
import { MAGIC_WEAPON_ATT_ID_1 } from '../../../../core/lists/HeroConst.ts';
import { type AttributeMap, magicWeaponAllAttrNameArr } from '../../../../core/role/AttrNameConst.ts';
import { AttVo } from '../../../../core/role/AttVo.ts';

/** By its points and by its level; nothing while a table lacks one of the two. */
export function bookAttributes(): AttributeMap | undefined {
  const { magicWeaponLv, magicWeaponVal } = g.HeroCtrl;
  const each = g.HeroCtrl.getCurlModel().getMagicWeaponBookValAttVo(MAGIC_WEAPON_ATT_ID_1)?.attr;
  const level = g.HeroCtrl.getCurlModel().getMagicWeaponBookVo(magicWeaponLv)?.attr;
  if (!each || !level) return undefined;
  return Object.fromEntries(magicWeaponAllAttrNameArr.map(id => [id, magicWeaponVal * (each[id] ?? 0) + (level[id] ?? 0)]));
}

/** Attributes of a map, in an order, ready to be shown; those that it lacks as 0. */
export const shownAttributes = (values: AttributeMap, ids: readonly number[]) => ids.map(attId => {
  const attVo = new AttVo();
  attVo.updateCommonAtt(attId, values[attId]);
  return { attId, attVo };
});
