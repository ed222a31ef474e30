/** Operations of the events' controller: what the feast costs and brings. */
import { g } from '../../../core/g.ts';
import { ERecruitType, EShowType } from '../../../core/lists/RecruitConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { BASE_ID_HERO_RECRUIT_ID } from '../../../ui/item/PropsConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import type { DrawRow } from '../halls/DrawTable.ts';
import { costOf, type DrawCost } from './costs.ts';
import { getModel } from './standing.ts';

/** The run of the feast that is on. */
export function getFeastRow(): DrawRow | undefined {
  return getModel().recruits.run(getModel().scmd19036Data?.unique_id);
}

export function getFeastCost(times: number): DrawCost | undefined {
  const row = getFeastRow();
  return row && costOf(row, times, BASE_ID_HERO_RECRUIT_ID, 'tubiao_25');
}

/** Draws for tokens, or asks whether gold is to pay. */
export function drawAtFeast(times: number): void {
  if (getFeastCost(times)?.isGold) g.RecruitCtrl.showTips(times, EShowType.heroRecruit);
  else g.SwingGiftCtrl.send19037(times);
}

/** Shows who has come, and what the same would cost now. */
export function showGuests({ times, hero_list }: Answer<19037>): void {
  const cost = getFeastCost(times);
  const again = cost && { ...cost, count: times, recruitType: ERecruitType.swingGift, isPoint: false };
  g.RecruitCtrl.showGainHeroEffect(ViewConst.swingGiftEffectUi, hero_list, again);
}
