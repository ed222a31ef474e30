import { expect, test } from 'vitest';
import { ERoundFightType } from '../../../src/core/lists/FightConst.ts';
import { lead, meet } from '../../../test/meet.ts';
import { friendsOf } from '../../people/friends.ts';
import type { Role } from '../../role.ts';

const day = 24 * 3600;
const addressOf = ({ rid: id, reg_pf: platform, zone_id }: Readonly<Role>) => ({ id, platform, zone_id });

test('two players: one applies, the other accepts; each gives once a day, and blocking ends it for both', () => {
  const { roles: [one, other], ask, wait } = meet([20, 20]);
  wait(0);
  expect([ask(one, 11804, addressOf(other)).res, ask(one, 11804, addressOf(other)).res, ask(other, 11811, {}).friend_request.length]).toEqual([1, 1, 3]);
  const accept = () => ask(other, 11805, { flag: 1, name: one.name, ...addressOf(one) }).map(({ command }: { command: number }) => command);
  expect([accept(), accept()]).toEqual([[11805], [11899, 11805]]);
  expect(ask(one, 11804, addressOf(other)).code).toBe(11800004);
  const give = () => ask(one, 11812, { ids: [{ id: other.rid }] }).res;
  const before = other.energy;
  const take = () => ask(other, 11813, { ids: [{ id: one.rid }] }).res;
  expect([give(), give(), take(), take(), other.energy - before]).toEqual([1, 0, 1, 0, 6]);
  wait(day);
  // Who hasn't come in yet still has what he got yesterday on his list.
  other.friendship.sent = [one.rid.dataNum];
  expect([give(), take()]).toEqual([1, 1]);
  expect([ask(other, 11806, addressOf(one)).flag, ask(one, 11801, {}).list, ask(other, 11801, {}).list.map((row: any) => row.type)]).toEqual([1, [], [1]]);
  // He isn't told that he is blocked.
  expect([ask(one, 11804, addressOf(other)).res, ask(other, 11811, {}).friend_request.length]).toEqual([1, 2]);
  expect([ask(other, 11807, addressOf(one)).flag, ask(other, 11807, addressOf(one)).flag]).toEqual([1, 0]);
});

test("the zone's people: two want to know a newcomer, others agree within a minute, and all send a present each day", () => {
  const { roles: [role], ask, wait } = meet([5]);
  wait(0);
  const [first, second] = ask(role, 11811, {}).friend_request;
  ask(role, 11805, { flag: 1, ...first });
  ask(role, 11805, { flag: 0, ...second });
  const found = ask(role, 11808, { name: second.name });
  expect([ask(role, 11808, { name: role.name }).code, ask(role, 11804, found).res, friendsOf(role).length]).toEqual([11800001, 1, 1]);
  wait(60);
  const waiting = () => ask(role, 11801, {}).list.map((one: any) => one.energy_accept_status);
  expect(waiting()).toEqual([2, 2]);
  const ids = [first, second].map(({ id }) => ({ id }));
  expect(ask(role, 11813, { ids }).energy_accept_count).toBe(2);
  wait(60);
  expect(waiting()).toEqual([1, 1]);
  // Each sends his at an hour of his own.
  wait(1.5 * day);
  expect(waiting()).toEqual([2, 2]);
});

test('no more than fifty presents are taken a day', () => {
  const { roles: [role], ask, wait, zone } = meet([50]);
  wait(0);
  const people = zone.store.inhabitants(1).filter(one => one !== role);
  role.relations = people.slice(0, 55).map(({ rid: id }) => ({ id, type: 0 }));
  wait(13 * 3600);
  const ids = role.relations.map(({ id }) => ({ id }));
  expect([ask(role, 11813, { ids: ids.slice(0, 45) }).energy_accept_count, ask(role, 11813, { ids }).energy_accept_count, ask(role, 11813, { ids }).code])
    .toEqual([45, 50, 11800010]);
});

test('a duel is fought at once, and costs and brings nothing', () => {
  const { roles: [one, other], ask } = meet([30, 30]);
  [one, other].forEach(lead);
  const before = JSON.stringify(one);
  const [answer, { record: report }] = ask(one, 14030, { id: other.rid });
  expect([answer.record.res, report.type, JSON.stringify(one) === before, ask(one, 14030, { id: one.rid }).res]).toEqual([1, 2, true, 0]);
  // Whoever sees it in the chat goes back there.
  expect(ask(other, 14009, { record_id: answer.record.record_id })[0].record).toMatchObject({ type: ERoundFightType.share, result: report.result });
});
