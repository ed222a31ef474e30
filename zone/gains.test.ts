import { expect, test } from 'vitest';
import { sideOf } from './battle/lineups.ts';
import { handbookGains } from './handbook.ts';
import { hero, starStagesOf } from './heroes.ts';
import { Role } from './role.ts';
import { appraiseAll } from './roster.ts';

test('a hero fights with all that he is shown to be worth', () => {
  const role = new Role();
  // One alone has neither a halo nor a resonance.
  role.heroes = [hero(1, 205010, { star: 15 })];
  role.lineups = { 1: [{ pos: 1, id: 1 }] };
  role.handbook = [{ base_id: 205010, star: 8, max_star: 15 }];
  expect([handbookGains(role), starStagesOf(role.heroes[0])]).not.toContainEqual({});
  appraiseAll(role);
  const shown = Object.fromEntries(role.heroes[0].attr_list.map(({ key, value }) => [key, value]));
  expect(sideOf(role).fighters[0].attributes).toEqual(shown);
  expect(sideOf(role).fc).toBe(role.heroes[0].fc);
});
