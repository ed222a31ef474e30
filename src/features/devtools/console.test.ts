import { expect, test } from 'vitest';
import { openGame, play } from '../../../test/player.ts';
import { Role } from '../../../zone/role.ts';
import { g } from '../../core/g.ts';
import { FLOATING_TEXT_EVT } from '../../core/lists/MainConst.ts';
import { EActType } from '../../core/lists/NCityConst.ts';

function hearTips(): string[] {
  const tips: string[] = [];
  g.MainCtrl.addEventListener(FLOATING_TEXT_EVT, event => tips.push(event.getData()));
  return tips;
}

test('a tester finds the console, and what he sends there is carried out or refused with a reason', async () => {
  const player = await openGame('?showGm=1');
  player.zone.store.add(Object.assign(new Role(), { account: '甲', zone_id: 1, name: '甲' }));
  await player.login('甲');
  const tips = hearTips();
  // The button of the chat folds out.
  await player.tap('chatUi', 'chatBtn');
  await player.until('chatMainUi');
  await player.tap('chatUi', 'gmBtn');
  await player.until('GmUi');
  const send = async (answer: number) => {
    await player.tap('GmUi', 'sendBtn');
    await player.answer(answer);
  };
  await player.tap('GmUi', 'itemBtn');
  await send(17001);
  expect(player.owns(1000050)).toBe(1);
  player.type('GmUi', 'inputLb', '羽化登仙');
  await send(12096);
  expect(tips).toEqual(['发送成功', '发送成功', '没有这个命令：羽化登仙']);

  player.type('GmUi', 'inputLb', '设服务器时间 2026 3 1 12 30');
  await send(10012);
  await player.tap('GmUi', 'btn5');
  await send(10012);
  await player.wait(1000);
  expect(player.read('GmUi', '_timeTxt')).toMatch(/^开服天数：2 服务器时间：2026-03-01 12:30:0\d$/);

  await player.tap('GmUi', 'btn7');
  await player.wait(200);
  expect([5000001, 5000002, 5000003, 5000004].map(id => player.owns(id))).toEqual([1, 1, 1, 1]);
  expect(player.read('GmUi', 'inputLb')).toBe('设置开服天数 2');
});

test('the last five commands are there again after a restart, each once, and a tap takes one up', async () => {
  const player = await play();
  g.ViewMgr.showView('GmUi');
  await player.until('GmUi');
  for (const text of ['一', '二', '三', '四', '获得物品 4 10', '二', '六']) {
    player.type('GmUi', 'inputLb', text);
    await player.tap('GmUi', 'sendBtn');
  }
  location.reload();
  await player.until('loginUi');
  await player.login('云中鹤');
  g.ViewMgr.showView('GmUi');
  await player.until('GmUi');
  expect(player.read('GmUi', 'inputLb')).toBe('六');
  const rows = [0, 1, 2, 3, 4].map(row => player.read('GmUi', `_list.${row}.label`));
  expect(rows).toEqual(['三', '四', '获得物品 4 ......', '二', '六']);
  await player.tapRow('GmUi', 2, '_list');
  expect(player.read('GmUi', 'inputLb')).toBe('获得物品 4 10');
});

test('players find no door to it', async () => {
  const player = await play();
  const tips = hearTips();
  g.CityCtrl.selectAction(EActType.kefu);
  expect([tips, player.sees('chatUi'), player.sees('GmUi')]).toEqual([['暂未开放'], false, false]);
});
