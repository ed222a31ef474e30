import { buffKinds } from './buffs.ts';
import type { Combatant } from './Combatant.ts';
import type { Field } from './Field.ts';
import type { Aim } from './skills.ts';

const column = ({ fighter }: Combatant) => (fighter.pos - 1) % 3;
const isInFront = ({ fighter }: Combatant) => fighter.pos <= 3;
const isBurdened = ({ buffs }: Combatant) => buffs.some(({ name }) => buffKinds[name].isBad);

/** Those of whom there is least; of equals who comes first. */
const least = (heroes: Combatant[], of: (one: Combatant) => number, count = 1) =>
  heroes.toSorted((one, other) => of(one) - of(other)).slice(0, count);
const weakest = (heroes: Combatant[]) => least(heroes, ({ hp, hpMax }) => hp / hpMax);

/** The row that is asked for; without one the row that stands. */
function row(heroes: Combatant[], front: boolean): Combatant[] {
  const found = heroes.filter(one => isInFront(one) === front);
  return found.length ? found : heroes;
}

/** Who taunts the actor, else who stands opposite, or nearest to that. */
function opposite(actor: Combatant, enemies: Combatant[]): Combatant[] {
  const taunt = actor.buffs.find(({ name }) => name === 'taunt');
  if (taunt && enemies.includes(taunt.caster)) return [taunt.caster];
  return least(row(enemies, true), one => Math.abs(column(one) - column(actor)));
}

/** Whom an actor reaches of those who are alive. */
export function aim(to: Exclude<Aim, 'struck'>, actor: Combatant, field: Field): Combatant[] {
  const team = field.teamOf(actor);
  const friends = team.filter(one => one !== actor);
  const enemies = field.enemiesOf(actor);
  switch (to) {
    case 'one': return opposite(actor, enemies);
    case 'front': return row(enemies, true);
    case 'back': return row(enemies, false);
    case 'column': {
      const [first] = opposite(actor, enemies);
      return enemies.filter(one => column(one) === column(first));
    }
    case 'all': return enemies;
    case 'weakest': return weakest(enemies);
    case 'three': return field.random.some(enemies, 3);
    case 'angriestTwo': return least(enemies, one => -one.anger, 2);
    case 'self': return [actor];
    case 'team': return team;
    case 'friend': return field.random.some(friends, 1);
    case 'weakestFriend': return weakest(friends);
    case 'burdenedFriend': return friends.filter(isBurdened).slice(0, 1);
    case 'selfAndBehind': return team.filter(one => one === actor || one.fighter.pos === actor.fighter.pos + 3);
  }
}
