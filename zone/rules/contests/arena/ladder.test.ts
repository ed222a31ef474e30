import { expect, test } from 'vitest';
import { int64 } from '../../../../src/net/int64.ts';
import { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { pointsOf, renew } from './ladder.ts';

test('who has begun the new season still counts in the last one with what he had at its end', () => {
  const role = Object.assign(new Role(), { rid: new int64(0, 1) });
  Object.assign(role.arena, { season: 3, point: 1050, final: 1500 });
  expect([2, 3].map(season => pointsOf(role, {} as Zone, season))).toEqual([1500, 1050]);
});

test('a new day offers other rivals: those of yesterday have grown without him', () => {
  const zone = { now: () => Date.UTC(2026, 0, 6, 4), store: { world: { open_time: Date.UTC(2026, 0, 5) / 1000 } } } as Zone;
  const role = new Role();
  const { arena } = role;
  renew(role, zone);
  arena.offer = [new int64(0, 101)];
  renew(role, zone);
  expect(arena.offer).toHaveLength(1);
  renew(role, { ...zone, now: () => Date.UTC(2026, 0, 7, 4) } as Zone);
  expect(arena.offer).toEqual([]);
});
