/** Ways over a map of 60 × 80 cells: from end to end, and to a cell that is free but shut in. */
import { AStar } from '../src/features/land/openMap/ground/AStar.ts';
import { PathFindingAgent } from '../src/features/land/roads/PathFindingAgent.ts';
import { PathLog } from '../src/features/land/roads/PathLog.ts';
import { MapData } from '../src/features/land/scene/MapData.ts';
import type { Bench } from './kinds.ts';

const [columns, rows, size] = [60, 80, 25];
/** Rocks in rows with gaps at changing sides, and in the last corner a cell with walls all round. */
const isRock = (x: number, y: number) =>
  y % 8 === 4 && (y % 16 === 4 ? x > 7 : x < columns - 8) || x >= columns - 2 && y >= rows - 2 && (x < columns - 1 || y < rows - 1);
const roadDataArr = Array.from({ length: rows }, (_row, y) => Array.from({ length: columns }, (_cell, x) => Number(isRock(x, y))));

PathLog.setLogEnable(false);
const agent = PathFindingAgent.instance;
agent.init(Object.assign(new MapData(), { type: 1, mapWidth: columns * size, mapHeight: rows * size, nodeWidth: size, nodeHeight: size, roadDataArr }));
const way = (x: number, y: number) => agent.seekPath2(5, 5, x * size + 5, y * size + 5);

const openMap = new AStar();
openMap.inGridByCs(columns, rows, (x, y) => !isRock(x, y));

export default [
  { name: 'the way over 20 × 30 cells of a map', run: () => way(20, 30), most: 1.5 },
  { name: 'the way to a cell that can\'t be reached', run: () => way(columns - 1, rows - 1), most: 1.5 },
  { name: 'the search of a whole open map for such a cell', run: () => openMap.findPath(0, 0, columns - 1, rows - 1, []), most: 1.5 },
] satisfies Bench[];
