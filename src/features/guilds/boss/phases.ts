import { g } from '../../../core/g.ts';
import { type GldBsInfoVo, mostFights } from './GldBsConst.ts';

/** What runs: attacks on the boss, snatches among players, or nothing. */
export const status = { attack: 1, snatch: 2, closed: 3 } as const;
export type Status = (typeof status)[keyof typeof status];

export function statusOf({ tzSTime, tzETime, qdSTime, qdETime }: GldBsInfoVo, now = g.NetMgr.getTime()): Status {
  if (tzSTime <= now && now < tzETime) return status.attack;
  return qdSTime <= now && now < qdETime ? status.snatch : status.closed;
}

/** Whether the player can still fight in the phase that runs, now or after a rest. */
export function isFightLeft(info: GldBsInfoVo): boolean {
  const used = { [status.attack]: info.tzNums, [status.snatch]: info.qdNums, [status.closed]: mostFights };
  return used[statusOf(info)] < mostFights;
}
