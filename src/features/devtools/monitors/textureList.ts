/** Which pictures the list shows, and in what order. */
import type { ImageRecord } from './MemoryStatManager.ts';

/** By what it is sorted, and how. */
export const sortTypes = { none: 0, name: 1, size: 2 } as const;
export const directions = { none: 0, up: 1, down: 2 } as const;

export interface Sorting {
  type: (typeof sortTypes)[keyof typeof sortTypes];
  direction: (typeof directions)[keyof typeof directions];
}

/** Those whose address contains a text; by their ids, where nothing else is asked for. */
export function listTextures(records: Record<number, ImageRecord>, text: string, { type, direction }: Sorting): ImageRecord[] {
  const found = Object.values(records).filter(({ src }) => src.includes(text.trim()));
  if (!type || !direction) return found;
  const key = type === sortTypes.name ? 'name' : 'size';
  found.sort((a, b) => a[key] < b[key] ? -1 : Number(a[key] > b[key]));
  return direction === directions.down ? found.reverse() : found;
}
