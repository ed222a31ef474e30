import { expect, test } from 'vitest';
import type { Zone } from '../zone.ts';
import { call, isHere, listed } from './listed.ts';
import { peopleOf } from './people.ts';

const hours = (count: number) => ({ seconds: 1_800_000_000 + count * 3600 }) as Zone;

test('invented people come and go by the hour, and come when somebody calls', () => {
  const people = peopleOf(1);
  const here = people.filter(one => isHere(one, hours(0))).length;
  expect(here).toBeGreaterThan(people.length / 2);
  const away = people.find(one => !isHere(one, hours(0)))!;
  const { online, offline_time } = listed(away, hours(0));
  expect(online).toBe(0);
  expect(hours(0).seconds - offline_time).toBeLessThan(12 * 3600);
  call(away, hours(0));
  expect(listed(away, hours(0))).toMatchObject({ online: 1, is_online: 1, offline_time: 0 });
});
