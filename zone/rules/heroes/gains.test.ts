import { expect, test } from 'vitest';
import { sideOf } from '../../battle/lineups.ts';
import { hero } from './heroes.ts';
import { Role } from '../../role.ts';
import { appraiseAll } from './roster.ts';

test('a hero fights with all that he is shown to be worth', () => {
  const role = new Role();
  // Alone, he has neither a halo nor a resonance.
  role.heroes = [hero(1, 205010, { star: 10 })];
  role.lineups = { 1: [{ pos: 1, id: 1 }] };
  const [plain] = role.heroes.map(({ fc }) => fc);
  role.handbook = [{ base_id: 205010, star: 8, max_star: 10 }];
  appraiseAll(role);
  expect(role.heroes[0].fc).toBeGreaterThan(plain);
  expect(sideOf(role).fc).toBe(role.heroes[0].fc);
});
