import type { ServerZoneVo } from '../../src/features/entrance/login/ServerZoneVo.ts';
import { endOfDay } from '../rules/calendar.ts';
import type { Service } from '../server/http.ts';
import { proofOf } from '../server/proofs.ts';
import type { Zone } from '../zone.ts';
import { isWhite, unopened, zones } from '../server/zones.ts';
import { playerOf } from './channel.ts';

/** Tomorrow at ten. */
const openingTime = (now: number) => endOfDay(now, 1) + 10 * 3600;

/** The zones for a channel's players, with the roles of one account; without it with everybody's. */
function listOf(zone: Zone, host: URL, platform: string, account?: string) {
  const server_list = zones.map((state, index): ServerZoneVo => ({
    zone_id: index + 1, platform, ip: host.hostname, port2: Number(host.port || 80),
    open_time: index + 1 === unopened ? openingTime(zone.seconds) : 0, is_maintain: '0', isnew: 0, recomed: 0, forbid_create_role: 0,
    roles: rolesIn(zone, index + 1, platform, account), ...state,
  }));
  return { is_white: Number(isWhite), server_list };
}

function rolesIn({ store }: Zone, zoneId: number, platform: string, account?: string): ServerZoneVo['roles'] {
  const roles = [...store.all()].filter(role =>
    role.zone_id === zoneId && role.reg_pf === platform && (account === undefined || role.account === account));
  return roles.length ? Object.fromEntries(roles.map(({ rid, lev: lv, login_time }) => [rid.dataStr, { lv, login_time }])) : [];
}

export const servers: Service = {
  /** Nobody says who asks, so it tells who has played on this machine: without roles the list of zones never opens. */
  '/resource/config/global/InsideListConfig.json': ({ host }, zone) => ({ success: 1, popup_notice: 0, message: listOf(zone, host, 'inside') }),

  /** Vouches for the account, by the login that its page came with: anybody can sign a form. */
  '/Client/server_list': ({ host, page, form: { platform } }, zone) => {
    const account = playerOf(page, zone);
    if (account === undefined) return { success: 0, error_msg: '登录已失效，请重新打开游戏' };
    const time = zone.seconds;
    const sign = proofOf(zone, 'zones', platform, account, time);
    return { success: 1, popup_notice: 1, message: { ...listOf(zone, host, platform, account), sign, time } };
  },
};
