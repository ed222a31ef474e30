/** What a page's script holds in memory. */
import type { Page } from 'playwright-core';

interface Snapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]] } };
  nodes: number[];
}

/** The browser keeps these for itself: how much code it compiles, and when, is up to it. */
const ofTheBrowser = ['code', 'hidden', 'native'];

/** In kilobytes, without the code that the browser compiles, which changes by megabytes from one minute to the next. */
async function heapOf(page: Page): Promise<number> {
  const profiler = await page.context().newCDPSession(page);
  const parts: string[] = [];
  profiler.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => void parts.push(chunk));
  await profiler.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false });
  await profiler.detach();
  const { snapshot: { meta }, nodes } = JSON.parse(parts.join('')) as Snapshot;
  const [type, size] = ['type', 'self_size'].map(field => meta.node_fields.indexOf(field));
  const skipped = new Set(ofTheBrowser.map(name => meta.node_types[0].indexOf(name)));
  let bytes = 0;
  for (let at = 0; at < nodes.length; at += meta.node_fields.length) if (!skipped.has(nodes[at + type])) bytes += nodes[at + size];
  return bytes / 1024;
}

export interface Growth {
  kilobytes: number;
  textures: number;
}

/** How much more a page holds after its second call than after the first; each answers how many textures are left. */
export async function growthBetween(page: Page, first: () => Promise<number>, second: () => Promise<number>): Promise<Growth> {
  const textures = [await first()];
  const before = await heapOf(page);
  textures.push(await second());
  return { kilobytes: await heapOf(page) - before, textures: textures[1] - textures[0] };
}
