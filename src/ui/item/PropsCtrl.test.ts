/*
 * Checks how the props controller reads rewards, searches and counts the bag, counts currencies,
 * decides whether costs can be paid, and picks pictures for qualities. Before each test the game
 * is ended and its rooms opened again, and the tables come from a small set defined here, apart
 * from the real table of currencies. The tests then fill the bag or replace the role's record
 * themselves, and ask the controller through `g`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import currencies from '../../../resource/config/game/assets_data.json';
import { endGame } from '../../engine/end.ts';
import { IEquipAttrType } from '../../core/global/ComCt.ts';
import { g, openRooms } from '../../core/g.ts';
import { rooms } from '../../rooms.ts';
import * as Props from './PropsConst.ts';

const kind = (group: number, type: number, more = {}) => ({ group, type, ...more });
/**
 * Only these two tables exist for the tests; asking for another name gives undefined. Kind 999,
 * used below, is left out on purpose of the search test.
 */
const tables: Record<string, any> = {
  assets_data_json: currencies,
  item_data_json: { get_data: {
    110: kind(1, 1), 120: kind(1, 2), 130: kind(22, 1, { realm: 2 }), 140: kind(22, 1, { realm: 3, attr: {} }),
  } },
};

type Level = keyof typeof IEquipAttrType;

/** An entry of the bag; its levels are by the names of their kinds. */
const entry = (id: number, base_id: number, quantity = 1, { bind = 0, ...levels }: Partial<Record<'bind' | Level, number>> = {}) => ({
  id, base_id, quantity, bind,
  exattr: Object.entries(levels).map(([name, value]) => ({ type: IEquipAttrType[name as Level], value })),
}) as any;

beforeEach(() => {
  // The tests push entries with the same ids and count them exactly, so each must start from an
  // empty bag.
  endGame();
  openRooms(...rooms);
  vi.spyOn(g.ResMgr, 'getDefaultRes').mockImplementation(name => tables[name]);
});

// The order in a text depends on its first field: "coin,500,1" gives the amount second, while
// "1000160,1,2" gives `bind` second and the amount third. Spaces in front and a unit behind the
// number are dropped. For the label `item` the base id is taken from `icon`, here 1000290, as
// `base_id` is 0.
test.each([
  { source: null, reward: null },
  { source: '', reward: null },
  { source: { num: 5 }, reward: null },
  { source: 'coin,500,1', reward: { base_id: 4, bind: 0, quantity: 500 } },
  { source: '1000160,1,2', reward: { base_id: 1000160, bind: 1, quantity: 2 } },
  { source: ' 1000160,0,2枚', reward: { base_id: 1000160, bind: 0, quantity: 2 } },
  {
    source: { label: 'item', base_id: 0, icon: 1000290, bind: 1, num: 3 },
    reward: { base_id: 1000290, bind: 1, quantity: 3, label: 'item' },
  },
  { source: { label: 'contribution', num: 100 }, reward: { base_id: 9, bind: 0, quantity: 100, label: 'contribution' } },
  { source: { label: 'artifact_soul', num: 4500 }, reward: { base_id: 16, bind: 1, quantity: 4500, label: 'artifact_soul' } },
  { source: { label: 'nothing known', num: 1 }, reward: { base_id: 0, bind: 1, quantity: 1, label: 'nothing known' } },
])('$source is the reward $reward', ({ source, reward }) => {
  expect(g.PropsCtrl.getRewardVo(source)).toEqual(reward);
});

test('a text in brackets is a list of rewards', () => {
  const counts = (text: string) => g.PropsCtrl.getRewardListByReward(text).map(one => [one!.base_id, one!.quantity]);
  expect(counts('[{72,1,50},{coin,7}]')).toEqual([[72, 50], [4, 7]]);
  expect([counts('[]'), counts('')]).toEqual([[], []]);
});

test('the bag is searched by kinds of items; an entry of an unknown kind is passed over', () => {
  g.BackpackCtrl.gBagData()
    .push(entry(1, 999), entry(2, 110, 5, { bind: 1 }), entry(3, 120), entry(4, 110, 7), entry(5, 130), entry(6, 140));
  const ids = (found: { id: number }[]) => found.map(one => one.id);
  const { PropsCtrl } = g;
  // Without a type the whole group 1 is found; type 2 leaves only entry 3.
  expect([ids(PropsCtrl.findGoodsByGroupAndType(1)), ids(PropsCtrl.findGoodsByGroupAndType(1, 2))]).toEqual([[2, 3, 4], [3]]);
  // The list names the groups to leave out, so the two of group 22 remain.
  expect(ids(PropsCtrl.filterGoodsByGroupList([1]))).toEqual([5, 6]);
  expect(ids(PropsCtrl.findSealGoodsByGroupAndTypeAndRealm(22, 1, 3))).toEqual([6]);
  expect([1, 2].map(realm => PropsCtrl.findSealGoodsByGroupAndTypeAndRealm2(22, 1, realm))).toEqual([false, true]);
  // Both stacks of 110 make 5 + 7 = 12; asking for `bind` 0 leaves out the bound 5.
  expect([PropsCtrl.findGoodsNum(110), PropsCtrl.findGoodsNum(110, 0)]).toEqual([12, 7]);
  // The first matching entry gives the id, and 0 means none. The method is passed to `map` on its
  // own, so it must work without its object.
  expect([110, 150].map(PropsCtrl.findGoodsId)).toEqual([2, 0]);
});

