/** Paints a land as seen from above at a slant: roads lie between raised banks, water still lower. */
import { at, circle, ellipse, line, path, type Picture, picture, rect, tone } from '../../draw.ts';
import { between } from '../../palette.ts';
import { cottage, mansion, type Paint, tower } from '../city/houses.ts';
import { tree } from '../city/islands.ts';
import { stoneLamp } from '../loginLandscape.ts';
import { cloud, dice } from '../scenery.ts';
import { bankHeight, distanceToWay, type Ground, groundOf, isInGrove, isWater, roadHalf } from './ground.ts';
import { type Land, lands, size } from './lands.ts';
import { type Look, looks } from './looks.ts';
import { bamboo, bush, lotus, reeds } from './plants.ts';
import { type Spot, wayThrough } from './shapes.ts';
import { boulder, bridge, court, gate } from './stones.ts';

const { width, height } = size;
const everywhere = (look: string) => rect(-50, -50, width + 100, height + 100, 0, look);

/** Everything that lies below the land, wider by so much on each side. */
const low = ({ roads, places, waters }: Ground, colour: string, more = 0): string =>
  roads.map(road => line(wayThrough(road), colour, (roadHalf + more) * 2)).join('')
    + [...places, ...waters].map(rim => path(`${wayThrough(rim)}Z`, `fill="${colour}" stroke="${colour}" stroke-width="${more * 2}"`)).join('');

/** Shows only the raised land, or what lies farther in by so much. */
const landMask = (ground: Ground, id: string, more = 0) =>
  `<mask id="${id}" maskUnits="userSpaceOnUse" x="-50" y="-50" width="${width + 100}" height="${height + 100}">${everywhere(tone('#fff'))}${low(ground, '#000', more)}</mask>`;

const masked = (id: string, body: string) => `<g mask="url(#${id})">${body}</g>`;

function water({ waters }: Ground, { water: [shallow, deep] }: Look, roll: () => number): string {
  const shores = waters.map(shore => `${wayThrough(shore)}Z`).join('');
  const ripples = Array.from({ length: 520 }, () => `M${roll() * width},${roll() * height} q${6 + roll() * 9},-3 ${16 + roll() * 34},0`).join('');
  return between('depths', 0, height, [0, deep], [.5, shallow], [1, deep]) + `<clipPath id="shores"><path d="${shores}"/></clipPath>`
    + `<g clip-path="url(#shores)">${everywhere(tone('url(#depths)'))}${waters.map(shore => line(`${wayThrough(shore)}Z`, deep, 60, 'opacity=".35"')).join('')}
      ${line(ripples, '#eafaf4', 2, 'opacity=".4"')}</g>`;
}

function roads(ground: Ground, { road: [light, deep] }: Look, roll: () => number): string {
  const spots = [ground.land.entrance, ...ground.land.clearings];
  /** The middle of all roads, narrower by so much on each side. */
  const layer = (colour: string, less: number) => ground.roads.map(road => line(wayThrough(road), colour, (roadHalf - less) * 2)).join('')
    + ground.places.map((rim, index) => {
      const [x, y] = spots[index];
      return path(`${wayThrough(rim.map(([left, top]): Spot => [x + (left - x) * (1 - less / 190), y + (top - y) * (1 - less / 190)]))}Z`, tone(colour));
    }).join('');
  const stones = Array.from({ length: 5200 }, () => [roll() * width, roll() * height]).filter(([x, y]) => distanceToWay(ground, x, y) < -6)
    .map(([x, y]) => ellipse(x, y, 6 + roll() * 15, 4 + roll() * 6, tone(roll() > .5 ? '#fff6dc' : deep, .16 + roll() * .2))).join('');
  return `<g>${layer(deep, 0)}</g><g opacity=".4">${layer(light, 12)}</g><g opacity=".45">${layer(light, 24)}</g><g opacity=".45">${layer(light, 38)}</g>` + stones
    + spots.map(([x, y], index) => at(x, y + 4, court(index + 3, [light, deep]))).join('');
}

/** Where a road runs over water. */
function bridges(ground: Ground): string {
  return ground.roads.map(road => {
    const wet = road.map(([x, y]) => isWater(ground, x, y));
    const [first, last] = [wet.indexOf(true), wet.lastIndexOf(true)];
    return first < 0 ? '' : bridge(road.slice(Math.max(0, first - 2), last + 3), roadHalf - 6);
  }).join('');
}

