/** 群英会, the arena of three teams between all zones: when it runs, and what it keeps of a player. */
import table from '../../../../resource/config/game/kf_multiarena_data.json' with { type: 'json' };
import { FunOpenType } from '../../../../src/core/role/FunOpenConst.ts';
import { lastBegun, type Phase, phaseAt } from '../../../../src/core/utils/phases.ts';
import { daySeconds } from '../../../../src/core/utils/serverDay.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { endOfDay, weekOf, weekStart } from '../../calendar.ts';
import { hasItsDay, isOpenTo } from '../../functions.ts';
import type { Match } from './matches.ts';
import type { Offered } from './rivals.ts';

/** What it keeps of a player. */
export interface ThreeTeamsState {
  /** The week to which his points belong, his matches, and whom he has worshipped; 0 before the first one. */
  week: number;
  point: number;
  matches: number;
  worshipped: number[];
  /** Its prize is on its way, or he has earned none. */
  isPaid: boolean;
  /** The best rank that he ever had; 0 before the first one. */
  best: number;
  /** The day to which his challenges belong, and the boxes that he has opened; and the last day to which he was invited. */
  day: number;
  total: number;
  opened: number[];
  invited: number;
  /** The kinds of the teams that others don't see. */
  hidden: number[];
  /** Whom he may challenge, and when they were drawn, in seconds. */
  offer: Offered[];
  drawn: number;
  /** The newest first. */
  log: Match[];
  isUnread: boolean;
  /** When somebody will attack him, in seconds. */
  next_attack: number;
}

const { kf_multiarena_week_days: { val: weekDays }, kf_multiarena_end_time: { val: endTime } } = table.key;
const days = JSON.parse(weekDays) as number[];
/** The last day ends sooner: then the prizes are given. */
const [lastDay, lastHour] = /\d+,\d+/.exec(endTime)![0].split(',').map(Number);
export const phases: readonly Phase[] = [{ from: 0, to: 24, days: days.filter(day => day !== lastDay) }, { from: 0, to: lastHour, days: [lastDay] }];

export const mayFight = (role: Readonly<Role>, zone: Zone): boolean => isOpenTo(role, FunOpenType.DZR, zone);
export const isOn = (zone: Zone): boolean => hasItsDay(FunOpenType.DZR, zone) && phaseAt(phases, zone.seconds).isOn;

/** When it opens next, or opened today; and when the week's prizes are given. In seconds. */
export function termOf(zone: Zone): { opens: number; settled: number } {
  const { start } = phaseAt(phases, zone.seconds);
  return { opens: start, settled: endOfDay(weekStart(start * 1000), lastDay - 1) + lastHour * 3600 };
}

/** The week whose prizes are due by now. */
export const settledWeek = (zone: Zone) => {
  const { phase, start, end } = lastBegun(phases, zone.seconds);
  return weekOf(start * 1000) - Number(!phase.days!.includes(lastDay) || end > zone.seconds);
};

/** How much of a week's contest is over: most people come by noon. With its prizes it ends. */
export function progressOf(week: number, zone: Zone): number {
  if (week <= settledWeek(zone)) return 1;
  const [early, late] = [.4, .6];
  const monday = weekStart(zone.now());
  const played = days.map(day => (zone.seconds - endOfDay(monday, day - 1)) / daySeconds).filter(share => share >= 0);
  return played.reduce((sum, share) => sum + Math.min(1, early + late * share), 0) / days.length;
}
