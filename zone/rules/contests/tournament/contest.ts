/**
 * The tournament of a zone, and the one between servers. An evening follows from who takes part and from its beginning: what nobody has
 * asked for yet is reckoned later, and bouts are fought again whenever somebody wants to watch them.
 */
import { embattleType } from '../../../../src/core/lists/EmbattleConst.ts';
import { daySeconds, dayStart } from '../../../../src/core/utils/serverDay.ts';
import { firstDay, lastStart, type TournamentKind, tournaments } from '../../../../src/features/contests/tournament/evenings.ts';
import { int64 } from '../../../../src/net/int64.ts';
import type { HeroInfo } from '../../../../src/net/schema/heroes/hero.ts';
import { type Fight, fight } from '../../../battle/fight.ts';
import { sideOf } from '../../../battle/lineups.ts';
import type { BattleRecord } from '../../../battle/Records.ts';
import { Random } from '../../../battle/random.ts';
import type { Side } from '../../../battle/sides.ts';
import { championsOf, isPerson } from '../../../people/people.ts';
import { Role } from '../../../role.ts';
import { isZone, serverCount } from '../../../server/zones.ts';
import type { Zone } from '../../../zone.ts';
import { amount } from '../../amount.ts';
import { type Places, teamOf } from '../../battles/lineups.ts';
import { dayOf } from '../../calendar.ts';
import { isOpenTo } from '../../functions.ts';
import { ladderAround } from '../arena/ladder.ts';
import { payBets } from './bets.ts';
import { payRanks } from './prizes.ts';
import { boutsInMatch, courseOf, draw, fieldSize, type Part, roundCount, roundOf } from './course.ts';

/** A player's team, as it stood when the evening began; the fighters in the order of the heroes. */
interface KeptTeam {
  side: Side;
  heroes: HeroInfo[];
}

export interface Evening {
  /** In seconds. */
  start: number;
  /** Each part takes so many seconds, if testers want it so. */
  pace: number;
  /** Who is left in each round, by the numbers of their roles: neighbours meet, the first of two begins. At the end the champion alone. */
  rounds: number[][];
  /** Who has won each bout, a letter for each match: 1 or 2, or - if it was decided before. */
  bouts: string[];
  teams: Record<number, KeptTeam | undefined>;
  /** Players have moved their heroes before a bout. */
  moves: { id: number; bout: number; places: Places }[];
}

/** What the world keeps of a tournament. */
export interface TournamentMemory {
  evening?: Evening;
  /** The last one that has ended: all who took part, the champion first, and how often players have worshipped the best. */
  last?: { start: number; ranking: number[]; worships: number[] };
}

// ---- who

const bestOfServer = 4;

const numberOf = ({ rid }: Readonly<Role>) => rid.dataNum;

const nobody = new Role();

/** Somebody who takes part; who can't be found any more is nobody. */
export const contestantAt = (id: number, zone: Zone): Readonly<Role> => zone.store.glimpse(amount(id)) ?? nobody;

/** Of the zones in which players live the best of their last tournament, of all others the best of their people. */
function bestOfServers(zone: Zone): number[] {
  const inhabited = new Set(zone.store.all().map(({ zone_id }) => zone_id));
  return Array.from({ length: serverCount }, (_, index) => index + 1).flatMap(zoneId => {
    const known = isZone(zoneId) && inhabited.has(zoneId) ? memoryOf('local', zoneId, zone).last?.ranking.slice(0, bestOfServer) : undefined;
    return known ?? championsOf(zoneId).map(numberOf);
  });
}

/** The best of the arena; players only if the tournament is open to them. */
const bestOfArena = (zoneId: number, zone: Zone) => ladderAround({ zone_id: zoneId }, zone)
  .filter(({ one }) => isPerson(one) || isOpenTo(one, tournaments.local.needs, zone) && teamOf(one, embattleType.warlords).pos_list.length)
  .slice(0, fieldSize).map(({ one }) => numberOf(one));

/** Who would take part if it began now. */
export const fieldOf = (kind: TournamentKind, zoneId: number, zone: Zone): number[] =>
  kind === 'cross' ? bestOfServers(zone) : bestOfArena(zoneId, zone);

// ---- teams

/** Those of the zones' people, who don't change, by their heroes: these are the same in all stores. */
const sides = new WeakMap<readonly HeroInfo[], Side>();

function sideOfPerson(role: Readonly<Role>): Side {
  if (!sides.has(role.heroes)) sides.set(role.heroes, sideOf(role));
  return sides.get(role.heroes)!;
}

