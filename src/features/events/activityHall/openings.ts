/** Operations of the hall's controller: the hall, and the one for new servers. */
import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { openHall } from '../halls/openHall.ts';
import { limitedPages, newServerPages } from './pages.ts';

/** Links also name tabs whose pages are still to come. */
export function openDesenoActivityUi(tab?: number): void {
  if (tab && !limitedPages.some(({ idx }) => idx === tab)) return g.ViewMgr.showTips('暂未开放');
  openHall(g.DesenoActivityCtrl, ViewConst.desenoActivityUi, limitedPages, ['welfare.json'], tab);
}

export function openNewActivityMainUI(tab?: number): void {
  openHall(g.DesenoActivityCtrl, ViewConst.newActivityMainUi, newServerPages, ['welfare.json'], tab);
}
