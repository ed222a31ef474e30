/** The zones that this process serves: one for each state that players may find one in. */
import type { ServerZoneVo } from '../../src/features/entrance/login/ServerZoneVo.ts';

/** They are numbered from 1. */
export const zones: readonly (Partial<ServerZoneVo> & { zone_name: string })[] = [
  { zone_name: '一区 听雨轩', recomed: 1 },
  { zone_name: '二区 望月台', isnew: 1 },
  { zone_name: '三区 藏剑阁', is_maintain: '1' },
  { zone_name: '四区 忘忧谷', forbid_create_role: 1 },
  { zone_name: '五区 问天崖', isnew: 1 },
];

/** It opens at ten tomorrow, always. */
export const unopened = zones.length;

/** Started as `ZONE_WHITE_LIST=1 npm start`, the zones that aren't open let everybody in. */
export const isWhite = process.env.ZONE_WHITE_LIST === '1';

/** There are so many servers in all; of the others only the best players come here, to tournaments. */
export const serverCount = 32;

export const isServer = (id: number): boolean => Number.isInteger(id) && id >= 1 && id <= serverCount;

export const isZone = (id: number): boolean => id - 1 in zones;

/** Those where somebody plays. */
export const livelyZones: readonly number[] = zones.flatMap(({ is_maintain }, index) => index + 1 === unopened || is_maintain === '1' ? [] : index + 1);

/** Whether new players can begin there. */
export function takesNewRoles(id: number): boolean {
  const { is_maintain, forbid_create_role } = zones[id - 1];
  return isWhite || id !== unopened && is_maintain !== '1' && !forbid_create_role;
}
