/*
 * Three roles live in zone 1, and the table tries names on a newcomer there; the last test covers
 * another zone and a role's own name.
 */
import { expect, test } from 'vitest';
import { faultOf } from './names.ts';
import { Role } from '../role.ts';
import type { Store } from '../server/store.ts';

/** The last one was taken before there was a rule. */
const roles = ['云中鹤', 'Ann Lee', '雨\u200b师'].map(name => Object.assign(new Role(), { name, zone_id: 1 }));
/**
 * Only `inhabitants` exists here, the one method `faultOf` calls.
 */
const store = { inhabitants: (zoneId: number) => roles.filter(one => one.zone_id === zoneId) } as unknown as Store;
/**
 * This bare object is none of `roles`, so no name is left out as its own.
 */
const isFree = (name: string, zone_id = 1) => !faultOf(name, { zone_id }, store);

// The tower counts as one letter but 51 code points, over the 24 allowed.
test.each([
  ['eight letters', '一二三四五六七八', true],
  ['nine', '一二三四五六七八九', false],
  ['rare letters, which take two places each', '𠮷'.repeat(8), true],
  ['nothing to see', '\u3164\u2800', false],
  ['a name that is taken', '云中鹤', false],
  ['the same with a joiner', '云\u200d中鹤', false],
  ['the same as one that has a joiner', '雨师', false],
  ['another blank', 'Ann\u3000Lee', false],
  ['a line break', '云\n鹤', false],
  ['a mark that turns the direction', '\u202e鹤中云', false],
  ['towers of marks', `云${'\u0301'.repeat(50)}`, false],
])('a name of %s', (_, name, free) => expect(isFree(name)).toBe(free));

test('in another zone a name is free, and a role may keep its own', () => {
  // `roles[0]` itself must be passed: its own name is skipped by identity.
  expect([isFree('云中鹤', 2), faultOf('云中鹤', roles[0], store)]).toEqual([true, undefined]);
});
