/** A figure of paper parts on bones, and the three files that it becomes. */
import { Resvg } from '@resvg/resvg-js';
import { type Animation, type Armature, encodeSkeleton, type FrameEvent } from '../../src/engine/skeleton/file.ts';
import type { SheetFile } from '../../src/engine/formats.ts';
import { at, toSvg } from '../draw.ts';
import { pack } from '../pack.ts';
import { toWebp } from '../raster.ts';
import { bake } from './bake.ts';
import { bonesOf, type Motion, rate, type Rig } from './rig.ts';

/** A piece of paper on a bone, drawn around the joint; of several pictures one shows. */
export interface Part {
  name: string;
  bone: string;
  pictures: string[];
  /** At rest; 1 if it isn't said. */
  alpha?: number;
  /** Light that is added to what lies below. */
  glow?: boolean;
  /** How finely it is painted, compared with the others: soft things need fewer pixels. */
  fine?: number;
}

export interface Figure {
  rig: Rig;
  /** From the back to the front. */
  parts: Part[];
  motions: Record<string, Motion>;
  /** What events with an empty text tell, by animation and event; without a word here they aren't told. */
  texts?: Record<string, Record<string, string>>;
  /** Pixels of the sheet for one of the figure's own. */
  density: number;
}

/** Figures with the same bones and parts share their motions: each is written down once. */
const baked = new WeakMap<Motion, Map<string, Animation>>();

function animationsOf({ rig, parts, motions, texts }: Figure): Record<string, Animation> {
  const slots = parts.map(({ name, alpha = 1 }) => ({ name, alpha }));
  const build = JSON.stringify([rig.map(({ parent, rest, loose }) => [parent, rest, loose]), slots]);
  return Object.fromEntries(Object.entries(motions).map(([name, motion]) => {
    const known = baked.get(motion) ?? new Map<string, Animation>();
    const made = known.get(build) ?? bake(rig, slots, motion);
    baked.set(motion, known.set(build, made));
    return [name, { ...made, events: made.events.flatMap(event => toldBy(event, texts?.[name])) }];
  }));
}

function toldBy(event: FrameEvent, texts: Record<string, string> = {}): FrameEvent[] {
  if (event.texts[0] !== '') return [event];
  return texts[event.name] ? [{ ...event, texts: [texts[event.name]] }] : [];
}

/** A picture in the sheet: its box in the sheet's pixels, as it lies around the joint. */
interface Piece {
  svg: string;
  frame: string;
  density: number;
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Room around each piece, for its soft edges. */
const rim = 1;

function measure(svg: string, frame: string, density: number): Piece {
  const box = new Resvg(`<svg xmlns="http://www.w3.org/2000/svg">${svg}</svg>`, { font: { loadSystemFonts: false } }).getBBox();
  if (!box) throw new Error(`Nothing is drawn in ${frame}`);
  const [x, y] = [Math.floor(box.x * density) - rim, Math.floor(box.y * density) - rim];
  const width = Math.ceil((box.x + box.width) * density) + rim - x;
  const height = Math.ceil((box.y + box.height) * density) + rim - y;
  return { svg, frame, density, x, y, width, height };
}

/** The different pictures by their drawing: what both arms wear is painted once. */
function piecesOf({ parts, density }: Figure): Map<string, Piece> {
  const pieces = new Map<string, Piece>();
  for (const { name, pictures, fine = 1 } of parts) {
    pictures.forEach((svg, index) => pieces.has(svg) || pieces.set(svg, measure(svg, name + (index || ''), density * fine)));
  }
  return pieces;
}

/** The file with this ending: `_ske.dbbin`, `_tex.json` or `_tex.png`. */
export async function fileOf(figure: Figure, name: string, ending: string): Promise<Uint8Array> {
  const pieces = piecesOf(figure);
  if (ending === '_ske.dbbin') return encodeSkeleton({ armatures: { [name]: armatureOf(figure, pieces) } });
  const list = [...pieces.values()];
  const { boxes, width, height } = pack(list);
  if (ending === '_tex.json') {
    const frames = Object.fromEntries(list.map(({ frame }, index) => [frame, boxes[index]]));
    return Buffer.from(JSON.stringify({ frames } satisfies SheetFile));
  }
  const body = list.map(({ svg, x, y, density }, index) => at(boxes[index][0] - x, boxes[index][1] - y, svg,
    `scale(${density})`)).join('');
  return toWebp(toSvg({ width, height, body }));
}

function armatureOf(figure: Figure, pieces: Map<string, Piece>): Armature {
  const { rig, parts } = figure;
  const slots = parts.map(({ name, bone, alpha = 1, glow, pictures }) => ({
    name, bone: rig.findIndex(one => one.name === bone), alpha, ...glow && { glow },
    pictures: pictures.map(svg => {
      const { frame, x, y, density } = pieces.get(svg)!;
      return { frame, x: x / density, y: y / density, scale: 1 / density };
    }),
  }));
  return { rate, bones: bonesOf(rig), slots, animations: animationsOf(figure) };
}
