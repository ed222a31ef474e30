/*
 * Checks how display objects keep their order, take their places from constraints and report their
 * size, using plain images of fixed size as children. Where layout or sorting by depth is
 * involved, the objects hang on a stage and validateNow runs the pending work before anything is
 * compared.
 */
import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import { Stage } from '../Stage.ts';
import { Group } from './Group.ts';
import { Image } from './Image.ts';

const picture = (width: number, height: number) => {
  const image = new Image(Texture.WHITE);
  image.width = width;
  image.height = height;
  return image;
};

test('children keep the order asked for, whatever the index', () => {
  const group = new Group();
  const [a, b, c] = [picture(1, 1), picture(1, 1), picture(1, 1)];
  group.addChild(a);
  group.addChildAt(b, 99);
  group.addChildAt(c, 0);
  expect(group.children).toEqual([c, a, b]);
  // An index past the end counts as the last place, so c goes from first to last.
  group.setChildIndex(c, 50);
  expect(group.children).toEqual([a, b, c]);
  // Adding a child that is already there moves it to the end instead of listing it twice.
  group.addChild(a);
  expect(group.children).toEqual([b, c, a]);
});

test('constraints place a child, and a resized stage places it anew', () => {
  const stage = new Stage(720, 1280);
  const bar = picture(10, 40);
  Object.assign(bar, { left: 20, right: 20, bottom: 0 });
  const middle = picture(100, 50);
  Object.assign(middle, { horizontalCenter: 0, verticalCenter: 10 });
  stage.addChild(bar);
  stage.addChild(middle);
  stage.validateNow();
  // Left and right together set the width: 720 - 20 - 20 = 680, in place of the 10 it was given; y
  // is 1280 - 40.
  expect([bar.x, bar.y, bar.width]).toEqual([20, 1240, 680]);
  // The offset counts from the centred place: (1280 - 50) / 2 + 10 = 625.
  expect([middle.x, middle.y]).toEqual([310, 625]);
  stage.resize(720, 1560);
  stage.validateNow();
  expect(bar.y).toBe(1520);
});

test('the layout size of an image stretches it without touching its scale', () => {
  const image = picture(30, 20);
  expect([image.scaleX, image.width, image.visualBounds.maxX]).toEqual([1, 30, 30]);
  image.scaleX = -2;
  expect([image.width, image.scaleX]).toEqual([30, -2]);
});

test('children are sorted by depth on request, and always in a group that asks for it', () => {
  const stage = new Stage(720, 1280);
  const group = stage.addChild(new Group());
  const [a, b, c] = [picture(1, 1), picture(1, 1), picture(1, 1)];
  for (const one of [a, b, c]) group.addChild(one);
  a.zIndex = 5;
  stage.validateNow();
  // A new zIndex alone leaves the order as it was, even after validation.
  expect(group.children).toEqual([a, b, c]);
  group.sortChildren();
  // b and c share depth 0 and keep their order.
  expect(group.children).toEqual([b, c, a]);
  group.sortableChildren = true;
  b.zIndex = 7;
  stage.validateNow();
  expect(group.children).toEqual([c, a, b]);
});
