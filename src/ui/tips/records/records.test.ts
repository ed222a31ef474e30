/*
 * Checks the makers of tip records against small tables in place of the game's own. Before each
 * test the rooms are opened anew, and the lookups of tables and of the role are replaced. The
 * tests call the makers through `g.TipsCtrl`, so the joining of the record modules into the
 * controller is covered too.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { IEquipAttrType } from '../../../core/global/ComCt.ts';
import { g, openRooms } from '../../../core/g.ts';
import { endGame } from '../../../engine/end.ts';
import { rooms } from '../../../rooms.ts';
import type { SealItem } from './seals.ts';
import { comingColor, reachedColor } from './words.ts';

/** Levels by the names of their attributes: `{ sealStren: 2 }`. */
type Levels = Partial<Record<keyof typeof IEquipAttrType, number>>;

/**
 * `{ sealStren: 2 }` becomes one entry with the number of that attribute as its type and 2 as its
 * value, the form in which items carry their levels.
 */
const exattr = (levels: Levels) =>
  Object.entries(levels).map(([name, value]) => ({ type: IEquipAttrType[name as keyof Levels], value }));

/**
 * Level 60 is just enough for spirits by the first table below; 20 floors lie between the 10 and
 * the 30 that the two spirit attributes ask for.
 */
const role = { lev: 60, country_pass_sum: 20 };
/**
 * Some rows are there to be left out: the 999 at strengthening level 0, attribute 22 of the
 * weapon, and the gap at jade level 1. The keys of jade and mount rows are the base id followed by
 * two digits for the level or star, so 251041002 is jade 2510410 at level 2.
 */
const tables: Record<string, any> = {
  base_data_json: { 1: { 101: { value: 60 }, 102: { value: 1 } } },
  item_data_json: {
    get_data: {
      7105020: { group: 1111, attr: { 13: 100, 11: 1000, 22: 5 } },
      2210410: { group: 22, type: 1, color: 4, attr: { 11: 1000, 77: 300 } },
      2510410: { group: 25, type: 1, color: 4 },
      3100010: { group: 31, color: 5 },
    },
  },
  hero_weapon_data_json: {
    strengthen: { 0: { attr: { 13: 999 } }, 25: { attr: { 13: 50.9 } } },
    strengthen_talent: { 7105020: { lev: 25, desc: 'its own' } },
    talent_info: { 5: { desc: 'first' }, 25: { desc: 'common' }, 30: { desc: 'last' } },
  },
  hero_seal_data_json: {
    1: { 2210410: { max_lev: 8, max_refine_lev: 3 } },
    2: { 14000: { attr: { 11: 0 } }, 14002: { attr: { 11: 50, 77: 100 } } },
    3: { 14001: { attr: { 13: 7 } } },
  },
  hero_seal_destiny_data_json: {
    2: { 40001: { color: 4, attr: { 13: 60 }, min_sum_pass_fb: 10 }, 40002: { color: 4, attr: { 11: 5 }, min_sum_pass_fb: 30 } },
    3: { 40003: { attr: { 11: 90, 13: 9 } } },
    4: { 4: { lev_max: 6 } },
  },
  hero_jade_data_json: {
    hero_jade_data: { 251041000: { desc2: 'a', fc: 10 }, 251041002: { desc2: 'c', fc: 30 }, 251041003: { desc2: 'd', fc: 40 } },
    hero_jade_limit: { 1: { type: 1, color: 4, stren_lev: 3 } },
  },
  hero_horse_data_json: {
    hero_horse_data: { 3100010: { type: '疾攻' } },
    hero_horse_skill: { 310001000: { star: 0, skill_desc: 'a' }, 310001001: { star: 1, skill_desc: 'b' }, 310001002: { star: 2, skill_desc: 'c' } },
    hero_horse_key: { max_star: { val: 2 } },
  },
};

// The last game ends before the rooms open again, and the spies are set after that, on what `g`
// gives from then on.
beforeEach(() => {
  endGame();
  openRooms(...rooms);
  vi.spyOn(g.ResMgr, 'getDefaultRes').mockImplementation(name => tables[name]);
  vi.spyOn(g.RoleCtrl, 'getRoleInfo').mockReturnValue(role as any);
});

test.each([
  ['no item', null, null],
  ['a cell that shows only a row', [], null],
  ['an item', { id: 5, base_id: 2510410, quantity: 2, exattr: [] }, { id: 5, base_id: 2510410, quantity: 2, base_data: { color: 4 } }],
])('equipment: %s', (_, item, record) => {
  // toMatchObject lets the record hold more than is listed, so of the table's row only the colour
  // has to be named.
  const made = g.TipsCtrl.getEquipTipsDataByData(item);
  if (record) expect(made).toMatchObject(record);
  else expect(made).toBeNull();
});

// Without a weapon and at level 0 the attack stays 100, so the 999 of row 0 is not added. At 25 it
// is 100 plus 50.9 cut to 50, and the talents of 5 and 25 are open while that of 30 is not.
test.each([
  { level: undefined, attack: 100, active: [false, false, false] },
  { level: 0, attack: 100, active: [false, false, false] },
  { level: 25, attack: 150, active: [true, true, false] },
])('a divine weapon of level $level', ({ level, attack, active }) => {
  const weapon = level === undefined ? null : { base_id: 7105020, exattr: exattr({ weaponStren: level }) };
  const { attr_list, talent_list } = g.TipsCtrl.getShenBingTipsData(7105020, 0, undefined, weapon);
  expect(attr_list).toEqual([{ key: 11, value: 1000 }, { key: 13, value: attack }]);
  // The weapon's own talent takes the place of the common one at 25 whether it is open or not.
  expect(talent_list.map(one => one.desc)).toEqual(['first', 'its own', 'last']);
  expect(talent_list.map(one => one.isActivate)).toEqual(active);
});

