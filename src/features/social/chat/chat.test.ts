import { expect, test, vi } from 'vitest';
import { openGame, play, type Player } from '../../../../test/player.ts';
import { findPart } from '../../../../test/parts.ts';
import { push } from '../../../../zone/desk.ts';
import { befriend, part } from '../../../../zone/people/friends.ts';
import { Role } from '../../../../zone/role.ts';
import { speak } from '../../../../zone/rules/social/talk/channels.ts';
import { whisper } from '../../../../zone/rules/social/talk/private.ts';
import { g } from '../../../core/g.ts';
import type { Label } from '../../../engine/text/Label.ts';
import type { List } from '../../../engine/ui/List.ts';
import type { Scroller } from '../../../engine/ui/Scroller.ts';
import type { ChatUi } from './ChatUi.ts';
import { onLink } from './links.ts';
import { ChatChannel } from './MsgEumn.ts';

const chat = 'chatMainUi';
const tabs = { mixWorld: 0, world: 1, guild: 2, private: 3, system: 4 };

/** Taps 传音 in the city. */
async function open(player: Player) {
  await player.tap('cityMainUi', 'chatGp');
  await player.until(chat);
}

async function say(player: Player, text: string) {
  player.type(chat, 'input', text);
  await player.tap(chat, 'sendBtn');
}

const lastLine = () => {
  const { viewport } = findPart(g.GameWorld.worldStage!, chat, 'msgScroller') as Scroller;
  const list = viewport as List;
  return (list.getRow(list.count - 1) as unknown as { words?: { label: { text: string } } } | undefined)?.words?.label.text;
};

const neighbour = (player: Player) => player.zone.store.find(player.zone.store.inhabitants(1).find(one => one !== player.role)!.rid)!;

test('a line has faces and an item; the next one has to wait ten seconds', async () => {
  const player = await play({ lev: 20 });
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  player.role.gain([{ base_id: 1000080, num: 1 }]);
  player.tell();
  await open(player);
  await say(player, '[#1][#2][#3][#4][#5][#6]');
  player.type(chat, 'input', '看这个');
  await player.tap(chat, 'faceBtn');
  await player.tap(chat, 'facePanel.faceList.2');
  await player.tap(chat, 'facePanel.tabList.1.tabBtn');
  for (let time = 0; time < 2; time++) await player.tap(chat, 'facePanel.itemList.0.item1');
  expect(player.read(chat, 'input')).toBe('看这个[#3][2.寻仙令]');
  await player.tap(chat, 'sendBtn');
  await player.answer(10400);
  await player.wait(100);
  expect([lastLine(), player.read(chat, 'sendBtn'), player.read(chat, 'input')]).toEqual(['看这个[#3][寻仙令]', '发送10', '']);
  await player.wait(10_500);
  expect(player.read(chat, 'sendBtn')).toBe('发送');
  expect(tips.mock.calls.flat()).toEqual(['发言中不能超过5个表情']);
});

test('a divine weapon is shown as it is now, and others can look at it', async () => {
  const player = await play({ lev: 60 });
  player.role.gain([{ base_id: 7105020, num: 1 }]);
  player.tell();
  await open(player);
  await player.tap(chat, 'faceBtn');
  await player.tap(chat, 'facePanel.tabList.2.tabBtn');
  await player.answer(10415);
  await player.wait(100);
  // The first is the sword that everybody has.
  await player.tap(chat, 'facePanel.itemList.0.item2');
  await player.answer(10416);
  await player.tap(chat, 'sendBtn');
  await player.answer(10400);
  await player.wait(100);
  expect(lastLine()).toBe('[赤霄刀]');
  onLink(/\{(.*)\}/.exec(g.ChatCtrl.getCurlModel().GetHistoryMsg(ChatChannel.World).at(-1)!.msg)![1]);
  await player.until('shenBingTips');
});

test('who reads what was said before stays there; at the end the view follows', async () => {
  const player = await play({ lev: 30 });
  player.stage.resize(720, 1560);
  await open(player);
  const scroller = findPart(player.stage, chat, 'msgScroller') as Scroller;
  const hear = async (text: string) => {
    speak(neighbour(player), ChatChannel.World, text, player.zone);
    await player.wait(200);
  };
  await hear('今晚打年兽');
  expect(lastLine()).toBe('今晚打年兽');
  // A keyboard opens.
  player.stage.resize(720, 1280);
  await player.wait(100);
  expect(scroller.scrollV + scroller.height).toBeCloseTo(scroller.contentHeight, 0);
  scroller.scrollV = 300;
  await player.wait(100);
  await hear('来晚了');
  expect([scroller.scrollV, lastLine()]).toEqual([300, undefined]);
});

test('a friend has written: the dot in the city leads to his line, and he answers within half a minute', async () => {
  const player = await play({ lev: 10 });
  const friend = neighbour(player);
  befriend(player.role, friend, player.zone);
  await player.wait(300);
  whisper(friend, player.role, '在吗', player.zone);
  await player.wait(300);
  const isLit = () => player.sees('cityMainUi', 'chatRed');
  expect(isLit()).toBe(true);
  await open(player);
  await player.tap(chat, `tabList.${tabs.private}`);
  expect([lastLine(), g.ChatCtrl.getCurlModel().unreadOf(ChatChannel.Private)]).toEqual(['在吗', 0]);
  await say(player, '在，怎么了？');
  await player.wait(500);
  expect(lastLine()).toBe('在，怎么了？');
  await player.wait(30_000);
  expect(lastLine()).not.toBe('在，怎么了？');
  g.ChatCtrl.closeChatMainUi();
  await player.wait(300);
  expect(isLit()).toBe(false);
});

