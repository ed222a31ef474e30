/** How long screens full of heroes take to open. Theirs is a known screen, drawn by bare PixiJS. */
import type { Browser } from 'playwright-core';
import { compare, type Result } from './compare.ts';
import { withGame } from './visits.ts';

/** Each has a script that opens it in the page; the limits are for all of it, and for the longest frame. */
const screens = [
  { name: 'the line-up with 100 heroes and twelve figures', script: 'inLineUp', most: [5, 2] },
  { name: "a tournament's match with twelve figures", script: 'inMatch', most: [5, 2] },
  { name: '50 targets of a snatch, six heroes each', script: 'inTargets', most: [3, 1] },
  { name: 'the mirror with seven artefacts', script: 'inMirror', most: [3, 1.5] },
  { name: 'a festival with all its tabs, each chosen once', script: 'inFestival', most: [10, 2] },
];

export async function measureLineUp(browser: Browser, word: string): Promise<Result[]> {
  const results: Result[] = [];
  for (const { name, script, most } of screens.filter(one => one.name.includes(word))) {
    results.push(...await withGame(browser, visit => visit(async page => {
      const rounds = await page.evaluate<number[][]>(`import('/bench/tools/${script}.ts').then(one => one.open())`);
      const [all, longest, known] = [0, 1, 2].map(place => rounds.map(one => one[place]));
      return [compare(`${name}, opened`, all, known, most[0]), compare(`${name}: the longest frame`, longest, known, most[1])];
    })));
  }
  return results;
}
