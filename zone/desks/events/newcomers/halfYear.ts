import type { Answer } from '../../../../src/net/schema/index.ts';
import { endOfDay } from '../../../rules/calendar.ts';
import { answer, type Desk, type Feature, push, refuse } from '../../../desk.ts';
import { dayReached } from '../../../rules/shops/ladders.ts';
import type { Role } from '../../../role.ts';
import type { Zone } from '../../../zone.ts';
import { reward } from '../../items/bag.ts';

const gift = [{ base_id: 1000080, num: 10 }];
/** The days of the zone on which it is handed out. */
const [firstDay, lastDay] = [183, 189];

function isRunning(zone: Zone): boolean {
  const day = dayReached(zone.store.world.open_time, zone.now()) ?? 0;
  return day >= firstDay && day <= lastDay;
}

/** Whatever the client is told brings the city's button: who can't take the gift hears nothing. */
const offer = (role: Readonly<Role>, zone: Zone): Answer<19360> | undefined => isRunning(zone) && !role.has_half_year_gift ? {
  end_time: endOfDay(zone.store.world.open_time, lastDay), status: 1, reward_status: 0,
  gift: gift.map(({ base_id, num }) => ({ base_id, quantity: num })),
} : undefined;

const desk = {
  19360: (role, _, zone) => offer(role, zone),
  19361: (role, _, zone) => {
    if (role.has_half_year_gift) refuse(19361, '该奖励已领取');
    if (!isRunning(zone)) refuse(19361, '活动已结束');
    role.has_half_year_gift = true;
    reward(role, gift);
    return { res: 1, msg: '' };
  },
} satisfies Desk;

/** A gift for everybody in the week in which the zone is half a year old. */
export const halfYear = {
  desk,
  newDay(role, zone) {
    const present = offer(role, zone);
    if (present) push(role, 19360, present);
  },
  missed(role, zone) {
    const present = offer(role, zone);
    return present ? [answer(19360, present)] : [];
  },
} satisfies Feature;
