/** How long a new player waits on a slow line between his tap and the city. */
import type { Browser } from 'playwright-core';
import { serveWith } from './built.ts';
import type { Result } from './compare.ts';

const name = 'from the tap into the city, at 200 KB a second';
const visits = 3;
/** Bytes a second, and ms. */
const line = { offline: false, downloadThroughput: 200_000, uploadThroughput: 200_000, latency: 30 };

export async function measureWay(browser: Browser, word: string): Promise<Result[]> {
  if (!name.includes(word)) return [];
  const game = await serveWith('bench/tools/inWay.ts');
  try {
    const times: number[] = [];
    while (times.length < visits) times.push(await visit(browser, game.address));
    // What else the machine does only adds to it.
    return [{ name, ours: Math.min(...times), unit: 's', most: 2.5 }];
  } finally {
    await game.close();
  }
}

/** By somebody whose browser has nothing of the game yet. */
async function visit(browser: Browser, address: string): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 90, height: 160 } });
  try {
    const page = await context.newPage();
    const session = await context.newCDPSession(page);
    await session.send('Network.enable');
    await session.send('Network.emulateNetworkConditions', line);
    await page.goto(address);
    await page.waitForFunction(`document.getElementById('launch').className === 'done'`);
    return await page.evaluate<number>(`import('/bench.js').then(way => way.goIn())`);
  } finally {
    await context.close();
  }
}
