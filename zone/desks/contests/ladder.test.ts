import { expect, test } from 'vitest';
import { lead, meet } from '../../../test/meet.ts';
import { daySeconds } from '../../../src/core/utils/serverDay.ts';
import { present } from '../../desk.ts';
import { hero } from '../../rules/heroes/heroes.ts';
import type { Session } from '../../session.ts';

/** A player at ten in the morning on a day of the zone. */
function enter(day: number) {
  const { zone, roles: [role], ask: askZone, wait } = meet([60]);
  zone.store.world.open_time -= (day - 1) * daySeconds;
  lead(role);
  role.heroes.push(...[103010, 205010, 302020, 405030, 404010, 104020].map((id, index) => hero(index + 7, id, { lev: 40, star: 5 })));
  let heard: [number, any][] = [];
  const connect = () => present.set(role, { send: (command: number, record: object) => heard.push([command, record]) } as unknown as Session);
  connect();
  wait(0);
  const ask = (command: any, request: any = {}) => {
    const reply = askZone(role, command as 14301, request);
    return Array.isArray(reply) ? reply.map(({ record }) => record) : reply;
  };
  /** Time goes on: what came from the zone meanwhile. */
  const hear = (seconds: number): Record<number, any> => {
    heard = [];
    wait(seconds);
    return Object.fromEntries(heard);
  };
  return { zone, role, ask, hear, connect, search: (type = 1) => ask(14302, { type, is_skip: 1 }), left: () => ask(14301).left_count };
}

test('a rival turns up within seconds and waits for ten; the match brings honour, and is one of three', () => {
  const { role, ask, hear, search, left } = enter(8);
  // The season is over on its twentieth day, not at the next one's first moment.
  const { season_start_time: start, season_end_time: end } = ask(14301);
  expect((end - start) / daySeconds).toBeLessThan(20);
  expect([left(), ask(14319).msg]).toEqual([3, '尚未匹配到对手']);
  role.heroes[0].dragon_vein_status = 1;
  search();
  expect([left(), search().msg, hear(2)]).toEqual([2, '正在匹配中', {}]);
  const [own, rival] = hear(2)[14303].role_list;
  expect(own.embattle_list[0].hero_list.map((one: { dragon_vein_status: number }) => one.dragon_vein_status)).toEqual([1, 0, 0, 0, 0, 0]);
  expect([own.name, own.embattle_list[0].pos_list.length, rival.fc / own.embattle_list[0].fc > .6]).toEqual([role.name, 6, true]);
  expect(hear(9)).toEqual({});
  const { 14306: result, 14309: ended } = hear(2);
  expect([ended, result.record_ids, result.award]).toEqual([{ match_status: 0 }, [], [{ base_id: 65, num: result.result ? 40 : 20 }]]);
  const [match] = ask(14307, { type: 1 }).list;
  expect(ask(14308, { type: 1, id: match.id }).his_list[0].role_list[1].name).toBe(match.role_list[1].name);
  for (let more = 0; more < 2; more++) {
    search();
    hear(4);
    ask(14319);
  }
  expect([left(), search().msg, ask(14313).res, left(), role.gold]).toEqual([0, '今日匹配次数不足', 1, 1, 950]);
});

test('a search ends with the line, and nothing was lost; one that midnight meets counts to the day before', () => {
  const { role, hear, connect, search, left } = enter(8);
  search();
  hear(4);
  connect();
  expect([hear(30), left()]).toEqual([{}, 3]);
  hear(14 * 3600 - 30 - 4 - 10);
  search();
  hear(4);
  expect(hear(20)).toMatchObject({ 14306: { match_type: 1 } });
  expect([left(), role.ladder.records[4]!.regular_win + role.ladder.records[4]!.regular_fail]).toEqual([3, 1]);
});

test('each half pays by letter; the next season begins three tiers lower, and ends what was still sought', () => {
  const { role, zone, ask, hear, search } = enter(14);
  zone.orders['设段位'](role, ['9'], zone);
  // A defeat takes nobody out of his tier who has come some way in it.
  role.ladder.exp = 50;
  search();
  hear(4);
  ask(14319);
  const letters = () => role.letters.map(({ subject }) => subject).filter(subject => subject.startsWith('天道大比'));
  hear(daySeconds);
  expect(letters()).toEqual(['天道大比上半赛季奖励']);
  hear(9 * daySeconds + 14 * 3600 - 40);
  expect(ask(14301)).toMatchObject({ season_id: 4, level: 9 });
  for (const level of [2, 3]) ask(14312, { level });
  expect([search().msg, search(2)]).toEqual(['赛程有变，请重新打开匹配', [{ res: 1, msg: '' }, { match_status: 1 }]]);
  hear(4);
  expect(hear(60)).toMatchObject({ 14309: { match_status: 0 }, 12096: { msg: '本赛季已经结束' } });
  expect(letters()).toEqual(['天道大比上半赛季奖励', '天道大比下半赛季奖励', '天道大比段位奖励']);
  // Tiers 4 to 9: what was reached, and not taken.
  expect(role.letters.find(({ subject }) => subject === '天道大比段位奖励')!.assets).toEqual([{ type: 2, val: 130 }, { type: 65, val: 150 }]);
  expect(ask(14301)).toMatchObject({ season_id: 5, level: 6, max_level: 6, level_rewards: [], free_count: 3 });
  expect([ask(14312, { level: 3 }).msg, ask(14312, { level: 2 }).res, ask(14312, { level: 2 }).msg]).toEqual(['尚不可领取', 1, '尚不可领取']);
});

test('among the best both teams fight, and the winners again if each side has won once', () => {
  const { role, zone, ask, hear, search } = enter(22);
  expect(ask(14310).list.map(({ pos_list }: any) => pos_list.length)).toEqual([6, 6]);
  expect(search(2).msg).toBe('赛程有变，请重新打开匹配');
  zone.orders['设段位'](role, ['6'], zone);
  const scores = new Set<string>();
  for (let day = 0; day < 3; day++, hear(daySeconds)) {
    for (let match = 0; match < 3 && search(2).length; match++) {
      hear(4);
      ask(14319);
      const { bouts } = role.ladder.log[2]![0];
      scores.add(bouts.map(({ teams, isWon }) => `${teams.join()}${isWon ? '+' : '-'}`).join(' '));
    }
  }
  for (const score of scores) expect(['1,1+ 2,2+', '1,1- 2,2-', '1,1+ 2,2- 1,2+', '1,1+ 2,2- 1,2-', '1,1- 2,2+ 2,1+', '1,1- 2,2+ 2,1-']).toContain(score);
  expect(scores.size).toBeGreaterThan(0);
});
