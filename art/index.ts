/** Everything that is painted, by the path at which the game asks for it. */
import type { ResourceFile, ResourceRow, SheetFile } from '../src/engine/formats.ts';
import { at, toSvg } from './draw.ts';
import { pack } from './pack.ts';
import { pictureOf } from './pictures.ts';
import { toJpeg, toPng } from './raster.ts';

/** Paints the file at a path relative to the resource folder; undefined where nothing paints such a path. */
export async function paint(path: string, resources: ResourceFile): Promise<Uint8Array | undefined> {
  const [, stem, ending] = /^assets\/(.+)\.(\w+)$/.exec(path) ?? [];
  if (!stem) return;
  const row = rowOf(`assets/${stem}.json`, resources);
  if (row?.type === 'sheet') return paintSheet(stem, ending, row.frames ?? []);
  if (ending === 'png') return toPng(toSvg(pictureOf(stem)));
  if (ending === 'jpg') return toJpeg(toSvg(pictureOf(stem)));
}

const rowOf = (url: string, { resources }: ResourceFile): ResourceRow | undefined =>
  Object.values(resources).find(row => row.url === url);

/** All pictures of a sheet drawn into one; its JSON says where each lies. */
async function paintSheet(stem: string, ending: string, names: string[]): Promise<Uint8Array> {
  const pictures = names.map(pictureOf);
  const { boxes, width, height } = pack(pictures);
  if (ending === 'png') {
    const body = pictures.map((picture, index) => at(boxes[index][0], boxes[index][1], picture.body)).join('');
    return toPng(toSvg({ width, height, body }));
  }
  const file: SheetFile = { file: `${stem.split('/').pop()}.png`, frames: {}, grids: {} };
  names.forEach((name, index) => {
    file.frames[name] = boxes[index];
    const { grid } = pictures[index];
    if (grid) file.grids![name] = grid;
  });
  return Buffer.from(JSON.stringify(file));
}

/** Every path that the production build paints. */
export function catalogue({ resources }: ResourceFile): string[] {
  return Object.values(resources).filter(row => row.url.startsWith('assets/'))
    .flatMap(({ url, type }) => type === 'sheet' || type === 'font' ? [url, url.replace(/\w+$/, 'png')] : [url]);
}
