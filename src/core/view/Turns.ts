import { g } from '../g.ts';

/** What opens by itself, in the order in which the player sees it. */
export const turn = { level: 0, offer: 1 };

interface Wish {
  /** Of `turn`. */
  rank: number;
  /** Opens the window, and calls `drop` when it has: until then it waits on. */
  open: () => void;
  /** An offer may have expired meanwhile. */
  isWorthIt?: () => boolean;
}

/** Windows that want to open by themselves wait here until the player is free. */
export class Turns {
  /** By the window's name. */
  private readonly wishes = new Map<string, Wish>();
  private readonly holds: { isOn: () => boolean; rank?: number }[] = [];

  /** As long as that is so, nothing opens by itself, or nothing of one rank. */
  holdWhile(isOn: () => boolean, rank?: number): void {
    this.holds.push({ isOn, rank });
  }

  /** Opens a window at once if nothing holds it back or goes before it; else it waits. */
  add(view: string, wish: Wish): void {
    this.wishes.set(view, wish);
    this.tryToOpen(view, wish);
  }

  /** The player has put something away: whatever has waited for that opens, or only what is of one rank. */
  next(rank?: number): void {
    const inOrder = [...this.wishes].sort(([, one], [, other]) => one.rank - other.rank);
    for (const [view, wish] of inOrder) {
      if ((rank ?? wish.rank) === wish.rank && !g.ViewMgr.isViewComing(view)) this.tryToOpen(view, wish);
    }
  }

  private tryToOpen(view: string, { rank, open, isWorthIt }: Wish) {
    if (isWorthIt?.() === false) return this.drop(view);
    const isHeld = this.holds.some(one => (one.rank ?? rank) === rank && one.isOn());
    if (!isHeld && ![...this.wishes.values()].some(one => one.rank < rank)) open();
  }

  isWaiting(view: string): boolean {
    return this.wishes.has(view);
  }

  /** It has opened, or nobody wants it any more. */
  drop(view: string): void {
    this.wishes.delete(view);
  }
}
