/**
 * npm run shot VIEW [-- --tall]: enters the game, opens a screen by name and writes its picture to shots/; with `--login` it
 * opens it before the login, without a name it takes the login screen. Prints what looks wrong to a machine, and what the
 * page had to complain about. `npm run shot gallery` shows all that screens are made of, and every tip and dialog, side by side.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import type { Page, Request } from 'playwright-core';
import { openBrowser } from './browser.ts';
import { serveGame } from './serve.ts';

const words = process.argv.slice(2);
const view = words.find(word => !word.startsWith('--'));
const size = words.includes('--wide') ? { width: 1280, height: 800 } : { width: 720, height: words.includes('--tall') ? 1560 : 1280 };

/** Runs a function of the tools in the page. */
const inPage = <T>(page: Page, call: string): Promise<T> => page.evaluate(`import('/test/inPage.ts').then(tools => tools.${call})`);

async function shootGallery(page: Page): Promise<[Buffer, string[]]> {
  const pictures: Buffer[] = [];
  const faults: string[] = [];
  const isQuiet = watchLoads(page);
  await inPage(page, 'showInPage(undefined, false)');
  for (let index = 0; await inPage(page, `showGallery(${index})`); index++) {
    while (!isQuiet()) await page.waitForTimeout(100);
    faults.push(...await inPage<string[]>(page, 'inspectGallery()'));
    pictures.push(await page.screenshot());
  }
  return [await sideBySide(pictures), faults];
}

/** Tells whether nothing has been under way for a moment: icons are painted when they are first asked for. */
function watchLoads(page: Page): () => boolean {
  const underWay = new Set<Request>();
  let last = 0;
  const ended = (one: Request) => {
    underWay.delete(one);
    last = Date.now();
  };
  page.on('request', one => underWay.add(one));
  page.on('requestfinished', ended);
  page.on('requestfailed', ended);
  return () => !underWay.size && Date.now() - last > 300;
}

/** At half their size. */
function sideBySide(pictures: Buffer[], columns = 6): Promise<Buffer> {
  const [width, height] = [size.width / 2, size.height / 2];
  const canvas = createCanvas(width * Math.min(columns, pictures.length), height * Math.ceil(pictures.length / columns));
  return Promise.all(pictures.map(async (one, index) => {
    const [x, y] = [index % columns * width, Math.floor(index / columns) * height];
    canvas.getContext('2d').drawImage(await loadImage(one), x, y, width, height);
  })).then(() => canvas.encode('png'));
}

async function shoot(page: Page): Promise<[Buffer, string[]]> {
  const faults = await inPage<string[]>(page, `showInPage(${JSON.stringify(view)}, ${words.includes('--login') || !view})`);
  return [await page.screenshot(), faults];
}

const game = await serveGame();
const browser = await openBrowser();
try {
  const page = await browser.newPage({ viewport: size });
  page.on('console', line => {
    const told = line.type() === 'error' || line.type() === 'warning';
    if (told && !/GL Driver Message/.test(line.text())) console.log(`console: ${line.text()}`);
  });
  page.on('pageerror', error => console.log(`page: ${error.stack}`));
  await page.goto(game.address);
  const [picture, faults] = await (view === 'gallery' ? shootGallery(page) : shoot(page));
  mkdirSync('shots', { recursive: true });
  const file = `shots/${view ?? 'start'}${size.height > 1280 ? '-tall' : size.width > 720 ? '-wide' : ''}.png`;
  writeFileSync(file, picture);
  console.log([file, ...faults].join('\n'));
} finally {
  await browser.close();
  await game.close();
}
