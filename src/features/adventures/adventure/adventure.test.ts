import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { Random } from '../../../../zone/battle/random.ts';
import { lastFloor } from '../../../../zone/rules/adventures/adventure/floors.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { g } from '../../../core/g.ts';
import type { RequestNumber } from '../../../net/schema/index.ts';
import { IType } from '../training/EpncConst.ts';
import { BonesAni } from '../../../res/BonesAni.ts';
import { bossGrid, guardGrids, NEXT_SGC } from './AdvConst.ts';
import { Wheel } from './games/wheel.ts';

const [picking, floor, guard] = ['adventureHeroMainUi', 'adventureMainUi', 'adventureFightUi'];
/** The last one heals. */
const team = [105020, 205010, 305010, 405010, 104010, 203010, 304020];

const start = () => play({
  lev: 62, stage: 60, coin: 1_000_000, gold: 1000, heroes: team.map((id, place) => hero(place + 1, id, { lev: 60, star: 6 })),
  lineups: { 1: [{ pos: 1, id: 1 }] },
});

async function enter(): Promise<Player> {
  const player = await start();
  g.AdvCtrl.clkAdv();
  await choose(player);
  return player;
}

async function choose(player: Player) {
  await player.until(picking);
  await player.tap(picking, 'buzhenBtn');
  await player.tap(picking, 'enterBtn');
  await player.until(floor);
}

/** Watches a battle until the player is back at the floor. */
async function watch(player: Player) {
  await player.answer(14002);
  for (let seconds = 0; !player.sees(floor) && seconds < 300; seconds++) {
    player.hurry(1000);
    await player.wait(20);
  }
  await player.wait(1500);
}

const cellOf = (kind: number) => g.AdvCtrl.mainUiDt!.gridLs.find(({ eType }) => eType === kind)!.id;
const tapCell = (player: Player, id: number) => player.tap(floor, `gridGroup.grid${id}.clickGroup`);

/** The client knows what the zone would tell it anew. */
async function expectNoNews(player: Player) {
  const known = structuredClone(g.AdvCtrl.mainUiDt);
  g.AdvCtrl.send11060(2);
  await player.answer(11060);
  expect(g.AdvCtrl.mainUiDt).toEqual(known);
}

test('from 历练 six heroes are sent, a guard falls, what it leaves is taken, and the cells around it open', async () => {
  const player = await start();
  await player.tap('mainUpUi', 'funcBtn4');
  await player.until('epncUi');
  const row = g.EpncCtrl.getLLDtls().findIndex(({ type }) => type === IType.adv);
  const mark = `goodsList.${row}.redImg`;
  await player.tapRow('epncUi', row, 'goodsList');
  expect(player.sees('epncUi', mark)).toBe(true);
  await choose(player);
  await player.tap(floor, 'cp1');
  await player.until('epncUi');
  expect(player.sees('epncUi', mark)).toBe(false);
  await player.tapRow('epncUi', row, 'goodsList');
  await player.until(floor);
  expect(g.AdvCtrl.mainUiDt!.heroLs.map(({ heroDt }) => heroDt.base_id)).not.toContain(304020);
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  await tapCell(player, 17);
  await player.until(guard);
  const { coin } = player.role;
  await player.tap(guard, 'btn');
  await watch(player);
  expect([g.AdvCtrl.getGridDtById(17)!.isFsh, g.AdvCtrl.mainUiDt!.gridLs.filter(({ isOpen }) => isOpen).length, player.read(floor, 'label1')]).toEqual([1, 9, '1']);
  expect(player.role.coin).toBeGreaterThan(coin);
  await expectNoNews(player);
});

test('who loses sees his defeat above the floor, and both sides keep their wounds', async () => {
  const player = await enter();
  const run = player.role.adventure.run!;
  run.floor = 5;
  run.heroes[0].life = .8;
  g.AdvCtrl.clkAdv();
  await player.answer(11060);
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  await tapCell(player, 17);
  await player.until(guard);
  // Each blow falls as it does in this battle.
  const chance = vi.spyOn(Math, 'random').mockReturnValue(.5);
  await player.tap(guard, 'btn');
  await player.answer(14002);
  chance.mockRestore();
  await watch(player);
  expect(player.read('fightFailUi', 'wanFaLb')).toBe('当前玩法：古神之地');
  await player.wait(3000);
  await player.tap('fightFailUi', 'sureBtn');
  await player.until(floor);
  expect([run.heroes[0].life, run.wounds[17] < 1]).toEqual([0, true]);
  await expectNoNews(player);
});

