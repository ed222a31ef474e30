import { expect, test } from 'vitest';
import { godAnimals } from '../../../desks/companions/godAnimals.ts';
import { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { item } from '../../items.ts';
import { search } from './draws.ts';
import { chances } from './tables.ts';

const zone = { seconds: 1_800_000_000, now: () => 1_800_000_000_000 } as unknown as Zone;

test('searches bring what players read, and one of the best with the sixtieth at the latest', () => {
  const role = new Role();
  search(role, zone);
  const count = 10_000;
  const found = Array.from({ length: count }, () => search(role, zone));
  const best = chances.filter(one => one.award_type === 1).map(one => one.item_id);
  let [longest, since] = [0, 0];
  for (const { base_id } of found) {
    since = best.includes(base_id) ? 0 : since + 1;
    longest = Math.max(longest, since);
  }
  expect(longest).toBeLessThan(60);
  for (const tier of [3, 4]) {
    const rows = chances.filter(one => one.award_type === tier);
    const share = found.filter(({ base_id }) => rows.some(one => one.item_id === base_id)).length / count * 100;
    expect(Math.abs(share - rows.reduce((sum, one) => sum + parseFloat(one.prob), 0))).toBeLessThan(2.5);
  }
});

test('god animals from before keep their kind under its new id, also in the shops, and nothing else changes', () => {
  const ware = { pos: 1, base_id: 1300060, bind: 0, num: 1, lable: 'explore', price: 900, discount: 0, is_buy: 0 };
  const role = Object.assign(new Role(), {
    god_animals: [{ ...item(10, 13040020), base_id: 1300020, color: 6 }], items: [item(11, 1400020, { color: 6 }), item(12, 3313010)],
    drawn_shops: { 2: { day: 1, draws: 0, freeUsed: 0, since: 0, list: [ware, { ...ware, base_id: 1400010 }] } },
  });
  for (let times = 0; times < 2; times++) godAnimals.mend(role);
  expect([...role.god_animals, ...role.items]).toEqual([item(10, 13040020), item(11, 1400020), item(12, 3313010)]);
  expect(role.drawn_shops[2].list.map(({ base_id }) => base_id)).toEqual([13040060, 1400010]);
});
