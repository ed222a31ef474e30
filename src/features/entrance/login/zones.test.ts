import { beforeEach, expect, test, vi } from 'vitest';
import { g, openRooms } from '../../../core/g.ts';
import { Socket } from '../../../engine/socket.ts';
import { rooms } from '../../../rooms.ts';
import * as StorageUtils from '../../../core/utils/StorageUtils.ts';
import { EServerType, ZONE_ROWS_EVT, ZONE_TAB_CHOSEN_EVT, ZONE_TABS_EVT } from './LoginConst.ts';
import type { ServerZoneVo } from './ServerZoneVo.ts';
import type { SmallServerItemVo } from './ZoneChoice.ts';

const zone = (zone_id: number, more: Partial<ServerZoneVo> = {}): ServerZoneVo =>
  ({ zone_id, zone_name: `${zone_id}区`, platform: 'inside', ip: '127.0.0.1', port2: 1, is_maintain: '0', ...more });
const role = (login_time: number, lv = 1) => ({ lv, login_time });

beforeEach(() => {
  openRooms(...rooms);
  StorageUtils.clear();
  g.GameConfig.getPlatConfigValue = key => ({ bigItemCount: 10, bigNameCount: 2, serverNameGroup: '新|旧' } as Record<string, unknown>)[key];
  g.LoginCtrl.reqGg = () => {};
});

/** What the list shows of some zones: its tabs, the one that is chosen, and the places of the zones on each. */
function listOf(server_list: ServerZoneVo[]) {
  const seen = { tabs: [] as { name: string; index: number }[], chosen: -1, rows: [] as SmallServerItemVo[] };
  g.LoginCtrl.addEventListener(ZONE_TABS_EVT, event => seen.tabs = event.getData());
  g.LoginCtrl.addEventListener(ZONE_TAB_CHOSEN_EVT, event => seen.chosen = event.getData());
  g.LoginCtrl.addEventListener(ZONE_ROWS_EVT, event => seen.rows = event.getData()!);
  g.LoginCtrl.updateServerListData({ server_list });
  const { tabs, chosen } = seen;
  const pages = tabs.map(({ name, index }) => {
    g.LoginCtrl.selectBigServer(index);
    return [name, ...seen.rows.map(row => row.index)].join(' ');
  });
  return { pages, chosen };
}

test.each([
  [20, ['推荐服务器', '已有角色', '新 0 1 2 3 4 5 6 7 8 9', '新 10 11 12 13 14 15 16 17 18 19']],
  [25, ['推荐服务器', '已有角色', '旧 0 1 2 3 4', '新 5 6 7 8 9 10 11 12 13 14', '新 15 16 17 18 19 20 21 22 23 24']],
])('%i zones make full pages from the newest on; the oldest page has the rest', (count, pages) => {
  expect(listOf(Array.from({ length: count }, (_, index) => zone(index + 1)))).toEqual({ pages, chosen: 2 });
});

test('who taps two zones one after the other enters the first', () => {
  vi.spyOn(Socket, 'connect').mockReturnValueOnce({ close() {} } as WebSocket);
  g.LoginCtrl.updateServerListData({ server_list: [zone(1), zone(2), zone(3)] });
  for (const index of [1, 2]) g.LoginCtrl.connectServerFormList(EServerType.all, index);
  expect(g.LoginCtrl.m_curSelectServerData!.zone_id).toBe(2);
});

test('consent is kept for the next start; what is taken back counts for this one, also where it was taken for granted', () => {
  const start = (autoPolicy = false) => {
    openRooms(...rooms);
    g.PlatformMgr.isOutside = () => true;
    Object.assign(g.GameConfig, { autoPolicy });
    return g.LoginCtrl;
  };
  expect([start().isSelectPolicy, start(true).isSelectPolicy]).toEqual([false, true]);
  g.LoginCtrl.poyIsSlt = false;
  expect([g.LoginCtrl.isSelectPolicy, start().isSelectPolicy]).toEqual([false, false]);
  g.LoginCtrl.poyIsSlt = true;
  g.LoginCtrl.poyIsSlt = false;
  expect([g.LoginCtrl.isSelectPolicy, start().isSelectPolicy]).toEqual([false, true]);
});

test('who has roles sees their zones first, with the highest level', () => {
  const zones = [zone(1), zone(2, { roles: { a: role(5, 30), b: role(9, 12) }, recomed: 1 }), zone(3, { roles: [] })];
  const { pages, chosen } = listOf(zones);
  expect([pages, chosen]).toEqual([['推荐服务器 0', '已有角色 0', '新 0 1 2'], 1]);
  let rows: SmallServerItemVo[] = [];
  g.LoginCtrl.addEventListener(ZONE_ROWS_EVT, event => rows = event.getData()!);
  g.LoginCtrl.selectBigServer(1);
  expect(rows[0].roleLv).toBe(30);
});

test.each<[string, Partial<Record<'id' | 'name', unknown>>, ServerZoneVo[], string]>([
  ['the zone of the last time', { id: 2, name: '2区' }, [zone(1, { recomed: 1 }), zone(2)], '2区'],
  ['it by its name, if zones were put together', { id: 2, name: '听雨' }, [zone(2, { zone_name: '听雨' }), zone(2, { zone_name: '望月' })], '听雨'],
  ['the one that stands last, if it was given another name', { id: 2, name: '听雨' }, [zone(2, { zone_name: '甲' }), zone(2, { zone_name: '乙' })], '乙'],
  ['where a role played last, whatever the order of the roles', {}, [
    zone(1, { roles: { a: role(5) } }), zone(2, { roles: { a: role(3), b: role(9) } }), zone(3, { recomed: 1 }),
  ], '2区'],
  ['the recommended one', {}, [zone(1), zone(2, { recomed: 1 })], '2区'],
  ['the first', {}, [zone(1), zone(2)], '1区'],
])('a player finds %s', (_, { id, name }, server_list, found) => {
  if (id) StorageUtils.setItem(StorageUtils.SAVE_ZONE_ID, id);
  if (name) StorageUtils.setItem(StorageUtils.SAVE_ZONE_NAME, name);
  g.LoginCtrl.updateServerListData({ server_list });
  expect(g.LoginCtrl.m_curSelectServerData!.zone_name).toBe(found);
});
