import { expect, test, vi } from 'vitest';
import { meet } from '../../test/meet.ts';
import { requests } from '../../src/net/schema/index.ts';
import { packetOf } from '../../src/net/packets.ts';
import type { Feature } from '../desk.ts';
import { orders } from '../service/orders.ts';
import { Session } from '../session.ts';
import { isDayUntold } from './time.ts';

const day = 86_400;
/** For 6 yuan. */
const pack = '1';

/** A player at ten in the morning, and what comes by his line. */
function enter() {
  const { zone, roles: [role], wait } = meet([30]);
  wait(0);
  isDayUntold(role);
  const session = new Session(zone, { bufferedAmount: 0, send() {}, close() {}, terminate() {} }, 1);
  const said = vi.spyOn(session, 'send');
  session.enter(role);
  /** Time passes, and nobody asks anything. */
  const sleep = (seconds: number) => zone.setClock(zone.now() + seconds * 1000);
  const order = (time: string) => orders['/order/Release'](
    { host: new URL('http://localhost'), page: '', form: { player_id: role.rid.dataStr, sub_type: pack, rmb: '6', time } }, zone);
  return { zone, role, session, sleep, order, heard: () => said.mock.calls.map(([command]) => command) };
}

test('the first request of a day finds that it has begun, and the client hears so before the answer, once', () => {
  const { role, session, sleep, heard } = enter();
  role.every_day_charge = 6;
  sleep(14 * 3600 - 1);
  session.receive(packetOf(12301, requests[12301], {})!);
  sleep(1);
  session.receive(packetOf(30102, requests[30102], {})!);
  session.receive(packetOf(30104, requests[30104], {})!);
  expect([role.every_day_charge, role.sign_in.second_day, heard().filter(one => one === 12031).length]).toEqual([0, 0, 1]);
  expect(heard().indexOf(12031)).toBeLessThan(heard().indexOf(30102));
});

test('what is paid behind midnight while the line is down counts for the new day, and the client still hears of that', () => {
  const { role, session, sleep, order, heard } = enter();
  session.receive(packetOf(12301, requests[12301], {})!);
  sleep(day);
  order('1');
  expect(role.every_day_charge).toBe(6);
  session.receive(packetOf(12301, requests[12301], {})!);
  expect([role.every_day_charge, heard().filter(one => one === 12031).length]).toEqual([6, 1]);
});

test('an order that is sent again isn\'t delivered again, also behind a newer one', () => {
  const { role, order } = enter();
  for (const time of ['1', '2', '1', '2']) expect(order(time)).toMatchObject({ code: 1000 });
  expect(role.every_day_charge).toBe(12);
});

test('a feature that fails when a day begins is named, and costs no other one its day', () => {
  const { zone, role, sleep, order } = enter();
  const said = vi.spyOn(console, 'error').mockImplementation(() => {});
  const broken: Feature = { newDay: () => { throw new Error('lost'); } };
  (zone.features as Feature[]).unshift(broken);
  const { count } = role.login_days;
  sleep(day);
  order('1');
  (zone.features as Feature[]).shift();
  expect([role.login_days.count, said.mock.calls.length]).toEqual([count + 1, 1]);
});
