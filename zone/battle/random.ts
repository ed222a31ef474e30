/** The chances of a battle: the same ones for the same seed. */
export class Random {
  constructor(private seed: number) {}

  /** From 0 to below 1. */
  next(): number {
    this.seed = this.seed + 0x6d2b79f5 | 0;
    let mixed = Math.imul(this.seed ^ this.seed >>> 15, 1 | this.seed);
    mixed = mixed + Math.imul(mixed ^ mixed >>> 7, 61 | mixed) ^ mixed;
    return ((mixed ^ mixed >>> 14) >>> 0) / 2 ** 32;
  }

  /** Whether something happens that happens in so many of a hundred cases. */
  percent(chance: number): boolean {
    return this.next() * 100 < chance;
  }

  between(low: number, high: number): number {
    return low + this.next() * (high - low);
  }

  /** Some of a list, none twice; its order stays as it is. */
  some<T>(list: readonly T[], count: number): T[] {
    const left = [...list];
    while (left.length > count) left.splice(Math.floor(this.next() * left.length), 1);
    return left;
  }

  /** All of a list, in any order. */
  shuffled<T>(list: readonly T[]): T[] {
    const left = [...list];
    return list.map(() => left.splice(Math.floor(this.next() * left.length), 1)[0]);
  }
}
