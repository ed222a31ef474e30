/** Operations of the hall's controller: the hall, and the one for new servers. */
import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { openHall } from '../halls/openHall.ts';
import { tabType } from './DesenoActivityConst.ts';
import { limitedPages, newServerPages } from './pages.ts';

/** The levels from which players draw there. */
function levelFor(tab?: number): number {
  const { wishes, swords } = g.DesenoActivityCtrl.getCurlModel();
  if (tab === tabType.pjSetis) return wishes.setting('point_hero_role_lev') ?? 0;
  return tab === tabType.charger ? swords.setting('horse_draw_role_lev') ?? 0 : 0;
}

export function openDesenoActivityUi(tab?: number): void {
  if (g.RoleCtrl.getRoleLv() < levelFor(tab)) return g.ViewMgr.showTips(`${levelFor(tab)}级开启`);
  openHall(g.DesenoActivityCtrl, ViewConst.desenoActivityUi, limitedPages, ['welfare.json', 'desenoActivity.json'], tab);
}

/** Pages lead to each other. */
export function addAssets2(tab: number): void {
  openDesenoActivityUi(tab);
}

export function openNewActivityMainUI(tab?: number): void {
  openHall(g.DesenoActivityCtrl, ViewConst.newActivityMainUi, newServerPages, ['welfare.json'], tab);
}
