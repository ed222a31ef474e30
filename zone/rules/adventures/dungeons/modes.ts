/** What a kind of dungeons decides for itself. All else is the same everywhere: `progress.ts` and `battles.ts`. */
import type { DungeonRow } from '../../../../src/features/adventures/dungeons/DailyDungeonModel.ts';
import type { AnswerNumber } from '../../../../src/net/schema/index.ts';
import type { Fought } from '../../../battle/battle.ts';
import type { Side } from '../../../battle/sides.ts';
import type { Message } from '../../../desk.ts';
import type { Gain } from '../../items.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { copies } from './copies.ts';
import { fairylands } from './fairyland.ts';
import { towers } from './towers.ts';

export interface DungeonMode {
  /** The kind of its battles (`ERoundFightType`), and the line-up that fights them (`embattleType`). */
  readonly battle: number;
  readonly lineUp: number;
  /** What tasks count when one of its dungeons is passed or swept (`EType`). */
  readonly deeds: readonly number[];
  /** Won fights use up attempts as sweeps do. */
  readonly isFightCounted?: boolean;
  /** The free attempts of a day, and how many are for sale, where the tables don't say it. */
  attempts?(role: Readonly<Role>, zone: Zone): { free: number; sold: number };
  /** The dungeons that are open today, where that changes. */
  openToday?(role: Readonly<Role>, zone: Zone): number[];
  /** Why a player can't enter a dungeon now, besides what holds everywhere; "" if he can. A sweep enters too. */
  obstacle?(role: Readonly<Role>, dungeon: DungeonRow, zone: Zone): string;
  /** Where its dungeons lie in several lands: which of these, from 0 on. Each has the next kind of battle, and the next line-up. */
  landOf?(dungeon: DungeonRow): number;
  /** Those who are to fight there, as the place makes them; refused under the command's number if they can't. */
  team?(command: AnswerNumber, side: Side, dungeon: DungeonRow): Side;
  /** What a clear brings by chance, besides all that is sure. */
  drops?(dungeon: DungeonRow): Gain[];
  /** One of its dungeons was passed for the first time, in whatever way. */
  passed?(role: Role): void;
  /** A dungeon was won, and counts as passed: answers what the client hears before the battle's report. */
  won?(role: Role, dungeon: DungeonRow, fought: Fought, zone: Zone): Message[];
}

/** By kind (`dailyDungeonType`): each mode hands in its own. */
export const modes: Readonly<Record<number, DungeonMode | undefined>> = { ...copies, ...towers, ...fairylands };
