import { g } from '../../../../core/g.ts';
import type { HeroVo } from '../../../heroes/hero/roster/HeroVo.ts';
import { isResonant } from './bonds.ts';
import type { Team } from '../Team.ts';

/** Heroes who belong together stand side by side: which group that is, and who has completed it. */
export interface Resonance {
  group: number;
  heroData: HeroVo;
}

/** What resonates in a team because of these heroes; each group once. */
export function resonancesOf(team: Team, heroes: readonly HeroVo[]): Resonance[] {
  const found = new Map<number, Resonance>();
  for (const heroData of heroes) {
    const group = g.HeroCtrl.getHeroBaseByBaseId(heroData.base_id)?.group ?? 0;
    const row = g.HeroCtrl.getHeroResonanceConfigById(group);
    if (row && !found.has(group) && isResonant(heroData, row.group_hero, team.heroes)) found.set(group, { group, heroData });
  }
  return [...found.values()];
}
