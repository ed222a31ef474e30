import type { Combatant } from './Combatant.ts';
import type { Field } from './Field.ts';
import type { Random } from './random.ts';

/** Numbers of the attributes that are rates: what one hero has works against what the other has. */
const rates = { critical: [77, 78], criticalDamage: [18, 70], dodge: [79, 82], damage: [22, 23] } as const;
const [healing, healed] = [84, 85];

const criticalChance = .1;
const criticalFactor = 1.5;

const edge = (rate: keyof typeof rates, one: Combatant, other: Combatant) => one.rate(rates[rate][0]) - other.rate(rates[rate][1]);

export const isDodged = (actor: Combatant, target: Combatant, random: Random): boolean => random.next() < edge('dodge', target, actor);

export const isCritical = (actor: Combatant, target: Combatant, random: Random): boolean =>
  random.next() < criticalChance + edge('critical', actor, target);

/**
 * What a blow with a share of the attack does, before friends and shields of the target take their part. In each round it does
 * twice as much as in the one before: no battle takes long.
 */
export function damageOf(actor: Combatant, target: Combatant, share: number, isCritical: boolean, field: Field, pierced = 0): number {
  const { attack } = actor;
  const growth = field.masteryOf(actor) * 2 ** (field.round - 1);
  const force = growth * attack ** 2 / (attack + 2 * target.defence(pierced)) * share / 100 * field.random.between(.95, 1.05);
  const factor = Math.max(.1, 1 + edge('damage', actor, target)) * (isCritical ? Math.max(1, criticalFactor + edge('criticalDamage', actor, target)) : 1);
  return force * factor;
}

/** What a share of the attack is worth as life, or as a shield. */
export const lifeOf = (actor: Combatant, target: Combatant, share: number): number =>
  Math.round(.6 * share / 100 * actor.attack * Math.max(0, 1 + actor.rate(healing) + target.rate(healed)));
