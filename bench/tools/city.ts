/** How soon the city shows once all is loaded, and what it costs while the player only looks at it. */
import type { Browser } from 'playwright-core';
import { compare, type Result } from './compare.ts';
import { withGame } from './visits.ts';

const name = 'the city';
/** Players see it for the first time: so often a new page enters it. */
const arrivals = 5;

/** Theirs are known pictures, drawn by bare PixiJS in the same page. */
export async function measureCity(browser: Browser, word: string): Promise<Result[]> {
  if (!name.includes(word)) return [];
  return withGame(browser, async visit => {
    const inCity = <T>(call: string) => visit(page => page.evaluate<T>(`import('/bench/tools/inCity.ts').then(city => city.${call})`));
    const times: [ours: number, theirs: number][] = [];
    while (times.length < arrivals) times.push(await inCity('arrive()'));
    return [
      compare(`${name} after the loading: its first picture`, times.map(one => one[0]), times.map(one => one[1]), 3.5),
      await inCity(`measureFrame('${name} at rest: a frame', 3.5)`),
      await inCity(`measureFrame('six who fight on the land, with effects: a frame', 7, 'fight')`),
      await inCity(`measureFrame('the maze scrolls: a frame', 6, 'maze')`),
    ];
  });
}
