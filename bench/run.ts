/**
 * npm run bench [-- WORD]: measures every speed that matters, in a browser, and fails if one is over its limit.
 * With a word, only the benchmarks whose names contain it.
 */
import { readdirSync } from 'node:fs';
import type { Browser, Route } from 'playwright-core';
import { build, type Rolldown } from 'vite';
import { serveAsset } from '../art/serve.ts';
import { skins } from '../build/skins/plugin.ts';
import { openBrowser } from '../test/browser.ts';
import { measureBattle } from './tools/battle.ts';
import { measureCity } from './tools/city.ts';
import type { Result } from './tools/compare.ts';
import { measureLineUp } from './tools/lineUp.ts';
import { measureMemory } from './tools/memory.ts';
import { measureRequest } from './tools/request.ts';
import { measureTenDraws } from './tools/tenDraws.ts';
import { measureWay } from './tools/way.ts';
import { weighCity, weighScripts } from './tools/weight.ts';

const word = process.argv[2] ?? '';
const files = readdirSync(import.meta.dirname).filter(file => /(?<!run|kinds)\.ts$/.test(file));

/** Every benchmark as a script of its own, as the game is built. */
async function buildScripts(): Promise<Map<string, string | Uint8Array>> {
  const { output } = await build({
    configFile: false,
    plugins: [skins()],
    logLevel: 'warn',
    build: { write: false, rolldownOptions: {
      input: ['tools/measure.ts', ...files].map(file => `bench/${file}`),
      preserveEntrySignatures: 'strict',
      output: { entryFileNames: '[name].js' },
    } },
  }) as Rolldown.RolldownOutput;
  return new Map(output.map(one => [`/${one.fileName}`, one.type === 'chunk' ? one.code : one.source]));
}

const scripts = await buildScripts();
/** These let the page read the clock to a few microseconds. */
const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };

/** Hardly any pixels: where they are drawn in software, they would take most of the time. */
const viewport = { width: 90, height: 160 };
const emptyPage = '<!doctype html><body style="margin: 0; height: 100vh">';

/** Answers what a page asks for: itself, its scripts, painted files. */
async function serve(route: Route): Promise<void> {
  const path = new URL(route.request().url()).pathname;
  if (path === '/') return route.fulfill({ headers, contentType: 'text/html', body: emptyPage });
  const script = scripts.get(path);
  const body = script ?? await serveAsset(path.replace('/resource/', ''));
  if (!body) return route.fulfill({ status: 404 });
  await route.fulfill({ headers, contentType: script ? 'text/javascript' : undefined, body: Buffer.from(body) });
}

/** In a page of its own, so that none leaves anything behind for the next. */
async function measureFile(browser: Browser, file: string): Promise<Result[]> {
  const page = await browser.newPage({ viewport });
  await page.route('**', serve);
  await page.goto('http://localhost/');
  const results = await page.evaluate(async ([measure, script, part]) => {
    const { measureFile } = await import(/* @vite-ignore */ measure);
    return measureFile(script, part) as Promise<Result[]>;
  }, ['/measure.js', `/${file.replace('.ts', '.js')}`, word] as const);
  await page.close();
  return results;
}

/** Prints a row of the table; answers whether it is within its limit. */
function print({ name, ours, theirs, ratio, unit = 'ms', most }: Result): boolean {
  const isOk = (ratio ?? ours) <= most;
  const cells = [amount(ours, unit), amount(theirs, unit), amount(ratio), amount(most, ratio ? '' : unit), isOk ? 'ok' : 'OVER'];
  printRow(name, cells);
  return isOk;
}

const amount = (value?: number, unit = '') => value === undefined ? '' : `${+value.toPrecision(3)} ${unit}`.trim();
const printRow = (name: string, cells: string[]) => console.log(name.padEnd(56) + cells.map(cell => cell.padStart(10)).join(''));

printRow('name', ['ours', 'theirs', 'ratio', 'limit']);
const browser = await openBrowser('--js-flags=--expose-gc', '--enable-precise-memory-info');
const ofTheGame = [
  () => weighScripts(word), () => weighCity(word), () => measureWay(browser, word), () => measureCity(browser, word),
  () => measureLineUp(browser, word), () => measureMemory(browser, word), () => measureBattle(browser, word),
  () => measureTenDraws(word), () => measureRequest(word),
];
for (const measure of [...ofTheGame, ...files.map(file => () => measureFile(browser, file))]) {
  try {
    for (const one of await measure()) if (!print(one)) process.exitCode = 1;
  } catch (error) {
    console.error(error);
    process.exitCode = 1;
  }
}
await browser.close();
console.log(`
Medians, the sides in turn. Times are those of the page's script, from the frame's ticker to the renderer's last call: the graphics
card's own work isn't in them, since machines without one do it in software.`);
