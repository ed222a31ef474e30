import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { hero } from '../../../../zone/rules/heroes/heroes.ts';
import { roomOf } from '../../../../zone/rules/heroes/roster.ts';
import { item } from '../../../../zone/rules/items.ts';
import { g } from '../../../core/g.ts';
import {
  BAG_CAME_EVT, BAG_ENTRIES_CHANGED_EVT, BAG_ENTRIES_GONE_EVT, BAG_GOD_ANIMALS_CHANGED_EVT,
} from '../../../core/lists/BackpackConst.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { EWayType } from '../../../ui/tips/TipsConst.ts';

const [recruitToken, sword, animal, coinBag, coins] = [1000080, 3313010, 13040010, 1002110, 4];
const [gift, potion] = [2000010, 1002100];
const [heroPieces, mountPieces, mount] = [4203010, 3200010, 3100010];

const bagged = () => g.BackpackCtrl.gBagData().map(({ id, base_id, quantity }) => [id, base_id, quantity]);

test('the bag follows the zone, also over a dropped line: changes keep their records, new entries come last', async () => {
  const player = await play({ items: [item(7, recruitToken, { quantity: 3 }), item(8, sword)] });
  expect(bagged()).toEqual([[7, recruitToken, 3], [8, sword, 1]]);
  const told: string[] = [];
  for (const event of [BAG_CAME_EVT, BAG_ENTRIES_CHANGED_EVT, BAG_ENTRIES_GONE_EVT, BAG_GOD_ANIMALS_CHANGED_EVT]) {
    g.BackpackCtrl.addEventListener(event, () => told.push(`${event} ${player.owns(recruitToken)}`));
  }
  const [tokens] = g.BackpackCtrl.gBagData();
  const role = player.zone.store.find(g.RoleCtrl.getRoleInfo()!.rid)!;
  role.gain([{ base_id: recruitToken, num: 2 }, { base_id: sword, num: 2 }, { base_id: animal, num: 1 }, { base_id: coins, num: 50 }]);
  role.spend(sword, 1);
  player.tell();
  await player.wait(200);
  expect(bagged()).toEqual([[7, recruitToken, 5], [9, sword, 1], [10, sword, 1]]);
  expect([tokens.quantity, g.BackpackCtrl.gGodData().length, player.owns(coins)]).toEqual([5, 1, 10_050]);
  expect(told).toEqual([`${BAG_ENTRIES_GONE_EVT} 3`, `${BAG_ENTRIES_CHANGED_EVT} 5`, `${BAG_GOD_ANIMALS_CHANGED_EVT} 5`]);
  for (const session of player.zone.sessions) session.cutOff();
  role.spend(sword, 1);
  role.heroes.push(hero(4, 203010));
  await player.wait(4000);
  expect(g.HeroCtrl.getHeroDataByRealm(0).length).toBe(4);
  role.spend(recruitToken, 1);
  player.tell();
  await player.wait(200);
  expect(bagged()).toEqual([[7, recruitToken, 4], [10, sword, 1]]);
  g.LoginCtrl.backToLogin();
  await player.until('loginUi');
  expect(bagged()).toEqual([]);
  await player.login(role.name);
  expect(bagged().length).toBe(2);
});

test('marks that something in the bag has lit go out when it is gone', async () => {
  const [animalPieces, godAnimalPieces] = [3600002, 1400010];
  const player = await play({ lev: 60, items: [animalPieces, godAnimalPieces, recruitToken].map((id, index) => item(index + 1, id, { quantity: 100 })) });
  const { getSpiritAnimalUpStarRed, Hero_recruit_RedType_ten } = RedType;
  const lit = () => [g.RedMgr.getStatus(getSpiritAnimalUpStarRed), g.GACtrl.getRedData().my_red, g.RedMgr.getStatus(Hero_recruit_RedType_ten)];
  await player.wait(1500);
  expect(lit()).toEqual([true, true, true]);
  player.role.items = [];
  player.tell();
  await player.wait(1500);
  expect(lit()).toEqual([false, false, false]);
});

