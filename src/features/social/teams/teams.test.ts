/*
 * Plays the small teams through the real windows and checks the outcome. A simulated player taps
 * parts by window name and path, waits for numbered answers or for a condition, and lets time
 * pass; the tests then read labels and the controller's state. Each of the first three tests is
 * one continuous story with its own player, so its steps rely on those before them. The last
 * checks a time formatter on its own.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../../test/player.ts';
import { EType } from '../../goals/tasks/AcvConst.ts';
import { did } from '../../../../zone/rules/deeds.ts';
import { g } from '../../../core/g.ts';
import { getTimeFormat3 } from '../../../core/utils/time.ts';
import { tabType } from '../friends/FriendConst.ts';
import { ChatChannel } from '../chat/MsgEumn.ts';

const [friends, hub, alert] = ['friendSystemUi', 'hangupHaoLiUi', 'aletNormalUi'];

test('a player finds a partner under 道友, works with him, takes what that brings, and the marks go out', async () => {
  const player = await play({ lev: 45 });
  // Looked at before he joins anybody: the team channel is in the list, in last place, even
  // without a team.
  expect(g.ChatCtrl.getCurlModel().gChannelList.at(-1)).toBe(ChatChannel.XIANYUAN);
  await player.tap('cityMainUi', 'friendFunGp');
  await player.until(friends);
  await player.tap(friends, `tab${tabType.xy}`);
  await player.answer(32100);
  // The captain's name is noted now, while the team is still a row in the list, to be compared
  // with the first member after joining.
  const captain = player.read(friends, 'currView.half.teamList.0.memberList.0.nameLabel');
  await player.tap(friends, 'currView.half.teamList.0.applyBtn');
  await player.answer(32107);
  await player.wait(100);
  expect(player.read(friends, 'currView.half.teamList.0.applyBtn')).toBe('已申请');
  // Gives the application a minute to be accepted. After that the half shows the team itself, with
  // the captain first and the newcomer second.
  await player.wait(60_000);
  expect([player.read(friends, 'currView.half.member0'), player.read(friends, 'currView.half.member1')]).toEqual([captain, '云中鹤']);
  // The deeds are entered on the role directly, not by playing them in the client, so the test
  // then calls tell() and waits until the mark appears.
  for (const kind of [EType.araP, EType.tvlLs, EType.dayT, EType.qckF, EType.frnGf, EType.gdHelp]) did(player.role, kind, 20);
  player.tell();
  await player.until(() => player.sees(friends, 'currView.half.taskRed'));
  await player.tap(friends, 'currView.half.taskBtn');
  await player.until(hub);
  // Taken before the first reward, so that the difference at the end covers the six tasks and the
  // box together.
  const { gold } = player.role;
  for (const row of [0, 1, 2, 3, 4, 5]) {
    await player.tap(hub, `currView.taskList.${row}.getBtn`);
    await player.answer(32121);
  }
  await player.until(() => player.sees(hub, 'currView.boxRed'));
  await player.tap(hub, 'currView.boxBtn');
  await player.answer(32122);
  await player.wait(500);
  expect([player.role.gold - gold, player.sees(hub, 'currView.boxRed'), g.RedMgr.getStatus('XY_Sys_Red'), g.XianYuanCtrl.taskScore]).toEqual([40, false, false, 20]);
});

test('who has no team reads after midnight too when the tasks change', async () => {
  const player = await play({ lev: 45 });
  // Thirty seconds before midnight. After the wait of a minute it is 00:00:30 on the next day,
  // which leaves 23:59:30 to the following midnight; hence the label has to begin with 23:59.
  vi.setSystemTime(new Date(2026, 0, 5, 23, 59, 30));
  g.HangupCtrl.openXYHaoLiUi();
  await player.until(hub);
  await player.wait(60_000);
  expect(player.read(hub, 'currView.timeLabel')).toMatch(/^任务刷新倒计时：23:59/);
});

test('with a rank he founds a team of his own; who hears his call applies, and both are one until he ends it', async () => {
  const player = await play({ lev: 45, vip_lev: 1, gold: 1000 });
  g.FriendCtrl.openFriendFunc(tabType.xy);
  await player.until(friends);
  await player.tap(friends, 'currView.half.createBtn');
  await player.until('xianyuanCreateUi');
  // The name contains a tag on purpose: the label checked below must show it letter by letter and
  // not take it as markup.
  player.type('xianyuanCreateUi', 'nameInput', '<b>清风');
  await player.tap('xianyuanCreateUi', 'createBtn');
  await player.until(() => g.XianYuanCtrl.isCapt());
  await player.wait(600);
  expect([player.sees('xianyuanCreateUi'), player.read(friends, 'currView.half.nameLabel')]).toEqual([false, '仙缘名称：<b>清风']);
  // Whichever way the window was left, it lists players again.
  const [invitation, whom] = ['xianyuanInviteUi', 'list.0.nameLabel'];
  // Closing by code and closing by the button must both clear the chosen tab, or the second
  // opening would ask for no players.
  for (const leave of [() => g.ViewMgr.closeView(invitation), () => player.tap(invitation, 'closeBtn')]) {
    await player.tap(friends, 'currView.half.inviteBtn');
    await player.until(invitation);
    await player.until(() => player.sees(invitation, whom));
    await leave();
    await player.wait(600);
  }
  await player.tap(friends, 'currView.half.callBtn');
  // Time for somebody to hear the call and apply, before the list of applicants is opened.
  await player.wait(45_000);
  await player.tap(friends, 'currView.half.applyBtn');
  await player.until('XianYuanHasTeamApplyUi');
  await player.tap('XianYuanHasTeamApplyUi', 'list.0.agreeBtn');
  await player.until(() => g.XianYuanCtrl.myImmortalFateInfo!.member_list.length === 2);
  await player.wait(100);
  expect([player.sees('XianYuanHasTeamApplyUi', 'emptyGroup'), g.XianYuanCtrl.checkApplyRed()]).toEqual([true, false]);
  await player.tap('XianYuanHasTeamApplyUi', 'closeBtn');
  await player.wait(600);
  // Skips the first member, the captain, and takes the one who has just been accepted.
  const [, { role_id, zone_id }] = g.XianYuanCtrl.myImmortalFateInfo!.member_list;
  expect(g.XianYuanCtrl.checkRoleIsMyMember(role_id, zone_id)).toBe(true);
  g.RoleCtrl.Send12064(role_id, 1);
  await player.until('roleInfoUi');
  // The deed is picked by its position, so a change in the order of that list breaks this step.
  // After the confirmation one member is left.
  await player.tap('roleInfoUi', 'deedList.4');
  await player.until(alert);
  await player.tap(alert, 'okBtn');
  await player.until(() => g.XianYuanCtrl.myImmortalFateInfo!.member_list.length === 1);
  await player.wait(600);
  await player.tap(friends, 'currView.half.dissolveBtn');
  await player.until(alert);
  await player.tap(alert, 'okBtn');
  await player.until(() => player.sees(friends, 'currView.half.teamList'));
});

// Units are rounded down, but never below one minute: 20 seconds give 1 minute, 3599 give 59, 7300
// are a little over 2 hours, and 200000 a little over 2 days.
test.each([[20, '1分钟'], [3599, '59分钟'], [7300, '2小时'], [200_000, '2天']])('%s seconds away: %s', (seconds, words) => {
  expect(getTimeFormat3(seconds)).toBe(words);
});
