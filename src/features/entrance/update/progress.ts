/** How far a download is, in words and in percent. */

/** Starts with the first byte, and is full only with the last. */
export const percentOf = (done: number, all: number): number => all ? Math.min(100, Math.ceil(done / all * 100)) : 0;

/** Both amounts in the unit that fits the whole: "0.5/1.91M". */
export function sizesOf(done: number, all: number): string {
  const [unit, name] = Math.ceil(all / 1024) < 1000 ? [1024, 'K'] : [1024 * 1024, 'M'];
  const [some, whole] = [done, all].map(bytes => Math.ceil(bytes * 100 / unit) / 100);
  return `${some}/${whole}${name}`;
}
