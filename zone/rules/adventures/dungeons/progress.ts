/** Dungeons are passed; the attempts of a day, and what the client is told of a kind. */
import { opens } from '../../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import type { DungeonRow } from '../../../../src/features/adventures/dungeons/DailyDungeonModel.ts';
import type { Answer } from '../../../../src/net/schema/index.ts';
import { did } from '../../deeds.ts';
import { isOpenTo } from '../../functions.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { modes } from './modes.ts';
import { change, isPassed, passedIn, progressIn } from './standing.ts';
import { boxRows, dungeonRows, kindRows, mostSold } from './tables.ts';

/** A dungeon was passed, or swept. */
export function pass(role: Role, { type, id }: DungeonRow, zone: Zone): void {
  const isNew = !isPassed(role, { type, id });
  change(role, type, zone, progress => {
    const clear = progress.clears[id] ??= { count: 0, first: zone.seconds };
    if (!clear.count++) progress.passed++;
  });
  if (isNew) modes[type]!.passed?.(role);
  for (const deed of modes[type]!.deeds) did(role, deed);
}

// ---- attempts

/** Those of a day: free ones, and how many are for sale. */
export const attemptsOf = (role: Readonly<Role>, kind: number, zone: Zone): { free: number; sold: number } =>
  modes[kind]!.attempts?.(role, zone) ?? { free: kindRows[kind]!.count, sold: mostSold(kind) };

export function attemptsLeft(role: Readonly<Role>, kind: number, zone: Zone): number {
  const { used, bought } = progressIn(role, kind, zone);
  return attemptsOf(role, kind, zone).free + bought - used;
}

// ---- what waits for who has passed

/** A dungeon has a box, or a reward for its floor, that the player hasn't taken. */
const hasBox = (id: number) => !!boxRows[id];
const hasFloorReward = (id: number) => !!dungeonRows[id]?.pass_award;

/** As the client is told: 0 waits, 1 is taken, or there is none. */
const stateOfReward = (exists: boolean, isTaken: boolean) => Number(!exists || isTaken);

// ---- what the client is told

export function stateOf(role: Readonly<Role>, kind: number, zone: Zone): Answer<11004> {
  const { clears, taken, used, bought, passed } = progressIn(role, kind, zone);
  return {
    type: kind, dungeon_list: (modes[kind]!.openToday?.(role, zone) ?? []).map(dungeon_id => ({ dungeon_id })),
    his_list: passedIn(role, kind).map(id => ({
      dungeon_id: id, count: clears[id]!.count, first_time: clears[id]!.first,
      is_pass_award: stateOfReward(hasFloorReward(id), taken.includes(id)), is_stage_award: stateOfReward(hasBox(id), taken.includes(id)),
    })),
    enter_count: used, buy_count: bought, total_buy_count: attemptsOf(role, kind, zone).sold, today_pass: passed,
  };
}

/** Kinds that are built and open to a player. */
export const kindsOpenTo = (role: Readonly<Role>, zone: Zone): number[] => Object.keys(modes).map(Number).filter(kind => isOpenTo(role, opens(kind), zone));
