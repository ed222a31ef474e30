import { expect, test } from 'vitest';
import { AStar, type Cell } from './AStar.ts';

/** The cost of the cheapest way to each cell, found by trying everything. */
function costsFrom(start: number, width: number, walls: boolean[], isDiagonal: boolean): number[] {
  const costs = walls.map(() => Infinity);
  costs[start] = 0;
  for (let changed = true; changed;) {
    changed = false;
    walls.forEach((_, cell) => walls.forEach((isWall, next) => {
      const cost = costs[cell] + stepCost(cell, next, width, isDiagonal);
      if (isWall || cost >= costs[next]) return;
      costs[next] = cost;
      changed = true;
    }));
  }
  return costs;
}

function stepCost(from: number, to: number, width: number, isDiagonal: boolean): number {
  const [x, y] = [Math.abs(from % width - to % width), Math.abs(Math.floor(from / width) - Math.floor(to / width))];
  if (x + y === 1) return 10;
  return isDiagonal && x === 1 && y === 1 ? 14 : Infinity;
}

test('on any grid the search finds the cheapest way, if there is one', () => {
  const [width, height] = [9, 7];
  const search = new AStar();
  for (let round = 0; round < 60; round++) {
    const walls = Array.from({ length: width * height }, (_, cell) => cell > 0 && Math.random() < .35);
    search.inGridByCs(width, height, (x, y) => !walls[y * width + x]);
    const isDiagonal = round % 2 === 0;
    const costs = costsFrom(0, width, walls, isDiagonal);
    for (let end = 1; end < walls.length; end++) {
      const path: Cell[] = [];
      search[isDiagonal ? 'findPath' : 'findPathWtOb'](0, 0, end % width, Math.floor(end / width), path);
      const cells = [0, ...path.map(({ posX, posY }) => posY * width + posX)];
      const cost = cells.slice(1).reduce((sum, cell, index) => sum + (walls[cell] ? Infinity : stepCost(cells[index], cell, width, isDiagonal)), 0);
      expect(path.length ? cost : Infinity).toBe(costs[end]);
      if (path.length) expect(cells.at(-1)).toBe(end);
    }
  }
  expect([search.findPath(-1, 0, 99, 0, []), search.findPath(0, 0, width, 0, []), search.findPath(0, 0, 0, 0, [])]).toEqual([1, 2, 0]);
});
