import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { meet } from '../../../test/meet.ts';
import { openZone } from '../../index.ts';
import { Role } from '../../role.ts';
import { passTime } from '../../server/time.ts';

const day = 24 * 3600;

test('two players: one hands out an envelope, both get one share each, and all of them are worth what it held', () => {
  const { roles: [giver, other], ask, wait } = meet([20, 20]);
  wait(0);
  giver.gain([{ base_id: 2700020, num: 1 }]);
  const item_id = giver.items.find(one => one.base_id === 2700020)!.id;
  const hand = () => ask(giver, 31704, { item_id, mark: '同喜' }).res;
  expect([hand(), hand()]).toEqual([1, 0]);
  const { id, type } = ask(other, 31701, {}).list.at(-1);
  const take = (role: typeof other) => ask(role, 31702, { id, type }).res;
  expect([take(other), take(other), take(giver), ask(other, 31701, {}).list.at(-1)]).toMatchObject([1, 0, 1, { status: 1, mark: '同喜' }]);
  const { get_list, left_num, total_num } = ask(other, 31700, { id });
  expect([get_list.map((one: any) => one.cash), left_num, total_num]).toEqual([[other.gold - 1000, giver.gold - 1000], 8, 10]);
  expect(ask(other, 31705, {}).luck_list.length).toBeGreaterThan(1);
});

test("the zone's people hand out three a day and take shares themselves; five of a kind may be opened, and midnight begins anew", () => {
  const { roles: [role], ask, wait } = meet([20]);
  wait(13.9 * 3600);
  const people = ask(role, 31701, {}).list;
  expect([people.length, people.every((one: any) => one.status === 0)]).toEqual([3, true]);
  expect(ask(role, 31700, { id: people[0].id }).get_list.length).toBe(6);
  role.gain([{ base_id: 2700010, num: 3 }]);
  for (const _ of [1, 2, 3]) ask(role, 31704, { item_id: role.items.find(one => one.base_id === 2700010)!.id, mark: '' });
  const results = ask(role, 31701, {}).list.map(({ id, type }: any) => ask(role, 31702, { id, type }).res);
  expect([results, ask(role, 31701, {}).remain_num_list]).toEqual([[1, 1, 1, 1, 1, 0], [{ item_type: 1, remain_num: 0 }, { item_type: 2, remain_num: 5 }, { item_type: 3, remain_num: 5 }]]);
  wait(day / 24);
  expect([ask(role, 31701, {}).list.length <= 1, ask(role, 31701, {}).remain_num_list[0].remain_num]).toEqual([true, 5]);
});

test('a zone that begins anew still has what was handed out, and gives nobody a second share', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'zone-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const begin = () => openZone({ folder, now: () => new Date(2026, 0, 5, 23).getTime() });
  let zone = begin();
  const { rid } = zone.store.add(Object.assign(new Role(), { zone_id: 1, lev: 20 }));
  const see = () => {
    const role = zone.store.find(rid)!;
    passTime(role, zone);
    return { role, list: (zone.desk[31701]!(role, {}, zone) as any).list as any[] };
  };
  const { role, list: [{ id, type }] } = see();
  role.gain([{ base_id: 2700020, num: 1 }]);
  zone.desk[31704]!(role, { item_id: role.items.find(one => one.base_id === 2700020)!.id, mark: '留给大家' }, zone);
  zone.desk[31702]!(role, { id, type }, zone);
  const { list } = see();
  await zone.close();
  zone = begin();
  expect(list).toMatchObject([{ status: 1 }, {}, {}, { mark: '留给大家' }]);
  expect(see().list).toEqual(list);
  await zone.close();
});