/** How somebody stands in a bout. */
export function sideIn({ teams, moves }: Evening, id: number, bout: number, zone: Zone): Side {
  const kept = teams[id];
  if (!kept) return sideOfPerson(contestantAt(id, zone));
  const places = moves.findLast(one => one.id === id && one.bout <= bout)?.places;
  if (!places) return kept.side;
  const placeOf = (index: number) => places.find(one => one.id === kept.heroes[index].id)!.pos;
  return { ...kept.side, fighters: kept.side.fighters.map((fighter, index) => ({ ...fighter, pos: placeOf(index) })) };
}

/** The same, with the heroes themselves. */
export function teamIn(evening: Evening, id: number, bout: number, zone: Zone): { hero_list: HeroInfo[]; pos_list: Places } {
  const kept = evening.teams[id];
  if (!kept) return teamOf(contestantAt(id, zone), embattleType.base);
  const { fighters } = sideIn(evening, id, bout, zone);
  return { hero_list: kept.heroes, pos_list: kept.heroes.map((hero, index) => ({ pos: fighters[index].pos, id: hero.id })) };
}

function keepTeam(role: Readonly<Role>): KeptTeam {
  const { pos_list, hero_list } = teamOf(role, embattleType.warlords);
  return { side: sideOf(role, embattleType.warlords), heroes: pos_list.map(({ id }) => structuredClone(hero_list.find(one => one.id === id)!)) };
}

// ---- matches

/** How many bouts of a match each of the two has won, of those that were fought before one. */
export function winsIn({ bouts }: Evening, round: number, match: number, before = boutsInMatch): [number, number] {
  const first = round * boutsInMatch;
  const won = bouts.slice(first, first + Math.min(before, boutsInMatch)).map(letters => letters[match]);
  return [won.filter(one => one === '1').length, won.filter(one => one === '2').length];
}

/** The two who meet in a match. */
export const pairAt = ({ rounds }: Evening, round: number, match: number): [number, number] =>
  [rounds[round][match * 2], rounds[round][match * 2 + 1]];

/** The match of a round in which somebody stands; -1 none. */
export const matchOf = ({ rounds }: Evening, round: number, id: number): number => Math.floor((rounds[round] ?? []).indexOf(id) / 2);

function boutAt(kind: TournamentKind, evening: Evening, bout: number, match: number, zone: Zone): Fight {
  const pair = pairAt(evening, roundOf(bout), match).map(id => sideIn(evening, id, bout, zone)) as [Side, Side];
  // They take turns to attack.
  if (bout % boutsInMatch === 1) pair.reverse();
  const seed = dayOf(evening.start * 1000) * 1009 + bout * fieldSize + match;
  return { type: tournaments[kind].fight, scene: seed % landscapes + 1, sides: pair, seed };
}

const landscapes = 7;

/** Whether the attacker won, by the two and the seed: between people who don't change it is the same in all stores. */
const outcomes = new WeakMap<Side, WeakMap<Side, Map<number, boolean>>>();

function isWon(bout: Fight): boolean {
  const [attacker, defender] = bout.sides;
  const byDefender = outcomes.get(attacker) ?? new WeakMap<Side, Map<number, boolean>>();
  const bySeed = byDefender.get(defender) ?? new Map<number, boolean>();
  outcomes.set(attacker, byDefender.set(defender, bySeed));
  if (!bySeed.has(bout.seed)) bySeed.set(bout.seed, fight(bout).report.result === 1);
  return bySeed.get(bout.seed)!;
}

function fightBout(kind: TournamentKind, evening: Evening, bout: number, zone: Zone): string {
  const round = roundOf(bout);
  return Array.from({ length: evening.rounds[round].length / 2 }, (_, match) => {
    if (winsIn(evening, round, match).includes(2)) return '-';
    return isWon(boutAt(kind, evening, bout, match, zone)) === (bout % boutsInMatch !== 1) ? '1' : '2';
  }).join('');
}

/** Who goes on, in the order of the matches. */
export const winnersOf = (evening: Evening, round: number): number[] =>
  Array.from({ length: evening.rounds[round].length / 2 }, (_, match) =>
    pairAt(evening, round, match)[winsIn(evening, round, match)[0] > 1 ? 0 : 1]);

function drawRound(evening: Evening, ids: readonly number[], zone: Zone) {
  const round = evening.rounds.length;
  const contestants = ids.map(id => ({ id, power: sideIn(evening, id, round * boutsInMatch, zone).fc, isPlayer: !!evening.teams[id] }));
  evening.rounds.push(draw(round, contestants, new Random(dayOf(evening.start * 1000) * 1009 + round)));
  // Kept together with what the round before has paid: nobody is paid twice.
  zone.store.touch(zone.store.world);
}

// ---- the evening

export const isOver = ({ rounds }: Evening): boolean => rounds.length > roundCount;

