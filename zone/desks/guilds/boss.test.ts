import { expect, test } from 'vitest';
import { lead, meet } from '../../../test/meet.ts';
import { hero } from '../../rules/heroes/heroes.ts';
import { enterGuild, guildsIn } from '../../rules/guilds/guilds.ts';
import type { Role } from '../../role.ts';

const hour = 3600;

/** Two players of different guilds; it's ten o'clock on the zone's second day. */
function gather() {
  const met = meet([60, 20]);
  const { zone, roles } = met;
  zone.store.world.open_time = zone.seconds - 24 * hour;
  met.wait(0);
  for (const [index, role] of roles.entries()) {
    lead(role);
    enterGuild(role, guildsIn(1, zone)[index], zone);
  }
  const ask = (role: Role, command: any, request: any = {}) => {
    const reply = met.ask(role, command as 31201, request);
    return Array.isArray(reply) ? (reply[0] as any).record : reply;
  };
  const place = (role: Role) => {
    const { self_nth, self_boss_score, self_snatch_score } = ask(role, 31203);
    return { nth: self_nth, boss: self_boss_score.dataNum, snatched: self_snatch_score.dataNum };
  };
  return { ...met, ask, place };
}

test('three attacks in the morning, ten minutes apart, bring score to the player and his guild; midnight pays the ranks once', () => {
  const { roles: [first, second], ask, place, wait } = gather();
  expect(ask(first, 31206, { id: second.rid }).msg).toBe('现在不是这个阶段');
  const { damage, get_boss_score } = ask(second, 31204);
  expect([damage.dataNum > 20_000, get_boss_score.dataNum]).toEqual([true, Math.floor(damage.dataNum / 250)]);
  expect(place(second)).toMatchObject({ boss: get_boss_score.dataNum, snatched: 0 });
  expect(ask(second, 31204).msg).toBe('冷却中，请稍候再来');
  for (let more = 0; more < 2; more++) {
    wait(600);
    expect(ask(second, 31204).res).toBe(1);
  }
  wait(600);
  expect([ask(second, 31204).msg, ask(second, 31201).boss_times]).toEqual(['今日次数已用完', 3]);
  expect(ask(second, 31202)).toMatchObject({ name: second.guild_name, num: expect.any(Number) });
  const letters = ({ letters: all }: Role) => all.filter(one => one.subject === '百宗伐逆排名奖励').length;
  wait(24 * hour);
  expect([letters(second), letters(first), ask(second, 31201).boss_times, place(second).boss]).toEqual([1, 0, 0, 0]);
  wait(24 * hour);
  expect(letters(second)).toBe(1);
});

test('in the afternoon the stronger one takes a tenth from the weaker, who loses it and reads who it was', () => {
  const { roles: [first, second], ask, place, wait, zone } = gather();
  ask(second, 31204);
  wait(4 * hour);
  // Nobody else comes.
  second.greatBoss.snatches = [];
  second.greatBoss.guarded = zone.seconds + 24 * hour;
  const before = place(second).boss;
  expect([ask(second, 31204).msg, ask(first, 31206, { id: first.rid }).msg]).toEqual(['现在不是这个阶段', '对方已没有积分可夺']);
  const targets = ask(first, 31205).snatch_list;
  expect([targets.some(({ id }: any) => id.isEqual(second.rid)), targets.some(({ guild_name }: any) => guild_name === first.guild_name)]).toEqual([true, false]);
  const loot = Math.floor(before / 10);
  expect(ask(first, 31206, { id: second.rid }).get_snatch_score.dataNum).toBe(loot);
  expect([place(first).snatched, place(second).snatched]).toEqual([loot, -loot]);
  const [{ day_log_list: [log] }] = ask(second, 31213).log_list;
  expect([log.log_type, log.name, log.score.dataNum]).toEqual([3, first.name, loot]);
  // From one of the zone's people: he has less than before, too.
  first.heroes = first.heroes.map(({ id, base_id }) => hero(id, base_id, { lev: 150, star: 10 }));
  wait(600);
  first.lev = 100;
  lead(first);
  const [weakest] = ask(first, 31205).snatch_list.filter(({ id }: any) => !id.isEqual(second.rid)).sort((one: any, other: any) => one.fc - other.fc);
  const taken = ask(first, 31206, { id: weakest.id }).get_snatch_score.dataNum;
  const after = ask(first, 31205).snatch_list.find(({ id }: any) => id.isEqual(weakest.id));
  expect(taken).toBeGreaterThan(0);
  expect(after.snatch_score.dataNum).toBe(weakest.snatch_score.dataNum - taken);
});

test('others come for the score of a player, also while he is away', () => {
  const { roles: [, second], ask, wait } = gather();
  ask(second, 31204);
  wait(24 * hour);
  expect(ask(second, 31213).log_list.flatMap(({ day_log_list }: any) => day_log_list).map(({ log_type }: any) => log_type > 2)).toEqual([true, true]);
});

test('who comes back a year later is ranked with his rivals as they were on that day, though they have grown since', () => {
  const { roles: [first], ask, wait, zone } = gather();
  ask(first, 31204);
  first.greatBoss.blows[0].damage = 20_000_000;
  wait(14 * hour - 60);
  const nth = ask(first, 31208).self_nth;
  zone.store.world.clock_lead += 365 * 24 * hour * 1000;
  wait(60);
  const { content } = first.letters.find(one => one.subject === '百宗伐逆排名奖励')!;
  expect(/道友位列第(\d+)名/.exec(content)?.[1]).toBe(`${nth}`);
});
