import { mkdirSync, writeFileSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { mapClass } from '../src/core/view/ViewConst.ts';
import { photograph } from './camera.ts';
import { type Journey, journeys, name, setOut } from './journeys.ts';
import { Wanderer } from './Wanderer.ts';

const minute = 60_000;

async function wander(journey: Journey, seed: number, isDone: (steps: number) => boolean, folder?: string): Promise<Wanderer> {
  const random = () => (seed = seed * 48271 % 2147483647) / 2147483647;
  vi.spyOn(Math, 'random').mockImplementation(random);
  const player = await setOut(journey);
  const wanderer = new Wanderer(player, name, random, folder ? picture => photograph(player, `${folder}/${picture}`) : undefined);
  wanderer.onBeginning = () => journey.onBeginning?.(player);
  let next = Date.now() + minute;
  let steps = 0;
  for (; !isDone(steps); steps++) {
    if (Date.now() > next) {
      journey.eachMinute?.(player);
      next = Date.now() + minute;
    }
    await wanderer.step();
    if (folder && steps % 200 === 0) report(wanderer, folder, steps);
  }
  if (folder) report(wanderer, folder, steps);
  return wanderer;
}

function report({ seen, faults, blemishes, dead }: Wanderer, folder: string, steps: number): void {
  const missing = [...mapClass.keys()].filter(view => !seen.has(view));
  writeFileSync(`shots/${folder}.txt`, [
    `${steps} taps, ${seen.size} of ${mapClass.size} screens`,
    ...[...faults].map(([fault, trail]) => `\n${fault}\n  after ${trail}`),
    '', ...[...blemishes].map(([blemish, picture]) => `${picture}: ${blemish}`),
    '', ...dead.map(path => `in vain: ${path}`),
    '', `not seen: ${missing.join(' ')}`,
    '', ...[...seen].map(([view, trail]) => `seen: ${view} after ${trail}`),
  ].join('\n'));
}

/** Long ones are asked for: `WANDER=festival MINUTES=5 SEED=1` writes what he saw to shots/wanderer/. */
const { WANDER, MINUTES = 5, SEED = 1 } = process.env;

test.runIf(WANDER)('a long journey', async () => {
  const end = performance.now() + Number(MINUTES) * minute;
  mkdirSync(`shots/wanderer/${WANDER}`, { recursive: true });
  await wander(journeys[WANDER as keyof typeof journeys], Number(SEED), () => performance.now() > end, `wanderer/${WANDER}`);
}, 60 * minute);

test.skipIf(WANDER)('whoever taps whatever takes taps meets no errors, and gets out of every screen', async () => {
  const { faults, seen } = await wander(journeys.festival, 1, steps => steps === 400);
  expect([...faults]).toEqual([]);
  expect(seen.size).toBeGreaterThan(40);
});
