/*
 * Plays bounties from both ends: requests and taps go out through the client's `TravelCtrl`, and
 * results are read from the screen as well as from the role that the zone keeps. `traveller`
 * prepares a role with a given board, and `player.tell()` with a wait carries changes made by hand
 * to the role over to the client. `hours` moves the clock so that bounties end. The last two tests
 * need no player: they put values straight into the rules.
 */
import { expect, test, vi } from 'vitest';
import { play, type Player } from '../../../../test/player.ts';
import { renew } from '../../../../zone/rules/adventures/bounties.ts';
import { dayOf } from '../../../../zone/rules/calendar.ts';
import type { Role } from '../../../../zone/role.ts';
import type { Bounty } from '../../../../zone/roles/adventures/travel.ts';
import { g } from '../../../core/g.ts';
import { areMet, chooseHeroes, type ConditionRow, speedUpPrice } from './rules.ts';
import { BOUNTY_BOARD_EVT } from './TravelConst.ts';

const [board, sending, question] = ['travelUi', 'travelDispatchUi', 'aletNormalUi'];
const today = dayOf(new Date(2026, 0, 5, 10).getTime());
/**
 * The reward's amount is the id, so the gold gained tells which bounties were paid: 1, 2 and 3
 * together give 6. `more` is spread last and replaces the defaults.
 */
const bounty = (id: number, base_id: number, conditions: number[], more: Partial<Bounty> = {}): Bounty =>
  ({ id, base_id, finish_time: 0, gain: { base_id: 2, num: id }, conditions, heroes: [], ...more });

/** Has somebody of each faction, of four stars the first and the third. */
async function traveller(list: Bounty[], more: Partial<Role> = {}): Promise<Player> {
  const player = await play({ lev: 22, travel: 300, bounties: { day: today, places: 8, renewals: 0, last_id: 50, list }, ...more });
  // Emptied first, so that the four recruits are the whole list; tests take them from it by place.
  player.role.heroes = [];
  player.role.recruit([104010, 203010, 304010, 403010]);
  player.tell();
  await player.wait(200);
  return player;
}

async function openBoard(player: Player) {
  g.TravelCtrl.openTravelViewWithOut();
  await player.until(board);
}

const titles = (player: Player, count: number) => Array.from({ length: count }, (_, place) => player.read(board, `taskList.${place}.lab1`));
/**
 * Setting the clock fires no timers; the wait afterwards gives the client time to notice that
 * bounties have ended.
 */
const hours = (player: Player, count: number) => {
  vi.setSystemTime(Date.now() + count * 3_600_000);
  return player.wait(20_000);
};

test('the scroll leads to the board: heroes go by hand and in one tap, come back after hours, or at once for 仙玉', async () => {
  const player = await traveller([bounty(1, 101, [1]), bounty(2, 301, [104, 2, 3]), bounty(3, 401, [4])]);
  const tips = vi.spyOn(g.ViewMgr, 'showTips');
  g.HangupCtrl.openTravelView();
  await player.until(board);
  expect(player.sees(board, 'btn_lq')).toBe(false);

  await player.tap(board, 'taskList.1.btn_paiQian');
  await player.until(sending);
  await player.tap(sending, 'btn_pq');
  expect(tips).toHaveBeenLastCalledWith('派遣修士不满足条件');
  await player.tap(sending, 'btn_yijian');
  await player.tap(sending, 'btn_pq');
  await player.answer(30202);
  // This bounty takes 120 of the 300 points. Ending it at once costs 30 now, and 20 after an hour
  // has passed.
  expect([player.sees(sending), player.role.travel, player.read(board, 'taskList.1.btn_jiasu._txtNum')]).toEqual([false, 180, '30加速']);

  await player.tap(board, 'btn_pq');
  await player.tap(board, 'taskList.0.btn_paiQian');
  await player.answer(30202);
  // Two heroes do for three conditions, since one may meet several. The first bounty took 50 more
  // points, which leaves 130.
  expect(player.role.bounties.list.map(one => one.heroes.length)).toEqual([1, 2, 0]);
  // The last one takes more points than there are.
  await player.tap(board, 'taskList.2.btn_paiQian');
  expect(tips).toHaveBeenLastCalledWith('悬赏值不足');

  // Read after both were sent off, so the sums below count from here.
  const { gold } = player.role;
  await hours(player, 1);
  expect(player.sees(board, 'btn_lq')).toBe(true);
  await player.tap(board, 'taskList.0.btn_com');
  await player.answer(30203);
  // The paid bounty leaves the list and the others move up: place 0 now holds bounty 2, which the
  // next tap ends at once.
  expect([player.role.gold - gold, player.sees(board, 'btn_lq'), titles(player, 2)]).toEqual([1, false, ['追查盗墓贼', '降伏水妖']]);

  await player.tap(board, 'taskList.0.btn_jiasu');
  await player.until(question);
  expect(player.read(question, 'descLabel')).toBe('是否花费20仙玉直接完成任务');
  await player.tap(question, 'okBtn');
  await player.answer(30201);
  // 1 from the first reward, 20 paid, and 2 from the second, which comes with the payment and
  // needs no further tap.
  expect([player.role.gold - gold, g.TravelCtrl.travelInfo!.exe_id_list]).toEqual([1 - 20 + 2, []]);
});

