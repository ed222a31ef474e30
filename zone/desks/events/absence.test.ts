/** What players have earned in events is theirs, also if they were away at the end. */
import { expect, test } from 'vitest';
import { meet } from '../../../test/meet.ts';
import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import { dailyDungeonType } from '../../../src/features/adventures/dungeons/DailyDungeonConst.ts';
import { openZone } from '../../index.ts';
import type { Role } from '../../role.ts';
import { dungeonsOf } from '../../rules/adventures/dungeons/tables.ts';
import { did } from '../../rules/deeds.ts';
import { timesOf } from '../../rules/events/calendar.ts';
import { enterGuild, guildsIn } from '../../rules/guilds/guilds.ts';
import { purseOf } from '../../rules/items.ts';
import { charge } from '../../rules/shops/pay.ts';
import { passTime } from '../../server/time.ts';
import type { Zone } from '../../zone.ts';

const day = 86_400;

/** Players who have been here for long, in a week of the lucky beast; a festival, the feast and another festival follow. */
function gather(...levels: number[]) {
  const met = meet(levels);
  for (const role of met.roles) role.reg_time = met.zone.seconds - 60 * day;
  met.wait(0);
  const letter = (role: Role, subject: string) => role.letters.find(one => one.subject === subject);
  return { ...met, letter };
}

test('numbers win in a draw that nobody sees, and what was spent counts however long ago that was', () => {
  const { roles: [role], wait, letter } = gather(15);
  wait(14 * day);
  for (const kind of [EType.taxesLevy, EType.qckF, EType.market, EType.hStH, EType.araP, EType.dayT, EType.frnGf]) did(role, kind, 3);
  role.spendGold(500);
  wait(40 * day);
  expect(['天降鸿运奖励', '散玉有礼奖励'].map(subject => !!letter(role, subject))).toEqual([true, true]);
});

test.each([
  ['the year\'s beast', '年兽排行奖励', ({ year_beast: own }: Role, score: number) => own.score = score * 1e6],
  ['the devil sea', '魔海排行奖励', ({ devil_sea: sea }: Role, score: number) => sea.best_day = score * 1e12],
])('ranks of %s that are paid late count who has gone on', (_, subject, lead) => {
  const { roles, wait, letter } = gather(60, 60);
  wait(14 * day);
  for (const [index, role] of roles.entries()) lead(role, 2 - index);
  const [first, second] = roles;
  roles.pop();
  for (let week = 0; week < 2; week++) wait(7 * day);
  roles.push(second);
  wait(0);
  expect([first, second].map(role => /第\d+名/.exec(letter(role, subject)!.content)?.[0])).toEqual(['第1名', '第2名']);
});

test('whoever begins the lucky beast\'s week too weak for it keeps the feast until the week is over', () => {
  const { roles: [weak, strong], zone, wait } = gather(19, 20);
  const { feast, beastFeast } = activityIds;
  const running = (role: Role) => [feast, beastFeast].map(id => !!timesOf(role, id, zone));
  const before = [weak, strong].map(running);
  weak.lev = 20;
  wait(day);
  expect([...before, running(weak)]).toEqual([[true, false], [false, true], [true, false]]);
  wait(27 * day);
  expect(running(weak)).toEqual([false, true]);
});

/** What somebody owns of a currency, an item or a kind of hero. */
function owned(role: Role, id: number): number {
  const purse = purseOf(id) as keyof Role | undefined;
  if (purse) return Number(role[purse]);
  return role.count(id) + role.heroes.filter(({ base_id }) => base_id === id).length;
}

interface Earning {
  what: string;
  /** The letter's title, and one thing of what lies in it. */
  subject: string;
  thing: number;
  num: number;
  /** So many days he is away, by then having been in the zone since so many. */
  away: number;
  age?: number;
  lev?: number;
  earn: (role: Role, met: ReturnType<typeof meet>) => void;
}

const [jade, ticket, token, contribution] = [2, 1000110, 1000080, 9];
const join = (role: Role, zone: Zone) => enterGuild(role, guildsIn(1, zone).at(-1)!, zone);

