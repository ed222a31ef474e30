/** A figure of paper parts on bones, and the three files that it becomes. */
import { Resvg } from '@resvg/resvg-js';
import type { Animation, Armature } from '../../src/engine/skeleton/file.ts';
import { encodeSkeleton } from '../../src/engine/skeleton/file.ts';
import type { Box, SheetFile } from '../../src/engine/formats.ts';
import { at, toSvg } from '../draw.ts';
import { pack } from '../pack.ts';
import { toPng } from '../raster.ts';
import { bake, bonesOf, type Motion, rate, type Rig } from './rig.ts';

/** A piece of paper on a bone, drawn around the joint; of several pictures one shows. */
export interface Part {
  name: string;
  bone: string;
  pictures: string[];
  /** At rest; 1 if it isn't said. */
  alpha?: number;
  /** Light that is added to what lies below. */
  glow?: boolean;
}

export interface Figure {
  rig: Rig;
  /** From the back to the front. */
  parts: Part[];
  animations: Record<string, Animation>;
  /** Pixels of the sheet for one of the figure's own. */
  density: number;
}

export function bakeAll(rig: Rig, parts: Part[], motions: Record<string, Motion>): Record<string, Animation> {
  const slots = parts.map(({ name, alpha = 1 }) => ({ name, alpha }));
  return Object.fromEntries(Object.entries(motions).map(([name, motion]) => [name, bake(rig, slots, motion)]));
}

interface Piece {
  svg: string;
  frame: string;
  /** In the figure's pixels. */
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Room around each piece, for its soft edges. */
const rim = 1;

function measure(svg: string, frame: string, density: number): Piece {
  const box = new Resvg(toSvg({ width: 1, height: 1, body: svg }), { font: { loadSystemFonts: false } }).getBBox();
  if (!box) throw new Error(`Nothing is drawn in ${frame}`);
  const [x, y] = [Math.floor(box.x * density) - rim, Math.floor(box.y * density) - rim];
  const width = Math.ceil((box.x + box.width) * density) + rim - x;
  const height = Math.ceil((box.y + box.height) * density) + rim - y;
  return { svg, frame, x, y, width, height };
}

/** The file with this ending: `_ske.dbbin`, `_tex.json` or `_tex.png`. */
export async function fileOf(figure: Figure, name: string, ending: string): Promise<Uint8Array> {
  const { density, parts } = figure;
  const pieces = parts.map(part => part.pictures.map((svg, index) => measure(svg, part.name + (index || ''), density)));
  if (ending === '_ske.dbbin') return encodeSkeleton({ armatures: { [name]: armatureOf(figure, pieces) } });
  const all = pieces.flat();
  const { boxes, width, height } = pack(all);
  return ending === '_tex.json' ? sheetOf(all, boxes, name) : paint(all, boxes, width, height, density);
}

function armatureOf({ rig, parts, animations, density }: Figure, pieces: Piece[][]): Armature {
  const slots = parts.map(({ name, bone, alpha = 1, glow }, index) => ({
    name, bone: rig.findIndex(one => one.name === bone), alpha, ...glow && { glow },
    pictures: pieces[index].map(({ frame, x, y }) => ({ frame, x: x / density, y: y / density, scale: 1 / density })),
  }));
  return { rate, bones: bonesOf(rig), slots, animations };
}

function sheetOf(pieces: Piece[], boxes: Box[], name: string): Uint8Array {
  const frames = Object.fromEntries(pieces.map(({ frame }, index) => [frame, boxes[index]]));
  return Buffer.from(JSON.stringify({ file: `${name}_tex.png`, frames } satisfies SheetFile));
}

function paint(pieces: Piece[], boxes: Box[], width: number, height: number, density: number): Promise<Uint8Array> {
  const body = pieces.map(({ svg, x, y }, index) => at(boxes[index][0] - x, boxes[index][1] - y, svg, `scale(${density})`)).join('');
  return toPng(toSvg({ width, height, body }));
}
