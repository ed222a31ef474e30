/** Names the files of the resource folder after what is in them, so that they may be cached for ever. */
import { createHash } from 'node:crypto';
import { extname } from 'node:path';

/** These are asked for by their own names: what the operator edits, and a text font, which browsers fetch themselves. */
const isKept = (path: string) => path.startsWith('config/global/') || path.endsWith('.ttf');
const isMap = (path: string) => path.endsWith('_version.json');

/** Files by path, as they are and as they are published. The version map then tells the client which is which. */
export function publish(files: ReadonlyMap<string, Uint8Array>): Map<string, Uint8Array> {
  const published = new Map<string, Uint8Array>();
  const names: Record<string, string> = {};
  const nameOf = nameGiver();
  for (const [path, content] of files) {
    if (isMap(path)) continue;
    if (isKept(path)) {
      published.set(path, content);
      continue;
    }
    const folder = /^(assets|config)\//.exec(path)?.[0] ?? '';
    const key = path.slice(folder.length);
    const name = nameOf(content);
    if ((names[key] ??= name) !== name) throw new Error(`The version map can't tell assets/${key} from config/${key}`);
    published.set(folder + name + extname(path), content);
  }
  const map = Buffer.from(JSON.stringify(names));
  for (const path of files.keys()) if (isMap(path)) published.set(path, map);
  return published;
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
