/** How much players have to fetch before they see something. */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import { build, type Rolldown } from 'vite';
import { root } from '../../art/folders.ts';
import { filesOf } from '../../art/publish.ts';
import { readResources, serveAsset } from '../../art/serve.ts';
import type { Result } from './compare.ts';

const names = { page: 'script before the first picture, compressed', city: 'pictures and tables before the city, compressed' };

/** Builds the game, and counts the scripts that its launch manifest names, with all that they import. */
export async function weighPage(word: string): Promise<Result[]> {
  if (!names.page.includes(word)) return [];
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
  return [{ name: names.page, ours: bytes / 1024, unit: 'KB', most: 300 }];
}

/** Counts the files that the game waits for on the way from the login into the city. */
export async function weighCity(word: string): Promise<Result[]> {
  if (!names.city.includes(word)) return [];
  const { groups, resources } = await readResources();
  let bytes = 0;
  for (const path of [...groups.base, ...groups.config].flatMap(key => filesOf(resources[key]))) {
    const content = await serveAsset(path) ?? readFileSync(resolve(root, 'resource', path));
    bytes += path.endsWith('.json') ? gzipSync(content).length : content.length;
  }
  return [{ name: names.city, ours: bytes / 1024, unit: 'KB', most: 500 }];
}
