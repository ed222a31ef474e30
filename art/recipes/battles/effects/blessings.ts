/** What helps: healing, shields, strength gathered; and what shows that anger rises or falls. */
import { at, circle, edged, ellipse, glint, outline, path, tone } from '../../../draw.ts';
import type { Effect } from '../../effects.ts';
import { signs } from '../../signs.ts';
import { clamp, cos, during, fade, faded, leaf, many, motes, rush, sin, splinters, wave } from './strokes.ts';

/** Light that stands on the ground. */
const column = (ground: number, high: number, strong: number): string => [-46, -22, 0, 24, 45].map((x, index) => {
  const tall = high * (.7 + .3 * sin(index * 2.3 + 1));
  const foot = ground + 12 - x * x / 150;
  return path(`M${x - 10},${foot - 3} L${x - 5},${foot - tall} H${x + 5} L${x + 10},${foot - 3} Q${x},${foot + 5} ${x - 10},${foot - 3}Z`,
    tone('url(#beam)', strong * (index % 2 ? .34 : .55)));
}).join('');

/** A lotus of light opens under the feet; petals and glints rise. */
const healing: Effect = { size: [200, 240], ground: 92, frames: 14, rate: 19, draw(time, [light, hue, deep]) {
  const strong = fade(time, .65) * clamp(time * 6);
  const open = rush(time * 1.8);
  const petals = (count: number, far: number, long: number, colour: string, opacity: number) => Array.from({ length: count },
    (_, index) => {
    const turn = (index + .5) / count * 180 - 90;
    return at(turn / 90 * far * open, 94 - 9 * cos(turn / 90 * 1.5),
      path(`M0,0 C${-long * .34},${-long * .35} ${-long * .2},${-long * .8} 0,${-long} C${long * .2},${-long * .8} ${long * .34},${-long * .35} 0,0Z`,
      `fill="${colour}" fill-opacity="${opacity * strong}" stroke="${light}" stroke-width="1.5" stroke-opacity="${.8 * strong}"`),
      `rotate(${turn * .72 * open}) scale(${open.toFixed(2)})`);
  }).join('');
  const blown = many(6, 44, (roll, index) => {
    const way = clamp(time * 1.35 - roll() * .35);
    const x = (roll() - .5) * 120 + 12 * sin(way * 6 + index);
    return at(x, 70 - way * 160, leaf(8, hue, light), `rotate(${way * 300 + index * 50}) scale(${wave(way).toFixed(2)})`);
  });
  return ellipse(0, 92, 170 * open, 46 * open, tone('url(#spot)', .9 * strong)) + column(92, 200 * rush(time * 1.4), .75 * strong)
    + petals(7, 54, 56, deep, .6) + petals(6, 44, 50, hue, .8) + petals(3, 20, 40, light, .9) + blown
    + motes(time, 16, 120, [80, -100], [light, hue], 10 * strong);
} };

/** A sphere closes around the body, with signs that turn on it. */
const shield: Effect = { size: [220, 220], frames: 13, rate: 18, draw(time, [light, hue, deep]) {
  const strong = fade(time, .65);
  const size = .55 + .45 * rush(time * 2.4) + .06 * during(time, .65, 1);
  const gloss = during(time, .3, .75);
  return at(0, 0, circle(0, 0, 94, tone(deep, .12 * strong)) + circle(0, 0, 94, tone('url(#spot)', .3 * strong))
    + circle(0, 0, 94, outline(hue, 7, .75 * strong)) + circle(0, 0, 96, outline(light, 2.5, strong))
    + circle(0, 0, 68, outline(light, 1.6, .7 * strong))
    + faded(strong, at(0, 0, signs(light), `rotate(${time * 70}) scale(.3)`))
    + path('M-74,-36 A82,82 0 0 1 -10,-81 Q-48,-62 -74,-36Z', tone(light, .75 * strong)), `scale(${size.toFixed(3)})`)
    + (gloss && gloss < 1 ? glint(-80 + 150 * gloss, -70 + 40 * gloss, 34 * wave(gloss), light) : '')
    + splinters(during(time, 0, .5), 16, 104, [light, hue]);
} };

/** Arrows of light rise through the body, or sink through it. */
const chevrons = (way: 1 | -1): Effect['draw'] => (time, [light, hue, deep]) => {
  const strong = clamp(time * 6) * fade(time, .7);
  const arrows = [0, 1, 2].map(index => {
    const own = during(time, index * .13, .62 + index * .13);
    const size = .7 + .3 * wave(own);
    const arrow = path('M-34,16 L0,-14 34,16 34,30 0,2 -34,30Z', edged(index % 2 ? hue : light, deep, 3));
    return faded(wave(own), at(0, way * (50 - 120 * own) + 8, arrow, `scale(${size} ${way * size})`));
  }).join('');
  return ellipse(0, 92, 150 * rush(time * 2), 38 * rush(time * 2), tone('url(#spot)', .8 * strong))
    + ellipse(0, 92, 160 * rush(time), 40 * rush(time), outline(hue, 4, 1 - time))
    + column(92, 170, .55 * strong) + arrows + motes(way > 0 ? time : 1 - time, 12, 120, [80, -80], [light, hue], 8 * strong);
};
const rise: Effect = { size: [180, 220], ground: 92, frames: 12, rate: 18, draw: chevrons(1) };
const sink: Effect = { size: [180, 220], ground: 92, frames: 12, rate: 18, draw: chevrons(-1) };

/** The ring on the ground in which a great skill is gathered. */
const cast: Effect = { size: [250, 130], ground: 22, frames: 13, rate: 16, draw(time, [light, hue, deep]) {
  const strong = clamp(time * 5) * fade(time, .7);
  const size = .5 + .5 * rush(time * 1.8);
  const floor = circle(0, 0, 116, tone(deep, .3 * strong)) + circle(0, 0, 116, outline(hue, 7, .9 * strong))
    + circle(0, 0, 118, outline(light, 2.5, strong))
    + circle(0, 0, 74, outline(light, 2.5, .8 * strong))
    + faded(strong, at(0, 0, signs(light), `rotate(${time * 110}) scale(.36)`))
    + at(0, 0, path('M0,-70 L61,35 -61,35Z M0,70 L-61,-35 61,-35Z', outline(hue, 3, .9 * strong)), `rotate(${-time * 90})`);
  return ellipse(0, 22, 230 * size, 84 * size, tone('url(#spot)', .7 * strong))
    + at(0, 22, floor, `scale(${size.toFixed(3)} ${(size * .3).toFixed(3)})`)
    + motes(time, 14, 200, [26, -52], [light, hue], 8 * strong);
} };

export const blessings = { healing, shield, rise, sink, cast };
