import { g } from '../../../core/g.ts';

const places = 8;
/** In ms: one step of a lamp that strolls, and of one that hurries. */
const [slow, fast] = [500, 50];
/** It passes its goal so often before it slows down, three steps ahead of it. */
const rounds = 4;
const brakes = 3;

/** Goes round a ring of boxes, place by place; sent to one of them it hurries round and stops there. */
export class Lamp {
  /** 1 to 8. */
  private place = 0;
  private goal = 0;
  private passes = 0;
  private isSlow = false;
  private timer = 0;
  private reached?: () => void;

  constructor(private readonly moved: (place: number) => void) {}

  stroll(): void {
    this.goal = 0;
    this.pace(slow);
  }

  /** Hurries to a place, and stays there; it strolls on when it's told. */
  send(goal: number, reached: () => void): void {
    Object.assign(this, { goal, reached, passes: 0, isSlow: false });
    this.pace(fast);
  }

  stop(): void {
    g.Schedule.removeTimesCall(this.timer);
    this.timer = 0;
  }

  step(): void {
    this.place = this.place % places + 1;
    this.moved(this.place);
    if (!this.goal) return;
    if (this.place === this.goal) this.atGoal();
    else if (this.passes >= rounds && this.place === (this.goal - brakes + places - 1) % places + 1) this.brake();
  }

  private atGoal() {
    if (!this.isSlow) return void this.passes++;
    this.stop();
    this.goal = 0;
    this.reached?.();
  }

  private brake() {
    this.isSlow = true;
    this.pace(slow);
  }

  private pace(interval: number) {
    this.stop();
    this.timer = g.Schedule.timesCall(interval, 0, this.step, this);
  }
}
