/*
 * Plays the towers through requests, as a client would, and checks the replies: climbing and its
 * records, bought sweeps, the towers of factions with their days and limits, borrowed heroes, and
 * the boards. Each test sets up its own zone and roles with meet and changes roles directly where
 * playing that far would take too long. Many expectations hold several requests in one array;
 * these run from left to right and build on each other, so their order is part of the test.
 */
import { expect, test } from 'vitest';
import { embattleHelpType, embattleType } from '../../../src/core/lists/EmbattleConst.ts';
import { dailyDungeonType as kinds } from '../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import { int64 } from '../../../src/net/int64.ts';
import { RankType } from '../../../src/features/contests/rankings/RankConst.ts';
import { friendRelationType } from '../../../src/features/social/friends/FriendConst.ts';
import { lead, meet } from '../../../test/meet.ts';
import { dungeonsOf } from '../../rules/adventures/dungeons/tables.ts';
import { hero } from '../../rules/heroes/heroes.ts';
import type { Role } from '../../role.ts';

/**
 * Sent as the owner, together with position 0, when no hero is borrowed.
 */
const nobody = new int64(0, 0);
/**
 * In the order of the table; the tests rely on lower floors coming first.
 */
const idsOf = (kind: number) => dungeonsOf(kind).map(({ id }) => id);

/** Who has come far enough in the campaign to enter. */
function prepare(role: Role) {
  lead(role);
  role.stage = 60;
}

/** Told messages, by their numbers; a refusal is a record. */
const numbers = (reply: any) => Array.isArray(reply) ? reply.map(one => one.command) : reply.msg;

test('the tower of heaven is climbed floor by floor; each keeps the battle of the weakest', () => {
  const { ask, roles: [strong, weak], zone } = meet([60, 50]);
  const [first, second] = idsOf(kinds.runningMan);
  for (const role of [strong, weak]) prepare(role);
  const climb = (role: Role, dungeon_id: number) => numbers(ask(role, 11001, { dungeon_id }));
  // The second floor is refused until the first is passed, then the very same request succeeds.
  // The weaker role climbs last and only the first floor, which is what the records below depend
  // on.
  expect([climb(strong, second), climb(strong, first), climb(strong, second), climb(weak, first)])
    .toEqual(['通关上一关卡解锁', ...Array(3).fill([11001, 11004, 17021, 14002])]);
  const record = (floor: number) => ask(strong, 11015, { dungeon_id: floor });
  // The weak role took over the record of the first floor, while the second still has the strong
  // one, who alone has passed it.
  expect([record(first).minfc_role_name, record(second).minfc_role_name, record(first).hero_list.length]).toEqual([weak.name, strong.name, 6]);
  // However many battles come after it.
  const { minfc_record_id, self_record_id } = record(first);
  // Copies with ids from 50000 to 50109, enough to crowd out earlier battles. The real climb after
  // them adds one more in the ordinary way.
  for (let battle = 0; battle < 110; battle++) zone.store.records.battles.push({ ...zone.store.records.battles[0], id: 50_000 + battle });
  climb(strong, idsOf(kinds.runningMan)[2]);
  // Both battles are equally old in kind, but only the one that a floor keeps as its weakest can
  // still be watched; the strong role's own has expired.
  expect([numbers(ask(strong, 14009, { record_id: minfc_record_id })), ask(strong, 14009, { record_id: self_record_id }).msg]).toEqual([[14002, 14009], '战报已经过期']);
});

test('sweeps of towers can be bought in store', () => {
  const { ask, roles: [role] } = meet([60]);
  prepare(role);
  const [dungeon_id] = idsOf(kinds.runningMan);
  ask(role, 11001, { dungeon_id });
  const buy = () => ask(role, 11007, { dungeon_id, dungeon_type: kinds.runningMan, type: 0 });
  const { gold } = role;
  // Two purchases cost 150 in all, and the third is refused for the day. The gold is compared
  // before the last request is made.
  expect([buy().res, buy().res, gold - role.gold, buy().msg]).toEqual([1, 1, 150, '今日购买次数已达上限']);
  // Four sweeps go through and the fifth is refused. Two of them were bought, so two a day come
  // without buying.
  expect([1, 2, 3, 4, 5].map(() => numbers(ask(role, 11005, { dungeon_id })))).toEqual([...Array(4).fill([11005, 11004]), '本日扫荡次数已达上限']);
});

