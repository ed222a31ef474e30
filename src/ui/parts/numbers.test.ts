/*
 * Drives a stepper and a slider as a player would, by dispatching taps and changes on their parts,
 * and compares the numbers they tell, hold and write. Each test gets a new stage, so no bar is
 * left over from the one before.
 */
import { beforeEach, expect, test } from 'vitest';
import { openRooms } from '../../core/g.ts';
import { Stage } from '../../engine/Stage.ts';
import { SoundMgr } from '../../res/SoundMgr.ts';
import { ComHSliderBar } from './ComHSliderBar.ts';
import { ComNumberBarUi } from './ComNumberBarUi.ts';
import 'virtual:theme';

let stage: Stage;

beforeEach(() => {
  openRooms({ SoundMgr });
  stage = new Stage(720, 1280);
});

test.each([
  ['ten more stop at the maximum', 5, ['btn4'], [12]],
  ['ten less stop at the minimum', 5, ['btn1'], [1]],
  ['single steps tell each number, also where they lead nowhere', 11, ['btn3', 'btn3', 'btn2'], [12, 12, 11]],
] as const)('a stepper from 1 to 12: %s', (_, start, taps, told) => {
  const bar = stage.addChild(new ComNumberBarUi(start, 12));
  const heard: number[] = [];
  bar.setBackFun(value => heard.push(value));
  for (const name of taps) bar[name]!.dispatchEventWith('tap');
  // From 11 the second tap on `btn3` tells 12 again: `choose` calls back even when the number
  // stays the same.
  expect(heard).toEqual(told);
  expect(bar.numtxt.text).toBe(`${told.at(-1)}`);
});

test('a number above the maximum is refused, and one that a lower maximum leaves behind comes down to it', () => {
  for (const bar of [new ComNumberBarUi(8, 12), Object.assign(new ComHSliderBar(8, 12), { skinName: 'ComHSliderBarSkin' })]) {
    stage.addChild(bar);
    // 20 is above 12, so 8 stays; the maximum of 3 then is below 8 and pulls it down.
    bar.setCurNum(20);
    expect(bar.getCurNumber()).toBe(8);
    bar.setMaxNum(3);
    expect(bar.getCurNumber()).toBe(3);
    expect(bar.btn3!.filters, 'grey: there is no more').toBeTruthy();
  }
});

test('a slider for something that is used up stands at 0', () => {
  const bar = stage.addChild(Object.assign(new ComHSliderBar(0, 0), { skinName: 'ComHSliderBarSkin' }));
  bar.btn4!.dispatchEventWith('tap');
  // The handle is pushed past the maximum of 0, and the change has to bring it back.
  bar.slider.value = 1;
  bar.slider.dispatchEventWith('change');
  expect([bar.getCurNumber(), bar.slider.value, bar.value!.text]).toEqual([0, 0, '0']);
});
