import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { allGuides } from '../../../../zone/rules/home/guides.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { levels } from '../../../../zone/rules/levels.ts';
import type { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { embattleType } from '../../../core/lists/EmbattleConst.ts';

const moment = (day: number, hour = 10) => new Date(2026, 0, day, hour).getTime() / 1000;

/** What was gained shows over the screen: a tap beside it puts it away. */
async function closeGains(player: Player) {
  await player.until('backpackGetAwardTipsUi');
  await player.wait(2000);
  await player.touchAt(360, 1270);
  await player.wait(600);
}

/** He turns the city's clock as testers do. */
async function turnClock(player: Player, day: number) {
  g.GmCtrl.send10110Msg(`设服务器时间 2026 1 ${day} 0 1 0`);
  await player.wait(20_000);
}

const cityRed = (player: Player) => player.sees('cityMainUi', 'actGroup.newfirstCharge.red');

test('the first charge is bought once, pays at once, and then day by day, until its button goes', async () => {
  const player = await play({ lev: 5 });
  await player.tap('cityMainUi', 'actGroup.newfirstCharge');
  await player.until('newFirstChargeUi');
  const button = () => player.read('newFirstChargeUi', 'buyBtn');
  expect([button(), player.sees('newFirstChargeUi', 'tabList')]).toEqual(['6元', false]);
  await player.tap('newFirstChargeUi', 'buyBtn');
  await player.until('heroPreviewUi');
  await player.tap('heroPreviewUi', 'bigBgCon');
  await closeGains(player);
  expect([player.role.heroes.at(-1)!.base_id, player.role.money, button()]).toEqual([204030, 6, '领取奖励']);
  await player.tap('newFirstChargeUi', 'buyBtn');
  await player.wait(1500);
  expect([button(), player.role.first_charges[1]!.taken, cityRed(player)]).toEqual(['明日可领', [101], false]);

  await turnClock(player, 6);
  expect([button(), cityRed(player)]).toEqual(['领取奖励', true]);
  await player.tap('newFirstChargeUi', 'buyBtn');
  await player.wait(1500);
  expect(player.role.first_charges[1]!.taken).toEqual([101, 102]);
  // Nothing comes twice, or too early.
  for (const id of [102, 103]) g.RechargeCtrl.sd12313(1, id);
  await player.wait(500);
  expect(player.role.first_charges[1]!.taken).toEqual([101, 102]);

  Object.assign(player.role.first_charges, { 2: { time: moment(5), taken: [201, 202, 203] }, 3: { time: moment(5), taken: [] } });
  // This midnight comes while his line is down.
  player.zone.sessions.forEach(session => session.cutOff());
  vi.setSystemTime(new Date(2026, 0, 7, 0, 1));
  player.zone.store.world.clock_lead = 0;
  await player.wait(3000);
  await player.tap('newFirstChargeUi', 'buyBtn');
  await player.wait(1500);
  expect([player.sees('newFirstChargeUi'), player.sees('cityMainUi', 'actGroup.newfirstCharge')]).toEqual([false, false]);
});

test('a story leads to the first charge when the second chapter has begun, and its battle leads back there', async () => {
  vi.stubEnv('ZONE_GUIDE', '1');
  const player = await play({ lev: 12, stage: 11, guides: allGuides.filter(id => id !== 100120) });
  await player.until('guideStoryUi');
  while (player.sees('guideStoryUi')) {
    await player.tap('guideStoryUi', 'guideGroup');
    await player.wait(600);
  }
  await player.until('newFirstChargeUi');
  await player.tap('newFirstChargeUi', 'previewBtn');
  await player.answer(14031);
  await player.wait(500);
  expect([g.EntityMgr.getIsFighting(), player.sees('newFirstChargeUi'), player.role.guides.includes(100120)]).toEqual([true, false, true]);
  while (g.EntityMgr.getIsFighting()) player.hurry(1000);
  await player.until('newFirstChargeUi');
});

/** On the campaign's road. */
async function setOut(role: Partial<Role>): Promise<Player> {
  const player = await play(role);
  await player.tap('mainUpUi', 'funcBtn7');
  return player;
}

async function fight(player: Player, meanwhile?: () => Promise<unknown>) {
  await player.tap('hangupUi', 'challengeBtn');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(14102);
  await player.wait(200);
  expect([player.sees('rfmGifUi'), player.sees('songliGitUi')], 'while the battle plays').toEqual([false, false]);
  await meanwhile?.();
  while (g.EntityMgr.getIsFighting()) player.hurry(1000);
  await player.wait(1500);
}

test('the first defeat of a day leads to the first charge, the second brings gifts of its own, which are gone after two hours', async () => {
  // One hero alone can't beat the guard of a stage.
  const player = await setOut({ stage: 10, lev: 12, heroes: [hero(1, 302020, { field_list: [{ type: embattleType.base }] })] });
  await fight(player);
  await player.tap('fightFailUi', 'sureBtn');
  await player.until('newFirstChargeUi');
  await player.tap('newFirstChargeUi', 'closeBtn');
  await player.wait(800);

  await fight(player);
  expect(player.sees('rfmGifUi')).toBe(false);
  await player.tap('fightFailUi', 'sureBtn');
  await player.until('rfmGifUi');
  expect([player.read('rfmGifUi', 'buyBtn'), player.sees('rfmGifUi', 'leftBtn')]).toEqual(['6元', false]);
  await player.tap('rfmGifUi', 'rightBtn');
  expect(player.read('rfmGifUi', 'buyBtn')).toBe('18元');
  await player.tap('rfmGifUi', 'buyBtn');
  await closeGains(player);
  expect([player.role.money, player.read('rfmGifUi', 'buyBtn'), player.sees('rfmGifUi', 'rightBtn')]).toEqual([18, '6元', false]);

  vi.setSystemTime(Date.now() + 2 * 3600_000);
  await player.wait(20_000);
  expect([player.role.gift_offers, player.sees('rfmGifUi'), g.CityCtrl.isHasShow(31)]).toEqual([[], false, false]);
});

test('a new tenth level brings a gift at a discount after the victory, the next one a gift for jade', async () => {
  const player = await setOut({ stage: 4, lev: 9, gold: 300 });
  player.role.exp.dataNum = levels[9]!.exp - 1;
  await fight(player);
  expect(player.role.lev).toBe(10);
  await player.tap('fightSuccessUi', 'sureBtn');
  await player.until(() => player.sees('guideRoleLevUi', 'cp13'));
  expect(player.sees('songliGitUi'), 'over the new level').toBe(false);
  await player.tap('guideRoleLevUi', 'cp13');
  await player.until('songliGitUi');
  await player.tap('songliGitUi', 'buyBtn');
  await player.wait(1500);
  expect([player.role.money, player.sees('songliGitUi'), player.role.gift_offers]).toEqual([12, false, []]);

  const before = player.role.gold;
  player.role.lev = 20;
  player.tell();
  // Clients that are in the middle of a guide hear only this.
  await player.answer(20301);
  const [{ id }] = player.role.gift_offers;
  g.SongliGifCtrl.sd20303(id);
  g.SongliGifCtrl.sd20303(id);
  await player.wait(500);
  expect([player.role.gold, g.CityCtrl.isHasShow(30)]).toEqual([before - 300, false]);
});

/** He watches the battle once more that he has just seen. */
async function watchAgain(player: Player, result: string) {
  await player.tap(result, 'replayBtn');
  await player.wait(200);
  expect(g.EntityMgr.getIsFighting()).toBe(true);
  while (g.EntityMgr.getIsFighting()) player.hurry(1000);
  await player.wait(1500);
  expect(['guideRoleLevUi', 'rfmGifUi', 'songliGitUi'].filter(name => player.sees(name)), 'before its result was put away').toEqual([]);
  await player.tap(result, 'sureBtn');
}

/** A new level shows first, and alone. */
async function celebrate(player: Player) {
  await player.until(() => player.sees('guideRoleLevUi', 'cp13'));
  expect(['rfmGifUi', 'songliGitUi'].filter(name => player.sees(name)), 'over the new level').toEqual([]);
  await player.tap('guideRoleLevUi', 'cp13');
}

test('gifts wait for the end of a battle that is watched once more, and then come after the new level', async () => {
  const player = await setOut({ stage: 4, lev: 9 });
  player.role.exp.dataNum = levels[9]!.exp - 1;
  await fight(player);
  await watchAgain(player, 'fightSuccessUi');
  await celebrate(player);
  await player.until('songliGitUi');
});

test('so do gifts after a defeat, and a level that came from elsewhere during the battle', async () => {
  const player = await setOut({ stage: 10, lev: 12, heroes: [hero(1, 302020, { field_list: [{ type: embattleType.base }] })] });
  player.role.defeats = 1;
  await fight(player, () => {
    player.role.lev = 13;
    player.tell();
    return player.answer(12075);
  });
  await watchAgain(player, 'fightFailUi');
  await celebrate(player);
  await player.until('rfmGifUi');
});

test('who recharges enough on a day has a reward; the double gift shows itself as soon as it is earned', async () => {
  // His eleventh day.
  const player = await play({ lev: 30, reg_time: moment(-5), gold: 0 });
  await player.tap('cityMainUi', 'actGroup.dailyRecharge');
  await player.until('dailyRechargeUi');
  expect([player.read('dailyRechargeUi', 'countLab'), player.sees('dailyRechargeUi', 'getBtn')]).toEqual(['今日已累计充值：0/6', false]);
  g.GmCtrl.send10110Msg('充值 648');
  await player.until('dbGiftUi');
  await player.tap('dbGiftUi', 'getBtn');
  await player.wait(1500);
  expect([player.sees('dbGiftUi'), player.role.double_gift]).toEqual([false, { yuan: 648, is_taken: true }]);
  const { gold } = player.role;
  g.RechargeCtrl.sd12311();
  await player.tap('dailyRechargeUi', 'getBtn');
  await player.wait(1500);
  expect([player.role.gold - gold, player.sees('dailyRechargeUi'), g.CityCtrl.isHasShow(9)]).toEqual([100, false, false]);
});

test('one channel shows a friend to players who have paid very much', async () => {
  const player = await play({ lev: 30, money: 999 });
  const isThere = () => player.sees('cityMainUi', 'actGroup.superVip');
  vi.spyOn(g.PlatformMgr, 'isPlatform').mockImplementation(id => id === 'plimo2');
  expect(isThere()).toBe(false);
  player.role.money = 1000;
  player.tell();
  await player.wait(300);
  await player.tap('cityMainUi', 'actGroup.superVip');
  await player.until('superVipPopUi');
  expect(player.read('superVipPopUi', 'contactLab')).toBe('仙山客服');
});
