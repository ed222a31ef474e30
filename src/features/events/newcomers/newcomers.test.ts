/** The first days of a new player, and the return of an old one. */
import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { dayOf } from '../../../../zone/rules/calendar.ts';
import { did } from '../../../../zone/rules/deeds.ts';
import { roomOf } from '../../../../zone/rules/heroes/roster.ts';
import { g } from '../../../core/g.ts';
import { EType } from '../../goals/tasks/AcvConst.ts';

/** When players come in tests, in seconds, and the token that calls heroes. */
const start = new Date(2026, 0, 5, 10).getTime() / 1000;
const token = 1000080;

/** A tester sets the zone's clock: "2026 1 6". */
async function setClock(player: Player, time: string) {
  g.NetMgr.sendMsg(10110, { cmd: `设服务器时间 ${time}` });
  await player.answer(10110);
  await player.wait(1500);
}

const button = (player: Player, name: string) =>
  [player.sees('cityMainUi', `actGroup.${name}`), player.sees('cityMainUi', `actGroup.${name}.red`)];
const caption = (player: Player, name: string) => player.read('cityMainUi', `actGroup.${name}.timeTxt`);
const heroes = (player: Player, baseId: number) => player.role.heroes.filter(one => one.base_id === baseId).length;

/** What the game says floating, from now on. */
function hear(): () => unknown[] {
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  return () => tips.mock.calls.splice(0).map(([text]) => text).filter(text => typeof text === 'string');
}

async function open(player: Player, name: string, view: string) {
  await player.tap('cityMainUi', `actGroup.${name}`);
  await player.until(view);
}

test('each of the first eight days brings its reward once, the second a hero; who has no room for him comes again', async () => {
  const player = await play({ reg_time: start });
  const view = 'sevenLoginNewUi';
  expect([button(player, 'eightDays'), caption(player, 'eightDays')]).toEqual([[true, true], '领经验丹']);
  await open(player, 'eightDays', view);
  const days = () => [1, 2, 3, 4].map(day => player.read(view, `dayGroup${day}.dayLab`));
  expect(days()).toEqual(['第1天', expect.stringMatching(/^13:59:5\d$/), '2天后', '3天后']);
  await player.tap(view, 'dayGroup1');
  await player.answer(30802);
  await player.wait(100);
  expect([player.owns(1002100), button(player, 'eightDays'), caption(player, 'eightDays')]).toEqual([5, [true, false], '明日领白玉衡']);
  const said = hear();
  for (const day of [1, 2, 9]) g.SevenLoginCtrl.send30802(day);
  await player.wait(300);
  expect([said(), player.owns(1002100)]).toEqual([Array(3).fill('奖励尚不可领取'), 5]);

  await setClock(player, '2026 1 6 12 0');
  expect([days(), button(player, 'eightDays')]).toEqual([['第1天', '第2天', expect.stringMatching(/^(12:00:00|11:59:59)$/), '2天后'], [true, true]]);
  player.role.room_purchases = -20;
  expect(roomOf(player.role)).toBe(0);
  await player.tap(view, 'dayGroup2');
  await player.wait(300);
  expect([said(), heroes(player, 205020)]).toEqual([['修士剩余空间不足'], 0]);
  player.role.room_purchases = 0;
  await player.tap(view, 'dayGroup2');
  await player.answer(30802);
  expect(heroes(player, 205020)).toBe(1);
  await player.until('heroPreviewUi');
  expect(player.read('heroPreviewUi', 'nameLab')).toBe('白玉衡');
  await player.tap('heroPreviewUi', 'bigBgCon');

  // A day on which he doesn't come is no loss.
  await setClock(player, '2026 1 9');
  expect([days()[2], player.read(view, 'titleLab'), caption(player, 'eightDays')]).toEqual(['第3天', '登录8天  送', '领阵营令']);
});

