/** How soon the city shows, and what it costs while the player only looks at it. */
import type { Browser } from 'playwright-core';
import { serveGame } from '../../test/serve.ts';
import type { Result } from './measure.ts';

const names = { arrival: 'the city shows after loading', frame: 'the city at rest: a frame' };

export async function measureCity(browser: Browser, word: string): Promise<Result[]> {
  if (!Object.values(names).some(name => name.includes(word))) return [];
  const game = await serveGame();
  const page = await browser.newPage({ viewport: { width: 90, height: 160 } });
  try {
    await page.goto(game.address);
    const { arrival, frame } = await page.evaluate(`import('/bench/tools/rest.ts').then(city => city.measureCity())`) as
      { arrival: number; frame: number };
    // A slow phone takes some eight times as long, and has 22 ms.
    return [{ name: names.arrival, ours: arrival, most: 500 }, { name: names.frame, ours: frame, most: 1.5 }];
  } finally {
    await page.close();
    await game.close();
  }
}
