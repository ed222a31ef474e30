/** Fires and lights of the forge. */
import { at, circle, ellipse, glint, line, outline, path, tone } from '../../draw.ts';
import type { Effect } from '../effects.ts';
import { dice } from '../scenery.ts';

const { PI, sin, cos, max, min } = Math;
const wave = (time: number) => sin(time * PI);
/** How far something has come that goes on from one moment to another. */
const between = (time: number, from: number, to: number) => max(0, min(1, (time - from) / (to - from)));
const spot = (x: number, y: number, radius: number, opacity: number) => circle(x, y, radius, tone('url(#spot)', opacity));

/** Sparks fly in and turn to light; then it bursts: rays, a ring, and a shower of new sparks that falls back. */
const forging: Effect = { size: [310, 310], frames: 24, rate: 22, draw(time, [light, hue, deep]) {
  const roll = dice(41);
  const gathered = between(time, 0, .36);
  const gone = between(time, .36, 1);
  const coming = gathered < 1 ? Array.from({ length: 26 }, () => {
    const [start, far, late] = [roll() * 2 * PI, 110 + roll() * 50, roll() * .4];
    const way = between(gathered, late, 1) ** 1.6;
    const point = (share: number) => {
      const [angle, radius] = [start + share * 2.4, far * (1 - share)];
      return [cos(angle) * radius, sin(angle) * radius];
    };
    const [x, y] = point(way);
    return line(`M${point(max(0, way - .1))} L${x},${y}`, hue, 3, `opacity="${.8 * way}"`) + glint(x, y, 4 + 6 * way, light, .3 + .7 * way);
  }).join('') + spot(0, 0, 12 + 70 * gathered ** 2, gathered) : '';
  if (!gone) return coming;
  const open = 1 - (1 - gone) ** 3;
  const fading = 1 - gone;
  const rays = Array.from({ length: 22 }, (_, index) => at(0, 0,
    path(`M-${3 + index % 3 * 3},0 L0,${-(70 + index * 37 % 78) * (.35 + .65 * open)} L${3 + index % 3 * 3},0Z`, tone(index % 2 ? light : hue, .7 * fading ** 1.5)),
    `rotate(${index * 16.4 + gone * 12})`)).join('');
  const shower = Array.from({ length: 44 }, (_, index) => {
    const [angle, speed] = [roll() * 2 * PI, 60 + roll() * 88];
    const point = (share: number) => {
      const far = speed * (1 - (1 - share) ** 3);
      return [cos(angle) * far, sin(angle) * far * .9 - 18 * share + 58 * share ** 2];
    };
    const [x, y] = point(gone);
    const strength = min(1, fading * 1.7);
    return line(`M${point(max(0, gone - .12))} L${x},${y}`, index % 3 ? hue : deep, 1.5 + 3 * fading, `opacity="${.75 * strength}"`)
      + (index % 2 ? glint(x, y, 4 + 7 * fading, light, strength) : circle(x, y, 1 + 2.4 * fading, tone(light, strength)));
  }).join('');
  return spot(0, 0, 146 * (.5 + .5 * open), fading ** 1.1) + rays + circle(0, 0, 30 + 112 * open, outline(light, 7 * fading ** 2 + .4, fading ** 2 * .7))
    + spot(0, 0, 74 * fading ** .5, fading) + shower;
} };

/** A flame leaps up, and licks at what lies there. */
const kindling: Effect = { size: [150, 190], frames: 14, rate: 24, draw(time, [light, hue, deep]) {
  const height = wave(time ** .7);
  const tongue = (x: number, width: number, tall: number, colour: string, opacity: number) => {
    const lean = sin(time * 9 + x) * 10;
    const top = 60 - tall * height;
    return path(`M${x - width},60 Q${x - width},${60 - tall * height * .45} ${x + lean},${top} Q${x + width},${60 - tall * height * .45} ${x + width},60
      Q${x},76 ${x - width},60Z`, tone(colour, opacity));
  };
  return spot(0, 40, 70, height * .9) + tongue(-26, 22, 96, deep, .75) + tongue(26, 22, 104, deep, .75) + tongue(0, 36, 148, deep, .8)
    + tongue(-12, 20, 96, hue, .9) + tongue(14, 19, 88, hue, .9) + tongue(0, 16, 70, light, .95);
} };

/** Fire that leaps over to the right, from where it is put. */
const leap: Effect = { size: [520, 64], frames: 12, rate: 30, draw(time, [light, hue, deep]) {
  const [head, tail] = [236 * time ** .8, 236 * max(0, time - .35) / .65];
  const body = (thick: number, colour: string, opacity: number) =>
    path(`M${tail},0 Q${(head + tail) / 2},${-thick} ${head},${-thick * .6} A${thick * .6},${thick * .6} 0 0 1 ${head},${thick * .6} Q${(head + tail) / 2},${thick} ${tail},0Z`,
      tone(colour, opacity));
  return body(20, deep, .7) + body(12, hue, .9) + body(5, light, 1) + spot(head, 0, 30, .95) + glint(head, 0, 20, light);
} };

/** Flames over a furnace's mouth, without end: each is bright at its foot, and fades towards its tip. */
const hearth: Effect = { size: [250, 170], frames: 20, rate: 16, draw(time, [, , deep]) {
  const roll = dice(5);
  const tongue = (x: number, width: number, tall: number, look: string) => {
    const [phase, speed] = [roll(), 1 + Math.floor(roll() * 2)];
    const turn = (time * speed + phase) * 2 * PI;
    const height = tall * (1 - (x / 140) ** 2) * (.74 + .26 * sin(turn));
    const lean = x * -.12 + 10 * cos(turn + 1);
    const bend = 7 * sin(turn * 1 + 2);
    return path(`M${x - width},70 C${x - width - 4},${70 - height * .42} ${x + bend - 3},${70 - height * .5} ${x + lean},${70 - height}
      C${x + bend + 12},${70 - height * .55} ${x + width + 4},${70 - height * .4} ${x + width},70 Q${x},82 ${x - width},70Z`, look);
  };
  const row = (places: number[], width: number, tall: number, look: string) => places.map(x => tongue(x, width, tall, look)).join('');
  return ellipse(0, 52, 244, 120, tone('url(#spot)', .55)) + row([-74, -38, 2, 40, 76], 30, 148, tone(deep, .34))
    + row([-84, -52, -18, 16, 50, 84], 25, 128, tone('url(#beam)', .8)) + row([-62, -30, 4, 34, 66], 17, 84, tone('url(#beam)'));
} };

/** A cell flashes: something has just been laid into it. */
const flash: Effect = { size: [150, 150], frames: 12, rate: 24, draw(time, [light, hue]) {
  const fading = 1 - time;
  const half = 46 + 24 * time ** .6;
  return spot(0, 0, 70, wave(time) * .9) + path(`M${-half + 12},${-half} H${half - 12} Q${half},${-half} ${half},${-half + 12} V${half - 12} Q${half},${half} ${half - 12},${half}
    H${-half + 12} Q${-half},${half} ${-half},${half - 12} V${-half + 12} Q${-half},${-half} ${-half + 12},${-half}Z`, outline(hue, 6 * fading + .5, fading))
    + [[-1, -1], [1, -1], [1, 1], [-1, 1]].map(([x, y]) => glint(x * half, y * half, 16 * wave(time), light, fading)).join('');
} };

export const forgeFires = { forging, kindling, leap, hearth, flash };
