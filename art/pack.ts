/** Many pictures in one. */
import type { Box, PlateFile } from '../src/engine/formats.ts';
import { at, type Picture } from './draw.ts';

/** The picture, and the table that says where each lies. */
export interface Plate<Table extends PlateFile = PlateFile> {
  picture: Picture;
  table: Table;
}

/** Painted finer: most phones have some 1080 pixels for the 720 that screens are drawn for. */
export function dense<Table extends PlateFile>({ picture, table }: Plate<Table>): Plate<Table> {
  const density = 1.5;
  const body = at(0, 0, picture.body, `scale(${density})`);
  return { picture: { width: picture.width * density, height: picture.height * density, body }, table: { density, ...table } };
}

const gap = 2;
const widest = 2048;

/** The boxes in the order of the sizes, in shelves from the tallest to the lowest, and the size of the sheet around them. */
export function pack(sizes: { width: number; height: number }[]): { boxes: Box[]; width: number; height: number } {
  const area = sizes.reduce((sum, { width, height }) => sum + (width + gap) * (height + gap), 0);
  const broadest = Math.max(...sizes.map(size => size.width));
  const limit = Math.min(widest, Math.max(broadest, Math.ceil(Math.sqrt(area) * 1.05)));
  const boxes: Box[] = [];
  let x = 0;
  let shelf = 0;
  let next = 0;
  for (const index of [...sizes.keys()].sort((a, b) => sizes[b].height - sizes[a].height)) {
    const { width, height } = sizes[index];
    if (x + width > limit) {
      x = 0;
      shelf = next;
    }
    boxes[index] = [x, shelf, width, height];
    x += width + gap;
    next = Math.max(next, shelf + height + gap);
  }
  return { boxes, width: Math.max(...boxes.map(box => box[0] + box[2])), height: next - gap };
}
