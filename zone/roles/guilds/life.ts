import type { Answer } from '../../../src/net/schema/index.ts';

/** What a role does in its guild, whichever that is. */
export const guildLife = () => ({
  /** Its worship on a day: the level, and the boxes opened, by the progress that they need. */
  worship: { day: 0, level: 0, boxes: [] as number[] },
  /** What it has learned: by career all levels together, and how often a career was begun anew. */
  arts: { levels: [0, 0, 0, 0], resets: 0 },
  /** Its activity: at this level, on a day and in that day's week, and how often it did what. */
  activity: { exp: 0, day: 0, daily: 0, weekly: 0, counts: {} as Record<number, number> },
  /** Pieces for which it asked on a day, and what it gave. */
  aid: noAid(0),
});

interface AidRequest {
  pos: number;
  base_id: number;
  /** Pieces received, and how many of them it has taken. */
  received: number;
  claimed: number;
  /** When the next one comes, in seconds, and after how many more each further one. */
  next: number;
  pause: number;
}

export const noAid = (day: number) => ({
  day, free: 0, paid: 0, isRewarded: false, requests: [] as AidRequest[],
  /** To whom it gave something, by role and place of the request. */
  gifts: [] as { id: number; pos: number }[],
  records: [] as Answer<18047>['my_list'],
});
