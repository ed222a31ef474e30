import { expect, test } from 'vitest';
import { lead, meet } from '../../../test/meet.ts';
import { ECebType } from '../../../src/core/lists/EmbattleConst.ts';
import { amount } from '../../rules/amount.ts';
import { hero, heroIds } from '../../rules/heroes/heroes.ts';
import type { Role } from '../../role.ts';

const at = (day: number, hour = 0, minute = 0) => new Date(2026, 0, day, hour, minute).getTime() / 1000;
const [monday, tuesday, wednesday, saturday, sunday] = [12, 13, 14, 17, 18];
const ticket = 1000110;

/** Players with eighteen heroes, in a zone that opened on Monday the 5th. */
function gather(levels: readonly number[]) {
  const met = meet(levels);
  for (const role of met.roles) {
    lead(role);
    role.heroes.push(...heroIds.filter(id => !role.heroes.some(one => one.base_id === id)).slice(0, 14).map((id, index) => hero(100 + index, id, { lev: 40 })));
    role.gain([{ base_id: ticket, num: 30 }]);
  }
  return { ...met, until: (moment: number) => met.wait(moment - met.zone.seconds) };
}

const lettersOf = ({ letters }: Role) => letters.filter(({ subject }) => subject.startsWith('群英会')).map(({ subject, items, assets }) => ({ subject, items, assets }));

test('it is open on its three days only, and on Saturday evening its prizes come', () => {
  const { roles: [role, novice], ask, until } = gather([64, 63]);
  const tops: number[] = [];
  const states = ([[monday, 12], [tuesday, 0], [wednesday, 0], [saturday, 22], [saturday, 23], [sunday, 12]] as const).map(([day, hour]) => {
    until(at(day, hour));
    const { status, open_time, end_time, enemy_list } = ask(role, 31801, {});
    if (day === tuesday) {
      const [{ index: order, id }] = enemy_list;
      expect([ask(novice, 31802, { order, id }).msg, ask(role, 31802, { order: 2, id }).msg]).toEqual(['群英会尚未开启', '只能挑战匹配到的对手']);
      expect(ask(role, 31802, { order, id })[1].record.combat_list).toHaveLength(3);
    } else if (!status) {
      expect(ask(role, 31802, { order: 1, id: amount(1) }).msg).toBe('活动未开启');
    }
    tops.push(ask(role, 31813, {}).rank_list[0].point);
    return [status, status ? end_time : open_time];
  });
  expect(states).toEqual([[0, at(tuesday)], [1, at(saturday, 23)], [0, at(15)], [1, at(saturday, 23)], [0, at(20)], [0, at(20)]]);
  // Whom the letter puts before him, the hall does too.
  expect(tops[5]).toBe(tops[4]);
  const invitation = { subject: '群英会开启', items: [expect.objectContaining({ base_id: ticket, quantity: 9 })], assets: [] };
  const box = { subject: '群英会宝箱', items: [], assets: [{ type: 72, val: 100 }] };
  const prize = { subject: '群英会排名奖励', items: [], assets: [expect.objectContaining({ type: 72 }), expect.objectContaining({ type: 17 })] };
  expect([lettersOf(role), lettersOf(novice)]).toEqual([[invitation, box, invitation, prize], []]);
});

