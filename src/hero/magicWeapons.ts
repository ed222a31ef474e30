import { g } from '../core/g.ts';
import { ViewConst } from '../core/view/ViewConst.ts';

/** The stars of a magic weapon; -1 before it is activated. */
export function getMagicWeaponStar(baseId: number): number {
  return g.HeroCtrl.magicWeaponDic.get(baseId) ?? -1;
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