/** The raised land: its banks, its edge in the light, and what covers it. */
function land(ground: Ground, look: Look, roll: () => number): string {
  const { ground: [far, near], patches: [light, dark], rim, bank: [above, below], flowers } = look;
  const patches = Array.from({ length: 70 }, (_, index) => ellipse(roll() * width, roll() * height, 200 + roll() * 420, 120 + roll() * 220, tone(index % 2 ? 'url(#lightPatch)' : 'url(#darkPatch)'))).join('');
  const spots = Array.from({ length: 3000 }, () => [roll() * width, roll() * height]);
  const tufts = spots.map(([x, y]) => `M${x.toFixed()},${y.toFixed()} l-3,-8 m3,8 l1,-11 m-1,11 l5,-7`);
  const blossoms = spots.slice(0, 420).map(([x, y], index) => circle(x + 8, y - 4, 2 + roll() * 1.6, tone(flowers[index % flowers.length], .9))).join('');
  const clefts = Array.from({ length: 9000 }, () => [roll() * width, roll() * height]).filter(([x, y]) => Math.abs(distanceToWay(ground, x, y)) < 34 || isWater(ground, x, y))
    .map(([x, y]) => `M${x.toFixed()},${y.toFixed()} l${(roll() * 4 - 2).toFixed(1)},${(8 + roll() * 9).toFixed()}`).join('');
  const patch = (id: string, colour: string) => `<radialGradient id="${id}"><stop offset="0" stop-color="${colour}" stop-opacity=".55"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>`;
  return `<radialGradient id="lamplit"><stop offset="0" stop-color="#ffd48a" stop-opacity=".5"/><stop offset="1" stop-color="#ffd48a" stop-opacity="0"/></radialGradient>`
    + landMask(ground, 'land') + landMask(ground, 'inland', 4) + patch('lightPatch', light) + patch('darkPatch', dark)
    + between('turf', 0, height, [0, far], [1, near])
    + at(0, bankHeight + 12, masked('land', everywhere(tone('#0c2a33', .28))))
    + at(0, bankHeight, masked('land', everywhere(tone(below)))) + at(0, bankHeight * .55, masked('land', everywhere(tone(above)) + line(clefts, below, 2.4, 'opacity=".8"')))
    + masked('land', everywhere(tone(rim)))
    + masked('inland', everywhere(tone('url(#turf)')) + patches + line(tufts.slice(0, 1500).join(''), dark, 2, 'opacity=".35"')
      + line(tufts.slice(1500).join(''), light, 2, 'opacity=".5"') + blossoms);
}

const houses: Record<string, Paint> = {
  cottage: { tiles: ['#8a6a52', '#4a352c'], wall: '#7a3a2a' }, mansion: { tiles: ['#5c9694', '#1f4a55'], wall: '#8f3a2c' },
  tower: { tiles: ['#5c9694', '#1f4a55'], wall: '#8f3a2c' },
};

/** Lamps at the roads' sides, where they stand on land. */
function lampsOf(ground: Ground, roll: () => number): Spot[] {
  const lamps: Spot[] = [];
  for (const road of ground.roads) {
    for (let index = 8 + Math.floor(roll() * 6); index < road.length - 4; index += 13) {
      const [[ax, ay], [bx, by]] = [road[index - 1], road[index + 1]];
      const far = (roadHalf + 20) / Math.hypot(bx - ax, by - ay);
      const spots = [1, -1].map((side): Spot => [road[index][0] + (ay - by) * far * side, road[index][1] + (bx - ax) * far * side]);
      const spot = spots.find(([x, y]) => distanceToWay(ground, x, y) > 14 && !isWater(ground, x, y + 12) && !isWater(ground, x, y - 12)
        && ground.land.gates.every(gate => Math.hypot(gate[0] - x, gate[1] - y) > 220) && lamps.every(other => Math.hypot(other[0] - x, other[1] - y) > 170));
      if (spot) lamps.push(spot);
    }
  }
  return lamps;
}

type Thing = [x: number, y: number, body: string];

