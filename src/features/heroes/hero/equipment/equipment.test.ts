import { expect, test } from 'vitest';
import { openHeroTab } from '../../../../../test/heroTab.ts';
import { type Player, play } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../../zone/rules/items.ts';
import type { Role } from '../../../../../zone/role.ts';
import { g } from '../../../../core/g.ts';

/** Swords from the plainest to the finest, a robe, a hat, and shoes. */
const [bambooSword, stoneSword, pineSword, robe, hat, shoes] = [5001010, 5002010, 3313010, 5001020, 5001030, 5001040];

/** He and another one of the same line-up; the page of his equipment is open. */
async function start(more: Partial<Role> = {}): Promise<Player> {
  const field_list = [{ type: 1 }];
  const player = await play({
    lev: 20, items: [], lineups: { 1: [{ pos: 1, id: 1 }, { pos: 2, id: 2 }] }, heroes: [hero(1, 205010, { field_list }), hero(2, 103010, { field_list })], ...more,
  });
  await openHeroTab(player, 1, 'equipui');
  return player;
}

const worn = ({ role }: Player, heroId = 1) => role.heroes.find(one => one.id === heroId)!.eqm_list.map(({ id }) => id).toSorted();
const inBag = ({ role }: Player) => role.items.map(({ id }) => id).toSorted();

test('one tap puts on the best of each kind; he is worth more, the marks go out, and another tap takes all off', async () => {
  const player = await start();
  const marks = () => ['btnRed', 'Equipitem0.redImg', 'Equipitem3.redImg'].map(part => player.sees('equipui', part));
  const before = Number(player.read('equipui', 'powerTxt'));
  expect(marks()).toEqual([false, false, false]);
  player.role.items = [item(1, bambooSword), item(2, pineSword), item(3, robe), item(4, hat)];
  player.tell();
  await player.wait(200);
  expect([marks(), player.sees('heroMainUi', 'tabList.0.redImg')]).toEqual([[true, true, false], true]);
  await player.tap('equipui', 'putOnBtn');
  await player.answer(20010);
  await player.wait(200);
  expect([worn(player), inBag(player), marks()]).toEqual([[2, 3, 4], [1], [false, false, false]]);
  expect(Number(player.read('equipui', 'powerTxt'))).toBeGreaterThan(before);
  await player.tap('equipui', 'putDownBtn');
  await player.answer(20011);
  await player.wait(200);
  expect([worn(player), inBag(player), Number(player.read('equipui', 'powerTxt'))]).toEqual([[], [1, 2, 3, 4], before]);
});

test('an empty place offers what the bag has, the strongest first; what was worn comes back when it is replaced', async () => {
  const player = await start({ items: [item(1, bambooSword), item(2, pineSword), item(3, stoneSword), item(4, shoes)] });
  await player.tap('equipui', 'Equipitem0');
  await player.until('heroChoiceEquipUi');
  const offers = () => [0, 1, 2].map(row => player.read('heroChoiceEquipUi', `goodsList.${row}.nameLabel`));
  expect(offers()).toEqual(['听松剑', '白石刀', '青竹剑']);
  await player.tap('heroChoiceEquipUi', 'goodsList.1.wareBtn');
  await player.answer(20010);
  await player.tap('equipui', 'Equipitem0');
  await player.until('equipTips');
  await player.tap('equipTips', 'changeBtn');
  await player.until('heroChoiceEquipUi');
  expect(offers()).toEqual(['白石刀', '听松剑', '青竹剑']);
  const better = [1, 2].map(row => player.sees('heroChoiceEquipUi', `goodsList.${row}.red`));
  await player.tap('heroChoiceEquipUi', 'goodsList.1.wareBtn');
  await player.answer(20010);
  expect([better, worn(player), inBag(player)]).toEqual([[true, false], [2], [1, 3, 4]]);
});

test("after a change of hero the same kind of piece is the other one's; no piece ever gets the number of a worn one", async () => {
  const player = await start({ items: [item(1, bambooSword), item(2, bambooSword)] });
  for (const heroId of [1, 2]) {
    await openHeroTab(player, heroId, 'equipui');
    await player.tap('equipui', 'putOnBtn');
    await player.answer(20010);
  }
  await player.tap('equipui', 'Equipitem0');
  await player.until('equipTips');
  await player.tap('equipTips', 'downBtn');
  await player.answer(20011);
  player.role.gain([{ base_id: stoneSword, num: 1 }]);
  expect([worn(player, 1), worn(player, 2), inBag(player)]).toEqual([[1], [], [2, 3]]);
});

test('without anything to wear the choice leads to a shop that sells it', async () => {
  const player = await start();
  await player.tap('equipui', 'Equipitem1');
  await player.until('heroChoiceEquipUi');
  expect(player.read('heroChoiceEquipUi', 'gotoTxt')).toBe('当前没有可穿戴的装备\n请前往坊市购买');
  g.ViewMgr.getViewByName('heroChoiceEquipUi')!.getChildByName('gotoTxt')!.dispatchEventWith('link');
  await player.until('shopUi');
  expect(player.sees('heroChoiceEquipUi')).toBe(false);
});

test('who has no room for another hero can buy more, dearer each time; who is too poor gets none', async () => {
  const player = await start({ gold: 250 });
  const buy = async () => {
    g.RecruitCtrl.showMaxAlert();
    await player.until('aletNormalUi');
    await player.tap('aletNormalUi', 'okBtn');
    await player.until('heroBuyGirdUi');
    const text = player.read('heroBuyGirdUi', 'descLabel2');
    await player.tap('heroBuyGirdUi', 'okBtn');
    await player.answer(20007);
    return [text, player.role.gold, g.HeroCtrl.maxN];
  };
  player.role.room_purchases = 1;
  g.HeroCtrl.send20000();
  await player.answer(20000);
  expect([await buy(), await buy(), await buy()]).toEqual([
    ['100扩充5个修士空间数量上限？', 150, 110], ['150扩充5个修士空间数量上限？', 0, 115], ['200扩充5个修士空间数量上限？', 0, 115],
  ]);
});

test('late or wrong requests move nothing', async () => {
  const player = await start({ items: [item(1, bambooSword), item(2, 1000050, { quantity: 3 })] });
  const wrong = [{ hero_id: 9, item_id: 1 }, { hero_id: 1, item_id: 7 }, { hero_id: 1, item_id: 2 }];
  for (const ask of wrong) {
    g.NetMgr.sendMsg(20010, ask);
    await player.answer(20010);
  }
  g.HeroCtrl.send20011(1);
  await player.answer(20011);
  expect([worn(player), inBag(player), player.role.count(1000050)]).toEqual([[], [1, 2], 3]);
});
