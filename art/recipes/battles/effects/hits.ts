/** Blows that land: blades, spears, claws and fists. Whoever is struck looks to the right, where the blow comes from. */
import { at, circle, ellipse, glint, outline, path, tone } from '../../../draw.ts';
import type { Effect } from '../../effects.ts';
import { along, clamp, cos, during, fade, leaf, many, min, type Point, rush, sin, splinters, spot, stroke, wave,
  whole } from './strokes.ts';

/** A blade's way across the body, from the upper right; its middle is the middle of the body. */
const arc = (turn: number, radius: number) => (share: number): Point => {
  const angle = turn + (share - .5) * 2.5;
  return [-cos(angle) * radius + radius * .72 * cos(turn), sin(angle) * radius - radius * .72 * sin(turn) - 24];
};

/** The light that a blade leaves behind: it runs ahead, and thins out behind the tip. */
function trail(way: (share: number) => Point, time: number, width: number, [light, hue, deep]: string[]): string {
  if (time <= 0 || time >= 1) return '';
  const [tail, head] = [during(time, .28, 1) ** 1.2, rush(during(time, 0, .5)) * .94];
  const points = along(way, min(tail, head), head, 22);
  const strong = fade(time, .6);
  width *= clamp((head - tail) * 3);
  const [x, y] = points[points.length - 1];
  return stroke(points, width * 1.5, tone(deep, .45 * strong), .62) + stroke(points, width, tone(hue, strong), .66)
    + stroke(points, width * .45, tone(light, strong), .7) + (time < .5 ? spot(x, y, width * .9, 1 - time)
    + glint(x, y, width * (1 - time), light) : '');
}

/** A flash where the blow has struck. */
const flash = (time: number, size: number, light: string): string =>
  time <= 0 || time >= 1 ? '' : spot(0, 0, size * (.6 + .5 * rush(time)), (1 - time) ** 1.5)
    + glint(0, 0, size * 1.2 * (1 - time), light);

/** One great sweep, with dry hairs of the brush beside it. */
const slash: Effect = { size: [220, 200], frames: 11, rate: 24, draw(time, tint) {
  const [light, hue] = tint;
  const hairs = [86, 92, 116, 123].map((radius, index) => stroke(along(arc(-.7, radius), rush(during(time, .25 + index * .03, 1)),
    rush(during(time, .03 * index, .5)) * .94), 2.6, tone(index % 2 ? light : hue, .8 * fade(time, .5)))).join('');
  return trail(arc(-.7, 104), time, 30, tint) + hairs + flash(during(time, .2, .75), 46, light)
    + at(-10, 10, splinters(during(time, .2, 1), 12, 84, [light, hue]), 'rotate(-40)');
} };

/** A spear of light that goes through, with the air ringing around it. */
const thrust: Effect = { size: [230, 130], frames: 11, rate: 24, draw(time, tint) {
  const [light, hue, deep] = tint;
  const head = 110 - 215 * rush(during(time, 0, .4));
  const tail = 110 - 215 * rush(during(time, .3, 1)) ** 1.5;
  const beam = (width: number, colour: string, opacity: number) =>
    stroke(along(share => [tail + (head - tail) * share, 0]), width, tone(colour, opacity * fade(time, .5)), .75);
  const rings = [0, 1, 2].map(index => {
    const own = during(time, .12 + index * .1, .6 + index * .13);
    return own && own < 1 ? ellipse(34 - index * 38, 0, 18 * (.4 + own), 92 * (.3 + .7 * rush(own)) * (1 - index * .2),
      outline(index ? hue : light, 4 * (1 - own), 1 - own)) : '';
  }).join('');
  return beam(44, deep, .45) + beam(26, hue, 1) + beam(10, light, 1) + rings + flash(during(time, .15, .7), 44, light)
    + at(-30, 0, splinters(during(time, .2, 1), 14, 74, [light, hue], .55));
} };

/** Three marks that tear open one after the other. */
const claws: Effect = { size: [190, 190], frames: 12, rate: 24, draw(time, tint) {
  return [-1, 0, 1].map(index => at(index * 34, index * 12, trail(arc(-.55, 92 - Math.abs(index) * 10),
    during(time, .07 * (index + 1), .84 + .07 * (index + 1)), 19 - Math.abs(index) * 4, tint))).join('')
    + flash(during(time, .25, .8), 40, tint[0]);
} };

/** Leaves as sharp as knives, from both sides. */
const foliage: Effect = { size: [220, 200], frames: 12, rate: 24, draw(time, tint) {
  const [light, hue, deep] = tint;
  return many(7, 12, (roll, index) => {
    const own = during(time, index * .05, .66 + index * .05);
    const angle = -.9 + index * .28 + roll() * .2;
    const far = 104 - 205 * rush(own) * (.8 + roll() * .2);
    const bend = (x: number) => 10 * sin(x / 40 + index);
    const back = along(share => [far + 100 * share * wave(own), bend(far + 100 * share)], 1, 0);
    return own && own < 1 ? at(0, 0, stroke(back, 13, tone(light, .6 * fade(own)), .85) + at(far, bend(far), leaf(15, hue, light)
      + path('M-15,0 Q0,11 15,0 Q0,6 -15,0Z', tone(deep, .6)), 'rotate(8)'), `rotate(${-angle * 60})`) : '';
  }) + flash(during(time, .25, .75), 42, light) + splinters(during(time, .25, 1), 10, 80, [light, hue]);
} };

/** A heavy blow: a flash, rings, and splinters of stone. */
const burst: Effect = { size: [210, 210], frames: 12, rate: 24, draw(time, [light, hue, deep]) {
  const reach = rush(time);
  const rays = many(11, 8, (roll, index) => at(0, 0,
    stroke([[18 + 50 * reach, 0], [40 + 44 * reach, 0], [(60 + roll() * 44) * (.5 + .5 * reach), 0]],
    12 * (1 - time), tone(index % 2 ? light : hue, fade(time, .4))), `rotate(${index * 33 + roll() * 16})`));
  const stones = many(8, 5, (roll, index) => {
    const angle = (index + roll() * .6) / 8 * whole;
    const far = (40 + roll() * 52) * reach;
    const size = (4 + roll() * 6) * fade(time, .5);
    return at(cos(angle) * far, sin(angle) * far + 40 * time * time,
      path(`M${-size},${size * .4} L${-size * .3},${-size} ${size},${-size * .3} ${size * .4},${size}Z`,
      tone(index % 3 ? deep : hue)), `rotate(${time * 240 + index * 50})`);
  });
  return spot(0, 0, 92 * (.5 + reach * .5), (1 - time) ** 1.5)
    + circle(0, 0, 20 + 74 * reach, outline(deep, 13 * (1 - time), .8 * (1 - time)))
    + circle(0, 0, 18 + 70 * reach, outline(light, 5 * (1 - time), 1 - time)) + rays + stones
    + glint(0, 0, 84 * clamp(1 - time * 1.9), light) + at(0, 0, glint(0, 0, 50 * clamp(1 - time * 1.7), hue), 'rotate(45)');
} };

/** Where wood or steel is struck. */
const spark: Effect = { size: [150, 150], frames: 8, rate: 24, draw(time, [light, hue, deep]) {
  return spot(0, 0, 60 * (.5 + .5 * rush(time)), (1 - time) ** 1.4)
    + circle(0, 0, 14 + 50 * rush(time), outline(deep, 7 * (1 - time), 1 - time))
    + splinters(time * .9 + .08, 16, 66, [light, hue]) + glint(0, 0, 66 * clamp(1 - time * 1.5), light);
} };

export const hits = { spark, slash, thrust, claws, foliage, burst };
