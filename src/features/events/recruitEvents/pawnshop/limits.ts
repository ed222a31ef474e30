import type { Exchange } from './requests.ts';

/** The first limit that an exchange has is the one that is told. Those below 0 are none. */
export function limitOf({ daily_limit, daily_left, personal_limit, personal_left, server_limit, server_left }: Exchange): { name: string; left: number } {
  if (daily_limit >= 0) return { name: '今日剩余：', left: daily_left };
  if (personal_limit >= 0) return { name: '剩余：', left: personal_left };
  return server_limit >= 0 ? { name: '全服剩余：', left: server_left } : { name: '', left: 0 };
}

export const isUsedUp = ({ daily_limit, daily_left, personal_limit, personal_left, server_limit, server_left }: Exchange): boolean =>
  [[daily_limit, daily_left], [personal_limit, personal_left], [server_limit, server_left]].some(([limit, left]) => limit >= 0 && !left);
