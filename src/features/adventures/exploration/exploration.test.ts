import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { Random } from '../../../../zone/battle/random.ts';
import { heroIds } from '../../../../zone/rules/heroes/heroes.ts';
import { setLineUp } from '../../../../zone/rules/battles/lineups.ts';
import type { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import { embattleType } from '../../../core/lists/EmbattleConst.ts';
import { funcGroup } from '../../../core/lists/MainConst.ts';
import type { Answer } from '../../../net/schema/index.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { EEtype, EGtype, isGuarded } from './ElrConst.ts';

const [view, question] = ['elrMain', 'aletNormalUi'];

/** Somebody with a team, on a day on which the eight trigrams are open. Without figures a battle is over at once. */
async function arrive(role: Partial<Role> = {}): Promise<Player> {
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  const player = await play({ lev: 62, stage: 60, gold: 5000, ...role });
  player.role.recruit(heroIds.slice(0, 6), { star: 6, lev: 60 });
  setLineUp(player.role, embattleType.base, player.role.heroes.slice(-6).map(({ id }, place) => ({ pos: place + 1, id })));
  player.tell();
  g.GmCtrl.send10110Msg('八卦阵 1');
  await player.wait(4000);
  return player;
}

async function confirm(player: Player) {
  await player.until(question);
  await player.tap(question, 'okBtn');
  await player.wait(1200);
}

/** The difficulty is chosen, and the first prize. */
async function enter(player: Player) {
  g.ElrCtrl.opMain();
  await player.until(view);
  await player.tap(view, 'easyBtn');
  await confirm(player);
  await player.tap(view, 'choiceGroup.prize0');
  await confirm(player);
}

/** What the client knows is what it would hear if it asked anew. */
function expectTold(player: Player) {
  const { gridLs, ...known } = g.ElrCtrl.baseDt!;
  const { gridLs: cells, ...told } = g.ElrCtrl.stateOf(player.zone.desk[20601]!(player.role, {}, player.zone) as Answer<20601>);
  expect(known).toEqual(told);
  expect(gridLs.map(cell => ({ ...cell, isEft: false }))).toEqual(cells);
}

const placeOf = (player: Player, isMeant: (kind: number) => boolean) =>
  player.role.exploration.run.cells.findIndex(({ kind, status }) => status === EGtype.gType1 && isMeant(kind));

test('the city leads there; cell after cell is opened, a guard falls, and after the battle its result shows once', async () => {
  const player = await arrive();
  expect(player.sees('cityMainUi', 'qmbg')).toBe(true);
  await player.tap('cityMainUi', 'qmbg');
  await player.until(view);
  await player.tap(view, 'easyBtn');
  await confirm(player);
  expect([player.sees(view, 'diffGroup'), player.sees(view, 'closeBtn')]).toEqual([false, false]);
  await player.tap(view, 'choiceGroup.prize0');
  await confirm(player);
  expect([player.read(view, 'floorLab'), player.read(view, 'pointsLab')]).toEqual(['第1层 · 普通', '40/80']);

  // Boxes pay what was chosen.
  const { run } = player.role.exploration;
  const kinds: Record<number, number> = { 16: EEtype.eType4, 17: EEtype.eType5, 18: EEtype.eType2 };
  run.cells = run.cells.map((cell, place) => ({ ...cell, kind: kinds[place] ?? cell.kind }));
  g.ElrCtrl.sd20601();
  await player.wait(800);
  const coins = player.role.coin;
  await player.tap(view, 'cellList.16');
  await player.wait(1500);
  expect(player.role.coin - coins).toBe(g.ElrCtrl.baseDt!.nums7);
  expectTold(player);
  await player.tap(view, 'cellList.18');
  await player.wait(1500);
  expect(player.read(view, 'progressLab')).toBe('本层卦象：1/3');
  // The guard of the exit looks like all others until he is seen.
  expect(g.ElrCtrl.baseDt!.gridLs[17].eType).toBe(EEtype.eType1);
  await player.tap(view, 'cellList.17');
  expect(player.sees(view, 'blocker')).toBe(true);
  await player.until('elrFight');
  expect(player.sees(view, 'blocker')).toBe(false);
  await player.tap('elrFight', 'fightBtn');
  await player.until('embattleUi');
  await player.tap('embattleUi', 'challengeBtn');
  await player.answer(14002);
  expect(g.MainCtrl.isCurFunc(funcGroup.fight)).toBe(true);
  const results = vi.spyOn(g.FightCtrl, 'showExpeditionFightSuccess');
  while (g.EntityMgr.getIsFighting()) player.hurry(1);
  await player.until('fightSuccessUi');
  await player.wait(2000);
  g.ViewMgr.closeView('fightSuccessUi');
  await player.wait(800);
  expect([results.mock.calls.length, player.role.trigram_money, player.sees(view)]).toEqual([1, 36, true]);
  expectTold(player);

  await player.tap(view, 'cellList.17');
  await confirm(player);
  expect([player.read(view, 'floorLab'), player.role.exploration.result.cleared]).toEqual(['第2层 · 普通', 1]);
  expectTold(player);
});

test('a prize is chosen up to the edge of its card; who can\'t choose yet leaves by a tap beside the board', async () => {
  const player = await arrive();
  g.ElrCtrl.opMain();
  await player.until(view);
  await player.tap(view, 'easyBtn');
  await confirm(player);
  expect(player.sees(view, 'closeBtn')).toBe(false);
  await player.touchAt(276, 600);
  await player.until(question);
  await player.tap(question, 'noBtn');
  await player.wait(600);
  await player.touchAt(360, 200);
  await player.wait(500);
  expect(g.ViewMgr.viewIsVisible(view)).toBe(false);
});

test('after each cell the client knows what the zone would tell it anew, whatever is tapped', async () => {
  const player = await arrive();
  await enter(player);
  const { exploration } = player.role;
  exploration.run.cells = exploration.run.cells.map(({ kind, status }) => ({ kind: isGuarded(kind) ? EEtype.eType3 : kind, status }));
  g.ElrCtrl.sd20601();
  await player.wait(500);
  const luck = new Random(7);
  while (exploration.run.cells.some(({ status }) => status !== EGtype.gType4)) {
    const cells = g.ElrCtrl.baseDt!.gridLs;
    if (exploration.run.eyes && luck.percent(30)) g.ElrCtrl.snMsg(20607);
    g.ElrCtrl.opGrid(luck.some(cells.filter(({ status }) => status === EGtype.gType1 || status === EGtype.gType2), 1)[0]);
    await player.wait(500);
    expectTold(player);
  }
  expect([exploration.points, exploration.run.trigrams]).toEqual([20, 3]);
  // All of them dissolve.
  await player.wait(1500);
  expect(g.ElrCtrl.baseDt!.gridLs.some(({ isEft }) => isEft)).toBe(false);
});

test('a lost battle costs a point; it can be watched once more, and who has left meanwhile hears of it where he is', async () => {
  const player = await arrive();
  await enter(player);
  setLineUp(player.role, embattleType.base, [{ pos: 1, id: player.role.heroes[0].id }]);
  const { run } = player.role.exploration;
  run.cells = run.cells.with(16, { kind: EEtype.eType1, status: EGtype.gType3 });
  g.ElrCtrl.sd20601();
  await player.wait(800);
  const opened = vi.spyOn(g.ViewMgr, 'showViewThen');
  const fight = async () => {
    await player.tap(view, 'cellList.16');
    await player.until('elrFight');
    g.ViewMgr.closeView('elrFight');
    g.ElrCtrl.chanllenge();
    await player.answer(14002);
  };
  const watch = async () => {
    while (g.EntityMgr.getIsFighting()) player.hurry(1);
    await player.until('fightFailUi');
    await player.wait(1500);
  };
  await fight();
  await watch();
  await player.tap('fightFailUi', 'replayBtn');
  await player.wait(1000);
  await watch();
  await player.tap('fightFailUi', 'sureBtn');
  await player.wait(1000);
  expect([player.role.exploration.points, player.sees(view), player.sees('fightFailUi')]).toEqual([39, true, false]);
  expectTold(player);
  await fight();
  g.MainCtrl.selectMainFunc(funcGroup.city);
  await watch();
  expect([player.role.exploration.points, player.sees(view)]).toEqual([38, false]);
  expect(opened.mock.calls.filter(([name]) => name === 'fightFailUi')).toHaveLength(3);
});

test('what can\'t be is refused, and costs nothing', async () => {
  const player = await arrive();
  await enter(player);
  const refusals = vi.spyOn(g.GlobalCtrl, 'showErrorMsg');
  const ask = g.ElrCtrl.snMsg.bind(g.ElrCtrl);
  const near = placeOf(player, kind => !isGuarded(kind)) + 1;
  const tries: [() => void, string][] = [
    [() => ask(20605, { index: 1, op_type: 1 }), '此处尚不能翻开'],
    [() => ask(20605, { index: near, op_type: 2 }), '此处没有守卫'],
    [() => ask(20605, { index: near, op_type: 3 }), '须先击败出口的守卫'],
    [() => ask(20603, { diff: 1 }), '难度已经选定'],
    [() => ask(20604, { select_award: 2 }), '奖励已经选定'],
    [() => ask(20607), '没有阵眼'],
    [() => ask(20609, { reset_type: 3 }), '当前无需重置'],
    [() => ask(20613, { shop_id: 201, num: 6 }), '已达购买上限'],
    [() => ask(20613, { shop_id: 201, num: 1 }), '所需货币不足'],
    [() => ask(20613, { shop_id: 101, num: 1 }), '到达第2层后可购买'],
  ];
  for (const [send] of tries) {
    send();
    await player.wait(200);
  }
  expect(refusals.mock.calls.map(([text]) => text)).toEqual(tries.map(([, text]) => text));
  expect(player.role.exploration.points).toBe(40);
  // The second request for a cell comes too late.
  ask(20605, { index: near, op_type: 1 });
  ask(20605, { index: near, op_type: 1 });
  await player.wait(500);
  expect(player.role.exploration.points).toBe(39);
  player.role.exploration.points = 0;
  ask(20605, { index: placeOf(player, () => true) + 1, op_type: 1 });
  await player.wait(500);
  expect(refusals.mock.lastCall).toEqual(['卦灵不足']);
  expect(player.sees(view, 'blocker')).toBe(false);
  // Who has none left isn't led to the line-up for a guard that he has found.
  ask(20601);
  await player.until(() => !g.ElrCtrl.baseDt?.nums2);
  g.ElrCtrl.opBtle();
  await player.wait(500);
  expect(player.sees('embattleUi')).toBe(false);
});

test('stones glow only as long as they can be turned', async () => {
  const player = await arrive();
  await enter(player);
  await player.wait(1500);
  const glowing = () => player.sees(view, 'cellList.16.frameImg');
  expect(glowing()).toBe(true);
  g.GmCtrl.send10110Msg('八卦阵 2');
  await player.wait(6000);
  expect(glowing()).toBe(false);
});

test('the last exit opens a window that leads on; on Monday the ranks are paid by letter, once, and the shop still sells', async () => {
  const player = await arrive();
  await enter(player);
  const { exploration } = player.role;
  exploration.run = { ...exploration.run, floor: 10, cells: exploration.run.cells.with(0, { kind: EEtype.eType6, status: EGtype.gType3 }) };
  player.role.trigram_money = 500;
  g.ElrCtrl.sd20601();
  await player.wait(1000);
  await player.tap(view, 'cellList.0');
  await confirm(player);
  await player.until('elrFns');
  await player.tap('elrFns', 'sureBtn');
  await player.wait(1200);
  expect([player.sees('elrFns'), exploration.run.is_done, exploration.result.cleared]).toEqual([false, false, 10]);
  await player.tap(view, 'rankBtn');
  await player.until('elrRank');
  expect([player.read('elrRank', 'ownRank'), player.read('elrRank', 'firstName')]).toEqual(['1', '云中鹤']);
  g.ViewMgr.closeView('elrRank');

  const before = player.role.letters.length;
  g.GmCtrl.send10110Msg('八卦阵 2');
  await player.wait(6000);
  expect(player.role.letters.slice(before).map(({ subject }) => subject)).toEqual(['奇门八卦排名奖励']);
  expect([player.read(view, 'timeLab'), player.read(view, 'pointsLab'), player.sees(view, 'shopRed')]).toEqual(['已结束', '0/80', true]);
  await player.tap(view, 'moneyBtn');
  await player.until('elrShop');
  await player.tap('elrShop', 'goodsList.6.priceGroup1');
  await player.until('elrShopBuy');
  for (let i = 0; i < 4; i++) await player.tap('elrShopBuy', 'stepperGroup.btn3');
  expect(player.read('elrShopBuy', 'totalLab')).toBe('60');
  await player.tap('elrShopBuy', 'okBtn');
  await player.wait(1000);
  expect([player.role.trigram_money, player.read('elrShop', 'moneyLab'), player.sees('elrShop', 'goodsList.6.yigoumai')]).toEqual([440, '440', true]);

  g.GmCtrl.send10110Msg('八卦阵 0');
  await player.wait(6000);
  expect(player.role.letters).toHaveLength(before + 1);
  g.ElrCtrl.closeShop();
  g.ViewMgr.closeView(view);
  await player.wait(1000);
  expect(player.sees('cityMainUi', 'qmbg')).toBe(false);
});
