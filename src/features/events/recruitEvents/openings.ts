/** Operations of the events' controller: the hall where heroes are recruited, and its popups. */
import { g } from '../../../core/g.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { openHall } from '../halls/openHall.ts';
import { feastPages } from './pages.ts';

export function showSwingGiftMainUi(tab?: number): void {
  openHall(g.SwingGiftCtrl, ViewConst.swingGiftMainUi, feastPages, ['swingGift.json', 'desenoActivity.json'], tab);
}

/** Links name a tab. */
export function selectTab(tab: number): void {
  showSwingGiftMainUi(tab);
}

/** What the limited recruit promises; what its stages bring. */
export function showHeroRecruitAwardInfoUi(): void {
  g.SwingGiftCtrl.showView(ViewConst.swingGiftHeroRecruitAwardInfoUi);
}
export function showHeroRecruitAwardUi(): void {
  g.SwingGiftCtrl.showView(ViewConst.swingGiftHeroRecruitAwardUi);
}

/** The same of the recruit that introduces new heroes. */
export function showHeroRecruitAwardInfoNewUi(): void {
  g.SwingGiftCtrl.showView(ViewConst.swingGiftHeroRecruitAwardInfoNewUi);
}
export function showHeroRecruitAwardNewUi(): void {
  g.SwingGiftCtrl.showView(ViewConst.swingGiftHeroRecruitAwardNewUi);
}

/** The same of the one that favours a hero of choice, and the choice itself. */
export function showXjInfoUi(): void {
  g.SwingGiftCtrl.showView(ViewConst.xjInfoUi);
}
export function showXjAwardUi(): void {
  g.SwingGiftCtrl.showView(ViewConst.xjAwardUi);
}
export function showXjSelUi(): void {
  g.SwingGiftCtrl.showView(ViewConst.xjSelUi);
}
export function closeXjSelUi(): void {
  g.SwingGiftCtrl.closeView(ViewConst.xjSelUi);
}
