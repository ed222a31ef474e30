/** Battles of players: what they are told, what they gain, and the records of it. */
import { NOTICE_TYPE } from '../../src/core/lists/BackpackConst.ts';
import { embattleType } from '../../src/core/lists/EmbattleConst.ts';
import { int64 } from '../../src/net/int64.ts';
import { answer, type Message } from '../desk.ts';
import type { Gain } from '../items.ts';
import type { Role } from '../role.ts';
import type { Zone } from '../zone.ts';
import { type Fight, fight } from './fight.ts';
import { sideOf } from './lineups.ts';
import type { Side } from './sides.ts';

/** A battle that can be fought again, blow by blow. */
export interface BattleRecord {
  id: number;
  fight: Fight;
}

/** How many are kept: the newest. */
const mostRecords = 100;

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

/** The player's heroes of a line-up attack; who wins gains the spoils. */
export function battle(
  role: Role, enemies: Side, type: number, zone: Zone, spoils: Gain[] = [], lineUp: number = embattleType.base,
): Fought {
  const { world } = zone.store;
  const id = ++world.last_battle;
  const setup: Fight = { type, scene: id % landscapes + 1, sides: [sideOf(role, lineUp), enemies], seed: Math.floor(Math.random() * 2 ** 31) };
  world.battles = [...world.battles, { id, fight: setup }].slice(-mostRecords);
  const { report, sides } = fight(setup);
  const isWon = report.result === 1;
  const list = isWon ? spoils : [];
  role.gain(list);
  const gained = list.length ? [answer(17021, { notice_type: NOTICE_TYPE.battle, list })] : [];
  return { isWon, sides, record_id: new int64(0, id), messages: [...gained, answer(14002, report)] };
}
