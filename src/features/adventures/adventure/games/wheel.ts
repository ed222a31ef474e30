/** A wheel of lights: it runs faster and faster, slows down after six turns, and stops at a place. */
export const places = 12;
const fullTurns = 6 * places;
/** The wait between two steps is `slowest` minus the speed, in ms. */
const [slowest, lowest, change] = [500, 300, 10];

export class Wheel {
  private steps = 0;
  private speed = lowest;
  private isRising = true;
  private isSlowing = false;
  hasEnded = false;

  /** @param target the place, from 1. */
  constructor(private readonly target: number) {}

  get wait(): number {
    return slowest - this.speed;
  }

  /** The place that lights up now. */
  step(): number {
    if (this.isRising && this.speed >= slowest && this.isSlowing) [this.speed, this.isRising] = [slowest, false];
    else this.speed = this.isRising ? this.speed + change : Math.max(lowest, this.speed - change);
    const place = this.steps % places + 1;
    this.hasEnded = place === this.target && this.isSlowing && this.speed === lowest;
    if (++this.steps >= fullTurns) this.isSlowing = true;
    return place;
  }
}
