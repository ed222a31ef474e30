/** The zone opens on the fifth of January, a Monday: the first run begins two weeks later. */
import { expect, test } from 'vitest';
import { lead } from '../../../../test/meet.ts';
import { play, type Player } from '../../../../test/player.ts';
import { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { convertToChineseUnits } from '../../../core/utils/numbers.ts';
import { RankType } from '../../contests/rankings/RankConst.ts';
import { tabType } from './DevilSeaConst.ts';
import { barValue, nearRanks } from './boss/harm.ts';

const hall = 'devilSeaHallUi';
const gained = 'backpackGetAwardTipsUi';
const [pearl, crystal] = [1_000_040, 89];

/** A tester sets the zone's clock; the player hears of it with his next request. */
async function goTo(player: Player, moment: string) {
  g.NetMgr.sendMsg(10110, { cmd: `设服务器时间 2026 ${moment}` });
  await player.answer(10110);
  await player.wait(1500);
}

/** A player of level 62 in the city, on the first morning of a run, with so many pearls. */
async function sail(pearls = 0): Promise<Player> {
  const { heroes, lineups } = Object.assign(new Role(), { lev: 62 });
  const role = Object.assign(new Role(), { lev: 62, stage: 100, heroes, lineups });
  lead(role);
  const player = await play({ lev: 62, stage: 100, gold: 1000, heroes: role.heroes, lineups: role.lineups });
  await goTo(player, '1 19 10');
  player.role.gain([{ base_id: pearl, num: pearls }]);
  player.tell();
  return player;
}

async function enter(player: Player, tab: number = tabType.treasure) {
  await player.tap('cityMainUi', 'actGroup.devilsea');
  await player.until(hall);
  if (tab) await player.tap(hall, `tabBtnGroup.tab${tab}`);
  await player.wait(600);
}

const page = (part: string) => `currView.${part}`;

test('pearls undo seals, a full board pays on all sides, and the next one costs twice as much', async () => {
  const player = await sail(26);
  await enter(player);
  const costs = () => [1, 5].map(count => player.read(hall, page(`costLabel${count}`)));
  expect([costs(), player.read(hall, page('boxLabel')), player.sees(hall, page('gridList.0.coverImg'))]).toEqual([['×1', '×5'], '0/5', true]);
  for (let times = 0; times < 4; times++) {
    await player.tap(hall, page('sealBtn5'));
    await player.answer(19371);
  }
  for (let times = 0; times < 2; times++) {
    await player.tap(hall, page('sealBtn1'));
    await player.answer(19371);
  }
  expect([costs(), player.read(hall, page('sealBtn5')), player.owns(pearl)]).toEqual([['×1', '×3'], '解封3次', 4]);
  await player.tap(hall, page('sealBtn5'));
  await player.answer(19371);
  expect([player.owns(pearl), player.owns(crystal), player.sees(hall, page('rewardList.10.redImg'))]).toEqual([1, 242, true]);

  await player.tap(hall, page('rewardList.10.tapGroup'));
  await player.until(gained);
  g.ViewMgr.closeView(gained);
  expect([costs(), player.sees(hall, page('gridList.0.coverImg')), player.sees(hall, page('rewardList.10.lockImg'))]).toEqual([['×2', '×10'], true, true]);
  await player.tap(hall, page('boxGroup'));
  await player.until(gained);
  g.ViewMgr.closeView(gained);
  expect(player.read(hall, page('boxLabel'))).toBe('25/10');
  // Who has too few reads where there are more.
  await player.tap(hall, page('sealBtn1'));
  await player.until('backpackNorGetWayTips');
});

test('the mark on the exchange goes out once the player has looked there; what is sold out says so', async () => {
  const player = await sail();
  player.role.gain([{ base_id: crystal, num: 1300 }]);
  player.tell();
  await enter(player);
  expect(player.sees(hall, page('exchangeRed'))).toBe(true);
  await player.tap(hall, page('exchangeBtn'));
  const shop = 'devilSeaTreasureExchangeUi';
  await player.until(shop);
  expect([player.sees(hall, page('exchangeRed')), player.read(shop, 'roleAssetLab')]).toEqual([false, '1300']);
  await player.tap(shop, 'shopList.3.priceGroup1');
  await player.until('shopBatchBuyUi');
  await player.tap('shopBatchBuyUi', 'okBtn');
  await player.answer(12101);
  await player.wait(600);
  expect([player.owns(crystal), player.sees(shop, 'shopList.3.yigoumai'), player.read(shop, 'shopList.3.butCountLab')]).toEqual([100, true, '下周一可购买']);
});

test('the main bar counts pearls beside the board, also for who comes back from another screen', async () => {
  const player = await sail(7);
  await enter(player);
  const pearls = () => player.read('mainUpUi', 'currency1.lab');
  expect(pearls()).toBe('7');
  await player.tap('mainUpUi', 'currency2.addBtn');
  await player.until('rechargeHallUi');
  expect(pearls()).not.toBe('7');
  await player.tap('rechargeHallUi', 'closeBtn');
  await player.wait(600);
  expect(pearls()).toBe('7');
});

test('whoever has fought the boss stands before it again, with his damage and his place', async () => {
  const player = await sail();
  await enter(player, tabType.fight);
  expect([player.read(hall, page('hurtLabel')), player.read(hall, page('ownRankLabel'))]).toEqual(['0', '暂未上榜']);
  await player.tap(hall, page('fightBtn'));
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  await player.until(() => g.EntityMgr.getIsFighting());
  g.EntityMgr.fightPass(true);
  const result = 'fightSuccessUi';
  await player.until(result);
  const damage = player.role.devil_sea.damage;
  expect([player.read(result, 'wanFaLb'), player.read(result, 'tongTianb')]).toEqual(['当前玩法：魔海挑战', `总伤害: ${damage}`]);
  await player.wait(1000);
  await player.tap(result, 'sureBtn');
  await player.wait(1000);
  const rank = g.RankCtrl.m_curModel.getRankDataByType(RankType.devilsea)!.self_rank;
  expect([damage > 0, player.read(hall, page('hurtLabel')), player.read(hall, page('ownRankLabel'))])
    .toEqual([true, convertToChineseUnits(damage), `我的排名: ${rank}`]);

  // Enough for the first reward: it is taken, and its mark goes out.
  player.role.devil_sea.damage = 5_000_000;
  player.tell();
  await player.wait(300);
  expect(player.sees(hall, 'tabBtnGroup.tab1.redIcon')).toBe(true);
  await player.tap(hall, page('hurtAwardItem0.comGp.clickGp'));
  await player.until(gained);
  g.ViewMgr.closeView(gained);
  await player.wait(300);
  expect([player.owns(pearl), player.sees(hall, 'tabBtnGroup.tab1.redIcon')]).toEqual([1, false]);
});

test('tasks bring points, points bring rewards, and on the last day gold buys what is missing', async () => {
  const player = await sail(2);
  await enter(player);
  for (let times = 0; times < 2; times++) {
    await player.tap(hall, page('sealBtn1'));
    await player.answer(19371);
  }
  await player.tap(hall, 'tabBtnGroup.tab2');
  await player.tap(hall, page('trialBtn'));
  const trial = 'devilSeaTrialUi';
  await player.until(trial);
  expect(player.read(trial, 'taskList.0.nameLabel')).toBe('解开2处封印');
  await player.tap(trial, 'taskList.0.claimBtn');
  await player.answer(30041);
  await player.wait(300);
  expect([player.read(trial, 'taskList.0.nameLabel'), player.sees(trial, 'taskList.4.gotImg'), player.read(hall, page('moneyLabel'))])
    .toEqual(['挑战守卫四派1次', true, '30']);
  g.ViewMgr.closeView(trial);
  await player.tap(hall, page('addBtn'));
  expect(player.sees('shopBatchBuyUi')).toBe(false);

  player.role.devil_sea.points = 1850;
  await goTo(player, '1 25 10');
  await player.tap(hall, page('addBtn'));
  await player.until('shopBatchBuyUi');
  await player.tap('shopBatchBuyUi', 'sliderBar.btn4');
  expect(player.read('shopBatchBuyUi', 'priceTotalLab')).toBe('200');
  await player.tap('shopBatchBuyUi', 'okBtn');
  await player.answer(12101);
  await player.wait(600);
  expect(player.read(hall, page('moneyLabel'))).toBe('2050');
  await player.tap(hall, page('onekeyBtn'));
  await player.until(gained);
});

test('when the week is over only the board is left, a day later nothing, and then all begins anew', async () => {
  const player = await sail(3);
  await enter(player, tabType.gift);
  await player.tap(hall, page('offerList.0.buyBtn'));
  await player.until(gained);
  g.ViewMgr.closeView(gained);
  const tabs = () => [0, 1, 2, 3, 4].filter(tab => player.sees(hall, `tabBtnGroup.tab${tab}`));
  expect(tabs()).toEqual([0, 1, 2, 3, 4]);
  await goTo(player, '1 25 23 59 57');
  await player.wait(5000);
  expect([tabs(), player.sees(hall, page('sealBtn1'))]).toEqual([[0], true]);
  await player.tap(hall, page('sealBtn1'));
  await player.answer(19371);
  await player.tap(hall, 'closeBtn');
  await player.wait(600);
  expect(player.sees('cityMainUi', 'actGroup.devilsea')).toBe(true);
  await goTo(player, '1 27 10');
  expect(player.sees('cityMainUi', 'actGroup.devilsea')).toBe(false);
  await goTo(player, '2 2 10');
  await enter(player);
  expect([player.read(hall, page('boxLabel')), player.sees(hall, page('gridList.0.coverImg')), tabs()]).toEqual(['0/5', true, [0, 1, 2, 3, 4]]);
});

test.each<[damage: number, value: number]>([[0, 0], [5, 10], [6, 11], [12, 20], [30, 40], [99, 40]])('damage of %i fills the bar up to %i', (damage, value) => {
  expect(barValue(damage, [5, 12, 20, 30], 40)).toBe(value);
});

test('beside the first three stand those just before the player', () => {
  const ranks = Array.from({ length: 50 }, (_, index) => index + 1);
  expect([10, 5, 4, 3, 0].map(own => nearRanks(ranks, own))).toEqual([[7, 8, 9], [4, 5, 6], [4, 5, 6], [], []]);
  expect(nearRanks(ranks.slice(0, 3), 10)).toEqual([]);
});
