import { expect, test, vi } from 'vitest';
import { push } from '../../../../zone/desk.ts';
import { play, type Player } from '../../../../test/player.ts';
import { hero, heroIds } from '../../../../zone/rules/heroes/heroes.ts';
import { g } from '../../../core/g.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';

const [ladder, search, result] = ['kfLolUi', 'kfMatchingUi', 'kfLolSucceedUi'];

/** A strong player on a day of his zone, before the ladder. */
async function enter(day: number, tier = 1): Promise<Player> {
  const heroes = heroIds.slice(0, 14).map((id, index) => hero(index + 1, id, { lev: 60, star: 6 }));
  const player = await play({ lev: 55, stage: 90, heroes, lineups: { 1: heroes.slice(0, 6).map(({ id }, index) => ({ pos: index + 1, id })) } });
  for (const cmd of [`设置开服天数 ${day}`, `设段位 ${tier}`]) g.NetMgr.sendMsg(10110, { cmd });
  await player.until(() => g.KfLolCtrl.showKfLol && g.KfLolCtrl.scmd14301?.max_level === tier);
  g.ArenaCtrl.openArenaMainUi();
  await player.until('douXianTaiMainUi');
  await player.tap('douXianTaiMainUi', 'kfLolItem.group');
  await player.until(ladder);
  await player.wait(300);
  return player;
}

/** A rival has turned up, and the match begins. */
async function fight(player: Player) {
  await player.tap(ladder, 'currView.cp41');
  await player.until(search);
  await player.wait(600);
  await player.tap(search, 'cp3');
  await player.answer(14303);
  await player.tap(search, 'cp4');
  await player.answer(14306);
}

/** Skips what follows the first seconds of a battle. */
async function watch(player: Player) {
  while (!g.EntityMgr.getIsFighting()) await player.wait(100);
  await player.wait(2000);
  g.EntityMgr.fightPass();
}

test('from the hub into a match: its bout plays, the result shows over the ladder, and leads back there after a replay', async () => {
  const player = await enter(8);
  expect([player.read(ladder, 'currView.nameLb'), player.sees(ladder, 'currView.cp42')]).toEqual(['青云一阶', true]);
  await fight(player);
  await watch(player);
  await player.until(result);
  await player.wait(300);
  const { regular_win } = player.role.ladder.records[4]!;
  expect([player.read(result, 'cp52.0.cp0'), player.sees(ladder)]).toEqual([`段位经验：${regular_win * 25}`, true]);
  await player.tap(result, 'cp12');
  await watch(player);
  await player.until(search);
  expect([g.MainCtrl.isCurFunc(funcGroup.city), player.sees(ladder), player.sees(result), player.read(search, 'cp7')]).toEqual([true, true, false, '匹配次数:  2/3']);
  g.KfLolCtrl.clMatchUi();
  await player.wait(300);
  await player.tap(ladder, 'closeBtn');
  await player.until('douXianTaiMainUi');
});

test('who goes elsewhere during a match stays there, and sees the result as soon as no question is open', async () => {
  const player = await enter(8);
  await fight(player);
  while (!g.EntityMgr.getIsFighting()) await player.wait(100);
  await player.tap('mainUpUi', 'funcBtn4');
  g.AlertCtrl.confirm('？', () => {});
  await player.until('aletNormalUi');
  while (g.EntityMgr.getIsFighting()) await player.wait(1000);
  expect([player.sees(ladder), player.sees(result)]).toEqual([false, false]);
  await player.tap('aletNormalUi', 'okBtn');
  await player.until(result);
  await player.wait(600);
  await player.tap(result, 'cp7');
  expect([g.MainCtrl.isCurFunc(funcGroup.lilian), g.KfLolCtrl.bouts.isOn]).toEqual([true, false]);
});

test('a promotion shows both tiers, offers no battle that nobody has watched, and lets the new tier\'s reward be taken', async () => {
  const player = await enter(8, 2);
  push(player.role, 14306, {
    match_type: 1, result: 1, old_level: 1, new_level: 2, old_exp: 100, new_exp: 0, new_cache_exp: 0, old_point: 60, new_point: 75,
    record_ids: [], adv_res_list: [], award: [{ base_id: 65, num: 40 }],
  });
  await player.until(result);
  await player.wait(300);
  expect([player.read(result, 'nameLb31'), player.read(result, 'nameLb42'), player.read(result, 'cp52.0.cp2'), player.read(result, 'cp52.1.cp2'), player.sees(result, 'cp12')])
    .toEqual(['青云一阶', '青云二阶', '不变', '15', false]);
  await player.tap(result, 'cp7');
  await player.wait(600);
  g.KfLolCtrl.clMatchUi();
  await player.wait(300);
  await player.tap(ladder, 'currView.cp39');
  await player.answer(14312);
  expect([player.role.ladder.taken, player.read(ladder, 'currView.cp37')]).toEqual([[2], '本赛季首次达到“青云三阶” 可获得如下奖励']);
});

