/** Levels: what the next ones cost, and what the server says to them. The hero himself comes by the news of his change. */
import { g } from '../../../../core/g.ts';
import { HERO_GROWN_EVT, HSTAGEM_SGC } from '../../../../core/lists/HeroConst.ts';
import { TOP_BAR_CURRENCIES_EVT } from '../../../../core/lists/MainConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import { BASE_ID_HERO_EXP, BASE_ID_ICON } from '../../../../ui/item/PropsConst.ts';
import type { HeroVo } from '../roster/HeroVo.ts';
import { tables } from '../kinds/tables.ts';
import { affordableLevels, amountOf, type LevelPrice } from './prices.ts';

/** The screen has told these by itself: whoever holds the button asks once more than he can pay. */
const silent = ['修士等级不足', '灵石不足', '英雄经验不足'];

export function send20004(heroId: number): void {
  g.HeroCtrl.snMsg(20004, { id: heroId });
}

export function on20004({ res, msg }: Answer<20004>): void {
  if (!res) return silent.includes(msg) ? undefined : g.GlobalCtrl.showErrorMsg(msg);
  g.MainCtrl.sendEvent(TOP_BAR_CURRENCIES_EVT, BASE_ID_ICON, BASE_ID_HERO_EXP);
  g.HeroCtrl.sendEvent(HERO_GROWN_EVT);
  g.SoundMgr.playSound('ui/normalUpgrade');
}

/** The levels that one press buys, up to `end`. Who can't pay for any is told what all of them cost. */
export function getMoreLevUpData(career: number, first: number, end: number): LevelPrice | null {
  const role = g.RoleCtrl.getRoleInfo();
  if (!role) return null;
  const levels = tables().getHeroLevData();
  const affordable = affordableLevels(levels, career, first, end, role);
  return affordable.num ? affordable : affordableLevels(levels, career, first, end, { hero_exp: Infinity, coin: Infinity });
}

/** The highest level that a hero can ever have: with all his stars. */
export function finalLevel({ base_id, realm }: Pick<HeroVo, 'base_id' | 'realm'>): number {
  const { max_star = 0 } = g.HeroCtrl.getHeroBaseByBaseId(base_id) ?? {};
  return g.HeroCtrl.getStarConfigByStar(max_star, realm || 1)?.lv_limit ?? 0;
}

/**
 * What a hero's screen offers him: levels, a promotion, or nothing any more. At the highest level that his stars allow it's still
 * levels: the button says that he needs more stars.
 */
export function nextStepOf(hero: HeroVo): 'level' | 'promotion' | 'none' {
  const { base_id, career, lev, star, stage } = hero;
  const { max_star = 0 } = g.HeroCtrl.getHeroBaseByBaseId(base_id) ?? {};
  const isAtCap = lev >= g.HeroCtrl.gHLevLimit(star, stage);
  if (isAtCap && stage < Math.min(star, max_star, HSTAGEM_SGC)) return 'promotion';
  const isLast = g.HeroCtrl.getHeroLevDataByCareerAndLev(career, lev)?.loss === '';
  return isLast || isAtCap && lev >= finalLevel(hero) ? 'none' : 'level';
}

/** Whether a level that can be had is marked: what goes to copies on the bench is missing in the team, and in the dragon vein nobody has his own. */
export const isWorthLevels = ({ field_list, isDgn }: HeroVo): boolean => field_list.length > 0 && !isDgn;

/** The next level is allowed and paid for, and he needs it. */
export function getLevUpRedByHero(hero: HeroVo): boolean {
  if (!isWorthLevels(hero)) return false;
  const { career, lev, star, stage } = hero;
  const role = g.RoleCtrl.getRoleInfo();
  const row = g.HeroCtrl.getHeroLevDataByCareerAndLev(career, lev);
  if (!row || !role) return false;
  const cap = g.HeroCtrl.gHLevLimit(star, stage);
  if (cap && lev >= cap || lev >= finalLevel(hero)) return false;
  return !!row.loss && amountOf(row.loss, 'hero_exp') <= role.hero_exp && amountOf(row.loss, 'coin') <= role.coin;
}