describe('seals', () => {
  const tipOf = (seal: Partial<SealItem>) => g.TipsCtrl.getSealTipsData({ base_id: 2210410, ...seal })!;

  test('without levels', () => {
    const { jl_lev, streng_lev, mgLev, arrtList: [strengthening, refining] } = tipOf({});
    expect([jl_lev, streng_lev, mgLev]).toEqual([0, 0, 0]);
    // The 1000 is the seal's own, added to a gain of 0. Its attribute 77 is missing because the
    // row of level 0 doesn't name it: the gains decide what is listed.
    expect(strengthening).toEqual({ type: 1, lev: 0, max_lev: 8, attrList: [{ string: '生命：1000', value: 1000 }] });
    expect(refining).toEqual({ type: 2, lev: 0, max_lev: 3, attrList: [] });
  });

  test('its own attributes count with strengthening; rates are percentages', () => {
    const [strengthening, refining] = tipOf({ exattr: exattr({ sealStren: 2, sealRefine: 1 }) }).arrtList;
    // 1000 + 50 makes 1050. The rate is 300 + 100 = 400, shown as 4%, so a hundred is one percent.
    expect(strengthening.attrList.map(one => one.string)).toEqual(['生命：1050', '暴击几率：4%']);
    expect(refining.attrList.map(one => one.string)).toEqual(['攻击：7']);
  });

  // The own seal goes by the role's 20 floors, which pass 10 but not 30. Another player's goes by
  // the 30 on the seal, and 30 is just enough.
  test.each([
    { whose: 'the own', seal: {}, passed: 20, active: [true, false] },
    { whose: "another player's", seal: { notMy: true }, passed: 30, active: [true, true] },
  ])('$whose spirit counts by the floors that were passed', ({ seal, passed, active }) => {
    // Both seals carry 30 passed floors, so the first case also shows that the own seal ignores
    // that number.
    const tip = tipOf({ ...seal, exattr: exattr({ mgLev: 3, passNum: 30 }) });
    expect(tip).toMatchObject({ opMg: true, mgLev: 3, mgMaxLev: 6, country_pass_sum: passed });
    // Attribute 13 is 60 + 9 from two rows; 11 is 90 alone, without the 5 of the row that wasn't
    // picked.
    expect(tip.mgAttrLs!.map(({ key, value, isActivate }) => [key, value, isActivate])).toEqual([[13, 69, active[0]], [11, 90, active[1]]]);
  });

  test('there are no spirits below their role level', () => {
    // One level below the bound. This replaces the role that was set before the test.
    vi.spyOn(g.RoleCtrl, 'getRoleInfo').mockReturnValue({ ...role, lev: 59 } as any);
    const tip = tipOf({ exattr: exattr({ mgLev: 3 }) });
    // The fields must be absent, not just undefined, so they are looked for with `in`.
    expect([tip.opMg, 'mgLev' in tip, 'mgAttrLs' in tip]).toEqual([false, false, false]);
  });
});

const colours = { reached: reachedColor, coming: comingColor };

// Level 1 has no row, so there are three lines for levels 0, 2 and 3. At level 2 the first two are
// reached and the power is that of the second row.
test.each([
  { level: 0, power: 10, lines: ['reached', 'coming', 'coming'] },
  { level: 2, power: 30, lines: ['reached', 'reached', 'coming'] },
] as const)('a jade of level $level tells what it does at each', ({ level, power, lines }) => {
  const tip = g.TipsCtrl.gYsTipsDt(2510410, { base_id: 2510410, exattr: exattr({ ysLev: level }) })!;
  expect([tip.lev, tip.power]).toEqual([level, power]);
  expect(tip.descLs).toEqual(['a', 'c', 'd'].map((txt, place) => ({ txt, color: colours[lines[place]] })));
});

// Level 9 would reach all three skills if it counted; with one star only the first two are.
test.each([
  { levels: undefined, star: undefined, lines: ['reached', 'coming', 'coming'] },
  { levels: { hrsLv: 9, hrsStar: 1 }, star: 1, lines: ['reached', 'reached', 'coming'] },
] as const)("a mount's skills go by its stars, not its level: $levels", ({ levels, star, lines }) => {
  const tip = g.TipsCtrl.gHrsTipsDt(3100010, levels && { base_id: 3100010, exattr: exattr(levels) })!;
  expect([tip.star, tip.strType]).toEqual([star, '疾攻']);
  expect(tip.descLs).toEqual(['a', 'b', 'c'].map((skill, place) => ({ txt: `【${place}星技能】${skill}`, color: colours[lines[place]] })));
});

test('what no table knows has no tip', () => {
  // Taken off the controller and called bare, which works as long as these makers go through `g`
  // and don't use `this`.
  const { getSealTipsData, gYsTipsDt, gHrsTipsDt } = g.TipsCtrl;
  expect([getSealTipsData({ base_id: 1 }), getSealTipsData(null), gYsTipsDt(1), gHrsTipsDt(1)]).toEqual([null, null, null, null]);
});
