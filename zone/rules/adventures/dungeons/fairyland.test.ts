import { expect, test } from 'vitest';
import { buyType, dailyDungeonType } from '../../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import { meet } from '../../../../test/meet.ts';
import { hero } from '../../heroes/heroes.ts';
import { moreFairyland } from '../../shops/privileges.ts';

const kind = dailyDungeonType.fairyland;
const [first, ofThirdLand] = [7001001, 7003001];
const daySeconds = 86400;

/** A strong player, with two heroes of the faction that the first land asks for. */
function enter(more: object = {}) {
  const { roles: [role], ...met } = meet([60]);
  const team = [205030, 203010, 305020, 105020, 104010, 403010].map((id, place) => hero(place + 1, id, { lev: 140, star: 9 }));
  Object.assign(role, { heroes: team, lineups: { 16: team.map(({ id }) => ({ pos: id, id })) }, gold: 5000, ...more });
  const state = () => met.ask(role, 11004, { type: kind });
  const told = (reply: any) => Array.isArray(reply) ? reply.map(one => one.command) : reply.msg;
  return { ...met, role, state, fight: (dungeon_id: number) => told(met.ask(role, 11001, { dungeon_id })), sweep: () => told(met.ask(role, 11005, { dungeon_id: first })) };
}

test('two lands are open on a day, by turns; each wants its heroes, and lends them strength', () => {
  const { role, state, fight, wait, zone } = enter();
  const open = () => [...new Set(state().dungeon_list.map(({ dungeon_id }: any) => Math.floor(dungeon_id / 1000) % 10))];
  const lands = [open(), (wait(daySeconds), open())];
  expect(lands.toSorted()).toEqual([[1, 2], [3, 4]]);
  if (lands[1][0] !== 1) wait(daySeconds);
  expect(fight(ofThirdLand)).toBe('该秘境今日未开启');
  const all = role.lineups[16];
  role.lineups[16] = all.filter(({ id }) => id !== 1);
  expect([fight(first), state().enter_count]).toEqual(['需要上阵2个仙庭修士', 0]);
  role.lineups[16] = all;
  expect([fight(first), state().enter_count, fight(first)]).toEqual([[11001, 11004, 17021, 14002], 1, '已经通关，可直接扫荡']);
  // The first two are at home there: they do half as much again.
  const more = zone.store.records.battles.at(-1)!.fight.sides[0].fighters.map(one => one.attributes[22] ?? 0);
  expect(more.map(one => one - more[5])).toEqual([5000, 5000, 0, 0, 0, 0]);
});

test('a privilege adds attempts; on its last day it holds until midnight, so that nobody pays for an attempt he never gets', () => {
  const { ask, role, zone, state, fight, sweep, wait } = enter();
  if (state().dungeon_list[0].dungeon_id !== first) wait(daySeconds);
  role.privileges[moreFairyland] = zone.seconds + 10;
  fight(first);
  for (let count = 0; count < 5; count++) sweep();
  wait(20);
  expect([ask(role, 11008, {}).is_active, state().total_buy_count, sweep()]).toEqual([1, 3, '本日扫荡次数已达上限']);
  expect([ask(role, 11007, { dungeon_id: first, dungeon_type: kind, type: buyType.saodang }).res, sweep()]).toEqual([1, [11005, 11004]]);
  wait(daySeconds);
  expect([ask(role, 11008, {}).is_active, state().total_buy_count]).toEqual([0, 2]);
});
