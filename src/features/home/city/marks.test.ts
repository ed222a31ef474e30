/** A morning after a month: he follows each red mark of the city down to what is free, and takes that. */
import { expect, test, vi } from 'vitest';
import { role, saved } from '../../../../test/month.ts';
import { findPart, marksIn, openViews, pathOf } from '../../../../test/parts.ts';
import { openGame, type Player } from '../../../../test/player.ts';
import { g } from '../../../core/g.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { Scroller } from '../../../engine/ui/Scroller.ts';

const city = 'cityMainUi';
/** Nothing that is free lies behind so many taps. */
const most = 80;
/** These are free all day long, or need no battle. */
const followed = ['rankRed', 'friendRed', 'emailRed', 'welfareGroup.red'];

const isTab = (mark: DisplayObject) => /tab/i.test(pathOf(mark.parent!));

/** A finger on the mark itself, wherever its list must be scrolled for that. */
async function tapMark(player: Player, mark: DisplayObject): Promise<void> {
  const middle = () => mark.localToGlobal(mark.width * .3, mark.height * .7);
  for (let one = mark.parent; one; one = one.parent) {
    if (!(one instanceof Scroller)) continue;
    const { x, y } = one.globalToLocal(middle().x, middle().y);
    if (x < 0 || x > one.width) one.scrollH += x - one.width / 2;
    if (y < 0 || y > one.height) one.scrollV += y - one.height / 2;
    await player.wait(50);
  }
  await player.touchAt(middle().x, middle().y);
  await player.wait(900);
}

/** Takes what is marked on the uppermost screen; where nothing is left he goes back. */
async function follow(player: Player): Promise<void> {
  let lastTab = '';
  for (let taps = 0; taps < most; taps++) {
    const view = openViews().findLast(name => !['mainUpUi', 'chatHBUi'].includes(name))!;
    if (view === city) return;
    const marks = marksIn(findPart(player.stage, view)!).filter(mark => !/main(Up|Down)Group/.test(pathOf(mark)));
    const next = marks.find(mark => !isTab(mark)) ?? marks.find(mark => pathOf(mark) !== lastTab);
    if (next && view === 'rankRewardUi') {
      // There are hundreds: one button takes all of a board.
      await player.tap('rankRewardUi', 'getBtn');
      await player.wait(900);
    } else if (next) {
      lastTab = isTab(next) ? pathOf(next) : '';
      await tapMark(player, next);
    } else {
      g.ViewMgr.closeView(view);
      await player.wait(600);
    }
  }
  throw new Error(`He never comes to an end; what is marked: ${marksIn(player.stage).map(pathOf).join(', ')}`);
}

test('each mark goes out with what is free behind it, and stays out for who comes anew', async () => {
  const player = await openGame('', 'loginUi', saved);
  vi.setSystemTime(new Date(2026, 1, 4, 8));
  const enter = async () => {
    await player.login(role.account);
    await player.wait(3000);
    g.ViewMgr.closeExceptMainView({ [city]: true });
    await player.wait(600);
  };
  await enter();
  const lit = () => followed.filter(mark => player.sees(city, mark.includes('.') ? `actGroup.${mark}` : mark));
  expect(lit()).toEqual(followed);
  for (const mark of followed) {
    await tapMark(player, findPart(player.stage, city, mark.includes('.') ? `actGroup.${mark}` : mark)!);
    await follow(player);
  }
  expect(lit()).toEqual([]);
  g.LoginCtrl.backToLogin();
  await player.until('loginUi');
  await enter();
  expect(lit()).toEqual([]);
});
