import type { int64 } from '../../../src/net/int64.ts';
import type { Answer } from '../../../src/net/schema/index.ts';
import { isUndrawn, nextStart, type TournamentKind } from '../../../src/features/contests/tournament/evenings.ts';
import { daySeconds, dayStart } from '../../../src/core/utils/serverDay.ts';
import { Random } from '../../battle/random.ts';
import { answer, type Desk, type Feature, type Orders, present, push, refuse } from '../../desk.ts';
import { amount } from '../../rules/amount.ts';
import { faultOf, type Places } from '../../rules/battles/lineups.ts';
import { recall } from '../../rules/battles/records.ts';
import { betCoin, mostBets } from '../../rules/contests/tournament/bets.ts';
import { contestantAt, fieldOf, isOver, matchOf, memoryOf, pairAt, type TournamentMemory } from '../../rules/contests/tournament/contest.ts';
import { boutsInMatch } from '../../rules/contests/tournament/course.ts';
import {
  betMatch, betOn, bracketOf, fairestMatch, historyOf, isOpen, ownMatch, type Running, runningFor, stateOf,
} from '../../rules/contests/tournament/matches.ts';
import type { Role } from '../../role.ts';
import { keptByClient } from '../../server/told.ts';
import type { Zone } from '../../zone.ts';
import { reward } from '../items/bag.ts';

const names = { local: '群仙夺魁', cross: '乾坤大会' };
const kinds: readonly TournamentKind[] = ['local', 'cross'];

/** Everybody gets so many coins for each tournament, and for each worship. */
const [coinsForEvening, coinsForWorship] = [100, 20];

// ---- what clients keep: they hear of each part of the evening

const of = <Record>(kind: TournamentKind, read: (kind: TournamentKind, role: Role, zone: Zone) => Record) => (role: Role, zone: Zone) => read(kind, role, zone);

const kept = {
  local: {
    state: keptByClient(14241, of('local', stateOf)), own: keptByClient(14242, of('local', ownMatch)), bets: keptByClient(14243, of('local', betMatch)),
  },
  cross: {
    state: keptByClient(14271, of('cross', stateOf)), own: keptByClient(14272, of('cross', ownMatch)), bets: keptByClient(14273, of('cross', betMatch)),
  },
};

const messages = kinds.flatMap(kind => [kept[kind].state, kept[kind].own, kept[kind].bets]);

function tell(role: Role, zone: Zone) {
  for (const message of messages) message.tell(role, zone);
}

// ---- bets

function bet(command: 14245 | 14275, kind: TournamentKind, role: Role, { id, num }: { id: int64; num: number }, zone: Zone) {
  const running = runningFor(kind, role, zone) ?? refuse(command, `${names[kind]}尚未开始`);
  const { evening, part, round } = running;
  if (part.isFight || part.bout % boutsInMatch) refuse(command, '此阶段不能竞猜');
  const match = fairestMatch(running, role, zone);
  const pair = match < 0 ? undefined : pairAt(evening, round, match);
  if (!pair?.includes(id.dataNum)) refuse(command, '只能竞猜本场对阵的修士');
  if (betOn(kind, role, running)) refuse(command, '本场已经竞猜过了');
  if (!Number.isInteger(num) || num < 1 || role.count(betCoin) < num) refuse(command, '竞猜筹码不足');
  role.spend(betCoin, num);
  const guess_coin = role.count(betCoin);
  const { bets } = role.tournament[kind];
  bets.push({ start: evening.start, round, time: zone.seconds, pair, on: id.dataNum, coins: num, before: guess_coin, after: guess_coin });
  role.tournament[kind].bets = bets.slice(-mostBets);
  return { res: 1, msg: '', id, guess_coin };
}

/** The newest first. */
const decidedBets = (kind: TournamentKind, role: Readonly<Role>, zone: Zone): Answer<14254> => ({
  list: role.tournament[kind].bets.filter(({ winner }) => winner !== undefined).toReversed().map(({ pair, on, coins, before, after, winner, time }) => {
    const [one, other] = pair.map(id => ({ id, ...contestantAt(id, zone) }));
    const stake = (id: number) => id === on ? coins : 0;
    return {
      id1: amount(one.id), zone_id1: one.zone_id, name1: one.name, looks1: one.looks, guess_coin1: stake(one.id), res1: Number(one.id === winner),
      id2: amount(other.id), zone_id2: other.zone_id, name2: other.name, looks2: other.looks, guess_coin2: stake(other.id), res2: Number(other.id === winner),
      old_coin: before, new_coin: after, result: Number(on === winner), time,
    };
  }),
});

// ---- the best four

/** What the zone's people have worshipped by now; it takes them two days. */
function worshipsBy({ last }: TournamentMemory, place: number, now: number): number {
  const people = new Random(last!.start + place).between(40, 90) - place * 8;
  return last!.worships[place] + Math.floor(people * Math.min(1, (now - last!.start) / (2 * daySeconds)));
}

