/** Comparisons of records by one field. Lists keep the order of records that compare as equal. */

export type Comparison<T> = (a: T, b: T) => number;

/** Descending by a field of numbers; as a flag, those that have it come first. */
export function compare<T>(field: keyof T & string, asFlag = false): Comparison<T> {
  return (a, b) => valueOf(b[field], asFlag) - valueOf(a[field], asFlag);
}

/** Ascending. */
export function compareUp<T>(field: keyof T & string, asFlag = false): Comparison<T> {
  return (a, b) => valueOf(a[field], asFlag) - valueOf(b[field], asFlag);
}

const valueOf = (value: unknown, asFlag: boolean) => Number(asFlag ? !!value : value);

/** Descending by a field of any kind, equal ones by another comparison. Of different kinds, texts come before numbers. */
export function compareMore<T>(field: keyof T & string, next?: Comparison<T>): Comparison<T> {
  return (a, b) => isRecord(a) && isRecord(b) ? byKind(b[field], a[field]) || (next?.(a, b) ?? 0) : 0;
}

/** Ascending: numbers before texts, and those without the field last. */
export function compareUpMore<T>(field: keyof T & string, next?: Comparison<T>): Comparison<T> {
  return (a, b) => isRecord(a) && isRecord(b) ? byKind(a[field], b[field]) || (next?.(a, b) ?? 0) : 0;
}

/** The partners of private chats: in the order in which they came. */
export const compareFunction3 = compareUp<{ sortId: number }>('sortId');

/** Values of different kinds go in this order, upwards. */
const kinds = ['boolean', 'number', 'object', 'string', 'undefined'];

function byKind(a: any, b: any): number {
  return kindOf(a) - kindOf(b) || Number(a > b) - Number(a < b);
}

const isRecord = (one: unknown) => typeof one === 'object' && one !== null;
const kindOf = (value: unknown) => kinds.indexOf(value === null ? 'undefined' : typeof value);
