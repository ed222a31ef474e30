/** Bones and how they move: motions are written as poses; what hangs loose follows by itself. */
import { type Animation, type Bone, type FrameEvent, type LineKind, units } from '../../src/engine/skeleton/file.ts';

export interface Joint {
  name: string;
  parent?: string;
  /** At rest, from the parent: x, y, and the turn in radians, clockwise. */
  rest: [x: number, y: number, turn?: number];
  scale?: number;
  hidden?: boolean;
  /** It hangs from its parent, swings and trails. */
  loose?: Loose;
}

export interface Loose {
  /** From the joint to the middle of what hangs there: long things swing slowly. */
  length: number;
  /** How strongly it is drawn back to rest, and how soon it calms down. */
  stiff?: number;
  calm?: number;
  /** How far it turns along with its parent; 0 hangs straight down. */
  along?: number;
}

/** What a bone does beyond its rest: shift, turn, and stretch as factors. */
export type Shift = [x?: number, y?: number, turn?: number, wide?: number, tall?: number];

/** One moment of a motion: bones by name, and slots that change their strength or their picture. */
export interface Pose {
  bones: Record<string, Shift>;
  alphas?: Record<string, number>;
  pictures?: Record<string, number>;
}

export interface Motion {
  seconds: number;
  /** The pose at a share of the time, from 0 to 1. */
  at: (share: number) => Pose;
  loop?: boolean;
  /** Air that streams past, in the push on loose parts towards the back. */
  wind?: number;
  /** Milliseconds in which it takes over from the motion before. */
  blend?: number;
  /** By the share of the time. */
  events?: [share: number, name: string, ...numbers: number[]][];
}

export type Rig = Joint[];

export const rate = 30;
const substeps = 3;
const idle: Shift = [];
const neutral = [0, 0, 0, 1, 1];

export function bonesOf(rig: Rig): Bone[] {
  return rig.map(({ name, parent, rest: [x, y, turn = 0], scale = 1, hidden }) => ({
    name, parent: rig.findIndex(one => one.name === parent), rest: [x, y, turn, scale, scale], ...hidden && { hidden },
  }));
}

// ---- poses in time

type Ease = (share: number) => number;

export const smooth: Ease = share => share * share * (3 - 2 * share);
/** Gathers speed: for blows. */
export const rush: Ease = share => share * share * share;
/** Arrives gently. */
export const land: Ease = share => 1 - (1 - share) ** 3;

/** A pose to reach at a share of the time; what it doesn't name is at rest. */
export type Key = [share: number, bones: Record<string, Shift>, more?: Omit<Pose, 'bones'> & { ease?: Ease }];

/** A motion that goes from pose to pose. */
export function through(keys: Key[]): Motion['at'] {
  return share => {
    const next = Math.max(1, keys.findIndex(key => key[0] >= share));
    const [start, from, fromMore] = keys[next - 1];
    const [end, to, toMore] = keys[next];
    const part = Math.min(1, Math.max(0, (share - start) / (end - start)));
    const gone = (toMore?.ease ?? smooth)(part);
    const mix = (a: number, b: number) => a + (b - a) * gone;
    const bones: Record<string, Shift> = {};
    for (const name of new Set([...Object.keys(from), ...Object.keys(to)])) {
      bones[name] = neutral.map((still, i) => mix(from[name]?.[i] ?? still, to[name]?.[i] ?? still)) as Shift;
    }
    const alphas: Record<string, number> = {};
    for (const name of new Set([...Object.keys(fromMore?.alphas ?? {}), ...Object.keys(toMore?.alphas ?? {})])) {
      alphas[name] = mix(fromMore?.alphas?.[name] ?? 0, toMore?.alphas?.[name] ?? 0);
    }
    return { bones, alphas, pictures: part < .5 ? fromMore?.pictures : toMore?.pictures };
  };
}

// ---- loose parts

interface Swing {
  joint: number;
  loose: Required<Loose>;
  angle: number;
  speed: number;
  /** Where the joint was, and how it moved, a step ago. */
  x: number;
  y: number;
  moveX: number;
  moveY: number;
}

/** Where bones stand in the figure's pixels: x, y and turn. */
type Stand = [x: number, y: number, turn: number];

/** Stands of all bones in a pose; a loose one turns as its swing says. */
function stands(rig: Rig, parents: number[], pose: Pose, swings: (Swing | undefined)[]): Stand[] {
  const list: Stand[] = [];
  rig.forEach(({ name, rest }, index) => {
    const [x = 0, y = 0, turn = 0] = pose.bones[name] ?? idle;
    const [upX, upY, upTurn] = list[parents[index]] ?? [0, 0, 0];
    const [cos, sin] = [Math.cos(upTurn), Math.sin(upTurn)];
    const [ownX, ownY] = [rest[0] + x, rest[1] + y];
    const own = swings[index]?.angle ?? upTurn + (rest[2] ?? 0) + turn;
    list.push([upX + cos * ownX - sin * ownY, upY + sin * ownX + cos * ownY, own]);
  });
  return list;
}

