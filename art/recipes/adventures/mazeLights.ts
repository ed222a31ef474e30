/** What lives on the cells of the maze: the light of those that can be reached, cells that crumble, the way out, and the chest before it. */
import { at, circle, ellipse, glint, line, outline, path, tone } from '../../draw.ts';
import type { Effect } from '../effects.ts';
import { cast } from '../icons.ts';
import { dice } from '../scenery.ts';

const { PI, cos, sin } = Math;
const breath = (time: number) => .5 - .5 * cos(time * 2 * PI);

/** A cell seen from its middle. */
const hexagon = (size: number) => `M0,${-108 * size} L${93 * size},${-54 * size} V${54 * size} L0,${108 * size} L${-93 * size},${54 * size} V${-54 * size}Z`;

export const mazeLights = {
  /** Round a cell to which the player can go. */
  reach: { size: [210, 240], frames: 20, rate: 12, draw(time, [light, hue]) {
    const roll = dice(17);
    const dust = Array.from({ length: 9 }, () => {
      const [x, start] = [(roll() - .5) * 150, roll()];
      const rise = (time + start) % 1;
      return glint(x, 70 - rise * 130, 5 * sin(rise * PI), light, .9);
    }).join('');
    return path(hexagon(1), outline(hue, 12, .16 + .2 * breath(time))) + path(hexagon(.97), outline(light, 4, .55 + .45 * breath(time))) + dust;
  } },

  /** Over it: here. */
  here: { size: [64, 72], frames: 16, rate: 16, draw(time, [light, hue, deep]) {
    return at(0, 8 * breath(time), path('M-22,-22 L0,-12 22,-22 0,20Z', `fill="${hue}" stroke="${deep}" stroke-width="4" stroke-linejoin="round"`)
      + path('M-12,-14 L0,-8 0,12Z', tone(light, .8)));
  } },

  /** A cell breaks, and its pieces fall into the clouds. */
  crumble: { size: [220, 300], frames: 14, rate: 18, draw(time, [light, hue, deep]) {
    const roll = dice(5);
    const pieces = Array.from({ length: 16 }, () => {
      const [x, y, size, turn] = [(roll() - .5) * 160, (roll() - .6) * 150 - 20, 16 + roll() * 26, roll() * 360];
      const fall = Math.max(0, time * 1.25 - roll() * .25);
      return at(x * (1 + fall * .25), y + fall ** 2 * 190, path(`M${-size},${-size * .5} L${size * .3},${-size * .8} ${size},${size * .2} ${-size * .2},${size * .8}Z`,
        `fill="${deep}" stroke="${hue}" stroke-width="2.5" opacity="${Math.max(0, 1 - fall * .9).toFixed(2)}"`), `rotate(${turn + fall * 120})`);
    }).join('');
    return pieces + path(hexagon(.96), outline(light, 7 * (1 - time), 1 - time));
  } },

  /** The way to the next floor: clouds of light turn around a deep. */
  gate: { size: [220, 220], frames: 24, rate: 12, draw(time, [light, hue, deep]) {
    const arms = Array.from({ length: 3 }, (_, arm) => Array.from({ length: 22 }, (__, step) => {
      const [angle, radius] = [(arm / 3 + time / 3 + step * .026) * 2 * PI, 16 + step * 3.6];
      return circle(cos(angle) * radius, sin(angle) * radius, 4 + step * .55, tone(step % 3 ? hue : light, .5 - step * .017));
    }).join('')).join('');
    return circle(0, 0, 98, tone('url(#spot)', .55)) + circle(0, 0, 80, tone(deep, .5)) + arms + circle(0, 0, 84, outline(light, 3.5, .7)) + circle(0, 0, 16, tone(light, .85));
  } },

  /** The chest that the leader has guarded. */
  chest: { size: [190, 190], frames: 20, rate: 12, draw(time, [light, hue]) {
    const rays = Array.from({ length: 10 }, (_, index) => at(0, 0, path('M-7,0 L0,-92 7,0Z', tone('url(#beam)', .4)), `rotate(${(index + time) * 36})`)).join('');
    return rays + circle(0, 0, 74, tone('url(#spot)', .6)) + ellipse(0, 56, 120, 22, tone('#06131a', .45)) + at(0, -4 * breath(time), cast('locked-chest_gold', -58, -58, 116))
      + glint(44, -46, 14 * breath(time), light) + glint(-48, -20, 11 * breath((time + .5) % 1), hue) + line('M-30,62 H30', hue, 2, 'opacity=".4"');
  } },
} satisfies Record<string, Effect>;
