/** What drifts over a whole battlefield, shown at three times its size: all of it far apart and soft. */
import { at, circle, path, tone } from '../../../draw.ts';
import type { Effect } from '../../effects.ts';
import { faded, leaf, many, sin, spot, wave, whole } from './strokes.ts';

type Thing = (turn: number, tint: string[], index: number) => string;

/** Each thing comes into sight, goes a short way, and is gone; they take turns. */
const drifting = (count: number, [alongX, alongY]: [number, number], draw: Thing): Effect => ({
  size: [230, 290], frames: 20, rate: 12, draw: (time, tint) => at(0, 0, many(count, 71, (roll, index) => {
    const way = (time + index / count) % 1;
    const [x, y, size] = [(roll() - .5) * 290, (roll() - .5) * 360, .6 + roll() * .8];
    const [nowX, nowY] = [x + alongX * (way - .5) * size + 5 * sin(way * whole + index), y + alongY * (way - .5) * size];
    return faded(wave(way), at(nowX, nowY, draw(way * 200 + index * 77, tint, index), `scale(${size.toFixed(2)})`));
  }), 'scale(.66)'),
});

const petals = drifting(20, [-34, 78], (turn, [, , deep]) =>
  at(0, 0, path('M-5,0 Q0,-6 5,-1 Q4,5 -5,0Z', tone('#ffc2cf')) + path('M-4,0 Q0,-1 4,0', tone(deep, .4)), `rotate(${turn})`));
const snow = drifting(34, [-14, 70], (_, [light]) => circle(0, 0, 2.4, tone(light, .9)) + circle(0, 0, 4.4, tone(light, .25)));
const fireflies = drifting(18, [22, -26], (_, [light]) => spot(0, 0, 9, .9) + circle(0, 0, 1.5, tone(light)));
const fall = drifting(14, [-44, 84], (turn, [, hue, deep], index) =>
  at(0, 0, leaf(6, index % 2 ? hue : deep, '#fff0c0'), `rotate(${turn}) scale(1 ${sin(turn / 30)})`));
const embers = drifting(26, [26, -84], (_, [light, hue], index) => spot(0, 0, 6, .8) + circle(0, 0, 1.5, tone(index % 2 ? light : hue)));

export const weather = { petals, snow, fireflies, fall, embers };
