import { expect, onTestFinished, test, vi } from 'vitest';
import { meet } from '../../test/meet.ts';
import { daySeconds, dayStart } from '../../src/core/utils/serverDay.ts';
import { servers } from '../service/servers.ts';
import { momentAt, nextWeekday } from './calendar.ts';

test('what the zone dates, it dates as the servers do, whatever the clock of its machine', () => {
  vi.stubEnv('TZ', 'America/New_York');
  onTestFinished(() => void vi.unstubAllEnvs());
  const { zone, roles: [role], ask } = meet([60]);
  zone.orders['设服务器时间'](role, '2026 1 6 0 30'.split(' '), zone);
  const midnight = Date.UTC(2026, 0, 5, 16) / 1000;
  expect([zone.seconds, dayStart(zone.seconds)]).toEqual([midnight + 1800, midnight]);
  expect((ask(role, 14201, {}).end_time - midnight) % daySeconds).toBe(0);
  role.greatBoss.snatches = [{ kind: 1, other: role.rid.dataNum, name: '散修', vip: 0, score: 5, time: midnight + 60 }];
  expect(ask(role, 31213, {}).log_list).toMatchObject([{ month: 1, day: 6 }]);
  const { message: { server_list } } = servers['/resource/config/global/InsideListConfig.json']!({ host: new URL('http://a') } as any, zone) as any;
  expect(server_list.map((one: any) => one.open_time)).toContain(midnight + daySeconds + 10 * 3600);
});

test('a week that begins on Tuesday ends on the next one, from its first moment on', () => {
  const tuesdays = [5, 6, 12].map(day => nextWeekday(momentAt(2026, 1, day), 2));
  expect(tuesdays).toEqual([6, 13, 13].map(day => momentAt(2026, 1, day)));
});
