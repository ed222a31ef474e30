/*
 * Runs the path search on small maps drawn as text and compares the cells of the path. agentOf
 * turns a drawing into road data and starts an agent on it. The agents are separate, but their
 * init sets the one shared MapRoadUtils, so a test must be done with one agent before it makes the
 * next. The last test checks random maps against flood, a plain spreading search that knows which
 * cells can be reached.
 */
import { expect, test } from 'vitest';
import { MapData } from '../scene/MapData.ts';
import { MapType } from './MapRoadUtils.ts';
import { PathFindingAgent } from './PathFindingAgent.ts';
import { PathLog } from './PathLog.ts';
import type { RoadNode } from './RoadNode.ts';
import { PathOptimize, PathQuadSeek } from './RoadSeeker.ts';

// Replaces the log function by an empty one, as each search and each init would otherwise write to
// the console.
PathLog.setLogEnable(false);

/** A map drawn with "." and "#", its upper row first. */
function agentOf(drawing: string[], type: number = MapType.angle90): PathFindingAgent {
  const agent = new PathFindingAgent();
  const roadDataArr = drawing.map(row => [...row].map(letter => letter === '#' ? 1 : 0));
  const [nodeWidth, nodeHeight] = [10, 10];
  const [mapWidth, mapHeight] = [10 * drawing[0].length, 10 * drawing.length];
  agent.init(Object.assign(new MapData(), { type, roadDataArr, nodeWidth, nodeHeight, mapWidth, mapHeight }));
  return agent;
}

const cells = (path: RoadNode[]) => path.map(({ cx, cy }) => `${cx},${cy}`).join(' ');
/**
 * The middle pixel of a cell 10 wide: cell 4 gives 45.
 */
const centre = (cell: number) => cell * 10 + 5;

const open = Array.from({ length: 5 }, () => '.....');
/**
 * The cell 2, 1 is free, but all eight around it are blocked.
 */
const shutIn = ['.###...', '.#.#...', '.###...', '.......'];

// Paths list the cells that are left after smoothing. To 4, 1 the search goes by 1,1 2,1 3,1:
// "none" keeps them all, "better" just the bend at 1,1, and "best" goes straight if nothing is in
// the way. Cell 7 of the last case lies beyond the five columns.
test.each([
  { what: 'along a diagonal', map: open, to: [3, 3], path: '0,0 3,3' },
  { what: 'straight over open land', map: open, to: [4, 1], path: '0,0 4,1' },
  { what: 'from bend to bend', map: open, to: [4, 1], optimize: PathOptimize.better, path: '0,0 1,1 4,1' },
  { what: 'from cell to cell', map: open, to: [4, 1], optimize: PathOptimize.none, path: '0,0 1,1 2,1 3,1 4,1' },
  { what: 'without diagonals', map: open, to: [2, 1], mode: PathQuadSeek.path_dire_4, path: '0,0 2,0 2,1' },
  { what: 'past a blocked cell', map: ['..#..', ...open.slice(1)], to: [4, 1], path: '0,0 1,1 4,1' },
  { what: 'around a corner, never over it', map: ['.#.', '...'], to: [2, 0], path: '0,0 0,1 2,1 2,0' },
  { what: 'out of a cell that is shut in', map: shutIn, from: [2, 1], to: [5, 1], path: '2,1 5,1' },
  { what: 'to where it is', map: open, to: [0, 0], path: '0,0' },
  { what: 'to a blocked cell', map: ['..#'], to: [2, 0], path: '' },
  { what: 'off the map', map: open, to: [7, 0], path: '' },
])('a way $what', ({ map, from = [0, 0], to, path, optimize = PathOptimize.best, mode = PathQuadSeek.path_dire_8 }) => {
  const agent = agentOf(map);
  // Has to follow agentOf, because the settings go to the seeker that init creates.
  agent.setPathOptimize(optimize);
  agent.setPathQuadSeek(mode);
  expect(cells(agent.seekPath(centre(from[0]), centre(from[1]), centre(to[0]), centre(to[1])))).toBe(path);
});

test('towards what can\'t be reached it leads as near as it can', () => {
  // The target itself is blocked, so the search ends at its nearest cell, 3, and seekPath then
  // leads there.
  expect(cells(agentOf(['....#.']).seekPath2(5, 5, 45, 5))).toBe('0,0 3,0');
  // Here the target is free but behind the wall. The search runs out of open cells, with the same
  // nearest one.
  expect(cells(agentOf(['....#.']).seekPath2(5, 5, 55, 5))).toBe('0,0 3,0');
});

