/** Battles of players: what they are told, what they gain, and the records of it. */
import { NOTICE_TYPE } from '../../src/core/lists/BackpackConst.ts';
import { embattleType } from '../../src/core/lists/EmbattleConst.ts';
import { int64 } from '../../src/net/int64.ts';
import { answer, type Message } from '../desk.ts';
import type { Gain } from '../rules/items.ts';
import type { Role } from '../role.ts';
import { recordsInLines } from '../rules/social/talk/channels.ts';
import type { Zone } from '../zone.ts';
import { type Fight, fight } from './fight.ts';
import { sideOf } from './lineups.ts';
import type { Side } from './sides.ts';

/** A battle that can be fought again, blow by blow. */
export interface BattleRecord {
  id: number;
  fight: Fight;
}

/** How many are kept: the newest, and as many older ones to which a line of the chat or a tower's floor still leads. */
const mostRecords = 100;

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

/** Fights a battle out, and keeps it. */
export function fightOnRecord(setup: Omit<Fight, 'scene' | 'seed'>, zone: Zone): Omit<Fought, 'messages'> & { report: Message } {
  const { world } = zone.store;
  const id = world.last_battle = Math.max(world.last_battle + 1, firstRecord);
  const kept: Fight = { ...setup, scene: id % landscapes + 1, seed: Math.floor(Math.random() * 2 ** 31) };
  world.battles.push({ id, fight: kept });
  if (world.battles.length > mostRecords) world.battles = [...olderShown(zone), ...world.battles.slice(-mostRecords)];
  const { report, sides } = fight(kept);
  return { isWon: report.result === 1, sides, record_id: new int64(0, id), report: answer(14002, report) };
}

function olderShown(zone: Zone): BattleRecord[] {
  const { battles, weakest_clears } = zone.store.world;
  const shown = new Set([...recordsInLines(zone), ...Object.values(weakest_clears).flatMap(floors => Object.values(floors!).map(one => one!.record))]);
  return battles.slice(0, -mostRecords).filter(({ id }) => shown.has(id)).slice(-mostRecords);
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
