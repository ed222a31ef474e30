import { g } from '../core/g.ts';
import { ViewConst } from '../core/view/ViewConst.ts';

/** Asks which skins of a hero the player has. */
export function send20045(baseId: number): void {
  g.NetMgr.sendMsg(20045, { hero_base_id: baseId });
}

/** The skin that a kind of hero wears; 0 for its own looks. */
export function getSkinId(baseId: number): number {
  return g.HeroCtrl.weaSkinList.find(one => one.base_id === baseId)?.skin_id ?? 0;
}

/** Shows the skin that an item holds. */
export function openSkinShowUi(_item: { base_id: number }): void {
  g.ViewMgr.showView(ViewConst.heroSkinShowUi);
}
