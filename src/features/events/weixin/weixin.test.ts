import { expect, test, vi } from 'vitest';
import { openGame, play, type Player } from '../../../../test/player.ts';
import { weixin } from '../../../../zone/desks/events/weixin.ts';
import { Role } from '../../../../zone/role.ts';
import type { Zone } from '../../../../zone/zone.ts';
import { g } from '../../../core/g.ts';
import { pageOption } from '../../../engine/page.ts';

/** The social platform around the game: lets the player in, and tells the same of him whenever it's asked. */
async function playInside(hub: object = {}): Promise<{ player: Player; shared: unknown[] }> {
  const answers: Record<string, () => object> = {
    hairSize: () => ({ height: 0 }),
    login: () => ({ uid: pageOption('userid'), timestamp: pageOption('time'), sign: pageOption('sign') }),
    GAME_HUB_DATA: () => hub,
  };
  vi.stubGlobal('sendMsgToWeixin', ({ evtName }: { evtName: string }) => {
    const answer = answers[evtName];
    if (answer) setTimeout(() => tellGame({ evtName, ...answer() }));
  });
  // What the game offers the host goes with the test.
  vi.stubGlobal('WxPlatform', undefined);
  const shared: unknown[] = [];
  vi.stubGlobal('toshare', (role: unknown) => shared.push(role));
  const player = await openGame('?platform=vqwx', 'ggSysUi');
  await player.enterZone();
  return { player, shared };
}

const tellGame = (message: object) => (globalThis as any).WxPlatform.wxReturnMsg(JSON.stringify(message));

const screen = 'WXGAMEHUB';
const cityButton = 'actGroup.wxGameHub';

async function open(player: Player) {
  await player.tap('cityMainUi', cityButton);
  await player.until(screen);
}

/** How far the player has come with a task of the page that shows, and what is to be done there. */
function task(player: Player, index: number): [count: string, next?: string] {
  const row = `currView.taskList.${index}`;
  return [player.read(screen, `${row}.countLabel`), ['goBtn', 'getBtn', 'takenImg'].find(part => player.sees(screen, `${row}.${part}`))];
}

test('a shared game counts a second later, and its reward is paid out once', async () => {
  const { player, shared } = await playInside();
  await open(player);
  expect(task(player, 0)).toEqual(['0/1', 'goBtn']);
  await player.tap(screen, 'currView.taskList.0.goBtn');
  await player.tap(screen, 'currView.inviteBtn');
  await player.answer(30132);
  const { dataStr } = g.RoleCtrl.getRoleInfo()!.rid;
  expect([shared, task(player, 0), task(player, 1)]).toEqual([[dataStr, dataStr], ['1/1', 'getBtn'], ['1/3', 'goBtn']]);
  await player.tap(screen, 'closeBtn');
  expect(player.sees('cityMainUi', `${cityButton}.red`)).toBe(true);

  await open(player);
  const owned = () => [player.owns(2), player.owns(1002110)];
  const [gold, bags] = owned();
  await player.tap(screen, 'currView.taskList.0.getBtn');
  await player.answer(30131);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  for (const id of [1, 2, 9]) g.WeixinCtrl.sendGetAward(1, id);
  await player.wait(300);
  expect(tips.mock.calls).toEqual([['奖励已领取'], ['分享次数不足'], ['没有这项奖励']]);
  expect([owned(), task(player, 0)]).toEqual([[gold + 20, bags + 1], ['1/1', 'takenImg']]);
  player.zone.setClock(player.zone.now() + 7 * 86_400_000);
  player.tell();
  await player.answer(30130);
  expect(task(player, 0)).toEqual(['0/1', 'goBtn']);
  await player.tap(screen, 'closeBtn');
  expect(player.sees('cityMainUi', `${cityButton}.red`)).toBe(false);
});

test('what the platform tells of the player in its hub earns him rewards; what makes no sense is ignored', async () => {
  const { player } = await playInside({ joinTimeSec: 500, likeCount: 3 });
  const gotoGameHub = vi.fn();
  vi.stubGlobal('gotoGameHub', gotoGameHub);
  await open(player);
  await player.tap(screen, 'tabBtnGroup.tab2');
  await player.wait(300);
  const tasks = () => [0, 1, 2].map(index => task(player, index));
  expect(tasks()).toEqual([['1/1', 'getBtn'], ['3/5', 'goBtn'], ['0/1', 'goBtn']]);
  for (const likeCount of ['many', [9], {}]) tellGame({ evtName: 'GAME_HUB_DATA', likeCount });
  await player.tap(screen, 'currView.taskList.1.goBtn');
  await player.tap(screen, 'currView.taskList.0.getBtn');
  await player.answer(30131);
  expect([gotoGameHub.mock.calls.length, tasks()]).toEqual([1, [['1/1', 'takenImg'], ['3/5', 'goBtn'], ['0/1', 'goBtn']]]);
});

test('elsewhere nothing of this shows', async () => {
  const player = await play();
  expect([player.sees('cityMainUi', cityButton), 'WxPlatform' in globalThis]).toEqual([false, false]);
});

test('on Monday shares begin anew, and so do their rewards; those of the hub are given once', () => {
  const role = new Role();
  let now = new Date(2026, 0, 4, 23, 59).getTime();
  const zone = { now: () => now } as Zone;
  weixin.desk[30132]!(role, { type: 1 }, zone);
  for (const type of [1, 2]) weixin.desk[30131]!(role, { type, id: 1 }, zone);
  const state = () => weixin.desk[30130]!(role, {}, zone);
  const listed = (...taken: number[][]) => taken.map((ids, index) => ({ type: index + 1, id_list: ids.map(id => ({ id })) }));
  expect(state()).toEqual({ list: listed([1], [1]), weekly_share_times: 1 });
  now += 60_000;
  expect(state()).toEqual({ list: listed([], [1]), weekly_share_times: 0 });
});
