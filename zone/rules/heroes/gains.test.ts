import { expect, test } from 'vitest';
import { sideOf } from '../../battle/lineups.ts';
import { hero } from './heroes.ts';
import { Role } from '../../role.ts';
import { appraiseAll } from './roster.ts';

/** Alone, a hero has neither a halo nor a resonance. */
function withOne() {
  const role = new Role();
  role.heroes = [hero(1, 205010, { star: 10 })];
  role.lineups = { 1: [{ pos: 1, id: 1 }] };
  appraiseAll(role);
  return { role, one: role.heroes[0] };
}

test('a hero fights with all that he is shown to be worth', () => {
  const { role, one } = withOne();
  const plain = one.fc;
  role.handbook = [{ base_id: 205010, star: 8, max_star: 10 }];
  appraiseAll(role);
  expect(one.fc).toBeGreaterThan(plain);
  expect(sideOf(role).fc).toBe(one.fc);
});

type One = ReturnType<typeof withOne>;

test.each<[string, (own: One) => unknown]>([
  ['his level', ({ one }) => one.lev++],
  ['what he wears', ({ one }) => one.eqm_list.push({ id: 1, base_id: 5009010, pos: 1, exattr: [] })],
  ['what strengthens that', ({ one }) => one.jade_list[0].exattr[0].value++],
  ['an art of his guild', ({ role }) => role.arts.levels = role.arts.levels.map(level => level + 6)],
  ['a skin that he doesn\'t wear', ({ role }) => role.hero_skins.push({ base_id: 205010, skin_id: 1, expire: 0 })],
  ['his player\'s realm', ({ role }) => role.realm_lv++],
])('he is worth more by %s, from the next request on', (_, change) => {
  const own = withOne();
  own.one.jade_list.push({ id: 2, base_id: 2510410, pos: 1, exattr: [{ type: 7, target: 0, value: 1, desc: '' }] });
  appraiseAll(own.role);
  const before = own.one.fc;
  change(own);
  appraiseAll(own.role);
  expect(own.one.fc).toBeGreaterThan(before);
});