test('on Wednesday the run is over: whoever is there hears it, and what he forgot comes by letter', async () => {
  const player = await enter();
  Object.assign(player.role.adventure.run!, { kills: 2, finds: { 17: [{ base_id: 4, num: 500 }] } });
  player.tell();
  vi.setSystemTime(new Date(2026, 0, 7, 0, 0, 5));
  g.AdvCtrl.send11060(2);
  await player.until('aletNormalUi');
  expect([player.sees(floor), g.AdvCtrl.getRed(), player.role.letters.at(-1)!.assets]).toEqual([false, true, [{ type: 4, val: 500 }, { type: 2, val: 20 }]]);
  g.ViewMgr.closeView('aletNormalUi');
  g.AdvCtrl.clkAdv();
  await player.until(picking);
});

test('two rewards for kills that are reached together are taken one by one, and put out the mark', async () => {
  const player = await enter();
  await player.tap(floor, 'funGroup1');
  await player.until('adventureTarAwardUi');
  player.role.adventure.run!.kills = 4;
  player.tell();
  await player.wait(200);
  for (const row of [0, 1]) {
    expect(player.sees(floor, 'target_red')).toBe(true);
    await player.tap('adventureTarAwardUi', `list.${row}.getBtn`);
    await player.answer(11084);
    expect(player.sees('adventureTarAwardUi', `list.${row}.doneImg`)).toBe(true);
  }
  expect([player.sees(floor, 'target_red'), player.role.gold]).toEqual([false, 1045]);
});

test('behind the great guard of the last floor are no stairs', async () => {
  const player = await enter();
  Object.assign(player.role.adventure.run!, { floor: lastFloor, soul_potion: 5 });
  g.AdvCtrl.send11060(2);
  await player.answer(11060);
  for (const id of [...guardGrids, bossGrid]) {
    g.AdvCtrl.send11079(id);
    await player.until(() => g.AdvCtrl.getGridDtById(id)!.isFsh);
  }
  expect(g.AdvCtrl.mainUiDt!.gridLs.some(({ eType }) => eType === NEXT_SGC)).toBe(false);
});

test('potions against guards are sold only as long as they can be used', async () => {
  const player = await enter();
  const run = player.role.adventure.run!;
  Object.assign(run, { soul_potion: 1, left_soul_potion: 3 });
  for (const num of [3, 2, 1]) {
    g.AdvCtrl.send11080(num);
    await player.answer(11080);
  }
  expect([run.soul_potion, player.role.gold]).toEqual([3, 940]);
});

test('a quiz, a game of hands and a lottery pay once', async () => {
  const player = await enter();
  const run = player.role.adventure.run!;
  for (const cell of run.cells) cell.is_open = 1;
  player.tell();
  await player.wait(200);

  await tapCell(player, cellOf(9));
  await player.until('adventureEnterUi');
  await player.tap('adventureEnterUi', 'btn');
  for (let question = 1; question <= 3; question++) {
    await player.until('adventureAnswerUi');
    await player.tap('adventureAnswerUi', 'anwerItem0.btn');
    await player.answer(11070);
    await player.wait(1600);
  }
  await player.wait(600);
  expect([player.sees('adventureAnswerUi'), run.cells.find(({ etype }) => etype === 9)!.is_fin]).toEqual([false, 1]);

  const hands = cellOf(22);
  await tapCell(player, hands);
  await player.until('adventureMorraUi');
  await player.tap('adventureMorraUi', 'moneyGroup1');
  const { coin } = player.role;
  // The other one shows scissors: a stone breaks them.
  const chance = vi.spyOn(Math, 'random').mockReturnValue(.5);
  await player.tap('adventureMorraUi', 'btn1');
  await player.answer(11074);
  chance.mockRestore();
  expect(player.role.coin).toBe(coin - 50_000);
  await player.wait(4500);
  // Coins lie where the game was.
  expect(g.AdvCtrl.getGridDtById(hands)!.icKey).toBe(5);
  await tapCell(player, hands);
  await player.answer(11063);
  expect([player.role.coin, run.cells.find(({ id }) => id === hands)!.is_fin]).toEqual([coin + 50_000, 1]);
  g.AdvCtrl.send11063(hands);
  await player.answer(11063);
  expect(player.role.coin).toBe(coin + 50_000);

  await tapCell(player, cellOf(25));
  await player.until('adventureLotteryUi');
  await player.tap('adventureLotteryUi', 'startBtn');
  await player.answer(11092);
  expect(player.sees('backpackGetAwardTipsUi')).toBe(false);
  await player.until('backpackGetAwardTipsUi');
  expect(player.sees('adventureLotteryUi')).toBe(false);
  await expectNoNews(player);
});

