import { type Axis, across } from '../display/axis.ts';
import { Image } from '../display/Image.ts';
import type { Glide } from './Glide.ts';

const thickness = 6;
const shortest = 24;
/** After the last movement it stays for so many ms, and takes as long to fade. */
const lasting = 400;

/** A thin bar that shows, while something scrolls, which part of it is seen. */
export class ScrollBar extends Image {
  private movedAt = 0;

  constructor(private readonly axis: Axis) {
    super('scroll_thumb');
    this.touchEnabled = false;
  }

  /** Follows the content along an edge of the scroller, whose thickness is given. */
  follow(glide: Glide, breadth: number, now: number): void {
    this.movedAt = now;
    this.alpha = .7;
    const { view, end, nearest, position } = glide;
    const length = Math.max(shortest, view * view / (view + end) - Math.abs(position - nearest));
    const at = end > 0 ? nearest / end * (view - length) : 0;
    if (this.axis === across) this.lie(at, breadth - thickness - 2, length, thickness);
    else this.lie(breadth - thickness - 2, at, thickness, length);
  }

  private lie(x: number, y: number, width: number, height: number) {
    Object.assign(this, { x, y, width, height });
  }

  /** Answers whether it still shows. */
  fade(now: number): boolean {
    this.alpha = .7 * Math.max(0, Math.min(1, 2 - (now - this.movedAt) / lasting));
    return this.alpha > 0;
  }
}
