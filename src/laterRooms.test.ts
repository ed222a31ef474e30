import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { sheetOf } from '../art/tables.ts';
import { openGame } from '../test/player.ts';
import { answer } from '../zone/desk.ts';
import { Role } from '../zone/role.ts';
import { areAllRoomsThere } from './core/g.ts';
import { openFeature } from './core/view/openFeature.ts';
import { later } from './game.ts';

/** The later rooms come when this is kept. */
let promise: Promise<void>;
let keep: () => void;
let breakIt: (error: Error) => void;
const promiseAnew = () => void (promise = new Promise((resolve, reject) => [keep, breakIt] = [resolve, reject]));
/** The features wait for this, contests and events for the other. */
let featuresMayCome = Promise.resolve();
let eventsMayCome = Promise.resolve();

beforeEach(() => {
  promiseAnew();
  const { openRooms, openFeatures, openEvents } = later;
  vi.spyOn(later, 'openRooms').mockImplementation(() => promise.then(openRooms));
  vi.spyOn(later, 'openFeatures').mockImplementation(() => featuresMayCome.then(openFeatures));
  vi.spyOn(later, 'openEvents').mockImplementation(() => eventsMayCome.then(openEvents));
});

afterEach(() => void vi.restoreAllMocks());

test('the login needs none of the later rooms: it refuses, tells and asks without them, and opens the rest when they are there', async () => {
  const player = await openGame();
  player.zone.store.add(Object.assign(new Role(), { account: '青石', zone_id: 1, name: '青石' }));
  await player.tap('loginUi', 'loginBtn');
  await player.wait(300);
  await player.giveAccount('青石');
  await player.tap('loginBgUi', 'ageTips');
  await player.tap('selectServerUi', 'cp0');
  const refusal = player.spoil(10000, () => answer(10000, { code: 2, msg: '', roles: [], version: '' }));
  await player.tap('selectServerUi', 'cp4');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  refusal.mockRestore();
  expect([player.sees('stringTips'), player.sees('ggSysUi')]).toEqual([false, false]);
  await player.tap('selectServerUi', 'cp1');
  await player.until('serverListUi');
  await player.tapRow('serverListUi', 0, 'smallList');
  await player.until('loadUi');
  await player.wait(3000);
  keep();
  await player.until('cityMainUi');
});

test('rooms that cannot be had keep the player out of the city, until he tries again with success', async () => {
  const player = await openGame();
  await player.giveAccount('青石');
  await player.tap('selectServerUi', 'cp4');
  await player.until('loadUi');
  breakIt(new Error('no line'));
  await player.wait(4000);
  expect(player.read('loadUi', 'progressLabel')).toContain('失败');
  promiseAnew();
  keep();
  await player.tap('loadUi', 'noticeBtn');
  await player.until('cityMainUi');
});

test('the city needs no feature, and none of their tables, the features need no event, also for who has everything', async () => {
  keep();
  let letCome!: () => void;
  featuresMayCome = new Promise(done => letCome = done);
  let letEventsCome!: () => void;
  eventsMayCome = new Promise(done => letEventsCome = done);
  const player = await openGame();
  const role = Object.assign(new Role(), { account: '青石', zone_id: 1, name: '青石', lev: 200, vip_lev: 5 });
  const items = Object.keys(sheetOf('item_data', 'get_data')).map(id => ({ base_id: Number(id), num: 1 }));
  role.gain(items);
  player.zone.store.add(role);
  await player.login('青石');
  role.gain(items);
  player.tell();
  await player.wait(3000);
  await player.tap('mainUpUi', 'funcBtn7');
  await player.until('viewLoadUi');
  letCome();
  await player.until('hangupUi');
  await player.wait(3000);
  openFeature('ArenaCtrl', 'opAnUi');
  await player.until('viewLoadUi');
  letEventsCome();
  await player.until('arenaUi');
});

test('contests and events that cannot be had at first come as soon as they can', async () => {
  keep();
  featuresMayCome = Promise.resolve();
  eventsMayCome = Promise.reject(new Error('no line'));
  // Nobody asks for them before play begins.
  eventsMayCome.catch(() => {});
  const player = await openGame();
  player.zone.store.add(Object.assign(new Role(), { account: '青石', zone_id: 1, name: '青石' }));
  await player.login('青石');
  await player.wait(2000);
  expect(areAllRoomsThere()).toBe(false);
  eventsMayCome = Promise.resolve();
  await player.until(areAllRoomsThere);
  await player.answer(14211);
});
