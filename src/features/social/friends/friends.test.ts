import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { befriend, part } from '../../../../zone/people/friends.ts';
import { g } from '../../../core/g.ts';
import { RedType } from '../../../ui/red/RedType.ts';
import { tabType } from './FriendConst.ts';

const [friends, popup, card] = ['friendSystemUi', 'frAddFriUi', 'roleInfoUi'];

test('a newcomer accepts who wants to be his friend, gives and receives in one tap, and the dots go out', async () => {
  const player = await play({ lev: 9 });
  const isLit = () => player.sees('cityMainUi', 'friendRed');
  expect(isLit()).toBe(true);
  await player.tap('cityMainUi', 'friendFunGp');
  await player.until(friends);
  await player.tap(friends, `tab${tabType.sqlb}`);
  const asked = vi.spyOn(g.FriendCtrl, 'send11801Msg');
  await player.tap(friends, 'currView.acceptBtn');
  await player.answer(11811);
  expect([player.sees(friends, 'currView.emptyGroup'), player.read(friends, 'currView.countLabel'), asked.mock.calls.length]).toEqual([true, '仙友数量：2/100', 1]);
  await player.tap(friends, `tab${tabType.hy}`);
  await player.wait(300);
  const { energy } = player.role;
  await player.tap(friends, 'currView.giveAllBtn');
  await player.answer(11813);
  await player.wait(300);
  expect([player.role.energy - energy, player.read(friends, 'currView.pointsLabel'), player.sees(friends, 'currView.giveAllRed')]).toEqual([12, `${energy + 12}`, false]);
  await player.tap(friends, 'closeBtn');
  await player.wait(600);
  expect(isLit()).toBe(false);
});

test('he looks for somebody by name, who agrees soon; later he ends the friendship', async () => {
  const player = await play({ lev: 20 });
  const [person] = player.zone.store.inhabitants(1).filter(one => one !== player.role);
  g.FriendCtrl.openFriendFunc();
  await player.until(friends);
  await player.tap(friends, 'currView.addBtn');
  await player.until(popup);
  player.type(popup, 'nameInput', person.name);
  await player.tap(popup, 'searchBtn');
  await player.answer(11808);
  await player.tap(popup, 'playerList.0.applyBtn');
  await player.answer(11804);
  await player.wait(100);
  expect(player.sees(popup, 'playerList.0.appliedImg')).toBe(true);
  await player.tap(popup, 'closeBtn');
  await player.wait(60_000);
  expect(player.read(friends, 'currView.playerList.0.nameLabel')).toBe(person.name);
  await player.tap(friends, 'currView.deleteBtn');
  await player.tap(friends, 'currView.playerList.0.deleteBtn');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(11801);
  await player.wait(300);
  expect([player.sees(friends, 'currView.emptyGroup'), player.role.relations]).toEqual([true, []]);
});

test('the mark of a present goes out with the friend who gave it, when he ends the friendship', async () => {
  const player = await play({ lev: 20 });
  const [{ rid }] = player.zone.store.inhabitants(1).filter(one => one !== player.role);
  const person = player.zone.store.find(rid)!;
  const isMarked = () => g.RedMgr.getStatus(RedType.friendHYRed);
  befriend(player.role, person, player.zone);
  await player.wait(1000);
  expect(isMarked()).toBe(true);
  part(person, player.role, player.zone);
  await player.wait(1000);
  expect(isMarked()).toBe(false);
});

test('the card of a player offers what makes sense: a duel, a report from level 20 on, and the black list', async () => {
  const player = await play({ lev: 19 });
  const [person] = player.zone.store.inhabitants(1).filter(one => one !== player.role && one.heroes.length < 6);
  const names = () => g.ViewMgr.viewIsVisible(card) ? [0, 1, 2, 3].map(place => player.read(card, `deedList.${place}.nameLabel`)) : [];
  const open = async () => {
    g.RoleCtrl.Send12064(person.rid, 1);
    await player.until(card);
  };
  await open();
  expect(names()).toEqual(['举报', '加好友', '拉黑', '切磋']);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  await player.tap(card, 'deedList.0');
  expect([tips.mock.calls.at(-1), player.sees(card)]).toEqual([['20级开放举报功能'], true]);
  await player.tap(card, 'deedList.2');
  await player.until('aletNormalUi');
  await player.tap('aletNormalUi', 'okBtn');
  await player.answer(11801);
  await open();
  expect(names()).toEqual(['举报', '加好友', '移出', '切磋']);
  vi.spyOn(g.RoleCtrl, 'getRoleLv').mockReturnValue(20);
  await player.tap(card, 'deedList.0');
  await player.until('roleInformUi');
});

test.each([[0.5, '离线30分钟'], [1, '离线60分钟'], [5.7, '离线5小时'], [51, '离线2天'], [240, '离线3天以上']])('%s hours away: %s', (hours, words) => {
  vi.spyOn(g.NetMgr, 'getTime').mockReturnValue(1_000_000);
  expect(g.FriendCtrl.getFriendLeaveTime(1_000_000 - hours * 3600)).toBe(words);
});

test('a duel begins with a tap on the card, and ends with a record that can be shown', async () => {
  const player = await play({ lev: 30 });
  const [person] = player.zone.store.inhabitants(1).filter(one => one !== player.role);
  g.RoleCtrl.Send12064(person.rid, 1);
  await player.until(card);
  await player.tap(card, 'deedList.3');
  await player.answer(14030);
  await player.wait(1500);
  expect([player.sees(card), g.FriendCtrl.qieCuoRecordId?.dataNum]).toEqual([false, player.zone.store.records.last]);
});
