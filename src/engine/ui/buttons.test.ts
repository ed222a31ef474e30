/*
 * Plays a finger on buttons, radio buttons and a slider, and looks at what they report and how
 * they look. Touches go in at stage coordinates through stage.touches, and stage.frame() is called
 * where layout or a press effect has to take hold before the test looks. The stage is new for each
 * test, while the Square skin is registered once for them all.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Image } from '../display/Image.ts';
import { press } from '../display/press.ts';
import { Stage } from '../Stage.ts';
import { Label } from '../text/Label.ts';
import { partUnder } from '../touch.ts';
import { Button } from './Button.ts';
import { Component } from './Component.ts';
import { ItemRenderer } from './ItemRenderer.ts';
import { RadioButton, RadioButtonGroup } from './RadioButton.ts';
import { addSkins } from './skins.ts';
import { Slider } from './Slider.ts';

let stage: Stage;

addSkins({
  Square: () => {
    const back = Object.assign(new Image(), { width: 60, height: 60 });
    const labelDisplay = new Label();
    // The tint of the back is what the tests read to tell whether a component is down.
    return { roots: [back, labelDisplay], parts: { back, labelDisplay }, width: 60, height: 60, states: [[back, 'tint', 0xffffff, { down: 0xcccccc }]] };
  },
});

beforeEach(() => {
  stage = new Stage(720, 1280);
});

const tap = (x: number, y: number) => {
  stage.touches.begin(x, y);
  stage.touches.end(x, y);
};

test('a button is touched as a whole, also after it was disabled', () => {
  const button = stage.addChild(Object.assign(new Button(), { skinName: 'Square', label: '好好好' }));
  stage.frame();
  // The point lies on the skin's back, yet the button itself has to be found there, not its part.
  const under = () => partUnder(stage, 30, 10) === button;
  const seen = [under()];
  button.enabled = false;
  seen.push(under());
  button.enabled = true;
  seen.push(under());
  expect(seen).toEqual([true, false, true]);
});

test('a pressed button gives way about its middle, wherever its anchor is, and is tapped up to its edge', () => {
  const screen = stage.addChild(Object.assign(new Component(), { width: 720, height: 1280 }));
  // Placed by its left side, by its right side, and about an anchor while mirrored, doubled and
  // turned. In all three the point 30, 30 of the 60 × 60 skin has to stay where it was.
  for (const place of [{ x: 10, y: 20 }, { right: 10, y: 20 }, { x: 80, y: 90, anchorOffsetX: 30, scaleX: -2, rotation: 90 }]) {
    const button = screen.addChild(Object.assign(new Button(), { skinName: 'Square' }, place));
    const tapped = vi.fn<() => void>();
    button.addEventListener('tap', tapped);
    // A screen's own effect, which must not add to the button's.
    button.addEventListener('touchBegin', () => press(button, .5));
    const middle = () => button.localToGlobal(30, 30);
    const stand = () => ({ middle: middle(), x: button.x, scale: button.scaleX });
    stage.frame();
    const before = stand();
    // One unit inside the corner. At half size the button covers 15 to 45 of its former 60, so the
    // finger is then outside what is drawn, and the tap has to count all the same.
    const edge = button.localToGlobal(1, 1);
    stage.touches.begin(edge.x, edge.y);
    stage.frame();
    expect(button.scaleX).toBe(before.scale / 2);
    expect(middle().x).toBeCloseTo(before.middle.x);
    expect(middle().y).toBeCloseTo(before.middle.y);
    stage.touches.end(edge.x, edge.y);
    stage.frame();
    // Exact, unlike the comparison during the press: position and scale must come back without
    // drift, or repeated presses would move the button.
    expect(stand()).toEqual(before);
    expect(tapped).toHaveBeenCalledTimes(1);
    button.destroy();
  }
});

test('a press shows on the button alone, not on its row; what the program has set comes back', () => {
  const row = stage.addChild(Object.assign(new ItemRenderer(), { skinName: 'Square' })) as ItemRenderer & { back: Image };
  const button = row.addChild(Object.assign(new Button(), { skinName: 'Square', x: 60 })) as Button & { back: Image };
  button.back.tint = 0xff0000;
  const tints = () => [row.back.tint, button.back.tint];
  // The button covers 60 to 120 across, so 90 is on it and 30 further down is on the row itself.
  stage.touches.begin(90, 30);
  expect(tints()).toEqual([0xffffff, 0xcccccc]);
  stage.touches.end(300, 300);
  stage.touches.begin(30, 30);
  expect(tints()).toEqual([0xcccccc, 0xff0000]);
});

test('radio buttons are a group within their component, and only the player makes it change', () => {
  const radio = (value: string, y: number) => Object.assign(new RadioButton(), { skinName: 'Square', value, y });
  const screen = stage.addChild(new Component());
  const page = screen.addChild(new Component());
  // Each is 60 high and they stand one below the other, so a tap at 90 meets pet and one at 210
  // meets second. The page lies within the screen, but its two radio buttons form a group apart.
  const [hero, pet, first, second] = [radio('hero', 0), radio('pet', 60), radio('first', 120), radio('second', 180)];
  for (const one of [hero, pet]) screen.addChild(one);
  for (const one of [first, second]) page.addChild(one);
  first.selected = hero.selected = true;
  const heard: unknown[] = [];
  for (const { group } of [hero, first]) group!.addEventListener('change', () => heard.push(group!.selectedValue));
  // Set by the program, so neither of these two may be heard.
  hero.group!.selectedValue = 'pet';
  hero.group!.selectedValue = 'hero';
  stage.frame();
  // The second tap on pet finds it selected already and raises nothing.
  for (const y of [90, 90, 210]) tap(30, y);
  expect(heard).toEqual(['pet', 'second']);

  const given = new RadioButtonGroup();
  for (const one of [hero, second]) one.group = given;
  // Joining another group changes no selection: pet stays on without hero, and second brings its
  // own along.
  expect([hero, pet, first, second].map(one => one.selected)).toEqual([false, true, false, true]);
});

test('a slider counts in whole numbers, and follows the finger beyond its ends', () => {
  const slider = stage.addChild(Object.assign(new Slider(), { skinName: '', width: 100, height: 60, maximum: 10 }));
  const heard: number[] = [];
  slider.addEventListener('change', () => heard.push(slider.value));
  stage.frame();
  stage.touches.begin(29, 30);
  stage.touches.move(31, 30);
  stage.touches.move(300, 300);
  stage.touches.end(300, 300);
  stage.touches.move(0, 0);
  // 29 of 100 is 2.9 and becomes 3; 31 is 3.1, again 3, and stays silent; 300 is held at the end
  // and gives 10. The move to 0, 0 comes after the finger was lifted, or a 0 would follow.
  expect(heard).toEqual([3, 10]);
});

test('what takes touches beyond its edge does so while it is pressed too', () => {
  const cell = Object.assign(new Component(), { x: 100, y: 100, width: 60, height: 60, hitArea: { contains: (x: number) => Math.abs(x - 30) <= 40 } });
  const tapped = vi.fn<() => void>();
  stage.addChild(cell).addEventListener('tap', tapped);
  cell.addEventListener('touchBegin', () => press(cell, .5));
  stage.frame();
  // 168 is 68 within the cell, 8 beyond its edge but inside the hit area, which reaches to 70.
  // Pressed to half its size about the middle, the cell would see the same finger at 30 + 38 / .5
  // = 106, outside that area, so the tap must not depend on the shrunken shape.
  stage.touches.begin(168, 130);
  stage.frame();
  stage.touches.end(168, 130);
  expect(tapped).toHaveBeenCalledOnce();
});
