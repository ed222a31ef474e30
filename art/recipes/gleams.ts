/** Light on item cells. Twenty may play at once, so each is soft, and no larger than a cell. */
import { at, circle, glint, path, tone } from '../draw.ts';
import type { Effect } from './effects.ts';
import { dice } from './scenery.ts';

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

/** Two lights glide round the rim, each with a thin trail; a glint answers them in the corners. */
const gleam: Effect = { size: [112, 112], frames: 24, rate: 14, draw(time, [light, hue]) {
  const trail = (start: number) => Array.from({ length: 26 }, (_, index) => {
    const [x, y] = onRim(start + time / 2 - index * .0075);
    const left = 1 - index / 26;
    return circle(x, y, 1 + 7 * left, tone('url(#spot)', .6 * left ** 2)) + circle(x, y, .5 + 1.3 * left, tone(light, left ** 2));
  }).join('');
  const answer = (x: number, y: number, late: number) => {
    const shine = wave(Math.min(1, (time + late) % 1 * 2.5));
    return glint(x, y, 11 * shine, late ? hue : light, shine);
  };
  return trail(0) + trail(.5) + answer(half - 6, -half + 6, .1) + answer(-half + 6, half - 6, .6);
} };

/** Behind a treasure: rays that turn slowly, a light that breathes, and dust that rises. */
const treasure: Effect = { size: [92, 92], frames: 24, rate: 12, draw(time, [light, hue]) {
  const rays = Array.from({ length: 12 }, (_, index) => at(0, 0,
    path(`M0,0 L${index % 2 ? 5 : 9},-43 Q0,-47 ${index % 2 ? -5 : -9},-43Z`, tone('url(#beam)', index % 2 ? .35 : .55)),
    `rotate(${(index + time * 2) * 30})`)).join('');
  const roll = dice(14);
  const dust = Array.from({ length: 9 }, (_, index) => {
    const height = (time + roll()) % 1;
    return glint((roll() - .5) * 74 + 3 * sin((height + roll()) * 2 * PI), 42 - height * 84, (3 + 3 * roll()) * wave(height),
      index % 2 ? light : hue, .9);
  }).join('');
  return circle(0, 0, 40 + 4 * cos(time * 2 * PI), tone('url(#spot)', .75)) + rays + dust;
} };

export const gleams = { gleam, treasure };
