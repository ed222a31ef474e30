/** Flying swords and artifacts are drawn: the zone opened on the fifth of January, a Monday, and the player was there a month before. */
import { expect, test } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { g } from '../../../../core/g.ts';
import { ECjType } from '../../../../core/lists/RechargeConst.ts';
import { dayOf } from '../../../../../zone/rules/calendar.ts';
import { restrictionGrades, wishGrades } from '../drawOdds.ts';

const [limited, feast, festival] = ['desenoActivityUi', 'swingGiftMainUi', 'midAutumnActivityUi'];
const won = 'backpackGetAwardTipsUi';
const page = (part: string) => `currView.${part}`;
const start = (lev: number, gold: number) => play({ lev, gold, reg_time: new Date(2025, 11, 1, 9).getTime() / 1000 });

async function order(player: Player, cmd: string) {
  g.NetMgr.sendMsg(10110, { cmd });
  await player.answer(10110);
  await player.wait(1500);
}
const goTo = (player: Player, words: string) => order(player, `设服务器时间 2026 1 ${words}`);

/** Goes from the city to a hall, and there to a tab. */
async function enter(player: Player, button: string, hall: string, tab: number) {
  await player.tap('cityMainUi', `actGroup.${button}`);
  await player.until(hall);
  await player.wait(600);
  await player.tap(hall, `tab${tab}`);
  await player.wait(600);
}

/** The reward shows behind the effect; before it stands an artifact that is new, should luck bring one. */
async function seeReward(player: Player) {
  await player.until(() => player.sees(won) || player.sees('gALtRslt'));
  await player.wait(600);
  if (player.sees('gALtRslt')) await player.touchAt(360, 1200);
  await player.until(won);
  g.ViewMgr.closeView(won);
  await player.wait(600);
}

test('swords: a draw is free, tokens pay for others, then gold, which buys something besides; so many draws earn more', async () => {
  const player = await start(55, 3100);
  await goTo(player, '8 10');
  const isMarked = () => g.DesenoActivityCtrl.getCurlModel().isTabRed(13);
  expect([isMarked(), player.sees('cityMainUi', 'actGroup.LimitedTimeActivities.red')]).toEqual([true, true]);
  await enter(player, 'LimitedTimeActivities', limited, 13);
  await player.tap(limited, page('draws.freeBtn1'));
  await seeReward(player);
  expect([player.role.gold, player.sees(limited, page('draws.freeBtn1')), player.role.deeds[61]]).toEqual([3100, false, 1]);

  await player.tap(limited, page('draws.onceBtn2'));
  await player.until('recruitTipsUi');
  expect(player.read('recruitTipsUi', 'label1')).toBe('是否使用3000仙玉进行一次十连招募？并额外获得500御剑心得。');
  await player.tap('recruitTipsUi', 'confirmBtn');
  await seeReward(player);
  expect([player.role.gold, player.role.horse_exp, player.read(limited, page('draws.ybTimeLab'))]).toEqual([100, 500, '仙玉次数：10/20']);

  for (const stage of [0, 1]) {
    await player.tap(limited, page(`stages.cpG${stage}`));
    await player.answer(30613);
  }
  expect(player.role.gold).toBe(400);
  player.role.gain([{ base_id: 1000410, num: 1 }]);
  player.tell();
  await player.wait(1000);
  await player.tap(limited, page('draws.onceBtn1'));
  await seeReward(player);
  expect([player.role.gold, player.owns(1000410), isMarked()]).toEqual([400, 0, false]);
});

test('swords open with a level in play, and on Monday two others are favoured; what was earned comes by letter', async () => {
  const player = await start(54, 0);
  const known = () => g.DesenoActivityCtrl.getCurlModel().scmd30611Data;
  g.DesenoActivityCtrl.openDesenoActivityUi(13);
  await player.wait(500);
  expect([known(), player.sees(limited)]).toEqual([undefined, false]);
  await order(player, '设等级 55');
  const first = known()!.up_list;
  player.role.draw_runs.swords!.draws = 5;
  await goTo(player, '12 10');
  expect(known()!.up_list).not.toEqual(first);
  expect(player.role.letters.filter(({ subject }) => subject === '飞剑招募奖励').map(({ assets }) => assets[0].val)).toEqual([150]);
});

test('artifacts: the promised one comes with the sixtieth draw, alone at first; gold buys stones as well', async () => {
  const player = await start(80, 2500);
  await goTo(player, '19 10');
  player.role.draws[ECjType.sqbg] = { all: 59, since: 59, day: dayOf(player.zone.now()), today: 0 };
  await enter(player, 'singDrinking', feast, 4);
  const promised = player.read(feast, page('nameLab'));
  await player.tap(feast, page('draws.onceBtn2'));
  await player.until('recruitTipsUi');
  expect(player.read('recruitTipsUi', 'label1')).toContain('购买10个赤金锭');
  await player.tap('recruitTipsUi', 'confirmBtn');
  await player.until('gALtRslt');
  await player.wait(600);
  expect([player.read('gALtRslt', 'nameLab'), player.role.gold, player.role.knife_stone >= 50_000]).toEqual([promised, 0, true]);
  await seeReward(player);
  expect(player.read(feast, page('curProValueLab'))).toBe('宝阁值:10');

  await player.tap(feast, page('recordBtn'));
  await player.until(() => g.EntityMgr.getIsFighting());
  expect(player.sees(feast)).toBe(false);
});

test('artifacts are drawn at festivals too, and are over on Sunday evening', async () => {
  const player = await start(80, 0);
  await goTo(player, '12 10');
  await enter(player, 'zhongqiuActivity', festival, 4);
  await player.tap(festival, page('draws.freeBtn1'));
  await seeReward(player);
  // No other one will be free before the end: nobody is told to wait for it.
  expect([player.sees(festival, page('draws.onceBtn1')), player.read(festival, page('draws.freeTimeLab'))]).toEqual([true, '']);
  await goTo(player, '18 20');
  await player.tap(festival, page('draws.onceBtn1'));
  expect(player.role.draw_runs.artifacts).toMatchObject({ start: 0, draws: 0 });
});

test('players read how often restrictions come, and whom they have wished for', async () => {
  const player = await start(65, 0);
  await goTo(player, '8 10');
  g.NetMgr.sendMsg(30608, { base_id: 105060 });
  await player.answer(30608);
  expect(restrictionGrades()[0]).toMatchObject({ name: '红色禁制', chance: '1.6%' });
  expect(wishGrades()[0].name).toBe('烛幽');
});
