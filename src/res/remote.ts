/** Files that the game asks for by paths of its own making, below the folder of all resources. */
import { g } from '../core/g.ts';
import type { ResourceType } from '../engine/formats.ts';
import { resources } from '../engine/resources/ResourceManager.ts';

/** Where the files lie while no table says otherwise. */
export const usualRoot = 'resource/';

/** Where a path ("assets/model/hero/…") lies. */
export function remoteAddress(path: string): string {
  return (g.GameConfig.getResRoot() ?? usualRoot) + path;
}

export function isLoaded(path: string): boolean {
  return resources.get(remoteAddress(path)) !== undefined;
}

/** Loads several files; the callback gets their contents in order, within the call if all are there, or nothing if one is missing. */
export function loadAll(files: readonly [path: string, type: ResourceType][], callback: (contents?: any[]) => void): void {
  const contents: unknown[] = [];
  let left = files.length;
  files.forEach(([path, type], index) => resources.loadAddress(remoteAddress(path), type, content => {
    contents[index] = content;
    if (!--left) callback(contents.includes(undefined) ? undefined : contents);
  }));
}