test('a faction\'s tower is open on its days, for its heroes, five floors a day; the tenth of all activates something', () => {
  const { ask, roles: [role], wait } = meet([100]);
  const [closed, open] = [kinds.singCamp_wei, kinds.singCamp_shu];
  const lineUp = embattleType.singCamp_shu;
  // Ids follow the places, from 1 to 4. Hero 2 is the one from another faction.
  role.heroes = [205030, 105020, 203010, 205010].map((id, place) => hero(place + 1, id, { lev: 140, star: 9 }));
  const climb = (id: number) => numbers(ask(role, 11020, { id, assist_role_id: nobody, assist_pos: 0 }));
  const floors = idsOf(open);
  const setTeam = (...heroes: number[]) => ask(role, 14010, { type: lineUp, sign: 0, list: heroes.map((id, place) => ({ pos: place + 1, id })) } as any);
  // The refusals fix the weekday. This tower opens on Monday, Friday and Sunday, the closed one on
  // Thursday, Saturday and Sunday, and four days later this one must be open again: only a Monday
  // fits.
  expect([climb(idsOf(closed)[0]), climb(floors[0])]).toEqual(['周四、周六、周日开启', '至少上阵一个修士']);
  // The line-up is set without looking at the reply; it is the climb that refuses a hero of
  // another faction.
  setTeam(1, 2);
  expect(climb(floors[0])).toBe('只能上阵仙庭修士');
  setTeam(1, 3, 4);
  const usual = [11004, 11021, 17021, 14002];
  // The sixth floor is tried on the same day to meet the limit of five, and stays unpassed for
  // later.
  expect(floors.slice(0, 6).map(climb)).toEqual([...Array(5).fill(usual), '今日新通关层数已达上限']);
  // From Monday to Tuesday, when the tower is closed. Three more days lead to Friday, when it is
  // open with a fresh limit.
  wait(24 * 3600);
  expect(climb(floors[5])).toBe('周一、周五、周日开启');
  wait(3 * 24 * 3600);
  // Begins with the floor that was refused before. The last of these five is the tenth in all and
  // brings one message more, 20066.
  expect(floors.slice(5, 10).map(climb)).toEqual([...Array(4).fill(usual), [11004, 20066, 11021, 17021, 14002]]);
  expect([role.country_pass_sum, ask(role, 11021, {}).dungeon_list[1]]).toEqual([10, { type: open, enter_count: 0, buy_count: 0, pass: 10, is_open: 1 }]);
});

test('a borrowed hero helps to win one floor a day, and three in all may help', () => {
  const { ask, roles: [role] } = meet([100]);
  role.heroes = [hero(1, 205030, { lev: 140, star: 9, fc: 60_000 })];
  ask(role, 14010, { type: embattleType.singCamp_shu, sign: 0, list: [{ pos: 1, id: 1 }] } as any);
  const type = embattleHelpType.singCamp;
  const lists = () => ask(role, 14020, { type });
  // Lenders of the same realm, but not with the hero that the player has himself. At least two
  // must be left, as both are borrowed below.
  const [first, second] = lists().friend_list.filter((one: any) => one.realm === 2 && one.base_id !== 205030 && one.fc < 72_000);
  const [lowest, next] = idsOf(kinds.singCamp_shu);
  const climb = (id: number, owner: int64, assist_pos = 2) => numbers(ask(role, 11020, { id, assist_role_id: owner, assist_pos }));
  // Being on the list isn't enough: without borrowing first, the climb is refused.
  expect(climb(lowest, first.role_id)).toBe('没有借用该修士');
  for (const { role_id } of [first, second]) expect(ask(role, 14022, { type, role_id }).res).toBe(1);
  // Position 1 is held by the player's own hero, so the first try fails and uses nothing up. At
  // position 2 the borrowed hero wins a floor, and is then refused for the next one on the same
  // day.
  expect([climb(lowest, first.role_id, 1), climb(lowest, first.role_id), climb(next, first.role_id)])
    .toEqual(['没有这个位置', [14020, 11004, 11021, 17021, 14002], '该修士今日已出战']);
  // Two were borrowed, but only the one that fought counts as used and has its health listed.
  expect([lists().use_list.length, ask(role, 14012, { type: embattleType.singCamp_shu, sign: 0 } as any).hp_list.map((one: any) => one.id)]).toEqual([1, [first.id]]);
});

test('whose borrowed hero has gone can lend another one', () => {
  const { ask, roles: [role, friend] } = meet([100, 100]);
  const type = embattleHelpType.singCamp;
  // Friendship is entered on both sides, and both have the same two heroes to lend.
  for (const [one, other] of [[role, friend], [friend, role]]) {
    one.heroes = [hero(1, 205030, { fc: 60_000 }), hero(2, 205010, { fc: 50_000 })];
    one.relations = [{ id: other.rid, type: friendRelationType.friend }];
  }
  // The friend first offers a hero, then the role borrows from him; the result is the text of the
  // second reply, empty when it worked.
  const borrow = (id: number) => {
    ask(friend, 14021, { type, hero_id: id });
    return ask(role, 14022, { type, role_id: friend.rid }).msg;
  };
  // Offering another hero doesn't replace the one already borrowed as long as that one exists.
  expect([borrow(2), borrow(1)]).toEqual(['', '已经选择了该修士']);
  friend.heroes = friend.heroes.filter(({ id }) => id !== 2);
  // With hero 2 gone the same request succeeds, and the list of chosen ones holds just the new
  // hero.
  expect([borrow(1), ask(role, 14020, { type }).select_list.map((one: any) => one.id)]).toEqual(['', [1]]);
});

test('boards of towers show the first three, and who is next to a player', () => {
  const { ask, roles: [role] } = meet([100]);
  const ranks = () => ask(role, 15008, { type: RankType.runningMan }).list.map((one: any) => one.rank);
  // A role that hasn't climbed yet has no neighbours to show, and still gets five rows.
  expect(ranks().length).toBe(5);
  prepare(role);
  // Climbs far enough to have somebody on either side, but not so far as to reach the first
  // places, where the rows expected below would overlap.
  for (const dungeon_id of idsOf(kinds.runningMan).slice(0, 30)) ask(role, 11001, { dungeon_id });
  const { list, self_rank } = ask(role, 15008, { type: RankType.runningMan });
  // The player's own row isn't in the list; his place comes separately as self_rank. At rank 20
  // the rows would be 1, 2, 3, 19 and 21.
  expect(list.map((one: any) => one.rank)).toEqual([1, 2, 3, self_rank - 1, self_rank + 1]);
});
