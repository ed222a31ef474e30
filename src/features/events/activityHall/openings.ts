/** Operations of the hall's controller: the hall, and the one for new servers. */
import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { openHall } from '../halls/openHall.ts';
import { limitedPages, newServerPages } from './pages.ts';

export function openDesenoActivityUi(tab?: number): void {
  openHall(g.DesenoActivityCtrl, ViewConst.desenoActivityUi, limitedPages, ['welfare.json'], tab);
}

export function openNewActivityMainUI(tab?: number): void {
  openHall(g.DesenoActivityCtrl, ViewConst.newActivityMainUi, newServerPages, ['welfare.json'], tab);
}