test.each([
  ['before its last days', 8, 6, '仙尊赛未开启\n请留意上方时间', false],
  ['to who has come too short', 22, 5, '提升至“凌霄三阶”段\n位可参与仙尊赛', false],
  ['to the others then', 22, 6, '', true],
])('the contest of the best is open %s on day %i in tier %i', async (_, day, tier, hint, isOpen) => {
  const player = await enter(day, tier);
  if (!isOpen) await player.tap(ladder, 'currView.tabBtn1');
  expect([player.read(ladder, 'currView.cp6'), player.sees(ladder, 'currView.cp41'), player.sees(ladder, 'currView.cp7')]).toEqual([hint, isOpen, !isOpen]);
  // Then all of the regular one leads there.
  await player.tap(ladder, 'currView.tabBtn0');
  expect(['cp8', 'cp41', 'cp42'].map(part => player.sees(ladder, `currView.${part}`))).toEqual([isOpen, !isOpen, !isOpen]);
});

test('after a match that nobody wanted to watch, the search is ready for the next one', async () => {
  const player = await enter(8);
  await player.tap(ladder, 'currView.cp41');
  await player.until(search);
  await player.wait(600);
  await player.tap(search, 'cp6');
  await player.tap(search, 'cp3');
  await player.answer(14303);
  expect([player.sees(search, 'cp4'), player.sees(search, 'headOtherItem')]).toEqual([true, true]);
  await player.tap(search, 'cp4');
  await player.until(result);
  await player.tap(result, 'cp7');
  await player.wait(600);
  expect([player.read(search, 'cp3'), player.sees(search, 'cp4'), player.sees(search, 'headOtherItem'), player.read(search, 'cp7')]).toEqual(['开始匹配', false, false, '匹配次数:  2/3']);
});

test('while the last match of the day is being sought, a tap on the search sells no further one', async () => {
  const player = await enter(8);
  player.role.ladder.used = 2;
  await player.tap(ladder, 'currView.cp41');
  await player.until(search);
  await player.wait(600);
  await player.tap(search, 'cp3');
  await player.until(() => player.read(search, 'cp7') === '匹配次数:  0/3');
  const sell = vi.spyOn(g.KfLolCtrl, 'clickAddBtn');
  await player.tap(search, 'cp3');
  expect([sell.mock.calls.length, player.read(search, 'cp3')]).toEqual([0, '匹配中']);
});

test('who sets his teams on the way to a match comes back to it', async () => {
  const player = await enter(22, 6);
  await player.tap(ladder, 'currView.cp41');
  await player.until(search);
  await player.wait(600);
  expect([player.read(search, 'cp33.troopLb'), player.read(search, 'cp34.troopLb')]).toEqual(['阵容一', '阵容二']);
  await player.tap(search, 'cp2');
  await player.until('comEmbattleUi');
  await player.answer(14310);
  expect(player.sees(search)).toBe(false);
  g.ComEmbattleCtrl.closeComEmbattleUi();
  await player.until(search);
});

test('the best of the last season stand on their stones; a match that was fought is listed, and its bout can be watched', async () => {
  const player = await enter(8);
  await fight(player);
  g.EntityMgr.fightPass();
  await player.until(result);
  g.KfLolCtrl.closeSucUi();
  g.KfLolCtrl.clMatchUi();
  await player.wait(300);
  await player.tap(ladder, 'tabBtnGroup.tab1');
  await player.answer(14317);
  await player.wait(300);
  expect([player.read(ladder, 'currView.cp3'), player.read(ladder, 'currView.item1.rankLb'), player.sees(ladder, 'currView.item4.rankLb')]).toEqual(['第3赛季 东荒', '第一名', false]);
  await player.tap(ladder, 'tabBtnGroup.tab2');
  await player.answer(14307);
  await player.wait(300);
  await player.tap(ladder, 'currView.cp3.0.cp0');
  await player.until('kfCombatVideoUi');
  await player.wait(600);
  await player.tap('kfCombatVideoUi', 'cp5.0.cp2');
  await watch(player);
  await player.until(ladder);
  await player.wait(300);
  expect([g.MainCtrl.isCurFunc(funcGroup.city), player.sees(ladder, 'currView.cp3.0.cp0')]).toEqual([true, true]);
});