const topFour = ({ last }: TournamentMemory, zone: Zone) =>
  (last?.ranking ?? []).slice(0, 4).map((id, place) => ({ pos: place + 1, ...contestantAt(id, zone), role_id: amount(id) }));

/** How a player did, and whom he has worshipped since. */
function honours(kind: TournamentKind, role: Role, zone: Zone) {
  const memory = memoryOf(kind, role.zone_id, zone);
  const { best: max_rank, worshipped, news } = role.tournament[kind];
  if (news) role.tournament[kind].news = 'told';
  const done = worshipped.start === memory.last?.start ? worshipped.places : [];
  const top_list = topFour(memory, zone).map(({ pos, zone_id, name, looks }) =>
    ({ pos, zone_id, name, looks, worship: worshipsBy(memory, pos - 1, zone.seconds), is_worship: Number(done.includes(pos)) }));
  const place = (memory.last?.ranking ?? []).indexOf(role.rid.dataNum);
  return { rank: place + 1, max_rank, worship: top_list[place]?.worship ?? 0, is_recent_record: news ? 0 : 1, top_list };
}

function worship(command: 14247 | 14277, kind: TournamentKind, role: Role, pos: number, zone: Zone) {
  if (!isOpen(kind, role, zone)) refuse(command, `${names[kind]}尚未开启`);
  const { last } = memoryOf(kind, role.zone_id, zone);
  if (!last || !topFour({ last }, zone)[pos - 1]) refuse(command, '虚位以待');
  const own = role.tournament[kind];
  if (own.worshipped.start !== last.start) own.worshipped = { start: last.start, places: [] };
  if (own.worshipped.places.includes(pos)) refuse(command, '已经膜拜过了');
  own.worshipped.places.push(pos);
  last.worships[pos - 1]++;
  reward(role, [{ base_id: betCoin, num: coinsForWorship }]);
  return { res: 1, msg: '', pos };
}

function lastResult(kind: TournamentKind, role: Role) {
  const own = role.tournament[kind];
  if (own.news === 'told') own.news = '';
  return { rank: own.rank, join: own.joined, win: own.won };
}

const champions = (kind: TournamentKind, role: Readonly<Role>, zone: Zone) => {
  const memory = memoryOf(kind, role.zone_id, zone);
  return { top_list: topFour(memory, zone).map(({ pos, role_id, zone_id, name, lev, fc, looks }) => ({ pos, role_id, zone_id, name, lev, fc, looks })) };
};

/** Who takes part, as soon as that is known and until the end; before that how the last one ended. */
function crossRanking(role: Readonly<Role>, zone: Zone): Answer<14288> {
  const next = nextStart('cross', zone.seconds, zone.store.world.open_time);
  const isDrawn = !isUndrawn(zone.seconds) && dayStart(next) - daySeconds <= zone.seconds;
  const { evening, last } = memoryOf('cross', role.zone_id, zone);
  const field = evening && !isOver(evening) ? evening.rounds[0] : isDrawn ? fieldOf('cross', role.zone_id, zone) : undefined;
  const list = (field ?? last?.ranking ?? []).map(id => contestantAt(id, zone));
  return {
    list: (field ? list.toSorted((one, other) => other.fc - one.fc) : list)
      .map(({ rid: role_id, zone_id, name, fc, lev, looks }, index) => ({ pos: index + 1, role_id, zone_id, name, fc, lev, looks })),
  };
}

// ---- line-ups

/** Everybody who may bet on a match sees how its heroes stand now. */
function tellOfMove(kind: TournamentKind, mover: Role, { evening, round }: Running, zone: Zone) {
  const match = matchOf(evening, round, mover.rid.dataNum);
  for (const { role } of zone.sessions) {
    if (!role || role === mover || !present.has(role)) continue;
    const running = runningFor(kind, role, zone);
    if (running?.evening !== evening) continue;
    if (matchOf(evening, round, role.rid.dataNum) === match) kept[kind].own.tell(role, zone);
    else if (fairestMatch(running, role, zone) === match) push(role, kind === 'cross' ? 14280 : 14250, { list: kept[kind].bets.list(role, zone).list });
  }
}

function rearrange(command: 14253 | 14283, kind: TournamentKind, role: Role, places: Places, zone: Zone) {
  const running = runningFor(kind, role, zone) ?? refuse(command, `${names[kind]}尚未开始`);
  const { evening, part, round } = running;
  const id = role.rid.dataNum;
  if (matchOf(evening, round, id) < 0) refuse(command, '您不在本场对阵之中');
  if (part.isFight) refuse(command, '战斗阶段无法布阵');
  const { heroes } = evening.teams[id]!;
  const isWhole = places.length === heroes.length && heroes.every(hero => places.some(one => one.id === hero.id));
  if (!isWhole || faultOf({ heroes }, places)) refuse(command, '只能调整上阵修士的位置');
  evening.moves = [...evening.moves.filter(one => one.id !== id || one.bout !== part.bout), { id, bout: part.bout, places }];
  tellOfMove(kind, role, running, zone);
  return { res: 1, msg: '' };
}

