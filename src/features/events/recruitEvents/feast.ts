/** Operations of the events' controller: what the feast costs and brings. */
import { g } from '../../../core/g.ts';
import { ERecruitType, EShowType } from '../../../core/lists/RecruitConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import { BASE_ID_HERO_RECRUIT_ID } from '../../../ui/item/PropsConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { costOf, drawFor, type EventDraw } from '../halls/draws/EventDraw.ts';
import { getModel } from './standing.ts';

export const feast: EventDraw = {
  name: '群贤宴', token: BASE_ID_HERO_RECRUIT_ID, tokenIcon: 'tubiao_25', way: EShowType.heroRecruit,
  record: () => getModel().scmd19036Data,
  row: () => getModel().recruits.run(getModel().scmd19036Data?.unique_id),
  send: times => g.SwingGiftCtrl.send19037(times),
};

/** Draws once more, from where the guests are shown. */
export function drawAtFeast(times: number): void {
  drawFor(feast, times);
}

/** Shows who has come, and what the same would cost now. */
export function showGuests({ times, hero_list }: Answer<19037>): void {
  const cost = costOf(feast, times);
  const again = cost && { ...cost, count: times, recruitType: ERecruitType.swingGift, isPoint: false };
  g.RecruitCtrl.showGainHeroEffect(ViewConst.swingGiftEffectUi, hero_list, again);
}
