/** The inside of a skeleton file: a head in JSON, and behind it the movements as one table of short whole numbers. */

export interface SkeletonFile {
  armatures: Record<string, Armature>;
}

/** A figure: bones that move, and the pictures that hang on them. */
export interface Armature {
  /** Frames a second of all its animations. */
  rate: number;
  /** Parents stand before their children. */
  bones: Bone[];
  /** In drawing order. */
  slots: Slot[];
  animations: Record<string, Animation>;
}

export interface Bone {
  name: string;
  /** The parent's index; -1 for one that hangs on nothing. */
  parent: number;
  /** At rest, relative to the parent: x, y, rotation in radians, scale x, scale y. */
  rest: [x: number, y: number, rotation: number, scaleX: number, scaleY: number];
  /** Hidden, with all that hangs on it, until it is shown by name. */
  hidden?: boolean;
}

export interface Slot {
  name: string;
  /** The index of the bone that carries it. */
  bone: number;
  /** What it can show; the first one at rest. */
  pictures: SlotPicture[];
  /** At rest. */
  alpha: number;
  /** Light that is added to what lies below. */
  glow?: boolean;
}

/** A frame of the sheet, and where it lies from its bone. */
export interface SlotPicture {
  frame: string;
  x: number;
  y: number;
  /** The size of one of its pixels. */
  scale: number;
}

export interface Animation {
  /** The last frame is where a pass ends; loops end as they begin. */
  frames: number;
  /** Milliseconds in which it takes over from the animation before. */
  blend: number;
  /** What moves: a value of a bone or a slot, by its index. Everything else rests. */
  lines: [kind: LineKind, index: number][];
  /** Row by row, a frame each: the value of every line, in the line's unit. */
  values: Int16Array;
  events: FrameEvent[];
}

/** What is told when a frame (from 1) is reached. */
export interface FrameEvent {
  frame: number;
  name: string;
  numbers: number[];
  texts: string[];
}

/** The size of one step of a value. The first five belong to bones, in the order of `rest`; the others to slots. */
export const units = { x: 1 / 16, y: 1 / 16, rotation: 1 / 2048, scaleX: 1 / 2048, scaleY: 1 / 2048, alpha: 1 / 256, picture: 1 };
export type LineKind = keyof typeof units;

/** The first four bytes, "PUP2". */
const mark = 0x32505550;
const start = 12;

/** A table as it is written: line after line, by how much each frame differs from the one before. It compresses to a third less. */
function toSteps(values: Int16Array, lines: number): Int16Array {
  const frames = values.length / lines;
  return values.map((_, place) => {
    const [line, frame] = [Math.floor(place / frames), place % frames];
    const value = values[frame * lines + line];
    return frame ? value - values[(frame - 1) * lines + line] : value;
  });
}

function fromSteps(steps: Int16Array, lines: number): Int16Array {
  const values = new Int16Array(steps.length);
  for (let line = 0, place = 0; line < lines; line++) {
    for (let at = line, value = 0; at < steps.length; at += lines) values[at] = value += steps[place++];
  }
  return values;
}

export function encodeSkeleton({ armatures }: SkeletonFile): Uint8Array {
  const tables: Int16Array[] = [];
  const head = JSON.stringify({ armatures }, function (this: Animation, _, value) {
    return value instanceof Int16Array ? tables.push(toSteps(value, this.lines.length)) && value.length : value;
  });
  const text = new TextEncoder().encode(head + ' '.repeat(new TextEncoder().encode(head).length & 1));
  const bytes = new Uint8Array(start + text.length + 2 * tables.reduce((sum, table) => sum + table.length, 0));
  bytes.set(text, start);
  let end = start + text.length;
  for (const table of tables) {
    bytes.set(new Uint8Array(table.buffer, table.byteOffset, table.byteLength), end);
    end += table.byteLength;
  }
  const view = new DataView(bytes.buffer);
  view.setUint32(0, mark, true);
  view.setUint32(8, text.length, true);
  view.setUint32(4, checksum(bytes), true);
  return bytes;
}

/** Reads a file; throws if it is none, or not as it was written. */
export function decodeSkeleton(data: ArrayBuffer | Uint8Array): SkeletonFile {
  let bytes = data instanceof Uint8Array ? data : new Uint8Array(data);
  if (bytes.byteOffset & 1) bytes = bytes.slice();
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  if (bytes.length < start || view.getUint32(0, true) !== mark) throw new Error('This is no skeleton file');
  if (view.getUint32(4, true) !== checksum(bytes)) throw new Error('The skeleton file is damaged');
  let end = start + view.getUint32(8, true);
  const file: SkeletonFile = JSON.parse(new TextDecoder().decode(bytes.subarray(start, end)));
  for (const { animations } of Object.values(file.armatures)) {
    for (const animation of Object.values(animations)) {
      const length = animation.values as unknown as number;
      animation.values = fromSteps(new Int16Array(bytes.buffer, bytes.byteOffset + end, length), animation.lines.length);
      end += 2 * length;
    }
  }
  return file;
}

/** Of everything behind itself. */
function checksum(bytes: Uint8Array): number {
  let sum = bytes.length;
  for (let i = 8; i < bytes.length; i++) sum = Math.imul(sum ^ bytes[i], 0x01000193);
  return sum >>> 0;
}
