/** How long the line-up takes to open for a player with a full house of heroes. */
import type { Browser } from 'playwright-core';
import { serveGame } from '../../test/serve.ts';
import type { Result } from './compare.ts';

const name = 'the line-up with 100 heroes and twelve figures';

export async function measureLineUp(browser: Browser, word: string): Promise<Result[]> {
  if (!name.includes(word)) return [];
  const game = await serveGame();
  const page = await browser.newPage({ viewport: { width: 90, height: 160 } });
  try {
    await page.goto(game.address);
    const { all, longest } = await page.evaluate<{ all: number; longest: number }>(`import('/bench/tools/inLineUp.ts').then(one => one.open())`);
    return [{ name: `${name}, opened`, ours: all, most: 120 }, { name: `${name}: the longest frame`, ours: longest, most: 50 }];
  } finally {
    await page.close();
    await game.close();
  }
}