test('full points light the scroll while a bounty waits, whoever is at home', async () => {
  const player = await traveller([bounty(1, 101, [1])], { travel: 0 });
  const { role } = player;
  // All heroes are away on this one for another hour, so neither a free hero nor a finished bounty
  // can be what lights the scroll.
  role.bounties.list.push(bounty(2, 101, [1], { finish_time: Date.now() / 1000 + 3600, heroes: role.heroes.map(one => one.id) }));
  const isLitAt = async (points: number) => {
    role.travel = points;
    player.tell();
    await player.wait(300);
    return g.TravelCtrl.TrlRed;
  };
  // Tried one point below the maximum and at it: the light belongs to the maximum itself.
  const most = g.TravelCtrl.getCurMaxTravelVal();
  expect([await isLitAt(most - 1), await isLitAt(most)]).toEqual([false, true]);
});

test('heroes who come back light the scroll; a reward is paid once, and all others in one tap', async () => {
  // Inside this function `hours` is a number and hides the helper of that name. `finish_time`
  // counts seconds, hence the division by 1000.
  const away = (id: number, hours: number, heroes: number[] = []) => bounty(id, 101, [1], { finish_time: Date.now() / 1000 + hours * 3600, heroes });
  const player = await traveller([], { travel: 0 });
  const { role } = player;
  const [first, second, third] = role.heroes.map(one => one.id);
  // After one hour the first is done and the other two still run, so the light can be seen to go
  // out again once the first is paid.
  role.bounties.list = [away(1, 1, [first]), away(2, 2, [second]), away(3, 2, [third])];
  player.tell();
  await player.wait(200);
  expect(g.TravelCtrl.TrlRed).toBe(false);
  await hours(player, 1);
  expect(g.TravelCtrl.TrlRed).toBe(true);

  const { gold } = role;
  // Two requests back to back, with no wait between them, may raise the gold by 1 and no more.
  for (let tap = 0; tap < 2; tap++) g.TravelCtrl.send30203(1);
  await player.wait(200);
  expect([role.gold - gold, g.TravelCtrl.TrlRed, g.TravelCtrl.getIsHeroCarryOut(first)]).toEqual([1, false, false]);
  // It is gone meanwhile: the board comes anew.
  const boards = vi.fn();
  g.TravelCtrl.addEventListener(BOUNTY_BOARD_EVT, boards);
  g.TravelCtrl.send30203(1);
  await player.wait(200);
  expect(boards).toHaveBeenCalledTimes(1);

  await openBoard(player);
  await hours(player, 1);
  // Who was given up isn't away any more.
  role.heroes = role.heroes.filter(one => one.id !== third);
  // Bounty 3 still names the hero who was just removed; its reward has to come all the same.
  await player.tap(board, 'btn_lq');
  await player.answer(30201);
  // `gold` was read before the first reward, so its 1 counts here beside the 2 and 3 of this tap.
  expect([role.gold - gold, g.TravelCtrl.travelInfo!.event_list.length, player.sees(board, 'emptyGroup')]).toEqual([1 + 2 + 3, 0, true]);
});