// ---- the desk

/** Nobody can give support to players or zones. */
const noSupport = { has_vote: 1, list: [] };
const supportClosed = '支持尚未开放';

const desk = {
  14241: (role, _, zone) => kept.local.state.list(role, zone),
  14242: (role, _, zone) => kept.local.own.list(role, zone),
  14243: (role, _, zone) => kept.local.bets.list(role, zone),
  14244: (role, _, zone) => ({ list: bracketOf('local', role, zone) }),
  14245: (role, ask, zone) => bet(14245, 'local', role, ask, zone),
  14246: (role, _, zone) => honours('local', role, zone),
  14247: (role, { pos }, zone) => worship(14247, 'local', role, pos, zone),
  14248: (role, { stage, role_id }, zone) => ({ his_list: historyOf('local', role, stage, role_id.dataNum, zone) }),
  14249: role => lastResult('local', role),
  14253: (role, { list }, zone) => rearrange(14253, 'local', role, list, zone),
  14254: (role, _, zone) => decidedBets('local', role, zone),

  14271: (role, _, zone) => kept.cross.state.list(role, zone),
  14272: (role, _, zone) => kept.cross.own.list(role, zone),
  14273: (role, _, zone) => kept.cross.bets.list(role, zone),
  14274: (role, _, zone) => ({ list: bracketOf('cross', role, zone) }),
  14275: (role, ask, zone) => bet(14275, 'cross', role, ask, zone),
  14276: (role, _, zone) => honours('cross', role, zone),
  14277: (role, { pos }, zone) => worship(14277, 'cross', role, pos, zone),
  14278: (role, { stage, role_id }, zone) => ({ his_list: historyOf('cross', role, stage, role_id.dataNum, zone) }),
  14279: role => lastResult('cross', role),
  14281: (role, _, zone) => champions('cross', role, zone),
  14283: (role, { list }, zone) => rearrange(14283, 'cross', role, list, zone),
  14285: () => noSupport,
  14286: () => noSupport,
  14287: () => noSupport,
  14288: (role, _, zone) => crossRanking(role, zone),
  14289: () => refuse(14289, supportClosed),
  14290: () => refuse(14290, supportClosed),
  14291: () => refuse(14291, supportClosed),
  14292: (_, { record_id }, zone) => [answer(14002, recall(record_id, zone, 14292)), answer(14292, { res: 1, msg: '' })],
  14293: () => ({ list: [] }),
  14294: (role, _, zone) => decidedBets('cross', role, zone),
} satisfies Desk;

/** Whoever is in the game is called when an evening begins, and hears who has won. */
function call(kind: TournamentKind, role: Role, zone: Zone) {
  // An evening of the zone begins with whoever may take part by then, even if nobody who is here may.
  const evening = kind === 'local' || isOpen(kind, role, zone) ? memoryOf(kind, role.zone_id, zone).evening : undefined;
  if (!evening || !isOpen(kind, role, zone)) return;
  const own = role.tournament[kind];
  const { start } = evening;
  if (own.coins !== start) {
    own.coins = start;
    role.gain([{ base_id: betCoin, num: coinsForEvening }]);
    zone.store.touch(role);
  }
  // Who comes into the game later is called then.
  if (!present.has(role)) return;
  if (!isOver(evening) && own.called !== start) {
    own.called = start;
    zone.store.touch(role);
    push(role, kind === 'cross' ? 14270 : 14240, {});
  }
  if (isOver(evening) && own.ended !== start && zone.seconds < dayStart(start) + daySeconds) {
    own.ended = start;
    zone.store.touch(role);
    push(role, kind === 'cross' ? 14281 : 14251, champions(kind, role, zone));
  }
}

const orders = {
  /** Each part of the next evenings takes so many seconds; without a number as long as usual. */
  争锋节奏: (_, [word = '0'], zone) => {
    const pace = Number(word);
    if (!Number.isInteger(pace) || pace < 0 || pace > 60) refuse(12096, '节奏须为0至60秒');
    zone.store.world.tournament_pace = pace;
  },
} satisfies Orders;

/** 群仙夺魁, the tournament of a zone, and 乾坤大会, the one between servers. */
export const tournament = {
  desk,
  orders,
  tell,
  missed: (role, zone) => messages.flatMap(message => message.missed(role, zone)),
  beat(role, zone) {
    for (const kind of kinds) call(kind, role, zone);
    tell(role, zone);
  },
} satisfies Feature;
