/** Heroes who begin anew: at level 1, or with the stars that they came with. What that has cost comes back. */
import { g } from '../../../../core/g.ts';
import { HERO_LEVEL_RESET_EVT, HERO_STARS_RESET_EVT } from '../../../../core/lists/HeroConst.ts';
import { TOP_BAR_CURRENCIES_EVT } from '../../../../core/lists/MainConst.ts';
import { ViewConst } from '../../../../core/view/ViewConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { BASE_ID_HERO_EXP, BASE_ID_ICON } from '../../../../ui/item/PropsConst.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { tables } from '../kinds/tables.ts';
import type { ReturnedVo } from './records.ts';
import { isDestined, rewardsIn, summed } from './returned.ts';
import { returnsOf } from './returns.ts';

/** Language texts: why a hero can't be reset. */
const [isNewcomer, isInDragonVein] = [8402, 8513];

// ---- levels

/** Offers to take a hero back to level 1, and shows what that returns. */
export function opRsetUi(hero: HeroVo): void {
  const { HeroCtrl } = g;
  if (hero.lev === 1) return HeroCtrl.shLang(isNewcomer);
  if (hero.isDgn) return HeroCtrl.shLang(isInDragonVein);
  const kind = HeroCtrl.getHeroBaseByBaseId(hero.base_id);
  if (!kind) return;
  const { stages, levels } = returnsOf(tables().returnSheets, hero);
  HeroCtrl.showViewThen(ViewConst.hResetUi, () =>
    HeroCtrl.sendEvent(HERO_LEVEL_RESET_EVT, HeroCtrl.getHName(hero.wakeLev, kind.name), summed(rewardsIn([...stages, ...levels])), hero.id));
}

export function clickReset(heroId: number): void {
  g.HeroCtrl.snMsg(20016, { id: heroId });
}

export function on20016({ res, msg }: Answer<20016>): void {
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  g.HeroCtrl.closeView(ViewConst.hResetUi);
  g.MainCtrl.sendEvent(TOP_BAR_CURRENCIES_EVT, BASE_ID_ICON, BASE_ID_HERO_EXP);
}

// ---- stars

/** What a hero leaves who goes back to the stars that he came with: goods, and copies of himself. */
export function getRelifeRewardByHero(hero: HeroVo): ReturnedVo[] {
  const { stars, copies, stages, levels } = returnsOf(tables().returnSheets, hero, Object.keys(hero.starStageDic).map(Number));
  return summed([
    { base_id: hero.base_id, quantity: copies, hideSpall: true },
    ...rewardsIn([...stars, ...isDestined(hero) ? [...stages, ...levels] : []]),
  ]);
}

export function csRelife(heroId: number): void {
  g.HeroCtrl.snMsg(20017, { id: heroId });
}

export function on20017({ res, msg, list, ids }: Answer<20017>): void {
  const { HeroCtrl } = g;
  if (!res) return g.GlobalCtrl.showErrorMsg(msg);
  HeroCtrl.closeView(ViewConst.heroRelifePopUi);
  HeroCtrl.sendEvent(HERO_STARS_RESET_EVT);
  g.BackpackCtrl.showAwGUi(list, undefined, ids.map(({ base_id }) => HeroCtrl.getHeroInfoDataByParam(base_id)));
}
