/*
 * Checks three display classes by what can be measured on them after a change: which stars are
 * visible with which picture, where a layout puts children, and how far a landscape is scaled. The
 * last two need `validateNow`, since positions and sizes are read straight afterwards.
 */
import { expect, test } from 'vitest';
import { Group } from '../../engine/display/Group.ts';
import { openRooms } from '../../core/g.ts';
import { AbsLayout } from './AbsLayout.ts';
import * as parts from './index.ts';
import { MiddleStar } from './MiddleStar.ts';
import 'virtual:theme';

test.each([
  [0, 0], [3, 3, 'common_star_0_0'], [5, 5, 'common_star_0_0'], [6, 1, 'common_star_0_1'], [20, 5, 'common_star_0_3'],
  [21, '1', 'common_star_0_4'], [25, '5', 'common_star_0_4'],
])('%i stars are drawn as %s', (count, drawn, picture?: string) => {
  openRooms(parts);
  // Starting at 23, which shows as a number, makes the counts up to 20 prove that the row of stars
  // comes back.
  const stars = Object.assign(new MiddleStar(), { starNum: 23 });
  stars.starNum = count;
  const shown = stars._normalCon.visible ? (stars._normalCon.children as parts.CustomImage[]).filter(one => one.visible) : [];
  expect(stars.numCon.visible ? stars.numLb.text : shown.length).toBe(drawn);
  expect((stars.numCon.visible ? stars._star0_0 : shown[0])?.source).toBe(picture);
});

test('children stand at the points of their layout, but for those that are left out and those without one', () => {
  class Steps extends AbsLayout {
    override initItemPosArr() {
      this.itemPosArr = [{ x: 10, y: 0 }, { x: 30, y: 50 }, { x: 90, y: 90 }];
    }
  }
  const group = Object.assign(new Group(), { layout: new Steps() });
  const children = [0, 1, 2, 3].map(() => group.addChild(Object.assign(new Group(), { width: 20, height: 20 })));
  // It uses up no point: the next child gets x 30. The group then ends at 30 + 20 = 50 and 50 + 20
  // = 70.
  children[1].includeInLayout = false;
  group.validateNow();
  expect(children.map(one => one.x)).toEqual([10, 0, 30, 0]);
  expect([group.width, group.height]).toEqual([50, 70]);
});

test.each([[1280, 1], [1560, 1], [1600, 1600 / 1560], [1700, 1700 / 1560]])('a landscape fills a window %i high', (height, scale) => {
  const screen = Object.assign(new Group(), { width: 720, height });
  const landscape = screen.addChild(new parts.Landscape());
  screen.validateNow();
  expect([landscape.scaleX, landscape.scaleY]).toEqual([scale, scale]);
  // 360, 780 is the middle of 720 by 1560, the picture with both bands, and has to meet the
  // window's middle at each height.
  const { x, y } = landscape.localToGlobal(360, 780);
  expect([Math.round(x), Math.round(y)]).toEqual([360, height / 2]);
});
