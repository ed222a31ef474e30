/** Battles of players: what they are told, what they gain, and the records of it. */
import { NOTICE_TYPE } from '../../src/core/lists/BackpackConst.ts';
import { embattleType } from '../../src/core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../src/core/lists/FightConst.ts';
import { int64 } from '../../src/net/int64.ts';
import type { Answer } from '../../src/net/schema/index.ts';
import { answer, type Message } from '../desk.ts';
import type { Gain } from '../rules/items.ts';
import type { Role } from '../role.ts';
import { recordsInLines } from '../rules/social/talk/channels.ts';
import type { Zone } from '../zone.ts';
import { type Fight, fight } from './fight.ts';
import { sideOf } from './lineups.ts';
import type { BattleNote, BattleRecord, Standing } from './Records.ts';
import type { Side } from './sides.ts';

/** How many are kept: the newest, and older ones to which a line of the chat, a tower's floor or a player's list still leads. */
const mostRecords = 100;
const mostShown = 100;
/** Players' lists hold so many battles with other people, of each mode. */
const listed = 20;
/** In these each of them has up to three bouts. */
const modesOfBouts: readonly number[] = [ERoundFightType.kflol, ERoundFightType.dzrVd];

/** Numbers below belong to battles that are only for show: where these are told, there is room for 16 bits. */
const firstRecord = 40_000;

/** The number of the landscape, by which it differs from battle to battle. */
const landscapes = 7;

export interface Fought {
  isWon: boolean;
  /** Both sides as they stand afterwards. */
  sides: [Side, Side];
  record_id: int64;
  /** For the client; the mode's own answer follows them. */
  messages: Message[];
}

/** What only the mode knows of a battle, for lists that tell of it. */
export interface Told {
  season?: number;
  /** Attacker first. */
  fighters?: Omit<Standing, 'lev'>[];
}

/** Fights a battle out, and keeps it. */
export function fightOnRecord(
  setup: Omit<Fight, 'scene' | 'seed'>, zone: Zone, { season, fighters = [] }: Told = {},
): Omit<Fought, 'messages'> & { report: Message } {
  const { records } = zone.store;
  const id = records.last = Math.max(records.last + 1, firstRecord);
  const kept: Fight = { ...setup, scene: id % landscapes + 1, seed: Math.floor(Math.random() * 2 ** 31) };
  const { report, sides } = fight(kept);
  const isWon = report.result === 1;
  const standings = setup.sides.map((side, index) => ({ lev: zone.store.look(side.id)?.lev ?? 0, ...fighters[index] }));
  records.battles.push({ id, fight: kept, ...noteOf(report, zone.seconds, standings), season });
  if (records.battles.length > mostRecords) records.battles = [...olderShown(zone), ...records.battles.slice(-mostRecords)];
  zone.store.touch(records);
  return { isWon, sides, record_id: new int64(0, id), report: answer(14002, report) };
}

export const noteOf = ({ result, round_list, max_round }: Answer<14002>, time: number, fighters: Standing[]): BattleNote =>
  ({ time, isWon: result === 1, rounds: [round_list.length, max_round], fighters });

function olderShown(zone: Zone): BattleRecord[] {
  const { store: { records, world: { weakest_clears } } } = zone;
  const older = records.battles.slice(0, -mostRecords);
  const linked = new Set([...recordsInLines(zone), ...Object.values(weakest_clears).flatMap(floors => Object.values(floors!).map(one => one!.record))]);
  const stillLinked = new Set(older.filter(({ id }) => linked.has(id)).slice(-mostShown));
  const named = new Set(zone.store.all().flatMap(role => [...role.videos.favourites.map(Number), ...battlesOf(role, zone).map(({ id }) => id)]));
  return older.filter(one => stillLinked.has(one) || named.has(one.id));
}

const isAmongPeople = ({ fight: { sides } }: BattleRecord) => sides.every(({ id }) => id.dataNum);

/** What a player has fought with other people, the newest first: as many of each mode as its list can hold. */
export function battlesOf({ rid }: Readonly<Role>, zone: Zone): BattleRecord[] {
  const count: Record<number, number> = {};
  return zone.store.records.battles.toReversed().filter(one => {
    const { type, sides } = one.fight;
    if (!isAmongPeople(one) || !sides.some(({ id }) => id.isEqual(rid))) return false;
    count[type] = (count[type] ?? 0) + 1;
    return count[type] <= listed * (modesOfBouts.includes(type) ? 3 : 1);
  });
}

/** The player's heroes of a line-up attack, or a side that was made of them; who wins gains the spoils. */
export function battle(
  role: Role, enemies: Side, type: number, zone: Zone, spoils: Gain[] = [], own: number | Side = embattleType.base,
): Fought {
  const { report, ...fought } = fightOnRecord({ type, sides: [typeof own === 'number' ? sideOf(role, own) : own, enemies] }, zone);
  const list = fought.isWon ? spoils : [];
  role.gain(list);
  if (!fought.isWon) role.defeats++;
  const gained = list.length ? [answer(17021, { notice_type: NOTICE_TYPE.battle, list })] : [];
  return { ...fought, messages: [...gained, report] };
}
