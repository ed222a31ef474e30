/** The screens of the player's heroes: all of them, and one by itself. */
import { g } from '../../../core/g.ts';
import { HERO_IS_FIRST_EVT, HERO_IS_LAST_EVT, HERO_SHOWN_EVT, starUpDataType, starUpViewType } from '../../../core/lists/HeroConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { ViewConst } from '../../../core/view/ViewConst.ts';
import type { HeroVo } from './roster/HeroVo.ts';

/** Opens the screen of all heroes, as a tab of the main screen. */
export function opHSysUi(): void {
  g.HeroCtrl.setViewType(starUpViewType.heroStarUp);
  g.ViewMgr.showView(ViewConst.heroSystemUi, ['hero.json', 'hero1.json', 'hero/wj_pic_bb.png', 'hero/hero_jzxtBg.jpg']);
}

/** It stands: it takes the place of all others. */
export function exeHSysUi(): void {
  g.MainCtrl.cur_select_func_index = funcGroup.hero;
  g.ViewMgr.closeExceptPointView({ [ViewConst.heroSystemUi]: true });
  g.MainCtrl.confirmSelectMainFunc(funcGroup.hero);
}

/** Opens a hero's own screen, or shows the hero on the open one. */
export function opHMainFun(hero: HeroVo): void {
  g.HeroCtrl.curHDt = hero;
  if (g.ViewMgr.viewIsVisible(ViewConst.heroMainUi)) return exeHMainUi();
  g.ViewMgr.showViewThen(ViewConst.heroMainUi, exeHMainUi, ['hero.json', 'hero1.json', 'hero/wj_pic_bj01.png']);
}

/** Has the hero's screen show the current hero, and says whether there are others before and after it. */
export function exeHMainUi(): void {
  const { curHDt, heroIdLs } = g.HeroCtrl;
  if (!curHDt) return;
  g.HeroCtrl.sendEvent(HERO_SHOWN_EVT, curHDt);
  const place = heroIdLs.indexOf(curHDt.id);
  g.HeroCtrl.sendEvent(HERO_IS_FIRST_EVT, place <= 0);
  g.HeroCtrl.sendEvent(HERO_IS_LAST_EVT, place >= heroIdLs.length - 1);
}

/** The same hero, whose looks may have changed. */
export function upMainUi(): void {
  if (g.HeroCtrl.curHDt) g.HeroCtrl.sendEvent(HERO_SHOWN_EVT, g.HeroCtrl.curHDt);
}

/** The player leaves the hero's screen: what he had chosen as material is free again. */
export function closeHeroUi(): void {
  g.HeroCtrl.clearSaveStarUpChoiceData(starUpDataType.all);
}

/** The hero before the current one, and the one after it. */
export function cliLft(): void {
  goOn(-1);
}

export function cliRgt(): void {
  goOn(1);
}

function goOn(by: number) {
  const { curHDt, heroIdLs } = g.HeroCtrl;
  const place = curHDt ? heroIdLs.indexOf(curHDt.id) : -1;
  const next = place < 0 ? undefined : heroIdLs[place + by];
  if (next) g.HeroCtrl.send20001(next);
}
