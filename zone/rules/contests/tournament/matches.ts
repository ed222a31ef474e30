/** What clients are told of a tournament: how far it is, who fights whom, and the bracket. */
import { daySeconds, dayStart } from '../../../../src/core/utils/serverDay.ts';
import { nextStart, type TournamentKind, tournaments } from '../../../../src/features/contests/tournament/evenings.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { amount } from '../../amount.ts';
import { isOpenTo } from '../../functions.ts';
import { type Bet, betCoin } from './bets.ts';
import {
  contestantAt, type Evening, isOver, matchOf, memoryOf, pairAt, partOf, recordOf, sideIn, teamIn, type TournamentMemory, winsIn,
} from './contest.ts';
import { boutsInMatch, type Part, roundOf, selectionRounds } from './course.ts';

export const isOpen = (kind: TournamentKind, role: Readonly<Role>, zone: Zone): boolean => isOpenTo(role, tournaments[kind].needs, zone);

/** An evening that goes on, with the part that does. */
export interface Running {
  evening: Evening;
  part: Part;
  round: number;
}

/** None before the evening and after its end, or while the tournament isn't open to a player. */
export function runningFor(kind: TournamentKind, role: Readonly<Role>, zone: Zone): Running | undefined {
  if (!isOpen(kind, role, zone)) return undefined;
  const memory = memoryOf(kind, role.zone_id, zone);
  const part = partOf(memory, zone.seconds);
  return part && { evening: memory.evening!, part, round: roundOf(part.bout) };
}

/** While one goes on, players only move their heroes within it. */
export const isTournamentOn = (role: Readonly<Role>, zone: Zone): boolean => !!runningFor('local', role, zone) || !!runningFor('cross', role, zone);

// ---- how far it is

const status = { none: 0, runs: 1, over: 2, today: 3, soon: 4 };

function waiting(kind: TournamentKind, { evening }: TournamentMemory, zone: Zone): { status: number; end_time: number } {
  const today = dayStart(zone.seconds);
  const next = nextStart(kind, zone.seconds, zone.store.world.open_time);
  /** Between servers it is spoken of from the day before until the day after. */
  const around = kind === 'cross' ? daySeconds : 0;
  if (evening && isOver(evening) && dayStart(evening.start) + around >= today) return { status: status.over, end_time: 0 };
  if (dayStart(next) - around > today) return { status: status.none, end_time: 0 };
  return { status: kind === 'cross' ? status.soon : status.today, end_time: next };
}

export function stateOf(kind: TournamentKind, role: Readonly<Role>, zone: Zone): Answer<14241> {
  const still = { status: status.none, end_time: 0, stage: 0, trial_loop: 0, battle_status: 0, battle_loop: 0, battle_status_end_time: 0 };
  if (!isOpen(kind, role, zone)) return still;
  const running = runningFor(kind, role, zone);
  if (!running) return { ...still, ...waiting(kind, memoryOf(kind, role.zone_id, zone), zone) };
  const { evening, part: { bout, isFight, end }, round } = running;
  return {
    status: status.runs, end_time: 0, stage: Math.max(1, round), trial_loop: round < selectionRounds ? round + 1 : 0, battle_status: isFight ? 2 : 1,
    battle_loop: bout % boutsInMatch + 1, battle_status_end_time: evening.start + end,
  };
}

// ---- who fights whom

/** The last bout of a match that can be watched, 0 before the first. */
function lastRecord(kind: TournamentKind, zoneId: number, { evening, round }: Running, match: number) {
  const bout = evening.bouts.findLastIndex((letters, place) => roundOf(place) === round && letters[match] !== '-');
  return bout < 0 ? amount(0) : recordOf(kind, zoneId, evening, bout, match);
}

function contestants({ evening, part: { bout }, round }: Running, match: number, zone: Zone) {
  const wins = winsIn(evening, round, match, bout % boutsInMatch);
  return pairAt(evening, round, match).map((id, place) => {
    const { rid: role_id, zone_id, name, lev, looks } = contestantAt(id, zone);
    const win = wins[place];
    return { role_id, zone_id, name, lev, fc: sideIn(evening, id, bout, zone).fc, result: Number(win > 1), win, looks, ...teamIn(evening, id, bout, zone) };
  });
}

/** A player's own match. */
export function ownMatch(kind: TournamentKind, role: Readonly<Role>, zone: Zone) {
  const running = runningFor(kind, role, zone);
  const isIn = (round = 0) => !!running?.evening.rounds[round].includes(role.rid.dataNum);
  if (!running || !isIn(running.round)) return { record_id: amount(0), is_join: Number(isIn()), list: [] };
  const match = matchOf(running.evening, running.round, role.rid.dataNum);
  return { record_id: lastRecord(kind, role.zone_id, running, match), is_join: 1, list: contestants(running, match, zone) };
}

