/** Everything that is painted, by the path at which the game asks for it. */
import type { ResourceFile, SheetFile } from '../src/engine/formats.ts';
import { at, toSvg, type Picture } from './draw.ts';
import { pack } from './pack.ts';
import { pictureOf } from './pictures.ts';
import { toJpeg, toPng } from './raster.ts';
import { paintClip } from './recipes/effects.ts';
import { paintNumbers } from './recipes/numbers.ts';

/** Many pictures in one, and the table that says where each lies. */
interface Plate {
  picture: Picture;
  table: object;
}

/** Paints the file at a path relative to the resource folder; undefined where nothing paints such a path. */
export async function paint(path: string, resources: ResourceFile): Promise<Uint8Array | undefined> {
  const [, stem, ending] = /^assets\/(.+)\.(\w+)$/.exec(path) ?? [];
  if (!stem) return;
  if (stem.startsWith('audio/')) return (await import('./sound/index.ts')).sound(path);
  if (stem.startsWith('model/')) return (await import('./puppet/index.ts')).puppet(path);
  const plate = plateOf(stem, resources);
  if (ending === 'png') return toPng(toSvg(plate?.picture ?? pictureOf(`${stem}.png`)));
  if (ending === 'jpg') return toJpeg(toSvg(pictureOf(`${stem}.jpg`)));
  if (plate) return Buffer.from(JSON.stringify(plate.table));
}

function plateOf(stem: string, { resources }: ResourceFile): Plate | undefined {
  const [folder, ...rest] = stem.split('/');
  const name = rest.at(-1)!;
  const file = `${name}.png`;
  if (folder === 'fonts') return paintNumbers(name, file);
  if (folder === 'effect') return paintClip(name, file);
  const row = Object.values(resources).find(({ url, type }) => type === 'sheet' && url === `assets/${stem}.json`);
  return row && paintSheet(row.frames ?? [], file);
}

function paintSheet(names: string[], file: string): Plate {
  const pictures = names.map(pictureOf);
  const { boxes, width, height } = pack(pictures);
  const table: SheetFile = { file, frames: {}, grids: {} };
  const body = pictures.map((picture, index) => {
    table.frames[names[index]] = boxes[index];
    if (picture.grid) table.grids![names[index]] = picture.grid;
    return at(boxes[index][0], boxes[index][1], picture.body);
  }).join('');
  return { picture: { width, height, body }, table };
}

/** Every path that the production build paints. */
export function catalogue({ resources }: ResourceFile): string[] {
  return Object.values(resources).filter(row => row.url.startsWith('assets/'))
    .flatMap(({ url, type }) => type === 'sheet' || type === 'font' ? [url, url.replace(/\w+$/, 'png')] : [url]);
}
