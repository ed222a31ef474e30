import { g } from '../g.ts';

/** Tells once a second how long it still is until a moment of the server's clock. A screen stops its own when it is destroyed. */
export class Countdown {
  private timer = 0;

  get isRunning(): boolean {
    return this.timer > 0;
  }

  /** Counts to another moment from now on: `tell` hears the seconds at once, then every second, and last of all 0. */
  start(end: number, tell: (left: number) => void): void {
    this.stop();
    const tick = () => {
      const left = Math.max(0, end - g.NetMgr.getTime());
      if (!left) this.stop();
      tell(left);
    };
    this.timer = g.Schedule.timesCall(1000, 0, tick);
    tick();
  }

  stop(): void {
    g.Schedule.removeTimesCall(this.timer);
    this.timer = 0;
  }
}
