import { beforeEach, describe, expect, test, vi } from 'vitest';
import { IEquipAttrType } from '../../../../core/global/ComCt.ts';
import { g, openRooms } from '../../../../core/g.ts';
import { endGame } from '../../../../engine/end.ts';
import { rooms } from '../../../../rooms.ts';

/** Extra attributes by name: `{ sealStren: 2 }`. */
type Levels = Partial<Record<keyof typeof IEquipAttrType, number>>;

let lastId = 0;
const piece = (base_id: number, levels: Levels = {}, more = {}) => ({
  id: ++lastId, base_id, hero_id: 1, pos: 1, quantity: 1,
  exattr: Object.entries(levels).map(([name, value]) => ({ type: IEquipAttrType[name as keyof Levels], target: 0, value, desc: '' })),
  ...more,
});
const carry = (...items: object[]) => void g.BackpackCtrl.gBagData().push(...items as any[]);

const role = { lev: 60, coin: 1000, ware_soul: 0, destiny: 50 };
/** The one hero, and what it wears. */
const hero = { id: 1, base_id: 105020, realm: 1, star: 6, horse_list: [] as ReturnType<typeof piece>[] };

const item = (group: number, type: number, color: number, more = {}) => ({ name: '', desc: '', icon: '', group, type, color, ...more });
const sealAttr = { 11: 1001, 13: 100, 29: 10, 77: 5 };
const tables: Record<string, any> = {
  assets_data_json: { assets_data: { 4: { item_id: 4, label: 'coin' }, 76: { item_id: 76, label: 'destiny' } } },
  base_data_json: { 1: { 101: { value: 60 } } },
  item_data_json: {
    get_data: {
      1000150: item(1, 0, 5),
      7105020: item(1111, 0, 5),
      2210410: item(22, 1, 4, { realm: 1, attr: sealAttr }), 2210510: item(22, 1, 5, { realm: 1, attr: { 13: 100 } }),
      2220410: item(22, 2, 4, { realm: 1, attr: sealAttr }),
      2510410: item(25, 1, 4), 2510510: item(25, 1, 5), 2520510: item(25, 2, 5), 2600010: item(26, 1, 3),
      3100010: item(31, 1, 4), 3100020: item(31, 1, 5), 3100030: item(31, 1, 4),
    },
  },
  hero_weapon_data_json: {
    strengthen: { 4: { num: 0, loss: ['coin,1001'] }, 5: { num: 2, loss: ['coin,1000'] }, 75: { num: 0, loss: [] } },
  },
  hero_seal_data_json: {
    1: { 2210410: { max_lev: 2, max_refine_lev: 2 }, 2210510: { max_lev: 2, max_refine_lev: 2 } },
    2: {
      14000: { attr: {}, loss: ['coin,1000'] }, 14001: { attr: { 11: 100, 13: 20 }, loss: ['coin,1001'] }, 14002: { attr: {}, loss: ['coin,1'] },
      15001: { attr: { 11: 900, 13: 20 }, loss: [] },
    },
    3: { 14000: { attr: {}, num: '{4,2}', loss: [] }, 14001: { attr: { 13: 7 }, num: '', loss: [] } },
    6: { 22104104: { to_bid: 2210410 } },
  },
  hero_seal_destiny_data_json: {
    2: {
      40001: { color: 4, attr: { 13: 1 }, min_sum_pass_fb: 10 }, 40002: { color: 4, attr: { 13: 1, 11: 2 }, min_sum_pass_fb: 30 },
    },
    3: { 40000: { attr: {}, loss: ['destiny,50'] }, 40001: { attr: { 13: 3 }, loss: ['destiny,51'] }, 40002: { attr: {}, loss: ['destiny,1'] } },
    4: { 4: { lev_max: 2 } },
  },
  hero_jade_data_json: {
    hero_jade_type: { 1: { jade_type: 1 }, 2: { jade_type: 1 } },
    hero_jade_lev: { 1400: { exp: 100, back_exp: 10 }, 1401: { exp: 200, back_exp: 30 }, 1402: { exp: 1, back_exp: 30 } },
    hero_jade_pos: { 1: { need_role_lev: 60, need_star: 6 }, 2: { need_role_lev: 60, need_star: 7 } },
    hero_jade_limit: { 1: { type: 1, color: 4, stren_lev: 2 } },
    hero_jade_exp: { 2600010: { exp: 20 } },
  },
  hero_horse_data_json: {
    hero_horse_data: { 3100010: { max_lev: 2 } },
    hero_horse_wear: {
      3100010: { suit_hero: '', wear_num: 1 }, 3100020: { suit_hero: '205010', wear_num: 0 }, 3100030: { suit_hero: '205010,105020', wear_num: 0 },
    },
    hero_horse_lev_attr: { 4001: { attr: { 11: 1000, 13: 100, 79: 50, 99: 10 } } },
    hero_horse_lev_data: { 4001: { item_loss: [{ label: 'coin', num: 1000 }] }, 4002: { item_loss: [{ label: 'coin', num: 1 }] } },
    hero_horse_star: {
      400: { attr_per_1: '', attr_per_2: '', loss_other: { self: 2 }, item_loss: [] }, 401: { attr_per_1: 1000, attr_per_2: 2000, loss_other: {}, item_loss: [] },
    },
    hero_horse_key: { max_star: { val: 1 } },
  },
};

