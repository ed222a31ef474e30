import { expect, test } from 'vitest';
import items from '../../../../../resource/config/game/item_data.json' with { type: 'json' };
import table from '../../../../../resource/config/game/magic_weapon_data.json' with { type: 'json' };
import { play } from '../../../../../test/player.ts';
import { hero } from '../../../../../zone/rules/heroes/heroes.ts';
import { item } from '../../../../../zone/rules/items.ts';
import { Role } from '../../../../../zone/role.ts';
import { g } from '../../../../core/g.ts';
import { type AttributeMap, GETATTRNAME, ISSPECIALPROPETRY } from '../../../../core/role/AttrNameConst.ts';
import { RedType } from '../../../../ui/red/RedType.ts';

/** For attack and defence, of the lowest grade, and what stands in for them; one of the highest. */
const [needle, charm, fragment, sceptre] = [3400010, 3400110, 1001210, 3400240];

const line = { field_list: [{ type: 1 }] };
const bag = (...owned: [baseId: number, quantity: number][]) => owned.map(([baseId, quantity], index) => item(900 + index, baseId, { quantity }));

test('copies activate weapons and give them stars; all heroes gain by the book and by resonance, and nothing is paid for what fails', async () => {
  const player = await play({ heroes: [hero(1, 205010, line)], items: bag([needle, 4], [charm, 1], [fragment, 1]) });
  const { role } = player;
  const power = () => g.HeroCtrl.getHeroDataByHeroId(1)!.fc;
  const tips: string[] = [];
  g.ViewMgr.showTips = tip => void tips.push(`${tip}`);
  const left = () => [needle, charm, fragment].map(id => role.count(id));
  const before = power();
  for (const id of [needle, charm, needle]) {
    g.HeroCtrl.send32002(id);
    await player.wait(500);
  }
  expect([g.HeroCtrl.getMagicWeaponStar(needle), left(), tips.at(-1)]).toEqual([0, [3, 0, 1], '法宝已激活']);
  expect(power()).toBeGreaterThan(before);

  // One copy, and two more pieces of its grade: another copy is one, but the same copy never counts twice.
  expect(g.HeroCtrl.canMagicWeaponUp(needle)).toBe(true);
  for (const loss of [[[needle, 1], [fragment, 1]], [[needle, 1], [fragment, 2]], [[fragment, 1], [needle, 3]]]) {
    g.HeroCtrl.send32003(needle, loss.map(([item_id, num]) => ({ item_id, num })));
    await player.wait(500);
  }
  expect([g.HeroCtrl.getMagicWeaponStar(needle), left()]).toEqual([0, [3, 0, 1]]);
  expect(tips.slice(-3)).toEqual(['选择的材料不满足条件', '道具数量不足', '选择的材料不满足条件']);
  g.HeroCtrl.send32003(needle, [{ item_id: fragment, num: 1 }, { item_id: needle, num: 2 }]);
  await player.wait(500);
  expect([g.HeroCtrl.getMagicWeaponStar(needle), left(), g.HeroCtrl.canMagicWeaponUp(needle)]).toEqual([1, [1, 0, 0], false]);

  const grown = power();
  g.HeroCtrl.send32004(1);
  g.HeroCtrl.send32001();
  await player.wait(500);
  expect([g.HeroCtrl.getMagicWeaponResonnanceStar(1), g.HeroCtrl.canMagicWeaponResonanceUp(1), g.HeroCtrl.magicWeaponLv]).toEqual([0, false, 1]);
  expect(g.HeroCtrl.getMagicWeaponResonanceAllAttr()[13]).toBe(table.magicWeaponResonance[10].attr[13]);
  expect(power()).toBeGreaterThan(grown);
});

