import { g } from '../core/g.ts';
import { ViewConst } from '../core/view/ViewConst.ts';

/** Opens a hero's page in the handbook. */
export function opHeroHBMUi(_hero: { base_id: number }, _open = true, _showButton = true): void {
  g.ViewMgr.showView(ViewConst.heroHandBookMainUi);
}
