/** The game that players get, in a real browser: what `npm run build` writes, and nothing else. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { drawSeldom, openBrowser } from './browser.ts';
import { type Served, serveBuilt } from './serve.ts';

const place = mkdtempSync(join(tmpdir(), 'built-'));
const folder = join(place, 'dist');
let game: Served;
let browser: Browser;

/** On a new machine all pictures are painted first. */
beforeAll(async () => {
  [browser] = await Promise.all([openBrowser(), build()]);
  game = await serveBuilt(folder);
}, 600_000);

afterAll(async () => {
  await browser?.close();
  await game?.close();
  rmSync(place, { recursive: true });
});

/** As `npm run build` does. */
async function build() {
  // The test runner has set it, and the build would go by it.
  const { NODE_ENV: _, ...env } = process.env;
  const words = ['node_modules/vite/bin/vite.js', 'build', '--logLevel', 'error', '--emptyOutDir', '--outDir', folder];
  const [code] = await once(spawn(process.execPath, words, { env, stdio: ['ignore', 'ignore', 'inherit'] }), 'close');
  if (code) throw new Error('The build has failed');
}

/** PixiJS hands its renderer to whoever asks for it so, and that knows the stage: a built game has no other door. */
const keepRenderer = 'globalThis.__PIXI_RENDERER_INIT__ = renderer => globalThis.renderer = renderer;';

/** Runs in the page: the middle of a part, once it is there and still, players have seen it, and no window lies over it. A screen itself may lie below others. */
function placeOf([view, path]: string[]) {
  const page = globalThis as any;
  const stage = page.renderer?.lastObjectRendered;
  let part = stage?.getChildByName(view);
  if (path) part &&= part[path] ?? part.getChildByName(path);
  for (let one = part; one; one = one.parent) if (!one.visible || !one.alpha) return undefined;
  if (!part?.stage || !part.width) return undefined;
  const { x, y } = part.localToGlobal(part.width / 2, part.height / 2);
  const { x: lastX, y: lastY } = page.lastPlace ?? {};
  page.lastPlace = { x, y };
  if (!(Math.hypot(x - lastX, y - lastY) < 1) || stage.touches.isSurprised(x, y)) return undefined;
  if (!path) return { x, y };
  let under = stage.touches.under(x, y);
  while (under && under !== part) under = under.parent;
  return under && { x, y };
}

async function find(page: Page, view: string, path = '', timeout?: number) {
  const place = await page.waitForFunction(placeOf, [view, path], { polling: 150, timeout });
  return await place.jsonValue() as { x: number; y: number };
}

async function tap(page: Page, view: string, path: string) {
  const { x, y } = await find(page, view, path);
  await page.mouse.click(x, y);
}

/** What comes in the very moment of his tap, a new level say, gets it in the button's place: he taps again. */
async function go(page: Page, button: string, view: string) {
  do await tap(page, 'mainUpUi', button);
  while (!await find(page, view, '', 15_000).then(() => true, () => false));
}

const isGone = (view: string) => !(globalThis as any).renderer.lastObjectRendered.getChildByName(view)?.stage;

/** On a busy machine the zone may answer so late that the game gives up: he taps again. */
async function enter(page: Page) {
  do await tap(page, 'selectServerUi', 'cp4');
  while (!await page.waitForFunction(isGone, 'selectServerUi', { timeout: 15_000 }).then(() => true, () => false));
}

async function openSettings(page: Page) {
  await tap(page, 'mainUpUi', 'head');
  await tap(page, 'settingUi', 'systemBtn');
  await find(page, 'systemSettingUi', 'musicBox');
}

/** Of the switches that the settings show. */
function isOnlyMusicOff() {
  const { musicBox, soundBox } = (globalThis as any).renderer.lastObjectRendered.getChildByName('systemSettingUi');
  return !musicBox.selected && soundBox.selected;
}

test('the built game is played: a player logs in, wins a battle, looks at his heroes, and finds the music off that he turned off', async () => {
  const page = await browser.newPage({ viewport: { width: 360, height: 640 } });
  page.setDefaultTimeout(100_000);
  const complaints: string[] = [];
  page.on('pageerror', error => complaints.push(`${error}`));
  page.on('console', line => line.type() === 'error' && complaints.push(line.text()));
  page.on('response', answer => answer.status() >= 400 && complaints.push(`${answer.status()} ${answer.url()}`));
  await page.addInitScript(drawSeldom + keepRenderer);

  await page.goto(game.address);
  await tap(page, 'loginUi', 'input');
  await page.keyboard.type('云中鹤');
  await page.keyboard.press('Enter');
  await enter(page);
  await find(page, 'cityMainUi');
  await go(page, 'funcBtn7', 'hangupUi');
  await tap(page, 'hangupUi', 'challengeBtn');
  await tap(page, 'embattleUi', 'challengeBtn');
  await tap(page, 'fightSuccessUi', 'sureBtn');
  await go(page, 'funcBtn2', 'heroSystemUi');
  await page.screenshot({ path: 'shots/built.png' });
  await go(page, 'funcBtn1', 'cityMainUi');
  await openSettings(page);
  await tap(page, 'systemSettingUi', 'musicBox');
  await page.waitForFunction(isOnlyMusicOff);

  await page.reload();
  await tap(page, 'loginUi', 'loginBtn');
  await enter(page);
  await find(page, 'cityMainUi');
  await openSettings(page);
  await page.waitForFunction(isOnlyMusicOff);
  expect(complaints).toEqual([]);
}, 300_000);
