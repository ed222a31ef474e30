/** The frame ticker and the clock that everything moving runs on. */
import { atEnd } from './end.ts';
import { warn } from './warn.ts';

/** Called once a frame with the ticker's time in ms. */
export type Tick = (now: number) => void;

interface Call {
  run: (...args: any[]) => void;
  owner: unknown;
  args: unknown[];
  /** It goes by the clock, and also runs for pictures between the frames. */
  isMotion?: boolean;
}

/** Where time comes from; tests put their own clock here. */
export const clock = { now: () => performance.now() };

let calls: Call[] = [];
let later: Call[] = [];
/** What the clock had counted when it stood still last. */
let pausedAt: number | undefined;
/** Time spent paused: it doesn't count. */
let missed = 0;

atEnd(() => {
  calls = [];
  later = [];
  pausedAt = undefined;
  missed = 0;
});

/** Milliseconds since the page started. */
export function getTimer(): number {
  return clock.now();
}

/** The clock of everything that moves: it stands still while the ticker is paused. */
export function tickerTime(): number {
  return (pausedAt ?? clock.now()) - missed;
}

/** Calls a function once a frame, in the order of registration; registered again it stays one call. */
export function startTick(fn: Tick, owner?: unknown): void {
  start({ run: fn, owner, args: [] });
}

/** The same for what moves something to where it should be by then: it runs for each picture, however many there are. */
export function startMotion(fn: Tick, owner?: unknown): void {
  start({ run: fn, owner, args: [], isMotion: true });
}

function start(call: Call) {
  if (!calls.some(one => one.run === call.run && one.owner === call.owner)) calls = [...calls, call];
}

export function stopTick(fn: Tick, owner?: unknown): void {
  calls = calls.filter(one => one.run !== fn || one.owner !== owner);
}

/** Runs a function once, just before the next picture is drawn. */
export function callLater<A extends unknown[]>(fn: (...args: A) => void, owner?: unknown, ...args: A): void {
  later.push({ run: fn, owner, args });
}

/** Stops everything that is ticked, tweens included. */
export function pause(): void {
  pausedAt ??= clock.now();
}

export function resume(): void {
  if (pausedAt === undefined) return;
  missed += clock.now() - pausedAt;
  pausedAt = undefined;
}

export function isPaused(): boolean {
  return pausedAt !== undefined;
}

/** One frame of everything that is ticked, or a picture between two frames. The stage draws afterwards. */
export function tick(isFrame = true): void {
  if (isPaused()) return;
  const args = [tickerTime()];
  const due = calls;
  // What an earlier one has stopped meanwhile doesn't run any more.
  for (const one of due) if ((isFrame || one.isMotion) && (calls === due || calls.includes(one))) run(one, args);
}

/** Runs what waits for the next picture, and what that puts off in turn. */
export function runLater(): void {
  for (let round = 0; later.length && round < 100; round++) {
    const due = later;
    later = [];
    for (const one of due) run(one, one.args);
  }
}

/** One function that fails must not stop the others, nor the game. */
function run(call: Call, args: unknown[]) {
  try {
    call.run.apply(call.owner, args);
  } catch (error) {
    warn('a function of the frame ticker failed', error);
  }
}
