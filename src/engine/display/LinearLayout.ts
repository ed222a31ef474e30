import { across, type Axis, down, give, moveEdge, room, wantedRoom } from './axis.ts';
import type { DisplayObject } from './DisplayObject.ts';
import type { Group } from './Group.ts';
import type { Size } from './Layout.ts';
import { type HorizontalAlign, included, PaddedLayout, settings, shareBefore, type VerticalAlign } from './PaddedLayout.ts';
import type { RowLayout, Rows } from './rows.ts';

/** One child after another. Sizes in percent share what the others leave. */
export abstract class LinearLayout extends PaddedLayout implements RowLayout {
  declare gap: number;

  /** The way that the children follow, and the one across it. */
  protected abstract readonly way: Axis;
  protected abstract readonly side: Axis;

  protected abstract align(axis: Axis): HorizontalAlign | VerticalAlign;

  override get growing(): Axis {
    return this.way;
  }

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

  // ---- lists that build only the rows that show

  measureRows(rows: Rows): Size {
    const { way, side } = this;
    let breadth = 0;
    for (const one of rows.drawn.values()) breadth = Math.max(breadth, wantedRoom(one, side));
    return { [way.size]: this.whole(rows), [side.size]: breadth + this.around(side) } as unknown as Size;
  }

  private whole(rows: Rows): number {
    return this.around(this.way) + rows.lengths.before(rows.count) + this.gap * Math.max(0, rows.count - 1);
  }

  /** Where a row begins; for one beyond the last, where that would. */
  private start(rows: Rows, index: number): number {
    return this.before(this.way) + rows.lengths.before(index) + this.gap * index;
  }

  /**
   * One row stays where it is, and the others are built down and up from it as far as the view goes. Where rows above it
   * turn out longer or shorter than they counted, the scroller shifts with them: nothing jumps under the eye.
   */
  arrangeRows(rows: Rows, width: number, height: number): void {
    const { way } = this;
    const { count, lengths } = rows;
    const breadth = way === across ? height : width;
    const isNew = !lengths.typical;
    if (!count) return rows.keep(0, -1);
    if (isNew) this.fit(rows, 0, breadth);
    if (isNew) lengths.learn();

    const [from, to, atEnd] = this.shown(rows);
    rows.keep(this.rowAt(rows, from), this.rowAt(rows, to));
    const fixed = atEnd ? count : this.firstDrawn(rows, from, to);
    const place = this.start(rows, fixed);
    let last = fixed;
    for (let end = place; last < count && (end < to || !last); last++) end += this.fit(rows, last, breadth);
    let first = fixed;
    for (let start = place; first > 0 && (start > from || first === last); first--) start -= this.fit(rows, first - 1, breadth);
    rows.keep(first, last - 1);
    if (isNew) lengths.learn();
    rows.shift(way, this.start(rows, fixed) - place);

    const free = (way === across ? width : height) - this.whole(rows);
    const lead = Math.max(0, free) * shareBefore[this.align(way)];
    for (let i = first; i < last; i++) {
      moveEdge(rows.build(i), way, Math.round(this.start(rows, i) + lead));
      this.settle(rows.build(i), breadth);
    }
  }

  /** From where to where the list shows, and whether that is its end. */
  private shown(rows: Rows): [from: number, to: number, atEnd: boolean] {
    const { at, length } = rows.view(this.way);
    const furthest = Math.max(0, this.whole(rows) - length);
    const from = Math.max(0, Math.min(furthest, at));
    return [from, from + length, from > 0 && at > furthest - 1];
  }

  private rowAt(rows: Rows, place: number): number {
    return rows.lengths.at(place - this.before(this.way), this.gap);
  }

  /** The first row in view that is there already, if one is. */
  private firstDrawn(rows: Rows, from: number, to: number): number {
    const first = this.rowAt(rows, from);
    const last = this.rowAt(rows, to);
    for (let i = first; i <= last; i++) if (rows.drawn.has(i)) return i;
    return first;
  }

  /** Builds a row, gives it its size, and answers what it takes of the way. */
  private fit(rows: Rows, index: number, breadth: number): number {
    const { way } = this;
    const row = rows.build(index);
    this.fitAcross(row, breadth - this.around(this.side));
    give(row, way, NaN);
    // Only now texts wrap and inner lists fill: the row knows how long it is.
    row.validateNow();
    rows.lengths.set(index, room(row, way));
    // One whose pictures are still to come may have no length yet: that mustn't call for all the others.
    return Math.max(leastLength, room(row, way) + this.gap);
  }
}

const leastLength = 10;

settings(LinearLayout, { gap: 0 });