beforeEach(() => {
  endGame();
  openRooms(...rooms);
  vi.spyOn(g.ResMgr, 'getDefaultRes').mockImplementation(name => tables[name]);
  vi.spyOn(g.RoleCtrl, 'getRoleInfo').mockReturnValue(role as any);
  vi.spyOn(g.RoleCtrl, 'getRoleLv').mockReturnValue(role.lev);
  vi.spyOn(g.HeroCtrl, 'gCurHeroDt').mockReturnValue(hero as any);
  hero.horse_list = [];
});

describe('seals', () => {
  test.each([
    { what: 'each attribute counts in whole points', seal: piece(2210410), power: 100 + 150 + 30 },
    { what: 'levels add up', seal: piece(2210410, { sealStren: 1, sealRefine: 1, mgLev: 1 }), power: 130 + 165 + 30 },
    { what: 'levels bring no attributes that the seal lacks', seal: piece(2210510, { sealStren: 1 }), power: 120 },
  ])('power: $what', ({ seal, power }) => expect(g.HeroCtrl.getSealBasePower(seal)).toBe(power));

  test.each([
    { level: 0, strengthen: true, refine: true },
    { level: 1, strengthen: false, refine: true },
    { level: 2, strengthen: false, refine: false },
  ])('at level $level', ({ level, strengthen, refine }) => {
    carry(piece(2210410, {}, { quantity: 2 }));
    expect([g.HeroCtrl.checkSealStrengLevUpRed(2210410, level), g.HeroCtrl.checkSealJlUpRed(2210410, level)]).toEqual([strengthen, refine]);
  });

  test('cultivated seals are no material for refining', () => {
    carry(piece(2210410), piece(2210410, { mgLev: 1 }));
    expect(g.HeroCtrl.checkSealJlUpRed(2210410, 0)).toBe(false);
  });
});

test.each([
  { what: 'a better colour', seal: piece(2210410, { sealStren: 2 }), other: piece(2210510), better: true },
  { what: 'a worse colour', seal: piece(2210510), other: piece(2210410, { sealStren: 2 }), better: false },
  { what: 'an equal', seal: piece(2210410, { sealStren: 1 }), other: piece(2210410, { sealStren: 1 }), better: false },
  { what: 'a higher level', seal: piece(2210410, { sealRefine: 1 }), other: piece(2210410, { sealStren: 1 }), better: true },
  { what: 'another place', seal: piece(2210410), other: piece(2220410, { sealStren: 1 }), better: false },
])('a seal of the bag replaces the worn one: $what', ({ seal, other, better }) => {
  carry(other);
  expect(g.HeroCtrl.checkSealGhRed(seal)).toBe(better);
});

test.each([
  { lev: 60, mgLev: 0, can: true },
  { lev: 59, mgLev: 0, can: false },
  { lev: 60, mgLev: 1, can: false },
  { lev: 60, mgLev: 2, can: false },
])('the spirit of a seal at level $mgLev rises for a role at level $lev: $can', ({ lev, mgLev, can }) => {
  vi.mocked(g.RoleCtrl.getRoleInfo).mockReturnValue({ ...role, lev } as any);
  expect(g.HeroCtrl.checkMgRed(piece(2210410, { mgLev }))).toBe(can);
});

test('attributes of a spirit are joined by what they are, in the order of display', () => {
  const values = (first: Record<string, number>, second: Record<string, number>) =>
    g.HeroCtrl.getAttrLs(first, second).map(({ key, value }) => [key, value]);
  expect(values({ 11: 5, 13: 1 }, { 11: 7, 29: 2 })).toEqual([[13, 1], [11, 12]]);
  expect(values({}, { 11: 7, 29: 2 })).toEqual([[29, 2], [11, 7]]);
  expect(g.HeroCtrl.cActivate(11, 4, 29)).toEqual({ activate: false, lev: 30 });
});

