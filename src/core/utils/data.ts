/** Reading, cutting, copying and naming records. */
import type { PosData } from './geometry.ts';
import { getLengthByTwoPos } from './TwVector.ts';

/** Pieces of equal size: the last one reaches back where it would be too short. */
export function splitArrayIntoChunks<T>(list: readonly T[], size = 3): T[][] {
  const chunks: T[][] = [];
  for (let i = 0; i < list.length; i += size) {
    const start = Math.max(0, Math.min(i, list.length - size));
    chunks.push(list.slice(start, start + size));
  }
  return chunks;
}

/** A list cut into rows, of which the last may be shorter. */
export function inRows<T>(list: readonly T[], columns: number): T[][] {
  return Array.from({ length: Math.ceil(list.length / columns) }, (_, row) => list.slice(row * columns, (row + 1) * columns));
}

/** A random place in a list of that length. */
export function randomArrayIndex(length: number): number {
  return Math.max(0, Math.ceil(Math.random() * length) - 1);
}

/** Takes one out of a list by chance. */
export function takeRandom<T>(list: T[]): T {
  return list.splice(randomArrayIndex(list.length), 1)[0];
}

/** A copy with copies of all that it holds; records keep their class. */
export function copyDataHandler<T>(value: T): T {
  if (typeof value !== 'object' || value === null) return value;
  const copy = Array.isArray(value) ? [] : Object.create(Object.getPrototypeOf(value));
  for (const [key, one] of Object.entries(value)) copy[key] = copyDataHandler(one);
  return copy;
}

/** Makes a plain record one of a class: its fields stay, those that it lacks take the class's first values. */
export function makeClassVoByObj<T extends object>(Class: new () => T, record: object): T {
  const fields = { ...new Class(), ...record };
  return Object.assign(Object.setPrototypeOf(record, Class.prototype), fields);
}

/** The record, or list, in a JSON text; none if there isn't one. */
export function parseRecord<T extends object = Record<string, any>>(text = ''): T | undefined {
  try {
    const value = JSON.parse(text);
    return typeof value === 'object' && value || undefined;
  } catch {
    return undefined;
  }
}

/** The values of a field in a list; or, the other way round, records that hold the list's elements under that field. */
export function objArrToNumbnerArr<T, K extends keyof T>(list: readonly T[] | null | undefined, field: K, wrap?: false): T[K][];
export function objArrToNumbnerArr<T, K extends string>(list: readonly T[] | null | undefined, field: K, wrap: true): Record<K, T>[];
export function objArrToNumbnerArr(list: readonly any[] | null | undefined, field: string, wrap = false): unknown[] {
  return (list ?? []).map(one => wrap ? { [field]: one } : one[field]);
}

export function deleteDic(map: object | null | undefined): void {
  if (map) for (const key of Object.keys(map)) Reflect.deleteProperty(map, key);
}

export function isNumber(value: unknown): value is number {
  return typeof value === 'number';
}

export function isString(value: unknown): value is string {
  return typeof value === 'string';
}

/** The key of several values: 3_5_2. */
export function marriageLine(...values: (string | number)[]): string {
  return values.join('_');
}

const keyed = new WeakMap<object, Map<string, Record<string, unknown>>>();

/** Rows by what stands in some of their columns: of "career" and "star" by "1_5". Made once for each table; of equals the last counts. */
export function keyedBy<Row extends object>(rows: Record<string, Row>, ...columns: (keyof Row & string)[]): Record<string, Row> {
  const known = keyed.get(rows) ?? new Map<string, Record<string, unknown>>();
  const name = marriageLine(...columns);
  if (!known.has(name)) {
    const entries = Object.values(rows).map(row => [marriageLine(...columns.map(column => row[column] as string | number)), row]);
    keyed.set(rows, known.set(name, Object.fromEntries(entries)));
  }
  return known.get(name) as Record<string, Row>;
}

const grouped = new WeakMap<object, Map<string, Record<string, unknown[]>>>();

/** The same where several rows have the same values: all of them, in the table's order. */
export function groupedBy<Row extends object>(rows: Record<string, Row>, ...columns: (keyof Row & string)[]): Record<string, Row[] | undefined> {
  const known = grouped.get(rows) ?? new Map<string, Record<string, unknown[]>>();
  const name = marriageLine(...columns);
  if (!known.has(name)) {
    const groups: Record<string, Row[]> = {};
    for (const row of Object.values(rows)) (groups[marriageLine(...columns.map(column => row[column] as string | number))] ??= []).push(row);
    grouped.set(rows, known.set(name, groups));
  }
  return known.get(name) as Record<string, Row[]>;
}

export function marriageLineByDelimiter(delimiter: string, ...values: (string | number)[]): string {
  return values.join(delimiter);
}

/** How many ms the way takes at so many units a second. */
export function calculateLineTime(from: PosData, to: PosData, speed: number): number {
  return Math.floor(getLengthByTwoPos(to, from) / speed * 1000);
}
