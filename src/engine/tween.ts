/** Tweens: chains of changes, waits and calls on any object, on the ticker's clock. */
import { Ease, type EaseFunction } from './ease.ts';
import { atEnd } from './end.ts';
import { callLater, startMotion, stopTick, tickerTime } from './ticker.ts';
import { warn } from './warn.ts';

/** Numbers for some properties of an object. Only the names are checked: more can't be known of `this` within a class. */
export type Numbers<T> = { [K in keyof T]?: number };

interface Step {
  ms: number;
  ease: EaseFunction;
  /** What changes over the time, from where to where. */
  keys: string[];
  from: number[];
  to: number[];
  /** What happens once, at the start. */
  act?: () => void;
}

const nothing: Step = { ms: 0, ease: Ease.linear, keys: [], from: [], to: [] };

/** The steps of one object, run one after another. A chain is written in one go: it starts with the next picture. */
export class Tween<T extends object> {
  /** @internal No step of it runs any more. */
  ended = false;
  /** @internal When the current step started; none before the first. */
  since?: number;
  private readonly steps: Step[] = [];
  private index = 0;
  private entered = false;

  constructor(readonly target: T, private readonly loop: boolean) {}

  /** Moves properties to values, from those that they have by then. */
  to(values: Numbers<T>, ms: number, ease: EaseFunction = Ease.linear): this {
    const keys = Object.keys(values);
    return this.add({ ms, ease, keys, from: keys.map(() => 0), to: Object.values(values) });
  }

  wait(ms: number): this {
    return this.add({ ms });
  }

  set(values: { [K in keyof T]?: unknown }): this {
    return this.add({ act: () => Object.assign(this.target, values) });
  }

  /** Calls a function with its owner as `this`. */
  call<A extends unknown[]>(fn: (...args: A) => void, owner?: unknown, ...args: A): this {
    return this.add({ act: () => fn.apply(owner, args) });
  }

  private add(step: Partial<Step>): this {
    this.steps.push({ ...nothing, ...step });
    return this;
  }

  /** @internal Goes on to where it should be by now, through several steps if their time has passed. */
  advance(now: number): void {
    this.since ??= now;
    while (!this.ended) {
      const step = this.steps[this.index];
      if (!step) {
        if (!this.loop || !this.steps.length) this.ended = true;
        else if (this.startAgain(now)) continue;
        return;
      }
      const share = now < this.since + step.ms ? (now - this.since) / step.ms : 1;
      this.run(step, share);
      if (share < 1) return;
      this.since += step.ms;
      this.index++;
      this.entered = false;
    }
  }

  /** Rounds that a long pause between two pictures has swallowed are left out; one without any length waits for the next. */
  private startAgain(now: number): boolean {
    const length = this.steps.reduce((sum, step) => sum + step.ms, 0);
    this.index = 0;
    this.since = length ? now - (now - this.since!) % length : now;
    return length > 0;
  }

  /** A setter or a call that fails ends neither the chain nor the others: something may wait for their last step. */
  private run(step: Step, share: number) {
    try {
      if (!this.entered) this.enter(step);
      const way = share === 1 ? 1 : step.ease(share);
      const target = this.target as Record<string, number>;
      for (let i = 0; i < step.keys.length && !this.ended; i++) {
        target[step.keys[i]] = way === 1 ? step.to[i] : step.from[i] + (step.to[i] - step.from[i]) * way;
      }
    } catch (error) {
      warn('a tween failed', error);
    }
  }

  private enter(step: Step) {
    this.entered = true;
    // What has no value yet has no way to go.
    for (let i = 0; i < step.keys.length; i++) step.from[i] = (this.target as Record<string, number>)[step.keys[i]] ?? step.to[i];
    step.act?.();
  }
}

const running: Tween<any>[] = [];
atEnd(() => running.length = 0);

/** How many chains are under way. */
export const runningTweens = (): number => running.length;

/** Starts a chain: `tween(icon).to({ x: 10 }, 300, Ease.backOut).call(this.arrived, this)`. Older ones go on beside it. */
export function tween<T extends object>(target: T, { loop = false } = {}): Tween<T> {
  const added = new Tween(target, loop);
  if (!running.length) startMotion(tickTweens);
  running.push(added);
  callLater(begin, undefined, added);
  return added;
}

/** Cancels whatever an object's tweens have still to do, calls included. */
export function removeTweens(target: object): void {
  for (const one of running) if (one.target === target) one.ended = true;
}

/** One that is made during a frame starts before that frame is drawn: a picture that fades in never flashes up first. */
function begin(added: Tween<any>) {
  if (added.since === undefined) added.advance(tickerTime());
}

function tickTweens(now: number) {
  const count = running.length;
  for (let i = 0; i < count; i++) running[i].advance(now);
  let left = 0;
  for (const one of running) if (!one.ended) running[left++] = one;
  running.length = left;
  if (!left) stopTick(tickTweens);
}
