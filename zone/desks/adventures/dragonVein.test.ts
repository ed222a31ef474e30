/*
 * Plays through the desk of the vein with one player and checks what the client is answered, which
 * levels the heroes then have, and what is paid. `enter` builds the player; its `ask` appraises
 * the roster after every command, so that `lev` reads the levels that result from it. Each test is
 * one story: later lines rest on the slots, money and levels that earlier ones left.
 */
import { expect, test } from 'vitest';
import { meet } from '../../../test/meet.ts';
import { hero } from '../../rules/heroes/heroes.ts';
import { appraiseAll } from '../../rules/heroes/roster.ts';

/** A player with six heroes at the levels of their stars, and two whom he has left behind: one has few stars. */
function enter(levels: number[]) {
  const { roles: [role], ...met } = meet([70]);
  role.heroes = [
    ...[305020, 105020, 205030, 304020, 104010, 403010].map((id, place) => hero(place + 1, id, { lev: levels[place], star: 9, stage: 5 })),
    hero(7, 405010, { lev: 1, star: 5 }), hero(8, 203010, { lev: 12, star: 3 }),
  ];
  Object.assign(role, { hero_exp: 1e7, coin: 1e7, gold: 1000 });
  const ask = (command: any, request: object = {}) => {
    const reply = met.ask(role, command, request as never);
    appraiseAll(role);
    return Array.isArray(reply) ? reply.map((one: any) => one.command) : reply.msg || reply;
  };
  const state = () => {
    const { dragon_level, max_dragon_level, active_status, slot_num, envoy_list, slot_hero_list } = ask(12601);
    return { level: [dragon_level, max_dragon_level], active_status, slot_num, envoys: envoy_list.length, placed: slot_hero_list.map((one: any) => one.hero_id) };
  };
  return { ...met, role, ask, state, lev: (id: number) => role.heroes.find(one => one.id === id)!.lev };
}

test('a hero in a slot has the level of the weakest envoy, as far as his stars allow; taken out, his own again', () => {
  const { ask, lev, wait, role } = enter([100, 90, 90, 85, 72, 70]);
  expect(ask(12606, { index: 1, hero_id: 7 })).toEqual([12603, 12606]);
  ask(12606, { index: 2, hero_id: 8 });
  // The weakest of the six has 70. Hero 7 is lifted to it from 1, while hero 8 with his three
  // stars stops at 40.
  expect([lev(7), lev(8)]).toEqual([70, 40]);
  // His talents come with promotions, which he has to go through himself.
  role.gain([{ base_id: 1000050, num: 1000 }]);
  expect([ask(20005, { id: 7 }).res, role.heroes[6].stage]).toEqual([1, 2]);
  role.heroes[5].lev = 76;
  // With hero 6 at 76 the weakest is hero 5 at 72, so hero 7 goes from 70 to 72, still short of
  // the 80 that 12604 asks for.
  appraiseAll(role);
  expect([lev(7), ask(20004, { id: 7 }), ask(12606, { index: 3, hero_id: 7 }), ask(12604)]).toEqual([72, '该修士在龙脉槽位中已上阵', '灵枢尚未开启', '六位使者皆达80级，方可激活']);
  expect([ask(12607, { index: 1 }), lev(7), ask(12606, { index: 1, hero_id: 7 })]).toEqual([[12607, 12603], 1, '灵枢冷却中']);
  const { gold } = role;
  expect([ask(12609, { index: 1 }), gold - role.gold, ask(12606, { index: 1, hero_id: 7 })]).toEqual([[12609, 12603], 60, [12603, 12606]]);
  ask(12607, { index: 1 });
  // The rest ends at this very second: the desk refuses while `cd` is greater than now, not when
  // both are equal.
  wait(12 * 3600);
  expect([ask(12606, { index: 1, hero_id: 1 }), ask(12606, { index: 1, hero_id: 7 })]).toEqual(['该修士是龙脉使者', [12603, 12606]]);
});

test('with six envoys at level 80 the vein gets a level of its own: they move in before the others, and its level lifts all', () => {
  const { ask, state, lev, role } = enter([100, 95, 90, 85, 82, 80]);
  ask(12606, { index: 2, hero_id: 7 });
  expect(state()).toEqual({ level: [0, 80], active_status: 1, slot_num: 2, envoys: 6, placed: [0, 7] });
  expect(ask(12604)).toMatchObject({ res: 1 });
  expect(state()).toEqual({ level: [80, 180], active_status: 2, slot_num: 8, envoys: 0, placed: [1, 2, 3, 4, 5, 6, 0, 7] });
  const { coin } = role;
  // From 80 to 81 costs 93,000. Hero 1 keeps his own 100, hero 6 rises to 81, and hero 7 with his
  // five stars stays at 80.
  expect([ask(12605).dragon_level, coin - role.coin, lev(1), lev(6), lev(7)]).toEqual([81, 93_000, 100, 81, 80]);
  role.coin = 0;
  expect([ask(12605), lev(6), ask(12604)]).toEqual(['所需不足', 81, '六位使者皆达80级，方可激活']);
});

test('slots open one after another, for the items of the vein, or for jade', () => {
  const { ask, state, role } = enter([80, 80, 80, 80, 80, 80]);
  expect(ask(12608, { index: 4 })).toBe('不能开启此灵枢');
  role.gain([{ base_id: 1000420, num: 12 }]);
  // Slot 3 takes ten of the twelve items. The two left are too few for slot 4, which takes 150
  // jade instead and leaves them in the bag.
  expect([ask(12608, { index: 3 }).res, role.count(1000420), role.gold]).toEqual([1, 2, 1000]);
  expect([ask(12608, { index: 4 }).res, role.count(1000420), role.gold, state().slot_num]).toEqual([1, 2, 850, 4]);
});
