/** The draw of numbers: its first period ends on the evening of the nineteenth of January. */
import { expect, test } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { did } from '../../../../../zone/rules/deeds.ts';
import { g } from '../../../../core/g.ts';
import { EType } from '../../../goals/tasks/AcvConst.ts';

const hall = 'swingGiftMainUi';
const page = (part: string) => `currView.${part}`;

async function goTo(player: Player, time: string) {
  g.NetMgr.sendMsg(10110, { cmd: `设服务器时间 2026 1 ${time}` });
  await player.answer(10110);
  await player.wait(31_000);
}

async function doAll({ role }: Player) {
  for (const kind of [EType.taxesLevy, EType.qckF, EType.market, EType.hStH, EType.araP, EType.dayT, EType.frnGf]) did(role, kind, 3);
}

test('who does all tasks has ten numbers, one of which wins; its prize waits beside later periods too', async () => {
  const player = await play({ lev: 15, reg_time: new Date(2025, 11, 1).getTime() / 1000 });
  await goTo(player, '19 10');
  await doAll(player);
  await goTo(player, '19 19 1');
  await player.tap('cityMainUi', 'actGroup.singDrinking');
  await player.until(hall);
  await player.tap(hall, 'tab29');
  await player.wait(600);
  expect([player.read(hall, page('loopLab')), player.read(hall, page('num3')), player.read(hall, page('getBtn')), player.sees(hall, page('prevRed'))])
    .toEqual(['第2期', '????????', '暂未开奖', true]);

  await player.tap(hall, page('prevBtn'));
  await player.wait(1700);
  const [{ numbers, drawn }] = player.role.number_draw.periods;
  expect([new Set(numbers.map(number => number % 10)).size, player.read(hall, page('num3')), player.read(hall, page('getBtn'))]).toEqual([10, `${drawn[3]}`, '一键领取']);
  const before = player.role.gold;
  await player.tap(hall, page('getBtn'));
  await player.answer(19172);
  await player.wait(600);
  expect([player.role.gold > before, player.read(hall, page('getBtn')), player.read(hall, page('loopLab'))]).toEqual([true, '已领取', '第1期']);
});

test('what was won on the last evening and not taken comes by letter; who was away has won nothing', async () => {
  const player = await play({ lev: 15, reg_time: new Date(2025, 11, 1).getTime() / 1000 });
  await goTo(player, '25 10');
  await doAll(player);
  await goTo(player, '25 19 30');
  const { periods } = player.role.number_draw;
  expect([periods.length, periods.map(({ hand }) => hand.done.length)]).toEqual([7, [0, 0, 0, 0, 0, 0, 10]]);
  await goTo(player, '25 20 1');
  expect(player.role.letters.filter(({ subject }) => subject === '天降鸿运奖励')).toHaveLength(1);
});
