/** Painted files on demand: each is painted when first asked for and kept until its recipe changes. */
import { execFile } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { basename, dirname, resolve } from 'node:path';
import { promisify } from 'node:util';
import type { ResourceFile } from '../src/engine/formats.ts';
import { cacheFolder, root, writeWhole } from './folders.ts';
import { textsOfBlows } from './tables.ts';

/** What sounds are made by: heroes speak as they look. */
const isForSounds = (file: string) => /^(sound|puppet.(hero.look|lots)\b)/.test(file);

/** Changes with every line of the recipes that are meant. */
function digestOf(isMeant: (file: string) => boolean): string {
  const hash = createHash('sha256');
  const files = readdirSync(import.meta.dirname, { recursive: true, encoding: 'utf8' });
  for (const file of files.filter(name => /(?<!\.test)\.ts$/.test(name) && isMeant(name)).sort()) {
    hash.update(file).update(readFileSync(resolve(import.meta.dirname, file)));
  }
  return hash.digest('hex');
}

const table = 'default.res.json';

/** Taken before a recipe is loaded: what an older one paints never passes for the work of one that changed meanwhile. */
const digests = { heard: digestOf(isForSounds), seen: digestOf(file => !file.startsWith('sound')) };

/** The table of resources changes with the names of the files in the folder too, a hero's skeleton with the effects of his skills. */
function keyOf(path: string): string {
  const hash = createHash('sha256').update(path.startsWith('assets/audio/') ? digests.heard : digests.seen);
  if (path === table) hash.update(readdirSync(resolve(root, 'resource/config'), { recursive: true, encoding: 'utf8' }).sort().join());
  if (/^assets\/model\/hero\/.*_ske/.test(path)) hash.update(textsOfBlows());
  return hash.digest('hex').slice(0, 12);
}

const painting = new Map<string, Promise<Uint8Array | undefined>>();

export const readResources = async (): Promise<ResourceFile> => JSON.parse(`${Buffer.from((await serveAsset(table))!)}`);

/** What skins can show by a name. */
export const pictureNames = async (): Promise<string[]> =>
  Object.entries((await readResources()).resources).flatMap(([key, { frames = [] }]) => [key, ...frames]);

/** The painted file at a path relative to the resource folder, or the table of resources; undefined where nothing paints it. */
export function serveAsset(asked: string): Promise<Uint8Array | undefined> {
  // Both kinds of sound file hold the same bytes.
  const path = asked.replace(/audio\/ogg\/(.+)\.ogg$/, 'audio/$1.m4a');
  const running = painting.get(path) ?? fetchOrPaint(path).finally(() => painting.delete(path));
  painting.set(path, running);
  return running;
}

async function fetchOrPaint(path: string): Promise<Uint8Array | undefined> {
  if (path !== table && !path.startsWith('assets/') || path.includes('..')) return;
  const file = resolve(cacheFolder, `${path}.${keyOf(path)}`);
  try {
    return readFileSync(file);
  } catch { /* not painted yet */ }
  const content = path.startsWith('assets/audio/music/') ? await paintApart(path)
    : await (await import('./index.ts')).paint(path);
  if (content) keep(file, content);
  return content;
}

/** A piece of music takes seconds, in which the server must go on answering. */
async function paintApart(path: string): Promise<Uint8Array | undefined> {
  const run = promisify(execFile);
  const { stdout } = await run(process.execPath, ['--import', 'tsx', 'art/apart.ts', path],
    { cwd: root, encoding: 'buffer', maxBuffer: 2 ** 26 });
  return stdout.length ? stdout : undefined;
}

/** In place of what older recipes painted. */
function keep(file: string, content: Uint8Array) {
  const folder = dirname(file);
  const stem = basename(file).replace(/\w+$/, '');
  const names = existsSync(folder) ? readdirSync(folder) : [];
  for (const old of names) if (old.startsWith(stem)) rmSync(resolve(folder, old), { force: true });
  writeWhole(file, content);
}
