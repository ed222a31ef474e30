/** How an evening of a tournament goes, and who meets whom: 128 fight in seven rounds, each match over three bouts. */
import type { Random } from '../../../battle/random.ts';

export const [fieldSize, roundCount, boutsInMatch] = [128, 7, 3];
/** So many rounds choose the last 32, who stand in a bracket from then on. */
export const selectionRounds = 2;

/** In seconds: how long each bout of a match is prepared, and how long it is fought. */
const [preparations, fighting] = [[60, 30, 30], 60];

/** A bout is prepared, or fought; all bouts of an evening are counted through. Seconds are those since the evening began. */
export interface Part {
  bout: number;
  isFight: boolean;
  start: number;
  end: number;
}

/** All parts of an evening; testers may have each of them take so many seconds. */
export function courseOf(pace: number): Part[] {
  let start = 0;
  return Array.from({ length: roundCount * boutsInMatch * 2 }, (_, place) => {
    const [bout, isFight] = [Math.floor(place / 2), place % 2 === 1];
    const end = start + (pace || (isFight ? fighting : preparations[bout % boutsInMatch]));
    const part = { bout, isFight, start, end };
    start = end;
    return part;
  });
}

export const roundOf = (bout: number): number => Math.floor(bout / boutsInMatch);

interface Contestant {
  id: number;
  power: number;
  isPlayer: boolean;
}

/** A player's first rivals have so much of his power; if there are none, he meets who comes nearest to that. */
const [weakest, strongest] = [0.85, 0.9];

/** So many who follow each other in power are alike. */
const likes = 16;

/** The strongest against the weakest; at the end equals meet. */
const folded = (ranked: readonly Contestant[]) => ranked.slice(0, ranked.length / 2).flatMap((one, place) => [one, ranked.at(-1 - place)!]);

/**
 * For the selection, neighbours in the list meet: players meet people whom they can beat. The others are sifted first, so that no beginner
 * gets far; then they meet their like, but the very best don't throw each other out.
 */
function match(round: number, contestants: readonly Contestant[], luck: Random): Contestant[] {
  const left = contestants.toSorted((one, other) => other.power - one.power);
  const size = round ? likes : left.length;
  const pairs = left.filter(({ isPlayer }) => isPlayer).flatMap(player => {
    // Another player may have met him already.
    if (!left.includes(player)) return [];
    left.splice(left.indexOf(player), 1);
    const far = ({ power }: Contestant) => Math.max(0, weakest - power / player.power, power / player.power - strongest);
    const people = left.filter(({ isPlayer }) => !isPlayer);
    const [rival] = luck.shuffled(people.length ? people : left).toSorted((one, other) => far(one) - far(other));
    left.splice(left.indexOf(rival), 1);
    return [player, rival];
  });
  const groups = Array.from({ length: Math.ceil(left.length / size) }, (_, group) => left.slice(group * size, (group + 1) * size));
  return [...pairs, ...groups.flatMap(folded)];
}

/** The places of a bracket, by rank: the first two can only meet at its end. */
function seeds(count: number): number[] {
  return count === 1 ? [0] : seeds(count / 2).flatMap(rank => [rank, count - 1 - rank]);
}

/** Who is left before a round, neighbours in the list meeting each other; the first of two begins. */
export function draw(round: number, contestants: readonly Contestant[], luck: Random): number[] {
  if (round < selectionRounds) return match(round, contestants, luck).map(({ id }) => id);
  if (round > selectionRounds) return contestants.map(({ id }) => id);
  const ranked = contestants.toSorted((one, other) => other.power - one.power);
  return seeds(ranked.length).map(rank => ranked[rank].id);
}
