/** How much script the page fetches before the first picture. */
import { gzipSync } from 'node:zlib';
import { build, type Rolldown } from 'vite';
import type { Result } from './measure.ts';

const name = 'script before the first picture, compressed';

/** Builds the game, and counts the scripts that its launch manifest names, with all that they import. */
export async function weighPage(word: string): Promise<Result[]> {
  if (!name.includes(word)) return [];
  const { output } = await build({ logLevel: 'warn', build: { write: false } }) as Rolldown.RolldownOutput;
  const files = new Map(output.map(one => [one.fileName, one]));
  const manifest = files.get('manifest.json') as Rolldown.OutputAsset;
  const { initial, game } = JSON.parse(`${manifest.source}`) as Record<string, string[]>;
  const scripts = new Set([...initial, ...game]);
  let bytes = 0;
  // The set grows while it is gone through.
  for (const script of scripts) {
    const { code, imports } = files.get(script) as Rolldown.OutputChunk;
    bytes += gzipSync(code).length;
    for (const one of imports) scripts.add(one);
  }
  return [{ name, ours: bytes / 1024, unit: 'KB', most: 300 }];
}