/** Whatever stands, the farthest first. */
function things(ground: Ground, look: Look, roll: () => number, lamps: Spot[]): string {
  const { rocks, gates, groves, houses: built } = ground.land;
  const kinds = {
    tree: look.crowns.flatMap((crown, index) => [3, 8].map(seed => tree(0, 0, 1.5, crown, seed + index))),
    bush: look.crowns.map((crown, index) => bush(index + 3, crown)),
    bamboo: [4, 9, 14].map(bamboo),
    boulder: [2, 5, 11].map(seed => boulder(seed, look.patches[0])),
    reeds: [3, 6].map(reeds),
    lotus: [2, 7, 12].map(lotus),
  };
  const definitions = Object.entries(kinds).flatMap(([kind, bodies]) => bodies.map((body, index) => `<g id="${kind}${index}">${body}</g>`)).join('');
  const one = (kind: keyof typeof kinds, x: number, y: number, scale = 1): Thing => [x, y,
    `<use href="#${kind}${Math.floor(roll() * kinds[kind].length)}" transform="translate(${x.toFixed()} ${y.toFixed()}) scale(${(roll() > .5 ? 1 : -1) * scale} ${scale})"/>`];
  const list: Thing[] = [
    ...rocks.map(([x, y, stone]) => one('boulder', x, y + 8, stone)),
    ...lamps.map(([x, y]): Thing => [x, y, at(x, y, stoneLamp, 'scale(.62)')]),
    ...gates.map(([x, y]): Thing => [x, y, at(x, y, gate())]),
    ...built.map(([x, y, kind]): Thing => [x, y, kind === 'cottage' ? at(0, y, cottage(x, 44, houses.cottage))
      : at(x, y, kind === 'mansion' ? mansion(78, houses.mansion) : tower(houses.tower))]),
  ];
  const isClear = (x: number, y: number, tall: number, wide: number) =>
    [0, .35, .7, 1].every(share => distanceToWay(ground, x, y - tall * share) > wide) && !isWater(ground, x, y + 8) && !isWater(ground, x, y - 30)
    && built.every(([left, top]) => Math.abs(x - left) > 130 || y < top - 190 || y > top + 150) && gates.every(([left, top]) => Math.abs(x - left) > 190 || y < top - 250 || y > top + 150);
  for (let top = 20; top < height + 120; top += 42) {
    for (let left = 0; left < width; left += 50) {
      const [x, y] = [left + roll() * 50, top + roll() * 42];
      const dense = Math.sin(x / 170 + 1) + Math.sin(y / 140 + x / 400) + roll() * 1.6;
      if (groves.some(grove => isInGrove(grove, x, y))) {
        if (distanceToWay(ground, x, y) > 0 || roll() < .16) list.push(one('bamboo', x, y));
      } else if (isWater(ground, x, y - 30) && isWater(ground, x, y + 16) && distanceToWay(ground, x, y) > 40) {
        if (roll() < .22) list.push(one('lotus', x, y));
      } else if (dense > .5 && isClear(x, y, 150, 26)) list.push(one('tree', x, y, .85 + roll() * .4));
      else if (isClear(x, y, 40, 18)) {
        const pick = roll();
        if (pick < .2) list.push(one('bush', x, y, .8 + roll() * .5));
        else if (pick < .28) list.push(one('boulder', x, y, .4 + roll() * .5));
      }
    }
  }
  return `<defs>${definitions}</defs>` + list.sort((a, b) => a[1] - b[1]).map(([,, body]) => body).join('');
}

/** Mist around the land, and the light of the evening over it. */
function air({ mist }: Look, roll: () => number): string {
  const banks = Array.from({ length: 26 }, (_, index) => {
    const share = index / 26;
    const [x, y]: Spot = index % 3 === 0 ? [share * width, 20 + roll() * 40] : index % 3 === 1 ? [-20 + roll() * 60, share * height] : [width - 40 + roll() * 60, share * height];
    return cloud(x, y, 2 + roll(), .55);
  }).join('');
  return between('evening', 0, height, [0, mist, .4], [.12, mist, 0], [.75, '#123440', 0], [1, '#123440', .5]) + everywhere(tone('url(#evening)')) + banks;
}

export const landPicture = (id: string): Picture | undefined => id in lands ? pictureOfLand(lands[Number(id)]) : undefined;

export function pictureOfLand(one: Land): Picture {
  const ground = groundOf(one);
  const look = looks[one.look];
  const roll = dice(Math.round(one.entrance[0] + one.clearings[0][1]));
  const lamps = lampsOf(ground, roll);
  return picture(width, height, water(ground, look, roll) + roads(ground, look, roll) + bridges(ground) + land(ground, look, roll)
    + lamps.map(([x, y]) => ellipse(x, y + 6, 330, 210, tone('url(#lamplit)'))).join('') + things(ground, look, roll, lamps) + air(look, roll));
}
