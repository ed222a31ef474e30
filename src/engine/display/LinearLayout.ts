import { across, type Axis, down, give, moveEdge, room, wantedRoom } from './axis.ts';
import type { DisplayObject } from './DisplayObject.ts';
import type { Group } from './Group.ts';
import type { Size } from './Layout.ts';
import { type HorizontalAlign, included, PaddedLayout, settings, shareBefore, type VerticalAlign } from './PaddedLayout.ts';

/** One child after another. Sizes in percent share what the others leave. */
export abstract class LinearLayout extends PaddedLayout {
  declare gap: number;

  /** The way that the children follow, and the one across it. */
  protected abstract readonly way: Axis;
  protected abstract readonly side: Axis;

  protected abstract align(axis: Axis): HorizontalAlign | VerticalAlign;

  measure(group: Group): Size {
    const { way, side } = this;
    const items = included(group);
    let length = this.around(way) + this.gap * Math.max(0, items.length - 1);
    let breadth = 0;
    for (const one of items) {
      length += wantedRoom(one, way);
      breadth = Math.max(breadth, wantedRoom(one, side));
    }
    return { [way.size]: length, [side.size]: breadth + this.around(side) } as unknown as Size;
  }

  arrange(group: Group, width: number, height: number): void {
    const items = included(group);
    // The widths first: a text may wrap by its width, and only then knows how high it wants to be.
    for (const [axis, size] of [[across, width], [down, height]] as const) {
      const space = size - this.around(axis);
      if (axis === this.way) this.shareOut(items, space);
      else for (const one of items) this.fitAcross(one, space);
    }
    this.lineUp(items, this.way === across ? width : height);
    for (const one of items) this.settle(one, this.way === across ? height : width);
  }

  /** What has a size of its own gets it; the rest is shared by percent. */
  private shareOut(items: DisplayObject[], space: number) {
    const { way } = this;
    const percent = (one: DisplayObject) => one.placement?.[way.percent];
    const sharing = items.filter(one => percent(one) !== undefined);
    let left = space - this.gap * (items.length - 1);
    for (const one of items) {
      if (percent(one) !== undefined) continue;
      give(one, way, NaN);
      left -= room(one, way);
    }
    let whole = Math.max(100, sharing.reduce((sum, one) => sum + percent(one)!, 0));
    for (const one of sharing) {
      give(one, way, Math.max(0, Math.round(left * percent(one)! / whole)));
      left -= room(one, way);
      whole -= percent(one)!;
    }
  }

  /** Gives one its size across the way. */
  protected fitAcross(one: DisplayObject, space: number): void {
    const { side } = this;
    const percent = this.align(side) === 'justify' ? 100 : one.placement?.[side.percent];
    give(one, side, percent === undefined ? NaN : Math.round(space * percent / 100));
  }

  /** Puts them one after another; justify spreads them from edge to edge. */
  private lineUp(items: DisplayObject[], size: number) {
    const { way } = this;
    const taken = items.reduce((sum, one) => sum + room(one, way), this.gap * (items.length - 1));
    const free = size - this.around(way) - taken;
    const align = this.align(way);
    const wider = align === 'justify' && items.length > 1 ? Math.max(0, free) / (items.length - 1) : 0;
    let at = this.before(way) + free * shareBefore[align];
    for (const one of items) {
      moveEdge(one, way, Math.round(at));
      at += room(one, way) + this.gap + wider;
    }
  }

  /** Puts one in its place across the way. */
  protected settle(one: DisplayObject, size: number): void {
    const { side } = this;
    const free = size - this.around(side) - room(one, side);
    moveEdge(one, side, this.before(side) + Math.round(free * shareBefore[this.align(side)]));
  }
}

settings(LinearLayout, { gap: 0 });