test('a challenge takes three tickets and opens a box; nobody gets anything twice, or for nothing', () => {
  const { roles: [role], ask, until } = gather([64]);
  until(at(tuesday, 12));
  const [{ index: order, id }] = ask(role, 31801, {}).enemy_list;
  expect(ask(role, 31806, { num: 1 }).msg).toBe('尚不可领取');
  const [, { record: outcome }] = ask(role, 31802, { order, id });
  const change = outcome.all_result === 1 ? 15 : -10;
  expect([role.count(ticket), outcome.s_point_change, role.three_teams.point]).toEqual([27, change, 1000 + change]);
  expect([ask(role, 31806, { num: 1 }).status, ask(role, 31806, { num: 1 }).msg, role.reputation]).toEqual([1, '尚不可领取', 150]);
  const [champion] = ask(role, 31811, {}).top_rank_list;
  const worship = { rank: 1, id: champion.id };
  expect([ask(role, 31812, worship).res, ask(role, 31812, worship).msg, ask(role, 31802, { order: 1, id: champion.id }).msg])
    .toEqual([1, '本周已膜拜过这位道友', '只能挑战匹配到的对手']);
  const [{ id: match, role_list }] = ask(role, 31809, {}).list;
  expect([role_list[0].change_point, ask(role, 31810, { id: match }).his_list.length]).toEqual([change, 3]);
  // Without heroes for it a team has lost: that counts, though there is nothing to watch.
  role.heroes = role.heroes.slice(0, 6);
  const [other] = ask(role, 31801, {}).enemy_list;
  const [, { record: { combat_list } }] = ask(role, 31802, { order: other.index, id: other.id });
  const bouts = ask(role, 31810, { id: ask(role, 31809, {}).list[0].id }).his_list;
  expect(bouts.map(({ record_id, role_list: [own] }: any) => [record_id.dataNum > 0, own.result]))
    .toEqual([[true, Number(combat_list[0].result === 1)], [false, 0], [false, 0]]);
  role.spend(ticket, 22);
  const [next] = ask(role, 31801, {}).enemy_list;
  expect(ask(role, 31802, { order: next.index, id: next.id }).msg).toBe('演武令不足');
});

test('who has challenged others is attacked himself, and reads of it', () => {
  const { roles: [role], ask, until } = gather([64]);
  until(at(tuesday, 12));
  const [{ index: order, id }] = ask(role, 31801, {}).enemy_list;
  ask(role, 31802, { order, id });
  const before = role.three_teams.point;
  until(at(tuesday, 12, 1));
  until(at(tuesday, 12, 20));
  const [{ result, role_list: [attacker, own] }] = ask(role, 31809, {}).list;
  const hasWon = own.result === 1;
  expect([ask(role, 31801, {}).log_read_st, role.reminders.some(({ type }) => type === 5), result, own.point - before])
    .toEqual([0, true, hasWon ? 3 : 4, hasWon ? 10 : -10]);
  expect(attacker.name).not.toBe(role.name);
  ask(role, 31808, {});
  expect(ask(role, 31801, {}).log_read_st).toBe(1);
});

test('a hidden team keeps its heroes to itself, and its mark goes with it to another place', () => {
  const { roles: [role], ask, until } = gather([64]);
  until(at(tuesday, 12));
  const teams = ask(role, 31820, { type: 2 }).embattle_list as { type: number; s_hero_list: { id: number; pos: number }[] }[];
  const list = teams.map(({ type, s_hero_list }, index) => ({ type, pos_list: s_hero_list.map(({ id, pos }) => ({ id, pos })), is_hide: Number(index < 2) }));
  const twice = list.map(one => ({ ...one, pos_list: list[0].pos_list }));
  expect([ask(role, 31815, { type: 2, list: twice }).res, ask(role, 31815, { type: 1, list }).res, ask(role, 31815, { type: 2, list }).res]).toEqual([0, 0, 1]);
  ask(role, 31817, { type1: ECebType.type29, type2: ECebType.type31 });
  // Who isn't among the best twenty hides one.
  const after = ask(role, 31820, { type: 2 }).embattle_list as { is_hide: number; s_hero_list: { id: number }[] }[];
  expect([after.map(one => one.is_hide), after[2].s_hero_list[0].id]).toEqual([[0, 0, 1], list[0].pos_list[0].id]);
  const [{ index: order, id }] = ask(role, 31801, {}).enemy_list;
  const [rival] = ask(role, 31819, { order, id }).combat_list;
  expect(rival.embattle_list.filter((one: { is_hide: number }) => one.is_hide)).toEqual([expect.objectContaining({ fc: 0, s_hero_list: [] })]);
});
