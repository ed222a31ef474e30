/** Writes motions down frame by frame; what hangs loose follows by itself. */
import { type Animation, type FrameEvent, type LineKind, units } from '../../src/engine/skeleton/file.ts';
import { bonesOf, type Joint, type Loose, type Motion, type Pose, rate, type Rig } from './rig.ts';

/** Where a bone stands in the figure's pixels. */
type Stand = [x: number, y: number, turn: number];

/** A loose bone: how it hangs and turns, and how its joint moved a moment ago. */
interface Swing {
  index: number;
  loose: Required<Loose>;
  rest: number;
  turn: number;
  speed: number;
  x: number;
  y: number;
  moveX: number;
  moveY: number;
}

/** Loose parts are worked out in steps shorter than a frame. */
const moments = 4;

/** A figure on its way through a motion. */
class Mover {
  private readonly parents: number[];
  private readonly swings: Swing[];

  constructor(private readonly rig: Rig, private readonly motion: Motion) {
    this.parents = rig.map(joint => rig.findIndex(one => one.name === joint.parent));
    this.swings = [];
    const stands = this.stands(motion.at(0));
    this.swings = rig.flatMap((joint, index) => joint.loose ? [this.hang(joint, index, stands)] : []);
  }

  private hang({ rest: [, , rest = 0], loose }: Joint, index: number, stands: Stand[]): Swing {
    const full = { stiff: 60, calm: 7, along: .4, ...loose! };
    const [x, y] = stands[index];
    const turn = stands[this.parents[index]][2] * full.along + rest;
    return { index, loose: full, rest, turn, speed: 0, x, y, moveX: 0, moveY: 0 };
  }

  /** All bones in a pose; the loose ones as they swing. */
  private stands(pose: Pose): Stand[] {
    const list: Stand[] = [];
    const turns = new Map(this.swings.map(swing => [swing.index, swing.turn]));
    this.rig.forEach(({ name, rest }, index) => {
      const [x = 0, y = 0, turn = 0] = pose.bones[name] ?? [];
      const [upX, upY, upTurn] = list[this.parents[index]] ?? [0, 0, 0];
      const [cos, sin] = [Math.cos(upTurn), Math.sin(upTurn)];
      const [ownX, ownY] = [rest[0] + x, rest[1] + y];
      const own = turns.get(index) ?? upTurn + (rest[2] ?? 0) + turn;
      list.push([upX + cos * ownX - sin * ownY, upY + sin * ownX + cos * ownY, own]);
    });
    return list;
  }

  /** The time of one frame passes, up to a share of the motion. */
  pass(share: number): void {
    const stands = this.stands(this.motion.at(share));
    const gust = (this.motion.wind ?? 0) + .8 * Math.sin(share * Math.PI * 2) + .5 * Math.sin(share * Math.PI * 4 + 1);
    for (const swing of this.swings) this.sway(swing, stands[swing.index], stands[this.parents[swing.index]][2], gust);
  }

  /** A pendulum: it lags behind its joint, is drawn back to rest, and calms down. */
  private sway(swing: Swing, [x, y]: Stand, upTurn: number, gust: number) {
    const { loose: { length, stiff, calm, along }, rest } = swing;
    const [moveX, moveY] = [(x - swing.x) * rate, (y - swing.y) * rate];
    for (let i = 0; i < moments; i++) {
      const lag = ((moveX - swing.moveX) * Math.cos(swing.turn) + (moveY - swing.moveY) * Math.sin(swing.turn)) * rate / length;
      const draw = stiff * (upTurn * along + rest - swing.turn);
      swing.speed += (draw - calm * swing.speed + Math.max(-60, Math.min(60, lag)) + gust) / rate / moments;
      swing.turn += swing.speed / rate / moments;
    }
    Object.assign(swing, { x, y, moveX, moveY });
  }

  /** Every value of a frame: five for each bone, then two for each slot. */
  values(share: number, slots: SlotAtRest[]): number[] {
    const pose = this.motion.at(share);
    const stands = this.stands(pose);
    const bones = this.rig.flatMap(({ name, rest, scale = 1 }, index) => {
      const [x = 0, y = 0, , wide = 1, tall = 1] = pose.bones[name] ?? [];
      const turn = stands[index][2] - (stands[this.parents[index]]?.[2] ?? 0);
      return [rest[0] + x, rest[1] + y, turn, scale * wide, scale * tall];
    });
    return [...bones, ...slots.flatMap(({ name, alpha }) => [pose.alphas?.[name] ?? alpha, pose.pictures?.[name] ?? 0])];
  }
}

/** What a motion needs to know of a slot. */
export interface SlotAtRest {
  name: string;
  alpha: number;
}

export function bake(rig: Rig, slots: SlotAtRest[], motion: Motion): Animation {
  const { blend = 120, events = [] } = motion;
  const rows = framesOf(rig, slots, motion);
  return { frames: rows.length, blend, ...table(rig, slots, rows), events: events.map(event => frameEvent(event, rows.length - 1)).sort((a, b) => a.frame - b.frame) };
}

/** Every value of every frame: five for each bone, then two for each slot. A loop ends as it begins. */
export function framesOf(rig: Rig, slots: SlotAtRest[], motion: Motion): number[][] {
  const { seconds, loop } = motion;
  const last = Math.round(seconds * rate);
  const mover = new Mover(rig, motion);
  // A loop is run until what swings has found its own rhythm.
  for (let frame = 0; loop && frame < 2 * last; frame++) mover.pass((frame % last + 1) / last);
  const rows: number[][] = [];
  for (let frame = 0; frame <= last; frame++) {
    rows.push(mover.values(frame / last, slots));
    mover.pass((frame + 1) / last);
  }
  if (loop) rows[last] = rows[0];
  return rows;
}

const frameEvent = ([share, name, ...data]: NonNullable<Motion['events']>[number], last: number): FrameEvent => ({
  frame: 1 + Math.round(share * last), name, numbers: data.filter(one => typeof one === 'number'), texts: data.filter(one => typeof one === 'string'),
});

const kinds: LineKind[] = ['x', 'y', 'rotation', 'scaleX', 'scaleY'];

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