function step(swing: Swing, [x, y]: Stand, upTurn: number, rest: number, push: number, time: number) {
  const { loose: { length, stiff, calm, along } } = swing;
  const [moveX, moveY] = [(x - swing.x) / time, (y - swing.y) / time];
  const pull = ((moveX - swing.moveX) * Math.cos(swing.angle) + (moveY - swing.moveY) * Math.sin(swing.angle)) / time / length;
  const limited = Math.max(-60, Math.min(60, pull));
  swing.speed += (stiff * (upTurn * along + rest - swing.angle) - calm * swing.speed + limited + push) * time;
  swing.angle += swing.speed * time;
  Object.assign(swing, { x, y, moveX, moveY });
}

// ---- the finished table

const kinds: LineKind[] = ['x', 'y', 'rotation', 'scaleX', 'scaleY'];

/** What a motion needs to know of a slot. */
export interface SlotAtRest {
  name: string;
  alpha: number;
}

/** Writes a motion down frame by frame. */
export function bake(rig: Rig, slots: SlotAtRest[], motion: Motion): Animation {
  const { seconds, at, loop = false, wind = 0, blend = 120, events = [] } = motion;
  const frames = Math.round(seconds * rate) + 1;
  const parents = rig.map(joint => rig.findIndex(one => one.name === joint.parent));
  const first = stands(rig, parents, at(0), []);
  const swings = rig.map(({ loose }, joint): Swing | undefined => loose && {
    joint, loose: { stiff: 60, calm: 7, along: .4, ...loose }, angle: first[parents[joint]][2] * (loose.along ?? .4) + (rig[joint].rest[2] ?? 0),
    speed: 0, x: first[joint][0], y: first[joint][1], moveX: 0, moveY: 0,
  });
  const rows: number[][] = [];
  // A loop is run until what swings has found its own rhythm.
  for (let round = loop ? -2 : 0; round <= 0; round++) {
    for (let frame = 0; frame < frames; frame++) {
      if (!round) rows.push(row(rig, slots, parents, at(frame / (frames - 1)), swings));
      if (frame === frames - 1) break;
      for (let part = 1; part <= substeps; part++) {
        const share = (frame + part / substeps) / (frames - 1);
        const now = stands(rig, parents, at(share), swings);
        const gust = wind + .8 * Math.sin(share * Math.PI * 2) + .5 * Math.sin(share * Math.PI * 4 + 1);
        for (const swing of swings) {
          if (swing) step(swing, now[swing.joint], now[parents[swing.joint]][2], rig[swing.joint].rest[2] ?? 0, gust, 1 / rate / substeps);
        }
      }
    }
  }
  if (loop) rows[frames - 1] = rows[0];
  return { frames, blend, ...table(rig, slots, rows), events: events.map(event => frameEvent(event, frames)) };
}

const frameEvent = ([share, name, ...numbers]: [number, string, ...number[]], frames: number): FrameEvent =>
  ({ frame: 1 + Math.round(share * (frames - 1)), name, numbers, texts: [] });

/** Every value of one frame: five for each bone, then two for each slot. */
function row(rig: Rig, slots: SlotAtRest[], parents: number[], pose: Pose, swings: (Swing | undefined)[]): number[] {
  const now = stands(rig, parents, pose, swings);
  const bones = rig.flatMap(({ name, rest, scale = 1 }, index) => {
    const [x = 0, y = 0, , wide = 1, tall = 1] = pose.bones[name] ?? idle;
    const turn = now[index][2] - (now[parents[index]]?.[2] ?? 0);
    return [rest[0] + x, rest[1] + y, turn, scale * wide, scale * tall];
  });
  return [...bones, ...slots.flatMap(({ name, alpha }) => [pose.alphas?.[name] ?? alpha, pose.pictures?.[name] ?? 0])];
}

/** Keeps only the lines in which something happens. */
function table(rig: Rig, slots: SlotAtRest[], rows: number[][]): Pick<Animation, 'lines' | 'values'> {
  const bones = bonesOf(rig);
  const lines: Animation['lines'] = [];
  const columns: Int16Array[] = [];
  const add = (kind: LineKind, index: number, column: number, rest: number) => {
    const steps = rows.map(values => Math.round(values[column] / units[kind]));
    if (steps.some(value => Math.abs(value) > 32767)) throw new Error(`A value of ${kind} is out of range`);
    if (steps.every(value => value === Math.round(rest / units[kind]))) return;
    lines.push([kind, index]);
    columns.push(Int16Array.from(steps));
  };
  bones.forEach((bone, index) => kinds.forEach((kind, place) => add(kind, index, index * 5 + place, bone.rest[place])));
  slots.forEach(({ alpha }, index) => {
    add('alpha', index, bones.length * 5 + index * 2, alpha);
    add('picture', index, bones.length * 5 + index * 2 + 1, 0);
  });
  const values = new Int16Array(rows.length * columns.length);
  columns.forEach((column, place) => column.forEach((value, frame) => values[frame * columns.length + place] = value));
  return { lines, values };
}
