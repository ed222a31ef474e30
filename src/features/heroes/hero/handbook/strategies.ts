/** Line-ups that the handbook recommends: each of their heroes earns a reward, once the player has had him. */
import { g } from '../../../../core/g.ts';
import { HANDBOOK_LINEUP_CLAIMS_EVT } from '../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { StrategyRow } from '../kinds/rows.ts';
import { tables } from '../kinds/tables.ts';

export function send20069(): void {
  g.HeroCtrl.snMsg(20069);
}

/** Takes the next reward of a line-up; the claims come anew then. */
export function send20070(id: number): void {
  g.HeroCtrl.snMsg(20070, { id });
}

export function rv20069({ res, msg, lineup_list }: Answer<20069>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  g.HeroCtrl.heroTjzrRewardList = lineup_list;
  g.HeroCtrl.sendEvent(HANDBOOK_LINEUP_CLAIMS_EVT, lineup_list);
  g.HeroCtrl.checkHeroSysRed();
}

export function opHeroTjzrUi(): void {
  if (g.ViewMgr.viewIsVisible(ViewConst.heroTjzrUi)) exeHeroTjzrUi();
  else g.ViewMgr.showView(ViewConst.heroTjzrUi, ['hero.json']);
}

/** It stands: the claims may have changed meanwhile. */
export function exeHeroTjzrUi(): void {
  send20069();
}

// ---- what a line-up has earned

export function getHeroTjzrConfById(id: number): StrategyRow | undefined {
  return Object.values(tables().getHeroTjzrConfig()).find(row => row.id === id);
}

/** The heroes of a line-up. */
export function getHeroTjzrKinds(id: number): number[] {
  return getHeroTjzrConfById(id)?.array.split(',').map(Number) ?? [];
}

const claimOf = (id: number) => g.HeroCtrl.heroTjzrRewardList.find(one => one.id === id);

export function getHeroTjzrRewardCount(id: number): number {
  return claimOf(id)?.count ?? 0;
}

/** How many of its heroes the player has had; they needn't be activated. */
export function getHasActiveCountById(id: number): number {
  return getHeroTjzrKinds(id).filter(baseId => g.HeroCtrl.getHeroTuJianListById(baseId)).length;
}

export function isCanRewardHeroTjzrById(id: number): boolean {
  return getHasActiveCountById(id) > getHeroTjzrRewardCount(id);
}

export function isGetAllHeroTjzrReward(id: number): boolean {
  return !!getHeroTjzrConfById(id) && claimOf(id)?.count === getHeroTjzrKinds(id).length;
}

export function isShowHeroTjzrReds(): boolean {
  return Object.values(tables().getHeroTjzrConfig()).some(({ id }) => isCanRewardHeroTjzrById(id));
}
