/*
 * Fingers are put down and lifted through a stage's touches, and the listeners note what they
 * hear. The tests cover how the part under a point is found, when a release counts as a tap, and
 * what happens when the pressed part shrinks or leaves the stage. Positions are chosen by the
 * edges of the parts, so changing a size or a place can make a test miss its case.
 */
import { Texture } from 'pixi.js';
import { expect, test } from 'vitest';
import type { DisplayObject } from './display/DisplayObject.ts';
import { Group } from './display/Group.ts';
import { HorizontalLayout } from './display/HorizontalLayout.ts';
import { Image } from './display/Image.ts';
import { press } from './display/press.ts';
import { Shape } from './display/Shape.ts';
import { Stage } from './Stage.ts';
import type { TouchEvent } from './touch.ts';

const picture = (width: number, height: number) => Object.assign(new Image(Texture.WHITE), { width, height });

test('a finger finds the deepest part that takes touches', () => {
  const stage = new Stage(720, 1280);
  const heard: string[] = [];
  const button = stage.addChild(new Group());
  button.name = 'button';
  button.width = button.height = 100;
  // A hit on the icon now counts for the button, which becomes the target itself.
  button.touchChildren = false;
  button.addEventListener('tap', ({ target }: TouchEvent) => heard.push(target.name), button);
  button.addChild(picture(100, 100)).name = 'icon';
  const mist = stage.addChild(picture(200, 200));
  // The mist lies on top, but a disabled surface doesn't cover an enabled sibling, so the search
  // goes on to the button.
  mist.touchEnabled = false;
  const tap = (x: number, y: number) => {
    stage.touches.begin(x, y);
    stage.touches.end(x, y);
  };
  tap(50, 50);
  expect(heard).toEqual(['button']);
  mist.touchEnabled = true;
  tap(50, 50);
  expect(heard).toEqual(['button']);
});

test('a finger that wobbles from one picture of a button to the next still taps; from one button to another it does not', () => {
  const stage = new Stage(720, 1280);
  const heard: string[] = [];
  for (const name of ['left', 'right']) {
    const button = stage.addChild(Object.assign(new Group(), { name, x: name === 'left' ? 0 : 100 }));
    button.addEventListener('tap', () => heard.push(name), button);
    // With a name each part is a target of its own. Nameless ones would stand for their button,
    // and a slide between them would be no test of wobbling.
    for (const x of [0, 50]) button.addChild(Object.assign(picture(50, 100), { x, name: `part${x}` }));
  }
  const slide = (from: number, to: number) => {
    stage.touches.begin(from, 50);
    stage.touches.end(to, 50);
  };
  // Six pixels, less than the wobble of 10, from part0 to part50 of one button: a tap.
  slide(47, 53);
  // Also six pixels, but the two ends have different listeners.
  slide(97, 103);
  // Within one button, but 60 pixels are too many for a wobble between two targets.
  slide(20, 80);
  expect(heard).toEqual(['left']);
});

test('a nameless picture stands for what it is a part of', () => {
  const stage = new Stage(720, 1280);
  const heard: string[] = [];
  const city = Object.assign(stage.addChild(new Group()), { name: 'city' });
  const house = Object.assign(city.addChild(new Group()), { name: 'house' });
  // Neither picture has a name or a listener, so both stand for the house. Press and release then
  // share one target, and the 60 pixels between them don't matter.
  for (const x of [0, 50]) house.addChild(Object.assign(picture(50, 100), { x }));
  city.addEventListener('tap', ({ target }: TouchEvent) => heard.push(target.name), city);
  stage.touches.begin(20, 50);
  stage.touches.end(80, 50);
  expect(heard).toEqual(['house']);
});

/** Shrinks while it's pressed; an unseen shape keeps the area that it had. */
function shrinkWhenPressed(one: Group, heard: string[]) {
  let surface: Shape | undefined;
  const release = () => {
    surface?.destroy();
    one.scaleX = one.scaleY = 1;
  };
  one.addEventListener('touchBegin', () => {
    // Measured before the shape is added and the scale changes, since the area to keep is the one
    // before the press.
    const { width, height } = one.contentBounds;
    surface = one.addChildAt(new Shape(), 0);
    // Twice the size at half the scale covers the old area. For 100 pixels and an anchor at 50,
    // the shape runs from -50 to 150, which is 100 to either side of the anchor and 50 once
    // shrunk.
    surface.graphics.rect(-width / 2, -height / 2, 2 * width, 2 * height).fill({ color: 0, alpha: 0 });
    one.scaleX = one.scaleY = .5;
  });
  // A press can end in any of these three ways, and each must remove the shape and restore the
  // scale. A tap comes after touchEnd, when the shape is already gone.
  for (const type of ['touchEnd', 'touchCancel', 'releaseOutside']) one.addEventListener(type, release);
  one.addEventListener('tap', () => heard.push(one.name));
}

/** Three of them in a row. */
function pressedRow() {
  const stage = new Stage(720, 1280);
  const heard: string[] = [];
  const row = stage.addChild(Object.assign(new Group(), { layout: new HorizontalLayout() }));
  const buttons = ['left', 'middle', 'right'].map(name => {
    // The anchor is the middle of the picture, so the places in the row are centres: 50, 150 and
    // 250.
    const one = row.addChild(Object.assign(new Group(), { name, anchorOffsetX: 50, anchorOffsetY: 50 }));
    one.addChild(picture(100, 100));
    shrinkWhenPressed(one, heard);
    return one;
  });
  stage.validateNow();
  return { stage, row, buttons, heard };
}

const places = (all: DisplayObject[]) => all.map(one => one.x);

test('a button that shrinks under the finger is tapped at its very edge, and nothing around it moves', () => {
  const { stage, buttons, heard } = pressedRow();
  // The middle button reaches from 100 to 200, but shrunk from 125 to 175; at 195 the unseen shape
  // alone still holds the finger.
  stage.touches.begin(195, 50);
  stage.validateNow();
  expect([buttons[1].scaleX, ...places(buttons)]).toEqual([.5, 50, 150, 250]);
  stage.touches.end(195, 50);
  stage.validateNow();
  expect([buttons[1].scaleX, ...places(buttons)]).toEqual([1, 50, 150, 250]);
  expect(heard).toEqual(['middle']);
});

test('so is a part that listens inside of what shrinks', () => {
  const stage = new Stage(720, 1280);
  const heard: string[] = [];
  const card = stage.addChild(Object.assign(new Group(), { width: 160, height: 220 }));
  const part = card.addChild(picture(160, 220));
  part.addEventListener('tap', () => heard.push('tap'), part);
  card.addEventListener('touchBegin', () => press(card, .95));
  // One pixel from the edge, the finger may be off the part once the card has shrunk. A release
  // that finds the card instead still counts, because the card is pressed and contains the part.
  stage.touches.begin(1, 110);
  stage.touches.end(1, 110);
  expect(heard).toEqual(['tap']);
});

test('a button that is taken away under the finger hears of the release all the same', () => {
  const { stage, row, buttons, heard } = pressedRow();
  stage.touches.begin(150, 50);
  row.removeChild(buttons[1]);
  // The finger remembers what it went down on, so the button gets releaseOutside though it has
  // left the stage. That restores its scale, and no tap follows.
  stage.touches.end(150, 50);
  expect([buttons[1].scaleX, heard]).toEqual([1, []]);
});
