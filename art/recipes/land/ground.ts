/** Where one can walk in a land, and what stands in the way: the one source of its picture and its road grid. */
import { dice } from '../scenery.ts';
import { type Land, lands, size } from './lands.ts';
import { curve, distanceTo, isWithin, type Spot } from './shapes.ts';

/** Half of a road's width. */
export const roadHalf = 66;
/** How high the land lies above its roads: so much of their far edge is hidden behind the bank. */
export const bankHeight = 26;

/** How far a gatehouse reaches to each side, and how high it hides who is behind it. */
export const gatehouse = { half: 150, height: 175, opening: 50 };

export interface Ground {
  land: Land;
  roads: Spot[][];
  waters: Spot[][];
  /** The rims of the entrance and the clearings. */
  places: Spot[][];
}

export const groundOf = (land: Land): Ground => ({
  land,
  roads: land.roads.map(road => curve(road)),
  waters: land.waters.map(shore => curve(shore, true)),
  places: [land.entrance, ...land.clearings].map(([x, y]) => clearingAt(x, y)),
});

/** Nearly an oblong, as nature makes it: a group finds room in it wherever its members stand. */
function clearingAt(left: number, top: number): Spot[] {
  const roll = dice(left + top);
  return curve(Array.from({ length: 14 }, (_, index): Spot => {
    const turn = index / 14 * 2 * Math.PI;
    const [x, y] = [Math.cos(turn), Math.sin(turn)];
    const far = (Math.abs(x / 198) ** 3.2 + Math.abs(y / 198) ** 3.2) ** (-1 / 3.2) * (1 + roll() * .09);
    return [left + x * far, top - bankHeight / 2 + y * far];
  }), true);
}

/** How far a place lies from the nearest road or clearing; below 0 on it. */
export function distanceToWay({ roads, places }: Ground, x: number, y: number): number {
  return Math.min(...roads.map(road => distanceTo(road, x, y) - roadHalf),
    ...places.map(rim => distanceTo(rim, x, y) * (isWithin(rim, x, y) ? -1 : 1)));
}

export const isWater = ({ waters }: Ground, x: number, y: number): boolean => waters.some(shore => isWithin(shore, x, y));

export const isInGrove = ([left, top, halfWidth, halfHeight]: Land['groves'][number], x: number, y: number): boolean =>
  ((x - left) / halfWidth) ** 2 + ((y - top) / halfHeight) ** 2 < 1;

/** The foot of a boulder: an ellipse around its middle. */
export const footOf = (stone: number) => ({ halfWidth: 46 * stone, halfHeight: 26 * stone });

/** 0 free, 1 blocked, 2 half hidden, 3 hidden: for one's feet at a place. */
export function valueAt(ground: Ground, x: number, y: number): number {
  const { rocks, gates, groves } = ground.land;
  // Feet keep off the edges, and off the bank at the far side.
  if (distanceToWay(ground, x, y) > -10 || distanceToWay(ground, x, y - bankHeight) > 0) return 1;
  if (rocks.some(([left, top, stone]) => {
    const { halfWidth, halfHeight } = footOf(stone);
    return ((x - left) / (halfWidth + 14)) ** 2 + ((y - top) / (halfHeight + 14)) ** 2 < 1;
  })) return 1;
  for (const [left, top] of gates) {
    const [aside, behind] = [Math.abs(x - left), top - y];
    if (aside > gatehouse.half || behind < 0 || behind > gatehouse.height + 30) continue;
    if (behind < 40 && aside > gatehouse.opening) return 1;
    return behind > gatehouse.height ? 2 : 3;
  }
  return groves.some(grove => isInGrove(grove, x, y) || isInGrove(grove, x, y + 110)) ? 2 : 0;
}

/** The description of a map, by its id. */
export const mapFile = (id: string): Uint8Array | undefined =>
  id in lands ? Buffer.from(JSON.stringify(mapOf(lands[Number(id)]))) : undefined;

/** What the game reads of a land. There, heights count from the bottom. */
export function mapOf(land: Land) {
  const ground = groundOf(land);
  const { width, height, cell } = size;
  const roadDataArr = Array.from({ length: height / cell }, (_row, row) => Array.from({ length: width / cell }, (_cell, column) =>
    valueAt(ground, (column + .5) * cell, height - (row + .5) * cell)));
  return {
    name: land.name, bgName: land.name, type: 1, mapWidth: width, mapHeight: height, nodeWidth: cell, nodeHeight: cell, alignment: 1,
    roadDataArr,
    mapItems: [
      { type: 'spawnPoint', objId: '0', x: land.entrance[0], y: height - land.entrance[1], spawnId: 0, defaultSpawn: true },
      ...land.clearings.map(([x, y, isLeft], index) =>
        ({ type: 'monster', objId: `${index + 1}`, x, y: height - y, direction: isLeft ? 4 : 6 })),
    ],
  };
}