test('a weapon serves as many heroes as its stars allow; another one can take it over', async () => {
  const heroes = [hero(1, 205010, { star: 6 }), hero(2, 204030, { star: 7 }), hero(3, 103010)];
  const player = await play({ heroes, last_hero_id: 3, magic_weapons: [{ item_id: needle, star: 0 }, { item_id: charm, star: 2 }] });
  const worn = () => player.role.heroes.map(one => one.magic_weapon_list.map(({ pos, base_id }) => `${pos}:${base_id === needle ? 'needle' : 'charm'}`).join());
  const tips: string[] = [];
  g.ViewMgr.showTips = tip => void tips.push(`${tip}`);
  const wear = async (id: number, ...places: [pos: number, item_id: number][]) => {
    g.HeroCtrl.send32005(id, places.map(([pos, item_id]) => ({ pos, item_id })));
    await player.wait(500);
  };
  await wear(1, [1, needle]);
  await wear(2, [1, charm], [2, needle]);
  await wear(1, [2, charm]);
  await wear(3, [1, charm]);
  await wear(1, [1, sceptre]);
  expect(worn()).toEqual(['1:needle', '', '']);
  expect(tips).toEqual(['已穿戴该法宝', '穿戴该法宝的修士已达上限', '修士未达到孔位解锁条件', '修士未达到孔位解锁条件', '法宝尚未激活']);
  await wear(2, [1, charm]);
  await wear(2, [2, charm]);
  expect(worn()).toEqual(['1:needle', '2:charm', '']);
  g.HeroCtrl.send32007(1, 2, 2, needle);
  await player.wait(500);
  expect([worn(), tips.at(-1)]).toEqual([['', '2:needle', ''], `修士${heroes[1].name}已穿戴法宝`]);
  expect([g.HeroCtrl.magicWeaponCanWearArr, g.HeroCtrl.wearMagicWeaponDic.get(needle)]).toEqual([[charm], 1]);
});

test('badges are lit by what can be activated, and after another login too', async () => {
  const player = await play({ lev: 30, stage: 41, items: [...new Role().items, ...bag([needle, 1])] });
  const { getMagicWeaponBookUpStarTipsNum: leaf, getMagicWeaponBookUpStarColorTipsNum: grade } = RedType;
  const lit = () => [`${leaf}${needle}`, `${leaf}${charm}`, `${grade}3`, `${grade}4`, grade].map(key => g.RedMgr.getStatus(key));
  const waiting = [true, false, true, false, true];
  await player.wait(1000);
  expect(lit()).toEqual(waiting);
  g.LoginCtrl.backToLogin();
  await player.until('loginUi');
  await player.login('云中鹤');
  await player.wait(1000);
  expect(lit()).toEqual(waiting);
  expect(g.RedMgr.getStatus(RedType.MainTab_ZZ)).toBe(true);
  g.HeroCtrl.send32002(needle);
  await player.wait(1000);
  expect(lit()).toEqual([false, false, false, false, false]);
});

test('what magic weapons promise is what they give; each star more than the one before', () => {
  /** Rates of the main attributes are told as these. */
  const name = (id: number) => GETATTRNAME(id).replace(/^(生命|攻击|物防|法防)加成$/, '$1');
  const told = (id: number, value: number) => `${name(id)}提升${ISSPECIALPROPETRY(id) ? `${value / 100}%` : `${value}点`}`;
  const words = (attributes: AttributeMap) => Object.entries(attributes).map(([id, value]) => told(Number(id), value)).toSorted().join();
  const rows = Object.values(table.magicWeaponUpStar);
  expect(rows.filter(({ talent_desc, attr }) => talent_desc.slice(0, -1).split('，').toSorted().join() !== words(attr as AttributeMap))).toEqual([]);
  const before = (row: (typeof rows)[number]) => rows.find(one => one.base_id === row.base_id && one.star === row.star - 1);
  const falls = rows.filter(row => Object.entries(before(row)?.attr ?? {}).some(([id, value]) => (row.attr as AttributeMap)[id] <= value));
  expect(falls).toEqual([]);
  const isKnown = (id: number) => rows.some(one => one.base_id === id) && id in items.get_data;
  expect(Object.values(table.magicWeaponResonance).flatMap(({ array }) => JSON.parse(array)).every(isKnown)).toBe(true);
});