test('pieces of a mount become a mount; none, or too few of them, stay pieces', async () => {
  const player = await play({ items: [item(1, mountPieces, { quantity: 130 })] });
  const open = () => g.BackpackCtrl.sBagDbTips(Object.assign(g.BackpackCtrl.gBagData()[0], { wayType: EWayType.backpack }));
  open();
  await player.until('backpackDebrisTipsUi');
  await player.tap('backpackDebrisTipsUi', 'slider.btn2');
  await player.tap('backpackDebrisTipsUi', 'compoundBtn');
  expect([player.owns(mountPieces), player.sees('backpackDebrisTipsUi')]).toEqual([130, true]);
  for (const [left, mounts] of [[70, 2], [10, 4]]) {
    open();
    await player.until('backpackDebrisTipsUi');
    await player.tap('backpackDebrisTipsUi', 'slider.btn3');
    await player.tap('backpackDebrisTipsUi', 'compoundBtn');
    await player.wait(600);
    expect([player.owns(mountPieces), player.owns(mount), player.sees('backpackDebrisTipsUi')]).toEqual([left, mounts, false]);
  }
  open();
  await player.until('backpackDebrisTipsUi');
  await player.tap('backpackDebrisTipsUi', 'compoundBtn');
  expect([player.owns(mountPieces), player.sees('backpackDebrisTipsUi')]).toEqual([10, true]);
});

test('pieces of a hero call that hero, as often as they suffice', async () => {
  const player = await play({ items: [item(1, heroPieces, { quantity: 70 })] });
  const heroes = () => g.HeroCtrl.getHeroDataByRealm(0).filter(one => one.base_id === 203010).length;
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  for (const num of [3, 2]) {
    g.BackpackCtrl.send17051([{ id: heroPieces, num }]);
    await player.wait(300);
  }
  expect([heroes(), player.owns(heroPieces)]).toEqual([2, 10]);
  expect(tips.mock.calls).toEqual([['数量不足']]);
  expect(player.sees('backpackGetAwardTipsUi')).toBe(true);
  // There is room for one more.
  player.role.gain([{ base_id: heroPieces, num: 80 }, { base_id: 403010, num: roomOf(player.role) - player.role.heroes.length - 1 }]);
  g.BackpackCtrl.send17051([{ id: heroPieces, num: 3 }]);
  await player.wait(300);
  expect([heroes(), player.owns(heroPieces)]).toEqual([3, 60]);
});

test('an item is used from its tip; one that is opened over another shows the new item', async () => {
  const player = await play({ items: [item(1, coinBag)] });
  const [bag] = g.BackpackCtrl.gBagData();
  const show = (baseId: number, record: object = {}) =>
    g.BackpackCtrl.showItemTips(record, g.PropsCtrl.getItemDataConfigByBaseId(baseId));
  show(recruitToken);
  await player.until('backpackNormalItemTips');
  expect([player.read('backpackNormalItemTips', 'nameLabel'), player.sees('backpackNormalItemTips', 'useBtn')]).toEqual(['寻仙令', false]);
  show(coinBag, Object.assign(bag, { wayType: EWayType.backpack }));
  await player.wait(50);
  expect(player.read('backpackNormalItemTips', 'nameLabel')).toBe('灵石袋');
  await player.tap('backpackNormalItemTips', 'useBtn');
  await player.answer(17021);
  await player.wait(600);
  expect([player.owns(coinBag), player.owns(coins), player.sees('backpackNormalItemTips')]).toEqual([0, 20_000, false]);
});

test('a gift that is opened twice at once takes nothing of what it held', async () => {
  const player = await play({ items: [item(1, recruitToken), item(2, gift)] });
  for (const _ of 'ab') g.BackpackCtrl.useGoods(gift, 2, 1);
  await player.wait(300);
  expect([player.owns(gift), player.owns(potion)]).toEqual([0, 2]);
});
