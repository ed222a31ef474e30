import { expect, test } from 'vitest';
import { JoinType, Positions } from '../../../src/features/guilds/guild/GuildConst.ts';
import { meet } from '../../../test/meet.ts';
import { guildOf, guildsIn, matesOf } from '../../rules/guilds/guilds.ts';

const settings = { name: '同舟社', board: '', join_type: 2, need_lev: 10, flag_id: 1, banner: '' };

test('the people of a zone live in six guilds, like with like; the weakest is open to all, one is full', () => {
  const { zone, roles: [newcomer], ask } = meet([16]);
  const { guild_list: guilds } = ask(newcomer, 18006, {});
  expect(guilds.map((one: any) => [one.lev, one.mem_num, one.max_mem_num, one.join_type, one.join_lev])).toEqual([
    [1, 7, 11, 1, 1], [2, 6, 12, 2, 10], [3, 13, 13, 2, 10], [5, 6, 15, 2, 20], [8, 5, 18, 2, 40], [10, 5, 20, 2, 60],
  ]);
  const powers = guilds.map((one: any) => one.fc.dataNum / one.mem_num);
  expect(powers).toEqual(powers.toSorted((one: number, other: number) => one - other));
  expect(ask(newcomer, 18004, { id: guilds[0].guild_id }).res).toBe(1);
  expect([newcomer.guild_name, newcomer.guild_job, matesOf(newcomer, zone).length]).toEqual([guilds[0].name, Positions.Member, 8]);
});

test('two players: one founds, the other applies, rises, leads, and sends the first one away; then the guild ends', () => {
  const { zone, roles: [founder, friend], ask } = meet([24, 18]);
  expect(ask(friend, 18003, settings).msg).toBe('未达到创建条件');
  expect(ask(founder, 18003, settings).res).toBe(1);
  const id = founder.guild_id;
  expect(ask(friend, 18004, { id }).msg).toBe('已提交申请');
  expect([friend.guild_job, ask(founder, 18014, {}).list.map((one: any) => one.name)]).toEqual([0, [friend.name]]);
  const role_id = friend.rid;
  expect([ask(founder, 18015, { role_id, type: 1 }).res, ask(founder, 18015, { role_id, type: 1 }).res]).toEqual([1, 0]);
  expect(ask(friend, 18012, { content: '?' }).msg).toBe('您的职位不足');
  expect([ask(founder, 18008, { role_id, post: Positions.ScoutLeader }).res, friend.guild_job]).toEqual([1, Positions.ScoutLeader]);
  expect(ask(friend, 18009, { role_id: founder.rid }).res).toBe(0);
  expect([ask(founder, 18021, { role_id }).res, friend.guild_job, founder.guild_job]).toEqual([1, Positions.Leader, Positions.ScoutLeader]);
  expect([ask(friend, 18019, { name: '一' }).res, ask(friend, 18019, { name: '新同舟社' }).res, founder.guild_name, friend.gold]).toEqual([0, 1, '新同舟社', 500]);
  expect([ask(friend, 18009, { role_id: founder.rid }).res, founder.guild_job, founder.guild_name]).toEqual([1, 0, '']);
  expect([ask(friend, 18005, {}).res, guildOf(friend, zone), guildsIn(1, zone).length]).toEqual([1, undefined, 6]);
});

test("a guild of the zone's people accepts within a minute; some of them come to who founds; letters cost from the second on", () => {
  const { roles: [founder, seeker], ask, wait, zone } = meet([24, 18]);
  ask(founder, 18003, settings);
  ask(seeker, 18004, { id: ask(seeker, 18006, {}).guild_list[1].guild_id });
  wait(5);
  expect([seeker.guild_job, ask(founder, 18014, {}).list.length]).toEqual([0, 0]);
  wait(55);
  expect([seeker.guild_job, ask(founder, 18014, {}).list.length]).toEqual([Positions.Member, 1]);
  wait(60);
  const { list } = ask(founder, 18014, {});
  for (const { role_id } of list) ask(founder, 18015, { role_id, type: 1 });
  expect(matesOf(founder, zone).length).toBe(3);
  const letters = Array.from({ length: 6 }, () => ask(founder, 18048, { title: '集合', content: '今晚讨伐' }).res);
  expect([letters, founder.gold, founder.letters.filter(one => one.subject === '集合').length]).toEqual([[1, 1, 1, 1, 1, 0], 800, 5]);
});

test('who comes to an open guild is in the game as he joins', () => {
  const { roles: founders, ask, wait } = meet([24, 24, 24, 24]);
  for (const [place, founder] of founders.entries()) ask(founder, 18003, { ...settings, name: `同舟${'东南西北'[place]}社`, join_type: JoinType.open });
  const known = new Set(founders.map(({ name }) => name));
  for (let minute = 0; minute < 4; minute++) {
    wait(60);
    const members: { name: string; status: number }[] = founders.flatMap(founder => ask(founder, 18001, {}).members);
    const newcomers = members.filter(({ name }) => !known.has(name));
    expect(newcomers.map(({ status }) => status)).toEqual(newcomers.map(() => 1));
    for (const { name } of newcomers) known.add(name);
  }
  expect(known.size).toBeGreaterThan(founders.length + 6);
});
