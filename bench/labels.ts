/** Labels of a new screen, and countdowns that change in every frame. */
import { Group } from '../src/engine/display/Group.ts';
import { openStage } from '../src/engine/Stage.ts';
import { BitmapLabel } from '../src/engine/text/BitmapLabel.ts';
import { Label } from '../src/engine/text/Label.ts';
import type { Bench } from './kinds.ts';

const stage = await openStage(document.body);
const times = <T>(count: number, make: (index: number) => T) => Array.from({ length: count }, (_none, index) => make(index));
/**
 * Draws at random from the 420 characters that start at 0x4e00, so the texts differ from one run
 * to the next.
 */
const word = (length: number) => String.fromCharCode(...times(length, () => 0x4e00 + Math.floor(Math.random() * 420)));
/**
 * Six to a row: index 13 lands in column 1 of row 2, at x 120 and y 120.
 */
const place = (index: number) => ({ x: index % 6 * 120, y: Math.floor(index / 6) * 60 });

/** In three looks, each fourth label wrapping. */
const makeLabels = () => times(60, index => Object.assign(new Label(word(index % 4 ? 4 : 20)), place(index), {
  size: [20, 22, 26][index % 3], bold: index % 3 === 2, stroke: index % 2 * 2, width: index % 4 ? NaN : 110,
}));

/**
 * Replaced in each run of the second measurement, which destroys the one before so that labels
 * don't pile up on the stage.
 */
let screen = stage.addChild(new Group());
const countdowns = times(60, index => {
  const one = Object.assign(new BitmapLabel('00:00:00'), place(index), { size: 22, bold: true, stroke: 2 });
  return stage.addChild(one);
});
let seconds = 0;

export default [
  {
    name: '60 labels of a new screen, created and measured',
    // Reading both sizes asks each label for its measure; none of these labels is put on the
    // stage.
    run: () => {
      for (const one of makeLabels()) void (one.width + one.height);
    },
    most: 3,
  },
  {
    name: '60 labels of a new screen, first picture included',
    run: () => {
      screen.destroy();
      screen = stage.addChild(new Group());
      for (const one of makeLabels()) screen.addChild(one);
      stage.frame();
    },
    most: 50,
  },
  {
    name: '60 countdowns changing in a frame',
    run: () => {
      seconds++;
      // The count goes on between runs, so each run changes all 60 texts: 75 seconds give
      // 00:01:15, and after 86,399 it starts again at 00:00:00.
      for (const one of countdowns) one.text = new Date(seconds * 1000).toISOString().slice(11, 19);
      stage.frame();
    },
    most: 4,
  },
] satisfies Bench[];
