/** What is wrong in a skin, and the name that was meant. */
export class Fault extends Error {
  constructor(readonly line: number, message: string) {
    super(message);
  }
}

/** " Did you mean X?", if a name is near enough. */
export function hint(given: string, names: Iterable<string>): string {
  let best: string | undefined;
  let least = Math.max(1, Math.floor(given.length / 3)) + 1;
  for (const name of names) {
    const steps = distance(given.toLowerCase(), name.toLowerCase());
    if (steps < least) [best, least] = [name, steps];
  }
  return best ? ` Did you mean ${best}?` : '';
}

/** Letters to add, drop, change or swap; a name's last word alone, as color for textColor, is one step away. */
function distance(a: string, b: string): number {
  if (a !== b && Math.min(a.length, b.length) > 2 && (a.endsWith(b) || b.endsWith(a))) return 1;
  const rows = [Array.from({ length: b.length + 1 }, (_, i) => i)];
  for (let i = 1; i <= a.length; i++) {
    const row = rows[i] = [i];
    for (let j = 1; j <= b.length; j++) {
      row[j] = Math.min(rows[i - 1][j] + 1, row[j - 1] + 1, rows[i - 1][j - 1] + (a[i - 1] === b[j - 1] ? 0 : 1));
      if (i > 1 && j > 1 && a[i - 1] === b[j - 2] && a[i - 2] === b[j - 1]) row[j] = Math.min(row[j], rows[i - 2][j - 2] + 1);
    }
  }
  return rows[a.length][b.length];
}
