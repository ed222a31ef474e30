import { g } from '../../core/g.ts';
import { ViewConst } from '../../core/view/ViewConst.ts';
import type { Answer } from '../../net/schema/index.ts';

/** The stars of a magic weapon; -1 before it is activated. */
export function getMagicWeaponStar(baseId: number): number {
  return g.HeroCtrl.magicWeaponDic.get(baseId) ?? -1;
}

/** All that are activated. */
export function rv32000({ magic_weapon_list }: Answer<32000>): void {
  g.HeroCtrl.magicWeaponDic = new Map(magic_weapon_list.map(({ item_id, star }) => [item_id, star]));
}

/** One more is. */
export function rv32002({ res, msg, item_id, star }: Answer<32002>): void {
  if (res) g.HeroCtrl.magicWeaponDic.set(item_id, star);
  else g.GlobalCtrl.showErrorMsg(msg);
}

/** Activates a magic weapon. */
export function send32002(baseId: number): void {
  g.NetMgr.sendMsg(32002, { item_id: baseId });
}

export function openMagicWeaponUpStarUi(baseId: number): void {
  g.ViewMgr.showView(ViewConst.magicWeaponUpStarUi, [], baseId);
}

export function openMagicWeaponTips(weapon: object): void {
  g.ViewMgr.showView(ViewConst.magicWeaponTips, [], weapon);
}