test('what was grown, deployed or named is no material', () => {
  g.BackpackCtrl.gBagData()
    .push(entry(1, 130, 2), entry(2, 130, 1, { sealStren: 1 }), entry(3, 130, 1, { mgLev: 1 }), entry(4, 130, 3, { sealRefine: 0 }));
  // Entries 1 and 4 give 2 + 3 = 5. A level of 0 counts as not grown, so entry 4 stays in.
  expect(g.PropsCtrl.findSealGoodsNum(130)).toBe(5);
  const animal = (id: number, star = 0, level = 1) => entry(id, 160, 1, { godStren: level, godStar: star });
  g.BackpackCtrl.gGodData().push(animal(1), animal(2), animal(3), animal(4, 1), animal(5, 0, 2));
  g.GACtrl.posLs = [{ id: 2, pos: 1 }];
  // Animal 2 is deployed, 4 has a star, 5 is at level 2, and 1 is the one named in the call; only
  // 3 is left.
  expect(g.PropsCtrl.findGodAnimalNum(160, 1)).toBe(1);
});

test('currencies are counted by the role, tickets and other items by the bag', () => {
  const amounts = () => Object.keys(currencies.assets_data).map(id => g.PropsCtrl.getGoodsNumByBaseId(Number(id)));
  g.BackpackCtrl.gBagData().push(entry(1, Props.BASE_ID_GJ_RECRUIT_ID, 3), entry(2, 110, 4));
  expect(new Set(amounts())).toEqual(new Set([0]));
  // Each field of the role holds the number of its currency: so the table and the role must mean the same.
  const role = Object.fromEntries(Object.entries(currencies.assets_data).map(([id, { label }]) => [label, Number(id)]));
  // Each field now holds its own currency's id, so `coin` is 4. Reading a wrong field would give a
  // number that differs from the id asked for.
  vi.spyOn(g.RoleCtrl, 'getRoleInfo').mockReturnValue(role as any);
  // This score is kept outside the role, so it gets its own id here to pass the same comparison.
  g.SwingGiftCtrl.getCurlModel().scmd19313Data = { score: Props.BASE_ID_TZJF } as any;
  const counted = Object.keys(currencies.assets_data).filter((id, index) => amounts()[index] === Number(id));
  expect(counted.length).toBe(27);
  // A currency may give its own id or 0. Any other amount would appear here but not in `counted`.
  expect(amounts().filter(amount => amount)).toEqual(counted.map(Number));
  expect(g.PropsCtrl.getNumVlaueByMoneyBaseId(Props.BASE_ID_GJ_RECRUIT_ID)).toBe(3);
});

// A missing list can't be paid, an empty one can. Null entries and base id 0 are passed over, and
// having exactly the amount is enough: 1000 coins pay 1000, not 1001.
test.each([
  { costs: null, can: false },
  { costs: [], can: true },
  { costs: [null, { base_id: 0, quantity: 9 }, { base_id: 110, quantity: 4 }, { base_id: 4, quantity: 1000 }], can: true },
  { costs: [{ base_id: 110, quantity: 4 }, { base_id: 4, quantity: 1001 }], can: false },
  { costs: [{ base_id: 110, quantity: 5 }], can: false },
])('whether $costs can be paid: $can', ({ costs, can }) => {
  vi.spyOn(g.RoleCtrl, 'getRoleInfo').mockReturnValue({ coin: 1000 } as any);
  g.BackpackCtrl.gBagData().push(entry(1, 110, 4));
  expect(g.PropsCtrl.checkReachRewardVoList(costs as any)).toBe(can);
});

test('qualities outside the usual ones have pictures and styles too', () => {
  const { getQualityByColor, getHeroQualityByColor, getHeroItemBgByColor, getHeroQuality } = g.PropsCtrl;
  // 7 falls back to the picture of 1, but 888 to that of 6.
  expect([0, 6, 7, 888].map(getQualityByColor)).toEqual(['sys_icon_djbg0', 'sys_icon_djbg6', 'sys_icon_djbg1', 'sys_icon_djbg6']);
  expect([-1, 1, 999, 8, 888, 0].map(getHeroQualityByColor))
    .toEqual(['sys_bg_wujiang3', 'sys_bg_wujiang3', 'sys_bg_wujiang3', 'sys_bg_wujiang8', 'sys_bg_wujiang888', undefined]);
  expect([-1, 2].map(getHeroItemBgByColor)).toEqual(['sys_bg_wjitem0', 'sys_bg_wjitem3']);
  // Here 6 and 10 both become 6, while 11 becomes 7 and 16 becomes 8.
  expect([5, 6, 10, 11, 16].map(getHeroQuality)).toEqual([5, 6, 6, 7, 8]);
  expect([0, 6, 7].map(Props.getItemLbStyle)).toEqual(['itemColor1', 'itemColor6', 'itemColor1']);
});
