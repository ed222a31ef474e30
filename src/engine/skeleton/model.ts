/** Armatures made ready for drawing: what all displays of one share. */
import { Rectangle, Texture } from 'pixi.js';
import type { Box, SheetFile } from '../formats.ts';
import { type Animation, type Armature, type FrameEvent, type LineKind, type SlotPicture, units } from './file.ts';

export interface Model {
  armature: Armature;
  /** By slot, in the order of its pictures. */
  textures: Texture[][];
  /** The bone that carries each slot. */
  slotBones: Int16Array;
  movements: Map<string, Movement>;
  /** Every value of a figure at rest: five for each bone, then two for each slot. */
  rest: Float32Array;
}

/** An animation, its lines resolved to their places among a figure's values. */
export interface Movement {
  name: string;
  /** Milliseconds of one pass. */
  duration: number;
  frames: number;
  blend: number;
  places: Uint16Array;
  units: Float32Array;
  /** 1 for lines that glide from frame to frame, 0 for those that jump. */
  glides: Uint8Array;
  values: Int16Array;
  /** By the milliseconds into a pass at which they are due. */
  events: (FrameEvent & { time: number })[];
}

const kinds = Object.keys(units) as LineKind[];
const boneValues = 5;

export function prepare(armature: Armature, sheet: SheetFile, picture: Texture): Model {
  const { bones, slots, rate } = armature;
  const place = ([kind, index]: [LineKind, number]) => {
    const at = kinds.indexOf(kind);
    return at < boneValues ? index * boneValues + at : bones.length * boneValues + index * 2 + at - boneValues;
  };
  const movements = Object.entries(armature.animations).map(([name, animation]): [string, Movement] => [name, {
    name,
    duration: (animation.frames - 1) * 1000 / rate,
    frames: animation.frames,
    blend: animation.blend,
    places: Uint16Array.from(animation.lines, place),
    units: Float32Array.from(animation.lines, ([kind]) => units[kind]),
    glides: Uint8Array.from(animation.lines, ([kind]) => kind === 'picture' ? 0 : 1),
    values: animation.values,
    events: timed(animation, rate),
  }]);
  return {
    armature,
    textures: slots.map(slot => slot.pictures.map(one => cut(one, sheet, picture))),
    slotBones: Int16Array.from(slots, slot => slot.bone),
    movements: new Map(movements),
    rest: Float32Array.from([...bones.flatMap(bone => bone.rest), ...slots.flatMap(slot => [slot.alpha, 0])]),
  };
}

const timed = ({ events }: Animation, rate: number) =>
  events.map(event => ({ ...event, time: (event.frame - 1) * 1000 / rate })).toSorted((a, b) => a.time - b.time);

/** The part of the sheet that a slot shows; its trim says where it is drawn, so that the sprite needs no anchor. */
function cut({ frame, x, y, scale }: SlotPicture, sheet: SheetFile, { source }: Texture): Texture {
  const box: Box | undefined = sheet.frames[frame] as Box | undefined;
  if (!box) throw new Error(`The sheet of a skeleton has no picture "${frame}"`);
  const [left, top, width, height] = box;
  const place = new Rectangle(x, y, width * scale, height * scale);
  const texture = new Texture({ source, frame: new Rectangle(left, top, width, height), orig: place, trim: place });
  // The frame never changes: without this, the picture would keep every figure that was ever cut from it.
  source.off('resize', texture.update, texture);
  return texture;
}
