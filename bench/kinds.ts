/** What a file in this folder exports: a list of these. */
export type Bench = Comparison | Duration | Amount;

/** Ours takes at most so many times as long as theirs, which does the same with a known library or the bare renderer. */
export interface Comparison {
  name: string;
  ours(): unknown;
  theirs(): unknown;
  most: number;
}

/** Takes at most so many milliseconds. */
export interface Duration {
  name: string;
  run(): unknown;
  most: number;
}

/** Counts something, once: at most so many units of it. */
export interface Amount {
  name: string;
  count(): number | Promise<number>;
  unit: string;
  most: number;
}
