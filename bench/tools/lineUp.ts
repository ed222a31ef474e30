/** How long the line-up takes to open for a player with a full house of heroes. Theirs is a known screen, drawn by bare PixiJS. */
import type { Browser } from 'playwright-core';
import { compare, type Result } from './compare.ts';
import { withGame } from './visits.ts';

const name = 'the line-up with 100 heroes and twelve figures';

export async function measureLineUp(browser: Browser, word: string): Promise<Result[]> {
  if (!name.includes(word)) return [];
  return withGame(browser, visit => visit(async page => {
    const rounds = await page.evaluate<number[][]>(`import('/bench/tools/inLineUp.ts').then(one => one.open())`);
    const [all, longest, known] = [0, 1, 2].map(place => rounds.map(one => one[place]));
    return [compare(`${name}, opened`, all, known, 5), compare(`${name}: the longest frame`, longest, known, 2)];
  }));
}
