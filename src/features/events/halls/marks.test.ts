/** The zone opened on the fifth of January, a Monday: festivals, the feast and the lucky beast take turns from the twelfth on. */
import { expect, test, vi } from 'vitest';
import { findPart, marksIn, openViews } from '../../../../test/parts.ts';
import { openGame, type Player } from '../../../../test/player.ts';
import { Role } from '../../../../zone/role.ts';
import { g } from '../../../core/g.ts';
import type { CityMainActBtn } from '../../home/city/activities/CityMainActBtn.ts';
import type { HallUi } from './HallUi.ts';

const city = 'cityMainUi';
/** There are never so many things at once that are free. */
const most = 20;

async function enterOn(day: Date): Promise<Player> {
  const player = await openGame();
  vi.setSystemTime(day);
  const reg_time = day.getTime() / 1000 - 30 * 86_400;
  player.zone.store.add(Object.assign(new Role(), { zone_id: 1, account: '云中鹤', name: '云中鹤', lev: 60, stage: 100, reg_time }));
  await player.login('云中鹤');
  await player.wait(4000);
  return player;
}

/** Shows what has come, until the hall stands alone. */
async function closeRest(player: Player, hall: string) {
  for (let view; (view = openViews().find(name => ![city, 'mainUpUi', hall].includes(name))) !== undefined;) {
    g.ViewMgr.closeView(view);
    await player.wait(800);
  }
}

test.each([
  ['a festival', new Date(2026, 0, 13, 10), 'zhongqiuActivity', 'midAutumnActivityUi', ['新将招募', '东汉秘宝', '箭无虚发', '签到好礼']],
  ['the feast', new Date(2026, 0, 20, 10), 'singDrinking', 'swingGiftMainUi', ['群贤宴']],
  ['the lucky beast', new Date(2026, 1, 3, 10), 'propitiousActivity', 'propitiousActivityMainUi', ['群贤宴', '东汉秘宝', '签到好礼']],
])('at %s each red mark has something free behind it, one tap away, and goes out with that', async (_, day, button, view, expected) => {
  const player = await enterOn(day);
  await player.tap(city, `actGroup.${button}`);
  await player.until(view);
  const hall = g.ViewMgr.getViewByName(view) as HallUi;
  const redTab = () => hall.tabDataList.findLast(({ idx }) => hall.tabBtnDict.get(idx)?.redIcon.visible);
  const found = new Set<string>();
  for (let taps = 0, tab; (tab = redTab()) && taps < most; taps++) {
    await player.tap(view, `tab${tab.idx}`);
    await player.wait(900);
    const [mark] = marksIn(hall.currView!);
    expect(mark, tab.label).toBeDefined();
    // It sits on the corner of what it means, and leaves taps to that.
    const { x, y } = mark.localToGlobal(mark.width * .3, mark.height * .7);
    await player.touchAt(x, y);
    await player.wait(4500);
    await closeRest(player, view);
    found.add(tab.label);
  }
  expect([...found]).toEqual(expected);
  await player.tap(view, 'closeBtn');
  await player.wait(300);
  expect(player.sees(city, `actGroup.${button}.red`)).toBe(false);
});

/** The buttons of activities, with a dot where something waits. */
const buttonsIn = ({ stage }: Player) => findPart(stage, city, 'actGroup')!.children.map(one => `${one.name}${(one as CityMainActBtn).red.visible ? '●' : ''}`);

test.each([
  ['in the game', 'the feast', new Date(2026, 0, 26)], ['away', 'the feast', new Date(2026, 0, 26)],
  ['in the game', 'a festival', new Date(2026, 1, 2)], ['away', 'a festival', new Date(2026, 1, 2)],
])('who is %s at the midnight behind %s finds what he would find if he came anew', async (where, _, midnight) => {
  const player = await enterOn(new Date(midnight.getTime() - 60_000));
  const before = buttonsIn(player);
  if (where === 'away') player.zone.sessions.forEach(session => session.cutOff());
  vi.setSystemTime(midnight.getTime() + 5000);
  await player.wait(where === 'away' ? 6000 : 45_000);
  const kept = buttonsIn(player);
  g.LoginCtrl.backToLogin();
  await player.until('loginUi');
  await player.login('云中鹤');
  await player.wait(4000);
  expect(kept).toEqual(buttonsIn(player));
  expect(kept).not.toEqual(before);
});
