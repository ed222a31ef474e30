import { expect, test } from 'vitest';
import { lead, meet } from '../../../test/meet.ts';
import { EOpClct } from '../../../src/features/contests/videos/VdoConst.ts';
import { int64 } from '../../../src/net/int64.ts';
import { Role } from '../../role.ts';

const [hot, duels, finals, own, kept] = [101, 401, 301, 701, 801];

test('battles of invented people are the same each time, also their statistics; none is known before it is fought', () => {
  const { ask, roles: [role], zone } = meet([30]);
  const [video] = ask(role, 14040, { id: finals }).record_list;
  const { record_id, result, fighter_list } = video;
  const [report] = ask(role, 14044, { id: finals, record_id });
  const { record } = ask(role, 14013, { record_id });
  expect([report.record.type, report.record.role_list.map((one: any) => one.name), report.record.result === 1])
    .toEqual([99, fighter_list.map((one: any) => one.name_1), result === 1]);
  expect(record.hero_stat).toEqual(report.record.hero_stat);
  // Who is in the final has won before.
  const semifinals = ask(role, 14040, { id: finals + 1 }).record_list.filter((one: any) => one.time > video.time - 3600);
  expect(semifinals.map((one: any) => one.fighter_list[one.result - 1].name_1).sort()).toEqual(fighter_list.map((one: any) => one.name_1).sort());
  const tomorrow = new int64(1, record_id.lowInt + 7000);
  expect(ask(role, 14045, { record_id: tomorrow }).msg).toBe('战报已经过期');
  expect(zone.store.records.battles).toEqual([]);
});

test("what players' lists name is kept, twenty battles each and favourites, however many are fought after them", () => {
  const { ask, roles: [role, other, busy], zone } = meet([30, 30, 30]);
  const duel = (one: Role, rival: Role) => ask(one, 14030, { id: rival.rid })[0].record.record_id;
  const first = duel(role, other);
  ask(busy, 14042, { id: duels, type: EOpClct.add, record_id: first });
  const [person] = zone.store.inhabitants(1).filter(one => one.name !== role.name && !zone.store.all().includes(one));
  const later = Array.from({ length: 21 }, () => duel(role, person as Role));
  const [stranger] = [duel(busy, person as Role)];
  for (let count = 0; count < 120; count++) duel(busy, person as Role);
  const lists = [ask(role, 14040, { id: own }), ask(busy, 14040, { id: kept })].map(({ record_list }) => record_list.map((one: any) => one.record_id.dataNum));
  expect(lists).toEqual([later.slice(1).map(id => id.dataNum).reverse(), [first.dataNum]]);
  expect(zone.store.records.find(stranger.dataNum)).toBeUndefined();
});

test('likes, favourites and counts: what makes no sense is refused', () => {
  const { ask, roles: [role, rival], wait } = meet([30, 30]);
  const videos = ask(role, 14040, { id: hot }).record_list;
  const like = (index: number) => ask(role, 14041, { id: hot, record_id: videos[index].record_id });
  expect([like(0).new_like_num - videos[0].like_num, like(0).msg, like(1).res, like(2).res, like(3).msg, ask(role, 14046, {}).like_num])
    .toEqual([1, '已经赞过这场对战', 1, 1, '今日剩余点赞数量不足', 0]);
  wait(86400);
  expect([ask(role, 14046, {}).like_num, like(3).res]).toEqual([3, 1]);
  const keep = (type: number, index: number) => ask(role, 14042, { id: hot, type, record_id: videos[index].record_id });
  expect([keep(EOpClct.add, 0).res, keep(EOpClct.add, 0).msg, keep(EOpClct.cancel, 0).res, keep(EOpClct.cancel, 0).msg])
    .toEqual([1, '已经收藏过这场对战', 1, '尚未收藏这场对战']);
  const others = [302, 303].flatMap(id => ask(role, 14040, { id }).record_list).map(({ record_id }) => record_id.dataStr);
  role.videos.favourites = ['77', ...others.slice(0, 29)];
  // One of them is forgotten by now.
  expect([keep(EOpClct.add, 0).res, role.videos.favourites.length]).toEqual([1, 30]);
  const duel = ask(role, 14030, { id: rival.rid })[0].record.record_id;
  expect([keep(EOpClct.add, 1).msg, ask(role, 14041, { id: duels, record_id: duel }).msg]).toEqual(['收藏已满，请先取消一些', '不能为自己的对战点赞']);
  expect(ask(role, 14040, { id: 999 }).msg).toBe('没有这个榜单');
});

test("the last evening of the zone's tournament is there as it went, also the player's own matches", () => {
  const { ask, roles: [role], zone, wait } = meet([60]);
  lead(role);
  const evening = new Date(2026, 0, 13, 21).getTime() / 1000;
  wait(evening - zone.seconds);
  const count = () => ask(role, 14040, { id: finals }).record_list.filter(({ time }: { time: number }) => time > evening).length;
  ask(role, 14241, {});
  expect(count()).toBe(0);
  wait(35 * 60);
  const [champion] = ask(role, 14246, {}).top_list;
  const { record_list: [final] } = ask(role, 14040, { id: finals });
  expect([count(), final.fighter_list[final.result - 1].name_1]).toEqual([1, champion.name]);
  expect(ask(role, 14044, { id: finals, record_id: final.record_id })[0].record.role_list[0].name).toBe(final.fighter_list[0].name_1);
  const matches = ask(role, 14040, { id: own }).record_list;
  expect(matches.length).toBeGreaterThan(0);
  expect(matches.every((one: any) => one.fighter_list.some(({ name_1 }: any) => name_1 === role.name))).toBe(true);
});
