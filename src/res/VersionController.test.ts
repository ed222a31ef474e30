/*
 * Checks how resource addresses become published ones, and how the map for that is loaded. Before
 * each test the rooms are opened anew and the two shared records, asked addresses and reported
 * errors, are emptied. A test then has answer() replace fetch, sets g.GameConfig where needed and
 * runs init(), since until then addresses come back unchanged.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../core/config/GameConfig.ts';
import { g, openRooms } from '../core/g.ts';
import { Http } from '../core/http/Http.ts';
import { VersionController } from './VersionController.ts';

const reportErrorLog = vi.fn();
const asked: string[] = [];

beforeEach(() => {
  class StatisticsMgr {
    reportErrorLog = reportErrorLog;
  }
  openRooms({ GameConfig, Http, StatisticsMgr, VersionController });
  reportErrorLog.mockClear();
  asked.length = 0;
});

const answer = (text: string, status = 200) => vi.stubGlobal('fetch', async (address: string) => {
  asked.push(address);
  return new Response(text, { status });
});

test('a file comes from where its version is published, whatever host it lies on; one that the map lacks from its own address', async () => {
  // The keys leave out "assets/" and "config/", as the lookup cuts that folder off first.
  answer('{"default.res.json":"782c0871","icon/hero1/bg.jpg":"5d37c25d","game/achieve_data.json":"db22115"}');
  const controller = g.VersionController;
  expect(controller.getVirtualUrl('resource/default.res.json')).toBe('resource/default.res.json');
  await controller.init();
  // For "resource/config/game/achieve_data.json?v=0.25" the key is "game/achieve_data.json";
  // db22115 takes its place, "config/" and the ending stay, and the query is dropped. A file that
  // the map lacks keeps its query.
  for (const [address, published] of [
    ['resource/default.res.json', 'resource/782c0871.json'],
    ['https://cdn.example/one/resource/assets/icon/hero1/bg.jpg', 'https://cdn.example/one/resource/assets/5d37c25d.jpg'],
    ['resource/config/game/achieve_data.json?v=0.25', 'resource/config/db22115.json'],
    ['resource/config/global/InsideListConfig.json?v=1', 'resource/config/global/InsideListConfig.json?v=1'],
    ['data:image/png;base64,', 'data:image/png;base64,'],
  ]) expect(controller.getVirtualUrl(address)).toBe(published);
});

// Only the first dot of the version becomes an underscore, so 1.01.77 gives 1_01.77. The trial
// version counts only when wxTrialEnv is set and it isn't empty.
test.each([
  [{}, 'resource/1_01.77_version.json'],
  [{ resVersion: '2.3.4', resVersionTrial: '2.3.5', resPath: 'https://cdn.example/resource/' },
    'https://cdn.example/resource/2_3.4_version.json'],
  [{ resVersion: '2.3.4', resVersionTrial: '2.3.5', wxTrialEnv: true }, 'resource/2_3.5_version.json'],
  [{ resVersion: '2.3.4', resVersionTrial: '', wxTrialEnv: true }, 'resource/2_3.4_version.json'],
])('with %o the map is %s', async (config, map) => {
  answer('{}');
  Object.assign(g.GameConfig, config);
  await g.VersionController.init();
  expect(asked).toEqual([map]);
});

// A failed request is repeated up to the three tries that init() asks for; text that arrives but
// can't be read fails at once.
test.each([['', 404, 3], ['', 200, 1], ['<html>', 200, 1], ['null', 200, 1]])(
  'a map "%s" with status %i ends the start, and the operator hears of it', async (text, status, times) => {
    answer(text, status);
    await expect(g.VersionController.init()).rejects.toThrow('resource/1_01.77_version.json');
    expect(asked).toHaveLength(times);
    expect(reportErrorLog.mock.calls).toEqual([[expect.stringContaining('resource/1_01.77_version.json')]]);
  });

test('in-house files come under their own names, past every cache but for the font', async () => {
  const controller = Object.assign(g.VersionController, { isInside: true });
  await controller.init();
  expect(controller.getVirtualUrl('resource/assets/a.png')).toMatch(/^resource\/assets\/a\.png\?v=0\.\d+$/);
  expect(controller.getVirtualUrl('resource/assets/myFont.ttf')).toBe('resource/assets/myFont.ttf');
});
