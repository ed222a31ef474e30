/** Whether a battle runs smoothly on a phone, and leaves nothing behind. */
import type { Browser, Page } from 'playwright-core';
import type { Result } from './compare.ts';
import { growthBetween } from './heap.ts';
import { type Visit, withGame } from './visits.ts';

const smooth = 'six against six at speed 3, CPU × 4';
const flat = 'five battles of six against six: growth';
/** So many times slower than this machine is the phone. */
const slowness = 4;
const visits = 3;

interface TraceEvent {
  name: string;
  /** In µs: what the thread itself has worked. What else the machine does isn't in it. */
  tdur?: number;
  args: { data?: { functionName?: string } };
}

export async function measureBattle(browser: Browser, word: string): Promise<Result[]> {
  if (![smooth, flat].some(name => name.includes(word))) return [];
  return withGame(browser, async visit => [
    ...smooth.includes(word) ? await measureFrames(visit) : [],
    ...flat.includes(word) ? await measureGrowth(visit) : [],
  ]);
}

const inPage = <T>(page: Page, call: string) => page.evaluate<T>(`import('/bench/tools/inBattle.ts').then(battle => battle.${call})`);

async function measureFrames(visit: Visit): Promise<Result[]> {
  const lengths: number[][] = [];
  // Each in a new page: what the first battle has to load isn't there yet.
  while (lengths.length < visits) lengths.push(await visit(framesOf));
  // What else the machine does only adds to it.
  const at = (share: number) => Math.min(...lengths.map(one => one[Math.ceil(one.length * share) - 1] * slowness));
  return [{ name: `${smooth}: 99 % of the frames`, ours: at(.99), most: 12 }, { name: `${smooth}: the longest`, ours: at(1), most: 22 }];
}

/** By the tenth battle the texts that the game keeps for a while are as many as ever. A single screen that stays would be 150 KB more. */
async function measureGrowth(visit: Visit): Promise<Result[]> {
  const { kilobytes, textures } = await visit(async page => {
    await inPage(page, 'enter()');
    return growthBetween(page, () => inPage(page, 'texturesAfter(10)'), () => inPage(page, 'texturesAfter(5)'));
  });
  return [{ name: flat, ours: kilobytes / 5, unit: 'KB each', most: 100 }, { name: flat, ours: textures, unit: 'textures', most: 0 }];
}

/** The script's time of each frame of a battle in ms, the longest last. */
async function framesOf(page: Page): Promise<number[]> {
  await inPage(page, 'enter()');
  const tracer = await page.context().newCDPSession(page);
  const events: TraceEvent[] = [];
  tracer.on('Tracing.dataCollected', ({ value }) => void events.push(...value as unknown as TraceEvent[]));
  await tracer.send('Tracing.start', { transferMode: 'ReportEvents', traceConfig: { includedCategories: ['devtools.timeline'] } });
  await inPage(page, 'playBattle()');
  const complete = new Promise(done => tracer.once('Tracing.tracingComplete', done));
  await tracer.send('Tracing.end');
  await complete;
  return events.filter(({ name, args }) => name === 'FunctionCall' && args.data?.functionName === 'battleFrame')
    .map(({ tdur = NaN }) => tdur / 1000).toSorted((a, b) => a - b);
}
