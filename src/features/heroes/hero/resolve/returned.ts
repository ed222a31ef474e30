/** What resolving, resetting and beginning anew have in common: how the screens show what comes back. */
import { g } from '../../../../core/g.ts';
import { RESOLVE_QUESTION_EVT } from '../../../../core/lists/HeroConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { ReturnedVo } from './records.ts';

/** As tables write rewards. */
export const rewardsIn = (texts: string[]): ReturnedVo[] =>
  g.PropsCtrl.getRewardVoList(texts).flatMap(one => one ? { base_id: one.base_id, quantity: one.quantity } : []);

/** Of heroes who are bound by destiny previews promise more. */
export const isDestined = ({ id }: { id: number }): boolean => !!g.HeroCtrl.checkInDestinyHero(id);

/** Each kind of item once, those with low ids first. What comes with its first entry stays with it; one without a count opens none. */
export function summed(returned: readonly ReturnedVo[]): ReturnedVo[] {
  const sums = new Map<number, ReturnedVo>();
  for (const one of returned) {
    const sum = sums.get(one.base_id);
    if (sum) sum.quantity += one.quantity;
    else if (one.quantity > 0) sums.set(one.base_id, { ...one });
  }
  return [...sums.values()].sort((a, b) => a.base_id - b.base_id);
}

/** Asks before something is resolved. `title` and `question` are language texts. */
export function askToResolve(viewType: number, title: number, question: number, goodsLs: ReturnedVo[]): void {
  const { HeroCtrl } = g;
  const asked = { viewType, titleName: HeroCtrl.gLang(title), desc: HeroCtrl.gLang(question), goodsLs };
  HeroCtrl.showViewThen(ViewConst.heroResolveRewardUi, () => HeroCtrl.sendEvent(RESOLVE_QUESTION_EVT, asked));
}
