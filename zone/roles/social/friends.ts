import type { int64 } from '../../../src/net/int64.ts';

/** Somebody who was asked to be a friend, or who asks. */
export interface Application {
  id: int64;
  /** When one of the zone's people answers it, in seconds. */
  due: number;
}

export const friends = () => ({
  friendship: {
    applicants: [] as Application[],
    applied: [] as Application[],
    /** Friends whose presents wait, by their numbers. */
    waiting: [] as number[],
    /** Today: to whom it gave a present, who has sent one, and whose it has taken. */
    given: [] as number[],
    sent: [] as number[],
    taken: [] as number[],
    /** The first two have asked. */
    is_met: false,
  },
});
