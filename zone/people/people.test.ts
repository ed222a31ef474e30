import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { faultOf } from '../rules/names.ts';
import { peopleOf } from './people.ts';
import { Role } from '../role.ts';
import { Store } from '../server/store.ts';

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
