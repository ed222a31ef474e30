/** Heroes and gear as they were when somebody showed them. Who follows the link sees them so; a restart forgets them with the lines. */
import type { HeroInfo } from '../../../../src/net/schema/heroes/hero.ts';
import { EItmGp } from '../../../../src/core/lists/BackpackConst.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { groupOf } from '../../items.ts';
import type { Role } from '../../../role.ts';
import { guildSkillList } from '../../guilds/guildSkills.ts';
import type { Zone } from '../../../zone.ts';

/** So many are kept: the newest. */
const mostKept = 500;

/** Things by their numbers. */
class Cabinet<T extends object> {
  private readonly things = new Map<number, T>();
  private last = 0;

  keep(thing: T): number {
    this.things.set(++this.last, structuredClone(thing));
    this.things.delete(this.last - mostKept);
    return this.last;
  }

  get(number: number): T | undefined {
    return this.things.get(number);
  }
}

export type Gear = Answer<10415>['eqm_list'][number];

/** With what its owner's guild adds. */
type ShownHero = Pick<Answer<12091>, 'hero_list' | 'guild_skill_list'>;

interface Kept {
  heroes: Cabinet<ShownHero>;
  gear: Cabinet<Gear>;
}

const cabinets = new WeakMap<Zone, Kept>();

export function keptIn(zone: Zone): Kept {
  const kept = cabinets.get(zone) ?? { heroes: new Cabinet<ShownHero>(), gear: new Cabinet<Gear>() };
  cabinets.set(zone, kept);
  return kept;
}

/** Answers the number by which others find the hero. */
export function keepHero(hero: HeroInfo, owner: Readonly<Role>, zone: Zone): number {
  return keptIn(zone).heroes.keep({ hero_list: [hero], guild_skill_list: guildSkillList(owner) });
}

/** Equipment, divine weapons, seals and jade. */
const shownGroups: number[] = [EItmGp.gp3, EItmGp.gp11, EItmGp.gp22, EItmGp.gp25];

/** All gear that a player can show: what his heroes wear, then what lies in his bag. */
export function gearOf({ heroes, items }: Readonly<Role>): Gear[] {
  const worn = heroes.flatMap(({ id, eqm_list, weapon_list, seal_list, jade_list }) =>
    [eqm_list, weapon_list, seal_list, jade_list].flat().map(piece => ({ ...piece, hero_id: id })));
  return [...worn, ...items.map(piece => ({ ...piece, hero_id: 0 }))]
    .map(({ hero_id, base_id, id, exattr }) => ({ hero_id, base_id, group: groupOf(base_id), id, exattr })).filter(({ group }) => shownGroups.includes(group));
}
