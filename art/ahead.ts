/** What a new player sees in his first minute, in that order: a server paints it from its start on, while he still logs in. */
import type { ResourceFile } from '../src/engine/formats.ts';
import { filesOf } from './publish.ts';
import { readResources, serveAsset } from './serve.ts';

/** Who greets him, who trains in the court, what lives above it, and who leads him. */
const residents = ['hero/104010', 'hero/205010', 'hero/103010', 'hero/302020', 'city/1000317', 'city/1000318', 'ui/yindao'];

export function firstPaths({ groups, resources }: ResourceFile): string[] {
  const groupsFiles = (...names: string[]) => names.flatMap(name => groups[name]).flatMap(key => filesOf(resources[key]));
  return [
    ...groupsFiles('preload', 'base'),
    ...residents.flatMap(path => ['ske.dbbin', 'tex.json', 'tex.png'].map(part => `assets/model/${path}_${part}`)),
    ...filesOf(resources.guide2_json), ...groupsFiles('screen', 'ui'), ...filesOf(resources.activities_json),
    'assets/audio/music/city.m4a', 'assets/map/1/1.json', 'assets/map/1/1.jpg', ...groupsFiles('fight', 'num'),
  ].filter(path => path.startsWith('assets/'));
}

/** One after the other: what players ask for meanwhile goes past. */
export async function paintAhead(): Promise<void> {
  for (const path of firstPaths(await readResources())) await serveAsset(path);
}
