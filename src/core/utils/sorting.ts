/** Comparisons of records by one field. Lists keep the order of records that compare as equal. */

export type Comparison<T = any> = (a: T, b: T) => number;

/** Descending by a field of numbers; as a flag, those that have it come first. */
export function compare(field: string, asFlag = false): Comparison {
  const value = valueOf(field, asFlag);
  return (a, b) => value(b) - value(a);
}

/** Ascending. */
export function compareUp(field: string, asFlag = false): Comparison {
  const value = valueOf(field, asFlag);
  return (a, b) => value(a) - value(b);
}

const valueOf = (field: string, asFlag: boolean) => (one: any): number => asFlag ? Number(!!one[field]) : one[field];

/** Descending by a field of any kind, equal ones by another comparison. Of different kinds, texts come before numbers. */
export function compareMore(field: string, next?: Comparison): Comparison {
  return (a, b) => byKind(field, b, a) || (next?.(a, b) ?? 0);
}

/** Ascending: numbers before texts, and those without the field last. */
export function compareUpMore(field: string, next?: Comparison): Comparison {
  return (a, b) => byKind(field, a, b) || (next?.(a, b) ?? 0);
}

/** Values of different kinds go in this order, upwards. */
const kinds = ['boolean', 'number', 'object', 'string', 'undefined'];

function byKind(field: string, a: unknown, b: unknown): number {
  if (!isRecord(a) || !isRecord(b) || a[field] === b[field]) return 0;
  const [before, after] = [kindOf(a[field]), kindOf(b[field])];
  if (before !== after) return before - after;
  return a[field] < b[field] ? -1 : 1;
}

const isRecord = (one: unknown): one is Record<string, any> => typeof one === 'object' && one !== null;
const kindOf = (value: unknown) => kinds.indexOf(value === null ? 'undefined' : typeof value);
