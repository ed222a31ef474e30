import { expect, test } from 'vitest';
import { lead, meet } from '../../../test/meet.ts';
import { enterGuild, guildsIn, leaveGuild } from '../../rules/guilds/guilds.ts';
import type { Role } from '../../role.ts';

const hour = 3600;

/** Members of one guild on the Monday on which the zone opened, at 10 o'clock. */
function gather(levels: readonly number[]) {
  const met = meet(levels);
  const [guild] = guildsIn(1, met.zone);
  for (const role of met.roles) {
    lead(role);
    enterGuild(role, guild, met.zone);
  }
  return { ...met, guild };
}

const answersOf = (reply: any): any => Array.isArray(reply) ? reply[0].record : reply;

test('the first war is on the first war evening from day 4 on; each member attacks three times, and who comes later waits', () => {
  const { roles: [first, late], ask, wait, zone, guild } = gather([60, 60]);
  wait(11 * hour);
  expect([ask(first, 18125, {}).status, ask(first, 18133, { city_id: 1 }).msg]).toEqual([0, '宗门大比尚未开启']);
  const friday = new Date(2026, 0, 9, 20).getTime() / 1000;
  expect(ask(first, 18125, {}).challenge_stime).toBe(friday);
  wait(friday - zone.seconds - 1);
  expect([ask(first, 18125, {}).status, ask(first, 18133, { city_id: 1 }).msg]).toEqual([0, '挑战未开启']);
  wait(1);
  enterGuild(late, guild, zone);
  expect([ask(first, 18125, {}).status, ask(late, 18134, {}).is_before, ask(late, 18133, { city_id: 1 }).msg])
    .toEqual([1, 0, '需在挑战阶段前加入宗门才能挑战']);
  expect(ask(first, 18126, {}).city_occupy.every((one: any) => !one.guild_id.dataNum)).toBe(true);
  const { contribution } = first;
  const done = [1, 1, 1].map(city_id => answersOf(ask(first, 18133, { city_id })).damage.dataNum);
  expect([ask(first, 18133, { city_id: 1 }).msg, first.contribution > contribution]).toEqual(['剩余挑战次数不足', true]);
  const { my_rank, my_gdamage } = ask(first, 18127, { city_id: 1 });
  expect([my_rank, my_gdamage.dataNum]).toEqual([1, done[0] + done[1] + done[2]]);
  expect(ask(first, 18126, {}).city_occupy[0].guild_name).toBe(guild.name);
});

test('after a war each member who took part has one box until the next evening; no box is taken twice', () => {
  const { roles: [first, second], ask, wait, zone } = gather([60, 60]);
  const end = new Date(2026, 0, 9, 22).getTime() / 1000;
  wait(end - zone.seconds - 1);
  expect([ask(first, 18131, {}).all_num, ask(first, 18132, { pos: 1 }).msg]).toEqual([0, '当前没有可领取的宝箱']);
  wait(1);
  const { all_num, type } = ask(first, 18131, {});
  expect([all_num >= 2, type, ask(first, 18134, {}).has_box]).toEqual([true, 4, 1]);
  const taken = () => ask(first, 18131, {}).award_list.map((one: any) => one.pos);
  const free = Array.from({ length: all_num }, (_, index) => index + 1).find(pos => !taken().includes(pos))!;
  expect([ask(first, 18132, { pos: all_num + 1 }).msg, ask(first, 18132, { pos: free })]).toEqual(['没有这个宝箱', undefined]);
  expect([ask(first, 18132, { pos: free }).msg, ask(second, 18132, { pos: free }).msg]).toEqual(['当前没有可领取的宝箱', '这个宝箱已被同门取走']);
  wait(21 * hour);
  // All others have come for theirs.
  expect(new Set(taken()).size).toBe(taken().length);
  wait(hour);
  expect([ask(second, 18134, {}).has_box, ask(second, 18131, {}).all_num]).toEqual([0, 0]);
});

test('on Fridays the guilds of several zones fight together, and their ranks pay once', () => {
  const { roles: [role], ask, wait, zone } = gather([60]);
  const friday = new Date(2026, 0, 9, 20).getTime() / 1000;
  wait(friday + hour - zone.seconds);
  const zonesOf = (one: Role) => new Set(ask(one, 18129, {}).guild_rank.map((row: any) => row.zone_id)).size;
  expect([ask(role, 18135, {}).zone_list.length, zonesOf(role)]).toEqual([4, 4]);
  ask(role, 18133, { city_id: 1 });
  wait(0);
  const letters = () => role.letters.filter(one => one.subject === '宗门大比排名奖励').length;
  expect(letters()).toBe(0);
  wait(2 * hour);
  wait(hour);
  expect(letters()).toBe(1);
  wait(70 * hour);
  expect([ask(role, 18125, {}).is_cls, zonesOf(role)]).toEqual([0, 1]);
});

test('who leaves with a box leaves one for everybody else', () => {
  const { roles: [leaver, ...others], ask, wait, zone, guild } = gather([60, 60, 60]);
  wait(new Date(2026, 0, 9, 22).getTime() / 1000 - zone.seconds);
  const take = (role: Role) => {
    const { all_num, award_list } = ask(role, 18131, {});
    const free = Array.from({ length: all_num }, (_, index) => index + 1).find(pos => !award_list.some((one: any) => one.pos === pos))!;
    return ask(role, 18132, { pos: free });
  };
  expect(take(leaver)).toBeUndefined();
  leaveGuild(leaver, guild, zone);
  // All of the zone's people have come by then.
  wait(22 * hour - 1);
  expect([others.map(take), ask(others[0], 18131, {}).award_list.every((one: any) => one.pos > 0)]).toEqual([[undefined, undefined], true]);
});
