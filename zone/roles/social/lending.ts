import type { int64 } from '../../../src/net/int64.ts';

/** A hero who helps somebody else than his owner. */
export interface LentHero {
  owner: int64;
  hero: number;
}

/** Heroes lent between players; each mode that takes such (`embattleHelpType`) has its own. */
export const lending = () => ({
  lending: {
    /** The player's own, whom others may borrow. */
    lent: {} as Record<number, number | undefined>,
    /** Others' heroes whom he has picked. */
    picked: {} as Record<number, LentHero[] | undefined>,
    /** Those who have helped him on this day. */
    used: { day: 0, heroes: {} as Record<number, LentHero[] | undefined> },
  },
});
