import { expect, test } from 'vitest';
import { Message } from '../../desk.ts';
import { flyingSwords } from '../../desks/heroes/flyingSwords.ts';
import { enterSwords } from './flyingSwords.ts';
import { setLevel } from './growth.ts';
import { hero } from './heroes.ts';
import { item } from '../items.ts';
import { Role } from '../../role.ts';

/** Two heroes, of whom the second has both places, and swords in the bag: their ids tell their kinds. */
function player(): Role {
  const role = Object.assign(new Role(), { lev: 55, coin: 100_000, gold: 500, horse_exp: 660, horse_soul: 150 });
  role.heroes = [hero(1, 105020), hero(2, 205030, { star: 16 }), hero(3, 305010, { star: 16 })];
  role.items = [[10, 3100010], [11, 3100010], [20, 3100020], [40, 3100040], [41, 3100040], [42, 3100040], [60, 3100060], [90, 3200010]]
    .map(([id, base_id]) => item(id, base_id));
  return role;
}

type Step = { [N in keyof typeof flyingSwords.desk]: [command: N, ask: Parameters<(typeof flyingSwords.desk)[N]>[1]] }[keyof typeof flyingSwords.desk];

/** Answers what the desk says against it; "" if it does it. */
function ask(role: Role, [command, record]: Step): string {
  try {
    (flyingSwords.desk[command] as (role: Role, ask: object) => unknown)(role, record);
    return '';
  } catch (refusal) {
    if (refusal instanceof Message) return (refusal.record as { msg: string }).msg;
    throw refusal;
  }
}
const wear = (hero_id: number, pos: number, item_id: number): Step => [20055, { hero_id, pos, item_id }];
const seize = (src_hero_id: number, tar_hero_id: number, tar_pos = 1): Step => [20057, { src_hero_id, src_pos: 1, tar_hero_id, tar_pos }];
const worn = ({ heroes }: Role) => heroes.map(({ horse_list }) => horse_list.map(({ id, pos }) => `${id}@${pos}`).join(' '));

test.each<{ what: string; before?: Step[]; step: Step; more?: Partial<Role> }>([
  { what: 'before its level', step: wear(1, 1, 10), more: { lev: 54 } },
  { what: 'in a place that is locked', step: wear(1, 2, 10) },
  { what: 'in no place', step: wear(2, 3, 10) },
  { what: 'that is none', step: wear(1, 1, 90) },
  { what: 'that is made for others', step: wear(1, 1, 60) },
  { what: 'twice on a hero', before: [wear(2, 1, 10)], step: wear(2, 2, 11) },
  { what: 'that has left the bag', before: [wear(1, 1, 10)], step: wear(2, 1, 10) },
  { what: 'that nobody wears any more', before: [wear(1, 1, 10), [20056, { hero_id: 1, pos: 1 }]], step: seize(1, 2) },
  { what: 'without a copy for its star', before: [wear(1, 1, 20)], step: [20060, { hero_id: 1, pos: 1 }] },
  { what: 'twice at once', step: [20061, { list: [{ id: 10, num: 1 }, { id: 10, num: 1 }] }] },
  { what: 'that was never trained', step: [20062, { item_id: 10 }] },
])('nothing happens to a sword $what', ({ before = [], step, more }) => {
  const role = Object.assign(player(), more);
  for (const one of before) expect(ask(role, one)).toBe('');
  const was = JSON.stringify(role);
  expect(ask(role, step)).not.toBe('');
  expect(JSON.stringify(role)).toBe(was);
});

test('a rare sword goes to so many heroes and no further, but they may exchange it, and take it from each other', () => {
  const role = player();
  role.heroes.push(hero(4, 405030));
  expect([wear(2, 1, 40), wear(3, 1, 41), wear(4, 1, 42)].map(step => ask(role, step))).toEqual(['', '', '佩戴该飞剑的修士已达上限']);
  expect([wear(3, 1, 42), seize(2, 4)].map(step => ask(role, step))).toEqual(['', '']);
  expect(worn(role)).toEqual(['', '', '42@1', '40@1']);
  expect(role.items.filter(one => one.base_id === 3100040).map(({ id }) => id)).toEqual([41]);
});

test('what a sword has taken to grow comes back with it, and each copy counts', () => {
  const role = player();
  for (const step of [wear(1, 1, 10), [20059, { hero_id: 1, pos: 1 }], [20059, { hero_id: 1, pos: 1 }], [20060, { hero_id: 1, pos: 1 }]] as Step[]) {
    expect(ask(role, step)).toBe('');
  }
  expect(role.count(3100010)).toBe(0);
  expect([role.horse_exp, role.horse_soul]).toEqual([0, 0]);
  ask(role, [20056, { hero_id: 1, pos: 1 }]);
  const copy: Role = Object.assign(player(), structuredClone({ items: role.items, horse_exp: 0, horse_soul: 0 }));
  expect(ask(role, [20062, { item_id: 10 }])).toBe('');
  expect([role.count(3100010), role.horse_exp, role.gold]).toEqual([2, 660, 400]);
  expect(role.items.some(({ id }) => id === 10)).toBe(false);
  expect(ask(copy, [20061, { list: [{ id: 10, num: 1 }] }])).toBe('');
  expect([copy.count(3100010), copy.horse_exp, copy.horse_soul]).toEqual([0, 660, 600]);
});

test('the highest sword takes nothing more', () => {
  const role = Object.assign(player(), { horse_exp: 1e6, coin: 1e8 });
  setLevel(role.items[0], 9, 10);
  ask(role, wear(1, 1, 10));
  expect(ask(role, [20059, { hero_id: 1, pos: 1 }])).toBe('飞剑等级已达上限');
  expect(role.horse_exp).toBe(1e6);
});

test('a pair stays in the book when its swords are gone, and is activated once', () => {
  const role = player();
  enterSwords(role);
  role.items = [];
  expect([1, 1, 2].map(id => ask(role, [20064, { id }]))).toEqual(['', '这对飞剑尚不能激活', '这对飞剑尚不能激活']);
  expect(role.sword_pairs).toEqual([1]);
});
