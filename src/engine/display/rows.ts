/** What a list and its layout tell each other, so that only the rows that show must be built. */
import type { Axis } from './axis.ts';
import type { Group } from './Group.ts';
import type { Layout, Size } from './Layout.ts';

/** The rows of a list, of which few are there. */
export interface Rows extends Group {
  readonly count: number;
  readonly lengths: Lengths;
  /** Those that are there. */
  readonly drawn: ReadonlyMap<number, Group>;
  /** The part of the list that shows: where it begins, and how long it is. */
  view(axis: Axis): { at: number; length: number };
  /** Lets go of the rows that aren't among these. */
  keep(first: number, last: number): void;
  /** The row at an index, built now if need be. */
  build(index: number): Group;
  /** What shows lies further on by so much: rows before it turned out longer. */
  shift(axis: Axis, by: number): void;
}

/** A layout that can place some rows without the others. */
export interface RowLayout extends Layout {
  /** The size that all rows together want. */
  measureRows(rows: Rows): Size;
  arrangeRows(rows: Rows, width: number, height: number): void;
}

/** How long each of many rows is: as measured, else as long as most. */
export class Lengths {
  /** What a row that never showed counts; 0 as long as none has. */
  typical = 0;
  private known: (number | undefined)[] = [];
  /** The sums of the lengths before each row, as far as they hold. */
  private sums = [0];

  get count(): number {
    return this.known.length;
  }
  set count(value: number) {
    this.known.length = value;
    this.forget(value);
  }

  get(index: number): number {
    return this.known[index] ?? this.typical;
  }

  set(index: number, length: number): void {
    if (this.known[index] === length) return;
    this.known[index] = length;
    this.forget(index);
  }

  insert(index: number): void {
    this.known.splice(index, 0, undefined);
    this.forget(index);
  }

  remove(index: number): void {
    this.known.splice(index, 1);
    this.forget(index);
  }

  /** The first rows have been measured: those to come will be much like them. */
  learn(): void {
    const measured = this.known.filter(one => one !== undefined);
    if (!measured.length) return;
    this.typical = measured.reduce((sum, one) => sum + one, 0) / measured.length;
    this.forget(0);
  }

  private forget(from: number) {
    this.sums.length = Math.min(this.sums.length, from + 1);
  }

  /** All rows before this one together. */
  before(index: number): number {
    for (let i = this.sums.length; i <= index; i++) this.sums.push(this.sums[i - 1] + this.get(i - 1));
    return this.sums[index];
  }

  /** The row that lies at a distance from the first one's start. */
  at(distance: number, gap: number): number {
    let first = 0;
    let last = this.count - 1;
    while (first < last) {
      const middle = (first + last + 1) >> 1;
      if (this.before(middle) + middle * gap <= distance) first = middle;
      else last = middle - 1;
    }
    return first;
  }
}
