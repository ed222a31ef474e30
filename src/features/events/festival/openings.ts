/** Operations of the festivals' controller: the hall, and its popups. */
import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { openHall } from '../halls/openHall.ts';
import { FESTIVAL_STAGE_PREVIEW_EVT } from './MidAutumnActivityConst.ts';
import { festivalPages } from './pages.ts';

export function openMidAutumnActivityUi(tab?: number): void {
  openHall(g.MidAutumnActivityCtrl, ViewConst.midAutumnActivityUi, festivalPages, ['festival.json'], tab);
}

/** Links name a tab. */
export function selectTab(tab: number): void {
  openMidAutumnActivityUi(tab);
}

/** What so many days of recharging bring. */
export function openAwardPreviewUi(day: number): void {
  const { MidAutumnActivityCtrl: ctrl } = g;
  ctrl.showViewThen(ViewConst.midAutumnActivityAwardPreviewUi, () => ctrl.sendEvent(FESTIVAL_STAGE_PREVIEW_EVT, day));
}