test.each([
  { what: 'a better colour counts before the level', worn: { ysLev: 2 }, bag: [piece(2510410, { ysLev: 3 }), piece(2510510)], best: 1 },
  { what: 'the higher level of one colour', worn: { ysLev: 1 }, bag: [piece(2510510), piece(2510510, { ysLev: 1 }), piece(2510410)], best: 1 },
  { what: 'nothing beats the worn one', worn: { ysLev: 2 }, bag: [piece(2510410, { ysLev: 2 }), piece(2520510)], best: -1 },
])('the best jade: $what', ({ worn, bag, best }) => {
  carry(...bag);
  expect(g.HeroCtrl.gBestYs(1, piece(2510410, worn))).toBe(bag[best] ?? null);
  // The hero lacks a star for that place.
  expect(g.HeroCtrl.gBestYs(2)).toBeNull();
});

test.each([
  { what: 'what is missing', jade: { ysExp: 50 }, can: true },
  { what: 'too little', jade: { ysExp: 49 }, can: false },
  { what: 'the highest level', jade: { ysLev: 2 }, can: false },
])('two materials of 20 and a jade of 10 strengthen a jade: $what', ({ jade, can }) => {
  carry(piece(2600010, {}, { quantity: 2 }), piece(2510410));
  expect(g.HeroCtrl.gYsQhRed(1, piece(2510410, jade))).toBe(can);
});

test('stars raise attack and life of a mount by one rate, the others by another', () => {
  const hrsDt = piece(3100010, { hrsLv: 1, hrsStar: 1 });
  expect(g.HeroCtrl.gHrsAttr({ baseId: 3100010, hrsDt }).map(({ key, curValue }) => [key, curValue]))
    .toEqual([[99, 12], [13, 110], [11, 1100], [79, 60]]);
});

test.each([
  { what: 'one of a better colour', mount: piece(3100010), worn: [], suits: true },
  { what: 'one for other heroes', mount: piece(3100020), worn: [], suits: false },
  { what: 'one that the other place holds', mount: piece(3100030), worn: [piece(3100030, {}, { pos: 2 })], suits: false },
  { what: 'the same with more stars', mount: piece(3100010, { hrsStar: 1 }), worn: [piece(3100010, { hrsLv: 2 })], suits: true },
  { what: 'the same on a lower level', mount: piece(3100010, { hrsLv: 1 }), worn: [piece(3100010, { hrsLv: 2 })], suits: false },
  { what: 'a rare one that another hero wears', mount: piece(3100010), worn: [], elsewhere: [piece(3100010)], suits: false },
])('a mount of the bag for the first place: $what', ({ mount, worn, elsewhere = [], suits }) => {
  carry(mount);
  hero.horse_list = worn;
  vi.spyOn(g.HeroCtrl, 'getHeroDataByRealm').mockReturnValue([hero, { ...hero, id: 2, horse_list: elsewhere }] as any);
  expect(g.HeroCtrl.gHrsRdRed(hero, 1)).toBe(suits);
});

test.each([
  { what: 'the next level is paid for', mount: { hrsLv: 1, hrsStar: 1 }, can: true },
  { what: 'the highest level and star', mount: { hrsLv: 2, hrsStar: 1 }, can: false },
  { what: 'a star for two untrained copies', mount: { hrsLv: 2 }, copies: [{}, {}], can: true },
  { what: 'one of the copies is trained', mount: { hrsLv: 2 }, copies: [{}, { hrsLv: 1 }], can: false },
])('training of a mount: $what', ({ mount, copies = [], can }) => {
  carry(...copies.map(levels => piece(3100010, levels)));
  expect(g.HeroCtrl.gHrsTrnRed(piece(3100010, mount))).toBe(can);
});

test.each([
  { what: 'too few coins', level: 4, bag: [], can: false },
  { what: 'a copy and the universal material', level: 5, bag: [piece(7105020), piece(1000150)], can: true },
  { what: 'strengthened copies are no material', level: 5, bag: [piece(7105020, { weaponStren: 6 }), piece(1000150)], can: false },
  { what: 'the highest level', level: 75, bag: [], can: false },
])('strengthening a divine weapon: $what', ({ level, bag, can }) => {
  carry(...bag);
  expect(g.HeroCtrl.getShenBingStrengRed(105020, piece(7105020), level)).toBe(can);
});
