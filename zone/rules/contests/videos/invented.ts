/** Battles between invented people of all zones. Their numbers tell who fought, when and how, so that nobody has to keep them. */
import { ERoundFightType } from '../../../../src/core/lists/FightConst.ts';
import { daySeconds, dayStart } from '../../../../src/core/utils/serverDay.ts';
import { noteOf } from '../../../battle/battle.ts';
import { type Fight, fight } from '../../../battle/fight.ts';
import { sideOf } from '../../../battle/lineups.ts';
import { Random } from '../../../battle/random.ts';
import type { BattleRecord, Standing } from '../../../battle/Records.ts';
import { isPerson } from '../../../people/people.ts';
import type { Role } from '../../../role.ts';
import { livelyZones } from '../../../server/zones.ts';
import type { Zone } from '../../../zone.ts';
import { dayOf, weekdayOfDay } from '../../calendar.ts';
import { pages } from './pages.ts';

/** A number is made of the day, the page, and how many stand before it there. */
const [perDay, perPage] = [1000, 100];
const [hour, minute] = [3600, 60];

/** A tournament begins at nine. Its sixteen best meet in rounds of so many matches, one every ten minutes. */
const tournament = { start: 21 * hour, rounds: [8, 4, 2, 1], time: 10 * minute };
const lastMatch = 14;
/** On which days of the week there is one. */
const evenings: Readonly<Record<number, readonly number[] | undefined>> = { [pages.warlords]: [2, 4], [pages.warlordsKf]: [6] };

/** On other pages so many battles are fought a day; the first is one between the best. */
const battlesOfDay = 4;
const [opening, closing] = [8 * hour, 24 * hour];

const modes: Readonly<Record<number, number>> = {
  [pages.arena]: ERoundFightType.arena, [pages.warlords]: ERoundFightType.warlords, [pages.duels]: ERoundFightType.challenge,
  [pages.warlordsKf]: ERoundFightType.warlordsKf, [pages.ladder]: ERoundFightType.kflol,
};
/** So many of a zone's people are its best; rivals stand so near to each other. */
const [best, near] = [10, 3];
const [lowestTier, highestTier] = [3, 16];

interface Sign {
  day: number;
  page: number;
  count: number;
}
const read = (number: number): Sign => ({ day: Math.floor(number / perDay), page: Math.floor(number % perDay / perPage), count: number % perPage });
const numberOf = ({ day, page, count }: Sign) => day * perDay + page * perPage + count;

/** The round of a tournament's match, and its place there. */
function matchAt(count: number): { round: number; place: number } {
  let place = count;
  const round = tournament.rounds.findIndex(matches => place < matches || void (place -= matches));
  return { round, place };
}

/** In seconds. */
export function timeOf(number: number): number {
  const { day, page, count } = read(number);
  const midnight = dayStart(day * daySeconds);
  if (!evenings[page]) return midnight + Math.floor(new Random(number).between(opening, closing));
  return midnight + tournament.start + (matchAt(count).round + 1) * tournament.time;
}

/** The same as `kindOf` tells of the battle. */
export function kindAt(number: number): number {
  const { page, count } = read(number);
  if (evenings[page]) return tournament.rounds[matchAt(count).round];
  return { [pages.arena]: count ? 0 : best, [pages.ladder]: count ? 1 : 2 }[page] ?? 0;
}

/** Those of a page that were fought in the last days. */
export function numbersOf(page: number, days: number, zone: Zone): number[] {
  const today = dayOf(zone.now());
  const battles = evenings[page] ? lastMatch + 1 : battlesOfDay;
  return Array.from({ length: days }, (_, past) => today - past).filter(day => !evenings[page] || evenings[page].includes(weekdayOfDay(day)))
    .flatMap(day => Array.from({ length: battles }, (_, count) => numberOf({ day, page, count }))).filter(number => timeOf(number) <= zone.seconds);
}

// ---- who fights

/** A zone's invented people, the strongest first. */
const peopleOf = (zoneId: number, zone: Zone): Readonly<Role>[] =>
  zone.store.inhabitants(zoneId).filter(isPerson).toSorted((one, other) => other.fc - one.fc);

interface Fighter extends Omit<Standing, 'lev'> {
  role: Readonly<Role>;
}

/** Neighbours in power; on the ladder from two zones. */
function rivals(number: number, zone: Zone): Fighter[] {
  const { page, count } = read(number);
  const random = new Random(number);
  const zoneIds = random.shuffled(livelyZones);
  const homes = page === pages.ladder ? zoneIds.slice(0, 2) : [zoneIds[0], zoneIds[0]];
  const people = homes.map(id => peopleOf(id, zone));
  const hasBest = page !== pages.duels && !count;
  const first = Math.floor(hasBest ? random.between(0, best - near) : random.between(best, people[0].length - near));
  const places = random.shuffled([first, first + 1 + Math.floor(random.between(0, near))]);
  return places.map((place, index) => {
    const share = 1 - place / people[index].length;
    const tier = page === pages.ladder ? { dan: Math.round(lowestTier + share * (highestTier - lowestTier)) } : {};
    return { role: people[index][place], rank: page === pages.duels ? 0 : place + 1, ...tier };
  });
}

/** Those who have won the two matches before; in the first round they are drawn. */
function finalists(number: number, zone: Zone): Fighter[] {
  const { day, page, count } = read(number);
  const { round, place } = matchAt(count);
  const rank = tournament.rounds[round];
  if (round) {
    const before = count - place - tournament.rounds[round - 1] + 2 * place;
    return [before, before + 1].map(match => ({ role: winnerOf(numberOf({ day, page, count: match }), zone), rank }));
  }
  const isAcross = page === pages.warlordsKf;
  const homes = isAcross ? livelyZones : [livelyZones[day % livelyZones.length]];
  const field = homes.flatMap(id => peopleOf(id, zone).slice(0, 16)).toSorted((one, other) => other.fc - one.fc).slice(0, 16);
  const drawn = new Random(numberOf({ day, page, count: 0 })).shuffled(field);
  return drawn.slice(2 * place, 2 * place + 2).map(role => ({ role, rank }));
}

function winnerOf(number: number, zone: Zone): Readonly<Role> {
  const { isWon, fight: { sides } } = invented(number, zone)!;
  return zone.store.look(sides[isWon ? 0 : 1].id)!;
}

/** Those that were asked for, up to so many. */
const made = new WeakMap<Zone, Map<number, BattleRecord>>();
const mostMade = 500;

/** None for a number that never was one. */
export function invented(number: number, zone: Zone): BattleRecord | undefined {
  const { page, count } = read(number);
  const isReal = count < (evenings[page] ? lastMatch + 1 : battlesOfDay) && page in modes && timeOf(number) <= zone.seconds;
  if (!isReal) return undefined;
  const known = made.get(zone) ?? new Map<number, BattleRecord>();
  made.set(zone, known);
  if (known.size > mostMade) known.clear();
  const record = known.get(number) ?? make(number, zone);
  known.set(number, record);
  return record;
}

function make(number: number, zone: Zone): BattleRecord {
  const { page } = read(number);
  const [first, second] = evenings[page] ? finalists(number, zone) : rivals(number, zone);
  const setup: Fight = { type: modes[page], scene: number % 7 + 1, seed: number, sides: [sideOf(first.role), sideOf(second.role)] };
  const standings = [first, second].map(({ role, ...standing }) => ({ lev: role.lev, ...standing }));
  const season = page === pages.ladder ? kindAt(number) : undefined;
  return { id: number, fight: setup, season, ...noteOf(fight(setup).report, timeOf(number), standings) };
}
