import { beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '../core/config/GameConfig.ts';
import { g, openRooms } from '../core/g.ts';
import { Http } from '../core/http/Http.ts';
import { askFirstVersion } from './firstVersion.ts';
import { ResMgr } from './ResMgr.ts';

beforeEach(() => openRooms({ GameConfig, Http, ResMgr }));

test("a channel's client loads the versions that the operator names", async () => {
  const ask = vi.fn(async (_address: string, _options: RequestInit) =>
    Response.json({ audit_ver: '', res_ver: ' 1.02.5\n', res_ver_trial: '1.02.6', localTest: '1', auto_policy: 0 }));
  vi.stubGlobal('fetch', ask);
  await askFirstVersion('release');
  const { resVersion, resVersionTrial, localTest, autoPolicy } = g.GameConfig;
  expect({ resVersion, resVersionTrial, localTest, autoPolicy })
    .toEqual({ resVersion: '1.02.5', resVersionTrial: '1.02.6', localTest: true, autoPolicy: false });
  expect(ask.mock.calls[0]).toMatchObject(['/Client/get_ver_first', { body: expect.stringMatching(/^platform=release&sign=\w{32}$/) }]);
});

test.each([['', 200], ['<html>', 200], ['{"res_ver":"1"}', 200], ['null', 200], ['', 500]])(
  'an answer "%s" with status %i ends the start', async (text, status) => {
    vi.stubGlobal('fetch', async () => new Response(text, { status }));
    await expect(askFirstVersion('release')).rejects.toThrow();
  });
