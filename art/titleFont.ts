/** The face of titles, for text that isn't painted beforehand. It lies in pieces: the page fetches those whose letters it shows. */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { FontPieces } from '../src/engine/formats.ts';

const folder = 'assets/fonts/';
const table = 'title.json';
const read = (file: string) => readFileSync(createRequire(import.meta.url).resolve(`@fontsource/ma-shan-zheng/${file}`));

/** The pieces' numbers in the package, by the names that the game gives them. */
const pieces = new Map<string, number>();
const ranges: FontPieces = {};
for (const [key, range] of Object.entries<string>(JSON.parse(read('unicode.json').toString()))) {
  const number = Number(/^\[(\d+)\]$/.exec(key)?.[1]);
  if (!number) continue;
  pieces.set(`title${number}.woff2`, number);
  ranges[`title${number}.woff2`] = range;
}

export const titleFontPaths = [table, ...pieces.keys()].map(name => folder + name);

export function titleFont(path: string): Uint8Array {
  const name = path.slice(folder.length);
  return name === table ? Buffer.from(JSON.stringify(ranges)) : read(`files/ma-shan-zheng-${pieces.get(name)}-400-normal.woff2`);
}
