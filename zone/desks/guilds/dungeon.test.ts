import { expect, test } from 'vitest';
import { Positions } from '../../../src/features/guilds/guild/GuildConst.ts';
import { lead, meet } from '../../../test/meet.ts';
import { bossIds } from '../../rules/guilds/guildDungeon.ts';
import { enterGuild, guildsIn } from '../../rules/guilds/guilds.ts';
import type { Role } from '../../role.ts';

/** Players of the same guild, whose heroes can stand before its boss. */
function gather(levels: readonly number[]) {
  const met = meet(levels);
  const [guild] = guildsIn(1, met.zone);
  for (const role of met.roles) {
    lead(role);
    enterGuild(role, guild, met.zone);
  }
  const boss = (role: Role) => met.ask(role, 18051, { id: guild.dungeon!.boss });
  return { ...met, guild, boss };
}

const answersOf = (reply: any): any => Array.isArray(reply) ? reply[0].record : reply;

test("a boss's life stays down for all; two fights a day bring contribution and coin, a sweep the same again, four more are for sale", () => {
  const { roles: [first, second], ask, boss, wait } = gather([24, 20]);
  expect(ask(first, 18050, {}).cur_id).toBe(1);
  const life = boss(second).hp.dataNum;
  const { coin, contribution, gold } = first;
  expect(ask(first, 18054, { id: 1 }).msg).toBe('尚未挑战过秘境首领');
  const hurt = answersOf(ask(first, 18053, { id: 1 })).hurt.dataNum;
  expect([hurt > 100_000, boss(second).hp.dataNum, first.contribution - contribution]).toEqual([true, life - hurt, 100]);
  const earned = first.coin - coin;
  expect(earned).toBe(Math.floor(2400 * hurt / 360_000));
  expect([ask(first, 18057, { type: 0 }).msg, ask(first, 18054, { id: 1 }).res, ask(first, 18054, { id: 1 }).msg]).toEqual(['当前仍有秘境次数，无需购买', 1, '挑战次数不足']);
  expect([boss(second).hp.dataNum, first.coin - coin]).toEqual([life - 2 * hurt, 2 * earned]);
  expect(boss(second).rank_list.find((one: any) => one.role_name === first.name).total_hurt.dataNum).toBe(2 * hurt);
  for (let bought = 0; bought < 4; bought++) expect([ask(first, 18057, { type: 2 }).res, ask(first, 18054, { id: 1 }).res]).toEqual([1, 1]);
  expect([ask(first, 18057, { type: 2 }).msg, gold - first.gold]).toEqual(['当前购买次数已达本日上限', 140]);
  wait(24 * 3600);
  const { max_count, fight_count, buy_count } = ask(first, 18052, {});
  expect([max_count, fight_count, buy_count]).toEqual([2, 0, 0]);
});

test('who fells a boss is paid for it, the others by rank; nobody strikes it again; after the last one the first returns', () => {
  const { roles: [first, second], ask, boss, guild } = gather([24, 20]);
  ask(second, 18053, { id: ask(second, 18050, {}).cur_id });
  const { wounds } = guild.dungeon!;
  const left = boss(first).hp.dataNum - 1;
  wounds[1].push({ id: 999, hurt: left });
  const own = first.gold;
  const { exp } = guild;
  expect(answersOf(ask(first, 18053, { id: 1 })).hurt.dataNum).toBe(1);
  expect([guild.dungeon!.boss, guild.exp - exp, second.letters.at(-1)?.subject, first.gold - own]).toEqual([2, 200, '宗门秘境伤害奖励', 13]);
  expect(ask(first, 18053, { id: 1 }).msg).toBe('首领已被同门击败');
  expect([ask(first, 18052, {}).fight_count, ask(first, 18051, { id: 1 }).is_fin]).toEqual([1, 1]);
  const last = bossIds.at(-1)!;
  guild.dungeon!.boss = last;
  guild.dungeon!.wounds[last] = [{ id: 999, hurt: boss(first).hp.dataNum - 1 }];
  ask(first, 18053, { id: last });
  expect(ask(first, 18050, {}).list.some((one: any) => one.is_fin)).toBe(false);
});

test('inspired members strike harder for an hour; a rally brings mates at once, and each only as often as he may', () => {
  const { roles: [leader, member], ask, guild, wait } = gather([24, 20]);
  const damage = () => {
    ask(leader, 18050, {});
    return Object.values(guild.dungeon!.wounds).flat().reduce((sum, { hurt }) => sum + hurt, 0);
  };
  expect([ask(member, 18056, {}).msg, ask(member, 18055, {}).res, member.gold]).toEqual(['您的职位不足', 1, 980]);
  expect(ask(leader, 18052, {}).gw_count).toBe(1);
  leader.guild_job = Positions.ScoutLeader;
  const before = damage();
  expect([ask(leader, 18056, {}).res, ask(leader, 18056, {}).msg]).toEqual([1, '冷却中，请耐心等待时间结束']);
  const after = damage();
  expect(after).toBeGreaterThan(before);
  wait(10 * 3600);
  expect([damage(), ask(leader, 18052, {}).gw_count]).toEqual([after, 0]);
  wait(24 * 3600);
  expect(damage()).toBeGreaterThan(after);
});
