/** Where the cells of the map stand: in rows of two and of three, the lowest at the foot of the map. */
import { cellsOfTwoRows } from '../cells.ts';

export const mapHeight = 2965;
export const cellSize = { width: 190, height: 242 };
const [columnStep, rowStep, indent, foot] = [200, 172, 96, 200];

export interface Spot {
  /** From 1, from below. */
  row: number;
  x: number;
  y: number;
}

/** The spot of a place in the list of cells, from 1. The leader stands in the middle of his row, the way out above him. */
export function spotOf(place: number, count: number): Spot {
  const rest = (place - 1) % cellsOfTwoRows;
  const isShort = rest < 2;
  const row = Math.floor((place - 1) / cellsOfTwoRows) * 2 + (isShort ? 1 : 2);
  const column = isShort ? rest : rest - 2;
  const x = column * columnStep + (isShort ? indent : 0) + (place === count - 1 ? columnStep : 0);
  return { row, x, y: mapHeight - cellSize.height - (row - 1) * rowStep - foot - (place === count ? foot : 0) };
}

/** The top of a cell is a hexagon: its corners reach into the rows beside it. */
export function isOnHexagon(x: number, y: number): boolean {
  const [half, slope] = [cellSize.width / 2, 54];
  const fromSide = half - Math.abs(x - half);
  return fromSide >= 0 && y >= slope - fromSide * slope / half && y <= 164 + fromSide * slope / half;
}
