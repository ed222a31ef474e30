/** Light on item cells and round buttons. Twenty may play at once, so each is soft, and no larger than what it lies on. */
import { at, circle, glint, path, tone } from '../draw.ts';
import type { Effect } from './effects.ts';

const { PI, sin, cos } = Math;
const wave = (time: number) => sin(time * PI);

/** Half the side of a cell's rim, and the radius of its corners. */
const half = 47;
const corner = 12;
const straight = 2 * (half - corner);
const side = straight + corner * PI / 2;

/** A point on the rim, by its share of the way round. */
function onRim(share: number): [x: number, y: number] {
  const way = (share % 1 + 1) % 1 * 4;
  const along = way % 1 * side;
  const angle = Math.max(0, along - straight) / corner;
  const x = Math.min(along, straight) - half + corner + sin(angle) * corner;
  const y = -half + corner - cos(angle) * corner;
  return [[x, y], [-y, x], [-x, -y], [y, -x]][Math.floor(way)] as [number, number];
}

/** Two lights glide round the rim, each with a long thin trail; a glint answers them in the corners. */
const gleam: Effect = { size: [112, 112], frames: 24, rate: 12, draw(time, [light, hue]) {
  const trail = (start: number) => Array.from({ length: 44 }, (_, index) => {
    const [x, y] = onRim(start + time / 2 - index * .005);
    const left = 1 - index / 44;
    return circle(x, y, 1.5 + 6 * left, tone('url(#spot)', .3 * left ** 2)) + circle(x, y, .4 + .9 * left, tone(light, .8 * left ** 2));
  }).join('');
  const answer = (x: number, y: number, late: number) => {
    const shine = wave(Math.min(1, (time + late) % 1 * 2.5));
    return glint(x, y, 9 * shine, late > .5 ? hue : light, shine);
  };
  return trail(0) + trail(.5) + answer(half - 7, -half + 7, .1) + answer(-half + 7, half - 7, .6);
} };

/** Behind a treasure: rays that turn slowly, a light that breathes, and dust that rises. */
const treasure: Effect = { size: [92, 92], frames: 24, rate: 10, draw(time, [light, hue]) {
  const rays = Array.from({ length: 12 }, (_, index) => at(0, 0,
    path(`M0,0 L${index % 2 ? 4 : 8},-42 Q0,-46 ${index % 2 ? -4 : -8},-42Z`, tone('url(#beam)', index % 2 ? .3 : .5)),
    `rotate(${(index + time * 2) * 30})`)).join('');
  const dust = Array.from({ length: 11 }, (_, index) => {
    const height = (time + index * .382) % 1;
    const x = (index * .618 % 1 - .5) * 78 + 3 * sin((time + index / 11) * 2 * PI);
    return glint(x, 42 - height * 84, (3.5 + index % 3 * 1.5) * wave(height), index % 2 ? light : hue, .9);
  }).join('');
  return circle(0, 0, 40 + 4 * cos(time * 2 * PI), tone('url(#spot)', .7)) + rays + dust;
} };

/** Now and then a gloss passes over a round button, and its rim answers with glints. */
const sheen: Effect = { size: [88, 88], frames: 48, rate: 18, draw(time, [light, hue]) {
  const radius = 31;
  const middle = -56 + time * 3.2 * 112;
  const band = (half: number, opacity: number) => {
    const [start, end] = [middle - half, middle + half].map(x => Math.max(-radius, Math.min(radius, x)));
    if (start === end) return '';
    const [high, low] = [start, end].map(x => Math.sqrt(radius ** 2 - x ** 2));
    const arc = `A${radius},${radius} 0 0 1`;
    return path(`M${start},${-high} ${arc} ${end},${-low} V${low} ${arc} ${start},${high}Z`, tone(light, opacity));
  };
  const answer = (x: number, y: number, start: number, size: number) => {
    const shine = wave(Math.max(0, Math.min(1, (time - start) * 4)));
    return shine ? circle(x, y, size * shine, tone('url(#spot)', .5 * shine)) + glint(x, y, size * shine, size > 12 ? light : hue, shine) : '';
  };
  return at(0, 0, band(14, .12) + band(10, .14) + band(6, .18) + band(3, .2), 'rotate(28)') + answer(24, -23, .24, 15) + answer(-26, 20, .4, 11);
} };

export const gleams = { gleam, treasure, sheen };
