import type { Combatant } from './Combatant.ts';
import type { Random } from './random.ts';
import type { Aim } from './skills.ts';

const column = ({ fighter }: Combatant) => (fighter.pos - 1) % 3;
const isInFront = ({ fighter }: Combatant) => fighter.pos <= 3;
const life = ({ hp, hpMax }: Combatant) => hp / hpMax;
const least = <T>(list: T[], value: (one: T) => number) => list.toSorted((one, other) => value(one) - value(other)).slice(0, 1);

/** The row that is asked for; without one the row that stands. */
function row(heroes: Combatant[], front: boolean): Combatant[] {
  const found = heroes.filter(one => isInFront(one) === front);
  return found.length ? found : heroes;
}

/** Who stands opposite, or nearest to that. */
const facing = (actor: Combatant, heroes: Combatant[]) => least(row(heroes, true), one => Math.abs(column(one) - column(actor)));

/** Whom an actor reaches: of its friends and enemies who are alive. */
export function aim(to: Aim, actor: Combatant, friends: Combatant[], enemies: Combatant[], random: Random): Combatant[] {
  switch (to) {
    case 'one': return facing(actor, enemies);
    case 'front': return row(enemies, true);
    case 'back': return row(enemies, false);
    case 'column': {
      const [first] = facing(actor, enemies);
      return enemies.filter(one => column(one) === column(first));
    }
    case 'all': return enemies;
    case 'weakest': return least(enemies, life);
    case 'some': return random.some(enemies, 3);
    case 'self': return [actor];
    case 'team': return friends;
    case 'weakestFriend': return least(friends, life);
  }
}
