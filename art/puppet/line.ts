/** What shows while the line is taken up again: a compass of light that seeks the way, and the ink that breathes around it. */
import { at, circle, glint, line, outline, path, tone } from '../draw.ts';
import { dice } from '../recipes/scenery.ts';
import { signs } from '../recipes/signs.ts';
import type { Figure } from './figure.ts';
import { around, gleam } from './paper.ts';

const { sin, cos, PI } = Math;
const whole = 2 * PI;

const gold = '#ffe2a0';
const jade = '#8ff0c4';

/**
 * Angles in degrees, as around() takes them: every(8) gives 0, 45 and so on up to 315. 360 is left
 * out, since it would paint the first one twice.
 */
const every = (count: number) => Array.from({ length: count }, (_, index) => index * 360 / count);
const joint = (name: string) => ({ name, rest: [0, 0] as [number, number] });

/** A point of light, and what it leaves behind on its way round. */
const comet = Array.from({ length: 26 }, (_, index) => {
  // The tail lies at negative angles because the comet turns towards positive ones. Its last dot
  // is 25 * .045 = 1.125 radians behind the head, and 5.5 / 26, about .21, in radius.
  const angle = -index * .045;
  return circle(cos(angle) * 134, sin(angle) * 134, 5.5 * (1 - index / 26), tone(jade, .5 * (1 - index / 26)));
}).join('') + glint(134, 0, 17, '#f4fff8');

/** Both halves of all things. */
const heart = circle(0, 0, 46, tone('#10303a')) + path('M0,-46 A46,46 0 0 1 0,46 A23,23 0 0 1 0,0 A23,23 0 0 0 0,-46Z', tone('#f2fbe9'))
  + circle(0, -23, 7, tone('#f2fbe9')) + circle(0, 23, 7, tone('#10303a')) + circle(0, 0, 46, outline(gold, 3));

const compass: Figure = {
  density: 1.5,
  rig: ['light', 'signs', 'marks', 'heart', 'comet'].map(joint),
  parts: [
    { name: 'light', bone: 'light', pictures: [gleam(0, 0, 170, 170, '#2f8a73', '#d8ffe9')], glow: true, fine: .2 },
    { name: 'signs', bone: 'signs', pictures: [circle(0, 0, 134, outline(gold, 2.5)) + circle(0, 0, 92, outline(gold, 1.6))
      + at(0, 0, signs(gold), 'scale(.45)')] },
    { name: 'marks', bone: 'marks', pictures: [around(every(24), line('M0,-84 V-76', gold, 2))
      + around(every(8), circle(0, -64, 2.6, tone(jade)))] },
    { name: 'heart', bone: 'heart', pictures: [heart] },
    { name: 'comet', bone: 'comet', pictures: [comet] },
  ],
  motions: { effect: { seconds: 9, blend: 0, at: share => {
    // Three breaths in a round of 9 seconds. The breaths and the turns below are whole numbers per
    // round, so the last moment joins the first without a jump.
    const breath = sin(share * whole * 3);
    const size = 1 + .05 * breath;
    return {
      bones: {
        light: [0, 0, 0, size, size], signs: [0, 0, share * whole], marks: [0, 0, -share * whole], heart: [0, 0, -share * whole * 2],
        comet: [0, 0, share * whole * 2],
      },
      alphas: { light: .62 + .16 * breath, signs: .92 },
    };
  } } },
};

/** A round stroke of a broad brush, dry where it ends. */
function stroke(seed: number, radius: number): string {
  // One run of rolls serves all 34 hairs, four for each, so a roll added or moved changes the look
  // of those after it.
  const roll = dice(seed);
  return Array.from({ length: 34 }, (_, index) => {
    const far = radius + (index - 17) * 1.5;
    // With rolls from 0 to 1, a hair starts between 0 and .5 radians and ends between about 4.9
    // and 5.8. It thus spans at least 4.4, more than half a turn, which the large-arc flag below
    // relies on, and stays short of a full circle.
    const [from, to] = [roll() * .5, whole * .78 + roll() * .9];
    const [x, y, toX, toY] = [cos(from) * far, sin(from) * far, cos(to) * far, sin(to) * far];
    return line(`M${x},${y} A${far},${far} 0 1 1 ${toX},${toY}`, '#9cc9c2', 1 + roll() * 1.6, `opacity="${.2 + roll() * .5}"`);
  }).join('');
}

const ink: Figure = {
  density: 1,
  rig: ['ground', 'outer', 'inner'].map(joint),
  parts: [
    { name: 'ground', bone: 'ground', pictures: [gleam(0, 0, 260, 260, '#06141b', '#06141b')], fine: .2 },
    { name: 'outer', bone: 'outer', pictures: [stroke(5, 190)], fine: .5 },
    { name: 'inner', bone: 'inner', pictures: [stroke(9, 164)], fine: .5 },
  ],
  motions: { effect: { seconds: 9, blend: 0, at: share => {
    // The two strokes turn and breathe against each other: as the outer one grows to 1.05 and
    // fades to .2, the inner one shrinks to .97 and rises to .6.
    const breath = sin(share * whole * 3);
    const [wide, narrow] = [1 + .05 * breath, 1 - .03 * breath];
    return {
      bones: { outer: [0, 0, share * whole, wide, wide], inner: [0, 0, -share * whole, narrow, narrow] },
      alphas: { outer: .45 - .25 * breath, inner: .4 + .2 * breath },
    };
  } } },
};

const figures: Record<string, Figure> = { 900010: ink, 1000082: compass };

/**
 * A name that is not in the table gets the compass, so the caller has a figure to build from.
 */
export const lineOf = (name: string): Figure => figures[name] ?? compass;
