/** What players earn to wear around their portraits: each a frame that lives. Heads are 110 wide; the middle stays free. */
import { at, circle, corners, edged, glint, line, outline, path, rect, tone } from '../draw.ts';
import type { Effect } from './effects.ts';
import { dice } from './scenery.ts';

const { sin, cos, PI } = Math;
const whole = 2 * PI;

/** The line that lights run along, from the middle. */
const half = 52;
const size: [number, number] = [150, 150];

const rim = (colour: string, width: number, far = half) => rect(-far, -far, far * 2, far * 2, 16, outline(colour, width));

/** Canes of green bamboo, with leaves that sway in two corners. */
const bamboo: Effect = { size, frames: 12, rate: 8, isFine: true, draw(time) {
  const knots = [-26, 8, 38].map(x => line(`M${x},${-half - 4} V${-half + 4}`, '#d9f5b8', 2.4)).join('');
  const cane = line(`M${-half},${-half} H${half}`, '#1d4a2c', 10) + line(`M${-half},${-half} H${half}`, '#5fa355', 7)
    + line(`M${-half + 4},${-half - 1.6} H${half - 4}`, '#b5dd8c', 1.8) + knots;
  const canes = [0, 90, 180, 270].map(angle => at(0, 0, cane, `rotate(${angle})`)).join('');
  const leaf = (angle: number, length: number, late: number) => at(0, 0,
    path(`M0,0 Q${length * .4},-6 ${length},0 Q${length * .4},5 0,0Z`, edged('#7cc065', '#1d4a2c', 1.2))
    + line(`M2,0 H${length - 5}`, '#d4f0ae', .8),
    `rotate(${angle + 7 * sin(time * whole - late)})`);
  const twig = [leaf(150, 24, 0), leaf(60, 28, .6), leaf(100, 25, 1.2), leaf(20, 30, 1.8)].join('');
  return canes + at(half, -half, twig, 'rotate(70)') + at(-half, half, twig, 'rotate(250)');
} };

/** The rim glows, and flames burn on its upper edge; embers rise from the sides. */
const flames: Effect = { size, frames: 12, rate: 11, isFine: true, draw(time, [light, hue, deep]) {
  const roll = dice(23);
  const tongues = Array.from({ length: 13 }, (_, index) => {
    const x = -half + 4 + index * 8;
    const late = roll() * whole;
    const tall = (9 + 13 * roll()) * (.8 + .2 * sin(time * whole + late)) + 4;
    const lean = 3.5 * sin(time * whole + late + 1);
    const tongue = (part: number, colour: string) => path(`M${-6.5 * part},4
      C${-8 * part},${-tall * .3 * part} ${lean - 2},${-tall * .5 * part} ${lean},${-tall * part}
      C${lean + 3},${-tall * .5 * part} ${8 * part},${-tall * .3 * part} ${6.5 * part},4Z`, tone(colour));
    return at(x, -half, tongue(1, deep) + tongue(.74, hue) + tongue(.42, light));
  }).join('');
  const embers = Array.from({ length: 10 }, (_, index) => {
    const gone = (time + roll()) % 1;
    const x = (index % 2 ? 1 : -1) * (half + 3 + 3 * sin(gone * whole + index));
    return circle(x, half - 10 - gone * 96, 2.6 * sin(gone * PI), tone(index % 3 ? hue : light));
  }).join('');
  return tongues + rim(deep, 8) + rim(hue, 4.5) + rim(light, 1.5) + embers;
} };

/** Two orbits with stars on their way round. */
const orbits: Effect = { size, frames: 12, rate: 8, isFine: true, draw(time, [light, hue, deep]) {
  const points = Array.from({ length: 12 }, (_, index) => {
    const angle = (index / 12 + time / 6) * whole;
    // A square with round corners, as the rim is.
    const reach = half / (Math.abs(cos(angle)) ** 8 + Math.abs(sin(angle)) ** 8) ** .125;
    const [x, y] = [cos(angle) * reach, sin(angle) * reach];
    const shine = .55 + .45 * sin((time + index / 4) * whole);
    if (index % 2) return circle(x, y, 2.4, tone(light, shine));
    return circle(x, y, 10, tone('url(#spot)', .8 * shine)) + glint(x, y, 11, light, shine);
  }).join('');
  const gem = path('M0,-9 L7,0 0,9 -7,0Z', edged(hue, light, 1.6));
  const gems = at(-half, -half, corners(half * 2, half * 2, at(6, 6, gem, 'rotate(-45)')));
  return rim(deep, 7) + rim(hue, 2, half + 2.5) + rim(light, 1.2, half - 2.5) + gems + points;
} };

export const borders = { bamboo, flames, orbits };
