/** How much players have to fetch before they see something. */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import { build, type Rolldown } from 'vite';
import { root } from '../../art/folders.ts';
import { filesOf } from '../../art/publish.ts';
import { readResources, serveAsset } from '../../art/serve.ts';
import type { Result } from './compare.ts';

const names = {
  page: 'script before the first picture, compressed',
  rooms: 'script that the city waits for, compressed',
  features: 'script that comes while the player looks at the city, compressed',
  events: 'script of contests and events, which comes behind it, compressed',
  city: 'pictures and tables before the city, compressed',
};

/** Builds the game, and counts the scripts that its launch manifest names, those that come while the player logs in, the features, and the events. */
export async function weighScripts(word: string): Promise<Result[]> {
  if (![names.page, names.rooms, names.features, names.events].some(name => name.includes(word))) return [];
  const { output } = await build({ logLevel: 'warn', build: { write: false } }) as Rolldown.RolldownOutput;
  const files = new Map(output.map(one => [one.fileName, one]));
  const chunk = (name: string) => files.get(name) as Rolldown.OutputChunk;
  const manifest = files.get('manifest.json') as Rolldown.OutputAsset;
  const { initial, game } = JSON.parse(`${manifest.source}`) as Record<string, string[]>;
  const first = withImports([...initial, ...game], chunk);
  const later = game.flatMap(name => chunk(name).dynamicImports);
  const group = (name: string) => withImports(later.filter(one => chunk(one).name === name), chunk);
  const features = group('featureRooms');
  const events = group('eventRooms');
  const city = withImports([...first, ...later.filter(name => !/featureRooms|eventRooms|monitors/.test(chunk(name).name))], chunk);
  const weight = (scripts: string[]) => scripts.reduce((sum, name) => sum + gzipSync(chunk(name).code).length, 0) / 1024;
  return [
    { name: names.page, ours: weight(first), unit: 'KB', most: 300 },
    { name: names.rooms, ours: weight(city.filter(name => !first.includes(name))), unit: 'KB', most: 90 },
    { name: names.features, ours: weight(features.filter(name => !city.includes(name))), unit: 'KB', most: 200 },
    { name: names.events, ours: weight(events.filter(name => !city.includes(name) && !features.includes(name))), unit: 'KB', most: 200 },
  ];
}

/** Scripts, and all that they import. */
function withImports(scripts: string[], chunk: (name: string) => Rolldown.OutputChunk): string[] {
  const all = new Set(scripts);
  // The set grows while it is gone through.
  for (const one of all) for (const imported of chunk(one).imports) all.add(imported);
  return [...all];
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
  return [{ name: names.city, ours: bytes / 1024, unit: 'KB', most: 320 }];
}
