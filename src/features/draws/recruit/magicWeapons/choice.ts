/** Three magic weapons, of which the player wants to be certain. */
import { g } from '../../../../core/g.ts';
import { MAGIC_WEAPON_POOL_CHOICE_EVT } from '../../../../core/lists/RecruitConst.ts';
import type { SeekPeriodRow } from '../RecruitModel.ts';

/** So many make a choice. */
export const chosenCount = 3;

/** The pool's present term. */
export function currentPeriod(): SeekPeriodRow | undefined {
  return g.RecruitCtrl.getCurlModel().getMagicWeaponSeekPeriod(g.RecruitCtrl.recruitFaBaoNetInfo.term_id);
}

/** Asks that one weapon is certain, or with option 0 one of three. */
export function setFaBaoOption(option: number, ids: { id: number }[]): void {
  g.RecruitCtrl.snMsg(30405, { option, ids });
}

/** Begins with the choice that holds. */
export function setDefautFaBaoItem_ids(): void {
  g.RecruitCtrl.faBaoItem_ids = g.RecruitCtrl.recruitFaBaoNetInfo.ids.map(({ id }) => ({ id }));
}

export function resetFaBaoItem_ids(): void {
  g.RecruitCtrl.faBaoItem_ids = [];
}

export const isCheckFaBao = (id: number): boolean => g.RecruitCtrl.faBaoItem_ids.some(one => one.id === id);

/** Takes a weapon in, or out again. */
export function dealFaBaoItem_ids(id: number): void {
  const { faBaoItem_ids: chosen } = g.RecruitCtrl;
  if (isCheckFaBao(id)) g.RecruitCtrl.faBaoItem_ids = chosen.filter(one => one.id !== id);
  else if (chosen.length >= chosenCount) return g.ViewMgr.showTips('最多只能选择3个法宝');
  else chosen.push({ id });
  g.RecruitCtrl.sendEvent(MAGIC_WEAPON_POOL_CHOICE_EVT, g.RecruitCtrl.faBaoItem_ids.length);
}
