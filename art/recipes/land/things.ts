/** What stands on a land, the farthest first: what was built, and what grows wherever nobody walks. */
import { at, ellipse, tone } from '../../draw.ts';
import { round } from '../../palette.ts';
import { cottage, mansion, type Paint, tower } from '../home/city/houses.ts';
import { tree } from '../home/city/islands.ts';
import { stoneLamp } from '../entrance/loginLandscape.ts';
import { distanceToWay, type Ground, isInGrove, isWater, roadHalf } from './ground.ts';
import { type Land, size } from './lands.ts';
import type { Look } from './looks.ts';
import { bamboo, bush, fir, floe, lotus } from './plants.ts';
import type { Spot } from './shapes.ts';
import { boulder, gate } from './stones.ts';

type Dice = () => number;
type Thing = [x: number, y: number, body: string];

const roofs: Paint = { tiles: ['#5c9694', '#1f4a55'], wall: '#8f3a2c' };
const thatch: Paint = { tiles: ['#8a6a52', '#4a352c'], wall: '#7a3a2a' };
const houses: Record<Land['houses'][number][2], string> = {
  cottage: cottage(0, 44, thatch), mansion: mansion(78, roofs), tower: tower(roofs),
};

/** Lamps beside the roads, wherever there is land for them and nobody walks behind them. */
function lampsOf(ground: Ground, roll: Dice): Spot[] {
  const lamps: Spot[] = [];
  const isFar = (spots: readonly Spot[], [x, y]: Spot, far: number) => spots.every(([left, top]) => Math.hypot(left - x, top - y) > far);
  const isPlace = (spot: Spot) => isFar(ground.land.gates, spot, 220) && isFar(lamps, spot, 170)
    && [0, 60].every(up => distanceToWay(ground, spot[0], spot[1] - up) > 14)
    && [-12, 12].every(down => !isWater(ground, spot[0], spot[1] + down));
  for (const road of ground.roads) {
    for (let index = 6 + Math.floor(roll() * 4); index < road.length - 3; index += 9) {
      const [[ax, ay], [bx, by]] = [road[index - 1], road[index + 1]];
      const far = (roadHalf + 20) / Math.hypot(bx - ax, by - ay);
      const [x, y] = road[index];
      const spot = [far, -far].map((side): Spot => [x + (ay - by) * side, y + (bx - ax) * side]).find(isPlace);
      if (spot) lamps.push(spot);
    }
  }
  return lamps;
}

/** The plants and stones of a land, each in several shapes. */
const kindsOf = ({ crowns, firs, bushes, patches, isSnowy }: Look) => ({
  tree: [
    ...crowns.flatMap((crown, index) => [3, 8].map(seed => tree(0, 0, 1.5, crown, seed + index))),
    ...firs ? [2, 5, 9, 12].map(seed => fir(seed, firs, isSnowy)) : [],
  ],
  bush: (bushes ?? crowns).map((crown, index) => bush(index + 3, crown)),
  bamboo: [4, 9, 14].map(bamboo),
  boulder: [2, 5, 11].map(seed => boulder(seed, patches[0])),
  afloat: [2, 7, 12].map(isSnowy ? floe : lotus),
});

type Kind = keyof ReturnType<typeof kindsOf>;

/** What grows at a place, if anything does. It hides nobody: trees keep off what lies behind them too. */
function growthAt(ground: Ground, x: number, y: number, roll: Dice): [Kind, size: number] | undefined {
  const { groves, gates, houses: built } = ground.land;
  const toWay = distanceToWay(ground, x, y);
  if (groves.some(grove => isInGrove(grove, x, y))) return toWay > 0 || roll() < .16 ? ['bamboo', 1] : undefined;
  if (isWater(ground, x, y - 30) && isWater(ground, x, y + 16)) return toWay > 40 && roll() < .22 ? ['afloat', 1] : undefined;
  const isHiding = ([left, top]: readonly [number, number, ...unknown[]], aside: number, tall: number) =>
    Math.abs(x - left) < aside && y > top - tall && y < top + 150;
  const isClear = (tall: number, wide: number) => [0, .35, .7, 1].every(share => distanceToWay(ground, x, y - tall * share) > wide)
    && !isWater(ground, x, y + 8) && !isWater(ground, x, y - 30);
  if (gates.some(one => isHiding(one, 190, 250)) || built.some(one => isHiding(one, 130, 190))) return undefined;
  const isWood = Math.sin(x / 170 + 1) + Math.sin(y / 140 + x / 400) + roll() * 1.6 > .5;
  if (isWood && isClear(150, 26)) return ['tree', .85 + roll() * .4];
  const pick = roll();
  if (pick > .28 || !isClear(40, 18)) return undefined;
  return pick < .2 ? ['bush', .8 + roll() * .5] : ['boulder', .4 + roll() * .5];
}

export function things(ground: Ground, look: Look, roll: Dice): string {
  const kinds = kindsOf(look);
  const definitions = Object.entries(kinds).flatMap(([kind, bodies]) => bodies.map((body, index) => `<g id="${kind}${index}">${body}</g>`));
  const one = (kind: Kind, x: number, y: number, scale: number): Thing => {
    const shape = `${kind}${Math.floor(roll() * kinds[kind].length)}`;
    const turned = roll() > .5 ? scale : -scale;
    return [x, y, `<use href="#${shape}" transform="translate(${Math.round(x)} ${Math.round(y)}) scale(${turned} ${scale})"/>`];
  };
  const lamps = lampsOf(ground, roll);
  const { rocks, gates, houses: built } = ground.land;
  const list: Thing[] = [
    ...rocks.map(([x, y, stone]) => one('boulder', x, y + 8, stone)),
    ...lamps.map(([x, y]): Thing => [x, y, at(x, y, stoneLamp, 'scale(.62)')]),
    ...gates.map(([x, y]): Thing => [x, y, at(x, y, gate())]),
    ...built.map(([x, y, kind]): Thing => [x, y, at(x, y, houses[kind])]),
  ];
  for (let top = 20; top < size.height + 120; top += 42) {
    for (let left = 0; left < size.width; left += 50) {
      const [x, y] = [left + roll() * 50, top + roll() * 42];
      const growth = growthAt(ground, x, y, roll);
      if (growth) list.push(one(growth[0], x, y, growth[1]));
    }
  }
  const light = lamps.map(([x, y]) => ellipse(x, y + 6, 330, 210, tone('url(#lampPool)'))).join('');
  return round('lampPool', [0, '#ffd48a', .5], [1, '#ffd48a', 0]) + light
    + `<defs>${definitions.join('')}</defs>` + list.sort((a, b) => a[1] - b[1]).map(([,, body]) => body).join('');
}
