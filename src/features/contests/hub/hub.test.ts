import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { SWORD_ARENA_STANDING_EVT } from '../swordArena/SwdConst.ts';

const hub = 'douXianTaiMainUi';

test('a player of level 12 finds his arena behind the house in the city, and six contests for later', async () => {
  const player = await play({ lev: 12 });
  const tips = vi.spyOn(g.ViewMgr, 'showTips').mockImplementation(() => {});
  await player.tap('cityMainUi', 'gp3');
  await player.until(hub);
  expect([player.read(hub, 'dxtItem.timeLab'), player.sees(hub, 'dxtItem.funLab'), player.read(hub, 'kfLolItem.funLab'), player.read(hub, 'dzrItem.funLab')]).toEqual([
    '赛季剩余时间：6天13小时', false, '开服第5天且50级开启', '开服第8天且64级开启']);
  await player.tap(hub, 'temp3.group');
  expect(tips.mock.calls).toEqual([['敬请期待']]);
  await player.tap(hub, 'dxtItem.group');
  await player.until('arenaUi');
});

test('a record that nobody has read lights the house in the city and the arena behind it, until it is read', async () => {
  const player = await play({ lev: 12 });
  await player.wait(1000);
  Object.assign(player.role.arena, { free: 99, isUnread: true });
  g.ArenaCtrl.send14201();
  await player.answer(14201);
  expect(player.sees('cityMainUi', 'red3')).toBe(true);
  g.ArenaCtrl.openArenaMainUi();
  await player.until(hub);
  await player.wait(500);
  expect(player.sees(hub, 'dxtItem.redImg')).toBe(true);
  g.ArenaCtrl.showRecordUi();
  await player.wait(500);
  expect(player.sees(hub, 'dxtItem.redImg')).toBe(false);
  for (const view of ['anRcrdUi', hub]) g.ViewMgr.closeView(view);
  await player.wait(500);
  expect(player.sees('cityMainUi', 'red3')).toBe(false);
});

test('a contest between servers says how long it is until its season begins, until it ends, and then when there is one; news of what is open leave that standing', async () => {
  const player = await play({ lev: 60 });
  g.NetMgr.sendMsg(10110, { cmd: '设置开服天数 22' });
  await player.until(() => g.SwdCtrl.isF);
  g.ArenaCtrl.openArenaMainUi();
  await player.until(hub);
  const now = g.NetMgr.getTime();
  const read = async (next_time: number, end_time: number) => {
    g.SwdCtrl.bsDt = { ...g.SwdCtrl.bsDt!, next_time, end_time };
    g.SwdCtrl.sendEvent(SWORD_ARENA_STANDING_EVT, g.SwdCtrl.bsDt);
    const before = player.read(hub, 'swdItem.timeLab');
    g.RoleCtrl.send12066();
    await player.answer(12067);
    expect(player.read(hub, 'swdItem.timeLab')).toBe(before);
    return before;
  };
  expect([await read(now + 7300, now + 90_000), await read(now - 9, now + 7300), await read(now - 99, now - 9)]).toEqual([
    '距离开始：2小时1分钟', '赛季剩余时间：2小时1分钟', '周一至周日22:00']);
});
