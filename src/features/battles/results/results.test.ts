import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../zone/rules/items.ts';
import type { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { embattleType } from '../../../core/lists/EmbattleConst.ts';
import { ERoundFightType } from '../../../core/lists/FightConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { alertType } from '../../../ui/notices/AlertConst.ts';
import type { FightSuccessUi } from './FightSuccessUi.ts';

/** A player on the campaign's road. Without figures every movement of a battle is over at once. */
async function setOut(role?: Partial<Role>): Promise<Player> {
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  const player = await play(role);
  await player.tap('mainUpUi', 'funcBtn7');
  return player;
}

/** Past the first stages, where the guide decides what comes next. */
const onHisOwn = { stage: 4, lev: 10 };

/** One hero alone can't beat the guard of this stage. */
const beaten = { stage: 10, heroes: [hero(1, 302020, { field_list: [{ type: embattleType.base }] })] };

function watchBattle(player: Player) {
  while (g.EntityMgr.getIsFighting()) player.hurry(1);
}

/** With the line-up that stands there already. */
async function begin(player: Player) {
  await player.tap('hangupUi', 'challengeBtn');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(14102);
}

async function challenge(player: Player) {
  await begin(player);
  watchBattle(player);
}

/** What a count goes through in a second. */
async function follow(player: Player, count: () => number): Promise<number[]> {
  const counts = new Set<number>();
  for (let i = 0; i < 45; i++) {
    counts.add(count());
    await player.wait(1);
  }
  return [...counts];
}

const rewards = () => (g.ViewMgr.getViewByName('fightSuccessUi') as FightSuccessUi).awardGroup.children;
const shownRewards = () => rewards().filter(one => one.visible).length;

test('who beats the guard of a stage sees his rewards one by one, who did what, and the battle once more', async () => {
  const player = await setOut(onHisOwn);
  await challenge(player);
  await player.wait(20);
  const enemy = g.FightCtrl.m_roundFightData!.role_list[1].name;
  expect([player.read('fightSuccessUi', 'wanFaLb'), player.sees('fightSuccessUi', 'sureBtn')]).toEqual([`当前玩法：${enemy}`, false]);
  expect(await follow(player, shownRewards)).toEqual([0, 1, 2, 3]);
  expect(['sureBtn', 'backWanFaBtn', 'nextLayerBtn'].map(part => player.sees('fightSuccessUi', part))).toEqual([true, false, true]);

  await player.tap('fightSuccessUi', 'countBtn');
  await player.until('fightCountUi');
  const [best] = g.FightCtrl.m_roundFightData!.hero_stat.filter(one => one.group === 1).sort((a, b) => b.total_dmg - a.total_dmg);
  expect(player.read('fightSuccessUi', 'nameLb').replaceAll('\n', '')).toBe(best.name);
  expect([player.read('fightCountUi', 'leftName'), player.read('fightCountUi', 'rightName')]).toEqual(['云中鹤', enemy]);
  await player.tapRow('fightCountUi', 2, 'tabs');
  const healed = g.FightCtrl.m_roundFightData!.hero_stat.map(one => `${one.total_heal}`);
  expect([0, 1, 2].map(row => player.read('fightCountUi', `leftList.${row}.valueLb`))).toEqual(healed.slice(0, 3));
  g.ViewMgr.closeView('fightCountUi');

  await player.tap('fightSuccessUi', 'replayBtn');
  expect([g.EntityMgr.getIsFighting(), player.sees('fightSuccessUi'), player.sees('hangupUi')]).toEqual([true, false, false]);
  watchBattle(player);
  await player.wait(50);
  expect([player.sees('fightSuccessUi', 'emptyAwardTip'), rewards().length]).toEqual([true, 0]);
  await player.tap('fightSuccessUi', 'sureBtn');
  await player.wait(50);
  expect([player.sees('fightSuccessUi'), player.sees('hangupUi', 'challengeBtn'), g.FightCtrl.m_roundFightData]).toEqual([false, true, undefined]);
  expect(player.sees('mainUpUi', 'funcBtn7') || player.sees('hangupUi', 'funcBtn7')).toBe(true);
});

test('who skips a battle before the pictures of its result have come sees the result all the same', async () => {
  const player = await setOut({ ...onHisOwn, lev: 30 });
  const waiting: (() => void)[] = [];
  const { loadUrlRes } = g.ResMgr;
  vi.spyOn(g.ResMgr, 'loadUrlRes').mockImplementation((path, ...others) => {
    if (path.includes('fight_bg')) waiting.push(() => loadUrlRes.call(g.ResMgr, path, ...others));
    else loadUrlRes.call(g.ResMgr, path, ...others);
  });
  await begin(player);
  await player.until(() => g.EntityMgr.getIsFighting());
  g.EntityMgr.fightPass();
  await player.wait(500);
  for (const load of waiting) load();
  await player.until('fightSuccessUi');
  expect(g.ViewMgr.isUpViewVisible('viewLoadUi')).toBe(false);
});

test('the next stage can follow at once', async () => {
  const player = await setOut(onHisOwn);
  await challenge(player);
  await player.wait(800);
  await player.tap('fightSuccessUi', 'nextLayerBtn');
  await player.answer(14102);
  expect([g.EntityMgr.getIsFighting(), player.sees('fightSuccessUi'), player.role.stage]).toEqual([true, false, 6]);
});

test('who loses is shown how to grow stronger', async () => {
  const player = await setOut(beaten);
  await challenge(player);
  await player.wait(20);
  const links = ['recruitBtn', 'trainBtn', 'equipBtn', 'hangUpBtn', 'sureBtn'];
  const seen = () => links.filter(part => player.sees('fightFailUi', part)).length;
  expect(await follow(player, seen)).toEqual([1, 2, 3, 4, 5]);
  // The main bar lies below, and isn't seen.
  await player.touchAt(75, 1220);
  expect(player.sees('fightFailUi')).toBe(true);
  await player.tap('fightFailUi', 'recruitBtn');
  await player.wait(50);
  expect([player.sees('fightFailUi'), player.sees('recruitMainUi')]).toEqual([false, true]);
});

test('a newcomer loses, goes to raise his heroes, finds what they need in his bag, and wins the same fight', async () => {
  const heroes = [205010, 103010, 302020, 305010, 104020, 204080]
    .map((kind, index) => hero(index + 1, kind, { lev: 5, stage: 2, field_list: [{ type: embattleType.base }] }));
  const player = await setOut({
    stage: 16, lev: 14, heroes, lineups: { 1: heroes.map(({ id }) => ({ pos: id, id })) },
    hero_exp: 0, coin: 100_000, items: [item(1, 1002100, { quantity: 24 })],
  });
  await challenge(player);
  await player.wait(600);
  await player.tap('fightFailUi', 'trainBtn');
  await player.until('heroSystemUi');
  await player.tap('heroSystemUi', 'goodsList.0.item1');
  await player.until('heroMainUi');
  await player.tap('infoui', 'btnGroup');
  await player.until('backpackNorGetWayTips');
  await player.tap('backpackNorGetWayTips', 'supplyList.0.useBtn');
  await player.until('backpackBatchUseUi');
  await player.tap('backpackBatchUseUi', 'okBtn');
  await player.until('backpackGetAwardTipsUi');
  await player.touchAt(360, 1270);
  await player.wait(600);
  for (const _ of heroes) {
    while (player.sees('infoui', 'shengJiRed')) {
      await player.tap('infoui', 'btnGroup');
      await player.answer(20004);
    }
    if (player.sees('heroMainUi', 'cp2')) await player.tap('heroMainUi', 'cp2');
    await player.wait(300);
  }
  await player.tap('heroMainUi', 'closeBtn');
  await player.tap('mainUpUi', 'funcBtn7');
  await player.until('hangupUi');
  await challenge(player);
  await player.until('fightSuccessUi');
  expect([player.role.stage, player.owns(1002100)]).toEqual([17, 0]);
});

test('after a defeat the first charge is offered, on the tab that the player returns to; but not to who leaves', async () => {
  const player = await setOut(beaten);
  const offer = vi.fn();
  Object.assign(g.RechargeCtrl, { showFirstChargeView: offer });
  const { name } = player.role;
  await challenge(player);
  await player.wait(600);
  g.LoginCtrl.backToLogin();
  await player.until('loginUi');
  expect(offer).not.toHaveBeenCalled();
  await player.login(name);
  await player.tap('mainUpUi', 'funcBtn7');
  await challenge(player);
  await player.wait(600);
  await player.tap('fightFailUi', 'backWanFaBtn');
  await player.wait(50);
  expect([offer.mock.calls.length, player.sees('fightFailUi'), player.sees('hangupUi')]).toEqual([1, false, true]);
});

test('leaving play ends a battle without a result', async () => {
  const player = await setOut();
  await begin(player);
  g.LoginCtrl.backToLogin();
  await player.until('loginUi');
  await player.wait(5000);
  expect([g.EntityMgr.getIsFighting(), player.sees('fightSuccessUi'), g.BackpackCtrl.getRealFightReward()]).toEqual([false, false, null]);
});

test('the row follows the rewards that appear outside of it; the player may go on after the fifth', async () => {
  const player = await play();
  g.FightCtrl.m_fightType = ERoundFightType.qmbg;
  const list = Array.from({ length: 9 }, (_, index) => ({ base_id: 1002010, num: index + 1 }));
  g.BackpackCtrl.scmd17021({ notice_type: 4, list });
  g.FightCtrl.showExpeditionFightSuccess();
  await player.wait(20);
  const screen = g.ViewMgr.getViewByName('fightSuccessUi') as FightSuccessUi;
  await player.wait(860);
  expect(player.sees('fightSuccessUi', 'sureBtn')).toBe(false);
  await player.wait(100);
  expect([player.sees('fightSuccessUi', 'sureBtn'), shownRewards()]).toEqual([true, 6]);
  await player.wait(600);
  const last = rewards().at(-1)!;
  expect([shownRewards(), screen.awardScroll.scrollH + screen.awardScroll.width]).toEqual([9, last.x + 68]);
});

test('a reward that comes when the result shows already is still shown', async () => {
  const player = await play();
  g.FightCtrl.m_fightType = ERoundFightType.qmbg;
  g.FightCtrl.showExpeditionFightSuccess();
  await player.wait(50);
  expect(player.sees('fightSuccessUi', 'emptyAwardTip')).toBe(true);
  g.BackpackCtrl.scmd17021({ notice_type: 4, list: [{ base_id: 1002010, num: 2 }] });
  await player.wait(600);
  expect([player.sees('fightSuccessUi', 'emptyAwardTip'), shownRewards()]).toEqual([false, 1]);
});

test('a battle that ends while the player is in the city leaves him there, and his next tap closes nothing', async () => {
  const player = await setOut();
  await begin(player);
  g.MainCtrl.selectMainFunc(funcGroup.city);
  watchBattle(player);
  await player.wait(800);
  const { x, y } = (g.ViewMgr.getViewByName('fightSuccessUi') as FightSuccessUi).sureBtn.localToGlobal(50, 30);
  await player.touchAt(x, y);
  expect(player.sees('fightSuccessUi')).toBe(true);
  await player.wait(200);
  await player.touchAt(x, y);
  expect([player.sees('fightSuccessUi'), player.sees('cityMainUi'), player.sees('hangupUi')]).toEqual([false, true, false]);
});

test('elsewhere a result waits until a question is answered; the next stage leads back to the battle', async () => {
  const player = await setOut(onHisOwn);
  await begin(player);
  g.MainCtrl.selectMainFunc(funcGroup.city);
  g.AlertCtrl.showAlert({ type: alertType.normal, str: '是否继续？' });
  watchBattle(player);
  await player.wait(2000);
  expect(player.sees('fightSuccessUi')).toBe(false);
  await player.tap('aletNormalUi', 'okBtn');
  await player.until('fightSuccessUi');
  await player.wait(600);
  await player.tap('fightSuccessUi', 'nextLayerBtn');
  await player.answer(14102);
  expect([g.EntityMgr.getIsFighting(), g.MainCtrl.isCurFunc(funcGroup.fight), player.sees('cityMainUi')]).toEqual([true, true, false]);
});

test('who falls at the first stage of the trial has lost, and is back before it; a gift for the beaten comes after that', async () => {
  const places = [{ pos: 1, id: 1 }];
  const player = await setOut({ lev: 45, stage: 60, heroes: [hero(1, 205030)], lineups: { [embattleType.base]: places, [embattleType.trial]: places } });
  player.role.defeats = 1;
  g.ETCtrl.opLessUi();
  await player.until('eTMainUi');
  await player.tap('eTMainUi', 'fightBtn');
  await player.until('embattleUi');
  await player.answer(14012);
  await player.tap('embattleUi', 'challengeBtn');
  await player.until('eTBfUi');
  await player.answer(11033);
  await player.wait(500);
  await player.tap('eTBfUi', 'buffList.0.sureBtn');
  await player.until(() => g.EntityMgr.getIsFighting());
  watchBattle(player);
  await player.until('fightFailUi');
  await player.wait(1000);
  await player.tap('fightFailUi', 'sureBtn');
  await player.until('rfmGifUi');
  expect(player.sees('eTMainUi', 'againBtn')).toBe(true);
});
