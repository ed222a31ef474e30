import { expect, test } from 'vitest';
import table from '../../../../resource/config/game/maze_data.json' with { type: 'json' };
import { cellsOf } from './cells.ts';
import { EEvtSt, EMapT } from './MzConst.ts';

const first = Object.entries(table.maze_map).filter(([, row]) => row.map_type === EMapT.evt).map(([id]) => Number(id));

/** The places that are open, and whether the next one lies in the fog, for a player who has gone over these cells. */
function ahead(way: number[]) {
  const { cells, index } = cellsOf(table.maze_map, cell => first.includes(cell) ? { evtId: 1, evtSt: way.includes(cell) ? EEvtSt.fns : EEvtSt.nSel } : undefined);
  return { player: index, open: cells.flatMap((cell, place) => cell.isOpr ? [place + 1] : []), exit: cells.at(-1)!.isMist };
}

test.each<[where: string, way: number[], player: number, open: number[], exit: boolean]>([
  ['at the beginning', [], 4, [6, 7], true],
  ['on the first of two', [11], 6, [8, 9], true],
  ['on the second of two', [12], 7, [9, 10], true],
  ['on the second of three', [11, 22], 9, [11, 12], true],
  ['on the last of three', [12, 23], 10, [12], true],
  ['on the first of the last row', [91], 26, [28], true],
  ['on its second', [92], 27, [28], true],
  ['when the leader is beaten', [91, 108], 28, [29], false],
])('%s the cells above are open', (_, way, player, open, exit) => {
  expect(ahead(way)).toEqual({ player, open, exit });
});
