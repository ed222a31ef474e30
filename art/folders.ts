import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { basename, dirname, resolve } from 'node:path';

export const root = resolve(import.meta.dirname, '..');

/** Where painted files and unpacked fonts are kept; never committed. */
export const cacheFolder = resolve(root, '.cache/art');

/** Moved in whole, since several processes may write the same file at once. */
export function writeWhole(file: string, content: Uint8Array): void {
  const folder = dirname(file);
  const draft = resolve(folder, `.${basename(file)}.${process.pid}`);
  mkdirSync(folder, { recursive: true });
  writeFileSync(draft, content);
  renameSync(draft, file);
}
