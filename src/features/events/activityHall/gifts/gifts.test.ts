/** Gifts and rewards of the halls; the zone opened on the fifth of January, a Monday. */
import { expect, test } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { g } from '../../../../core/g.ts';
import { tabType } from '../DesenoActivityConst.ts';

async function order(player: Player, cmd: string) {
  g.NetMgr.sendMsg(10110, { cmd });
  await player.answer(10110);
  await player.wait(1500);
}

const start = (lev: number, day = 5) => play({ lev, gold: 1000, reg_time: new Date(2026, 0, day, 9).getTime() / 1000 });
const [newcomers, limited] = ['newActivityMainUi', 'desenoActivityUi'];
const first = (part: string) => `currView.goalList.0.${part}`;

test('who is quick finds a gift for his level, and levying taxes earns rewards; the mark goes out with them', async () => {
  const player = await start(26);
  g.DesenoActivityCtrl.openNewActivityMainUI(tabType.upLevelGift);
  await player.until(newcomers);
  await player.wait(1500);
  const model = g.DesenoActivityCtrl.getCurlModel();
  const reds = [model.isTabRed(tabType.upLevelGift)];
  for (let taken = 0; taken < 2; taken++) {
    await player.tap(newcomers, first('buyBtn'));
    await player.answer(19012);
    await player.wait(600);
  }
  reds.push(model.isTabRed(tabType.upLevelGift));
  expect([reds, player.role.events[2]!.taken, player.read(newcomers, first('descLab'))]).toEqual([[true, false], [15, 25], '达到35级（26/35）']);

  g.NetMgr.sendMsg(30702, { type: 1 });
  await player.answer(30702);
  g.DesenoActivityCtrl.openNewActivityMainUI(tabType.taxes);
  await player.wait(1500);
  await player.tap(newcomers, first('buyBtn'));
  await player.answer(19023);
  expect(player.role.events[3]!.taken).toEqual([1]);
  await player.tap(newcomers, 'currView.awardBtn');
  await player.until('rankRwUi');
  g.ViewMgr.closeView('rankRwUi');
  g.RankCtrl.showView('rankTaxesUi', ['rank.json']);
  await player.wait(1500);
  expect([player.read('rankTaxesUi', 'scoreLab'), player.read('rankTaxesUi', 'ownScore')]).toEqual([expect.stringMatching(/^征收次数：\d+$/), '1']);
});

test('gifts that a player has reached in time and left come by letter', async () => {
  const player = await start(50);
  g.NetMgr.sendMsg(10110, { cmd: '设服务器时间 2026 1 13 10' });
  await player.wait(5000);
  const gift = g.DesenoActivityCtrl.getUpLevelGiftList().find(({ lev }) => lev === 50)!;
  const letters = player.role.letters.filter(({ subject }) => subject === '升级豪礼奖励');
  expect(letters.map(({ items, assets }) => items.length + assets.length)).toEqual([gift.award.length]);
  // The hall stays for its shop.
  await player.tap('cityMainUi', 'actGroup.newAct');
  await player.until(newcomers);
  await player.wait(1000);
  expect(player.sees(newcomers)).toBe(true);
});

test('what was paid counts by amounts, by days, and until a month begins', async () => {
  const player = await start(26);
  await order(player, '模拟后台充值 1');
  await player.until('backpackGetAwardTipsUi');
  g.ViewMgr.closeView('backpackGetAwardTipsUi');
  const model = g.DesenoActivityCtrl.getCurlModel();
  expect([model.zzlcRed, model.amassChargeDaysRedFlag, player.role.first_packs]).toEqual([true, true, [1]]);
  g.DesenoActivityCtrl.send19331(1);
  g.DesenoActivityCtrl.send19103(1);
  await player.answer(19103);
  expect([model.zzlcRed, model.amassChargeDaysRedFlag]).toEqual([false, false]);
  await order(player, '设服务器时间 2026 2 1 10');
  await player.until('sfResetUi');
  expect(player.role.first_packs).toEqual([]);
});

test('a gift waits on each day of the weekend, and between festivals a dress', async () => {
  const player = await start(45, 1);
  await order(player, '设服务器时间 2026 1 24 10');
  g.DesenoActivityCtrl.openDesenoActivityUi(tabType.weekendActivity);
  await player.until(limited);
  await player.wait(1500);
  await player.tap(limited, 'currView.getBtn0');
  await player.answer(31502);
  expect([player.role.weekend_gifts.taken, player.read(limited, 'currView.getBtn1')]).toEqual([[1], '周日可领']);
  await player.tap(limited, 'closeBtn');
  await player.wait(600);
  await player.tap('cityMainUi', 'actGroup.xsFsn');
  await player.until('xsFsn');
  await player.wait(600);
  await player.tap('xsFsn', 'buyBtn');
  await player.until('backpackGetAwardTipsUi');
  expect([player.owns(player.role.dress_offer.item), player.sees('cityMainUi', 'actGroup.xsFsn')]).toEqual([1, false]);
});
