/** Whether the game's memory stays flat while screens open and close. */
import type { Browser } from 'playwright-core';
import type { Result } from './compare.ts';
import { growthBetween } from './heap.ts';
import { withGame } from './visits.ts';

const name = 'twenty screens opened and closed 50 times: growth';

/** Plays in the whole game, with its zone. */
export async function measureMemory(browser: Browser, word: string): Promise<Result[]> {
  if (!name.includes(word)) return [];
  return withGame(browser, visit => visit(async page => {
    await page.evaluate(`import('/test/inPage.ts').then(tools => tools.showInPage('cityMainUi', false))`);
    const open = (rounds: number) => page.evaluate<number>(`import('/bench/tools/screens.ts').then(screens => screens.texturesAfter(${rounds}))`);
    const { kilobytes, textures } = await growthBetween(page, () => open(10), () => open(40));
    // A screen that stayed would take some 50 KB.
    return [{ name, ours: kilobytes / 800, unit: 'KB each', most: 4 }, { name, ours: textures, unit: 'textures', most: 0 }];
  }));
}