test('hexagons: round the water, and straight where nothing is in the way', () => {
  for (const type of [MapType.honeycomb, MapType.honeycomb2]) {
    // The table holds hexagons in rows with cx and cy exchanged, so the same coordinates serve
    // both types.
    const agent = agentOf(['......', '......', '......', '......', '......', '......'], type);
    const [from, to] = [agent.getRoadNode(0, 0)!, agent.getRoadNode(4, 4)!];
    expect(cells(agent.roadSeeker!.seekPath(from, to))).toBe('0,0 4,4');
    // Blocks column 2 except for its uppermost cell, the one gap through which the path can go.
    for (const cy of [1, 2, 3, 4, 5]) agent.getRoadNode(2, cy)!.value = 1;
    const path = agent.roadSeeker!.seekPath(from, to);
    expect(path.some(({ cx, cy }) => cx === 2 && cy === 0)).toBe(true);
    // Of the six neighbours of the corner cell, four lie off the map and come back undefined.
    expect(agent.getRoundRoadNodes(from).filter(Boolean)).toHaveLength(2);
  }
});

test('another map leaves nothing of the one before', () => {
  const agent = agentOf(open);
  expect(agent.getRoadNodeByPixel(45, 45)).toBeDefined();
  agent.init(Object.assign(new MapData(), { type: 1, nodeWidth: 10, nodeHeight: 10, mapWidth: 20, mapHeight: 10, roadDataArr: [[0, 0]] }));
  // The new map has two cells in one row, so 45, 45 lies outside, though the old map had a cell
  // there.
  expect([agent.getRoadNodeByPixel(45, 45), agent.seekPath2(5, 5, 45, 45)]).toEqual([undefined, []]);
});

/** The same numbers in each run. */
function dice(seed: number): () => number {
  // The product stays below 2 ** 53 and is therefore exact. From a seed of 7 the first result is
  // 117649 / 2147483647, about .00005; 1 is never reached, so a roll times 200 stays below 200.
  return () => (seed = seed * 16807 % 2147483647) / 2147483647;
}

/** All cells that can be reached by steps that cut no corner. */
function flood(agent: PathFindingAgent, from: RoadNode): Set<RoadNode> {
  const reached = new Set([from]);
  // A Set also visits what is added during the loop, so it serves as the queue, and no cell is
  // visited twice.
  for (const node of reached) for (const next of agent.getRoundRoadNodes(node)) if (next && isStep(agent, node, next)) reached.add(next);
  return reached;
}

/**
 * Half transparent and hidden cells count as free; just the value 1 blocks.
 */
const isFree = (node?: RoadNode) => !!node && node.value !== 1;
const isStep = (agent: PathFindingAgent, a: RoadNode, b: RoadNode) =>
  isFree(b) && (a.cx === b.cx || a.cy === b.cy || isFree(agent.getRoadNode(a.cx, b.cy)) && isFree(agent.getRoadNode(b.cx, a.cy)));

test.each([MapType.angle90, MapType.angle45])('on random land (shape %d) a way is found where there is one, and cuts no corner', type => {
  const roll = dice(7 + type);
  for (let round = 0; round < 60; round++) {
    const drawRow = () => Array.from({ length: 20 }, () => roll() < .32 ? '#' : '.').join('');
    const agent = agentOf(Array.from({ length: 20 }, drawRow), type);
    // Without smoothing the path keeps each cell, so every step of it can be checked below.
    agent.setPathOptimize(PathOptimize.none);
    // Twenty rows of diamonds lie 5 pixels apart, so a height of 100 covers them; of the squares
    // it covers the upper ten rows. Near the edges of the diamonds there may be no cell, which is
    // why both picks are checked.
    const pick = () => agent.getRoadNodeByPixel(roll() * 200, roll() * 100)!;
    const [from, to] = [pick(), pick()];
    const reached = from && isFree(from) ? flood(agent, from) : new Set();
    // A start without free neighbours is passed over, because a seeker may leap out of it where
    // flood can't.
    if (reached.size < 2 || !to || from === to) continue;
    const path = agent.roadSeeker!.seekPath(from, to);
    expect(path.length > 0).toBe(reached.has(to));
    // The slice begins at the second cell, so index points to the cell before node in the whole
    // path.
    for (const [index, node] of path.slice(1).entries()) expect(isStep(agent, path[index], node)).toBe(true);
  }
});
