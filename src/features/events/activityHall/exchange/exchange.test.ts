import { expect, test } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { g } from '../../../../core/g.ts';
import { tabType } from '../DesenoActivityConst.ts';

const shop = 'newCycleExchangeShopUi';

async function goTo(player: Player, words: string) {
  g.NetMgr.sendMsg(10110, { cmd: `设服务器时间 2026 1 ${words}` });
  await player.answer(10110);
  await player.wait(30_000);
}

test('idling finds shards in the first days, and a shop takes them', async () => {
  const player = await play({ lev: 10, stage: 5, reg_time: new Date(2026, 0, 5, 9).getTime() / 1000 });
  player.role.gold = 1000;
  player.role.mirror_piece = 100;
  g.NetMgr.sendMsg(14105, {});
  await player.answer(14105);
  expect(player.role.mirror_piece).toBe(120);

  g.DesenoActivityCtrl.openNewActivityMainUI(tabType.cycleExchange);
  await player.until('newActivityMainUi');
  await player.wait(1000);
  expect(player.read('newActivityMainUi', 'currView.roleAssetLab')).toBe('120');
  await player.tap('newActivityMainUi', 'currView.goBtn');
  await player.until(shop);
  await player.wait(1000);
  await player.tap(shop, 'shopList.0.priceGroup1');
  await player.until('cycleExchangeShopBatchBuyUi');
  await player.tap('cycleExchangeShopBatchBuyUi', 'sliderBar.btn4');
  await player.tap('cycleExchangeShopBatchBuyUi', 'okBtn');
  await player.answer(19025);
  await player.wait(600);
  expect([player.owns(4305010), player.read(shop, 'roleAssetLab'), player.read(shop, 'shopList.0.butCountLab')]).toEqual([2, '20', '限购：2/10']);

  // Two days after the activity the shop closes, and what is left is lost.
  await goTo(player, '14 10');
  expect([player.role.mirror_piece, player.read(shop, 'timeLab')]).toEqual([20, '剩余时间：13小时59分钟']);
  await goTo(player, '15 10');
  expect([player.role.mirror_piece, player.read(shop, 'timeLab')]).toEqual([0, '剩余时间：活动已结束']);
  g.ViewMgr.closeView(shop);
  // Tips of things that it sold still lead there.
  g.DesenoActivityCtrl.openCycleExchangeShopMainUi();
  await player.wait(1000);
  expect(g.ViewMgr.viewIsVisible(shop)).toBe(false);
});
