import { expect, test } from 'vitest';
import { ownZone } from '../../../test/meet.ts';
import { idleMinutes, stages, startIdling } from '../../rules/battles/campaign.ts';
import { Message } from '../../desk.ts';
import { swiftIdling } from '../../rules/shops/privileges.ts';
import { Role } from '../../role.ts';
import { passTime } from '../../server/time.ts';
import { hangup } from './campaign.ts';
import { heroLevels } from '../heroes/levels.ts';
import { welfare } from '../shops/welfare.ts';

let now: number;

/** A role in a zone whose clock stands. */
function begin(more: Partial<Role> = {}) {
  now = new Date(2026, 0, 5, 10).getTime();
  const zone = ownZone(() => now);
  const role = zone.store.add(Object.assign(new Role(), { login_time: zone.seconds, ...more }));
  startIdling(role, zone);
  return { role, zone };
}

const pass = (minutes: number) => now += minutes * 60_000;

/** What a desk tells, or why it refuses. */
function told(work: () => unknown): any {
  try {
    const reply = work();
    return Array.isArray(reply) ? reply.map(({ command, record }: Message) => [command, record]) : reply;
  } catch (error) {
    if (error instanceof Message) return error.record;
    throw error;
  }
}

test('idling pays whole minutes, once, and no more than eight hours', () => {
  const { role, zone } = begin();
  const collect = () => told(() => hangup.desk[14103](role, {}, zone));
  const first = hangup.desk[14110](role, {}, zone).list;
  const [, [, { res, list }]] = collect();
  expect([res, list]).toEqual([1800, first.map(({ base_id, num }) => ({ base_id, num }))]);
  expect([role.lev, role.exp.dataNum, role.coin, role.travel]).toEqual([3, 0, 10_750, 30]);
  pass(0.9);
  expect(collect()).toMatchObject({ res: 0, msg: '挂机时间不足一分钟' });
  pass(0.2);
  expect(collect()[1][1].res).toBe(60);
  pass(10_000);
  // A master of the third rank may be away for an hour longer.
  expect([2, 3, 12].map(vip_lev => idleMinutes(Object.assign(new Role(), role, { vip_lev }), zone))).toEqual([480, 540, 1080]);
  expect([idleMinutes(role, zone), collect()[1][1].res]).toEqual([480, 28_800]);
  // Things that come every few hours come as often, however the time is cut.
  const pills = () => role.count(1000050);
  const before = pills();
  for (let i = 0; i < 24; i++) {
    pass(10);
    collect();
  }
  expect(pills() - before).toBe(2);
});

test('bounty points stop at their cap', () => {
  const { role, zone } = begin({ travel: 3990 });
  hangup.desk[14103](role, {}, zone);
  pass(60);
  hangup.desk[14103](role, {}, zone);
  expect(role.travel).toBe(4000);
});

test('quick idling is free once a day, then costs more each time, and begins anew the next day', () => {
  const { role, zone } = begin({ gold: 200, lev: 30 });
  const idle = () => told(() => hangup.desk[14105](role, {}, zone));
  const left = () => {
    const { left_free_count, left_buy_count, next_cost } = hangup.desk[14101](role, {}, zone);
    return [left_free_count, left_buy_count, next_cost, role.gold];
  };
  expect([left(), idle()[1][1].res, left()]).toEqual([[1, 3, 50, 200], 7200, [0, 3, 50, 200]]);
  idle();
  idle();
  expect([left(), idle()]).toEqual([[0, 1, 100, 70], expect.objectContaining({ res: 0, msg: '仙玉不足' })]);
  role.gold = 100;
  idle();
  expect([left(), idle().msg]).toEqual([[0, 0, 0, 0], '次数已满！']);
  pass(24 * 60);
  expect(left()).toEqual([1, 3, 50, 0]);
  // What a privilege gives for a day stays until that is over.
  role.privileges[swiftIdling] = zone.seconds + 60;
  idle();
  pass(2);
  expect([left(), idle()[1][1].res, left()]).toEqual([[1, 3, 50, 0], 7200, [0, 3, 50, 0]]);
  pass(24 * 60);
  expect(left()).toEqual([1, 3, 50, 0]);
});