test('with a friendship its unread lines are gone, and so is their dot', async () => {
  const player = await play({ lev: 10 });
  const friend = neighbour(player);
  befriend(player.role, friend, player.zone);
  await player.wait(300);
  whisper(friend, player.role, '在吗', player.zone);
  await player.wait(300);
  expect(player.sees('cityMainUi', 'chatRed')).toBe(true);
  part(friend, player.role, player.zone);
  await player.wait(300);
  expect(player.sees('cityMainUi', 'chatRed')).toBe(false);
});

test('the head beside a line opens a card, from which private talk begins', async () => {
  const player = await play({ lev: 20 });
  befriend(player.role, neighbour(player), player.zone);
  await open(player);
  speak(neighbour(player), ChatChannel.World, '我在', player.zone);
  await player.wait(300);
  const { count } = findPart(player.stage, chat, 'msgList') as List;
  await player.tap(chat, `msgList.${count - 1}.head`);
  await player.until('roleInfoUi');
  await player.tap('roleInfoUi', 'talkBtn');
  await player.wait(700);
  expect([player.sees('roleInfoUi'), player.sees(chat, 'inputGroup'), player.read(chat, 'personList.0.nameLabel')]).toEqual([false, true, neighbour(player).name]);
  await say(player, '真巧');
  await player.answer(10402);
  await player.wait(100);
  expect(lastLine()).toBe('真巧');
});

test('what is still closed to a newcomer says why', async () => {
  const player = await play({ lev: 19 });
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  await open(player);
  await say(player, '有人吗');
  expect(player.read(chat, 'input')).toBe('有人吗');
  for (const tab of [tabs.guild, tabs.mixWorld]) await player.tap(chat, `tabList.${tab}`);
  expect(tips.mock.calls.flat()).toEqual(['20级开启世界聊天', '您暂时没有加入宗门', '角色50级且开服第3天开启跨服聊天']);
  await player.tap(chat, `tabList.${tabs.system}`);
  expect([player.sees(chat, 'inputGroup'), player.sees(chat, 'silence')]).toEqual([false, true]);
});

test('a channel that is closed to the player leaves him with the world; to a stranger he can only write once they are friends', async () => {
  const player = await play({ lev: 20 });
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  g.ChatCtrl.openChatMainUi(ChatChannel.Guild);
  await player.until(chat);
  expect([g.ChatCtrl.getCurlModel().curChannel, player.sees(chat, 'silence')]).toEqual([ChatChannel.World, false]);
  g.RoleCtrl.Send12064(neighbour(player).rid, 1);
  await player.until('roleInfoUi');
  await player.tap('roleInfoUi', 'talkBtn');
  await player.wait(700);
  await say(player, '道友请留步');
  await player.answer(10499);
  expect(tips.mock.lastCall).toEqual(['互为道友，方可私聊']);
});

test('notices stand where the table puts them, and lead on; who is silenced disappears', async () => {
  const player = await play({ lev: 30 });
  const model = g.ChatCtrl.getCurlModel();
  const words = (channel: number) => model.GetHistoryMsg(channel).map(({ msg }) => msg).filter(msg => msg.startsWith('告'));
  for (const type of [1, 2, 3, 5, 6, 9, 11, 32, 77]) push(player.role, 10410, { type, msg: `告${type}示{open_1,10,我要招募,#177a06}`, limit: [] });
  await player.wait(500);
  const { World, Guild, System } = ChatChannel;
  expect([World, Guild, System].map(channel => words(channel).map(msg => parseInt(msg.slice(1))))).toEqual([[6], [32], [5, 11]]);
  const { rid } = neighbour(player);
  const said = () => model.GetHistoryMsg(World).filter(line => line.rid?.isEqual(rid)).length;
  speak(neighbour(player), World, '卖号了', player.zone);
  await player.wait(200);
  const before = said();
  push(player.role, 10412, { rid });
  await player.wait(200);
  expect([before > 0, said(), words(World).length]).toEqual([true, 0, 1]);

  await open(player);
  await player.tap(chat, `tabList.${tabs.system}`);
  (findPart(player.stage, chat, 'systemList.0.notice') as Label).dispatchEventWith('link', false, 'open_1,10');
  await player.until('recruitMainUi');
  expect(player.sees(chat)).toBe(false);
});

test("the testers' button counts what is unread, and is dragged without opening anything", async () => {
  const player = await openGame('?showGm=1');
  player.zone.store.add(Object.assign(new Role(), { account: '甲', zone_id: 1, name: '甲', lev: 20 }));
  await player.login('甲');
  const { view } = g.ChatCtrl as unknown as { view: ChatUi };
  const chatModel = g.ChatCtrl.getCurlModel();
  chatModel.setChatNum(0, ChatChannel.World);
  expect(view.numGroup.visible).toBe(false);
  chatModel.setChatNum(150, ChatChannel.World);
  expect(view.numLab.text).toBe('99+');
  const { x, y } = view.chatBtn.localToGlobal(30, 30);
  const { touches } = player.stage;
  touches.begin(x, y);
  for (const place of [300, 900]) touches.move(place, 1270);
  touches.end(900, 1270);
  await player.wait(200);
  expect([view.chatGroup.x, view.chatGroup.y, player.sees(chat)]).toEqual([720 - view.chatGroup.width, 1280 - view.chatGroup.height, false]);
  await player.touchAt(700, 1260);
  await player.until(chat);
});
