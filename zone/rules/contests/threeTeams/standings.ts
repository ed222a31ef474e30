/** Who stands where in 群英会: a thousand are ranked, of whom the best hundred are known. */
import table from '../../../../resource/config/game/kf_multiarena_data.json' with { type: 'json' };
import { Random } from '../../../battle/random.ts';
import { isPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import { livelyZones } from '../../../server/zones.ts';
import type { Zone } from '../../../zone.ts';
import { weekOf } from '../../calendar.ts';
import { progressOf } from './season.ts';

const { kf_multiarena_base_score: { val: firstPoints }, kf_multiarena_rank_all: { val: mostRanked } } = table.key;

export interface Ranked {
  one: Readonly<Role>;
  point: number;
}

/** With so many points the first of the week ends, the hundredth, and the last of all. */
const [firstEnds, hundredthEnds, lastEnds, hundred] = [2200, 1400, 900, 100];
/** From this level on people of the zones come. */
const leastLevel = 40;

/** What such a place is worth in the end. */
const endsWith = (rank: number) => rank <= hundred
  ? firstEnds - (firstEnds - hundredthEnds) * ((rank - 1) / (hundred - 1)) ** .6
  : hundredthEnds - (hundredthEnds - lastEnds) * (rank - hundred) / (mostRanked - hundred);

/** The points of each place among the people, the first one's first. */
const pointsOf = (progress: number) =>
  Array.from({ length: mostRanked }, (_, index) => Math.round(firstPoints + (endsWith(index + 1) - firstPoints) * progress));

/** The zones' people with their points, the best first: a hundred lead, the others are scattered behind them among strangers. */
export function peopleThere(zone: Zone): Ranked[] {
  const week = weekOf(zone.now());
  const points = pointsOf(progressOf(week, zone));
  const people = livelyZones.flatMap(zoneId => zone.store.inhabitants(zoneId)).filter(one => isPerson(one) && one.lev >= leastLevel)
    .map(one => ({ one, form: one.fc * new Random(one.rid.dataNum * 1009 + week).between(.85, 1.15) })).toSorted((one, other) => other.form - one.form);
  const step = (mostRanked - hundred) / (people.length - hundred);
  return people.map(({ one }, index) => ({ one, point: points[index < hundred ? index : Math.floor(hundred + (index - hundred) * step)] }));
}

const playersIn = (week: number, zone: Zone) => zone.store.all().filter(({ three_teams: own }) => own.week === week && own.matches > 0);

/** The best of the week, players among them. */
export function ranking(zone: Zone, count: number): Ranked[] {
  const players = playersIn(weekOf(zone.now()), zone).map(one => ({ one, point: one.three_teams.point }));
  return [...players, ...peopleThere(zone).slice(0, hundred)].toSorted((one, other) => other.point - one.point).slice(0, count);
}

/** From 1; 0 for who hasn't challenged anybody in the week of his points. */
export function rankOf({ three_teams: { week, matches, point } }: Readonly<Role>, zone: Zone): number {
  if (!matches) return 0;
  const isBetter = (points: number) => points > point;
  return 1 + pointsOf(progressOf(week, zone)).filter(isBetter).length + playersIn(week, zone).filter(one => isBetter(one.three_teams.point)).length;
}

/** So many ranks may hide a second team. */
const best = 20;

export function hiddenTeams(role: Readonly<Role>, zone: Zone): number[] {
  const rank = rankOf(role, zone);
  return role.three_teams.hidden.slice(0, rank > 0 && rank <= best ? 2 : 1);
}
