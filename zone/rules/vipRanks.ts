/** VIP ranks: experience of their own raises them, and each has a gift. */
import table from '../../resource/config/game/vip_data.json' with { type: 'json' };
import type { Answer } from '../../src/net/schema/index.ts';
import { dayOf } from './calendar.ts';
import type { Role } from '../role.ts';
import { keptByClient } from '../server/told.ts';
import type { Zone } from '../zone.ts';

export const isSigned = ({ vip_sign }: Readonly<Role>, zone: Zone): boolean => vip_sign.day === dayOf(zone.now());

/** Which day in a row today is for him, whether he has signed in already or not. */
export function signDay(role: Readonly<Role>, zone: Zone): number {
  const { day, streak } = role.vip_sign;
  if (isSigned(role, zone)) return streak;
  return day === dayOf(zone.now()) - 1 ? streak + 1 : 1;
}

/** The experience that signing in brings on such a day in a row. */
export const signExperience = (day: number): number =>
  Object.values(table[5]).find(row => row.sign_in_min <= day && day <= row.sign_in_max)!.gift_vip_exp;

/** What clients know of it. */
export const vipRecord = keptByClient(12407, (role, zone): Answer<12407> => ({
  vip_lv: role.vip_lev, list: role.vip_gifts.map(vip_lv => ({ vip_lv })), continue_day: signDay(role, zone), is_sign: Number(isSigned(role, zone)),
}));
