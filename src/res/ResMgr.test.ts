/*
 * Opens and closes screens through ResMgr on the engine's own resource manager and checks which
 * files stay loaded. Network, clock and console are replaced: requests are noted in `fetched`, and
 * a timer runs only when `now` is moved and `tick()` called. `resources` outlives a test, so the
 * setup destroys the files named here before the next one begins.
 */
import { createCanvas } from '@napi-rs/canvas';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../core/config/GameConfig.ts';
import { g, openRooms } from '../core/g.ts';
import { Schedule } from '../core/world/Schedule.ts';
import { endGame } from '../engine/end.ts';
import { resources } from '../engine/resources/ResourceManager.ts';
import { clock, tick } from '../engine/ticker.ts';
import { ResMgr } from './ResMgr.ts';

const sheet = (name: string) => ({ url: `assets/ui/${name}.json`, type: 'sheet' });
const config = { groups: { base: ['common_json'] }, resources: { common_json: sheet('common'), hero_json: sheet('hero'), shop_json: sheet('shop') } };

let now: number;
/** What was fetched, by its last name. */
let fetched: string[];

beforeEach(async () => {
  endGame();
  now = 0;
  clock.now = () => now;
  openRooms({ ResMgr, Schedule, GameConfig });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // The order of the cases counts: the config ends in .json too, so it is answered before the
  // sheets.
  vi.stubGlobal('fetch', async (address: string) => {
    fetched.push(address.replace(/.*\//, ''));
    if (address.endsWith('res.json')) return Response.json(config);
    if (address.includes('gone')) return new Response('', { status: 404 });
    return address.endsWith('.json') ? Response.json({ file: 'all.png', frames: {} }) : new Response(new Uint8Array(createCanvas(4, 4).toBuffer('image/png')));
  });
  fetched = [];
  await resources.loadConfig('resource/');
  for (const key of ['common_json', 'hero_json', 'shop_json', 'resource/assets/ui/hero/back.png']) resources.destroy(key);
  // Emptied again, so that the request for the config isn't counted.
  fetched = [];
});

/**
 * Settles only when loadUiUrlRes answers; a view whose files are still under way gets no second
 * answer.
 */
const open = (view: string, ...files: string[]) => new Promise<boolean>(answer => g.ResMgr.loadUiUrlRes(view, files, answer));
const present = () => ['common_json', 'hero_json', 'shop_json'].filter(key => g.ResMgr.getDefaultRes(key));

test('a screen opened again within its release wait finds its files within the call; later they are gone', async () => {
  expect(await open('heroSystemUi', 'hero.json', 'hero/back.png')).toBe(true);
  g.ResMgr.destroyUiViewRes('heroSystemUi', 30_000);
  now = 10_000;
  tick();
  fetched = [];
  let isOpen = false;
  g.ResMgr.loadUiUrlRes('heroSystemUi', ['hero.json', 'hero/back.png'], isLoaded => { isOpen = isLoaded; });
  // The first release was due at 30,000. Opening at 10,000 cancelled it, so nothing goes at
  // 50,000.
  now = 50_000;
  tick();
  expect([isOpen, fetched, present()]).toEqual([true, [], ['hero_json']]);
  g.ResMgr.destroyUiViewRes('heroSystemUi', 30_000);
  now = 80_000;
  tick();
  // The sheet goes when its count reaches zero; pictures are counted apart and need this sweep.
  g.ResMgr.clearUnuseRemoteRes();
  expect([present(), g.ResMgr.isRemoteResExist('assets/ui/hero/back.png')]).toEqual([[], false]);
});

test('what other screens hold, or all use, outlives a screen; a screen opened with other files keeps account of both', async () => {
  await open('heroSystemUi', 'common.json', 'hero.json', 'shop.json');
  await open('shopUi', 'shop.json');
  g.ResMgr.destroyUiViewRes('heroSystemUi');
  // shop_json falls from two holders to one; common_json falls to none, but its group "base" is
  // lasting.
  expect(present()).toEqual(['common_json', 'shop_json']);
  g.ResMgr.destroyUiViewRes('shopUi', 1000);
  // Opening cancels the release but keeps what shopUi held, so it now holds shop.json and
  // hero.json, and the next release frees both.
  await open('shopUi', 'hero.json');
  g.ResMgr.destroyUiViewRes('shopUi');
  expect(present()).toEqual(['common_json']);
});

test('a sheet that one screen lets go as it comes still comes for the next', async () => {
  g.ResMgr.loadUiUrlRes('heroSystemUi', ['hero.json'], () => g.ResMgr.destroyUiViewRes('heroSystemUi'));
  expect(await open('shopUi', 'hero.json')).toBe(true);
  expect(present()).toEqual(['hero_json']);
});

test('a screen closed and opened again while its files load keeps them', async () => {
  await open('heroSystemUi', 'shop.json');
  const isOpen = open('shopUi', 'shop.json', 'shop/back.png');
  // shopUi is still loading, so its call does nothing; heroSystemUi's takes shop_json from two
  // holders to one.
  for (const view of ['shopUi', 'heroSystemUi']) g.ResMgr.destroyUiViewRes(view);
  expect([await isOpen, present()]).toEqual([true, ['shop_json']]);
});

test('a screen that lacks one file gets none', async () => {
  expect(await open('shopUi', 'shop.json', 'shop/gone.png')).toBe(false);
  // shop.json did come and was held, but one failure releases the whole screen before it answers.
  expect(present()).toEqual([]);
});
