/** Who has cleared how many floors in a term: players, and the zone's people as far as they have come by then. */
import { daySeconds } from '../../../../src/core/utils/serverDay.ts';
import { Random } from '../../../battle/random.ts';
import type { Gain } from '../../items.ts';
import { isPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import type { ExplorationResult } from '../../../roles/adventures/exploration.ts';
import { floors } from './run.ts';

export const leastLevel = 50;
const termDays = 4;

export interface Ranked {
  one: Readonly<Role>;
  cleared: number;
  /** When he has done so. */
  time: number;
}

/** The higher their level, the further they come; each by his own pace. */
function resultOfPerson({ rid, lev }: Readonly<Role>, term: number, now: number): Omit<ExplorationResult, 'term'> {
  const luck = new Random(rid.dataNum * 7919 + Math.round(term / daySeconds));
  if (lev < leastLevel) return { cleared: 0, time: 0 };
  const most = Math.min(floors, Math.round(luck.between(1, 5) + (lev - leastLevel) / 12));
  const pace = termDays * daySeconds * luck.between(0.5, 1) / most;
  const cleared = Math.max(0, Math.min(most, Math.floor((now - term) / pace)));
  return { cleared, time: Math.round(term + cleared * pace) };
}

const resultOfPlayer = ({ exploration: { result, before } }: Readonly<Role>, term: number) => [result, before].find(one => one.term === term);

/** How a term stands at a moment, the best first; of equals who was sooner. */
export const standings = (inhabitants: readonly Readonly<Role>[], term: number, now: number): Ranked[] => inhabitants
  .map(one => {
    const { cleared = 0, time = 0 } = (isPerson(one) ? resultOfPerson(one, term, now) : resultOfPlayer(one, term)) ?? {};
    return { one, cleared, time };
  })
  .filter(({ cleared }) => cleared > 0).sort((one, other) => other.cleared - one.cleared || one.time - other.time);

/** From 1; 0 for who has cleared nothing. */
export const rankOf = (list: readonly Ranked[], role: Readonly<Role>): number => list.findIndex(({ one }) => one === role) + 1;

// ---- what the ranks pay

const pay = (gold: number, trigrams: number): Gain[] => [{ base_id: 2, num: gold }, { base_id: 80, num: trigrams }];

export const bands: { from: number; to: number; gains: Gain[] }[] = [
  { from: 1, to: 1, gains: pay(300, 300) }, { from: 2, to: 2, gains: pay(250, 250) }, { from: 3, to: 3, gains: pay(200, 200) },
  { from: 4, to: 20, gains: pay(150, 150) }, { from: 21, to: 40, gains: pay(100, 100) }, { from: 41, to: 100, gains: pay(60, 60) },
];

export const payOf = (rank: number): Gain[] => bands.find(({ from, to }) => from <= rank && rank <= to)?.gains ?? [];
