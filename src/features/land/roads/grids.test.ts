/*
 * Checks the grid conversions of MapRoadUtils for the four shapes against places worked out by
 * hand. gridOf builds a separate MapRoadUtils for each grid, so the cases don't touch the shared
 * instance. Each cell is given as data position, centre pixel and world point, and has to come out
 * the same from whichever of the three one starts. Further tests take pixels away from the centre,
 * and the states without a map or with an unknown shape.
 */
import { expect, test } from 'vitest';
import { MapRoadUtils, MapType } from './MapRoadUtils.ts';
import type { Point, RoadNode } from './RoadNode.ts';

const { angle45, angle90, honeycomb, honeycomb2 } = MapType;
const pair = ({ x, y }: Point) => [x, y];
const places = ({ px, py, cx, cy, dx, dy }: RoadNode) => [[px, py], [cx, cy], [dx, dy]];

function gridOf(type: number, mapWidth = 640, mapHeight = 320, width = 64, height = 32): MapRoadUtils {
  const utils = new MapRoadUtils();
  utils.updateMapInfo(mapWidth, mapHeight, width, height, type);
  return utils;
}

/**
 * Columns begin 48 pixels apart, and odd ones lie 28 lower.
 */
const comb = () => gridOf(honeycomb, 640, 560, 64, 56);

test.each([
  { shape: 'squares', grid: gridOf(angle90), size: [10, 10], cells: [{ from: [1, 1], centre: [96, 48], world: [1, 1] }] },
  { shape: 'diamonds', grid: gridOf(angle45), size: [10, 20], cells: [
    { from: [0, 0], centre: [32, 16], world: [0, 9] }, { from: [0, 1], centre: [64, 32], world: [1, 9] },
    { from: [1, 0], centre: [96, 16], world: [1, 8] },
  ] },
  { shape: 'hexagons in columns', grid: comb(), size: [14, 10], cells: [
    { from: [0, 0], centre: [32, 28], world: [0, 0] }, { from: [1, 0], centre: [80, 56], world: [1, 0] },
  ] },
  { shape: 'hexagons in rows', grid: gridOf(honeycomb2, 560, 640, 64, 56), size: [10, 14], cells: [
    { from: [0, 0], centre: [28, 32], world: [0, 0] }, { from: [0, 1], centre: [56, 80], world: [0, 1] },
  ] },
])('$shape: every way leads to the same cell', ({ grid, size, cells }) => {
  // Column count first, then rows: diamonds have 20 rows on a height of 320, because rows lie 16
  // apart.
  expect([grid.col, grid.row]).toEqual(size);
  for (const { from: [dx, dy], centre: [x, y], world: [cx, cy] } of cells) {
    const all = [[x, y], [cx, cy], [dx, dy]];
    const nodes = [grid.getNodeByDerect(dx, dy), grid.getNodeByPixel(x, y), grid.getNodeByWorldPoint(cx, cy)];
    for (const node of nodes) expect(places(node)).toEqual(all);
    expect([grid.getDerectByPixel(x, y), grid.getDerectByWorldPoint(cx, cy)].map(pair)).toEqual([[dx, dy], [dx, dy]]);
    expect(pair(grid.getPixelByDerect(dx, dy))).toEqual([x, y]);
  }
});

test('a pixel belongs to the cell that it lies in', () => {
  expect(places(gridOf(angle90).getNodeByPixel(100, 50))).toEqual([[96, 48], [1, 1], [1, 1]]);
  // Where two columns of hexagons interlock.
  const cells = [[50, 10], [46, 28], [50, 2], [56, 54]].map(([x, y]) => pair(comb().getWorldPointByPixel(x, y)));
  expect(cells).toEqual([[0, 0], [0, 0], [1, -1], [1, 0]]);
  // In rows the same with x and y exchanged.
  const node = gridOf(honeycomb2, 560, 640, 64, 56).getNodeByPixel(56, 80);
  // Each pair of the node is exchanged: pixels, world and data position.
  expect(places(node)).toEqual(places(comb().getNodeByPixel(80, 56)).map(([x, y]) => [y, x]));
});

test('without a map there are no places; a shape that nobody knows leaves the cells as they were', () => {
  const utils = new MapRoadUtils();
  // A point falls back to 0, 0, a node to one whose px was never set.
  expect([pair(utils.getPixelByDerect(3, 4)), utils.getNodeByPixel(5, 5).px]).toEqual([[0, 0], undefined]);
  const grid = gridOf(angle90);
  grid.updateMapInfo(100, 100, 10, 10, 7);
  // With the old cells of 64 by 32 this is 1, 1; cells of 10 by 10 would give 10, 5.
  expect(pair(grid.getWorldPointByPixel(100, 50))).toEqual([1, 1]);
});
