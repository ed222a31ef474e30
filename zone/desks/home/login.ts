import type { Ask } from '../../../src/net/schema/index.ts';
import { roleTold } from '../../server/changes.ts';
import { answer, type Gate, type Message, present, refuse } from '../../desk.ts';
import { newcomer } from '../../rules/home/guides.ts';
import { faultOf } from '../../rules/names.ts';
import { isProven } from '../../server/proofs.ts';
import { Role } from '../../role.ts';
import type { Session } from '../../session.ts';
import { isDayUntold, passTime } from '../../server/time.ts';
import { isZone, takesNewRoles } from '../../server/zones.ts';

/** In a zone. */
const mostRoles = 5;

/** The way in: roles of an account, a new role, entering the game; and the clock. */
export const login: Gate = {
  10000: (session, { account, pf: platform, zoneid, tstamp, sign }) => {
    if (!account) refuse(10000, '请输入账号');
    // Our own edition asks for no password; a channel's players bring the word that the list of zones gave them.
    const isKnown = platform === 'inside' || isProven(session.zone, sign, 'zones', platform, account, tstamp);
    if (!isKnown) refuse(10000, '登录已失效，请重新打开游戏');
    if (!isZone(zoneid)) refuse(10000, '没有这个区服');
    session.leave();
    Object.assign(session, { account, platform, zoneId: zoneid });
    return { code: 1, msg: '', roles: ownRoles(session), version: '' };
  },
  10004: (session, { name, sex, career, realm }) => {
    const { account, platform: reg_pf, zone, zoneId } = session;
    if (!account) refuse(10004, '请先登录');
    if (!takesNewRoles(zoneId)) refuse(10004, '该区服暂不能创建角色');
    if (ownRoles(session).length >= mostRoles) refuse(10004, '该区服的角色已满');
    name = name.trim();
    const fault = faultOf(name, { zone_id: zoneId }, zone.store);
    if (fault) refuse(10004, fault);
    const reg_time = zone.seconds;
    const chosen = { account, name, sex, career, realm, reg_pf, reg_time, zone_id: zoneId, ...newcomer() };
    const role = zone.store.add(Object.assign(new Role(), chosen));
    return { ...role, code: 1, msg: '', id: role.rid, pf: reg_pf, time: reg_time };
  },
  10006: (session, ask) => enter(session, ask, 10006),
  10007: (session, ask) => enter(session, ask, 10007),
  10010: ({ zone }) => ({ now: zone.seconds }),
  10012: ({ zone }) => ({ now: zone.seconds, open_time: zone.store.world.open_time }),
};

/** The roles of the session's zone. */
const neighbours = ({ zone, zoneId }: Session) => [...zone.store.all()].filter(role => role.zone_id === zoneId);

const ownRoles = (session: Session) =>
  neighbours(session).filter(role => role.account === session.account && role.reg_pf === session.platform);

/** Only the account's own roles; the full role follows the answer. */
function enter(session: Session, { rid }: Ask<10006>, command: 10006 | 10007): Message[] {
  const { zone } = session;
  const role = zone.store.find(rid);
  if (!role || !ownRoles(session).includes(role)) refuse(command, '角色不存在');
  // On a line that the player has left long ago, it was under way until now: he is back already.
  if (command === 10007 && session.isOlderThan(present.get(role))) refuse(command, '线路已过期');
  passTime(role, zone);
  const isNewDay = isDayUntold(role);
  session.enter(role);
  role.login_time = zone.seconds;
  roleTold(role);
  // Whose line had only dropped doesn't ask again for what it may have missed.
  const missed = command === 10007 ? zone.features.flatMap(feature => feature.missed?.(role, zone) ?? []) : [];
  if (command === 10007 && isNewDay) missed.push(answer(12031, {}));
  const entered = { code: 1, msg: '', timestamp: zone.seconds, world_lev: zone.worldLevel(role.zone_id) };
  return [answer(command, entered), answer(12011, role), ...missed];
}