function begin(kind: TournamentKind, zoneId: number, start: number, zone: Zone): Evening {
  const field = fieldOf(kind, zoneId, zone);
  const players = field.map(id => contestantAt(id, zone)).filter(one => !isPerson(one));
  const teams = Object.fromEntries(players.map(one => [numberOf(one), keepTeam(one)]));
  const evening: Evening = { start, pace: zone.store.world.tournament_pace, rounds: [], bouts: [], teams, moves: [] };
  drawRound(evening, field, zone);
  return evening;
}

/** Who has come how far: of those who left in the same round the strongest first. */
function rankingOf(evening: Evening, zone: Zone): number[] {
  const power = (id: number) => sideIn(evening, id, 0, zone).fc;
  return evening.rounds.toReversed().flatMap((ids, later, all) =>
    ids.filter(id => !all[later - 1]?.includes(id)).toSorted((one, other) => power(other) - power(one)));
}

/** Plays on until a moment. */
function playTo(kind: TournamentKind, memory: TournamentMemory, now: number, zone: Zone) {
  const evening = memory.evening!;
  if (isOver(evening)) return;
  for (const { bout, isFight, start, end } of courseOf(evening.pace)) {
    if (evening.start + start > now) return;
    if (!isFight || evening.rounds.length > roundOf(bout) + 1) continue;
    if (evening.bouts.length === bout) evening.bouts.push(fightBout(kind, evening, bout, zone));
    if (evening.start + end > now || bout % boutsInMatch < boutsInMatch - 1) continue;
    const winners = winnersOf(evening, roundOf(bout));
    drawRound(evening, winners, zone);
    payBets(kind, evening.start, roundOf(bout), winners, zone);
  }
  if (!isOver(evening)) return;
  memory.last = { start: evening.start, ranking: rankingOf(evening, zone), worships: [0, 0, 0, 0] };
  payRanks(kind, memory.last.ranking, evening.rounds, zone);
}

/** What has happened until now in a zone's tournament, or in the one that its players share with other servers. */
export function memoryOf(kind: TournamentKind, zoneId: number, zone: Zone): TournamentMemory {
  const { world } = zone.store;
  const memory = world.tournaments[kind === 'cross' ? 0 : zoneId] ??= {};
  const start = lastStart(kind, zone.seconds);
  const isTooEarly = start < dayStart(world.open_time) + (firstDay - 1) * daySeconds;
  if (!isTooEarly && memory.evening?.start !== start) {
    // The one before ends first, even if the zone has slept since.
    if (memory.evening) playTo(kind, memory, Infinity, zone);
    memory.evening = begin(kind, zoneId, start, zone);
  }
  if (memory.evening) playTo(kind, memory, zone.seconds, zone);
  return memory;
}

/** What goes on now; none before the evening and after its end. */
export function partOf({ evening }: TournamentMemory, now: number): Part | undefined {
  if (!evening || isOver(evening)) return undefined;
  return courseOf(evening.pace).find(({ end }) => evening.start + end > now);
}

// ---- records

/** Room for all matches of a bout, all bouts of an evening, and all zones. */
const [matchCount, boutCount, zoneCount] = [fieldSize / 2, roundCount * boutsInMatch, serverCount + 1];
/** The upper half of these battles' numbers: nobody keeps them. */
export const boutPart = 2;

/** The number under which a bout can be watched. */
export const recordOf = (kind: TournamentKind, zoneId: number, { start }: Evening, bout: number, match: number): int64 =>
  new int64(boutPart, ((dayOf(start * 1000) * zoneCount + (kind === 'cross' ? 0 : zoneId)) * boutCount + bout) * matchCount + match);

/** When it is over, in seconds. */
export const endOfBout = ({ start, pace }: Evening, bout: number): number => start + courseOf(pace)[2 * bout + 1].end;

/** The bout with such a number, by its lower half, if its evening was the last one. */
export function recallBout(id: number, zone: Zone): BattleRecord | undefined {
  const [match, bout, place] = [id % matchCount, Math.floor(id / matchCount) % boutCount, Math.floor(id / matchCount / boutCount)];
  const zoneId = place % zoneCount;
  const evening = zone.store.world.tournaments[zoneId]?.evening;
  if (!evening || dayOf(evening.start * 1000) !== Math.floor(place / zoneCount) || !'12'.includes(evening.bouts[bout]?.[match] ?? '-')) return undefined;
  const fought = boutAt(zoneId ? 'local' : 'cross', evening, bout, match, zone);
  const rank = evening.rounds[roundOf(bout)].length / 2;
  const fighters = fought.sides.map(({ id: one }) => ({ lev: contestantAt(one.dataNum, zone).lev, rank }));
  return { id, fight: fought, time: endOfBout(evening, bout), fighters };
}
