import { expect, test } from 'vitest';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { meet } from '../../../test/meet.ts';
import { amount } from '../../rules/amount.ts';
import { did } from '../../rules/deeds.ts';
import { teamGains } from '../../rules/social/teams/levels.ts';
import type { Role } from '../../role.ts';

const day = 24 * 3600;
const addressOf = ({ rid: role_id, zone_id: server_id }: Readonly<Role>) => ({ role_id, server_id });

/** One has founded a team, and the other has joined it. */
function pair() {
  const met = meet([45, 45, 45]);
  const { roles: [captain, other], ask, wait } = met;
  captain.vip_lev = 1;
  wait(0);
  ask(captain, 32102, { name: '清风明月' });
  ask(other, 32107, { type: 1, id: captain.rid });
  ask(captain, 32109, { type: 1, ...addressOf(other) });
  return met;
}

const teamOf = ({ ask }: ReturnType<typeof meet>, role: Role) => ask(role, 32101, {})[0].record;

test('two players: one founds a team, the other applies and is taken; both have a bonus, until they part', () => {
  const met = pair();
  const { roles: [captain, other, third], ask } = met;
  expect(teamOf(met, other)).toMatchObject({ name: '清风明月', id: captain.rid, member_list: [{ role_name: captain.name }, { role_name: other.name }] });
  expect([teamGains(other), teamGains(third)]).toEqual([{ 11: 50, 13: 10 }, {}]);
  // Nobody else comes in, and the captain can't go while the other one is there.
  expect([ask(third, 32107, { type: 1, id: captain.rid }).msg, ask(captain, 32104, { type: 1 }).msg, ask(captain, 32104, { type: 3 }).msg])
    .toEqual(['小队已满员', '当前小队内有其他仙师，无法解除', '队长不能退出，只能解除仙缘']);
  ask(captain, 32104, { type: 2 });
  expect([teamOf(met, other).id.dataNum, teamOf(met, captain).member_list.length, teamGains(other)]).toEqual([0, 1, {}]);
  ask(captain, 32104, { type: 1 });
  expect([teamOf(met, captain).id.dataNum, captain.team_level]).toEqual([0, -1]);
});

test.each([
  ['without a rank', { vip_lev: 0 }, '仙师阶级1才可创建仙缘'], ['too early', { lev: 39 }, '仙缘尚未开启'], ['with a name that is taken', {}, '名字已被使用'],
])('nobody founds a team %s', (_, more, msg) => {
  const { roles: [role], ask } = meet([45]);
  Object.assign(role, { vip_lev: 1 }, more);
  expect(ask(role, 32102, { name: '松风明月' }).msg).toBe(msg);
});

test('both work at the tasks; each takes the reward, the points count once, and the box opens for both', () => {
  const { roles: [captain, other], ask, wait } = pair();
  const statusOf = (role: Role) => ask(role, 32120, {}).task_list.map((task: any) => task.status);
  for (const kind of [EType.araP, EType.tvlLs, EType.dayT, EType.qckF, EType.frnGf]) [captain, other].forEach((role, place) => did(role, kind, place ? 15 : 5));
  expect([statusOf(captain), statusOf(other)]).toEqual([[1, 1, 1, 1, 1, 0], [1, 1, 1, 1, 1, 0]]);
  const take = (role: Role, id: number) => ask(role, 32121, { id }).res;
  expect([take(other, 1), take(other, 1), take(captain, 1), take(captain, 6)]).toEqual([1, 0, 1, 0]);
  expect(ask(captain, 32101, {})[0].record).toMatchObject({ score: 20, member_list: [{ daily_score: 5 }, { daily_score: 15 }] });
  expect(ask(captain, 32122, {}).res).toBe(0);
  for (const id of [2, 3, 4, 5]) take(captain, id);
  const before = other.gold;
  expect([ask(other, 32122, {}).score, ask(other, 32122, {}).res, ask(captain, 32122, {}).res, other.gold - before]).toEqual([0, 0, 1, 40]);
  // Who leaves takes nothing along, and finds no second reward elsewhere.
  ask(other, 32104, { type: 3 });
  expect(statusOf(other)).toEqual([0, 0, 0, 0, 0, 0]);
  ask(other, 32107, { type: 1, id: captain.rid });
  ask(captain, 32109, { type: 1, ...addressOf(other) });
  expect([statusOf(other)[0], take(other, 1)]).toEqual([2, 0]);
  wait(day);
  expect([statusOf(other), ask(captain, 32101, {})[0].record.member_list[0]]).toMatchObject([[0, 0, 0, 0, 0, 0], { daily_score: 0 }]);
});

test("the zone's people: a captain takes who applies within a minute, others follow invitations, and somebody hears an open one", () => {
  const { roles: [guest, host], ask, wait } = meet([45, 45]);
  host.vip_lev = 1;
  wait(0);
  // One of them has invited him.
  expect([ask(guest, 32105, {}).invite_list.length, ask(guest, 32101, {}).length]).toEqual([1, 2]);
  const { immortal_fate_list: teams, total } = ask(guest, 32100, { page: 1, num: 100 });
  expect([total, teams.at(-1).member_list.length]).toEqual([24, 2]);
  ask(guest, 32107, { type: 1, id: teams[0].id });
  wait(60);
  expect(ask(guest, 32101, {})[0].record.member_list.map((one: any) => one.role_name)).toEqual([teams[0].member_list[0].role_name, guest.name]);
  ask(host, 32102, { name: '虚位以待' });
  ask(host, 32104, { type: 4 });
  wait(45);
  expect(ask(host, 32106, {}).apply_list.length).toBe(1);
  expect(ask(host, 32109, { type: 2, server_id: 0, role_id: amount(0) })).toBeUndefined();
  const [{ zone_id: server_id, role_id }] = ask(host, 32103, { type: 2 }).list;
  expect([ask(host, 32106, {}).apply_list, ask(host, 32108, { type: 2, list: [{ server_id, role_id }] }).res]).toEqual([[], 1]);
  wait(60);
  expect(ask(host, 32101, {})[0].record.member_list.length).toBe(2);
});
