import { g } from '../core/g.ts';
import { embattleType } from '../core/lists/EmbattleConst.ts';
import type { HeroVo } from './HeroVo.ts';

/** The player's heroes, those with low ids first. */
const owned = () => Object.values(g.HeroCtrl.heroScmdDt ?? {});

export function getHeroDataByHeroId(id: number): HeroVo | null {
  return g.HeroCtrl.heroScmdDt?.[id] ?? null;
}

/** All of a faction; 0 for every hero. */
export function getHeroDataByRealm(realm: number): HeroVo[] {
  return owned().filter(hero => !realm || hero.realm === realm);
}

/** Those of the line-up first, then by star, level and power. The list itself is sorted too. */
export function sortHeroList(heroes: HeroVo[], lineUp: number = embattleType.base): HeroVo[] {
  const stands = (hero: HeroVo) => Number(hero.field_list.includes(lineUp));
  heroes.sort((a, b) =>
    stands(b) - stands(a) || b.star - a.star || b.lev - a.lev || b.fc - a.fc || a.base_id - b.base_id);
  return [...heroes];
}

/** The hero whose screen is open, or was last. */
export function gCurHeroDt(): HeroVo | null {
  return g.HeroCtrl.curHDt;
}