test('roles from before that calendar keep the one of seven days; its button goes with the last reward', async () => {
  const player = await play({ is_new_eight_login: 0, login_days: { count: 6 }, calendar_days: [1, 2, 3, 4, 5] });
  const view = 'sevenLoginUi';
  await open(player, 'sevenDays', view);
  const canTake = async (day: number) => {
    await player.tap(view, `dayGroup${day}`);
    return (g.ViewMgr.getViewByName(view) as any).getBtn.enabled;
  };
  expect([await canTake(5), await canTake(6), await canTake(7)]).toEqual([false, true, true]);
  await player.tap(view, 'getBtn');
  await player.until('heroPreviewUi');
  await player.tap('heroPreviewUi', 'bigBgCon');
  await player.tap(view, 'dayGroup6');
  await player.tap(view, 'getBtn');
  await player.answer(30802);
  await player.wait(100);
  expect([heroes(player, 205030), button(player, 'sevenDays')]).toEqual([1, [false, false]]);
  // Nor does a new level bring it back.
  g.NetMgr.sendMsg(10110, { cmd: '设等级 30' });
  await player.answer(12001);
  expect(button(player, 'sevenDays')).toEqual([false, false]);
});

test('first tasks count from the beginning, light up when they are done, and bring a hero together; after eight days they are over', async () => {
  const player = await play({ reg_time: start, lev: 20 });
  const view = 'newbieActivityUi';
  await open(player, 'noobActivities', view);
  await player.tap(view, 'lastBtn');
  const { role } = player;
  did(role, EType.hStH, 59);
  player.tell();
  await player.wait(200);
  const row = () => [player.read(view, 'title0'), player.read(view, 'progressLb0'), player.read(view, 'btn0')];
  expect([row(), button(player, 'noobActivities')]).toEqual([['已招募修士59位', '59/60', '前往完成'], [true, false]]);
  did(role, EType.hStH, 3);
  did(role, EType.araP, 10);
  role.stage = 61;
  player.tell();
  await player.answer(31103);
  expect([row(), button(player, 'noobActivities'), player.read(view, 'finishLb')]).toEqual([['已招募修士60位', '60/60', '领取'], [true, true], '3/3']);
  const tokens = player.owns(token);
  for (const task of [0, 1, 2]) {
    await player.tap(view, `btn${task}`);
    await player.answer(31104);
  }
  await player.tap(view, 'lastBtn');
  await player.answer(31105);
  const said = hear();
  g.MxActCtrl.send31104(1);
  g.MxActCtrl.send31105();
  await player.wait(300);
  expect([said(), player.owns(token) - tokens, heroes(player, 405030), button(player, 'noobActivities')])
    .toEqual([['奖励尚不可领取', '该奖励已领取'], 3, 1, [false, false]]);

  Object.assign(role, { first_tasks: { taken: [], is_done: false } });
  g.MxActCtrl.send31101();
  await player.wait(300);
  expect(button(player, 'noobActivities')).toEqual([true, true]);
  await setClock(player, '2026 1 20');
  expect(button(player, 'noobActivities')).toEqual([false, false]);
});

test('the battle of the hero who waits leads back to the tasks, and an open task to where it is done', async () => {
  const player = await play({ reg_time: start, lev: 20 });
  const view = 'newbieActivityUi';
  await open(player, 'noobActivities', view);
  await player.tap(view, 'fightBtn');
  await player.answer(14002);
  await player.wait(1000);
  expect([player.sees(view), g.GameWorld.isFighting]).toEqual([false, true]);
  while (g.GameWorld.isFighting) await player.wait(1000);
  await player.until(view);
  await player.tap(view, 'btn0');
  await player.until('recruitMainUi');
});

test('gifts for time online come one after the other; their window closes with the last', async () => {
  const player = await play({ online_time: 60 });
  const view = 'createGiftUi';
  g.CGCtrl.openCGUi();
  await player.until(view);
  const bags = player.owns(1002110);
  const said = hear();
  const tapGift = async (index: number) => {
    const row = (g.ViewMgr.getViewByName(view) as any).giftList.getRow(Math.floor(index / 4));
    const { x, y } = row.group.children[index % 4].localToGlobal(70, 90);
    await player.touchAt(x, y);
    await player.wait(200);
  };
  await tapGift(0);
  expect([said(), player.owns(1002110)]).toEqual([['未到领取时间'], bags]);
  await player.wait(60_000);
  expect(player.read(view, 'timeLab')).toMatch(/^00:05:5\d$/);
  await tapGift(0);
  await tapGift(0);
  expect([said(), player.owns(1002110) - bags, player.read(view, 'timeLab').slice(0, 5)]).toEqual([['该奖励已领取'], 1, '00:05']);
  // He has been there for very long by now.
  player.role.online_time = 9 * 3600;
  g.CGCtrl.send30110();
  await player.wait(300);
  await tapGift(2);
  expect(said()).toEqual(['请先领取前面的奖励']);
  for (let index = 1; index < 12; index++) await tapGift(index);
  await player.wait(600);
  expect([player.sees(view), player.owns(4104020)]).toEqual([false, 40]);
});

