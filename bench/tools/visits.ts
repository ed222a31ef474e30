/** The whole game, with its zone: each visit is a page of its own, with hardly any pixels. */
import type { Browser, Page } from 'playwright-core';
import { serveGame } from '../../test/serve.ts';

export type Visit = <T>(look: (page: Page) => Promise<T>) => Promise<T>;

export async function withGame<T>(browser: Browser, measure: (visit: Visit) => Promise<T>): Promise<T> {
  const game = await serveGame();
  try {
    return await measure(async look => {
      const page = await browser.newPage({ viewport: { width: 90, height: 160 } });
      try {
        await page.goto(game.address);
        return await look(page);
      } finally {
        await page.close();
      }
    });
  } finally {
    await game.close();
  }
}
