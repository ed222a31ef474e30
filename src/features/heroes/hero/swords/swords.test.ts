import { expect, test } from 'vitest';
import { play } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../../zone/rules/items.ts';
import { g } from '../../../../core/g.ts';

const fights = { field_list: [{ type: 1 }] };
const page = 'subPageCon.Sword';
const heroes = () => [hero(1, 205010, { ...fights, star: 8 }), hero(2, 103010, { ...fights, star: 16 })];

/** Opens the swords of a hero. */
async function openSwords(player: Awaited<ReturnType<typeof play>>, id: number) {
  g.HeroCtrl.send20001(id);
  await player.until('heroMainUi');
  if (!player.sees('heroMainUi', page)) await player.tap('heroMainUi', 'tabList.0');
  await player.wait(100);
}
const red = (part: string) => (g.ViewMgr.getViewByName('heroMainUi') as any).pages.get('Sword')[part].visible as boolean;

test('a hero puts on his first sword, has it grow while there is something to pay with, and loses it to another one', async () => {
  const player = await play({ heroes: heroes(), lev: 55, items: [item(7, 3100010)], horse_exp: 180 } as any);
  await openSwords(player, 1);
  expect([player.read('heroMainUi', `${page}.lockLimitLb2`), red('cp23')]).toEqual(['修士升至绝世1星后解锁', true]);
  await player.tap('heroMainUi', `${page}.cp22`);
  await player.until('heroChoiceSilkUi');
  await player.tap('heroChoiceSilkUi', 'choiceList.0.wearBtn');
  await player.answer(20055);
  expect([player.sees('heroChoiceSilkUi'), player.read('heroMainUi', `${page}.cp20`), red('cp23')]).toEqual([false, '掠影飞剑', true]);

  await player.tap('heroMainUi', `${page}.cp22`);
  await player.until('hrsTips');
  await player.tap('hrsTips', 'trainBtn');
  await player.until('hrsTrn');
  const { fc } = player.role.heroes[0];
  await player.tap('hrsTrn', 'upBtn');
  await player.answer(20059);
  expect([player.read('hrsTrn', 'levelLabel'), player.sees('hrsTrn', 'upRed'), red('cp23')]).toEqual(['1/10', false, false]);
  expect(player.role.heroes[0].fc).toBeGreaterThan(fc);
  await player.tap('hrsTrn', 'upBtn');
  await player.answer(20059);
  expect(player.read('hrsTrn', 'levelLabel')).toBe('1/10');
  await player.tap('hrsTrn', 'closeBtn');
  await player.wait(600);

  await openSwords(player, 2);
  await player.tap('heroMainUi', `${page}.cp32`);
  await player.until('heroChoiceSilkUi');
  await player.tap('heroChoiceSilkUi', 'tab1');
  await player.answer(20058);
  await player.tap('heroChoiceSilkUi', 'choiceList.0.wearBtn');
  await player.answer(20057);
  expect(player.role.heroes.map(({ horse_list }) => horse_list.map(({ id, pos }) => [id, pos]))).toEqual([[], [[7, 2]]]);
});

test('who owns the second sword of a pair learns of it at once, and strengthens all his heroes', async () => {
  const player = await play({ heroes: heroes(), lev: 54, items: [item(7, 3100010)] });
  const isLit = () => g.RedCtrl.getRedDotIsShow('SGC1');
  player.role.lev = 55;
  player.tell();
  await player.answer(20063);
  player.role.gain([{ base_id: 3100020, num: 1 }]);
  player.tell();
  await player.wait(100);
  expect(isLit()).toBe(true);
  await openSwords(player, 1);
  await player.tap('heroMainUi', `${page}.cp0`);
  await player.until('hrsBookUi');
  expect(player.read('hrsBookUi', 'pairList.0.cp10')).toBe('攻守相济');
  const { fc } = player.role;
  await player.tap('hrsBookUi', 'pairList.0.cp5');
  await player.answer(20064);
  expect([player.sees('hrsBookUi', 'pairList.2.cp12'), isLit(), red('cp6')]).toEqual([true, false, false]);
  expect(player.role.fc).toBeGreaterThan(fc);
});

test('the mark of the book survives a dropped line, and the bag that makes its marks anew', async () => {
  const player = await play({ lev: 60, items: [item(7, 3100010)] });
  player.zone.sessions.forEach(session => session.cutOff());
  player.role.gain([{ base_id: 3100020, num: 1 }]);
  await player.wait(4000);
  g.BackpackCtrl.updateRedTiShi();
  expect(g.RedCtrl.getRedDotIsShow('SGC1')).toBe(true);
});

test('what resolving brings is told before: each sword by itself, its copies and levels counted', async () => {
  const grown = item(7, 3100010, { exattr: [[9, 2], [10, 1]].map(([type, value]) => ({ type, value, target: 0, desc: '' })) });
  await play({ lev: 60, items: [grown, item(8, 3100020), item(9, 3200010, { quantity: 4 })] });
  const brings = (rewards: { base_id: number; quantity: number }[]) => rewards.map(({ base_id, quantity }) => [base_id, quantity]);
  const swords = g.HeroCtrl.gHrsRsvLs();
  expect(swords.map(({ id, starLev }) => [id, starLev])).toEqual([[8, 0], [7, 1]]);
  expect(brings(g.HeroCtrl.gHrsRsvAwrd(swords.map(({ tag }) => tag)))).toEqual([[74, 900], [75, 660]]);
  expect(brings(g.HeroCtrl.gHrsChipRb(3200010, 4))).toEqual([[74, 60]]);
});
