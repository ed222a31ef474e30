import { expect, test } from 'vitest';
import { lead, meet } from '../../../test/meet.ts';
import type { int64 } from '../../../src/net/int64.ts';
import { betCoin } from '../../rules/contests/tournament/bets.ts';
import { memoryOf } from '../../rules/contests/tournament/contest.ts';
import { Store } from '../../server/store.ts';

const at = (day: number, hour: number, minute = 0, second = 0) => new Date(2026, 0, day, hour, minute, second).getTime() / 1000;
const [tuesday, thursday] = [13, 15];

/** Players who can fight, in a zone that opened on Monday the 5th. */
function gather(levels: readonly number[]) {
  const met = meet(levels);
  for (const role of met.roles) lead(role);
  return { ...met, until: (moment: number) => met.wait(moment - met.zone.seconds) };
}

test('an evening goes from round to round: who is in moves his heroes before each bout, others bet, and all learn how it went', () => {
  const { roles: [role, other], ask, until, zone } = gather([60, 46]);
  until(at(tuesday, 20, 59, 59));
  expect([ask(role, 14241, {}).status, ask(role, 14242, {}).list, ask(role, 14245, { id: other.rid, num: 1 }).msg]).toEqual([3, [], '群仙夺魁尚未开始']);
  until(at(tuesday, 21));
  expect(ask(role, 14241, {})).toMatchObject({ status: 1, stage: 1, trial_loop: 1, battle_status: 1, battle_loop: 1, battle_status_end_time: at(tuesday, 21, 1) });

  const own = ask(role, 14242, {});
  const me = own.list.find(({ role_id }: { role_id: int64 }) => role_id.isEqual(role.rid));
  expect([own.is_join, own.list.length, own.record_id.dataNum, me.pos_list.length]).toEqual([1, 2, 0, 6]);
  const moved = me.pos_list.map(({ pos, id }: { pos: number; id: number }) => ({ pos: pos % 6 + 1, id }));
  expect([ask(role, 14253, { list: moved.slice(1) }).res, ask(role, 14253, { list: moved }).res, ask(role, 14010, { type: 13, sign: 0, list: moved }).msg])
    .toEqual([0, 1, '活动期间无法布阵']);
  expect(ask(role, 14242, {}).list.find(({ role_id }: { role_id: int64 }) => role_id.isEqual(role.rid)).pos_list).toEqual(moved);

  const match = ask(role, 14243, {});
  // Not two beginners, though these are the most alike.
  expect(Math.min(...match.list.map(({ lev }: { lev: number }) => lev))).toBeGreaterThan(30);
  const [one] = match.list;
  const coins = match.guess_coin;
  expect([match.list.some(({ role_id }: { role_id: int64 }) => role_id.isEqual(role.rid)), ask(role, 14245, { id: one.role_id, num: coins + 1 }).msg])
    .toEqual([false, '竞猜筹码不足']);
  expect([ask(role, 14245, { id: one.role_id, num: 15 }).guess_coin, ask(role, 14245, { id: one.role_id, num: 1 }).msg]).toEqual([coins - 15, '本场已经竞猜过了']);

  until(at(tuesday, 21, 1));
  const fought = ask(role, 14242, {});
  expect([ask(role, 14241, {}).battle_status, fought.list.map(({ win }: { win: number }) => win), ask(role, 14253, { list: moved }).msg])
    .toEqual([2, [0, 0], '战斗阶段无法布阵']);
  // It can be watched as soon as it has begun, and counts when it is over.
  expect(ask(role, 14009, { record_id: fought.record_id })[0].record.role_list.map(({ id }: { id: int64 }) => id.dataStr)).toContain(role.rid.dataStr);
  until(at(tuesday, 21, 2));
  expect(ask(role, 14242, {}).list.reduce((sum: number, { win }: { win: number }) => sum + win, 0)).toBe(1);

  // What else has come meanwhile isn't won.
  role.gain([{ base_id: betCoin, num: 7 }]);
  until(at(tuesday, 21, 5));
  expect(ask(role, 14241, {})).toMatchObject({ trial_loop: 2, battle_loop: 1 });
  const [bet] = ask(role, 14254, {}).list;
  const left = coins - 15;
  expect([bet.old_coin, bet.new_coin]).toEqual([left, bet.result ? left + 23 : left]);

  until(at(tuesday, 21, 34, 59));
  expect([ask(role, 14241, {}).stage, ask(role, 14244, {}).list.length]).toEqual([6, 32 + 16 + 8 + 4 + 2]);
  until(at(tuesday, 21, 35));
  const bracket = ask(role, 14244, {}).list;
  const champion = bracket.find(({ stage }: { stage: number }) => stage === 7);
  const { rank, top_list, is_recent_record } = ask(role, 14246, {});
  expect([ask(role, 14241, {}).status, top_list[0].name, is_recent_record]).toEqual([2, champion.name, 0]);
  expect([ask(role, 14249, {}), ask(role, 14246, {}).is_recent_record]).toEqual([{ rank, join: 2, win: expect.any(Number) }, 1]);
  expect(role.letters.at(-1)!.subject).toBe('群仙夺魁排名奖励');
  expect(Math.max(...bracket.map(({ win }: { win: number }) => win))).toBe(2);
  // Both bouts of the final, or all three.
  const bouts = ask(role, 14248, { stage: 6, role_id: champion.id }).his_list;
  expect(bouts.length).toBeGreaterThan(1);
  expect(ask(role, 14009, { record_id: bouts[0].record_id })).toHaveLength(2);

  until(at(tuesday + 1, 0));
  const before = other.count(betCoin);
  expect([ask(role, 14241, {}).status, ask(other, 14247, { pos: 1 }).res, ask(other, 14247, { pos: 1 }).msg, other.count(betCoin) - before])
    .toEqual([0, 1, '已经膜拜过了', 20]);
  expect(zone.store.world.tournaments[1]!.last!.worships).toEqual([1, 0, 0, 0]);
});

