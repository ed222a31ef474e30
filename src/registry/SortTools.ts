/** Comparisons by one field of numbers, or by several fields one after another. */

type Comparison = (a: any, b: any) => number;

/** Ascending. */
export function KeyLowerSorter(key: string): Comparison {
  return (a, b) => a[key] - b[key];
}

/** Descending. */
export function KeyUpperSorter(key: string): Comparison {
  return (a, b) => b[key] - a[key];
}

/** Ascending by the first field in which two records differ. */
export function TableLowerSorter(keys: readonly string[]): Comparison {
  return (a, b) => {
    const key = keys.find(one => a[one] !== b[one]);
    if (key === undefined) return 0;
    return a[key] < b[key] ? -1 : 1;
  };
}

/** Descending by the first field in which two records differ. */
export function TableUpperSorter(keys: readonly string[]): Comparison {
  const ascending = TableLowerSorter(keys);
  return (a, b) => ascending(b, a);
}
