/*
 * Checks how the client learns which versions to load, from the first request to the values kept
 * in g.GameConfig. One test runs the start with fetch answering by address: the config file names
 * the operator's address and key, and the version request is built from them. The other calls
 * askFirstVersion alone, with answers that can't be used.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../core/config/GameConfig.ts';
import { g, openRooms } from '../core/g.ts';
import { signedForm } from '../core/http/adminRequests.ts';
import { Http } from '../core/http/Http.ts';
import { resources } from '../engine/resources/ResourceManager.ts';
import { PlatformMgr } from '../features/entrance/platform/PlatformMgr.ts';
import { askFirstVersion } from './firstVersion.ts';
import { LoadCtrl } from './LoadCtrl.ts';
import { ResMgr } from './ResMgr.ts';

beforeEach(() => {
  openRooms({ GameConfig, Http, LoadCtrl, PlatformMgr, ResMgr });
  // Another test may have fetched them.
  resources.destroy('resource/config/global/DynamicConfig.json');
});

test("a channel's client loads the versions that the operator names, wherever his service is", async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const answers: Record<string, object> = {
    'resource/config/global/DynamicConfig.json': { adminUrl: 'https://operator.example', interfaceKey: 'key' },
    'https://operator.example/Client/get_ver_first':
      { audit_ver: '', res_ver: ' 1.02.5\n', res_ver_trial: '1.02.6', localTest: '1', auto_policy: 0 },
  };
  const ask = vi.fn(async (address: string, _options: RequestInit) => Response.json(answers[address], { status: answers[address] ? 200 : 404 }));
  vi.stubGlobal('fetch', ask);
  g.GameConfig.forcePlatform = 'release';
  g.LoadCtrl.loadBaseResAndTheme();
  // A third request means that the start has gone on past the two answers.
  await vi.waitUntil(() => ask.mock.calls.length > 2);
  const { resVersion, resVersionTrial, localTest, autoPolicy } = g.GameConfig;
  // The blank and the line break around 1.02.5 are removed; "1" and 0 become true and false.
  expect({ resVersion, resVersionTrial, localTest, autoPolicy })
    .toEqual({ resVersion: '1.02.5', resVersionTrial: '1.02.6', localTest: true, autoPolicy: false });
  expect(ask.mock.calls.slice(0, 2).map(([address]) => address)).toEqual(Object.keys(answers));
  expect(ask.mock.calls[1][1].body).toBe(signedForm({ platform: 'release' }, 'key'));
});

// {"res_ver":"1"} fails because all three versions must be strings, though empty ones pass:
// audit_ver is empty in the test above.
test.each([['', 200], ['<html>', 200], ['{"res_ver":"1"}', 200], ['null', 200], ['', 500]])(
  'an answer "%s" with status %i ends the start', async (text, status) => {
    vi.stubGlobal('fetch', async () => new Response(text, { status }));
    await expect(askFirstVersion('release')).rejects.toThrow();
  });
