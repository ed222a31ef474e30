import { expect, test } from 'vitest';
import { openHeroTab } from '../../../../../test/heroTab.ts';
import { type Player, play } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../../zone/rules/items.ts';
import type { Role } from '../../../../../zone/role.ts';
import { g } from '../../../../core/g.ts';
import { IEquipAttrType } from '../../../../core/lists/BackpackConst.ts';

/** His own, somebody else's, and what stands in for copies. */
const [sword, lantern, spirit] = [7205010, 7105060, 1000150];

const ofLevel = (value: number) => ({ exattr: [{ type: IEquipAttrType.weaponStren, target: 0, value, desc: '' }] });
const levelOf = (weapon: { exattr: { type: number; value: number }[] } | undefined) => g.BackpackCtrl.gSbStrengLev(weapon as never);

/** The page of his equipment is open. */
async function start(more: Partial<Role> = {}, star = 6): Promise<Player> {
  const player = await play({
    lev: 45, coin: 1e6, lineups: { 1: [{ pos: 1, id: 1 }] }, heroes: [hero(1, 205010, { star, field_list: [{ type: 1 }] })], ...more,
  });
  await openHeroTab(player, 1, 'equipui');
  return player;
}

const worn = ({ role }: Player) => role.heroes[0].weapon_list[0];

test('he puts on his own weapon, and strengthens it; the universal material stands in for missing copies once the player agrees', async () => {
  const player = await start({ items: [item(1, sword, ofLevel(5)), item(2, sword), item(3, spirit, { quantity: 2 }), item(4, sword, ofLevel(3)), item(5, lantern)] });
  expect(player.sees('equipui', 'weaponItem.red')).toBe(true);
  await player.tap('equipui', 'weaponItem');
  await player.until('heroChoiceEquipUi');
  expect([0, 1, 2].map(row => player.read('heroChoiceEquipUi', `goodsList.${row}.nameLabel`))).toEqual(['归云剑 +5', '归云剑 +3', '归云剑']);
  await player.tap('heroChoiceEquipUi', 'goodsList.0.wareBtn');
  await player.answer(20020);
  await player.wait(300);

  await player.tap('equipui', 'weaponItem');
  await player.until('shenBingTips');
  await player.tap('shenBingTips', 'strengBtn');
  await player.until('shenBingStrengthenUi');
  const strengthen = () => player.tap('shenBingStrengthenUi', 'strengthenBtn');
  await strengthen();
  await player.answer(20022);
  // The one copy that never grew is gone.
  expect([levelOf(worn(player)), player.role.count(sword), player.role.count(spirit)]).toEqual([6, 1, 2]);
  await strengthen();
  await player.until('shenBingCostAlertUi');
  await player.tap('shenBingCostAlertUi', 'noTipsCheckBox');
  await player.tap('shenBingCostAlertUi', 'okBtn');
  await player.answer(20022);
  expect(player.sees('shenBingCostAlertUi')).toBe(false);
  await strengthen();
  await player.answer(20022);
  expect([levelOf(worn(player)), player.role.count(spirit), player.read('shenBingStrengthenUi', 'costLabel0')]).toEqual([8, 0, '0/1']);
  await strengthen();
  await player.wait(300);
  expect([levelOf(worn(player)), player.sees('shenBingCostAlertUi')]).toEqual([8, false]);
});

test('at the highest level there is nothing more to pay for', async () => {
  const player = await start({ items: [], heroes: [hero(1, 205010, { star: 6, weapon_list: [{ id: 9, base_id: sword, pos: 1, ...ofLevel(74) }] })] });
  player.role.items = [item(10, spirit, { quantity: 20 })];
  player.tell();
  g.HeroCtrl.notTips = true;
  await player.tap('equipui', 'weaponItem');
  await player.until('shenBingTips');
  await player.tap('shenBingTips', 'strengBtn');
  await player.until('shenBingStrengthenUi');
  await player.tap('shenBingStrengthenUi', 'strengthenBtn');
  await player.answer(20022);
  expect([player.sees('shenBingStrengthenUi', 'maxGroup'), player.sees('shenBingStrengthenUi', 'strengthenBtn')]).toEqual([true, false]);
  expect([player.role.count(spirit), player.read('shenBingStrengthenUi', 'attrList.0.nextValueLabel')]).toEqual([7, '已达上限']);
});

test.each([[0, 1000, 1000, 1], [7, 1000, 650, 3], [30, 400, 400, 0]])(
  'a weapon of level %i is recycled for what the player has: of %i jade %i are left, and so many spirits come: %i', async (level, gold, left, spirits) => {
    const player = await start({ gold, items: [item(1, sword, ofLevel(level))] });
    g.HeroCtrl.openShenBingResolvetUi(g.BackpackCtrl.GetItemById(1)!);
    await player.until('shenBingResolveUi');
    await player.tap('shenBingResolveUi', 'okBtn');
    await player.answer(20023);
    expect([player.role.gold, player.role.count(spirit), player.role.count(sword), player.sees('shenBingResolveUi')])
      .toEqual([left, spirits, spirits ? 0 : 1, !spirits]);
  });

test('spare weapons can be recycled where they are chosen', async () => {
  const player = await start({ gold: 1000, items: [item(1, sword, ofLevel(5)), item(2, sword)] });
  await player.tap('equipui', 'weaponItem');
  await player.until('heroChoiceEquipUi');
  await player.tap('heroChoiceEquipUi', 'goodsList.0.goodsItem');
  await player.until('shenBingTips');
  await player.tap('shenBingTips', 'resolveBtn');
  await player.until('shenBingResolveUi');
  const { coin } = player.role;
  await player.tap('shenBingResolveUi', 'okBtn');
  await player.answer(20023);
  await player.wait(300);
  // All that five levels have cost.
  expect([player.role.coin - coin, player.read('heroChoiceEquipUi', 'goodsList.0.nameLabel')]).toEqual([49_600, '归云剑']);
});

test('the place is locked until he has the stars; the zone refuses what is not his', async () => {
  const player = await start({ items: [item(1, sword), item(2, lantern)] }, 5);
  expect([player.sees('equipui', 'weaponLock'), player.sees('equipui', 'weaponItem.red'), player.read('equipui', 'weaponStarLabel')]).toEqual([true, false, '6星解锁']);
  for (const id of [1, 2, 3]) {
    g.HeroCtrl.send20020(id);
    await player.answer(20020);
  }
  expect([player.role.heroes[0].weapon_list, player.role.items.length]).toEqual([[], 2]);
  g.NetMgr.sendMsg(20023, { list: [{ id: 1, num: 1 }, { id: 1, num: 1 }] });
  await player.answer(20023);
  expect(player.role.items.length).toBe(2);
});
