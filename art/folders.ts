import { resolve } from 'node:path';

export const root = resolve(import.meta.dirname, '..');

/** Where painted files and unpacked fonts are kept; never committed. */
export const cacheFolder = resolve(root, '.cache/art');
