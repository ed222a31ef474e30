/** What players have earned in events is theirs, also if they were away at the end. */
import { expect, test } from 'vitest';
import { meet } from '../../../test/meet.ts';
import { activityIds } from '../../../src/features/events/activityHall/DesenoActivityConst.ts';
import { EType } from '../../../src/features/goals/tasks/AcvConst.ts';
import type { Role } from '../../role.ts';
import { did } from '../../rules/deeds.ts';
import { timesOf } from '../../rules/events/calendar.ts';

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
