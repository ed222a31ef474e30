/** Places pictures in a sheet, in shelves from the tallest to the lowest. */
import type { Box } from '../src/engine/formats.ts';

const gap = 2;
const widest = 2048;

/** The boxes in the order of the sizes, and the size of the sheet around them. */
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
