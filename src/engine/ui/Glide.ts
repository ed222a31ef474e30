/** How fast a throw loses its speed: to a third in so many ms. */
const slowing = 500;
/** Pixels a ms: below it a throw has come to rest. */
const rest = .01;
/** How hard the end pulls back what has gone beyond it, per ms. */
const pull = .01;
/** Only the last moments of a drag, in ms, tell how fast it is thrown. */
const memory = 100;
/** How far a drag goes beyond the end at first, for each pixel of the finger. */
const give = .55;

type Motion = { kind: 'throw' | 'return'; speed: number; from: number; since: number };

/** One axis of a scroller: where it stands, and how it goes on after the finger. All by time, whatever the frame rate. */
export class Glide {
  position = 0;
  /** The furthest position, and how much of the content shows. */
  end = 0;
  view = 1;
  bounces = true;
  private motion?: Motion;
  /** Where the finger was lately, as positions. */
  private trail: { at: number; now: number }[] = [];
  /** What the finger's place has to be taken from to get the position. */
  private hold = 0;
  held = false;

  get moving(): boolean {
    return !!this.motion;
  }

  /** Pixels a ms. */
  speed(now: number): number {
    if (this.motion?.kind !== 'throw') return 0;
    return this.motion.speed * Math.exp((this.motion.since - now) / slowing);
  }

  get nearest(): number {
    return Math.max(0, Math.min(this.end, this.position));
  }

  /** What stands still stays within the ends; what moves comes back by itself. */
  settle(): void {
    if (!this.motion && !this.held) this.position = this.nearest;
  }

  /** Whether it can go further that way. */
  leads(way: number): boolean {
    return way < 0 ? this.position > .5 : this.position < this.end - .5;
  }

  /** Stands still, within the ends. */
  stop(): void {
    this.motion = undefined;
    this.held = false;
    this.position = this.nearest;
  }

  /** The finger takes hold. */
  grab(finger: number, now: number): void {
    this.motion = undefined;
    this.held = true;
    this.hold = finger + this.stretched(this.position);
    this.trail = [{ at: this.hold - finger, now }];
  }

  follow(finger: number, now: number): void {
    const at = this.hold - finger;
    // The latest place stays in any case: between two slow frames a finger goes far.
    this.trail = this.trail.filter((one, i) => now - one.now < memory || i === this.trail.length - 1);
    this.trail.push({ at, now });
    this.position = this.damped(at);
  }

  /** The finger lets go: the content flies on, or back to its end. */
  release(now: number): void {
    if (!this.held) return;
    this.held = false;
    const first = this.trail[0];
    const last = this.trail.at(-1)!;
    const speed = last.now > first.now && now - last.now < memory ? (last.at - first.at) / (last.now - first.now) : 0;
    const beyond = this.position !== this.nearest;
    this.motion = { kind: beyond ? 'return' : 'throw', speed: beyond ? 0 : speed, from: this.position, since: now };
  }

  /** Goes on to where it is by now. */
  advance(now: number): void {
    if (this.motion?.kind === 'throw') this.fly(this.motion, now);
    if (this.motion?.kind === 'return') this.comeBack(this.motion, now);
  }

  private fly({ speed, from, since }: Motion, now: number) {
    const reach = speed * slowing;
    const left = Math.exp((since - now) / slowing);
    this.position = from + reach * (1 - left);
    const edge = this.nearest;
    if (edge !== this.position) {
      // It passed the end between two pictures: from that moment on it is pulled back.
      const share = Math.max(0, Math.min(1, (edge - from) / reach));
      const passed = Math.min(now, since - slowing * Math.log(1 - share));
      this.position = edge;
      this.motion = this.bounces ? { kind: 'return', speed: speed * (1 - share), from: edge, since: passed } : undefined;
    } else if (Math.abs(speed) * left < rest) {
      this.motion = undefined;
    }
  }

  private comeBack({ speed, from, since }: Motion, now: number) {
    const edge = speed < 0 || from < 0 ? 0 : this.end;
    const time = now - since;
    const start = from - edge;
    const beyond = (start + (speed + pull * start) * time) * Math.exp(-pull * time);
    this.position = edge + beyond;
    if (Math.abs(beyond) >= .5 || time < 1 / pull) return;
    this.position = edge;
    this.motion = undefined;
  }

  /** The content was measured anew: the same part of it now lies further on. */
  shift(by: number): void {
    this.position += by;
    this.hold += by;
    if (this.motion) this.motion.from += by;
    for (const one of this.trail) one.at += by;
  }

  /** Beyond an end the content follows the finger less and less. */
  private damped(at: number): number {
    const edge = Math.max(0, Math.min(this.end, at));
    if (!this.bounces) return edge;
    const beyond = Math.abs(at - edge);
    return edge + Math.sign(at - edge) * this.view * (1 - 1 / (beyond * give / this.view + 1));
  }

  /** Where the finger would have dragged it, to be where it is. */
  private stretched(position: number): number {
    const beyond = position - this.nearest;
    const share = Math.min(.95, Math.abs(beyond) / this.view);
    return this.nearest + Math.sign(beyond) * this.view / give * share / (1 - share);
  }
}