test('a beginner wins the first chapter; its last boss opens the way to the second, which waits for his level', () => {
  const { role, zone } = begin();
  const challenge = () => told(() => hangup.desk[14102](role, {}, zone));
  let battles = 0;
  while (!role.is_stage_beaten && battles < 30) {
    const { stage } = role;
    const answers = challenge();
    battles++;
    if (answers.at(-1)[0] === 14107) expect(answers.at(-1)[1]).toEqual({ guard_ids: [{ id: stage }] });
    if (stage < 5) expect(role.stage).toBe(stage + 1);
  }
  expect([role.stage, battles <= 12]).toEqual([10, true]);
  expect(challenge()).toEqual([[14102, { res: 2, msg: '请先开启下一章', pass_all: 0, next_id: 10 }]]);
  const open = (chapter_id: number) => told(() => hangup.desk[14108](role, { chapter_id }));
  expect([open(3).res, role.lev]).toEqual([0, 8]);
  // With one collecting and the free quick idling he gets there.
  hangup.desk[14103](role, {}, zone);
  hangup.desk[14105](role, {}, zone);
  expect([open(2), open(2).res, role.stage, role.lev]).toEqual([{ res: 1, msg: '', next_id: 11 }, 0, 11, 10]);
  role.lev = 9;
  expect(challenge()).toEqual([[14102, { res: 2, msg: '等级不足，请提升等级！', pass_all: 0, next_id: 11 }]]);
});

test('after each of his first battles a beginner can raise a hero, and promotes the first one within ten minutes', () => {
  const { role, zone } = begin();
  const raise = ({ id }: { id: number }) => told(() => heroLevels.desk[20004](role, { id })).res === 1;
  hangup.desk[14103](role, {}, zone);
  for (let minute = 1; role.heroes[0].stage === 1; minute++) {
    expect(minute).toBeLessThanOrEqual(10);
    const { stage } = role;
    pass(1);
    hangup.desk[14102](role, {}, zone);
    expect(role.heroes.filter(raise)).not.toEqual([]);
    if (role.stage > stage) told(() => hangup.desk[14104](role, { id: stage }));
    told(() => heroLevels.desk[20005](role, role.heroes[0]));
  }
});

test('every stage is beaten: there is nothing left to challenge or to open', () => {
  const last = Object.keys(stages).length;
  const { role, zone } = begin({ stage: last, is_stage_beaten: true, lev: 100 });
  expect(hangup.desk[14101](role, {}, zone)).toMatchObject({ pass_all: 1, need_to_active: 0 });
  expect(told(() => hangup.desk[14102](role, {}, zone))).toEqual([[14102, { res: 2, msg: '全部关卡已挑战成功', pass_all: 1, next_id: last }]]);
});

test('awards and gifts are paid once, and only for stages that are beaten', () => {
  const { role } = begin({ stage: 10, is_stage_beaten: true });
  const tokens = () => role.count(1000080);
  const take = (id: number) => told(() => hangup.desk[14104](role, { id })).res;
  expect([take(2), take(2), take(15), take(3), tokens()]).toEqual([1, 0, 0, 0, 4]);
  const open = (...ids: number[]) => told(() => hangup.desk[14109](role, { ids: ids.map(id => ({ id })) }));
  expect([open(20).res, open(10, 10, 20), open(10).res, tokens()]).toEqual([0, { res: 1, msg: '', ids: [{ id: 10 }] }, 0, 9]);
});

test('gifts for time online and for days with a login', () => {
  const { role, zone } = begin({ online_time: 200 });
  passTime(role, zone);
  const take = (...ids: number[]) => told(() => welfare.desk[30123](role, { id_list: ids.map(id => ({ id })) }, zone)).id_list;
  expect(take(1)).toEqual([]);
  pass(2);
  expect([take(1, 2, 6), take(1)]).toEqual([[{ id: 1 }], []]);
  // He has stayed beyond midnight.
  pass(14 * 60);
  passTime(role, zone);
  expect([take(6), welfare.desk[30122](role).login_day]).toEqual([[{ id: 6 }], 2]);
});
