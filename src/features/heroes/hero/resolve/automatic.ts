/** New heroes of 3 stars go by themselves, if the player wants it so: all that come within a second together. */
import { g } from '../../../../core/g.ts';
import { AUTO_RESOLVE_EVT } from '../../../../core/lists/HeroConst.ts';
import type { Answer } from '../../../../net/schema/index.ts';
import type { HeroVo } from '../roster/HeroVo.ts';

const resolvedStar = 3;
/** In ms. */
const gatheringTime = 1000;

/** Switches it on or off. */
export function send20018(): void {
  g.HeroCtrl.snMsg(20018);
}

export function on20018({ res, resolve_flag }: Answer<20018>): void {
  if (res) g.HeroCtrl.autoResolveHero = resolve_flag === 1;
  g.HeroCtrl.sendEvent(AUTO_RESOLVE_EVT, g.HeroCtrl.autoResolveHero);
}

/** Somebody has joined the player. */
export function checkAutoResolve(hero: HeroVo): void {
  const { HeroCtrl } = g;
  if (hero.star !== resolvedStar) return;
  HeroCtrl.autoResolveList.push(hero);
  HeroCtrl.autoResolveTimerId ||= g.Schedule.onceCall(gatheringTime, HeroCtrl.sureAutoResolve, HeroCtrl);
}

/** Whom the player has locked or sent to fight since then stays. */
export function sureAutoResolve(): void {
  const { HeroCtrl } = g;
  const free = HeroCtrl.autoResolveList.filter(({ id }) => {
    const hero = HeroCtrl.getHeroDataByHeroId(id);
    return hero && !HeroCtrl.gLock(hero);
  });
  Object.assign(HeroCtrl, { autoResolveTimerId: 0, autoResolveList: [] });
  if (free.length) HeroCtrl.csResolve(free);
}
