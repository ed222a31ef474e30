import { expect, test, vi } from 'vitest';
import { meet } from '../../../../test/meet.ts';
import { ChatChannel } from '../../../../src/features/social/chat/MsgEumn.ts';
import { befriend } from '../../../people/friends.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { chat } from '../../../desks/social/chat.ts';
import { hero } from '../../heroes/heroes.ts';

const { World, Guild, MixWorld, System } = ChatChannel;

/** A player comes into the game; answers what he hears there of the chat. */
function enter(role: Role, zone: Zone): [command: number, words: string][] {
  const heard: [number, string][] = [];
  const session = zone.connect({ bufferedAmount: 0, send() {}, close() {}, terminate() {} });
  vi.spyOn(session, 'send').mockImplementation((command, record) => {
    if ([10400, 10402, 10410].includes(command)) heard.push([command, (record as { msg: string }).msg]);
  });
  session.enter(role);
  return heard;
}

const addressOf = ({ rid: id, reg_pf: platform, zone_id }: Role) => ({ id, platform, zone_id });

test('two players: both hear a line once; after a dropped line only what was missed, and who comes later all of it', () => {
  const { zone, roles: [one, other], ask, wait } = meet([20, 20]);
  const [heardByOne, heardByOther] = [enter(one, zone), enter(other, zone)];
  ask(one, 10400, { channel: World, msg: '第一句' });
  expect([heardByOne, heardByOther]).toEqual([[[10400, '第一句']], [[10400, '第一句']]]);
  const wordsBefore = (role: Role) => ask(role, 10413, {}).arr1.map((line: { msg: string }) => line.msg);
  // With the line that he has heard they are twenty.
  expect(wordsBefore(other)).toHaveLength(19);
  expect(wordsBefore(other)).not.toContain('第一句');
  [...zone.sessions].at(-1)!.end();
  ask(one, 10400, { channel: World, msg: '太快' });
  wait(10);
  ask(one, 10400, { channel: World, msg: '第二句' });
  enter(other, zone);
  // The zone's people may have said something too.
  const missed = () => chat.missed(other, zone).map(({ record }) => (record as { msg: string }).msg).filter(words => /句$/.test(words));
  expect([missed(), missed()]).toEqual([['第二句'], []]);
  enter(other, zone);
  expect(wordsBefore(other).filter((words: string) => /句$/.test(words))).toEqual(['第一句', '第二句']);
});

test('who joins a guild hears once what was said there before', () => {
  const { zone, roles: [one, other], ask, wait } = meet([20, 20]);
  const mate = zone.store.inhabitants(1).find(({ guild_id }) => guild_id.dataNum)!;
  one.guild_id = mate.guild_id;
  enter(one, zone);
  const heard = enter(other, zone);
  ask(other, 10413, {});
  ask(one, 10400, { channel: Guild, msg: '都在吗' });
  expect(heard).toEqual([]);
  other.guild_id = mate.guild_id;
  ask(one, 10400, { channel: Guild, msg: '来新人了' });
  wait(1);
  expect(heard.map(([, words]) => words).filter(words => /都在吗|来新人了/.test(words))).toEqual(['都在吗', '来新人了']);
});

test.each([
  [19, World, '你好', 10400001], [20, System, '你好', 10400003], [20, Guild, '你好', 10400002], [49, MixWorld, '你好', 10400001],
  [20, World, '[#1]'.repeat(6), 10400005], [20, World, '话'.repeat(61), 10400006], [20, World, `{equip_show,1,2}${'话'.repeat(60)}`, undefined],
  [20, World, `{loud_share,${'话'.repeat(60)}}`, 10400006], [20, World, `{hero_share,1,${'话'.repeat(90)},inside,1}`, 10400006],
])('level %i on channel %i: %s', (lev, channel, msg, code) => {
  const { roles: [role], ask } = meet([lev]);
  expect(ask(role, 10400, { channel, msg })?.code).toBe(code);
});

test('friends talk in private: a line waits for who is away, a friend of the zone answers, strangers and the blocked are not heard', () => {
  const { zone, roles: [one, other], ask, wait } = meet([5, 5]);
  const whisper = (to: Role, msg: string) => ask(one, 10402, { ...addressOf(to), msg })?.code;
  expect(whisper(other, '在吗')).toBe(10400007);
  befriend(one, other, zone);
  expect([whisper(other, '在吗'), other.reminders[0].type]).toEqual([undefined, 1]);
  const waiting = () => ask(other, 10413, {}).arr2.map(({ msg, is_offline }: { msg: string; is_offline: number }) => [msg, is_offline]);
  expect([waiting(), waiting()]).toEqual([[['在吗', 1]], [['在吗', 0]]]);
  const person = zone.store.find(zone.store.inhabitants(1).find(({ rid }) => rid.dataNum < 1000)!.rid)!;
  befriend(one, person, zone);
  const heard = enter(one, zone);
  whisper(person, '今天去哪里修行？');
  wait(30);
  expect(heard.filter(([command]) => command === 10402)).toHaveLength(2);
  whisper(person, '一起去秘境？');
  ask(one, 11807, addressOf(person));
  wait(30);
  expect(heard.filter(([command]) => command === 10402)).toHaveLength(3);
  ask(other, 11806, addressOf(one));
  expect([waiting(), whisper(other, '还在吗')]).toEqual([[], 10400007]);
});

test('what a friend says just as a player comes in is heard once', () => {
  const { zone, roles: [one, other], ask } = meet([5, 5]);
  befriend(one, other, zone);
  const say = (msg: string) => ask(one, 10402, { ...addressOf(other), msg });
  say('在吗');
  const heard = enter(other, zone);
  say('来了？');
  expect([heard, ask(other, 10413, {}).arr2.map(({ msg }: { msg: string }) => msg)]).toEqual([[[10402, '来了？']], ['在吗']]);
});

test('a shown hero stays as it was, and showing it need not wait', () => {
  const { roles: [one, other], ask } = meet([30, 30]);
  one.heroes = [hero(1, 305020, { lev: 30 })];
  const { res, id } = ask(one, 10411, { hero_id: 1, sign: World });
  one.heroes[0].lev = 99;
  expect([res, ask(other, 12091, { platform: '', zone_id: 1, query_id: id }).hero_list[0].lev]).toEqual([1, 30]);
  const say = (msg: string) => ask(one, 10400, { channel: World, msg })?.code;
  expect([say('大家看'), say(`{hero_share,${id},甲,inside,1}`), say('再看')]).toEqual([undefined, undefined, 10400004]);
  expect(ask(other, 12091, { platform: '', zone_id: 1, query_id: 999 }).res).toBe(0);
});
