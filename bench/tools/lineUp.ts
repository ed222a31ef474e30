/** How long the line-up takes to open for a player with a full house of heroes. Theirs is a known screen, drawn by bare PixiJS. */
import type { Browser } from 'playwright-core';
import { serveGame } from '../../test/serve.ts';
import { compare, type Result } from './compare.ts';

const name = 'the line-up with 100 heroes and twelve figures';

export async function measureLineUp(browser: Browser, word: string): Promise<Result[]> {
  if (!name.includes(word)) return [];
  const game = await serveGame();
  const page = await browser.newPage({ viewport: { width: 90, height: 160 } });
  try {
    await page.goto(game.address);
    const rounds = await page.evaluate<number[][]>(`import('/bench/tools/inLineUp.ts').then(one => one.open())`);
    const [all, longest, known] = [0, 1, 2].map(place => rounds.map(one => one[place]));
    return [compare(`${name}, opened`, all, known, 5), compare(`${name}: the longest frame`, longest, known, 2)];
  } finally {
    await page.close();
    await game.close();
  }
}
