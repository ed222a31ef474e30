import type { HeroVo } from '../../heroes/hero/roster/HeroVo.ts';
import { EMBATTLE_MAX_COUNT, Team } from './Team.ts';

/** The teams that a player sets at once: mostly one, in some contests several. A hero stands in one of them, and so does his kind. */
export class Teams {
  constructor(readonly all: readonly Team[], public current = all[0]) {}

  teamOf(hero: HeroVo): Team | undefined {
    return this.all.find(team => team.has(hero));
  }

  /** Why a hero can't join the present team; "" if he can. */
  refusal(hero: HeroVo): string {
    if (this.current.heroes.length >= EMBATTLE_MAX_COUNT) return `最多只能上阵${EMBATTLE_MAX_COUNT}个修士`;
    return this.all.some(team => team.baseIds.includes(hero.base_id)) ? '不能上阵2个同样的修士' : '';
  }

  /** Sets the present team anew: those come first who stand at the head of the list. */
  fill(heroes: readonly HeroVo[], isReady: (hero: HeroVo) => boolean): void {
    this.current.places.fill(undefined);
    for (const hero of heroes) if (!this.teamOf(hero) && isReady(hero)) this.current.add(hero);
  }
}
