/** A land's ground, layer on layer: its waters, its roads above them, and the raised land around both. */
import { at, circle, edged, ellipse, line, path, rect, tone } from '../../draw.ts';
import { between, round } from '../../palette.ts';
import { bankHeight, distanceToWay, type Ground, isWater, roadHalf } from './ground.ts';
import { size } from './lands.ts';
import type { Look } from './looks.ts';
import { isWithin, type Spot, wayThrough } from './shapes.ts';
import { bridge, court } from './stones.ts';

type Dice = () => number;

const { width, height } = size;
export const everywhere = (look: string): string => rect(-50, -50, width + 100, height + 100, 0, look);
const spots = (count: number, roll: Dice) =>
  Array.from({ length: count }, (): Spot => [Math.round(roll() * width), Math.round(roll() * height)]);

export function water({ waters }: Ground, { water: [shallow, deep] }: Look, roll: Dice): string {
  const shores = waters.map(shore => `${wayThrough(shore)}Z`).join('');
  const ripples = spots(520, roll).map(([x, y]) => `M${x},${y} q${6 + roll() * 9},-3 ${16 + roll() * 34},0`).join('');
  return between('depths', 0, height, [0, deep], [.5, shallow], [1, deep]) + `<clipPath id="shores"><path d="${shores}"/></clipPath>`
    + `<g clip-path="url(#shores)">${everywhere(tone('url(#depths)'))}${line(shores, deep, 60, 'opacity=".35"')}${
      line(ripples, '#eafaf4', 2, 'opacity=".4"')}</g>`;
}

/** Roads and clearings with their old stones. Where they lie in the water, they have a bank of their own. */
export function roads(ground: Ground, { road: [light, deep], bank: [, below] }: Look, roll: Dice): string {
  const middles = [ground.land.entrance, ...ground.land.clearings];
  /** All of them, narrower by so much on each side. */
  const layer = (colour: string, less: number) => {
    const share = 1 - less / 190;
    const shrunk = ground.places.map((rim, index) => {
      const [x, y] = middles[index];
      return path(`${wayThrough(rim.map(([left, top]): Spot => [x + (left - x) * share, y + (top - y) * share]))}Z`, tone(colour));
    });
    return `<g>${ground.roads.map(road => line(wayThrough(road), colour, (roadHalf - less) * 2)).join('')}${shrunk.join('')}</g>`;
  };
  const lit = [12, 24, 38].map(less => `<g opacity=".43">${layer(light, less)}</g>`).join('');
  const stones = spots(5200, roll).filter(([x, y]) => distanceToWay(ground, x, y) < -6)
    .map(([x, y]) => ellipse(x, y, 6 + roll() * 15, 4 + roll() * 6, tone(roll() > .5 ? '#fff6dc' : deep, .16 + roll() * .2)));
  return at(0, 20, layer('#0d3440', -4)) + at(0, 14, layer(below, 0)) + layer(deep, 0) + lit + stones.join('')
    + middles.map(([x, y], index) => at(x, y + 4, court(index + 3, [light, deep]))).join('');
}

/** Where roads run over water. */
export function bridges(ground: Ground): string {
  const isOverWater = ([x, y]: Spot) => isWater(ground, x, y) && !ground.places.some(rim => isWithin(rim, x, y));
  return ground.roads.flatMap(road => {
    const wet = road.map(isOverWater);
    return wet.flatMap((isWet, start) => {
      if (!isWet || wet[start - 1]) return [];
      const end = wet.indexOf(false, start);
      return bridge(road.slice(Math.max(0, start - 2), (end < 0 ? road.length : end) + 2), roadHalf - 6);
    });
  }).join('');
}

/** Everything that lies below the land, wider by so much on each side. */
const low = ({ roads: lines, places, waters }: Ground, more: number): string =>
  lines.map(road => line(wayThrough(road), '#000', (roadHalf + more) * 2)).join('')
  + [...places, ...waters].map(rim => path(`${wayThrough(rim)}Z`, edged('#000', '#000', more * 2))).join('');

/** Shows only the raised land, or what lies farther in by so much. */
const landMask = (ground: Ground, id: string, more: number) =>
  `<mask id="${id}" maskUnits="userSpaceOnUse" x="-50" y="-50" width="${width + 100}" height="${height + 100}">${
    everywhere(tone('#fff'))}${low(ground, more)}</mask>`;

const masked = (id: string, body: string) => `<g mask="url(#${id})">${body}</g>`;

/** The raised land: its shadow, its banks, its edge in the light, and the turf on it. */
export function land(ground: Ground, look: Look, roll: Dice): string {
  const { ground: [far, near], patches: [light, dark], rim, bank: [above, below], flowers } = look;
  const patches = spots(70, roll).map(([x, y], index) =>
    ellipse(x, y, 200 + roll() * 420, 120 + roll() * 220, tone(index % 2 ? 'url(#lightPatch)' : 'url(#darkPatch)')));
  const grass = spots(3000, roll);
  const tufts = grass.map(([x, y]) => `M${x},${y} l-3,-8 m3,8 l1,-11 m-1,11 l5,-7`);
  const blossoms = grass.slice(0, 420).map(([x, y], index) =>
    circle(x + 8, y - 4, 2 + roll() * 1.6, tone(flowers[index % flowers.length], .9)));
  const clefts = spots(9000, roll).filter(([x, y]) => Math.abs(distanceToWay(ground, x, y)) < 34 || isWater(ground, x, y))
    .map(([x, y]) => `M${x},${y} l${(roll() * 4 - 2).toFixed(1)},${(8 + roll() * 9).toFixed()}`);
  return landMask(ground, 'land', 0) + landMask(ground, 'inland', 4) + between('turf', 0, height, [0, far], [1, near])
    + round('lightPatch', [0, light, .55], [1, light, 0]) + round('darkPatch', [0, dark, .55], [1, dark, 0])
    + at(0, bankHeight + 12, masked('land', everywhere(tone('#0c2a33', .28)))) + at(0, bankHeight, masked('land', everywhere(tone(below))))
    + at(0, bankHeight * .55, masked('land', everywhere(tone(above)) + line(clefts.join(''), below, 2.4, 'opacity=".8"')))
    + masked('land', everywhere(tone(rim)))
    + masked('inland', everywhere(tone('url(#turf)')) + patches.join('') + line(tufts.slice(0, 1500).join(''), dark, 2, 'opacity=".35"')
      + line(tufts.slice(1500).join(''), light, 2, 'opacity=".5"') + blossoms.join(''));
}
