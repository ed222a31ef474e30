/** Pictures by their drawing: a recipe that changes repaints only what looks different. */
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, statSync, utimesSync } from 'node:fs';
import { resolve } from 'node:path';
import { cacheFolder, writeWhole } from './folders.ts';

const folder = resolve(cacheFolder, 'drawings');
const month = 30 * 24 * 3600_000;
/** How drawings are painted. */
const painter = readFileSync(resolve(import.meta.dirname, 'raster.ts'));

/** Paints what no recipe has drawn in the same way before. */
export async function paintOnce(drawing: string, paint: () => Promise<Uint8Array>): Promise<Uint8Array> {
  const file = resolve(folder, createHash('sha256').update(painter).update(drawing).digest('hex').slice(0, 24));
  if (existsSync(file)) {
    const now = new Date();
    utimesSync(file, now, now);
    return readFileSync(file);
  }
  dropUnused();
  const content = await paint();
  writeWhole(file, content);
  return content;
}

let isTidy = false;

/** Once a run: what nobody has asked for in a month. */
function dropUnused() {
  if (isTidy || !existsSync(folder)) return;
  isTidy = true;
  for (const name of readdirSync(folder)) {
    const file = resolve(folder, name);
    const { mtimeMs } = statSync(file, { throwIfNoEntry: false }) ?? { mtimeMs: Infinity };
    if (mtimeMs < Date.now() - month) rmSync(file, { force: true });
  }
}
