import { expect, test, vi } from 'vitest';
import { openGame, play } from '../../../test/player.ts';
import { push } from '../../../zone/desk.ts';
import { Role } from '../../../zone/role.ts';
import { HangupCtrl } from '../../features/battles/campaign/HangupCtrl.ts';
import { int64 } from '../../net/int64.ts';
import { g, openRooms } from '../g.ts';
import { update_role_attribute } from '../lists/GlobalConst.ts';
import { FUNCTION_LEVEL_REACHED_EVT, FUNCTIONS_KNOWN_EVT, FunOpenType } from './FunOpenConst.ts';

test('the role follows the zone: a change is told once, with what was before, and opens what the level allows', async () => {
  const player = await play({ lev: 10, coin: 300, fc: 5, province: '蜀', assets_list: [{ key: 4, val: 70 }, { key: 9999, val: 1 }] });
  const role = g.RoleCtrl.getRoleInfo()!;
  expect([role.name, role.coin, role.attr_role_province, role.zone_name, role.isHasGuild]).toEqual(['云中鹤', 70, '蜀', '一区 听雨轩', false]);
  const told: unknown[] = [];
  g.RoleCtrl.addEventListener(update_role_attribute, event => told.push(event.getDataArray()));
  g.FunOpenCtrl.addEventListener(FUNCTION_LEVEL_REACHED_EVT, event => told.push(event.getData()));
  const submitRoleInfo = vi.fn();
  Object.assign(g.PlatformMgr, { submitRoleInfo });
  const own = player.zone.store.find(role.rid)!;
  Object.assign(own, { lev: 12, province: '楚', exp: new int64(1, 5) });
  player.tell();
  player.tell();
  push(own, 12001, { attrs: [{ key: -90, val: 3 }, { key: -90, val: 3 }, { key: -999, val: 1 }] });
  await player.wait(1000);
  const opened = [FunOpenType.RANK, FunOpenType.DFC, FunOpenType.ARENA, FunOpenType.ARENA_SHOP];
  expect(told).toEqual([['lev', 12, 10], ...opened, ['attr_role_province', '楚', '蜀'], ['exp', new int64(1, 5), new int64(0, 0)], ['realm_lv', 3]]);
  const report = { serverId: '1', serverName: '一区 听雨轩', roleId: role.rid.dataStr, roleName: '云中鹤', roleLv: '12', roleVip: '0', roleCreateTime: own.reg_time };
  expect(submitRoleInfo.mock.calls).toEqual([[4, report]]);
});

test('a request that waits for a level goes out once each time that play begins', async () => {
  const sent: number[] = [];
  /** The first to start, before the role is known. */
  class FirstCtrl extends HangupCtrl {
    override initBeforeData() {
      this.reqDataBeforeArr = [10, 30, 35].map(level => ({ level, fun: () => void sent.push(level) }));
    }
  }
  const player = await openGame();
  openRooms({ HangupCtrl: FirstCtrl });
  const [first, second] = [12, 40].map(lev => {
    const name = `道友${lev}`;
    return player.zone.store.add(Object.assign(new Role(), { account: name, name, zone_id: 1, lev }));
  });
  await player.login(first.name);
  for (const change of [{ coin: 50 }, { lev: 31 }, { lev: 32 }]) {
    Object.assign(first, change);
    player.tell();
    await player.wait(200);
  }
  expect(sent.splice(0)).toEqual([10, 30]);
  // This level comes with the whole role, over a new line.
  first.lev = 35;
  for (const session of player.zone.sessions) session.cutOff();
  await player.wait(3000);
  expect(sent.splice(0)).toEqual([35]);
  g.LoginCtrl.backToLogin();
  await player.until('loginUi');
  await player.login(second.name);
  expect(sent).toEqual([10, 30, 35]);
});

