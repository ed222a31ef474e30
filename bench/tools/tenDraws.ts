/** What it costs the zone that tasks follow all that players do: a ten-draw there, beside one in a zone that deals no tasks. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ERecruitType } from '../../src/core/lists/RecruitConst.ts';
import type { Feature } from '../../zone/desk.ts';
import { features } from '../../zone/desks/index.ts';
import { targets } from '../../zone/desks/goals/targets.ts';
import { tasks } from '../../zone/desks/goals/tasks.ts';
import { compare, type Result } from './compare.ts';
import { enterZone } from './zone.ts';

/**
 * Sets up two zones that differ in the features they offer, one with everything and one without
 * tasks and targets, and times the same ten-draws in both. Each round takes a time from either
 * zone, and the first ten rounds are dropped before the comparison.
 */
const name = 'a ten-draw while all achievements, tasks and targets run';
/** The first rounds only warm up. */
const [warmUps, rounds, draws] = [10, 40, 20];

function openHall(folder: string, offered: readonly Feature[]) {
  const { zone, role, ask } = enterZone(folder, offered);
  const own = role.heroes;
  const drawTen = () => {
    // Each draw starts from the same state, or the roster would grow from one to the next. The
    // copy keeps the starting list apart from what is drawn.
    Object.assign(role, { heroes: [...own], energy: 1e6, draws: {} });
    ask(30402, { type: ERecruitType.friend, times: 10 });
    // The roster's length tells whether the draw went through: a refused one would be quick and
    // spoil the times.
    if (role.heroes.length < own.length + 10) throw new Error('the zone refused a ten-draw');
  };
  const time = () => {
    const start = performance.now();
    for (let i = 0; i < draws; i++) drawTen();
    return (performance.now() - start) / draws;
  };
  return { zone, time };
}

export async function measureTenDraws(word: string): Promise<Result[]> {
  if (!name.includes(word)) return [];
  const folder = mkdtempSync(join(tmpdir(), 'draws-'));
  const dealing: readonly Feature[] = [tasks, targets];
  const ours = openHall(join(folder, 'ours'), features);
  const theirs = openHall(join(folder, 'theirs'), features.filter(one => !dealing.includes(one)));
  try {
    const times = Array.from({ length: warmUps + rounds }, () => [ours.time(), theirs.time()]).slice(warmUps);
    return [compare(name, times.map(([time]) => time), times.map(([, time]) => time), 1.5)];
  } finally {
    // Both zones close before the folder that holds theirs and ours goes.
    for (const { zone } of [ours, theirs]) await zone.close();
    rmSync(folder, { recursive: true });
  }
}