test('who comes back after eight days is greeted, and has ten days for what follows', async () => {
  const player = await play({ lev: 50, day: dayOf(start * 1000) - 8, deeds: { [EType.hStH]: 300 } });
  const view = 'backRwd';
  expect(button(player, 'backRwd')).toEqual([true, true]);
  await open(player, 'backRwd', view);
  expect(player.read(view, 'dateLab')).toBe('活动时间：01月05日-01月14日');
  const tokens = player.owns(token);
  await player.tap(view, 'takeBtn');
  await player.answer(19351);
  await player.tap(view, 'dayBtn');
  await player.answer(19352);
  await player.wait(200);
  expect([player.owns(token) - tokens, player.read(view, 'dayLab'), button(player, 'backRwd')]).toEqual([6, '登陆天数（1/2）', [true, false]]);

  const { role } = player;
  const task = (part: string) => player.read(view, `taskList.0.${part}`);
  did(role, EType.hStH, 4);
  player.tell();
  await player.wait(200);
  expect([task('countLab'), player.read(view, 'finishLab')]).toEqual(['(4/10)', '0']);
  for (const [kind, times] of [[EType.hStH, 10], [EType.qckF, 3], [EType.araP, 5], [EType.market, 5]]) did(role, kind, times);
  player.tell();
  await player.wait(400);
  expect([player.read(view, 'finishLab'), button(player, 'backRwd')]).toEqual(['4', [true, true]]);
  await player.tap(view, 'taskList.0.getBtn');
  await player.answer(19354);
  await player.tap(view, 'boxGroup');
  await player.answer(19355);
  const said = hear();
  g.BackRwdCtrl.sd19351();
  g.BackRwdCtrl.sd19352(2);
  g.BackRwdCtrl.sd19354(1001);
  g.BackRwdCtrl.sd19355(4);
  await player.wait(300);
  expect([said(), player.owns(1002150)]).toEqual([['该奖励已领取', '奖励尚不可领取', '该奖励已领取', '该奖励已领取'], 1]);
  await player.tap(view, 'taskList.4.goBtn');
  await player.wait(1000);
  expect([g.ViewMgr.getViewByName(view), player.sees('resolveSystemUi')]).toEqual([undefined, true]);

  for (const day of ['2026 1 10', '2026 1 15']) await setClock(player, day);
  await player.wait(2000);
  expect(button(player, 'backRwd')).toEqual([false, false]);
});

test('who was away for a week at most gets nothing for that, nor does who is new', async () => {
  const player = await play({ lev: 50, day: dayOf(start * 1000) - 7 });
  expect(button(player, 'backRwd')).toEqual([false, false]);
  const said = hear();
  g.BackRwdCtrl.sd19351();
  await player.wait(300);
  expect(said()).toEqual(['奖励尚不可领取']);
  g.BackRwdCtrl.opBackRwdUi();
  await player.wait(1000);
  expect([said(), player.sees('backRwd')]).toEqual([['活动已结束'], false]);
});

test.each([[50, true], [8, false]])('in the week in which the zone is half a year old there is a gift for everybody, once: at level %i', async (lev, isLit) => {
  const player = await play({ lev });
  expect(button(player, 'halfGift')).toEqual([false, false]);
  g.NetMgr.sendMsg(10110, { cmd: '设置开服天数 182' });
  await setClock(player, '2026 1 6');
  expect([button(player, 'halfGift'), caption(player, 'halfGift')]).toEqual([[true, isLit], expect.stringMatching(/^(7天0|6天23)小时$/)]);
  const tokens = player.owns(token);
  await open(player, 'halfGift', 'bnqdUi');
  await player.tap('bnqdUi', 'getBtn');
  await player.answer(19361);
  await player.wait(100);
  const said = hear();
  g.BnqdCtrl.send19360();
  g.BnqdCtrl.send19361();
  await player.wait(300);
  expect([said(), player.owns(token) - tokens, button(player, 'halfGift'), player.read('bnqdUi', 'getBtn')])
    .toEqual([['该奖励已领取'], 10, [false, false], '已领取']);
});