test('what gets into no bag is told: the buff that a talk gave, and a potion from the floor', async () => {
  const player = await enter();
  for (const cell of player.role.adventure.run!.cells) cell.is_open = 1;
  player.tell();
  await player.wait(200);
  const tips = vi.spyOn(g.GlobalCtrl, 'showErrorMsg');
  await tapCell(player, cellOf(14));
  await player.until('adventureTalkUi');
  await player.tap('adventureTalkUi', 'talkGroup0');
  await player.answer(11073);
  await tapCell(player, g.AdvCtrl.mainUiDt!.gridLs.find(({ eType, eId }) => eType === 23 && eId === 15)!.id);
  await player.answer(11063);
  expect(tips.mock.calls).toEqual([[expect.stringMatching(/提升5%$/)], ['获得蛟龙髓液×1']]);
});

test('who wins and taps at random gets through two floors: nothing is paid twice, and the client knows all of it', async () => {
  const player = await enter();
  const run = player.role.adventure.run!;
  run.buffs = { 21101: 5000, 21501: 180 };
  player.role.gain([{ base_id: 1001080, num: 5 }]);
  player.tell();
  // Battles come out as they do, but nobody watches them.
  vi.spyOn(g.FightCtrl, 'executeShowRoundFight').mockReturnValue(false);
  const ask = async (command: RequestNumber, record: object) => {
    g.NetMgr.sendMsg(command, record as never);
    await player.answer(command);
    // What has changed follows the answer.
    await player.wait(100);
  };
  const acts: Record<number, (grid_id: number) => Promise<void>> = {
    ...Object.fromEntries([1, 2, 3, 4, 100].map(kind => [kind, (grid_id: number) => ask(11066, { grid_id, hero_id: run.fighter, is_skip: 0 })])),
    ...Object.fromEntries([14, 15].map(kind => [kind, (grid_id: number) => ask(11073, { grid_id, index: 1 })])),
    ...Object.fromEntries([17, 23, 99999].map(kind => [kind, (grid_id: number) => ask(11063, { grid_id })])),
    9: async grid_id => {
      for (const answer of [1, 2, 3]) {
        await ask(11069, { grid_id });
        await ask(11070, { grid_id, answer });
      }
    },
    22: grid_id => ask(11074, { grid_id, bet: 1, guess: 1 }),
    25: grid_id => ask(11092, { grid_id }),
  };
  const chances = new Random(7);
  const worth = () => JSON.stringify([player.role.coin, player.role.gold, player.role.hero_exp, player.role.items]);
  for (let steps = 0; run.floor < 3; steps++) {
    const open = g.AdvCtrl.mainUiDt!.gridLs.filter(grid => grid.isOpen && !grid.isFsh && (grid.atOpen || acts[grid.eType]));
    expect([steps < 120, open.length > 0]).toEqual([true, true]);
    const [{ id, atOpen, eType }] = chances.some(open, 1);
    const act = atOpen ? (grid_id: number) => ask(11063, { grid_id }) : acts[eType];
    const before = run.floor;
    await act(id);
    if (atOpen) {
      const owned = worth();
      await act(id);
      expect([worth(), run.floor]).toEqual([owned, before]);
    }
    const known = structuredClone(g.AdvCtrl.mainUiDt);
    // Who asks anew takes at once what lies there.
    const isWaiting = run.cells.some(({ auto_open, is_fin }) => auto_open && !is_fin);
    await ask(11060, { sign: 2 });
    if (!isWaiting) expect(g.AdvCtrl.mainUiDt).toEqual(known);
  }
}, 60_000);

test.each([1, 5, 9, 12])('the wheel stops at prize %i, after six turns and on no other step', target => {
  const wheel = new Wheel(target);
  let steps = 0;
  let place = 0;
  while (!wheel.hasEnded) {
    place = wheel.step();
    steps++;
  }
  expect([place, steps]).toEqual([target, 93 + (target + 3) % 12]);
});

test('the rule of a quiz says what each number of right answers brings', () => {
  const rule = '[{1,[{4,10000},{1000050,2}]},{2,[{4,30000}]}]';
  const bring = (count: number) => g.AdvCtrl.getAnsrAwdLs(rule, count);
  expect([bring(1), bring(3)]).toEqual([[{ base_id: 4, quantity: 10_000 }, { base_id: 1000050, quantity: 2 }], []]);
});
