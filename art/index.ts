/** The catalogue of everything that is painted: asked by path, as the game asks for its files. */
import type { ResourceFile, SheetFile } from '../src/engine/formats.ts';
import { login } from './backgrounds.ts';
import { at, toSvg, type Picture } from './draw.ts';
import { kit } from './kit.ts';
import { pack } from './pack.ts';
import { toJpeg, toPng } from './raster.ts';

/** The recipes by name: a frame of a sheet, or a file without its ending. */
const pictures: Record<string, Picture> = { ...kit, loginbg: login };

/** All pictures of a sheet drawn into one, and where each lies. */
function sheet(names: string[]) {
  const parts = names.map(name => pictures[name]);
  const { boxes, width, height } = pack(parts);
  const body = parts.map((part, index) => at(boxes[index][0], boxes[index][1], part.body)).join('');
  return { parts, boxes, whole: { width, height, body } };
}

/** Paints the file at a path relative to the resource folder; undefined where nothing paints such a path. */
export async function paint(path: string, { resources }: ResourceFile): Promise<Uint8Array | undefined> {
  const [, folder, name, type] = /^(assets\/.*?)([^/]+)\.(\w+)$/.exec(path) ?? [];
  const row = Object.values(resources).find(one => one.url === `${folder}${name}.json` && one.type === 'sheet');
  if (row?.frames) {
    const { parts, boxes, whole } = sheet(row.frames);
    if (type === 'png') return toPng(toSvg(whole));
    const file: SheetFile = { file: `${name}.png`, frames: {}, grids: {} };
    row.frames.forEach((frame, index) => {
      file.frames[frame] = boxes[index];
      const { grid } = parts[index];
      if (grid) file.grids![frame] = grid;
    });
    return Buffer.from(JSON.stringify(file));
  }
  if (name in pictures) return (type === 'jpg' ? toJpeg : toPng)(toSvg(pictures[name]));
}
