import { removeTweens, tween } from '../../../engine/tween.ts';

/** What a skill does to one target under one key of changes. */
interface Sum {
  /** The act that it belongs to: late blows of it don't open it anew. */
  act: string;
  left: number;
  blows: number;
}

/** So long the next blow may be in coming, in ms of the battle. */
const longestPause = 2500;

/**
 * The damage that a battle's report tells as one number, while the blows of the skill's animation bring it in parts. The target
 * loses exactly the whole: the last blow brings all that is left, and so does the end of the skill if blows were missing.
 */
export class DamageSums {
  private readonly sums = new Map<number, Sum>();

  /** @param late lands what blows that never came have left. */
  constructor(private readonly late: (amount: number) => void) {}

  /** The first blow of a skill opens the sum. */
  open(act: string, key: number, total: number, blows: number): void {
    const known = this.sums.get(key);
    if (known?.act === act) return;
    if (known) this.settle(known);
    this.sums.set(key, { act, left: total, blows });
  }

  /** What a blow, counted from 1, really brings of its share. */
  take(key: number, blow: number, share: number): number {
    const sum = this.sums.get(key);
    if (!sum) return share;
    const amount = blow >= sum.blows ? sum.left : Math.min(share, sum.left);
    sum.left -= amount;
    removeTweens(sum);
    if (sum.left > 0) tween(sum).wait(longestPause).call(this.settle, this, sum);
    return amount;
  }

  /** The skill has ended. */
  settleAll(): void {
    for (const sum of this.sums.values()) this.settle(sum);
  }

  private settle(sum: Sum) {
    const { left } = sum;
    sum.left = 0;
    removeTweens(sum);
    if (left > 0) this.late(left);
  }

  /** Nothing more lands. */
  clear(): void {
    for (const sum of this.sums.values()) removeTweens(sum);
    this.sums.clear();
  }
}
