/** Everything that is made from recipes, by the path at which the game asks for it. */
import type { SheetFile } from '../src/engine/formats.ts';
import { toSvg } from './draw.ts';
import { dense, pack, type Plate } from './pack.ts';
import { pictureOf } from './pictures.ts';
import { toBackground, toWebp } from './raster.ts';
import { puppet } from './puppet/index.ts';
import { paintClip } from './recipes/effects.ts';
import { mapFile } from './recipes/land/ground.ts';
import { paintNumbers } from './recipes/numbers.ts';
import { allSheets } from './register.ts';
import { resourceTable } from './resources.ts';
import { sound } from './sound/index.ts';
import { titleFont, titleFontPaths } from './titleFont.ts';

/** Paints the file at a path relative to the resource folder; undefined where nothing paints such a path. */
export async function paint(path: string): Promise<Uint8Array | undefined> {
  if (path === 'default.res.json') return Buffer.from(JSON.stringify(resourceTable()));
  const [, stem, ending] = /^assets\/(.+)\.(\w+)$/.exec(path) ?? [];
  if (!stem) return;
  if (titleFontPaths.includes(path)) return titleFont(path);
  if (stem.startsWith('audio/')) return sound(path);
  if (stem.startsWith('model/')) return puppet(path);
  if (stem.startsWith('map/') && ending === 'json') return mapFile(stem.split('/')[1]);
  const plate = plateOf(stem);
  if (ending === 'webp') return plate && toWebp(toSvg(plate.picture));
  // Whatever the ending says: browsers look at the bytes.
  if (ending === 'png') {
    const picture = plate?.picture ?? pictureOf(`${stem}.png`);
    return toWebp(toSvg(picture), /^effect\/(fight|packin)\//.test(stem), picture.part);
  }
  if (ending === 'jpg') {
    const picture = pictureOf(`${stem}.jpg`);
    return toBackground(toSvg(picture), picture.part, picture.quality);
  }
  if (plate) return Buffer.from(JSON.stringify(plate.table));
}

function plateOf(stem: string): Plate | undefined {
  const [folder, ...rest] = stem.split('/');
  const name = rest.at(-1)!;
  if (folder === 'effect') return paintClip(name);
  if (folder === 'fonts') return dense(paintNumbers(name));
  const sheet = folder === 'ui' && allSheets().get(stem.slice(3));
  return sheet ? dense(paintSheet(Object.keys(sheet))) : undefined;
}

function paintSheet(names: string[]): Plate {
  const pictures = names.map(pictureOf);
  const { boxes, width, height } = pack(pictures);
  const table: SheetFile = { frames: {}, grids: {} };
  const body = pictures.map((picture, index) => {
    table.frames[names[index]] = boxes[index];
    if (picture.grid) table.grids![names[index]] = picture.grid;
    // What is drawn far beyond its edge would show beside its neighbour.
    const [x, y, ...size] = boxes[index];
    const [w, h] = size.map(one => one + 2);
    return `<svg x="${x - 1}" y="${y - 1}" width="${w}" height="${h}" viewBox="-1 -1 ${w} ${h}">${picture.body}</svg>`;
  }).join('');
  return { picture: { width, height, body }, table };
}
