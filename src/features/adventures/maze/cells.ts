/** How the cells of a floor lie, and which of them can be reached: client and zone both go by this. */
import { EEvtSt, EMapT, exitCell, type MzCellVo } from './MzConst.ts';

/** The first two rows: nothing happens there, and the player begins on the only cell that is open. */
const [firstCells, startCell] = [[2, 3, 6, 7, 8], 7];
/** Two rows, of two cells and of three. */
export const cellsOfTwoRows = 5;

interface EventOn {
  evtId: number;
  evtSt: number;
}

/**
 * Those that are drawn, in their order, and the player's place among them, from 1. What has no event is left out, but for the first
 * rows and the way out.
 */
export function cellsOf(
  map: Readonly<Record<number, { map_type: number }>>, eventOn: (cell: number) => EventOn | undefined,
): { cells: MzCellVo[]; index: number } {
  const cells: MzCellVo[] = [];
  let index = 4;
  for (const [id, { map_type }] of Object.entries(map)) {
    const idx = Number(id);
    const isFirst = firstCells.includes(idx);
    const event = eventOn(idx);
    if (!isFirst && map_type !== EMapT.evt && map_type !== EMapT.toNxt || !isFirst && !event && idx !== exitCell) continue;
    const mapT = isFirst ? idx === startCell ? EMapT.walk : EMapT.barrier : kindOf(map_type, event);
    cells.push({ idx, mapT, evtId: event?.evtId, isMist: false, isOpr: false });
    if (mapT === EMapT.walk) index = cells.length;
  }
  light(cells, index);
  return { cells, index };
}

function kindOf(kind: number, event?: EventOn): number {
  if (event?.evtSt === EEvtSt.fns) return EMapT.walk;
  return event?.evtSt === EEvtSt.dsty ? EMapT.barrier : kind;
}

/** What lies ahead is in the fog, but for the next one or two cells. */
function light(cells: MzCellVo[], player: number) {
  const count = cells.length;
  const open = player % cellsOfTwoRows === 0 || player === count - 3 ? 1 : 2;
  for (const [place, cell] of cells.entries()) {
    cell.isOpr = place > player && place <= player + open;
    cell.isMist = place >= player && !cell.isOpr;
  }
  if (player === count - 2) {
    Object.assign(cells[count - 2], { isOpr: true, isMist: false });
    Object.assign(cells[count - 1], { isOpr: false, isMist: true });
  }
  if (player === count - 1 && cells[count - 1].mapT === EMapT.toNxt) Object.assign(cells[count - 1], { isOpr: true, isMist: false });
}
