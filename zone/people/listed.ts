/** What lists say of a player: of friends, applicants, members of teams, and of who speaks in the chat. */
import { lookType } from '../../src/core/lists/SettingConst.ts';
import { Random } from '../battle/random.ts';
import { present } from '../desk.ts';
import { worn } from '../rules/home/looks.ts';
import type { Role } from '../role.ts';
import type { Zone } from '../zone.ts';
import { isPerson } from './people.ts';

/** Invented people come by the hour, in so many of a hundred; who is called stays for ten minutes. */
const [hour, hoursHere, stay] = [3600, 75, 600];

/** Until when those stay who were called. */
const called = new WeakMap<Readonly<Role>, number>();

/** Somebody has to do with an invented player, who comes into the game for it. */
export const call = (person: Readonly<Role>, zone: Zone): void => void called.set(person, zone.seconds + stay);

const comesAt = ({ rid }: Readonly<Role>, hours: number) => new Random(rid.dataNum * 1_000_003 + hours).percent(hoursHere);

/** Whether somebody is in the game, or seems to be. */
export function isHere(role: Readonly<Role>, zone: Zone): boolean {
  if (!isPerson(role)) return present.has(role);
  return comesAt(role, Math.floor(zone.seconds / hour)) || (called.get(role) ?? 0) > zone.seconds;
}

/** When somebody was last in the game, in seconds. */
function lastHere(role: Readonly<Role>, zone: Zone): number {
  if (isHere(role, zone)) return zone.seconds;
  if (!isPerson(role)) return Math.max(role.left_time, role.login_time);
  let hours = Math.floor(zone.seconds / hour);
  while (!comesAt(role, hours - 1)) hours--;
  return Math.max(hours * hour, called.get(role) ?? 0);
}

/** Messages name the same things differently: here they stand under all their names, and each message takes its own. */
export function listed(role: Readonly<Role>, zone: Zone) {
  const { rid, name, zone_id, sex, lev, fc, city, vip_lev, looks, guild_name } = role;
  const isOnline = isHere(role, zone);
  const lastTime = lastHere(role, zone);
  const face = worn(role, lookType.head);
  return {
    id: rid, rid, role_id: rid, platform: role.reg_pf, zone_id, name, role_name: name, sex, classes: role.career, lev, vip_lev, realm_lev: role.realm_lv,
    fc, total_fc: fc, face, tx_figure: face, looks, city, guild: guild_name, guild_name, signature: '', glamor: 0, offline_push: 0,
    online: Number(isOnline), is_online: Number(isOnline), online_time: lastTime,
    /** 0 while in the game. */
    offline_time: isOnline ? 0 : lastTime,
  };
}