test('what the zone has slept through is made up for, once, and who stays away next time has no rank', async () => {
  const { roles: [role], ask, until, zone } = gather([60]);
  const prizes = () => role.letters.filter(({ subject }) => subject === '群仙夺魁排名奖励').length;
  until(at(tuesday, 20));
  const before = prizes();
  until(at(thursday, 21));
  await zone.store.flush();
  zone.setClock(at(thursday, 23) * 1000);
  memoryOf('local', 1, zone);
  await zone.store.flush();
  // A restart doesn't bring the evening back, though nobody has asked for anything.
  expect(new Store(zone.store['folder']).world.tournaments[1]!.last!.start).toBe(at(thursday, 21));
  until(at(thursday + 1, 23));
  expect([prizes() - before, role.tournament.local.joined]).toEqual([1, before + 1]);
  const { rank, max_rank } = ask(role, 14246, {});
  Object.assign(role, { heroes: [], lineups: {} });
  until(at(tuesday + 7, 23));
  expect([rank > 0, ask(role, 14246, {})]).toEqual([true, expect.objectContaining({ rank: 0, max_rank })]);
});

test('the best of 32 servers meet on Saturdays; from Friday at seven on it is known who they are', () => {
  const { roles: [role], ask, until } = gather([70]);
  const status = () => ask(role, 14271, {}).status;
  until(at(9, 6, 59));
  expect(ask(role, 14288, {}).list).toEqual([]);
  until(at(9, 7));
  const { list } = ask(role, 14288, {});
  expect([list.length, new Set(list.map(({ zone_id }: { zone_id: number }) => zone_id)).size]).toEqual([128, 32]);
  expect(ask(role, 12064, { role_id: list.find(({ zone_id }: { zone_id: number }) => zone_id === 30).role_id, type: 13 }).hero_list.length).toBe(6);
  until(at(15, 23, 59));
  expect(status()).toBe(0);
  until(at(16, 0));
  expect(status()).toBe(4);
  until(at(17, 21));
  expect([status(), ask(role, 14272, {}).is_join, ask(role, 14273, {}).list.length]).toEqual([1, 0, 2]);
  until(at(17, 21, 35));
  expect(status()).toBe(2);
  until(at(18, 23, 59));
  expect([status(), ask(role, 14276, {}).top_list.length]).toEqual([2, 4]);
  until(at(19, 0));
  expect(status()).toBe(0);
});