const earnings: Earning[] = [
  { what: 'the double gift', subject: '双倍礼奖励', thing: 1002070, num: 4, away: 5, age: 12, earn: (role, { zone }) => charge(role, 648, zone) },
  { what: 'the daily recharge', subject: '每日充值奖励', thing: token, num: 1, away: 3, earn: (role, { zone }) => charge(role, 6, zone) },
  { what: 'the second reward for signing in', subject: '签到加礼', thing: jade, num: 60, away: 3, earn(role, { ask, zone }) {
    ask(role, 30102, {});
    charge(role, 1, zone);
  } },
  { what: 'a month card', subject: '月卡奖励', thing: jade, num: 300, away: 3, earn: (role, { zone }) => charge(role, 30, zone) },
  { what: 'targets of the first days, and their boxes', subject: '目标奖励', thing: token, num: 4, away: 4, age: 8, earn: role => {
    role.targets[1].done = [10011, 10015, 10025, ...Array.from({ length: 17 }, (_, index) => [20011, 30011, 40011, 50011, 60011, 70011][index % 6] + Math.floor(index / 6))];
  } },
  { what: 'a newcomer\'s tasks', subject: '新秀任务奖励', thing: token, num: 3, away: 9, age: 0, earn: role => did(role, EType.hStH, 60) },
  { what: 'what who comes back is given', subject: '故人归来奖励', thing: jade, num: 300, away: 11, earn(_, { wait }) {
    wait(8 * day);
  } },
  { what: 'what was left of a first return when he comes back once more', subject: '故人归来奖励', thing: jade, num: 300, away: 9, earn(_, { wait }) {
    wait(8 * day);
  } },
  { what: 'the stars of a day, after whose week something else is on', subject: '每日升星奖励', thing: jade, num: 50, away: 8, age: 14, earn: role => did(role, EType.mgHero) },
  { what: 'cards, of which the best comes', subject: '抽签奖励', thing: 405030, num: 1, away: 7, age: 1, earn(role, { ask }) {
    ask(role, 30421, { draw_id: 1 });
    ask(role, 30421, { draw_id: 1 });
    const [poor, rich] = role.card_draws[1].group_list;
    poor.ids = poor.ids.map(() => ({ base_id: 403010 }));
    rich.ids = [{ base_id: 405030 }, ...poor.ids.slice(1)];
  } },
  { what: 'the last reward for guild aid', subject: '宗门援助', thing: 1002110, num: 1, away: 2, lev: 20, earn(role, { ask, wait, zone }) {
    join(role, zone);
    for (const [index, base_id] of [4105050, 4205010].entries()) ask(role, 18041, { pos: index + 1, base_id });
    ask(role, 18046, {});
    wait(3600);
    for (const pos of [1, 2]) ask(role, 18043, { pos });
  } },
  { what: 'the ranks of two joint wars', subject: '宗门大比排名奖励', thing: contribution, num: 200, away: 14, lev: 60, earn: (role, { zone }) => join(role, zone) },
  { what: 'each day\'s rank in the trial', subject: '守卫四派排名奖励', thing: ticket, num: 8, away: 4, lev: 60, earn: role => role.trial.best = 1000 },
  { what: 'no more than fifteen of them', subject: '守卫四派排名奖励', thing: jade, num: 900, away: 40, lev: 60, earn: role => role.trial.best = 1000 },
  { what: 'each Monday\'s rank in the fairyland', subject: '四国秘境排名奖励', thing: jade, num: 600, away: 14, lev: 60, earn(role) {
    role.dungeons[dailyDungeonType.fairyland] = { day: 0, used: 0, bought: 0, passed: 0, taken: [], clears: Object.fromEntries(dungeonsOf(dailyDungeonType.fairyland).map(({ id }) => [id, { count: 1, first: 1 }])) };
  } },
];

test.each(earnings)('who earns $what and stays away owns it when he is back, once', async ({ subject, thing, num, away, age = 60, lev = 30, earn }) => {
  const met = meet([lev]);
  const { zone, roles: [role], ask, wait } = met;
  role.reg_time = zone.store.world.open_time = zone.seconds - age * day;
  wait(0);
  earn(role, met);
  wait(away * day);
  const before = owned(role, thing);
  const letters = (one: Role) => one.letters.filter(letter => letter.subject === subject);
  const due = role.letters = letters(role);
  expect(ask(role, 16007, { type: 1 }).error_code).toBe(1);
  expect(owned(role, thing) - before).toBe(num);
  wait(60);
  await zone.close();
  const again = openZone({ folder: zone.store['folder'], now: () => zone.now() });
  const back = again.store.find(role.rid)!;
  passTime(back, again);
  expect(letters(back)).toHaveLength(due.length);
  await again.close();
});
