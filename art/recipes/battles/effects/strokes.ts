/** What the effects of battles are drawn with: strokes of light, flames, leaves, and the ways on which they move. */
import { at, circle, glint, path, tone } from '../../../draw.ts';
import { dice } from '../../scenery.ts';

export const { cos, max, min, PI, sin } = Math;
export const whole = 2 * PI;

export type Point = [x: number, y: number];

export const clamp = (value: number): number => min(1, max(0, value));
/** Grows quickly, then settles. */
export const rush = (time: number): number => 1 - (1 - clamp(time)) ** 3;
/** Rises and falls again; 0 at both ends. */
export const wave = (time: number): number => sin(clamp(time) * PI);
/** Comes at once, stays, and goes within the last part. */
export const fade = (time: number, from = .6): number => clamp((1 - time) / (1 - from));
/** The share of a part of the time that has passed. */
export const during = (time: number, from: number, to: number): number => clamp((time - from) / (to - from));

/** A drawing that is only partly there. */
export const faded = (strong: number, body: string): string => strong > 0 ? `<g opacity="${min(1, strong).toFixed(2)}">${body}</g>` : '';

/** Soft light of the effect's hue. */
export const spot = (x: number, y: number, radius: number, opacity = 1): string =>
  radius > 0 && opacity > 0 ? circle(x, y, radius, tone('url(#spot)', opacity)) : '';

/** A point on an ellipse by its share of the way round, from the right and clockwise. */
export const onRing = (share: number, wide: number, tall = wide): Point => [cos(share * whole) * wide, sin(share * whole) * tall];

/** A line as a brush draws it: thickest in the middle, or nearer to its end. */
export function stroke(points: Point[], width: number, look: string, heavy = .5): string {
  const last = points.length - 1;
  const side = (way: number) => points.map(([x, y], index): Point => {
    const [fromX, fromY] = points[max(0, index - 1)];
    const [toX, toY] = points[min(last, index + 1)];
    const long = Math.hypot(toX - fromX, toY - fromY) || 1;
    const share = index / last;
    const thick = width / 2 * sin((share < heavy ? share / heavy : 1 + (share - heavy) / (1 - heavy)) * PI / 2);
    return [x - way * thick * (toY - fromY) / long, y + way * thick * (toX - fromX) / long];
  });
  return path(`M${[...side(1), ...side(-1).reverse()].map(point => point.map(value => value.toFixed(1)).join()).join(' L')}Z`, look);
}

/** Points along a way that is told by its share. */
export const along = (way: (share: number) => Point, from = 0, to = 1, count = 16): Point[] =>
  Array.from({ length: count }, (_, index) => way(from + (to - from) * index / (count - 1)));

/** So many things, each with its dice and its number. */
export function many(count: number, seed: number, draw: (roll: () => number, index: number) => string): string {
  const roll = dice(seed);
  return Array.from({ length: count }, (_, index) => draw(roll, index)).join('');
}

/** Splinters that fly out of the middle; `flat` is how high their ring is for its width. */
export const splinters = (time: number, count: number, reach: number, colours: string[], flat = 1): string =>
  time <= 0 || time >= 1 ? '' : many(count, 31, (roll, index) => {
    const angle = (index + roll() * .7) / count * whole;
    const far = reach * (.35 + .65 * roll()) * rush(time);
    const long = (14 + roll() * 18) * (1 - time);
    return long > 1 ? at(cos(angle) * far, sin(angle) * far * flat, path(`M${-long * .5},0 L0,${-long * .13} ${long},0 0,${long * .13}Z`,
      tone(colours[index % colours.length])), `rotate(${angle * 180 / PI})`) : '';
  });

/** Glints that rise from the ground and go out. */
export const motes = (time: number, count: number, wide: number, [low, high]: [number, number], colours: string[], size = 8): string =>
  many(count, 17, (roll, index) => {
    const way = (time + roll()) % 1;
    const x = (roll() - .5) * wide + 6 * sin((way + roll()) * whole);
    return glint(x, low + (high - low) * way, size * (.5 + roll()) * wave(way), colours[index % colours.length], wave(way));
  });

/** A tongue of fire that stands on 0, 0. */
export function flame(height: number, width: number, bend: number, colour: string, opacity = 1): string {
  const [x, half] = [bend * width, width / 2];
  return path(`M0,0 C${-half * 1.3},${-height * .12} ${-half},${-height * .45} ${x * .4 - half * .3},${-height * .62}
    Q${x * .6},${-height * .8} ${x},${-height} Q${x * .5 + half * .7},${-height * .7} ${half * .8},${-height * .4}
    C${half * 1.2},${-height * .2} ${half * .8},0 0,0Z`, tone(colour, opacity));
}

/** Flames that lick without end: where they stand, how high and wide, from the deepest layer to the brightest. */
export const flames = (time: number, ground: number, places: number[], layers: [colour: string, high: number, wide: number, opacity: number][]): string =>
  layers.map(([colour, high, wide, opacity]) => places.map((x, index) => {
    const tall = high * (1 - Math.abs(x) / 110) * (.85 + .15 * sin((time + index * .37) * whole));
    return at(x, ground, flame(tall, wide, .5 * sin((time + index * .29) * whole), colour, opacity));
  }).join('')).join('');

/** A petal or a leaf around 0, 0, with its vein. */
export const leaf = (size: number, colour: string, vein: string): string =>
  path(`M${-size},0 Q0,${-size * .75} ${size},0 Q0,${size * .75} ${-size},0Z`, tone(colour))
  + path(`M${-size * .8},0 Q0,${-size * .12} ${size * .8},0 Q0,${size * .12} ${-size * .8},0Z`, tone(vein, .8));
