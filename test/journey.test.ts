/** One journey in a real browser: the page, the scripts, the graphics, the zone. */
import { mkdirSync } from 'node:fs';
import type { Browser, BrowserContextOptions, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { drawSeldom, openBrowser } from './browser.ts';
import { serveGame } from './serve.ts';

let game: Awaited<ReturnType<typeof serveGame>>;
let browser: Browser;

beforeAll(async () => {
  [game, browser] = await Promise.all([serveGame(), openBrowser()]);
}, 600_000);

/** A game that nobody looks at any more would go on drawing. */
afterEach(async () => {
  for (const context of browser.contexts()) await context.close();
});

afterAll(async () => {
  await browser?.close();
  await game?.close();
});

/** In ms: so long a step may take while all other tests run too. */
const patience = 100_000;

/** Calls one of the tools that run in the page; as a text, since the test runner would rewrite the import. */
async function inPage<T>(page: Page, name: string, ...values: unknown[]): Promise<T> {
  const words = `${name}(...${JSON.stringify(values)})`;
  let timer: NodeJS.Timeout;
  const late = new Promise<never>((_, fail) => timer = setTimeout(() => {
    page.screenshot({ path: 'shots/late.png' }).catch(() => {}).finally(() => fail(new Error(`${words} doesn't end: see shots/late.png`)));
  }, patience));
  return Promise.race([page.evaluate<T>(`import('/test/inPage.ts').then(tools => tools.${words})`), late]).finally(() => clearTimeout(timer));
}

async function tap(page: Page, view: string, part: string) {
  const { x, y } = await inPage<{ x: number; y: number }>(page, 'placeInPage', view, part);
  await page.mouse.click(x, y);
}

async function enter(page: Page) {
  do await tap(page, 'selectServerUi', 'cp4'); while (!await inPage(page, 'isLetIn'));
}

/** All tests run at once, and the first visit compiles the game: on a small machine that takes its time. */
async function openPage(options?: BrowserContextOptions): Promise<Page> {
  const page = await browser.newPage(options);
  page.setDefaultTimeout(patience);
  await page.addInitScript(drawSeldom);
  return page;
}

test('a player logs in, sees the city outlive lost graphics, and looks at the campaign', async () => {
  // As large as phones say they are: a machine without a graphics card draws four times as long at full size.
  const page = await openPage({ viewport: { width: 360, height: 640 } });
  const complaints: string[] = [];
  page.on('pageerror', error => complaints.push(`${error}`));
  page.on('console', line => line.type() === 'error' && complaints.push(line.text()));
  await page.goto(game.address);
  expect(await inPage(page, 'showInPage')).toEqual([]);
  await tap(page, 'loginUi', 'input');
  await page.keyboard.type('云中鹤');
  await page.keyboard.press('Enter');
  await enter(page);
  expect(await inPage(page, 'showInPage', 'cityMainUi')).toEqual([]);
  const look = () => inPage<{ colours: number; black: number }>(page, 'coloursShown');
  const before = await look();
  for (let time = 0; time < 3; time++) {
    await inPage(page, 'loseContext');
    const { colours, black } = await look();
    expect(colours).toBeGreaterThan(before.colours * 0.9);
    expect(black).toBeLessThan(before.black + 20);
  }
  await page.setViewportSize({ width: 720, height: 1280 });
  mkdirSync('shots', { recursive: true });
  await page.screenshot({ path: 'shots/journey.png' });
  await page.setViewportSize({ width: 360, height: 640 });

  await tap(page, 'mainUpUi', 'funcBtn7');
  await inPage(page, 'placeInPage', 'hangupUi', '');
  expect(complaints).toEqual([]);
}, 300_000);

test('a script that cannot be fetched is told, with a way to try again', async () => {
  const page = await openPage();
  await page.route('**/manifest.json*', route => route.abort());
  await page.goto(game.address);
  const button = page.getByRole('button', { name: '重试' });
  await button.waitFor();
  await page.unroute('**/manifest.json*');
  await page.route('**/main.ts', route => route.abort());
  await button.click();
  await page.getByText('游戏加载失败').waitFor();
  await page.unroute('**/main.ts');
  await page.route('**/*_version.json', route => route.abort());
  await Promise.all([page.waitForRequest('**/*_version.json'), button.click()]);
  await page.getByText('游戏加载失败').waitFor();
  await page.unroute('**/*_version.json');
  // The login stands without what follows it, and without a picture that is missing.
  await page.route(/laterRooms|loginbg\.jpg/, route => route.abort());
  await button.click();
  await inPage(page, 'placeInPage', 'loginUi', 'loginBtn');
  await button.waitFor({ state: 'hidden' });
}, 300_000);

test('scenes of all kinds are drawn, and touched, as they should be', async () => {
  const page = await openPage();
  // A new game would draw as well.
  await page.route('**/manifest.json*', route => route.abort());
  await page.goto(game.address);
  expect(await page.evaluate(`import('/test/scenes.ts').then(scenes => scenes.wrongScenes(80))`)).toEqual([]);
}, 300_000);
