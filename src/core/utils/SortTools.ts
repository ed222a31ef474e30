/** Comparisons by one field of numbers, or by several fields one after another. */
import type { Comparison } from './sorting.ts';

export { compare as KeyUpperSorter, compareUp as KeyLowerSorter } from './sorting.ts';

/** Ascending by the first field in which two records differ. */
export function TableLowerSorter<T>(keys: readonly (keyof T & string)[]): Comparison<T> {
  return (a, b) => {
    const key = keys.find(one => a[one] !== b[one]);
    if (key === undefined) return 0;
    return a[key] < b[key] ? -1 : 1;
  };
}

/** Descending by the first field in which two records differ. */
export function TableUpperSorter<T>(keys: readonly (keyof T & string)[]): Comparison<T> {
  const ascending = TableLowerSorter(keys);
  return (a, b) => ascending(b, a);
}
