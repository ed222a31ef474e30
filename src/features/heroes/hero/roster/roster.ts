/** The player's heroes: who they are, and in which order they are listed. */
import { g } from '../../../../core/g.ts';
import { embattleType } from '../../../../core/lists/EmbattleConst.ts';
import type { HeroVo } from './HeroVo.ts';

/** Those with low ids first. */
const owned = () => Object.values(g.HeroCtrl.heroScmdDt ?? {});

export function getAllHeroDic(): Record<number, HeroVo> | undefined {
  return g.HeroCtrl.heroScmdDt;
}

export function getHeroData(): Record<number, HeroVo> | undefined {
  return getAllHeroDic();
}

export function getHeroDataByHeroId(id: number): HeroVo | null {
  return g.HeroCtrl.heroScmdDt?.[id] ?? null;
}

export function getHeroDataByBaseId(baseId: number): HeroVo | null {
  return owned().find(hero => hero.base_id === baseId) ?? null;
}

export function getHeroDatasByBaseId(baseId: number): HeroVo[] {
  return owned().filter(hero => hero.base_id === baseId);
}

/** All of a faction; 0 for every hero. */
export function getHeroDataByRealm(realm: number): HeroVo[] {
  return owned().filter(hero => !realm || hero.realm === realm);
}

/** All of a career; 0 for every hero. */
export function getHeroDataByCareer(career: number): HeroVo[] {
  return owned().filter(hero => !career || hero.career === career);
}

/** The power of the strongest; 0 without any. */
export function getMaxHeroFc(realm = 0): number {
  return Math.max(0, ...getHeroDataByRealm(realm).map(hero => hero.fc));
}

/** Those of the line-up first, then by star, level and power. The list itself is sorted too. */
export function sortHeroList(heroes: HeroVo[] | null | undefined, lineUp: number = embattleType.base): HeroVo[] {
  if (!Array.isArray(heroes)) return [];
  for (const hero of heroes) hero.isTroops = Number(hero.field_list.includes(lineUp));
  heroes.sort((a, b) => b.isTroops! - a.isTroops! || b.star - a.star || b.lev - a.lev || b.fc - a.fc || a.base_id - b.base_id);
  return [...heroes];
}

/** The hero whose screen is open, or was last. */
export function gCurHeroDt(): HeroVo | null {
  return g.HeroCtrl.curHDt;
}