test('functions open by level, server day and stage; a tip says what is missing', async () => {
  const player = await play({ lev: 29 });
  const tips: string[] = [];
  vi.spyOn(g.ViewMgr, 'showTips').mockImplementation(tip => void tips.push(`${tip}`));
  const day = vi.spyOn(g.NetMgr, 'getTheServerDay').mockReturnValue(2);
  const needs = { level: { role_level: 30 }, both: { role_level: 20, open_day: 3 }, stage: { main_guard: 50 }, nothing: {} };
  const rows = new Map(Object.entries(needs).map(([name, need], id) => [id, { id, name, role_level: 0, open_day: 0, main_guard: 0, ...need }]));
  vi.spyOn(g.FunOpenCtrl.getCurlModel(), 'getFunOpenBaseVo').mockImplementation(id => rows.get(id) as any);
  const check = () => [...rows.keys(), 99].map(id => g.FunOpenCtrl.check(id));
  g.HangupCtrl.m_curStageId = 49;
  expect([check(), tips.splice(0)]).toEqual([[false, false, false, true, true],
    ['角色30级开启level', '角色20级且开服第3天开启both', '主线通关(49/50)关开启stage']]);
  expect([0, 1, 2, 3].map(id => g.FunOpenCtrl.getWayFunOpenTips(id))).toEqual(['角色30级开启', '开服(2/3)天,角色20级开启', '主线通关(49/50)关开启', '']);
  // Who doesn't know the day yet refuses nobody for it.
  const time = vi.spyOn(g.NetMgr, 'getTime').mockReturnValue(0);
  expect(g.FunOpenCtrl.getWayFunOpenTips(1)).toBe('');
  time.mockRestore();
  g.HangupCtrl.m_curStageId = 50;
  day.mockReturnValue(3);
  expect(check()).toEqual([false, true, true, true, true]);
  // What was found open stays so until play ends.
  day.mockReturnValue(2);
  expect(g.FunOpenCtrl.check(1)).toBe(true);
  let told = 0;
  g.FunOpenCtrl.addEventListener(FUNCTIONS_KNOWN_EVT, () => told++);
  push(player.zone.store.find(g.RoleCtrl.getRoleInfo()!.rid)!, 12011, new Role());
  await player.wait(100);
  expect(told).toBe(1);
});

test('callers may sort the heroes of a unit', async () => {
  await play();
  const unit = () => g.RoleCtrl.getCurlModel().getUnitHeroConfig(3)!;
  const places = unit().map(one => one.pos);
  unit().reverse();
  expect([places, unit().map(one => one.pos)]).toEqual([[1, 2, 5], [1, 2, 5]]);
});

test('a role takes a new name, but none that is too long, empty or taken', async () => {
  const player = await play();
  player.zone.store.add(Object.assign(new Role(), { name: '听雨客', zone_id: 1 }));
  const tips: string[] = [];
  vi.spyOn(g.ViewMgr, 'showTips').mockImplementation(tip => void tips.push(`${tip}`));
  const names: string[] = [];
  for (const name of ['听雨客', ' ', '一二三四五六七八九', ' 白玉衡 ']) {
    g.RoleCtrl.send12072(name);
    await player.wait(200);
    names.push(g.RoleCtrl.getRoleInfo()!.name);
  }
  expect(names).toEqual(['云中鹤', '云中鹤', '云中鹤', '白玉衡']);
  expect(tips).toEqual(['名字已被使用', '名字须为1至8个字', '名字须为1至8个字', '改名成功']);
});

test('a second new name has its price, which the player reads before', async () => {
  const player = await play({ rename_cnt: 2, gold: 350 });
  await player.tap('mainUpUi', 'head');
  await player.until('settingUi');
  for (const [name, gold] of [['白玉衡', 150], ['听雨客', 150]] as const) {
    if (!player.sees('changNameUi')) await player.tap('settingUi', 'renameBtn');
    await player.until('changNameUi');
    expect([player.sees('changNameUi', 'costGroup'), player.sees('changNameUi', 'freeLabel')]).toEqual([true, false]);
    player.type('changNameUi', 'nameText', name);
    await player.tap('changNameUi', 'okBtn');
    await player.wait(800);
    expect([player.read('settingUi', 'nameLabel'), player.role.gold]).toEqual(['白玉衡', gold]);
  }
});