test('a reward whose answer was lost with the line can be asked for again', async () => {
  // One second after the start of 1970: long over, so the reward is due at once.
  const player = await traveller([bounty(1, 101, [1], { finish_time: 1 })]);
  // The zone's handler does nothing for now, so the request arrives and gets no answer.
  const lost = vi.spyOn(player.zone.desk as Record<number, () => void>, 30203).mockImplementation(() => {});
  g.TravelCtrl.send30203(1);
  await player.wait(200);
  lost.mockRestore();
  // The real handler is back before the line is cut. The wait below leaves time for a new line; a
  // client that still held the first request as pending would keep back the second, and the gold
  // would stay at 300.
  for (const session of player.zone.sessions) session.cutOff();
  await player.wait(2000);
  g.TravelCtrl.send30203(1);
  await player.wait(200);
  expect(player.role.gold).toBe(301);
});

test('new bounties are free twice a day, then cost a token or 仙玉; rare ones go only if the player says so, started ones stay below them', async () => {
  // The first is under way and ends in 2038, so no renewal may remove it. The second hasn't begun
  // and is rare enough to bring up the question.
  const player = await traveller([bounty(1, 101, [1], { finish_time: 2 ** 31 - 1 }), bounty(2, 401, [1])]);
  player.role.gain([{ base_id: 1000160, num: 1 }]);
  await openBoard(player);
  const ids = () => player.role.bounties.list.map(one => one.id);
  const refresh = async () => {
    // Read before the tap, because the answer replaces the bounties that it depends on.
    const isRare = g.TravelCtrl.isShiShiUp();
    await player.tap(board, 'btn_shuaxin');
    if (isRare) {
      await player.until(question);
      await player.tap(question, 'okBtn');
    }
    await player.answer(30201);
  };
  // Saying no keeps the board and uses up nothing: both free renewals are still there in the loop
  // below.
  await player.tap(board, 'btn_shuaxin');
  await player.until(question);
  await player.tap(question, 'noBtn');
  expect(ids()).toEqual([1, 2]);
  const prices: string[] = [];
  for (let time = 0; time < 4; time++) {
    prices.push(player.read(board, 'lab4'));
    await refresh();
  }
  // Eight places in all: seven new bounties, and the started one at the end.
  expect([ids().length, ids().at(-1), ids().includes(2)]).toEqual([8, 1, false]);
  expect([prices, player.role.count(1000160), player.role.gold]).toEqual([['免费刷新', '免费刷新', 'x1刷新', 'x30刷新'], 0, 300 - 30]);
});

test('whoever reaches the level finds a board that his own heroes can do; each day fills it, a privilege makes it larger', async () => {
  const player = await play({ lev: 21 });
  const { role, zone } = player;
  expect(g.TravelCtrl.travelInfo!.event_list).toEqual([]);
  role.lev = 22;
  player.tell();
  const offered = () => g.TravelCtrl.travelInfo!.event_list;
  await player.until(() => offered().length);
  // Conditions from the board are checked with the client's own rules and heroes, so zone and
  // client have to agree on what can be done.
  const isPossible = () => offered().every(({ cond_list }) => areMet(g.TravelCtrl.conditionsOf(cond_list), g.TravelCtrl.getHeroList(cond_list)));
  const fits = () => offered().every(one => one.cond_list.length > 0 && one.cond_list.length <= g.TravelCtrl.rarityOf(one.base_id)!.number);
  expect([offered().length, isPossible(), fits()]).toEqual([8, true, true]);
  // Many renewals in a row, made in the zone without the client, to meet many different rewards.
  // Comparing the filtered list with an empty one shows the offenders when it fails.
  for (let time = 0; time < 40; time++) {
    renew(role, zone);
    expect(role.bounties.list.filter(({ gain }) => !Number.isInteger(gain.num) || gain.num < 1)).toEqual([]);
  }
  // Five are left, and the next day has to bring the board back to eight.
  role.bounties.list.splice(0, 3);
  await hours(player, 24);
  expect([offered().length, isPossible(), fits()]).toEqual([8, true, true]);
  const [{ gain }] = role.bounties.list;
  role.privileges = { 101: -1, 102: -1 };
  zone.store.touch(role);
  player.tell();
  await player.wait(100);
  // The shown amount is the bounty's own times 1.2, rounded: 7 makes 8.4 and shows as 8.
  expect([offered().length, offered()[0].item_list[0].quantity]).toEqual([10, Math.round(gain.num * 1.2)]);
});

