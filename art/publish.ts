/** Names the files of the resource folder after what is in them, so that they may be cached for ever. */
import { createHash } from 'node:crypto';
import { extname } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { ResourceFile, ResourceRow } from '../src/engine/formats.ts';

/** These are asked for by their own names: what the operator edits, and a text font, which browsers fetch themselves. */
const isKept = (path: string) => path.startsWith('config/global/') || path.endsWith('.ttf');
/** Servers compress texts by themselves; pictures and sounds are compressed already. */
const isPacked = (path: string) => path.endsWith('.dbbin');
const isMap = (path: string) => path.endsWith('_version.json');

/** What a row of default.res.json stands for: tables of pictures have these beside them. */
export const filesOf = ({ url, type }: ResourceRow): string[] =>
  type === 'sheet' || type === 'font' ? [url, url.replace(/\w+$/, 'webp')] : [url];

/**
 * The tables that the game loads together: before the city shows, and with the features. Those of the login come one by one, as soon
 * as they can.
 */
export function tablesTogether({ groups, resources }: ResourceFile): Set<string>[] {
  const forCity = Object.entries(groups).flatMap(([group, keys]) => ['preload', 'features'].includes(group) ? [] : keys);
  return [forCity, groups.features].map(keys =>
    new Set(keys.map(key => resources[key].url).filter(path => /\.(json|fnt)$/.test(path))));
}

/** What the login's first picture is made of. */
export function filesForLogin({ groups, resources }: ResourceFile): string[] {
  return ['default.res.json', ...groups.preload.flatMap(key => filesOf(resources[key]))];
}

interface Published {
  /** The files by their new paths. */
  published: Map<string, Uint8Array>;
  /** The new path of each that has one of its own. */
  paths: Map<string, string>;
}

/**
 * Gives files their published names; tables that come `together` become parts of one in each folder. The version map then tells the
 * client which is which.
 */
export function publish(files: ReadonlyMap<string, Uint8Array>, together: readonly ReadonlySet<string>[] = []): Published {
  const published = new Map<string, Uint8Array>();
  const paths = new Map<string, string>();
  const add = (path: string, name: string, content: Uint8Array) => {
    paths.set(path, name);
    published.set(name, content);
  };
  const names: Record<string, string> = {};
  const nameOf = nameGiver();
  const tell = (key: string, name: string) => {
    if ((names[key] ??= name) !== name) throw new Error(`The version map can't tell assets/${key} from config/${key}`);
  };
  const joined = together.map((): Record<string, Record<string, unknown>> => ({}));
  for (const [path, content] of files) {
    if (isMap(path)) continue;
    if (isKept(path)) {
      add(path, path, content);
      continue;
    }
    const folder = /^(assets|config)\//.exec(path)?.[0] ?? '';
    const key = path.slice(folder.length);
    const group = together.findIndex(paths => paths.has(path));
    if (group >= 0) {
      (joined[group][folder] ??= {})[key] = JSON.parse(new TextDecoder().decode(content));
      continue;
    }
    const sent = isPacked(path) ? gzipSync(content, { level: 9 }) : content;
    const name = nameOf(sent);
    tell(key, name);
    add(path, folder + name + extname(path), sent);
  }
  for (const [folder, tables] of joined.flatMap(Object.entries<Record<string, unknown>>)) {
    const content = Buffer.from(JSON.stringify(tables));
    const file = `${nameOf(content)}.json`;
    published.set(folder + file, content);
    for (const key of Object.keys(tables)) tell(key, `${file}#${key.slice(0, -extname(key).length)}`);
  }
  const map = Buffer.from(JSON.stringify(names));
  for (const path of files.keys()) if (isMap(path)) published.set(path, map);
  return { published, paths };
}

/** Names have up to eight digits of a content's digest: the next eight, if other content has the first already. */
function nameGiver(): (content: Uint8Array) => string {
  const digests = new Map<string, string>();
  return content => {
    const digest = createHash('sha256').update(content).digest('hex');
    const names = digest.match(/.{8}/g)!.map(digits => Number.parseInt(digits, 16).toString(16));
    const name = names.find(one => (digests.get(one) ?? digest) === digest)!;
    digests.set(name, digest);
    return name;
  };
}
