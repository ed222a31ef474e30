/** Where fighters stand and run on the stage's map: side by side, nobody hidden behind another, and never on blocked ground. */
import type { Point } from '../../../engine/display/DisplayObject.ts';
import { PathFindingAgent } from '../roads/PathFindingAgent.ts';
import { type RoadNode, RoadNodeVale } from '../roads/RoadNode.ts';

/** Whoever stands nearer to another than this, across and down, hides him. */
const room = { width: 115, height: 100 };
/** Nobody keeps farther away than this, whatever his reach. */
const mostApart = 180;
/** Places around a target: how much of the distance they use, and how far they are turned from its left or right. */
const shares = [1, .7];
const turns = [0, 18, -18, 36, -36, 54, -54, 75, -75].map(degrees => degrees * Math.PI / 180);

const cellAt = ({ x, y }: Point) => PathFindingAgent.instance.getRoadNodeByPixel(x, y);

/** Whether one can go straight from a place to another. */
function isOpen(from: Point, to: Point): boolean {
  const [a, b] = [cellAt(from), cellAt(to)];
  return a === b || PathFindingAgent.instance.isArriveBetweenTwoNodes(a, b);
}

/** From where to strike a target: near, level with it, and clear of all others. */
export function placeBeside(from: Point, target: Point, reach: number, others: readonly Point[]): Point {
  const apart = Math.min(mostApart, reach * .9);
  const around = [0, Math.PI].flatMap(side => turns.flatMap(turn => shares.map(share => ({
    x: target.x + Math.cos(side + turn) * apart * share, y: target.y + Math.sin(side + turn) * apart * share,
  }))));
  const free = around.filter(one => cellAt(one)?.value === RoadNodeVale.walkable && isOpen(one, target));
  const costs = free.map(one => .5 * Math.hypot(one.x - from.x, one.y - from.y) + 1.2 * Math.abs(one.y - target.y) + crowd(one, others));
  return free[costs.indexOf(Math.min(...costs))] ?? target;
}

/** How much one would hide others there, or be hidden. */
function crowd(place: Point, others: readonly Point[]): number {
  return others.reduce((sum, { x, y }) => {
    const [across, down] = [1 - Math.abs(x - place.x) / room.width, 1 - Math.abs(y - place.y) / room.height];
    return sum + (across > 0 && down > 0 ? 100 + 500 * across * down : 0);
  }, 0);
}

/** The way to a place by the roads, from cell to cell; for whoever follows others by way of the cells that they pass. */
export function roadTo(from: Point, place: Point, via: readonly RoadNode[] = []): RoadNode[] {
  const stops = [from, ...via.map(({ px, py }) => ({ x: px, y: py })), place];
  return stops.slice(1).flatMap(({ x, y }, index) =>
    PathFindingAgent.instance.seekPath2(stops[index].x, stops[index].y, x, y).slice(index ? 1 : 0));
}

/** In pixels. */
export const distance = ({ x, y }: Point, { px, py }: RoadNode): number => Math.hypot(px - x, py - y);

export const lengthOf = (road: readonly RoadNode[]): number =>
  road.slice(1).reduce((sum, cell, index) => sum + distance({ x: road[index].px, y: road[index].py }, cell), 0);

/** Where it's wide enough, he walks a step aside of the road's middle. The last step leads to the place itself, if the road does. */
export function walkAside([start, ...cells]: RoadNode[], from: Point, place: Point, aside: Point): Pick<RoadNode, 'px' | 'py'>[] {
  if ((cells.at(-1) ?? start) !== cellAt(place)) return cells;
  let last = from;
  const way = cells.slice(0, -1).map(({ px, py }, index) => {
    const next = { x: cells[index + 1].px, y: cells[index + 1].py };
    const choices = [1, .6, .3].map(share => ({ x: px + aside.x * share, y: py + aside.y * share }));
    last = choices.find(one => isOpen(last, one) && isOpen(one, next)) ?? { x: px, y: py };
    return { px: last.x, py: last.y };
  });
  return [...way, { px: place.x, py: place.y }];
}
