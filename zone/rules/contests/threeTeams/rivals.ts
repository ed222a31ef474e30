/** Who fights in 群英会: a player's teams, and those of his rivals, which are as strong as his, but stand in another order. */
import table from '../../../../resource/config/game/kf_multiarena_data.json' with { type: 'json' };
import { ECebType, embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import { sideAt, sideOf } from '../../../battle/lineups.ts';
import { Random } from '../../../battle/random.ts';
import type { Side } from '../../../battle/sides.ts';
import { isPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import type { Places } from '../../battles/lineups.ts';
import { reservesOf, teamsOf, withPower } from '../teams.ts';
import { peopleThere, type Ranked } from './standings.ts';

/** By the sets of the client: 1 attacks, 2 defends. */
export const sets: Readonly<Record<number, readonly number[] | undefined>> = {
  1: [ECebType.type26, ECebType.type27, ECebType.type28], 2: [ECebType.type29, ECebType.type30, ECebType.type31],
};
export const [attackers, defenders] = [sets[1]!, sets[2]!];

export const placesOf = (role: Readonly<Role>, set: readonly number[]): Places[] => teamsOf(role, set);
export const sidesOf = (role: Readonly<Role>, set: readonly number[]): Side[] => placesOf(role, set).map(places => sideAt(role, places));

// ---- the offer

/** A rival by his number: how strong each of his teams is, and which one he hides. */
export interface Offered {
  id: number;
  /** From 1: the last one is the strongest, and brings most. */
  order: number;
  powers: number[];
  hidden: number;
}

/** How strong the rivals are, beside the player, and the points that they bring. */
const strengths = [.9, 1.1, 1.3];
export const points: readonly number[] = [15, 25, 40];
/** They stand so near to him in the ranking. */
const near = 24;
/** No team is weaker than this share of the first. */
const weakest = .1;

/** What his teams are worth as they grow by themselves: who sets them otherwise gains by that. */
function powersOf(role: Readonly<Role>): number[] {
  const { base } = embattleType;
  const powers = sidesOf({ ...role, lineups: { [base]: role.lineups[base] } }, attackers).map(({ fc }) => fc);
  return powers.map(power => Math.max(power, powers[0] * weakest, 1));
}

/** Each power at another place than the player has it, and nobody's just the same. */
function dealt(powers: readonly number[], strength: number, random: Random): number[] {
  const shift = random.next() < .5 ? 1 : 2;
  return powers.map((_, index) => Math.round(powers[(index + shift) % powers.length] * strength * random.between(.97, 1.03)));
}

const luck = () => new Random(Math.floor(Math.random() * 2 ** 31));

function peopleNear(role: Readonly<Role>, zone: Zone): Ranked[] {
  const distance = ({ point }: Ranked) => Math.abs(point - role.three_teams.point);
  return peopleThere(zone).toSorted((one, other) => distance(one) - distance(other)).slice(0, near);
}

export function drawOffer(role: Role, zone: Zone): void {
  const random = luck();
  const powers = powersOf(role);
  const people = random.some(peopleNear(role, zone), table.key.kf_multiarena_enemy_num.val).toSorted((one, other) => one.point - other.point);
  role.three_teams.offer = people.map(({ one }, index) => (
    { id: one.rid.dataNum, order: index + 1, powers: dealt(powers, strengths[index], random), hidden: Math.floor(random.next() * powers.length) }));
}

/** Somebody who attacks the player: as strong as he is, more or less. */
export function drawAttacker(role: Readonly<Role>, zone: Zone): Ranked & { sides: Side[] } {
  const random = luck();
  const [ranked] = random.some(peopleNear(role, zone), 1);
  return { ...ranked, sides: sidesWith(ranked.one, dealt(powersOf(role), random.between(.8, 1.05), random)) };
}

// ---- their teams

/** The zones' people have one team, and others behind it: the best fights where most power is wanted. */
export function sidesWith(one: Readonly<Role>, powers: readonly number[]): Side[] {
  const places = powers.map((_, index) => index).toSorted((first, second) => powers[second] - powers[first]);
  const sides = [sideOf(one), ...reservesOf(one, powers.length - 1)];
  return powers.map((power, index) => withPower(sides[places.indexOf(index)], power));
}

/** What the second and the third team of people have of the first one's power. */
const reserves = [1, .3, .28];

/** Of somebody whom one only looks at. */
export const usualSides = (one: Readonly<Role>): Side[] =>
  isPerson(one) ? sidesWith(one, reserves.map(share => share * one.fc)) : sidesOf(one, defenders);
