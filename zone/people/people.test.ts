import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { meet } from '../../test/meet.ts';
import { faultOf } from '../rules/names.ts';
import { isPerson, peopleOf } from './people.ts';
import { Role } from '../role.ts';
import { Store } from '../server/store.ts';
import { passTime } from '../server/time.ts';

let folder: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'zone-'));
});

afterEach(() => rmSync(folder, { recursive: true }));

test('the same people live in a zone each time, beside its players: what happened to one of them stays, and only he is written', async () => {
  const store = new Store(folder);
  const player = store.add(Object.assign(new Role(), { zone_id: 1 }));
  const [first, second] = store.inhabitants(1).filter(one => one !== player);
  store.find(first.rid)!.gold = 77;
  await store.close();
  expect(readdirSync(folder).toSorted()).toEqual([`${player.rid.dataStr}.json`, `${first.rid.dataStr}.json`].toSorted());

  const again = new Store(folder);
  expect([again.find(first.rid)!.gold, again.find(second.rid)]).toEqual([77, second]);
  expect(again.all().map(one => one.rid)).toEqual([player.rid]);
  expect([faultOf(first.name, { zone_id: 1 }, again), again.inhabitants(1).length]).toEqual(['名字已被使用', peopleOf(1).length + 1]);
});

test('the people of a zone grow with its days and with its players, some steps ahead of them; what has happened to one stays', () => {
  const { zone, wait } = meet([1]);
  wait(0);
  const people = () => zone.store.inhabitants(1).filter(isPerson);
  const highest = () => Math.max(...people().map(({ lev }) => lev));
  const [first] = people().toSorted((one, other) => other.lev - one.lev);
  zone.store.find(first.rid)!.gold = 77;
  const heights = [highest()];
  // Somebody comes who has outrun the calendar.
  passTime(zone.store.add(Object.assign(new Role(), { zone_id: 1, lev: 50 })), zone);
  for (const days of [0, 30, 200]) {
    wait(days * 24 * 3600);
    heights.push(highest());
  }
  expect(heights).toEqual([35, 65, 90, 110]);
  expect([zone.store.look(first.rid)!.gold, zone.store.look(first.rid)!.lev > 100, people().length]).toEqual([77, true, peopleOf(1).length]);
});