test('the zone sends nobody who is away, twice there, unknown, or not what was asked for', async () => {
  const player = await traveller([bounty(1, 201, [1, 2]), bounty(2, 101, [3])]);
  const [demon, saint, rebel] = player.role.heroes.map(one => one.id);
  const refusals = vi.spyOn(g.GlobalCtrl, 'showErrorMsg');
  const send = async (id: number, ...heroes: number[]) => {
    // Cleared each time, so that the first call is the refusal of this request; undefined means
    // that the heroes went.
    refusals.mockClear();
    g.TravelCtrl.send30202(id, heroes.map(one => ({ id: one })));
    await player.wait(300);
    return refusals.mock.calls[0]?.[0];
  };
  expect(await send(1, demon, demon)).toBe('修士选择有误');
  expect(await send(1, demon, 99_999)).toBe('修士选择有误');
  expect(await send(1, demon)).toBe('派遣修士不满足条件');
  expect(await send(1, demon, saint, rebel)).toBe('已达该任务最大可派遣数量');
  // Order matters from here: this success takes the rebel away and bounty 2 off the offer, which
  // the next two refusals rest on.
  expect(await send(2, rebel)).toBeUndefined();
  expect(await send(2, rebel)).toBe('这张悬赏已不在榜上');
  expect(await send(1, demon, rebel)).toBe('有修士正在派遣中');
  // The array is filled from left to right, so the points are read before and after the last
  // request: 250, then 80 less. The refused requests cost nothing.
  expect([player.role.travel, await send(1, demon, saint), player.role.travel]).toEqual([250, undefined, 170]);
});

const star = (lowest: number): ConditionRow => ({ condition_id: 0, star: lowest, realm: 0 });
const faction = (realm: number): ConditionRow => ({ condition_id: 0, star: 0, realm });
/**
 * '3/2' is a hero of three stars from faction 2. Single characters are read, so both numbers must
 * have one digit.
 */
const hero = (name: string) => ({ name, star: Number(name[0]), realm: Number(name[2]) });

// Heroes stand weakest first, as the rule expects. In the first row 6/2 has the stars and the
// faction and goes alone; in the second nobody has both, so 5/1 leads and 3/2 joins for the
// faction. In the third one hero answers both requests for faction 2.
test.each([
  { asked: [star(5), faction(2)], have: '3/2 5/1 6/2', go: '6/2' },
  { asked: [star(5), faction(2)], have: '3/2 5/1', go: '5/1 3/2' },
  { asked: [faction(2), faction(2), faction(3)], have: '3/2 4/2 4/3', go: '3/2 4/3' },
  { asked: [star(5)], have: '3/2', go: '' },
])('of $have those who go are $go', ({ asked, have, go }) => {
  expect(chooseHeroes(asked, have.split(' ').map(hero)).map(one => one.name).join(' ')).toBe(go);
});

test('a price holds up to its last second', () => {
  // Rows are in minutes, the time left in seconds. A row leaves out its lower end and includes its
  // upper one: 3600 still costs 10, 3601 costs 20, while 0 and 7201 lie in no row.
  const rows = [{ min_time: 0, max_time: 60, expend: 10 }, { min_time: 60, max_time: 120, expend: 20 }];
  expect([0, 1, 3600, 3601, 7201].map(left => speedUpPrice(rows, left))).toEqual([undefined, 10, 10, 20, undefined]);
});
