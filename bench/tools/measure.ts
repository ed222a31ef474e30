/** The side of `npm run bench` that runs in the page: takes the times of script, not those of the graphics card. */
import type { Bench } from '../kinds.ts';
import { compare, median, type Result } from './compare.ts';

/** Calls that don't count. */
const warmUp = 20;
const rounds = 51;
/** Milliseconds: a round calls each side as often as fits, and at least once. */
const roundLength = 4;

declare const gc: () => void;

/** Those that were opened after this file; others are added by who measures in them. */
export const contexts = new Set<WebGLRenderingContext>();
const { getContext } = HTMLCanvasElement.prototype;
HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, ...asked: any[]) {
  const context = getContext.apply(this, asked as any) as any;
  if (context && 'drawArrays' in context) contexts.add(context);
  return context;
} as typeof getContext;

/** Waits until everything is drawn: or the next call would have to. */
function finishDrawing() {
  for (const gl of contexts) gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

export function timeOf(run: () => unknown): number {
  const start = performance.now();
  run();
  const time = performance.now() - start;
  finishDrawing();
  return time;
}

/** Each side's times, round by round. All are called equally often, since the first calls after a pause are slower. */
function takeTurns(...sides: (() => unknown)[]): number[][] {
  const firstTimes = sides.map(run => Array.from({ length: warmUp }, () => timeOf(run)));
  const calls = Math.ceil(roundLength / Math.max(...firstTimes.map(times => median(times.slice(warmUp / 2)))));
  const times = sides.map((): number[] => []);
  for (let i = 0; i < rounds; i++) sides.forEach((run, side) => times[side].push(round(run, calls)));
  return times;
}

/** The mean of some calls, so that what they leave to the garbage collector counts too. */
function round(run: () => unknown, calls: number): number {
  gc();
  let time = 0;
  for (let i = 0; i < calls; i++) time += timeOf(run);
  return time / calls;
}

export async function measure(bench: Bench): Promise<Result> {
  const { name, most } = bench;
  if ('count' in bench) return { name, most, ours: await bench.count(), unit: bench.unit };
  if ('run' in bench) return { name, most, ours: median(takeTurns(bench.run)[0]) };
  const [ours, theirs] = takeTurns(bench.ours, bench.theirs);
  return compare(name, ours, theirs, most);
}

/** Measures those benchmarks of a script whose names contain a word. */
export async function measureFile(script: string, word: string): Promise<Result[]> {
  const { default: benches } = await import(/* @vite-ignore */ script) as { default: Bench[] };
  const results: Result[] = [];
  for (const one of benches) if (one.name.includes(word)) results.push(await measure(one));
  return results;
}
