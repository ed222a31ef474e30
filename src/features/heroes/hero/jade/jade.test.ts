import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { type Item, item } from '../../../../../zone/rules/items.ts';
import { g } from '../../../../core/g.ts';
import { IEquipAttrType } from '../../../../core/lists/BackpackConst.ts';
import { tabsOf } from '../tabs.ts';

const heroes = () => [hero(1, 205010, { star: 8 }), hero(2, 103010, { star: 6 })];
/** Jade of the first place in two qualities, and of the second; what the first is fed with: 50 of experience, 200, 1000. */
const [plain, fine, other] = [2510410, 2510510, 2520410];
const [crumbs, drops, heart] = [2600010, 2600020, 2600030];
const page = 'subPageCon.ysui';

async function begin(items: Item[], lev = 65) {
  const player = await play({ heroes: heroes(), lev, items });
  g.HeroCtrl.send20001(1);
  await player.until('heroMainUi');
  await player.tap('heroMainUi', `tabList.${tabsOf(g.HeroCtrl.gCurHeroDt()!).findIndex(({ key }) => key === 'ysui')}`);
  return player;
}

/** Opens the strengthening of what lies in the first place. */
async function strengthen(player: Player) {
  await player.tap('heroMainUi', `${page}.item1.itemGp`);
  await player.until('ysTips');
  await player.tap('ysTips', 'strengBtn');
  await player.until('hYsQhUi');
}

const worn = (player: Player) => player.role.heroes.map(one => one.jade_list.map(({ id, pos }) => `${pos}:${id}`).join());

test('a hero puts on the best jade of all kinds at once; another takes some over; all of it comes off again', async () => {
  const player = await begin([item(11, plain), item(12, fine), item(13, other)]);
  const power = player.role.heroes[0].fc;
  await player.tap('heroMainUi', `${page}.cp4`);
  await player.answer(20050);
  expect(worn(player)).toEqual(['1:12,2:13', '']);
  expect(player.role.heroes[0].fc).toBeGreaterThan(power);
  expect(player.sees('heroMainUi', `${page}.cp6`)).toBe(false);

  g.HeroCtrl.send20001(2);
  await player.answer(20001);
  await player.tap('heroMainUi', `${page}.item1.itemGp`);
  await player.until('heroChoiceSilkUi');
  await player.tap('heroChoiceSilkUi', 'tab1');
  await player.answer(20053);
  await player.tap('heroChoiceSilkUi', 'choiceList.0.wearBtn');
  await player.answer(20052);
  expect(worn(player)).toEqual(['2:13', '1:12']);
  await player.wait(300);
  await player.tap('heroMainUi', `${page}.cp3`);
  await player.answer(20051);
  expect([worn(player)[1], player.role.items.length]).toEqual(['', 2]);
});

test('a closed place names what is missing: the level of the player, then the stars of the hero', async () => {
  const player = await begin([], 72);
  const texts = () => [1, 5, 6].map(place => player.read('heroMainUi', `${page}.item${place}.txt`));
  expect(texts()).toEqual(['', '', '76级解锁']);
  g.HeroCtrl.send20001(2);
  await player.answer(20001);
  expect(texts()).toEqual(['', '8星解锁', '76级解锁']);
});

test('materials are chosen for a level, or one by one, and the preview follows; a second tap sends nothing', async () => {
  const player = await begin([item(11, plain), item(21, crumbs, { quantity: 3 }), item(22, drops, { quantity: 2 })]);
  await player.tap('heroMainUi', `${page}.cp4`);
  await player.answer(20050);
  await strengthen(player);
  const texts = () => ['levelLabel', 'barLabel', 'attrList.0.cp4', 'attrList.0.cp3'].map(part => player.read('hYsQhUi', part));
  expect(texts()).toEqual(['强化等级:  0', '0/100', '+9000', '']);
  await player.tap('hYsQhUi', 'moreBtn');
  expect(texts()).toEqual(['强化等级:  0+1', '0/300', '+9000', '+13000']);
  await player.tap('hYsQhUi', 'moreBtn');
  expect(texts().slice(0, 2)).toEqual(['强化等级:  0+2', '150/600']);
  await player.tap('hYsQhUi', 'materialList.1.cp2');
  expect(texts().slice(0, 2)).toEqual(['强化等级:  0+1', '250/300']);

  const sent = vi.spyOn(g.NetMgr, 'sendMsg');
  g.HeroCtrl.send20054();
  g.HeroCtrl.send20054();
  expect(sent).toHaveBeenCalledOnce();
  await player.answer(20054);
  expect(texts().slice(0, 2)).toEqual(['强化等级:  1', '250/300']);
  expect([crumbs, drops].map(id => player.owns(id))).toEqual([0, 1]);
});

test('one more level ends with the materials; beyond the highest nothing more is taken, and what is over stays in the jade', async () => {
  const player = await begin([item(11, plain), item(21, crumbs)]);
  await player.tap('heroMainUi', `${page}.cp4`);
  await player.answer(20050);
  await strengthen(player);
  await player.tap('hYsQhUi', 'moreBtn');
  expect(player.read('hYsQhUi', 'barLabel')).toBe('50/100');
  player.role.gain([{ base_id: heart, num: 2 }]);
  player.tell();
  await player.wait(100);
  g.HeroCtrl.addMaterials(player.role.items.find(one => one.base_id === heart)!.id);
  expect(player.read('hYsQhUi', 'barLabel')).toBe('等级已达上限');
  await player.tap('hYsQhUi', 'moreBtn');
  expect(g.HeroCtrl.ysQhMsDt!.size).toBe(2);
  await player.tap('hYsQhUi', 'strengthenBtn');
  await player.answer(20054);
  const { exattr } = player.role.heroes[0].jade_list[0];
  expect([IEquipAttrType.ysLev, IEquipAttrType.ysExp].map(kind => g.BackpackCtrl.getExattrVByK(exattr, kind))).toEqual([3, 50]);
  expect(player.owns(heart)).toBe(1);
});

test('jade as good as the one that it feeds is only given up when the player agrees', async () => {
  const player = await begin([item(11, plain), item(12, plain)]);
  await player.tap('heroMainUi', `${page}.cp4`);
  await player.answer(20050);
  await strengthen(player);
  await player.tap('hYsQhUi', 'materialList.0.cp4');
  await player.tap('hYsQhUi', 'strengthenBtn');
  await player.until('aletNormalUi');
  expect(player.owns(plain)).toBe(1);
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(20054);
  expect(player.owns(plain)).toBe(0);
});

test.each([
  { what: 'jade of another place', list: [{ pos: 2, item_id: 11 }] },
  { what: 'a closed place', list: [{ pos: 3, item_id: 14 }] },
  { what: 'one piece in two places', list: [{ pos: 1, item_id: 11 }, { pos: 1, item_id: 11 }] },
  { what: 'all, if one of them is wrong', list: [{ pos: 1, item_id: 11 }, { pos: 2, item_id: 99 }] },
])('the zone refuses $what', async ({ list }) => {
  const player = await begin([item(11, plain), item(14, 2530410)]);
  g.HeroCtrl.send20050(1, list);
  await player.answer(20050);
  expect([worn(player), player.role.items.length]).toEqual([['', ''], 2]);
});
