import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../../zone/rules/items.ts';
import { g } from '../../../../core/g.ts';
import { EWayType } from '../../../../ui/tips/TipsConst.ts';

/** Hers for good, and his: for good, and for seven days. */
const [snow, peach, lentPeach] = [2400030, 2400020, 2400021];
const [crane, frost] = [205010, 204030];

/** A skin is used where it lies in the bag. */
async function use(player: Player, id: number) {
  g.HeroCtrl.openSkinShowUi({ ...g.BackpackCtrl.GetItemById(id)!, wayType: EWayType.backpack });
  g.HeroCtrl.send20045(g.HeroCtrl.gskCfg(g.BackpackCtrl.GetItemById(id)!.base_id)!.hero_id);
  await player.until('heroSkinShowUi');
  await player.tap('heroSkinShowUi', 'useBtn');
  await player.until('aletNormalUi');
}

const skins = ({ role }: Player) => role.heroes.map(one => one.skin_id);

test('a skin from the bag strengthens all heroes of its kind and is worn by them; a second one is sold', async () => {
  const player = await play({ lev: 30, heroes: [hero(1, crane), hero(2, crane), hero(3, frost)], items: [item(1, snow, { quantity: 2 })] });
  const powers = () => [1, 2, 3].map(id => g.HeroCtrl.getHeroDataByHeroId(id)!.fc);
  const before = powers();
  await use(player, 1);
  expect(powers().map((fc, index) => fc > before[index])).toEqual([true, true, false]);
  await player.tap('aletNormalUi', 'okBtn');
  await player.until('heroMainUi');
  await player.tap('heroMainUi', 'cp8');
  await player.until('heroSkinUi');
  expect([player.read('heroSkinUi', 'actBtn'), player.read('heroSkinUi', 'skinList.1.cp2')]).toEqual(['穿戴中', '永久']);
  await player.tap('heroSkinUi', 'skinList.1.cp1');
  expect([player.read('heroSkinUi', 'actBtn'), player.read('heroSkinUi', 'titleLabel')]).toEqual(['更 换', '风雪夜归人']);
  await player.tap('heroSkinUi', 'actBtn');
  await player.answer(20047);
  expect([skins(player), player.read('heroSkinUi', 'actBtn'), g.HeroCtrl.getSkinId(crane)]).toEqual([[1, 1, 0], '穿戴中', 1]);
  await player.tap('heroSkinUi', 'returnBtn');
  await player.wait(600);
  player.role.recruit([crane]);
  expect(skins(player)).toEqual([1, 1, 0, 1]);

  const { gold } = player.role;
  await use(player, 1);
  expect(player.read('aletNormalUi', 'descLabel')).toContain('多余');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(17017);
  expect([player.role.items, player.role.gold]).toEqual([[], gold + 200]);
});

test('a lent skin counts down and comes off by itself; the same number of another hero counts for nothing', async () => {
  const player = await play({ lev: 30, heroes: [hero(1, frost), hero(2, crane)], items: [item(1, lentPeach), item(2, peach), item(3, snow)] });
  await use(player, 3);
  await use(player, 1);
  g.AlertCtrl.closeNormalAlertUi();
  g.HeroCtrl.openSkinUi(frost);
  await player.until('heroSkinUi');
  expect(player.read('heroSkinUi', 'skinList.1.cp2')).toContain('天');
  await player.tap('heroSkinUi', 'skinList.1.cp1');
  await player.tap('heroSkinUi', 'actBtn');
  await player.answer(20047);
  expect(skins(player)).toEqual([1, 0]);
  player.zone.setClock(player.zone.now() + 7 * 86_400_000);
  await player.wait(30_000);
  expect([skins(player), player.role.hero_skins.length, player.read('heroSkinUi', 'skinList.1.cp2'), player.read('heroSkinUi', 'actBtn')])
    .toEqual([[0, 0], 1, '未获得', '穿戴中']);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  g.HeroCtrl.send20046(frost, 1);
  await player.wait(100);
  expect([skins(player), tips.mock.calls.at(-1)?.[0]]).toEqual([[0, 0], '尚未获得这件时装']);
  // For good it is still of use, though another hero has number 1 for good.
  await use(player, 2);
  expect(player.read('aletNormalUi', 'descLabel')).toContain('是否前往穿戴');
});

test('what the player lacks leads to the shop, or to where it comes from', async () => {
  const player = await play({ lev: 30, gold: 1000, heroes: [hero(1, frost), hero(2, crane)] });
  g.HeroCtrl.openSkinUi(crane);
  await player.until('heroSkinUi');
  await player.tap('heroSkinUi', 'skinList.1.cp1');
  expect([player.sees('heroSkinUi', 'actBtn'), player.read('heroSkinUi', 'linkLabel')]).toEqual([false, '主线历练']);
  g.HeroCtrl.openSkinUi(frost);
  await player.wait(500);
  await player.tap('heroSkinUi', 'skinList.1.cp1');
  expect(player.read('heroSkinUi', 'actBtn')).toBe('前往获取');
  await player.tap('heroSkinUi', 'actBtn');
  await player.until('shopUi');
});
