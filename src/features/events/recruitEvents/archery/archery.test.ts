/** Archery in the festivals' hall: the week from the twelfth of January on is one. */
import { expect, test } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { g } from '../../../../core/g.ts';

const [hall, prizes, arrow] = ['midAutumnActivityUi', 'backpackGetAwardTipsUi', 1000310];
const page = (part: string) => `currView.${part}`;

async function enter(gold: number): Promise<Player> {
  const player = await play({ lev: 30, gold, reg_time: new Date(2025, 11, 1).getTime() / 1000 });
  g.NetMgr.sendMsg(10110, { cmd: '设服务器时间 2026 1 13 10' });
  await player.answer(10110);
  await player.wait(1500);
  await player.tap('cityMainUi', 'actGroup.zhongqiuActivity');
  await player.until(hall);
  await player.tap(hall, 'tab23');
  await player.wait(600);
  return player;
}

const shots = ({ role }: Player) => role.events[3101]?.taken.length;

test('one shot is free, arrows for the next are bought; nobody shoots while an arrow flies, and the last prize ends it', async () => {
  const player = await enter(30);
  await player.tap(hall, page('shootGroup'));
  await player.answer(19086);
  await player.wait(1000);
  await player.tap(hall, page('shootGroup'));
  player.hurry(2500);
  expect([shots(player), player.sees(prizes)]).toEqual([1, false]);
  await player.until(prizes);
  await player.touchAt(360, 1200);
  await player.wait(600);

  const { gold } = player.role;
  await player.tap(hall, page('shootGroup'));
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(19086);
  player.hurry(5000);
  expect([shots(player), player.role.count(arrow)]).toEqual([2, 0]);
  expect(gold - player.role.gold).toBeLessThanOrEqual(20);
  await player.touchAt(360, 1200);

  const isLit = () => g.MidAutumnActivityCtrl.getCurlModel().getRedById(3101);
  expect(isLit()).toBe(false);
  player.role.gain([{ base_id: arrow, num: 50 }]);
  player.tell();
  await player.until(isLit);
  player.role.events[3101]!.taken = [0, 1, 2, 3, 4, 5, 6, 7];
  g.SwingGiftCtrl.send19085(3101);
  await player.answer(19085);
  await player.tap(hall, page('shootGroup'));
  await player.answer(19086);
  player.hurry(5000);
  expect([player.role.count(arrow), player.read(hall, page('shootBtn'))]).toEqual([40, '本期完结']);
});

test('who leaves while the arrow flies, or before the answer has come, sees his prize at once', async () => {
  const player = await enter(0);
  player.role.gain([{ base_id: arrow, num: 50 }]);
  await player.tap(hall, page('shootGroup'));
  await player.answer(19086);
  await player.wait(700);
  await player.tap(hall, 'closeBtn');
  await player.until(prizes);
  await player.touchAt(360, 1200);
  await player.wait(600);
  g.SwingGiftCtrl.send19086();
  await player.answer(19086);
  await player.until(prizes);
  expect(shots(player)).toBe(2);
});
