import { expect, test } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';

const moment = (day: number) => new Date(2026, 0, day, 10).getTime() / 1000;

async function passMidnight(player: Player, day: number) {
  g.GmCtrl.send10110Msg(`设服务器时间 2026 1 ${day} 0 1 0`);
  await player.wait(20_000);
}

test('a fund is sold for a week to who has the dearer month card, and pays a reward a day', async () => {
  // His seventeenth day.
  const player = await play({ lev: 40, reg_time: moment(-11) });
  await player.tap('cityMainUi', 'actGroup.premiumFund');
  await player.until('fundsUi');
  const button = () => player.read('fundsUi', 'viewGroup.buyBtn');
  const tap = async () => {
    await player.tap('fundsUi', 'viewGroup.buyBtn');
    await player.wait(3500);
  };
  await tap();
  expect([button(), player.role.funds]).toEqual(['98元', {}]);
  g.GmCtrl.send10110Msg('充值 98');
  await player.wait(500);
  await tap();
  expect([button(), player.role.money]).toEqual(['领取', 196]);
  await tap();
  expect([button(), player.role.funds[81]!.taken]).toEqual(['已领取', [8101]]);

  await passMidnight(player, 7);
  expect([button(), player.sees('cityMainUi', 'actGroup.premiumFund.redImg') || g.FundsCtrl.RedSta]).toEqual(['领取', true]);
  // Two days are due: they go one by one, the third not yet.
  await tap();
  await tap();
  g.FundsCtrl.send12304(8104);
  await player.wait(300);
  expect([button(), player.role.funds[81]!.taken]).toEqual(['已领取', [8101, 8102, 8103]]);

  // When all is paid, the fund is over with the day.
  await passMidnight(player, 30);
  for (let day = 4; day <= 14; day++) await tap();
  await passMidnight(player, 31);
  expect([player.role.funds, g.CityCtrl.isHasShow(6)]).toEqual([{}, false]);
});
