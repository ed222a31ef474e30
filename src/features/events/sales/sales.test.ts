/** What events sell; the zone opened on the fifth of January, a Monday: on the twelfth a festival begins, on the nineteenth the feast has the week. */
import { expect, test } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import { tabType as festivalTab } from '../festival/MidAutumnActivityConst.ts';
import { tabType } from '../recruitEvents/SwingGiftConst.ts';

async function goTo(player: Player, words: string) {
  g.NetMgr.sendMsg(10110, { cmd: `设服务器时间 2026 1 ${words}` });
  await player.answer(10110);
  await player.wait(30_000);
}

const start = () => play({ lev: 30, reg_time: new Date(2026, 0, 1, 9).getTime() / 1000 });

test('markets begin with something free; two of them keep their goods apart', async () => {
  const player = await start();
  const hall = 'swingGiftMainUi';
  await goTo(player, '20 10');
  g.SwingGiftCtrl.selectTab(tabType.market);
  await player.until(hall);
  await player.wait(1500);
  const goods = (part: string) => `currView.goodsList.0.${part}`;
  const isLit = () => player.sees(hall, goods('redImg'));
  expect([player.read(hall, goods('nameLab')), player.read(hall, goods('buyBtn')), isLit()]).toEqual(['宴席小礼', '免费', true]);
  await player.tap(hall, goods('buyBtn'));
  await player.until('backpackGetAwardTipsUi');
  expect([player.role.gold, player.read(hall, goods('buyBtn')), player.read(hall, goods('countLab')), isLit()]).toEqual([360, '已售完', '剩余：0', false]);
});

test('a festival sells a dress that the player lacks, has not got meanwhile, and does not win at archery', async () => {
  const player = await start();
  const hall = 'midAutumnActivityUi';
  await goTo(player, '13 10');
  g.MidAutumnActivityCtrl.selectTab(festivalTab.skins);
  await player.until(hall);
  await player.wait(1500);
  const [second, third] = [2400020, 2400030];
  const shown = () => player.read(hall, 'currView.attrLab');
  const before = shown();
  player.role.gain([{ base_id: second, num: 1 }]);
  player.tell();
  await player.wait(600);
  expect([before, shown(), player.read(hall, 'currView.buyBtn'), player.sees(hall, 'currView.lookBtn')]).toEqual(['生命提升3%', '攻击提升3%', '98 元抢购', true]);
  await player.tap(hall, 'currView.buyBtn');
  await player.until('backpackGetAwardTipsUi');
  expect([player.owns(second), player.owns(third), player.read(hall, 'currView.buyBtn'), player.role.charged_on[player.role.day]]).toEqual([1, 1, '已购买', 98]);
  g.ViewMgr.closeView('backpackGetAwardTipsUi');
  await goTo(player, '18 19 59');
  g.MidAutumnActivityCtrl.selectTab(festivalTab.packs);
  await player.wait(40_000);
  await player.tap(hall, 'currView.buyBtn');
  await player.wait(600);
  expect(player.role.charged_on[player.role.day]).toBeUndefined();
});
