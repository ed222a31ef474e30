/** Bones, and motions written as poses. */
import type { Bone } from '../../src/engine/skeleton/file.ts';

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
  /** By the share of the time. What a text leaves open, the figure tells. */
  events?: [share: number, name: string, ...data: (number | string)[]][];
}

export type Rig = Joint[];

export const rate = 30;
const neutral = [0, 0, 0, 1, 1];

export function bonesOf(rig: Rig): Bone[] {
  return rig.map(({ name, parent, rest: [x, y, turn = 0], scale = 1, hidden }) => ({
    name, parent: rig.findIndex(one => one.name === parent), rest: [x, y, turn, scale, scale], ...hidden && { hidden },
  }));
}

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
