import type { int64 } from '../../../src/net/int64.ts';

/** Something said in private. Both sides keep it. */
export interface PrivateLine {
  from: int64;
  to: int64;
  msg: string;
  /** In seconds. */
  time: number;
  /** It waits for who wasn't there. */
  isWaiting?: boolean;
}

export const talks = () => ({ talks: [] as PrivateLine[] });
