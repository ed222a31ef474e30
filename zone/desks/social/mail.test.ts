import { expect, test } from 'vitest';
import { meet } from '../../../test/meet.ts';
import { roomOf } from '../../rules/heroes/roster.ts';
import { isUntaken, sendLetter } from '../../rules/letters.ts';

const day = 24 * 3600;

test('a newcomer finds two letters; what lies in one is paid once, whichever way it is taken, and only then it can be deleted', () => {
  const { roles: [role], ask, wait, zone } = meet([10]);
  // The targets of its first days are over.
  zone.store.world.open_time -= 30 * day;
  wait(0);
  const list = () => ask(role, 16000, {}).mails.map((one: any) => [one.subject, one.type, one.status, one.attach_status]);
  expect(list()).toEqual([['初入仙山', 1, 0, 0], ['飞书须知', 2, 0, 0]]);
  sendLetter(role, { title: '谢礼', text: '', gains: [{ base_id: 1000080, num: 2 }] }, zone);
  const [{ id }] = ask(role, 16000, {}).mails;
  const before = role.count(1000080);
  expect(ask(role, 16001, { ids: [{ id }] }).code).toBe(16000002);
  ask(role, 16004, { id });
  expect([ask(role, 16004, { id }).code, role.count(1000080) - before]).toEqual([16000003, 2]);
  expect([ask(role, 16007, { type: 1 }), ask(role, 16007, { type: 1 }).error_code, role.count(1000080) - before]).toEqual([{ error_code: 1 }, 16000003, 3]);
  ask(role, 16001, { ids: [{ id }] });
  expect(list()).toEqual([['初入仙山', 1, 1, 1], ['飞书须知', 2, 0, 0]]);
  // A late request for the one that is gone takes nothing from the next one.
  sendLetter(role, { title: '又一封', text: '', gains: [{ base_id: 1000080, num: 1 }] }, zone);
  expect(ask(role, 16004, { id }).code).toBe(16000001);
  wait(15 * day);
  expect(list()).toEqual([]);
});

test('testers have letters sent; what the passes of the mountain and the maze owe when they end comes by letter, once', () => {
  const { roles: [role], ask, zone } = meet([60]);
  zone.orders.来信(role, ['1000080', '3'], zone);
  expect(() => zone.orders.来信(role, ['7', '0'], zone)).toThrow();
  ask(role, 20110, {});
  Object.assign(role.mountain.pass, { count: 22, end_time: zone.seconds });
  for (let times = 0; times < 2; times++) ask(role, 20110, {});
  role.stage = 60;
  ask(role, 20230, {});
  Object.assign(role.maze.pass, { exp: 150, end_time: zone.seconds });
  for (let times = 0; times < 2; times++) ask(role, 20230, {});
  expect(role.letters.map(({ subject, assets, items }) => [subject, assets.length + items.length]))
    .toEqual([['天机阁来信', 1], ['禁制山战令奖励', expect.any(Number)], ['迷阵战令奖励', 1]]);
});

test('who takes all letters at once gets those that he has room for; the others wait', () => {
  const { roles: [role], ask, zone } = meet([10]);
  const free = roomOf(role) - role.heroes.length;
  for (const num of [free - 1, 2, 1]) sendLetter(role, { title: `${num}`, text: '', gains: [{ base_id: 403010, num }] }, zone);
  const take = () => [ask(role, 16007, { type: 1 }).error_code, role.heroes.length, role.letters.filter(isUntaken).length];
  expect([take(), take()]).toEqual([[1, roomOf(role), 1], [2160001, roomOf(role), 1]]);
});
