import { startTick, stopTick, tickerTime } from '../../engine/ticker.ts';
import { printER } from '../log/Logger.ts';

interface FrameCall {
  callback: () => void;
  owner: unknown;
}

interface TimedCall extends FrameCall {
  handle: number;
  /** Runs to go; it ends when a run brings it to exactly 0. */
  count: number;
  /** The interval, and how much of it is left; in ms. */
  delay: number;
  left: number;
}

const lastHandle = 10_000_000;

/** Delayed, repeated and per-frame calls, all run from one function of the frame ticker. */
export class Schedule {
  /** In the order of registration. A call that has ended leaves an empty place until the end of the tick. */
  private m_waitInfoGroup: (TimedCall | undefined)[] = [];
  private m_frameInfos: (FrameCall | undefined)[] = [];
  /** Added during a tick: they run from the next one on. */
  private m_waitAddFrameInfos: FrameCall[] = [];
  private m_isTicking = false;
  private m_isExecuting = false;
  /** From when the next tick counts. */
  private m_curSystemTime = 0;
  private gIndex = 1;

  /**
   * Calls a function every so many ms, `count` times, or without end if that is 0. Answers the handle by which it is cancelled;
   * 0 without a function. The same call, if it hasn't run yet, is replaced.
   */
  timesCall(delay: number, count: number, callback: (() => void) | undefined, owner?: unknown): number {
    if (!callback) return 0;
    this.cancel(one => one.delay === delay && one.count === count && isSame(one, callback, owner));
    const handle = this.nextHandle();
    this.m_waitInfoGroup.push({ handle, count, delay, left: delay, callback, owner });
    this.start();
    return handle;
  }

  onceCall(delay: number, callback: (() => void) | undefined, owner?: unknown): number {
    return this.timesCall(delay, 1, callback, owner);
  }

  /** Cancels by handle; one that nobody holds, 0 among them, changes nothing. */
  removeTimesCall(handle: number | undefined): void {
    if (handle) this.cancel(one => one.handle === handle);
  }

  /** Cancels the first call of that function and owner. */
  removeTimesCallByCallback(callback: () => void, owner?: unknown): void {
    this.cancel(one => isSame(one, callback, owner));
  }

  /** Calls a function once a frame; added twice it runs twice. */
  addFrameCall(callback: () => void, owner?: unknown): void {
    (this.m_isExecuting ? this.m_waitAddFrameInfos : this.m_frameInfos).push({ callback, owner });
    this.start();
  }

  removeFrameCall(callback: () => void, owner?: unknown): void {
    this.m_frameInfos = this.m_frameInfos.map(one => one && isSame(one, callback, owner) ? undefined : one);
    this.m_waitAddFrameInfos = this.m_waitAddFrameInfos.filter(one => !isSame(one, callback, owner));
  }

  isExistFrameCall(callback: () => void, owner?: unknown): boolean {
    return [...this.m_frameInfos, ...this.m_waitAddFrameInfos].some(one => one && isSame(one, callback, owner));
  }

  /** The game comes back from the background: the time there counts for nobody. */
  exeResume(): void {
    if (this.m_isTicking) this.m_curSystemTime = tickerTime();
  }

  private cancel(isMeant: (one: TimedCall) => boolean) {
    const index = this.m_waitInfoGroup.findIndex(one => one && isMeant(one));
    if (index >= 0) this.m_waitInfoGroup[index] = undefined;
  }

  /** They begin anew some day; those that are still held are passed over. */
  private nextHandle(): number {
    let handle: number;
    do {
      handle = this.gIndex;
      this.gIndex = handle < lastHandle ? handle + 1 : 1;
    } while (this.m_waitInfoGroup.some(one => one?.handle === handle));
    return handle;
  }

  private start() {
    if (this.m_isTicking) return;
    this.m_isTicking = true;
    this.m_curSystemTime = tickerTime();
    startTick(this.systemTick, this);
  }

  private systemTick(now: number) {
    this.m_isExecuting = true;
    const passed = now - this.m_curSystemTime;
    const frames = this.m_frameInfos.length;
    for (let i = 0; i < frames; i++) this.run(this.m_frameInfos[i]);
    // The newest first; what they register waits for the next tick.
    for (let i = this.m_waitInfoGroup.length - 1; i >= 0; i--) this.advance(i, passed);
    this.m_waitInfoGroup = this.m_waitInfoGroup.filter(Boolean);
    this.m_frameInfos = [...this.m_frameInfos.filter(Boolean), ...this.m_waitAddFrameInfos];
    this.m_waitAddFrameInfos = [];
    this.m_curSystemTime = now;
    this.m_isExecuting = false;
    if (this.m_waitInfoGroup.length || this.m_frameInfos.length) return;
    this.m_isTicking = false;
    stopTick(this.systemTick, this);
  }

  /** Runs a call that is due, once; after a long stall it is due again in the next tick, and what it missed besides is dropped. */
  private advance(index: number, passed: number) {
    const one = this.m_waitInfoGroup[index];
    if (!one) return;
    one.left = Math.max(one.left - passed, -one.delay);
    if (one.left > 0) return;
    one.count--;
    if (one.count) one.left += one.delay;
    else this.m_waitInfoGroup[index] = undefined;
    this.run(one);
  }

  /** One that fails doesn't keep the others from running. */
  private run(one: FrameCall | undefined) {
    try {
      one?.callback.call(one.owner);
    } catch (error) {
      printER(`定时器执行错误,error.stack:${(error as Error).stack}`);
    }
  }
}

function isSame(one: FrameCall, callback: () => void, owner: unknown): boolean {
  return one.callback === callback && one.owner === owner;
}
