/** Fights and sweeps in dungeons, of whatever mode. */
import { NOTICE_TYPE } from '../../../../src/core/lists/BackpackConst.ts';
import { opens } from '../../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import type { DungeonRow } from '../../../../src/features/adventures/dungeons/DailyDungeonModel.ts';
import type { AnswerNumber } from '../../../../src/net/schema/index.ts';
import { battle } from '../../../battle/battle.ts';
import { sideOf, sideOfUnit } from '../../../battle/lineups.ts';
import type { Side } from '../../../battle/sides.ts';
import { answer, type Message, refuse } from '../../../desk.ts';
import { joined, reward } from '../../../desks/items/bag.ts';
import { isOpenTo } from '../../functions.ts';
import type { Gain } from '../../items.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { modes } from './modes.ts';
import { attemptsLeft, pass, stateOf } from './progress.ts';
import { change, isPassed } from './standing.ts';
import { dungeonRows, gainsFrom } from './tables.ts';

/** The dungeon that a player wants to enter; refused under the command's number if he can't. */
export function enter(command: AnswerNumber, role: Readonly<Role>, id: number, zone: Zone): DungeonRow {
  const dungeon = dungeonRows[id];
  const mode = dungeon && modes[dungeon.type];
  if (!mode) refuse(command, '没有这个副本');
  if (!isOpenTo(role, opens(dungeon.type), zone)) refuse(command, '副本尚未开启');
  const obstacle = mode.obstacle?.(role, dungeon, zone);
  if (obstacle) refuse(command, obstacle);
  return dungeon;
}

/**
 * Fights for a dungeon that isn't passed yet; `own` are the fighters, where another's hero joins them. Answers all that the client hears
 * of it, the state first: from that it knows what comes next, when the battle has ended.
 */
export function fightIn(command: AnswerNumber, role: Role, id: number, zone: Zone, own?: Side): Message[] {
  const dungeon = enter(command, role, id, zone);
  const { type, name, pre_id, unit_id, first_award, award } = dungeon;
  const mode = modes[type]!;
  if (isPassed(role, dungeon)) refuse(command, '已经通关，可直接扫荡');
  if (pre_id && !isPassed(role, { type, id: pre_id })) refuse(command, '通关上一关卡解锁');
  if (mode.isFightCounted && attemptsLeft(role, type, zone) <= 0) refuse(command, '挑战次数不足');
  const land = mode.landOf?.(dungeon) ?? 0;
  const side = own ?? sideOf(role, mode.lineUp + land);
  if (!side.fighters.length) refuse(command, '至少上阵一个修士');
  const team = mode.team?.(command, side, dungeon) ?? side;
  const spoils = joined([...gainsFrom(role, [...first_award, ...award], zone), ...mode.drops?.(dungeon) ?? []]);
  const fought = battle(role, { ...sideOfUnit(unit_id), name }, mode.battle + land, zone, spoils, team);
  const news: Message[] = [];
  if (fought.isWon) {
    pass(role, dungeon, zone);
    if (mode.isFightCounted) change(role, type, zone, progress => progress.used++);
    news.push(...mode.won?.(role, dungeon, fought, zone) ?? []);
  }
  return [answer(11004, stateOf(role, type, zone)), ...news, ...fought.messages];
}

/** Sweeps a dungeon that was passed, so many times: the attempts are there. Answers what it brings. */
export function sweep(role: Role, dungeon: DungeonRow, times: number, zone: Zone): Gain[] {
  change(role, dungeon.type, zone, progress => progress.used += times);
  return Array.from({ length: times }, () => {
    pass(role, dungeon, zone);
    return [...gainsFrom(role, dungeon.award, zone), ...modes[dungeon.type]!.drops?.(dungeon) ?? []];
  }).flat();
}

export const paySweeps = (role: Role, gains: Gain[]): void => reward(role, joined(gains), NOTICE_TYPE.popup);
