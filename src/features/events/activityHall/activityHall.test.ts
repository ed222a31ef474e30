/** Activities come and go: the zone opened on the fifth of January, a Monday, and the player was there. */
import { expect, test } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { activityIds, tabType } from './DesenoActivityConst.ts';
import { checkDesenoActivityOpen } from './tabs.ts';

const { rechargeRank } = activityIds;
const start = (lev: number) => play({ lev, reg_time: new Date(2026, 0, 5, 10).getTime() / 1000 });
const order = async (player: Player, cmd: string) => {
  g.NetMgr.sendMsg(10110, { cmd });
  await player.answer(10110);
  await player.wait(1500);
};
const goTo = (player: Player, day: number) => order(player, `设服务器时间 2026 1 ${day} 10`);

test('on weekends who pays most gets a prize, which comes at midnight by letter', async () => {
  const player = await start(30);
  const seen: Record<number, boolean> = {};
  for (const day of [10, 23, 24]) {
    await goTo(player, day);
    seen[day] = player.sees('cityMainUi', 'actGroup.rechargerank');
  }
  expect(seen).toEqual({ 10: false, 23: false, 24: true });
  expect(player.read('cityMainUi', 'actGroup.rechargerank.timeTxt')).toMatch(/^1[34]:/);

  await order(player, '充值 90000');
  await player.tap('cityMainUi', 'actGroup.rechargerank');
  await player.until('rankRechargeListUi');
  g.ViewMgr.closeView('rankRechargeListUi');
  await goTo(player, 25);
  const prizes = () => player.role.letters.filter(({ subject }) => subject === '充值榜奖励').map(({ assets }) => assets[0].val);
  expect([prizes(), player.sees('cityMainUi', 'actGroup.rechargerank')]).toEqual([[1800], true]);
  await goTo(player, 26);
  expect([prizes(), player.sees('cityMainUi', 'actGroup.rechargerank')]).toEqual([[1800], false]);
});

test('who reaches the level of an activity in play hears of it at once', async () => {
  const player = await start(19);
  await goTo(player, 24);
  const isOpen = () => g.DesenoActivityCtrl.getCurlModel().checkActIsOpen(rechargeRank);
  const before = isOpen();
  await order(player, '设等级 20');
  expect([before, isOpen()]).toEqual([false, true]);
});

test('a new player is sold packs in his first days; their hall stays open for ten', async () => {
  const player = await start(8);
  await player.tap('cityMainUi', 'actGroup.newAct');
  const hall = 'newActivityMainUi';
  await player.until(hall);
  await player.wait(3000);
  const pack = (part: string) => `currView.giftList.0.${part}`;
  const [before, tokens] = [player.read(hall, pack('limitLab')), player.owns(1000080)];
  await player.tap(hall, pack('buyBtn'));
  await player.until('backpackGetAwardTipsUi');
  expect([before, player.read(hall, pack('limitLab')), player.owns(1000080) - tokens]).toEqual(['限购次数: 0/3', '限购次数: 1/3', 2]);
  g.ViewMgr.closeView('backpackGetAwardTipsUi');
  await player.tap(hall, 'closeBtn');
  const seen: boolean[] = [];
  for (const day of [14, 15]) {
    await goTo(player, day);
    seen.push(player.sees('cityMainUi', 'actGroup.newAct'));
  }
  expect(seen).toEqual([true, false]);
});

test('packs for who has come far wait behind 限时', async () => {
  const player = await start(39);
  await goTo(player, 9);
  const button = 'actGroup.LimitedTimeActivities';
  const before = player.sees('cityMainUi', button);
  await order(player, '设等级 40');
  g.ViewMgr.closeView('roleLevelUpUi');
  expect([before, player.sees('cityMainUi', button)]).toEqual([false, true]);
  g.DesenoActivityCtrl.openDesenoActivityUi();
  await player.until('desenoActivityUi');
  await player.wait(600);
  expect(player.read('desenoActivityUi', 'currView.nameLab')).toBe('许下心愿修士');
  await player.tap('desenoActivityUi', `tab${tabType.jjth}`);
  await player.wait(600);
  expect(player.read('desenoActivityUi', 'currView.giftList.0.buyBtn')).toBe('6元');
});

test('what is over but still listed has neither a tab nor a button', async () => {
  const player = await start(30);
  await goTo(player, 24);
  const model = g.DesenoActivityCtrl.getCurlModel();
  const shown = () => [model.getActDat(rechargeRank)?.status, player.sees('cityMainUi', 'actGroup.rechargerank'), checkDesenoActivityOpen(tabType.upLevelGift)];
  const times = { start_time: 0, end_time: 0, close_time: g.NetMgr.getTime() + 999, entrance: 0 };
  const tell = (status: number) => model.scmd19003Handler({ activity_list: [rechargeRank, activityIds.levelGifts].map(activity_id => ({ activity_id, status, ...times })) });
  tell(1);
  const before = shown();
  tell(2);
  expect([before, shown()]).toEqual([[1, true, true], [2, false, false]]);
});
