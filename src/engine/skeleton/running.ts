/** The skeletons that are playing: their time goes on with the ticker, wherever they are. */
import { atEnd } from '../end.ts';
import { startMotion, stopTick } from '../ticker.ts';

export interface Runner {
  running: boolean;
  advance(now: number): void;
}

/** Replaced, never changed, so that plays may begin and end while it is gone through. */
let runners: Runner[] = [];
atEnd(() => runners = []);

export function run(one: Runner): void {
  if (one.running) return;
  one.running = true;
  if (!runners.length) startMotion(advanceAll);
  runners = [...runners, one];
}

export function halt(one: Runner): void {
  if (!one.running) return;
  one.running = false;
  runners = runners.filter(other => other !== one);
  if (!runners.length) stopTick(advanceAll);
}

function advanceAll(now: number) {
  for (const one of runners) if (one.running) one.advance(now);
}

/** How many skeletons are playing, for the developer's overlay. */
export const runningSkeletons = (): number => runners.length;
