import { expect, test } from 'vitest';
import { int64 } from '../../../../src/net/int64.ts';
import { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { pointsOf } from './ladder.ts';

test('who has begun the new season still counts in the last one with what he had at its end', () => {
  const role = Object.assign(new Role(), { rid: new int64(0, 1) });
  Object.assign(role.arena, { season: 3, point: 1050, final: 1500 });
  expect([2, 3].map(season => pointsOf(role, {} as Zone, season))).toEqual([1500, 1050]);
});
