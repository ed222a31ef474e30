/** What came out, in milliseconds or in a unit of its own; theirs only where there is something to compare with. */
export interface Result {
  name: string;
  ours: number;
  theirs?: number;
  ratio?: number;
  unit?: string;
  most: number;
}

export const median = (times: number[]) => times.toSorted((a, b) => a - b)[times.length >> 1];

/** Round by round: what else the machine does then slows both sides. */
export const compare = (name: string, ours: number[], theirs: number[], most: number): Result =>
  ({ name, most, ours: median(ours), theirs: median(theirs), ratio: median(ours.map((time, i) => time / theirs[i])) });
