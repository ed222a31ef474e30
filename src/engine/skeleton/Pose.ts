import type { Model, Movement } from './model.ts';

const circle = 2 * Math.PI;

/** How a figure stands right now: its values, and what they make of each bone. */
export class Pose {
  readonly values: Float32Array;
  /** Six numbers a bone: its place and turn among the figure's own pixels. */
  readonly matrices: Float64Array;
  /** By bone: not drawn, nor is anything that hangs on it. */
  readonly hidden: boolean[];
  private readonly parents: Int16Array;
  /** The values from which the present movement takes over. */
  private readonly before: Float32Array;

  constructor(private readonly model: Model) {
    const { bones } = model.armature;
    this.values = model.rest.slice();
    this.before = model.rest.slice();
    this.matrices = new Float64Array(bones.length * 6);
    this.hidden = bones.map(bone => !!bone.hidden);
    this.parents = Int16Array.from(bones, bone => bone.parent);
  }

  /** From now on the values glide over from how they are; whole turns don't count. */
  keep(): void {
    const { before, parents } = this;
    before.set(this.values);
    for (let turn = 2; turn < parents.length * 5; turn += 5) before[turn] -= Math.round(before[turn] / circle) * circle;
  }

  /** Takes the values of a moment of a movement; a share below 1 leaves the rest to what was kept. */
  take({ places, units, glides, values, frames, duration }: Movement, time: number, share: number): void {
    const now = this.values;
    now.set(this.model.rest);
    const at = duration ? time / duration * (frames - 1) : 0;
    const row = Math.min(Math.floor(at), Math.max(0, frames - 2));
    const part = at - row;
    const count = places.length;
    const from = row * count;
    const to = frames > 1 ? from + count : from;
    for (let i = 0; i < count; i++) {
      const value = values[from + i];
      now[places[i]] = (value + (values[to + i] - value) * (part >= 1 ? 1 : part * glides[i])) * units[i];
    }
    if (share < 1) this.blend(share);
  }

  private blend(share: number) {
    const { before, values } = this;
    const end = this.parents.length * 5;
    for (let i = 0; i < end; i++) values[i] = before[i] + (values[i] - before[i]) * share;
  }

  /** Works out the matrices; parents come before their children. */
  compose(): void {
    const { values, matrices: m, parents, hidden } = this;
    for (let bone = 0, at = 0, to = 0; bone < parents.length; bone++, at += 5, to += 6) {
      const turn = values[at + 2];
      const cos = Math.cos(turn);
      const sin = Math.sin(turn);
      const scaleX = hidden[bone] ? 0 : values[at + 3];
      const scaleY = hidden[bone] ? 0 : values[at + 4];
      const a = cos * scaleX;
      const b = sin * scaleX;
      const c = -sin * scaleY;
      const d = cos * scaleY;
      const x = values[at];
      const y = values[at + 1];
      if (parents[bone] < 0) {
        m[to] = a;
        m[to + 1] = b;
        m[to + 2] = c;
        m[to + 3] = d;
        m[to + 4] = x;
        m[to + 5] = y;
        continue;
      }
      const up = parents[bone] * 6;
      const upA = m[up];
      const upB = m[up + 1];
      const upC = m[up + 2];
      const upD = m[up + 3];
      m[to] = upA * a + upC * b;
      m[to + 1] = upB * a + upD * b;
      m[to + 2] = upA * c + upC * d;
      m[to + 3] = upB * c + upD * d;
      m[to + 4] = upA * x + upC * y + m[up + 4];
      m[to + 5] = upB * x + upD * y + m[up + 5];
    }
  }
}
