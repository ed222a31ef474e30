import { expect, test, vi } from 'vitest';
import { openGame } from '../../test/player.ts';
import { g } from '../../src/core/g.ts';
import { Role } from '../role.ts';

test("a channel's player comes from its page into the city, and isn't ours of the same name", async () => {
  const player = await openGame('?platform=release&userid=青石');
  player.zone.store.add(Object.assign(new Role(), { account: '青石', zone_id: 1, lev: 40 }));
  await player.until('ggSysUi');
  await player.enterZone();
  expect(player.role).toMatchObject({ account: '青石', reg_pf: 'release', lev: 1 });
});

test('who leaves his account at the channel logs in there again, also if the channel tells no more than who he is', async () => {
  const player = await openGame('?platform=release&userid=青石', 'ggSysUi');
  await player.enterZone();
  const { rid } = player.role;
  g.PlatformMgr.switchAccount();
  await player.wait(100);
  expect([g.LoginCtrl.m_curSelectServerData, g.LoginCtrl.getPayRoleInfo()]).toEqual([undefined, null]);
  vi.spyOn(g.PlatformMgr, 'getPlatformLoginData').mockReturnValue({ uid: '青石' });
  await player.until('selectServerUi');
  await player.enterZone();
  expect(player.role.rid).toEqual(rid);
});
