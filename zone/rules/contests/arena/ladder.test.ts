import { expect, test } from 'vitest';
import { meet } from '../../../../test/meet.ts';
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

test('the ranks of a season are those of nine on its last evening: what somebody gains later counts no more, and he is paid once', () => {
  const { zone, roles: [role], wait } = meet([30]);
  const [hour, day] = [3600, 24 * 3600];
  renew(role, zone);
  Object.assign(role.arena, { total: 1, ever: 1, point: 1500 });
  const paid = () => role.letters.filter(({ subject }) => subject === '斗仙台赛季奖励').length;
  wait(6 * day + 10 * hour);
  expect([paid(), pointsOf(role, zone, 1)]).toEqual([0, 1500]);
  wait(hour);
  role.arena.point = 1600;
  expect([paid(), pointsOf(role, zone, 1), pointsOf(role, zone)]).toEqual([1, 1500, 1600]);
  wait(day);
  expect([paid(), pointsOf(role, zone, 1), pointsOf(role, zone)]).toEqual([1, 1500, 1120]);
});

test('who is away while two seasons end is paid for the days of the first by what he had then', () => {
  const { zone, roles: [role], wait } = meet([30]);
  const day = 24 * 3600;
  renew(role, zone);
  Object.assign(role.arena, { total: 1, ever: 1, point: 2500 });
  wait(15 * day);
  const { assets } = role.letters.find(({ subject }) => subject === '斗仙台每日排名奖励')!;
  const prestige = 6;
  // The first place, then one behind the fortieth, and on the last day one behind the hundredth.
  expect(assets.find(({ type }) => type === prestige)!.val).toBe(7 * 260 + 7 * 170 + 120);
});
