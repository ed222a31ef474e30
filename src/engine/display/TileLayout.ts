import { across, type Axis, down, moveEdge, wantedRoom } from './axis.ts';
import type { DisplayObject } from './DisplayObject.ts';
import type { Group } from './Group.ts';
import { place, type Size } from './Layout.ts';
import { type HorizontalAlign, included, PaddedLayout, settings, shareBefore, type VerticalAlign } from './PaddedLayout.ts';
import type { RowLayout, Rows } from './rows.ts';

/** The columns, or the rows. */
interface Tracks {
  count: number;
  /** Of one cell. */
  size: number;
  gap: number;
  /** Where the first begins. */
  start: number;
}

/**
 * Cells of one size in columns and rows; the last row begins where the others do. Within its cell a child goes by its
 * constraints. Unless their number is set, there are as many columns as fit.
 */
export class TileLayout extends PaddedLayout implements RowLayout {
  declare horizontalGap: number;
  declare horizontalAlign: HorizontalAlign;
  declare verticalAlign: VerticalAlign;
  /** What is filled first: row after row, or column after column. */
  declare orientation: 'rows' | 'columns';
  /** How many; 0: as many as fit. */
  declare columns: number;
  declare rows: number;
  /** Of one cell; 0: what the largest child wants. */
  declare columnWidth: number;
  declare rowHeight: number;
  private ownVerticalGap?: number;

  /** The same as between columns unless it is set. */
  get verticalGap(): number {
    return this.ownVerticalGap ?? this.horizontalGap;
  }
  set verticalGap(value: number) {
    this.ownVerticalGap = value;
    this.changed();
  }

  override get growing(): Axis {
    return this.orientation === 'rows' ? down : across;
  }

  measure(group: Group): Size {
    const items = included(group);
    const [columns, rows] = this.tracks(items.length, items, across.given(group), down.given(group));
    return { width: this.around(across) + length(columns), height: this.around(down) + length(rows) };
  }

  arrange(group: Group, width: number, height: number): void {
    const items = included(group);
    const [columns, rows] = this.tracks(items.length, items, width, height);
    items.forEach((one, i) => this.settle(one, i, columns, rows));
  }

  // ---- lists that build only the cells that show

  measureRows(rows: Rows): Size {
    const [columns, lines] = this.tracks(rows.count, [...rows.drawn.values()], across.given(rows), down.given(rows));
    return { width: this.around(across) + length(columns), height: this.around(down) + length(lines) };
  }

  arrangeRows(rows: Rows, width: number, height: number): void {
    if (!rows.count) return rows.keep(0, -1);
    if (!rows.drawn.size) rows.build(0).validateNow();
    const [columns, lines] = this.tracks(rows.count, [...rows.drawn.values()], width, height);
    // Without a size as yet, as long as its pictures are to come, the first cell stands for all.
    if (!columns.size || !lines.size) return rows.keep(0, 0);
    const [tracks, inLine] = this.growing === down ? [lines, columns.count] : [columns, lines.count];
    const { at, length: seen } = rows.view(this.growing);
    const track = (place: number) => Math.max(0, Math.min(tracks.count - 1, Math.floor((place - tracks.start) / (tracks.size + tracks.gap || 1))));
    const first = track(at) * inLine;
    const last = Math.min(rows.count, (track(at + seen) + 1) * inLine) - 1;
    rows.keep(first, last);
    for (let i = first; i <= last; i++) this.settle(rows.build(i), i, columns, lines);
  }

  private settle(one: DisplayObject, index: number, columns: Tracks, rows: Tracks) {
    const byRows = this.orientation === 'rows';
    const column = byRows ? index % columns.count : Math.floor(index / rows.count);
    const row = byRows ? Math.floor(index / columns.count) : index % rows.count;
    moveEdge(one, across, 0);
    moveEdge(one, down, 0);
    if (one.placement) place(one, columns.size, rows.size);
    else one.layOut(NaN, NaN);
    one.x += Math.round(columns.start + column * (columns.size + columns.gap));
    one.y += Math.round(rows.start + row * (rows.size + rows.gap));
  }

  /** The columns and rows for so many items, some of which tell how large a cell must be; NaN: any width or height will do. */
  private tracks(items: number, samples: DisplayObject[], width: number, height: number): [Tracks, Tracks] {
    const columns = { count: this.columns, size: this.columnWidth || widest(samples, across), gap: this.horizontalGap, start: 0 };
    const rows = { count: this.rows, size: this.rowHeight || widest(samples, down), gap: this.verticalGap, start: 0 };
    if (this.orientation === 'rows') count(items, columns, rows, width - this.around(across));
    else count(items, rows, columns, height - this.around(down));
    this.spread(columns, across, width, this.horizontalAlign);
    this.spread(rows, down, height, this.verticalAlign);
    return [columns, rows];
  }

  /** Justify widens the gaps until the cells reach from edge to edge. */
  private spread(tracks: Tracks, axis: Axis, size: number, align: HorizontalAlign | VerticalAlign) {
    const free = size - this.around(axis) - length(tracks);
    tracks.start = this.before(axis);
    if (!(free > 0)) return;
    tracks.start += free * shareBefore[align];
    if (align === 'justify' && tracks.count > 1) tracks.gap += free / (tracks.count - 1);
  }
}

settings(TileLayout, {
  horizontalGap: 0, horizontalAlign: 'left', verticalAlign: 'top', orientation: 'rows', columns: 0, rows: 0, columnWidth: 0, rowHeight: 0,
});

/** Finds out how many tracks there are: each line runs through all of the first kind, and the second are the lines. */
function count(items: number, inLine: Tracks, lines: Tracks, room: number) {
  const fitting = room === room ? Math.floor((room + inLine.gap) / Math.max(1, inLine.size + inLine.gap)) : items;
  inLine.count ||= lines.count ? Math.ceil(items / lines.count) : Math.min(fitting, items);
  inLine.count = Math.max(1, inLine.count);
  lines.count = Math.ceil(items / inLine.count);
}

function length({ count, size, gap }: Tracks): number {
  return Math.max(0, count * (size + gap) - gap);
}

function widest(items: DisplayObject[], axis: Axis): number {
  return items.reduce((most, one) => Math.max(most, wantedRoom(one, axis)), 0);
}