/** Whose powers differ by such a share, or less, are equals to who bets. */
const evenMatch = 0.05;

/**
 * Players bet on the strongest of those whose outcome is uncertain, or else on the least certain match, never on their own; none if there is
 * no other.
 */
export function fairestMatch({ evening, round }: Running, role: Readonly<Role>, zone: Zone): number {
  const own = matchOf(evening, round, role.rid.dataNum);
  const matches = Array.from({ length: evening.rounds[round].length / 2 }, (_, match) => {
    const [weaker, stronger] = pairAt(evening, round, match).map(id => sideIn(evening, id, round * boutsInMatch, zone).fc).toSorted((one, other) => one - other);
    return { match, weaker, far: Math.max(evenMatch, 1 - weaker / stronger) };
  });
  return matches.filter(({ match }) => match !== own).toSorted((one, other) => one.far - other.far || other.weaker - one.weaker)[0]?.match ?? -1;
}

export const betOn = (kind: TournamentKind, { tournament }: Readonly<Role>, { evening, round }: Running): Bet | undefined =>
  tournament[kind].bets.find(one => one.start === evening.start && one.round === round);

/** The match that takes bets. */
export function betMatch(kind: TournamentKind, role: Readonly<Role>, zone: Zone) {
  const running = runningFor(kind, role, zone);
  const match = running ? fairestMatch(running, role, zone) : -1;
  const guess_coin = role.count(betCoin);
  if (!running || match < 0) return { record_id: amount(0), guess_tar_id: amount(0), guess_coin, list: [] };
  return {
    record_id: lastRecord(kind, role.zone_id, running, match), guess_tar_id: amount(betOn(kind, role, running)?.on ?? 0), guess_coin,
    list: contestants(running, match, zone),
  };
}

// ---- the bracket

const subZones = 4;

/** An entry for each round that somebody has reached, from the last 32 on. */
export function bracketOf(kind: TournamentKind, role: Readonly<Role>, zone: Zone) {
  const memory = memoryOf(kind, role.zone_id, zone);
  const { evening } = memory;
  const first = evening?.rounds[selectionRounds];
  if (!evening || !first) return [];
  const fought = (partOf(memory, zone.seconds)?.bout ?? Infinity);
  return evening.rounds.slice(selectionRounds).flatMap((ids, later) => {
    const round = selectionRounds + later;
    return ids.map((id, place) => {
      const start = first.indexOf(id);
      const quarter = Math.floor(start / (first.length / 4)) + 1;
      const { rid, zone_id, name, lev, looks } = contestantAt(id, zone);
      return {
        stage: round, zone: quarter, zone_s: Math.floor(start / 2) % subZones + 1, group: start % 2 + 1, c_group: quarter, id: rid, zone_id, name, lev, looks,
        result: Number(!!evening.rounds[round + 1]?.includes(id)),
        win: ids.length > 1 ? winsIn(evening, round, Math.floor(place / 2), fought - round * boutsInMatch)[place % 2] : 0,
      };
    });
  });
}

/** The bouts of somebody's match in a stage, as far as they are over. */
export function historyOf(kind: TournamentKind, role: Readonly<Role>, stage: number, id: number, zone: Zone) {
  const memory = memoryOf(kind, role.zone_id, zone);
  const { evening } = memory;
  const match = evening && stage >= selectionRounds ? matchOf(evening, stage, id) : -1;
  if (!evening || match < 0) return [];
  const fought = Math.min(evening.bouts.length, partOf(memory, zone.seconds)?.bout ?? Infinity);
  return Array.from({ length: boutsInMatch }, (_, loop) => stage * boutsInMatch + loop)
    .filter(bout => bout < fought && '12'.includes(evening.bouts[bout][match]))
    .map(bout => {
      const pair = pairAt(evening, stage, match);
      const winner = pair[Number(evening.bouts[bout][match]) - 1];
      const isTurned = bout % boutsInMatch === 1;
      return {
        loop: bout % boutsInMatch + 1, record_id: recordOf(kind, role.zone_id, evening, bout, match),
        role_list: (isTurned ? pair.toReversed() : pair).map(one => {
          const { rid: role_id, zone_id, name } = contestantAt(one, zone);
          return { role_id, zone_id, name, fc: sideIn(evening, one, bout, zone).fc, result: Number(one === winner), ...teamIn(evening, one, bout, zone) };
        }),
      };
    });
}
