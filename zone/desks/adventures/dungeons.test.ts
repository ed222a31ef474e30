/*
 * Plays a player through copies of experience and coin: fights, sweeps, purchases and boxes, with
 * the answers, refusals and jade that each brings. Within a test the commands build on each other,
 * since a copy has to be passed before it can be swept or its box opened, and free attempts have
 * to be used up before more are sold. The last test stands apart and compares the tables with the
 * strength of the guards in battle.
 */
import { expect, test } from 'vitest';
import { dailyDungeonType as kinds } from '../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import { lead, meet } from '../../../test/meet.ts';
import { sideOfUnit } from '../../battle/lineups.ts';
import { dungeonRows, dungeonsOf } from '../../rules/adventures/dungeons/tables.ts';

/** A player before the copies of experience, whose guards are far below him. */
function enter(lev: number) {
  const { roles: [role], ...met } = meet([lev]);
  lead(role);
  const [first, second] = dungeonsOf(kinds.exp).map(({ id }) => id);
  const state = () => {
    const { his_list, enter_count, buy_count } = met.ask(role, 11004, { type: kinds.exp });
    return { passed: his_list.map((one: any) => one.dungeon_id), boxes: his_list.map((one: any) => one.is_stage_award), enter_count, buy_count };
  };
  const buy = (type: number, id = first) => met.ask(role, 11007, { dungeon_id: id, dungeon_type: kinds.exp, type });
  return { ...met, role, first, second, state, buy };
}

/** Told messages, by their numbers; a refusal is a record. */
const numbers = (reply: any) => Array.isArray(reply) ? reply.map(one => one.command) : reply.msg;

test('copies open one after another; each is fought once, and pays for its first clear', () => {
  const { ask, role, first, second, state } = enter(60);
  const fight = (dungeon_id: number) => numbers(ask(role, 11001, { dungeon_id }));
  expect([fight(second), fight(99), ask(role, 11005, { dungeon_id: first }).msg]).toEqual(['通关上一关卡解锁', '没有这个副本', '尚未通关，不能扫荡']);
  const { gold } = role;
  // From the state the client knows what comes next, when the battle has ended.
  expect(fight(first)).toEqual([11001, 11004, 17021, 14002]);
  // The first clear pays 10, and the refused second fight leaves it at that.
  expect([role.gold - gold, fight(first), role.gold - gold]).toEqual([10, '已经通关，可直接扫荡', 10]);
  expect(state()).toEqual({ passed: [first], boxes: [0], enter_count: 0, buy_count: 0 });
});

test('two sweeps a day are free and two more for sale; what was paid for and not used waits', () => {
  const { ask, role, wait, first, state, buy } = enter(60);
  ask(role, 11001, { dungeon_id: first });
  const sweep = () => numbers(ask(role, 11005, { dungeon_id: first }));
  const swept = [11005, 11004];
  // While attempts are left, a purchase of type 0 is refused. The third sweep then finds both free
  // ones used.
  expect([buy(0).msg, sweep(), sweep(), sweep()]).toEqual(['当前仍有次数，无需购买', swept, swept, '本日扫荡次数已达上限']);
  const { gold } = role;
  // The second purchase finds the first one unused: it is answered with 1 but takes nothing, so
  // the two together cost 50.
  expect([buy(2).res, buy(2).res, gold - role.gold, sweep()]).toEqual([1, 1, 50, swept]);
  // The next attempt costs 100, which makes 150 in all, and with it both that were for sale are
  // gone.
  expect([buy(2).res, gold - role.gold, sweep(), buy(2).msg]).toEqual([1, 150, swept, '今日购买次数已达上限']);
  wait(24 * 3600);
  expect(state()).toMatchObject({ enter_count: 0, buy_count: 0 });
});

test('all copies are swept at once, free or with all that is for sale; nobody pays for what he can not afford', () => {
  const { ask, role, first } = enter(60);
  const all = (type: number) => numbers(ask(role, 11002, { type }));
  expect(all(0)).toBe('暂无可扫荡的副本');
  for (const dungeon_id of [first, dungeonsOf(kinds.coin)[0].id]) ask(role, 11001, { dungeon_id });
  const { coin } = role;
  expect([all(0), all(0)]).toEqual([[11002, 11004, 11004], '暂无可扫荡的副本']);
  expect(role.coin).toBeGreaterThan(coin);
  // Two kinds with two attempts each, at 50 and 100, cost 300. With 299 nothing is bought, not
  // even the part that the jade would cover.
  role.gold = 299;
  expect([all(1), role.gold]).toEqual(['仙玉不足', 299]);
  role.gold = 300;
  expect([all(1), role.gold]).toEqual([[11002, 11004, 11004], 0]);
});

test('a box opens once, for who has passed its copy', () => {
  const { ask, role, first, second, state } = enter(60);
  ask(role, 11001, { dungeon_id: first });
  const open = (dungeon_id: number) => ask(role, 11009, { dungeon_id }).msg;
  expect([open(first), open(first), open(second), state().boxes]).toEqual(['', '奖励已经领取', '尚未通关', [1]]);
});

test('dungeons name the power of those who guard them', () => {
  // The number in the table may be off by about 3%: 102 for guards of 100 passes, 104 doesn't. The
  // ids of those further off are what a failure shows.
  const wrong = Object.values(dungeonRows).filter(row => Math.abs(row!.fc / sideOfUnit(row!.unit_id).fc - 1) > .03);
  expect(wrong.map(row => row!.id)).toEqual([]);
});
