/** A month in the life of somebody who plays every day. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import table from '../../resource/config/game/assets_data.json' with { type: 'json' };
import { ECjType } from '../../src/core/lists/RechargeConst.ts';
import { sentName } from '../../src/core/role/roleFields.ts';
import { Random } from '../../zone/battle/random.ts';
import { openZone } from '../../zone/index.ts';
import { passAll, stages } from '../../zone/rules/battles/campaign.ts';
import { momentAt } from '../../zone/rules/calendar.ts';
import { type Clock, DailyPlayer, type Habits } from './DailyPlayer.ts';
import { habits } from './habits/index.ts';
import { waysOf } from './ways.ts';

/** On his first day he comes at noon and plays on for an hour: the minutes that are told of. */
const [noon, told] = [12, [5, 10, 15, 20, 25, 30, 40, 50, 60]];
const firstHour = 60;
/** Later he comes at these hours for so many minutes; in the evening he stays until he has done all there is. */
const [hours, length] = [[8, 13, 20], 20];
const [evening, longest] = [20, 200];

/** Who comes but once a day stays so long from the first day on. */
const short = 10;
/** That isn't enough for all there is to do: each day he begins so many habits further on. */
const further = 8;

function habitsOn(day: number): Habits {
  const { journey, training } = habits;
  const first = day * further % training.length;
  return { journey, training: [...training.slice(first), ...training.slice(0, first)] };
}

export type Row = Record<string, number>;

/** By the names of columns: what he has, all currencies among it, what his habits have brought him so far and the seconds that they took, and how he has grown. */
export interface Moment {
  has: Row;
  given: Row;
  spent: Row;
  ways: Row;
}

const heroDraws = [ECjType.jg2, ECjType.jg3];

/** Experience makes levels, and is none. */
const currencies = Object.values(table.assets_data).map(({ label }) => label).filter(label => label !== 'exp');

function momentOf({ role, lostFights, given, spent }: DailyPlayer): Moment {
  const purses = role as unknown as Record<string, number | undefined>;
  const has = {
    level: role.lev, stage: role.stage, power: role.fc, draws: heroDraws.reduce((sum, kind) => sum + (role.draws[kind]?.all ?? 0), 0),
    lost: lostFights, ...Object.fromEntries(currencies.map(label => [label, Number(purses[sentName(label)] ?? 0)])),
  };
  return { has, given: { ...given }, spent: { ...spent }, ways: waysOf(role) };
}

/** Whether he goes with a boss unbeaten whom his level lets him fight. */
const isHeldUp = ({ role }: DailyPlayer) => !passAll(role) && role.lev >= stages[role.stage]!.lev_limit;

/**
 * Plays so many days; the same seed gives the same luck. Answers what he has after some minutes of his first hour, and after each day;
 * `look` sees him after each minute of that hour. Who `isBrief` comes for ten minutes a day.
 */
export async function play(days: number, seed: number, look?: (player: DailyPlayer) => void, isBrief = false): Promise<Map<string, Moment>> {
  const folder = mkdtempSync(join(tmpdir(), 'pace-'));
  const clock: Clock = { time: 0 };
  const comeAt = (day: number, hour: number) => void (clock.time = momentAt(2026, 1, 4 + day, hour) * 1000);
  const random = new Random(seed);
  const { random: chance } = Math;
  Math.random = () => random.next();
  comeAt(1, noon);
  const zone = openZone({ folder, now: () => clock.time });
  try {
    const moments = new Map<string, Moment>();
    const begin = clock.time;
    let minutes = 0;
    const player: DailyPlayer = new DailyPlayer(zone, clock, () => {
      while (!isBrief && minutes < firstHour && clock.time >= begin + (minutes + 1) * 60_000) {
        look?.(player);
        if (told.includes(++minutes)) moments.set(`${minutes} min`, momentOf(player));
      }
    });
    if (!isBrief) player.visit(firstHour, habits, true);
    let held = 0;
    for (let day = 1; day <= days; day++) {
      const { stage } = player.role;
      for (const hour of day > 1 && !isBrief ? hours : [evening]) {
        comeAt(day, hour);
        if (isBrief) player.visit(short, habitsOn(day));
        else player.visit(hour === evening ? longest : length, habits);
      }
      const { has, ...others } = momentOf(player);
      held = isHeldUp(player) && player.role.stage === stage ? held + 1 : 0;
      moments.set(`day ${day}`, { has: { ...has, held }, ...others });
    }
    return moments;
  } finally {
    Math.random = chance;
    await zone.close();
    rmSync(folder, { recursive: true });
  }
}
